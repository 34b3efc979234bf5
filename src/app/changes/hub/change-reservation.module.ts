import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ChangeReservationPage } from './change-reservation.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: ChangeReservationPage }])] })
export class ChangeReservationModule {}
