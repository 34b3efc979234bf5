import { HttpErrorResponse } from '@angular/common/http';

/** The reason that a server gives for a refusal, where it is a text that people can read. */
export function serverText(error: unknown): string | undefined {
  const text: unknown = error instanceof HttpErrorResponse ? error.error : error;
  // Some failures come from a gateway, which answers with a page.
  return typeof text === 'string' && text.trim() && !text.includes('<') ? text.trim() : undefined;
}
