import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { Observable } from 'rxjs';

export type Query = Readonly<Record<string, string | number | boolean>>;

/** Some servers answer with a bare word, which is no JSON. A file is a "blob". */
export type AnswerType = 'json' | 'text' | 'text/plain' | 'blob';

type Headers = Readonly<Record<string, string>>;

/** The road of every request. Failures reach the caller as they came. */
@Service()
export class CommunicationService {
  private readonly http = inject(HttpClient);

  get<T>(address: string, query?: Query, answerType?: AnswerType, headers?: Headers) {
    return this.request<T>('GET', address, { params: query, headers }, answerType);
  }

  post<T>(address: string, body: unknown, answerType?: AnswerType, headers?: Headers) {
    return this.request<T>('POST', address, { body, headers }, answerType);
  }

  put<T>(address: string, body: unknown) {
    return this.request<T>('PUT', address, { body });
  }

  patch<T>(address: string, body: unknown) {
    return this.request<T>('PATCH', address, { body });
  }

  delete<T>(address: string, query?: Query) {
    return this.request<T>('DELETE', address, { params: query });
  }

  private request<T>(
    method: string,
    address: string,
    options: { params?: Query; body?: unknown; headers?: Headers },
    answerType: AnswerType = 'json',
  ): Observable<T> {
    // The HTTP client names its answer types in literal overloads.
    const responseType = (answerType === 'text/plain' ? 'text' : answerType) as 'json';
    return this.http.request<T>(method, address, { ...options, responseType });
  }
}
