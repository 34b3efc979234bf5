import { type ApplicationConfig, inject } from '@angular/core';
import { REMOVE_STYLES_ON_COMPONENT_DESTROY } from '@angular/platform-browser';
import {
  type NavigationError,
  provideRouter,
  RedirectCommand,
  Router,
  RouteReuseStrategy,
  withNavigationErrorHandler,
  withPreloading,
} from '@angular/router';
import { IonicRouteStrategy } from '@ionic/angular/ionic-route-strategy';
import { NavController } from '@ionic/angular/nav-controller';
import { provideMissingTranslationHandler, provideTranslateService } from '@ngx-translate/core';
import { provideTranslateHttpLoader } from '@ngx-translate/http-loader';
import { provideDevice } from '../../core/device/provide-device';
import { CUSTOM_ERROR_HANDLERS } from '../../core/errors/composite-error-handler';
import { wantsLessMotion } from '../../core/utilities/motion';
import { provideCore } from '../../core/provide-core';
import { routes } from '../app.routes';
import { AppErrorHandler } from '../errors/app-error-handler';
import { provideMobileKit } from './mobile-kit';
import { NewPortNames } from './new-port-names';
import { PageNavigation } from './page-navigation';
import { PreloadLater } from './preload-later';

/** An address that leads nowhere changes nothing. Only the first one needs a page in its place. */
function startAtHome({ url }: NavigationError): RedirectCommand | void {
  const router = inject(Router);
  const home = router.parseUrl('/tabs/next-trip');
  if (!router.navigated && url !== home.toString()) return new RedirectCommand(home);
}

export const appConfig: ApplicationConfig = {
  providers: [
    provideCore(),
    AppErrorHandler,
    { provide: CUSTOM_ERROR_HANDLERS, useExisting: AppErrorHandler, multi: true },
    provideDevice(),
    provideMobileKit({
      // Off the phone its stand-in presses the back key.
      hardwareBackButton: true,
      animated: !wantsLessMotion(),
      // An iPhone's swipe ends with its animation: without one both pages would stay on screen.
      swipeBackEnabled: wantsLessMotion() ? false : undefined,
    }),
    { provide: NavController, useClass: PageNavigation },
    // What is left is still seen for a moment.
    { provide: REMOVE_STYLES_ON_COMPONENT_DESTROY, useValue: false },
    { provide: RouteReuseStrategy, useClass: IonicRouteStrategy },
    provideRouter(routes, withPreloading(PreloadLater), withNavigationErrorHandler(startAtHome)),
    provideTranslateService({
      loader: provideTranslateHttpLoader({ prefix: 'assets/i18n/', useHttpBackend: true }),
      missingTranslationHandler: provideMissingTranslationHandler(NewPortNames),
    }),
  ],
};
