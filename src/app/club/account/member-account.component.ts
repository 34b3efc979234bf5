/*
 * Gathers what the account screen shows and keeps it up to date. One stream, set up in the
 * constructor, calls load() at once, on each retry and when the screen is seen again after a
 * pause. load() sends five requests side by side: balance, expiring points and level are read back
 * through the signals of the points service, while profile and challenges are written by their own
 * taps. A failed request only raises hasFailed. Apart from that, an IntersectionObserver keeps
 * isTopSeen in step with scrolling.
 */
import {
  afterNextRender,
  Component,
  computed,
  DestroyRef,
  ElementRef,
  inject,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import {
  catchError,
  EMPTY,
  merge,
  type Observable,
  startWith,
  Subject,
  switchMap,
  tap,
} from 'rxjs';
import { CardBannerComponent } from '../../club-view/cards/card-banner.component';
import { PhoneCheckService } from '../../club-view/phone-check/phone-check.service';
import { PointsPipe } from '../../club-view/points/points.pipe';
import { LoyaltyConstant } from '../../core/club/club-codes';
import { EVERYTHING } from '../../core/club/communication';
import { LoyaltyService } from '../../core/club/loyalty.service';
import { OfferStorageService } from '../../core/club/offer-storage.service';
import { PointsBalanceService } from '../../core/club/points-balance.service';
import { inLanguage } from '../../core/club/texts';
import { PauseService } from '../../core/device/pause.service';
import { loggable } from '../../core/errors/loggable';
import { currentLanguage } from '../../core/language/current-language';
import { AuthService } from '../../core/login/auth.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { MemberCardsService } from '../../core/quayline/member-cards.service';
import { PushNotificationService } from '../../core/outside/push-notification.service';
import { SurveyId } from '../../core/outside/survey';
import { SurveyService } from '../../core/outside/survey.service';
import { StorageService } from '../../core/storage/storage.service';
import { DateUtils } from '../../core/utilities/date-utils';
import { comesOnScreen } from '../../core/utilities/on-screen';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { LoadFailureComponent } from '../../ui-kit/warning/load-failure.component';
import { ClubCardModalComponent } from '../card/club-card-modal.component';
import { WalletLinkService } from '../card/wallet-link.service';
import { levelName } from '../levels/level-name';
import { type AccountLink, accountLinks } from './account-links';
import { isActiveChallenge } from './active-challenge';
import { MemberCardComponent } from './member-card.component';

/** Who the member is at the club, and the ways to everything that is theirs. */
@Component({
  selector: 'app-member-account',
  imports: [
    CardBannerComponent,
    IconComponent,
    LoadFailureComponent,
    MemberCardComponent,
    PointsPipe,
    TranslatePipe,
  ],
  templateUrl: './member-account.component.html',
  styleUrl: './member-account.component.scss',
})
export class MemberAccountComponent {
  private readonly members = inject(UserDataPersService);
  private readonly club = inject(LoyaltyService);
  private readonly points = inject(PointsBalanceService);
  private readonly push = inject(PushNotificationService);
  private readonly auth = inject(AuthService);
  private readonly navigation = inject(NavController);
  private readonly translate = inject(TranslateService);
  private readonly modals = inject(ModalService);
  private readonly wallet = inject(WalletLinkService);

  protected readonly member = this.members.member;
  protected readonly name = this.members.firstName;
  protected readonly photo = computed(() => pictureAddress(this.member().imgProfileB64));
  protected readonly level = this.points.clubLevel;
  protected readonly levelName = levelName();
  /**
   * Null until both the points and the next level's name are there. The comparison with null lets
   * 0 points through, which a plain truth test would hide. The name is asked for in 'en', unlike
   * the one given to push notifications in load().
   */
  protected readonly missing = computed(() => {
    const points = this.points.missing();
    const level = inLanguage(this.points.level()?.next_level?.value, 'en');
    return points !== null && level ? { points, level } : null;
  });
  protected readonly balance = this.points.balance;
  protected readonly expiring = this.points.expiring;
  protected readonly expiryDate = computed(() =>
    DateUtils.toFormat(this.expiring()?.date, 'DD/MM/YYYY'),
  );
  /**
   * Stays at 0 until the communications have arrived. When a later request for them fails, the
   * last count remains.
   */
  protected readonly activeChallenges = signal(0);
  /**
   * Undefined until the storage emits for the first time.
   */
  protected readonly newOffers = toSignal(inject(OfferStorageService).getOfferAvailable$());

  /**
   * Undefined until the storage has answered. The comparison with true in links takes that as not
   * activated, so the payment methods join the list later instead of vanishing from it.
   */
  private readonly quayline = toSignal(inject(StorageService).getActivatedQuayline());
  protected readonly links = computed(() => accountLinks(this.quayline()?.quaylineActive === true));

  protected readonly hasCard = inject(MemberCardsService).hasCard;

  /**
   * Without read, the query would give the component instance, but the observer needs its host
   * element.
   */
  private readonly memberCard = viewChild.required(MemberCardComponent, { read: ElementRef });
  private readonly walletButton = viewChild.required<ElementRef<Element>>('wallet');
  /** The member's points, or the button below them that adds their card to the phone. */
  protected readonly isTopSeen = signal(true);

  /**
   * Each emission loads everything again, not only what has failed.
   */
  protected readonly retries = new Subject<void>();
  /** Said once, however much is missing. */
  protected readonly hasFailed = signal(false);

  constructor() {
    // The observer reports just the targets whose visibility has changed, so the set remembers the
    // other one. If the card scrolls away while the button stays, one element is left and
    // isTopSeen stays true; it turns false when the button goes as well.
    const seen = new Set<Element>();
    const sight = new IntersectionObserver((changes) => {
      for (const { target, isIntersecting } of changes) {
        if (isIntersecting) seen.add(target);
        else seen.delete(target);
      }
      this.isTopSeen.set(seen.size > 0);
    });
    // Both queries are required and throw when read before the view exists, so observing has to
    // wait for the first render.
    afterNextRender(() => {
      for (const { nativeElement } of [this.memberCard(), this.walletButton()]) {
        sight.observe(nativeElement as Element);
      }
    });
    inject(DestroyRef).onDestroy(() => sight.disconnect());

    inject(SurveyService).show(SurveyId.club);
    // Without an argument, takeUntilDestroyed needs an injection context, so this call belongs in
    // the constructor.
    inject(PhoneCheckService).run().pipe(takeUntilDestroyed()).subscribe();
    const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // The tab stays as it is when it is entered again.
    const pauses$ = inject(PauseService).ended$.pipe(switchMap(() => comesOnScreen(element)));
    // startWith makes the first load, without waiting for a retry or a pause. switchMap lets go of
    // a load still under way when a new one begins, so old answers can't overwrite newer ones. The
    // stream survives failed requests because load() catches them; an error arriving here would
    // end all later retries.
    merge(this.retries, pauses$)
      .pipe(
        startWith(undefined),
        switchMap(() => this.load()),
        takeUntilDestroyed(),
      )
      .subscribe();
  }

  protected open({ address, isRoot }: AccountLink): void {
    // The address is a readonly tuple, so the router gets a mutable copy and the shared link stays
    // untouched.
    const url = [...address];
    void (isRoot ? this.navigation.navigateRoot(url) : this.navigation.navigateForward(url));
  }

  protected addCardToMobile(): void {
    this.wallet.open();
  }

  protected openClubCardModal(): void {
    this.modals.show('white', { childComponent: ClubCardModalComponent, cssClass: 'modal-100' });
  }

  protected goToChallenges(): void {
    void this.navigation.navigateForward('/challenges');
  }

  protected goToCorvennaLevels(): void {
    void this.navigation.navigateForward('/corvenna-levels');
  }

  /** Whatever else was the member's hears of it by itself. */
  protected logOut(): void {
    this.auth.logout();
  }

  /** Each answer fills in its own lines. */
  private load(): Observable<unknown> {
    // Cleared before the requests go out, so that a retry takes the warning away until something
    // fails again.
    this.hasFailed.set(false);
    const answers: Observable<unknown>[] = [
      this.points.loadBalance(),
      this.points.loadExpiring(),
      this.points
        .loadLevel()
        .pipe(
          tap(({ level }) =>
            this.push.setClubLevelUser(
              inLanguage(level.value, currentLanguage(this.translate)) ?? '',
            ),
          ),
        ),
      this.club
        .memberById()
        .pipe(
          tap(({ firstname, profileImg }) =>
            this.members.changeProfile({ nombre: firstname }, profileImg),
          ),
        ),
      this.club
        .customerList({ ...EVERYTHING, channelId: LoyaltyConstant.channelId, show: 'ACTIVE' })
        .pipe(tap((all) => this.activeChallenges.set(all.filter(isActiveChallenge).length))),
    ];
    // Each answer catches its own error before the merge, since an error that reached merge would
    // cancel the others. If the level fails, for example, EMPTY ends that one alone and the other
    // four still fill in their lines.
    return merge(
      ...answers.map((answer$) =>
        answer$.pipe(
          catchError((error: unknown) => {
            console.warn('Without a part of the account:', loggable(error));
            this.hasFailed.set(true);
            return EMPTY;
          }),
        ),
      ),
    );
  }
}

/** The login gives the picture's bare content, the club an address that holds it. */
const pictureAddress = (picture: string) =>
  picture && !picture.startsWith('data:') ? `data:image/jpeg;base64,${picture}` : picture;
