import { HttpErrorResponse } from '@angular/common/http';

/**
 * A server has said no, and done nothing. One in trouble says nothing of the sort, and that a session has
 * ended is told elsewhere.
 */
export const isRefusal = (error: unknown): error is HttpErrorResponse =>
  error instanceof HttpErrorResponse &&
  error.status >= 400 &&
  error.status < 500 &&
  error.status !== 401;
