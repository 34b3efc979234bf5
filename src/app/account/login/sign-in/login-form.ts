import { type FormControl, Validators } from '@angular/forms';
import { signInText } from '../../../core/validators/sign-in-text';
import type { FieldMessage } from '../../../ui-kit/field/field-state';

/** How many characters an entry has, and what its field says otherwise. */
export interface Length {
  readonly min: number;
  readonly max: number;
  readonly missing: string;
  readonly wrong: string;
}

export const documentLength: Length = {
  min: 3,
  max: 30,
  missing: 'LOGIN.ERRORS.ERROR_2',
  wrong: 'LOGIN.ERRORS.ERROR_3',
};

export const passwordLength: Length = {
  min: 6,
  max: 10,
  missing: 'LOGIN.ERRORS.ERROR_4',
  wrong: 'LOGIN.ERRORS.ERROR_5',
};

export function validatorsOf({ min, max }: Length) {
  return [Validators.required, Validators.minLength(min), Validators.maxLength(max), signInText];
}

/** What can't become right by typing on is told at once; what is missing, only when the member may have finished. */
export function messageFor(
  { errors, value }: FormControl<string>,
  length: Length,
  mayBeFinished: boolean,
): FieldMessage | undefined {
  if (errors?.['unsendable']) {
    return { key: 'LOGIN.ERRORS.CHARACTER', details: errors['unsendable'] };
  }
  if (errors?.['maxlength']) return { key: length.wrong };
  if (!errors || !mayBeFinished) return undefined;
  return { key: value ? length.wrong : length.missing };
}
