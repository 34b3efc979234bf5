import {
  HttpContextToken,
  HttpErrorResponse,
  type HttpEvent,
  type HttpInterceptorFn,
  type HttpRequest,
  HttpResponse,
} from '@angular/common/http';
import { inject } from '@angular/core';
import { map, tap } from 'rxjs';
import { AnswerReading } from './answer-reading';
import { isBindingCall } from './binding-calls';

/** Whoever asks takes a web page for an answer. */
export const PAGE_WANTED = new HttpContextToken(() => false);

const SECOND = 1000;

/** Nobody waits for ever, and what isn't an answer fails like a server that can't be reached. */
export const answerInterceptor: HttpInterceptorFn = (request, next) => {
  const reading = inject(AnswerReading);
  const answer$ = next(request.clone({ timeout: request.timeout ?? timeLimitOf(request) })).pipe(
    tap((event) => {
      if (event instanceof HttpResponse) reading.noteAnswer();
    }),
  );
  return request.context.get(PAGE_WANTED) ? answer$ : answer$.pipe(map(realAnswer));
};

function timeLimitOf({ url, responseType }: HttpRequest<unknown>): number {
  // Who books or spends gets all the time that a server or a gateway may still answer in. Pictures and videos are
  // big, and nobody is kept waiting for them, as for a boarding pass.
  const isMedia = responseType === 'blob' && !url.includes('/tarjetas');
  const isPatient = isMedia || isBindingCall(url);
  return (isPatient ? 120 : 30) * SECOND;
}

/** Gateways and hotel networks put a web page of their own in the place of an answer, with status 200. */
function realAnswer(event: HttpEvent<unknown>): HttpEvent<unknown> {
  if (!(event instanceof HttpResponse) || !isWebPage(event.body)) return event;
  const { headers, status, statusText, url } = event;
  throw new HttpErrorResponse({ error: null, headers, status, statusText, url: url ?? undefined });
}

function isWebPage(body: unknown): boolean {
  if (body instanceof Blob) return body.type.startsWith('text/html');
  return typeof body === 'string' && /^\s*<(!doctype|html)\b/i.test(body);
}
