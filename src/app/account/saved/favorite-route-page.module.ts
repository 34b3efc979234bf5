/*
 * Shows the favourite route page at the empty path below wherever this module is mounted.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { FavoriteRoutePage } from './favorite-route.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: FavoriteRoutePage }])] })
export class FavoriteRoutePageModule {}
