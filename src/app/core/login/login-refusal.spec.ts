/*
 * A 403 answer yields a refusal here when its body holds both counts, even as text, and undefined
 * otherwise.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { refusalOf } from './login-refusal';

it.each([
  ['numbers', { attempts: 2, maxAttempts: 5 }, { attempts: 2, maxAttempts: 5 }],
  ['numbers as text', { attempts: '2', maxAttempts: '5' }, { attempts: 2, maxAttempts: 5 }],
  ['one number only', { attempts: 2 }, undefined],
  ['a web page', '<html>Bad gateway', undefined],
  ['nothing', null, undefined],
])('a login answered with %s', (_answer, error, refusal) => {
  // toEqual tells '2' from 2, so text has to come out converted.
  expect(refusalOf(new HttpErrorResponse({ status: 403, error }))).toEqual(refusal);
});
