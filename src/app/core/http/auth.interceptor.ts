import {
  HttpErrorResponse,
  HttpEvent,
  HttpHandlerFn,
  HttpInterceptorFn,
  HttpRequest,
} from '@angular/common/http';
import { inject, Injector, Service } from '@angular/core';
import { asapScheduler, catchError, Observable, observeOn, switchMap, takeUntil } from 'rxjs';
import { AppConfigurationService } from '../configuration/app-configuration.service';
import { AuthService } from '../login/auth.service';
import { UserDataPersService } from '../member/user-data-pers.service';
import { isBindingCall } from './binding-calls';

export const authInterceptor: HttpInterceptorFn = (request, next) =>
  inject(AuthInterceptor).intercept(request, next);

/** Paths of the booking API that are asked before, or instead of, having a member's token. */
const OPEN_PATHS =
  /^(auth\/login|loginclub|auth\/login-google|auth\/login-facebook)$|version\?version=/;

/** Gives each request the credential that its server wants, by the request's address. */
@Service()
export class AuthInterceptor {
  private readonly configuration = inject(AppConfigurationService);
  private readonly injector = inject(Injector);

  /** Looked up when it is needed: it sends requests itself. */
  private get auth(): AuthService {
    return this.injector.get(AuthService);
  }

  intercept(request: HttpRequest<unknown>, next: HttpHandlerFn): Observable<HttpEvent<unknown>> {
    const { url } = request;
    // A login is for somebody who isn't the member yet.
    if (this.isRefreshRequest(url) || request.headers.has('Authorization')) return next(request);
    if (this.isConfigRequest(url) || this.isSkipAuth(url)) return next(request);
    if (this.isApiRequest(url)) return this.withMemberToken(request, next);
    if (this.isLiferayApiRequest(url)) {
      return next(authorized(request, `Basic ${this.configuration.get('liferayBasicAuth')}`));
    }
    return next(request);
  }

  isRefreshRequest(url: string): boolean {
    return url.includes('loginclub');
  }

  isConfigRequest(url: string): boolean {
    return url.startsWith(this.configuration.getConfigFilePath());
  }

  isSkipAuth(url: string): boolean {
    return (
      this.isApiRequest(url) &&
      OPEN_PATHS.test(url.slice(this.configuration.get('apiDomain').length))
    );
  }

  isApiRequest(url: string): boolean {
    return this.isUnder('apiDomain', url);
  }

  isLiferayApiRequest(url: string): boolean {
    return this.isUnder('liferayApiDomain', url);
  }

  private isUnder(domain: 'apiDomain' | 'liferayApiDomain', url: string): boolean {
    return this.configuration.didFinishLoad() && url.startsWith(this.configuration.get(domain));
  }

  private withMemberToken(
    request: HttpRequest<unknown>,
    next: HttpHandlerFn,
  ): Observable<HttpEvent<unknown>> {
    const token = this.auth.authData?.token;
    const answer = this.sendWith(token, request, next);
    // What became of a booking, of money and of points has to be known, whoever is signed in by then.
    const isWanted = isBindingCall(request.url) || request.url.includes('/paymenthub/');
    return isWanted || !token ? answer : answer.pipe(this.unlessMemberLeft());
  }

  /** With the token that the request was made with, or a newer one if that has run out. */
  private sendWith(
    token: string | undefined,
    request: HttpRequest<unknown>,
    next: HttpHandlerFn,
    isLastTry = false,
  ): Observable<HttpEvent<unknown>> {
    if (this.auth.requestRefreshTokenInProcess || this.auth.hasToRefresh()) {
      return this.auth.refreshTokens().pipe(
        switchMap((login) => {
          if (!login) throw new Error('The login has run out and cannot be renewed');
          return this.send(withToken(request, login.token, token), login.token, next, isLastTry);
        }),
      );
    }
    const latest = this.auth.authData?.token;
    if (!latest) return next(request);
    const ready = latest === token ? request : withToken(request, latest, token);
    return this.send(ready, latest, next, isLastTry);
  }

  private send(
    request: HttpRequest<unknown>,
    token: string,
    next: HttpHandlerFn,
    isLastTry: boolean,
  ): Observable<HttpEvent<unknown>> {
    return next(authorized(request, `Bearer ${token}`)).pipe(
      catchError((error: unknown) => {
        if (error instanceof HttpErrorResponse && error.status === 401) {
          if (!isLastTry && this.auth.mayHaveRunOut(token)) {
            return this.sendWith(token, request, next, true);
          }
          this.auth.refuseToken(token);
        }
        throw error;
      }),
    );
  }

  /** What was asked for one member must not reach the next one. */
  private unlessMemberLeft<T>() {
    const { memberLeft$ } = this.injector.get(UserDataPersService);
    // A moment later, so that a refusal, which signs out, still reaches who asked.
    return takeUntil<T>(memberLeft$.pipe(observeOn(asapScheduler)));
  }
}

/** Many calls name the token in their query or body too, as it was when they were made. */
function withToken(
  request: HttpRequest<unknown>,
  token: string,
  outdated = '',
): HttpRequest<unknown> {
  const { params } = request;
  const body = request.body as Readonly<Record<string, unknown>> | null;
  const names = ['token', 'tokenLoyalty'].filter((name) => body?.[name] === outdated);
  const [before, after] = [outdated, token].map(encodeURIComponent);
  return request.clone({
    // A query may stand in the address itself.
    url: before ? request.url.replace(before, after) : request.url,
    params: params.has('token') ? params.set('token', token) : params,
    ...(names.length > 0 && {
      body: { ...body, ...Object.fromEntries(names.map((name) => [name, token])) },
    }),
  });
}

function authorized(request: HttpRequest<unknown>, credential: string): HttpRequest<unknown> {
  return request.clone({ setHeaders: { Authorization: credential } });
}
