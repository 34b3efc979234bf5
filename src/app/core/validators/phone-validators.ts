import type { AbstractControl, ValidationErrors } from '@angular/forms';
import { isValidPhoneNumber } from 'libphonenumber-js/min';

/** For a national number beside its calling code; see `revalidateWith`. */
export function phoneValidator(prefix: AbstractControl<string>) {
  return ({ value }: AbstractControl<string>): ValidationErrors | null =>
    !value || isValidPhoneNumber(`+${prefix.value}${value}`) ? null : { phoneNumberError: true };
}
