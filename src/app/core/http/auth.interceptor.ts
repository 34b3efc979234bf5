import {
  HttpErrorResponse,
  HttpEvent,
  HttpHandlerFn,
  HttpInterceptorFn,
  HttpRequest,
} from '@angular/common/http';
import { inject, Injector, Service } from '@angular/core';
import { Observable, switchMap, tap } from 'rxjs';
import { AppConfigurationService } from '../configuration/app-configuration.service';
import { AuthService } from '../login/auth.service';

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
    const send = (ready: HttpRequest<unknown>) => this.kickingOut(next(ready));

    if (this.isRefreshRequest(url)) return send(request);
    if (this.isConfigRequest(url) || this.isSkipAuth(url)) return next(request);
    if (this.isApiRequest(url)) return this.withMemberToken(request, send);
    if (this.isLiferayApiRequest(url)) {
      return send(authorized(request, `Basic ${this.configuration.get('liferayBasicAuth')}`));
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
    send: (ready: HttpRequest<unknown>) => Observable<HttpEvent<unknown>>,
  ): Observable<HttpEvent<unknown>> {
    const token = this.auth.authData?.token;
    if (this.auth.requestRefreshTokenInProcess || this.auth.hasToRefresh()) {
      return this.auth.refreshTokens().pipe(
        switchMap((login) => {
          if (!login) throw new Error('The login has run out and cannot be renewed');
          const renewed = withToken(request, login.token, token);
          return send(authorized(renewed, `Bearer ${login.token}`));
        }),
      );
    }
    return send(token ? authorized(request, `Bearer ${token}`) : request);
  }

  private kickingOut<T>(answer: Observable<T>): Observable<T> {
    return answer.pipe(
      tap({
        error: (error: unknown) => {
          if (error instanceof HttpErrorResponse && error.status === 401) this.auth.logout();
        },
      }),
    );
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
  return request.clone({
    params: params.has('token') ? params.set('token', token) : params,
    ...(names.length > 0 && {
      body: { ...body, ...Object.fromEntries(names.map((name) => [name, token])) },
    }),
  });
}

function authorized(request: HttpRequest<unknown>, credential: string): HttpRequest<unknown> {
  return request.clone({ setHeaders: { Authorization: credential } });
}
