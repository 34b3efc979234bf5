import { ErrorHandler, inject, injectAsync, Service } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import {
  catchError,
  concat,
  defer,
  EMPTY,
  filter,
  forkJoin,
  from,
  ignoreElements,
  map,
  merge,
  type Observable,
  of,
  ReplaySubject,
  retry,
  share,
  startWith,
  switchMap,
  take,
  takeUntil,
  tap,
} from 'rxjs';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { AppInfo } from '../../core/device/app-info';
import { NetworkService } from '../../core/device/network.service';
import { loggable } from '../../core/errors/loggable';
import { languageOf } from '../../core/language/languages';
import { TranslationService } from '../../core/language/translation.service';
import { DeepLinkService } from '../../core/links/deep-link.service';
import { AuthService } from '../../core/login/auth.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { LoadingService } from '../../core/messages/loading.service';
import { PopMessageService } from '../../core/messages/pop-message.service';
import { ConsentService } from '../../core/outside/consent.service';
import { PushNotificationService } from '../../core/outside/push-notification.service';
import { SurveyService } from '../../core/outside/survey.service';
import { QuaylineActivationService } from '../../core/quayline/quayline-activation.service';
import { HomeService } from '../../core/start/home.service';
import { PlatformService } from '../../core/start/platform.service';
import { StorageKey } from '../../core/storage/storage-keys';
import { StorageService } from '../../core/storage/storage.service';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { FirstPage } from '../../core/start/first-page';
import { KitOverlaysService } from './kit-overlays.service';
import { PageFocusService } from './page-focus.service';
import { UpdateCheckService } from '../guards/update-check.service';
import { UpdateVersionMode, VersionAppModalComponent } from '../guards/version-modal.component';

/** Where the traveller is asked for an update; anywhere else it would break into a booking. */
const HOME_ADDRESSES = ['/', '/tabs', '/tabs/next-trip'];

/** What a member is told whom a server has signed out. */
const endsOfSession = {
  refused: ['LOGIN_PAGE.SESSION_ENDED.TEXT', 'LOGIN_PAGE.SESSION_ENDED.TITLE'],
  'left the club': [
    'COMMON.MODALS.MODAL_UNSUBSCRIBE.INFO',
    'COMMON.MODALS.MODAL_UNSUBSCRIBE.HEADER_INFO',
  ],
};

/** Starts what has to run from the first moment to the last. */
@Service()
export class StartUpService {
  private readonly configuration = inject(AppConfigurationService);
  private readonly platform = inject(PlatformService);
  private readonly translate = inject(TranslateService);
  private readonly languages = inject(TranslationService);
  private readonly network = inject(NetworkService);
  private readonly users = inject(UserDataPersService);
  private readonly auth = inject(AuthService);
  private readonly loading = inject(LoadingService);
  private readonly links = inject(DeepLinkService);
  private readonly consent = inject(ConsentService);
  private readonly push = inject(PushNotificationService);
  private readonly surveys = inject(SurveyService);
  private readonly storage = inject(StorageService);
  private readonly quayline = inject(QuaylineActivationService);
  private readonly appInfo = inject(AppInfo);
  private readonly home = inject(HomeService);
  private readonly updates = inject(UpdateCheckService);
  private readonly modals = inject(ModalService);
  private readonly pageFocus = inject(PageFocusService);
  private readonly kitOverlays = inject(KitOverlaysService);
  private readonly router = inject(Router);
  private readonly errors = inject(ErrorHandler);
  private readonly popMessage = inject(PopMessageService);

  private readonly hasFirstPage$ = inject(FirstPage).completed$;

  // They bring the stores of a booking along, which no first page needs.
  private readonly bookings = injectAsync(() =>
    import('../../booking/session/booking-session.service').then((m) => m.BookingSessionService),
  );
  private readonly analytics = injectAsync(() =>
    import('../../booking/analytics/analytics.service').then((m) => m.AnalyticsService),
  );
  private readonly engagement = injectAsync(() =>
    import('../../booking/analytics/engagement.service').then((m) => m.EngagementService),
  );

  private readonly monitoring = injectAsync(() =>
    import('../../core/outside/monitoring.service').then((m) => m.MonitoringService),
  );

  private readonly payments = injectAsync(() =>
    import('../../payment/payment.service').then((m) => m.PaymentService),
  );

  private readonly pageChanges$ = this.router.events.pipe(
    filter((event) => event instanceof NavigationEnd),
  );

  start(): void {
    this.translate.use(languageOf(localStorage.getItem('lang')).code);
    if (!this.configuration.didFinishLoad()) return;
    this.run(() => this.pageFocus.follow());
    this.run(() => this.kitOverlays.follow());
    this.run(() => this.askForConsent());
    this.platform.ready$.pipe(take(1)).subscribe(() => this.startTasks());
  }

  /** Side by side for the whole run. */
  private startTasks(): void {
    this.run(() => this.network.initialize());
    this.run(() => this.signInAgain());
    this.run(() => this.updates.askAhead().pipe(takeUntil(this.pageChanges$)));
    this.run(() => this.tellEndOfSession());
    this.run(() => this.loading.loading$);
    this.runLater(this.bookings, this.users.memberLeft$, (it, left$) => it.forgetOnSignOut(left$));
    this.runLater(this.engagement, this.users.memberLeft$, (it, left$) =>
      it.forgetOnSignOut(left$),
    );
    this.run(() => this.settlePayments());
    this.run(() => this.links.initialize());
    this.runLater(this.analytics, this.pageChanges$, (it, pages$) => it.initialize(pages$));
    this.run(() => this.languages.onLangChange);
    this.run(() => this.followVersion());
    this.run(() => this.monitor());
    this.run(() => this.surveys.initialize());
    this.run(() => this.quayline.followMember());
  }

  /** A task that fails leaves the others alone. */
  private run(task: () => Observable<unknown>): void {
    defer(task).subscribe({ error: (error: unknown) => this.errors.handleError(error) });
  }

  /** With a service that is loaded once the first page is complete. What happens before reaches it then. */
  private runLater<Service, Event>(
    load: () => Promise<Service>,
    events$: Observable<Event>,
    task: (service: Service, events$: Observable<Event>) => Observable<unknown>,
  ): void {
    const early = new ReplaySubject<Event>();
    const collecting = events$.subscribe(early);
    const service$ = this.hasFirstPage$.pipe(switchMap(load));
    this.run(() =>
      service$.pipe(
        switchMap((service) => {
          collecting.unsubscribe();
          early.complete();
          return task(service, concat(early, events$));
        }),
      ),
    );
  }

  /** On a start that asks nothing, an earlier answer stands and nobody has to hear of it. */
  private askForConsent(): Observable<unknown> {
    return this.consent.showCookiesModal().pipe(
      switchMap(() => this.consent.answered$),
      switchMap(() => this.push.initialize()),
    );
  }

  private signInAgain(): Observable<unknown> {
    let hasReturned = false;
    const returned$ = this.network.returned$.pipe(
      tap(() => (hasReturned = true)),
      share(),
    );
    const login$ = defer(() => {
      hasReturned = false;
      return this.auth.refreshUserData();
    }).pipe(
      // The servers may be out of reach. Whoever has not signed in meanwhile is, with the next page or
      // once the network is back.
      retry({
        delay: (error) => {
          console.warn('The member could not be signed in again', loggable(error));
          // It may have come back while the attempt without it still ran.
          const missed$ = hasReturned ? of(null) : EMPTY;
          const chances$ = merge(missed$, this.pageChanges$, returned$);
          return chances$.pipe(filter(() => !this.users.isLogged));
        },
      }),
    );
    return merge(returned$.pipe(ignoreElements()), login$);
  }

  /** The app may have been closed while somebody paid. */
  private settlePayments(): Observable<unknown> {
    return from(this.storage.getList(StorageKey.openPayments)).pipe(
      filter((open) => open.length > 0),
      switchMap(() => this.payments()),
      switchMap((payments) => payments.settleKept()),
    );
  }

  private tellEndOfSession(): Observable<unknown> {
    return this.auth.sessionEnded$.pipe(
      map((cause) => endsOfSession[cause].map((key) => this.translate.get(key))),
      switchMap((texts) => forkJoin(texts)),
      tap(([text, title]) => this.popMessage.open(text, title)),
    );
  }

  private monitor(): Observable<unknown> {
    return this.hasFirstPage$.pipe(
      switchMap(() => this.monitoring()),
      switchMap((monitoring) => merge(monitoring.startMonitoring(), monitoring.startRecording())),
    );
  }

  /** Asks on every page whether this version may still be used. */
  private followVersion(): Observable<unknown> {
    return this.hasFirstPage$.pipe(
      switchMap(() => this.appInfo.installed()),
      filter((installed) => installed !== undefined),
      tap(({ version }) => this.push.sendAppVersionToOS(version)),
      switchMap(({ version }) =>
        this.pageChanges$.pipe(
          map(({ url }) => url),
          startWith(this.router.url),
          switchMap((url) =>
            this.home.versionApp(version).pipe(
              tap(({ state }) => this.showVersionNotice(state, url)),
              catchError(() => EMPTY),
            ),
          ),
        ),
      ),
    );
  }

  private showVersionNotice(state: string, url: string): void {
    const mode = versionNotice(state, url);
    if (!mode) return;
    this.modals.show('white', { childComponent: VersionAppModalComponent, parameters: { mode } });
  }
}

function versionNotice(state: string, url: string): UpdateVersionMode | undefined {
  if (state === 'BLK') return UpdateVersionMode.block;
  if (!HOME_ADDRESSES.includes(url)) return undefined;
  return { KO: UpdateVersionMode.update, KOT: UpdateVersionMode.updateClose }[state];
}
