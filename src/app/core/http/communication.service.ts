import { HttpClient, HttpContext, HttpErrorResponse } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { concatMap, map, Observable, of } from 'rxjs';
import { AppConfigurationService } from '../configuration/app-configuration.service';
import { PAGE_WANTED } from './answer.interceptor';
import { readableRows } from './whole-answer';

export type Query = Readonly<Record<string, string | number | boolean>>;

/**
 * Whoever asks reads the answer at once, so what isn't one fails like any other request: nothing in
 * place of a "json" record, unless "json or nothing" is asked for, and anything but a "list", from which
 * empty rows are left out. Nothing in place of a list means that there is none to tell, or that the answer was
 * lost: it is asked for again, and then taken for an empty one, unless a "list or nothing" is asked for. Some
 * servers answer with a bare word, which is no JSON. A file is a "blob". A "page" is a text that may be a web page,
 * which counts as a failure everywhere else.
 */
export type AnswerType =
  'json' | 'json or nothing' | 'list' | 'list or nothing' | 'text' | 'text/plain' | 'page' | 'blob';

type Headers = Readonly<Record<string, string>>;

/** A path under `apiDomain`, made by `api`. */
interface ApiAddress {
  readonly path: string;
}

/**
 * An address of the booking API: api`modelos/${make}` or api`planificacion?idioma=${language}`.
 * Whatever a value holds, it stays one part of the path or one value of the query.
 */
export function api(
  texts: TemplateStringsArray,
  ...values: readonly (string | number | boolean)[]
): ApiAddress {
  return { path: String.raw({ raw: texts }, ...values.map(encoded)) };
}

/** The road of every request. Failures reach the caller as they came. */
@Service()
export class CommunicationService {
  private readonly http = inject(HttpClient);
  private readonly configuration = inject(AppConfigurationService);

  /** An address that is a text, such as one from an answer or the configuration, is used as it is. */
  get<T>(
    address: ApiAddress | string,
    query?: Query,
    answerType?: AnswerType,
    headers?: Headers,
  ): Observable<T> {
    return this.request('GET', address, { params: query, headers }, answerType);
  }

  post<T>(
    address: ApiAddress | string,
    body: unknown,
    answerType?: AnswerType,
    headers?: Headers,
  ): Observable<T> {
    return this.request('POST', address, { body, headers }, answerType);
  }

  put<T>(
    address: ApiAddress | string,
    body: unknown,
    answerType?: AnswerType,
    headers?: Headers,
  ): Observable<T> {
    return this.request('PUT', address, { body, headers }, answerType);
  }

  patch<T>(
    address: ApiAddress | string,
    body: unknown,
    answerType?: AnswerType,
    headers?: Headers,
  ): Observable<T> {
    return this.request('PATCH', address, { body, headers }, answerType);
  }

  delete<T>(
    address: ApiAddress | string,
    query?: Query,
    answerType?: AnswerType,
    headers?: Headers,
  ): Observable<T> {
    return this.request('DELETE', address, { params: query, headers }, answerType);
  }

  private request<T>(
    method: string,
    address: ApiAddress | string,
    options: { params?: Query; body?: unknown; headers?: Headers },
    answerType: AnswerType = 'json',
  ): Observable<T> {
    const apiDomain = this.configuration.get('apiDomain');
    const url = typeof address === 'string' ? address : apiDomain + address.path;
    // Who has the phone next must not find what the company has told of a member. Answers to other methods
    // are never kept, and with this each of them would first ask the server for leave.
    const cache = method === 'GET' && url.startsWith(apiDomain) ? 'no-store' : undefined;
    // The HTTP client names its answer types in literal overloads.
    const responseType = (responseTypes[answerType] ?? answerType) as 'json';
    const context = new HttpContext().set(PAGE_WANTED, answerType === 'page');
    const answer$ = this.http.request<T>(method, url, {
      ...options,
      cache,
      context,
      responseType,
    });
    if (answerType === 'list' || answerType === 'list or nothing') {
      const none = answerType === 'list' ? [] : null;
      return answer$.pipe(
        // What was lost once comes now.
        concatMap((answer) => (answer === null ? answer$ : of(answer))),
        map((answer) => (answer === null ? none : rowsFrom(url, answer)) as T),
      );
    }
    if (answerType === 'json') return answer$.pipe(map((answer) => recordFrom(url, answer)));
    if (answerType === 'text') return answer$.pipe(map((answer) => wordFrom(answer) as T));
    return answer$;
  }
}

const responseTypes: Partial<Record<AnswerType, string>> = {
  'json or nothing': 'json',
  list: 'json',
  'list or nothing': 'json',
  'text/plain': 'text',
  page: 'text',
};

function rowsFrom(url: string, answer: unknown): readonly unknown[] {
  if (!Array.isArray(answer)) throw noAnswer(url);
  return readableRows(url, answer, (row) => row !== null);
}

function recordFrom<T>(url: string, answer: T): T {
  if (answer === null) throw noAnswer(url);
  return answer;
}

/** Many servers end what they say with a line break. */
const wordFrom = (answer: unknown) => (typeof answer === 'string' ? answer.trim() : answer);

const noAnswer = (url: string) => new HttpErrorResponse({ url, status: 200 });

/** Browsers take "." and ".." as steps through the path even when they are encoded. */
function encoded(value: string | number | boolean): string {
  const text = encodeURIComponent(value);
  return text === '.' || text === '..' ? text.replaceAll('.', '%252E') : text;
}
