import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { NewReservationsPage } from './new-reservations.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: NewReservationsPage }])] })
export class NewReservationModule {}
