import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ChangeMyTripPage } from './change-my-trip.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: ChangeMyTripPage }])] })
export class ChangeMyTripModule {}
