import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ManageVehiclePage } from './manage-vehicle.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: ManageVehiclePage }])] })
export class ManageVehiclePageModule {}
