import { type ApplicationConfig } from '@angular/core';
import {
  PreloadAllModules,
  provideRouter,
  RouteReuseStrategy,
  withPreloading,
} from '@angular/router';
import { IonicRouteStrategy, provideIonicAngular } from '@ionic/angular';
import { provideTranslateService } from '@ngx-translate/core';
import { provideTranslateHttpLoader } from '@ngx-translate/http-loader';
import { provideDevice } from '../../core/device/provide-device';
import { CUSTOM_ERROR_HANDLERS } from '../../core/errors/composite-error-handler';
import { provideCore } from '../../core/provide-core';
import { routes } from '../app.routes';
import { AppErrorHandler } from '../errors/app-error-handler';

export const appConfig: ApplicationConfig = {
  providers: [
    provideDevice(),
    provideCore(),
    { provide: CUSTOM_ERROR_HANDLERS, useClass: AppErrorHandler, multi: true },
    // The browser has no back key of its own: its stand-in presses the phone's.
    provideIonicAngular({ hardwareBackButton: true }),
    { provide: RouteReuseStrategy, useClass: IonicRouteStrategy },
    provideRouter(routes, withPreloading(PreloadAllModules)),
    provideTranslateService({
      loader: provideTranslateHttpLoader({ prefix: 'assets/i18n/', useHttpBackend: true }),
    }),
  ],
};
