import { type AbstractControl, type ValidationErrors, Validators } from '@angular/forms';
import { parsePhoneNumberFromString } from 'libphonenumber-js/min';
import { PhonePrefixList } from '../reference/phone-prefixes';
import { textControl } from '../utilities/form-utils';

/** "+43 …", "0043 …" and "(+43) …" */
const bringsCode = /^\D*(\+|00)/;

/**
 * What somebody has written beside a calling code: the code that it belongs to, and the number without
 * code and without the zero that is only dialled at home. Nothing if there can't be such a number.
 */
export function readPhone(text: string, code: string) {
  const digits = text.replace(/\D/g, '');
  const number = bringsCode.test(text)
    ? existing(digits.replace(/^00/, ''))
    : // The list has American Samoa by its former code.
      code && numberBeside(code === '684' ? '1684' : code, digits);
  const prefix = [code, ...longestFirst].find((one) => one && number?.startsWith(one));
  return number && prefix ? { prefix, phone: number.slice(prefix.length) } : null;
}

/** For a national number beside its calling code; `app-phone-fields` asks it again with each new code. */
export function phoneValidator(prefix: AbstractControl<string>) {
  return ({ value }: AbstractControl<string>): ValidationErrors | null =>
    !value || (!bringsCode.test(value) && existing(prefix.value + value))
      ? null
      : { phoneNumberError: true };
}

/** A calling code and the number that belongs to it. Both have to be told. */
export function phoneControls(callingCode = '') {
  const prefix = textControl(callingCode, Validators.required);
  return { prefix, phone: textControl('', Validators.required, phoneValidator(prefix)) };
}

const longestFirst = [...PhonePrefixList].sort((one, other) => other.length - one.length);

function numberBeside(code: string, digits: string): string | undefined {
  // Some islands are chosen by their area, "1809", and share the calling code "1".
  const shared = code.startsWith('1') ? '1' : code;
  return (
    existing(code + digits) ??
    existing(shared + digits) ??
    (digits.startsWith(shared) ? existing(digits) : undefined)
  );
}

/** The number as it is dialled from anywhere, without "+". */
function existing(number: string): string | undefined {
  const parsed = parsePhoneNumberFromString(`+${number}`);
  return parsed?.isValid() ? parsed.number.slice(1) : undefined;
}
