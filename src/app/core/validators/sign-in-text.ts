import type { ValidatorFn } from '@angular/forms';

/** The sign-in sends one byte for each character, so there is none for what comes after "ÿ". */
const UNSENDABLE = /[^\u0000-\u00ff]/u;

/** For whatever a member signs in with, when they choose it and when they type it again. */
export const signInText: ValidatorFn = ({ value }) => {
  const [character] = UNSENDABLE.exec(value) ?? [];
  return character ? { unsendable: { character } } : null;
};
