import { type ValidatorFn, Validators } from '@angular/forms';
import { textControl } from '../../core/utilities/form-utils';

/** A field that has to be filled in, with so many letters. */
export const requiredText = (least: number, most: number, ...validators: readonly ValidatorFn[]) =>
  textControl(
    '',
    Validators.required,
    Validators.minLength(least),
    Validators.maxLength(most),
    ...validators,
  );
