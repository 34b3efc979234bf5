import { Validators } from '@angular/forms';
import { signInText } from './sign-in-text';

/** What the club takes as a password: 6 to 10 characters, among them one of each kind. */
export const clubPasswordRule = Validators.compose([
  Validators.pattern(/^(?=.*[a-z])(?=.*[A-Z])(?=.*\d)(?=.*[$@!%*?&._-])\S{6,10}$/),
  signInText,
])!;
