import { Validators } from '@angular/forms';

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
  return [Validators.required, Validators.minLength(min), Validators.maxLength(max)];
}

/** What is too long is told at once; what is missing, only when the member may have finished. */
export function messageFor(entry: string, length: Length, mayBeFinished: boolean): string {
  if (entry.length > length.max) return length.wrong;
  if (entry.length >= length.min || !mayBeFinished) return '';
  return entry ? length.wrong : length.missing;
}
