/*
 * Shows the vehicles page at the empty path below wherever this module is mounted.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { MyVehiclesPage } from './vehicles/my-vehicles.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: MyVehiclesPage }])] })
export class MyVehiclesPageModule {}
