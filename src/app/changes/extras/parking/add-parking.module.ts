import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { EditParkingPage } from './edit-parking.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: EditParkingPage }])] })
export class AddParkingModule {}
