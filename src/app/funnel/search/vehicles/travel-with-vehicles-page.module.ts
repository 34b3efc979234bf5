import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { TravelWithVehiclesPage } from './travel-with-vehicles.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: TravelWithVehiclesPage }])] })
export class TravelWithVehiclesPageModule {}
