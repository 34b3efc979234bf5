import { provideHttpClient, withInterceptors } from '@angular/common/http';
import {
  type EnvironmentProviders,
  ErrorHandler,
  inject,
  makeEnvironmentProviders,
  provideAppInitializer,
  provideBrowserGlobalErrorListeners,
} from '@angular/core';
import { AppConfigurationService } from './configuration/app-configuration.service';
import { CompositeErrorHandler } from './errors/composite-error-handler';
import { forgetEarlierInstallation } from './login/earlier-installation';
import { answerInterceptor } from './http/answer.interceptor';
import { authInterceptor } from './http/auth.interceptor';

/** Needs `provideDevice()`, and who hears of errors under `CUSTOM_ERROR_HANDLERS`. */
export function provideCore(): EnvironmentProviders {
  return makeEnvironmentProviders([
    provideHttpClient(withInterceptors([authInterceptor, answerInterceptor])),
    provideAppInitializer(() => inject(AppConfigurationService).loadConfiguration()),
    provideAppInitializer(forgetEarlierInstallation),
    { provide: ErrorHandler, useClass: CompositeErrorHandler },
    // Without them a request that fails unheard would never reach the error handler.
    provideBrowserGlobalErrorListeners(),
  ]);
}
