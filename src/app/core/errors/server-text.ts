import { HttpErrorResponse } from '@angular/common/http';

/** The reason that a server gives for a refusal, where it is a text that people can read. */
export function serverText(error: unknown): string | undefined {
  const text: unknown = error instanceof HttpErrorResponse ? error.error : error;
  return typeof text === 'string' && !isForPrograms(text) ? text.trim() || undefined : undefined;
}

/** Some failures come from a gateway, which answers with a page, others as a record. */
const isForPrograms = (text: string) => /^\s*[{[]|</.test(text);
