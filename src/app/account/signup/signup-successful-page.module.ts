import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SignupSuccessfulComponent } from './signup-successful.component';

@NgModule({
  imports: [RouterModule.forChild([{ path: '', component: SignupSuccessfulComponent }])],
})
export class SignupSuccessfulPageModule {}
