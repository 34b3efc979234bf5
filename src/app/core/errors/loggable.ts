import { HttpErrorResponse } from '@angular/common/http';

/** What the log may know of an error: the address and the answer of a request can hold a member's data. */
export function loggable(error: unknown): unknown {
  return error instanceof HttpErrorResponse ? `status ${error.status}` : error;
}
