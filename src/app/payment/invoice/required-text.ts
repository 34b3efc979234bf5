import { FormControl, type ValidatorFn, Validators } from '@angular/forms';

/** A field that has to be filled in, with so many letters. */
export const requiredText = (least: number, most: number, ...validators: readonly ValidatorFn[]) =>
  new FormControl('', {
    nonNullable: true,
    validators: [
      Validators.required,
      Validators.minLength(least),
      Validators.maxLength(most),
      ...validators,
    ],
  });
