import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { unbuilt } from '../../ui-kit/unbuilt/unbuilt.route';
import { LoginPage } from './login.page';
import { LoginEmailPage } from './sign-in/login-email.page';

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', component: LoginPage },
      { path: 'login-email', component: LoginEmailPage },
      unbuilt('signup'),
      unbuilt('signup-next'),
      unbuilt('signup-successful'),
    ]),
  ],
})
export class LoginPageModule {}
