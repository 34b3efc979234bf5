/*
 * Puts the booking page at the empty path below whatever route loads this module.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ReservationDataPage } from './reservation-data.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: ReservationDataPage }])] })
export class ReservationDataModule {}
