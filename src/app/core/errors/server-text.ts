import { HttpErrorResponse } from '@angular/common/http';
import { isRefusal } from './refusal';

/** The reason that a server gives for a refusal, where it is a text that people can read. */
export function serverText(error: unknown): string | undefined {
  const answer: unknown = error instanceof HttpErrorResponse ? error.error : error;
  const text = isRefusal(error) ? messageOf(answer) : answer;
  return typeof text === 'string' && !isForPrograms(text) ? text.trim() || undefined : undefined;
}

/** Most servers answer with a record, some with the bare text. */
const messageOf = (answer: unknown): unknown =>
  (answer as { readonly message?: unknown } | null)?.message ?? answer;

/** Some failures come from a gateway, which answers with a page, others as a record. */
const isForPrograms = (text: string) => /^\s*[{[]|</.test(text);
