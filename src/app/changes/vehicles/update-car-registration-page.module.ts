import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { UpdateCarRegistrationPage } from './update-car-registration.page';

@NgModule({
  imports: [RouterModule.forChild([{ path: '', component: UpdateCarRegistrationPage }])],
})
export class UpdateCarRegistrationPageModule {}
