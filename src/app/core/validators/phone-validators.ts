import { type AbstractControl, type ValidationErrors, Validators } from '@angular/forms';
import { isValidPhoneNumber } from 'libphonenumber-js/min';
import { textControl } from '../utilities/form-utils';

/** For a national number beside its calling code; `app-phone-fields` asks it again with each new code. */
export function phoneValidator(prefix: AbstractControl<string>) {
  return ({ value }: AbstractControl<string>): ValidationErrors | null =>
    !value || isValidPhoneNumber(`+${prefix.value}${value}`) ? null : { phoneNumberError: true };
}

/** A calling code and the number that belongs to it. Both have to be told. */
export function phoneControls(callingCode = '') {
  const prefix = textControl(callingCode, Validators.required);
  return { prefix, phone: textControl('', Validators.required, phoneValidator(prefix)) };
}
