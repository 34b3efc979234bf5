import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ChangeMyTripHourPage } from './change-my-trip-hour.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: ChangeMyTripHourPage }])] })
export class ChangeMyTripHourModule {}
