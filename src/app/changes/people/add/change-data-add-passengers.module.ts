import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ChangeDataAddPassengersPage } from './change-data-add-passengers.page';

@NgModule({
  imports: [RouterModule.forChild([{ path: '', component: ChangeDataAddPassengersPage }])],
})
export class ChangeDataAddPassengersPageModule {}
