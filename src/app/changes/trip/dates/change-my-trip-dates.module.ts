import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ChangeMyTripDatesPage } from './change-my-trip-dates.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: ChangeMyTripDatesPage }])] })
export class ChangeMyTripDatesModule {}
