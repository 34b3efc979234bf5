/*
 * Maps the empty child path to NextTripPage, under whatever route loads it.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { NextTripPage } from './next-trip.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: NextTripPage }])] })
export class NextTripPageModule {}
