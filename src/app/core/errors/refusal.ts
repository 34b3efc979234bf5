import { HttpErrorResponse } from '@angular/common/http';
import { TimeoutError } from 'rxjs';
import { refusalOf } from '../login/login-refusal';

/**
 * A server has said no, and done nothing. One in trouble says nothing of the sort, and that a session has
 * ended is told elsewhere.
 */
export const isRefusal = (error: unknown): error is HttpErrorResponse =>
  error instanceof HttpErrorResponse &&
  error.status >= 400 &&
  error.status < 500 &&
  error.status !== 401;

/**
 * The connection was lost, the answer took too long, or a server is in trouble: a moment later there may be
 * one. Not to a wrong password, which is counted, whatever the status of its refusal.
 */
export const isPassing = (error: unknown): boolean =>
  error instanceof TimeoutError ||
  (error instanceof HttpErrorResponse &&
    (error.status === 0 || error.status >= 500) &&
    !refusalOf(error));
