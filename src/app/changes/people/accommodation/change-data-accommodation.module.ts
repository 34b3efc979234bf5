import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ChangeDataAccommodationPage } from './change-data-accommodation.page';

@NgModule({
  imports: [RouterModule.forChild([{ path: '', component: ChangeDataAccommodationPage }])],
})
export class ChangeDataAccommodationModule {}
