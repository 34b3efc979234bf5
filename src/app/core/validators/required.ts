import type { ValidatorFn } from '@angular/forms';

/** Blanks are no answer. */
export const notBlank: ValidatorFn = ({ value }) => (value.trim() ? null : { required: true });

/** Asks only while a neighbour in the same form holds this value: see `revalidateWith`. */
export const requiredWhile =
  (neighbour: string, value: string): ValidatorFn =>
  (control) =>
    control.parent?.get(neighbour)?.value === value ? notBlank(control) : null;
