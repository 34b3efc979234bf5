import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ChangeMyTripLapPage } from './change-my-trip-lap.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: ChangeMyTripLapPage }])] })
export class ChangeMyTripLapModule {}
