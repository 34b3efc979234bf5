import { HttpErrorResponse } from '@angular/common/http';
import { isRefusal } from './refusal';

/** The reason that a server gives for a refusal, where it is a text that people can read. */
export function serverText(error: unknown): string | undefined {
  const answer: unknown = error instanceof HttpErrorResponse ? error.error : error;
  return readable(isRefusal(error) ? messageOf(answer) : answer);
}

/** The same where a refusal may come as a failure of the server, too: then its message tells it from one in trouble. */
export function refusalText(error: unknown): string | undefined {
  if (isRefusal(error)) return serverText(error);
  const hasFailed = error instanceof HttpErrorResponse && error.status >= 500;
  return hasFailed ? readable(recordOf(error.error)?.message) : undefined;
}

/** Most servers answer with a record, some with the bare text. */
const messageOf = (answer: unknown): unknown => recordOf(answer)?.message ?? answer;

const recordOf = (answer: unknown) => answer as { readonly message?: unknown } | null;

const readable = (text: unknown): string | undefined =>
  typeof text === 'string' && !isForPrograms(text) ? text.trim() || undefined : undefined;

/** Some failures come from a gateway, which answers with a page, others as a record. */
const isForPrograms = (text: string) => /^\s*[{[]|</.test(text);
