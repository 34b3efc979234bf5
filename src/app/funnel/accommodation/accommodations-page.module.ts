/*
 * Mounts AccommodationsPage at the empty path below whatever route loads this module.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { AccommodationsPage } from './accommodations.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: AccommodationsPage }])] })
export class AccommodationsPageModule {}
