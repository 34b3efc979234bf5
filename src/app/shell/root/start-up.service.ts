import { ErrorHandler, inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { catchError, defer, EMPTY, merge, type Observable, switchMap, tap } from 'rxjs';
import { AnalyticsService } from '../../booking/analytics/analytics.service';
import { BookingSessionService } from '../../booking/session/booking-session.service';
import { NetworkService } from '../../core/device/network.service';
import { SafeAreaInjector } from '../../core/device/safe-area-injector';
import { StatusBarService } from '../../core/device/status-bar.service';
import { DeepLinkService } from '../../core/links/deep-link.service';
import { AuthService } from '../../core/login/auth.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { LoadingService } from '../../core/messages/loading.service';
import { PlatformService } from '../../core/start/platform.service';

/** Starts what has to run from the first moment to the last. */
@Service()
export class StartUpService {
  private readonly platform = inject(PlatformService);
  private readonly statusBar = inject(StatusBarService);
  private readonly safeArea = inject(SafeAreaInjector);
  private readonly translate = inject(TranslateService);
  private readonly network = inject(NetworkService);
  private readonly users = inject(UserDataPersService);
  private readonly auth = inject(AuthService);
  private readonly loading = inject(LoadingService);
  private readonly bookings = inject(BookingSessionService);
  private readonly links = inject(DeepLinkService);
  private readonly analytics = inject(AnalyticsService);
  private readonly errors = inject(ErrorHandler);

  start(): void {
    this.statusBar.setOverlay();
    this.statusBar.setStyle('light');
    this.translate.use(localStorage.getItem('lang') ?? 'es');
    this.platform.ready$.pipe(switchMap(() => merge(...this.tasks()))).subscribe();
  }

  /** Side by side for the whole run. One that fails leaves the others alone. */
  private tasks(): Observable<unknown>[] {
    const tasks: (() => Observable<unknown>)[] = [
      () => this.network.initialize(),
      () => this.signInAgain(),
      () => this.loading.loading$,
      () => this.bookings.forgetOnSignOut(),
      () => this.links.initialize(),
      () => this.analytics.initialize(),
    ];
    this.safeArea.injectCSSVariables();
    return tasks.map((task) =>
      defer(task).pipe(
        catchError((error: unknown) => {
          this.errors.handleError(error);
          return EMPTY;
        }),
      ),
    );
  }

  private signInAgain(): Observable<unknown> {
    return this.auth.refreshUserData().pipe(tap(() => this.users.loadDataUserFromStorage()));
  }
}
