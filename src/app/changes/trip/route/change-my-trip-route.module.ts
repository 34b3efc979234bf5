import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ChangeMyTripRoutePage } from './change-my-trip-route.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: ChangeMyTripRoutePage }])] })
export class ChangeMyTripRouteModule {}
