/*
 * Maps the addresses below the login area to their pages. Three pages come with this module, while
 * the two later steps of joining are modules fetched when the router first needs them. The step
 * after sign-up has a guard: while SignUpService holds an empty password, the guard answers with
 * the address /login/signup, and the router goes there instead.
 */
import { inject, NgModule } from '@angular/core';
import { Router, RouterModule } from '@angular/router';
import { SignUpService } from '../../booking/sign-up/sign-up.service';
import { SignupPage } from '../signup/signup.page';
import { LoginPage } from './login.page';
import { LoginEmailPage } from './sign-in/login-email.page';

/** Who comes by the address, or after a restart, has no document and no password yet. */
const hasBegunToJoin = () =>
  inject(SignUpService).getPassword() !== '' || inject(Router).parseUrl('/login/signup');

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', component: LoginPage },
      { path: 'login-email', component: LoginEmailPage },
      { path: 'signup', component: SignupPage },
      {
        path: 'signup-next',
        canActivate: [hasBegunToJoin],
        loadChildren: () =>
          import('../signup/signup-next-page.module').then((m) => m.SignupNextPageModule),
      },
      {
        path: 'signup-successful',
        loadChildren: () =>
          import('../signup/signup-successful-page.module').then(
            (m) => m.SignupSuccessfulPageModule,
          ),
      },
    ]),
  ],
})
export class LoginPageModule {}
