/*
 * Maps the empty path to PointsMovementPage, for a parent route to load.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { PointsMovementPage } from './points-movement.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: PointsMovementPage }])] })
export class PointsMovementPageModule {}
