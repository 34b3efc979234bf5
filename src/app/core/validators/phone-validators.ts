import type { AbstractControl, ValidationErrors } from '@angular/forms';
import { isValidPhoneNumber } from 'libphonenumber-js/min';

/** For a national number beside its calling code; `app-phone-fields` asks it again with each new code. */
export function phoneValidator(prefix: AbstractControl<string>) {
  return ({ value }: AbstractControl<string>): ValidationErrors | null =>
    !value || isValidPhoneNumber(`+${prefix.value}${value}`) ? null : { phoneNumberError: true };
}
