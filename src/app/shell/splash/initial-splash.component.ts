import { Component, inject, output } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { NavController } from '@ionic/angular/nav-controller';
import {
  delay,
  delayWhen,
  filter,
  firstValueFrom,
  forkJoin,
  fromEvent,
  map,
  merge,
  of,
  race,
  share,
  Subject,
  switchMap,
  take,
  timer,
} from 'rxjs';
import { HomeContentService } from '../../core/content/home-content.service';
import { NetworkService } from '../../core/device/network.service';
import { AuthService } from '../../core/login/auth.service';
import { StorageKey } from '../../core/storage/storage-keys';
import { StorageService } from '../../core/storage/storage.service';
import { wantsLessMotion } from '../../core/utilities/motion';
import { FirstPage } from '../../core/start/first-page';

/** Milliseconds that the waves stay when all is ready. */
const HOLD = 3000;
/** Milliseconds that the home page has to get its pictures in. It looks well without them. */
const PATIENCE = 3000;
/** Milliseconds that a member has to be signed in, if no answer is lost. With one bar of signal it takes far longer. */
const LOGIN_PATIENCE = 5000;
/** Milliseconds that a finished page has to appear before more is loaded. */
const PAUSE = 100;

/** Covers the app until it knows whom it has before it. */
@Component({
  selector: 'corvenna-initial-splash',
  template: `
    <img class="logo" src="assets/images/splash/logo.svg" alt="" />
    <img class="mask" src="assets/images/splash/mask.svg" alt="" />
    <div class="waves" aria-hidden="true">
      <img
        class="wave second"
        src="assets/images/splash/wave2.svg"
        alt=""
        (load)="drawn.next()"
        (error)="drawn.next()"
      />
      <img class="wave" src="assets/images/splash/wave1.svg" alt="" />
    </div>
  `,
  styleUrl: './initial-splash.component.scss',
  host: { '[animate.leave]': 'leaving' },
})
export class InitialSplashComponent {
  private readonly auth = inject(AuthService);
  private readonly loginDelayed$ = toObservable(this.auth.memberComeback).pipe(
    filter((state) => state === 'delayed'),
  );
  private readonly storage = inject(StorageService);
  private readonly navigation = inject(NavController);

  readonly completedLoad = output<void>();

  /** Without motion it is gone at once, and no frame is spent on it. */
  protected readonly leaving = wantsLessMotion() ? '' : 'leaving';
  /** The second wave stands, or will never come. */
  protected readonly drawn = new Subject<void>();

  constructor() {
    const firstPage = inject(FirstPage);
    const { content } = inject(HomeContentService);
    const homeReady = toObservable(content).pipe(filter(({ isLoading }) => !isLoading));
    const ready = forkJoin([
      this.drawn.pipe(
        take(1),
        switchMap(() => this.knowsTraveller()),
      ),
      inject(NetworkService).status$.pipe(
        switchMap(({ connected }) => race(homeReady, timer(connected ? PATIENCE : 0))),
        take(1),
      ),
    ]).pipe(map(([knowsTraveller]) => knowsTraveller));
    // The kit shows a page a moment after the router has opened it.
    const pageOpened = fromEvent(document, 'ionViewDidEnter', { capture: true }).pipe(take(1));
    const complete = forkJoin([ready, pageOpened]).pipe(share());
    complete
      .pipe(
        // Without motion there is nothing to wait for.
        delayWhen(() => (wantsLessMotion() ? of(null) : timer(HOLD))),
        // First, or the home page, or nothing at all, would flash up between the two.
        switchMap(async ([knowsTraveller]) => knowsTraveller || this.introduce()),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.completedLoad.emit());
    complete.subscribe(() => firstPage.isReady.set(true));
    complete.pipe(delay(PAUSE)).subscribe(() => firstPage.isComplete.set(true));
  }

  /** A member, or somebody who has seen the introduction. */
  private async knowsTraveller(): Promise<boolean> {
    const tooLate$ = merge(timer(LOGIN_PATIENCE), this.loginDelayed$).pipe(map(() => false));
    const [signedIn, introduced] = await Promise.all([
      firstValueFrom(race(this.auth.validateClubToken(), tooLate$)),
      this.storage.getReadableObject<boolean>(StorageKey.firstTime),
    ]);
    return signedIn || introduced !== null;
  }

  private introduce(): Promise<unknown> {
    void this.storage.setObject(StorageKey.firstTime, true);
    return this.navigation.navigateRoot('/initial-intro', { animated: false });
  }
}
