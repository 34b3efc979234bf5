/*
 * Tries good and bad passwords on a form control that carries clubPasswordRule.
 */
import { FormControl } from '@angular/forms';
import { clubPasswordRule } from './club-password';

it('takes passwords with a letter of each case, a digit and a symbol', () => {
  const isRefused = (password: string) => new FormControl(password, clubPasswordRule).invalid;
  const good = ['Abcd1!', 'Abc12!x', 'aB3$éñ#+', 'Velero-123'];
  // The pattern alone would take the one with €. A # may stand beside a listed symbol but doesn't
  // replace one.
  const bad = ['Ab1!x', 'Abcdefg1!23', 'abcd1!', 'ABCD1!', 'Abcde!', 'Abcd1#', 'Abc 1!', 'Abcd1!€'];
  expect(good.filter(isRefused)).toEqual([]);
  expect(bad.filter((password) => !isRefused(password))).toEqual([]);
});
