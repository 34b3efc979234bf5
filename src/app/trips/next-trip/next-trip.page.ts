import {
  afterNextRender,
  afterRenderEffect,
  Component,
  computed,
  effect,
  ElementRef,
  inject,
  injectAsync,
  Injector,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import type { ViewWillEnter, ViewWillLeave } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, fromEvent, merge, Subject, takeUntil, timer } from 'rxjs';
import { CardBannerComponent } from '../../club-view/cards/card-banner.component';
import { CardInvitationBannerComponent } from '../../club-view/cards/card-invitation-banner.component';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { HomeContentService } from '../../core/content/home-content.service';
import { NetworkService } from '../../core/device/network.service';
import { afterPause } from '../../core/device/pause.service';
import { ApiService } from '../../core/http/api.service';
import { CompanyLinkService } from '../../core/links/company-link.service';
import { CompanySiteService } from '../../core/links/company-site.service';
import { fromApp } from '../../core/links/from-app';
import { AuthService } from '../../core/login/auth.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { FirstPage } from '../../core/start/first-page';
import { FlowDataService } from '../../core/quayline/flow-data.service';
import { ignoreHastyTaps } from '../../core/utilities/hasty-taps';
import { wantsLessMotion } from '../../core/utilities/motion';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import type { HeaderOptions } from '../../ui-kit/header/header-options';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { PlaceholderComponent } from '../../ui-kit/placeholder/placeholder.component';
import { LoadFailureComponent } from '../../ui-kit/warning/load-failure.component';
import { KeptTripsComponent } from '../trip/kept-trips.component';
import { ClubAdvantagesComponent } from './club-advantages.component';
import { HomeCardsService } from './home-cards.service';
import { HomeHeroComponent } from './home-hero.component';
import { HomeSlidesComponent } from './home-slides.component';
import { InvitedCardService } from './invited-card.service';
import { MemberBenefitsComponent } from './member-benefits.component';
import { MemberTripComponent } from './member-trip.component';
import { PracticalInformationComponent } from './practical-information.component';

/** Pixels of scrolling after which the hero makes room, or the band in its place. */
const HERO_CLOSES_AT = 300;
const BAND_CLOSES_AT = 20;
/** Milliseconds that a newcomer has on the page before they are asked to log in. */
const BEFORE_LOGIN = 5000;

/** The first page: where the traveller may go next, and what the company has for them. */
@Component({
  selector: 'app-next-trip',
  providers: [HomeCardsService],
  imports: [
    CardBannerComponent,
    CardInvitationBannerComponent,
    ClubAdvantagesComponent,
    HeaderComponent,
    HomeHeroComponent,
    HomeSlidesComponent,
    IconComponent,
    IonContent,
    KeptTripsComponent,
    LoadFailureComponent,
    MemberBenefitsComponent,
    MemberTripComponent,
    PlaceholderComponent,
    PracticalInformationComponent,
    TranslatePipe,
  ],
  templateUrl: './next-trip.page.html',
  styleUrl: './next-trip.page.scss',
})
export class NextTripPage implements ViewWillEnter, ViewWillLeave {
  private readonly homeContent = inject(HomeContentService);
  /** The stores of a booking come after the page, which shows nothing of them. */
  private readonly session = injectAsync(() =>
    import('../../booking/session/booking-session.service').then((m) => m.BookingSessionService),
  );
  private readonly navigation = inject(NavController);
  private readonly links = inject(CompanyLinkService);
  private readonly api = inject(ApiService);
  private readonly site = inject(CompanySiteService);
  private readonly injector = inject(Injector);
  private readonly flow = inject(FlowDataService);
  private readonly invitedCard = inject(InvitedCardService);
  private readonly left = new Subject<void>();
  private readonly isOnScreen = signal(false);

  private readonly scroller = viewChild.required(IonContent);
  private readonly page = viewChild.required<ElementRef<HTMLElement>>('page');
  private readonly search = viewChild.required<ElementRef<HTMLElement>>('search');
  private readonly invitation = viewChild<string, ElementRef<HTMLElement>>('invitation', {
    read: ElementRef,
  });

  protected readonly content = this.homeContent.content;
  private readonly network = inject(NetworkService);
  /** From the start on: what was there before stays. */
  protected readonly isOffline = computed(
    () => this.content().isLoading && this.network.isOffline(),
  );
  protected readonly isLoading = computed(() => this.content().isLoading && !this.isOffline());
  protected readonly isTitleShown = inject(AppConfigurationService).get('isInfoInVideo');

  private readonly members = inject(UserDataPersService);
  private readonly auth = inject(AuthService);
  protected readonly isLoggedIn = this.members.isSignedIn;
  /** Nobody who is a member already, whom the servers may still be signing in. */
  protected readonly isGuest = computed(() => !this.isLoggedIn() && !this.auth.memberComeback());
  /** The servers couldn't sign them in. Without a network the page says so below, once. */
  protected readonly isMemberMissed = computed(
    () =>
      this.auth.memberComeback() === 'failed' && !this.isLoggedIn() && !this.network.isOffline(),
  );
  protected readonly name = this.members.firstName;

  /** How often the traveller came to the page: a trip may have changed meanwhile. */
  protected readonly visits = signal(0);
  /** Undefined until the company has told of the member's bookings, null where it can't. */
  private readonly hasTrip = signal<boolean | null | undefined>(undefined);
  /** Until then the trips stand there whose boarding passes the phone keeps. */
  protected readonly isTripTold = computed(
    () => this.isLoggedIn() && typeof this.hasTrip() === 'boolean',
  );
  /** A member with a trip ahead sees that instead, and without a network boarding passes come first. */
  protected readonly hasHero = computed(() =>
    this.isLoggedIn() ? this.hasTrip() === false : this.isGuest() && !this.isOffline(),
  );
  /** What follows a member's next trip waits for it, and isn't pushed away under the finger. */
  protected readonly isTripKnown = computed(() =>
    this.isLoggedIn()
      ? this.hasTrip() !== undefined
      : this.isGuest() || this.auth.memberComeback() === 'failed',
  );
  protected readonly cards = inject(HomeCardsService);
  protected readonly isTopKnown = computed(() => this.isTripKnown() && this.cards.isKnown());
  private readonly scrolled = signal(0);
  protected readonly isAtTop = computed(
    () => this.scrolled() < (this.hasHero() ? HERO_CLOSES_AT : BAND_CLOSES_AT),
  );
  protected readonly headerOptions = computed<HeaderOptions>(() => ({
    buttons: { menu: true, notifications: true, chat: true },
    theme: this.isAtTop() ? 'transparent' : 'green',
  }));

  constructor() {
    afterPause().subscribe(() => this.askAnew());
    const isNewcomer = inject(ActivatedRoute).snapshot.queryParamMap.has('initialIntro');
    if (isNewcomer) this.askToLogIn();
    effect(() => {
      if (this.isOnScreen() && this.invitedCard.isToBeOpened()) this.openInvitedCard();
    });
    afterRenderEffect(() => {
      const invitation = this.invitation()?.nativeElement;
      if (!invitation || !this.isOnScreen() || !this.invitedCard.isToBeShown()) return;
      this.invitedCard.markAsShown();
      const behavior = wantsLessMotion() ? 'instant' : 'smooth';
      invitation.scrollIntoView({ block: 'center', behavior });
    });
    const firstPage = inject(FirstPage);
    effect(() => {
      const isSeen = this.isOnScreen() && firstPage.isUncovered() && firstPage.isComplete();
      this.homeContent.isHeroSeen.set(isSeen && this.hasHero());
      this.homeContent.areSlidesSeen.set(isSeen && this.isTopKnown());
    });
  }

  ionViewWillEnter(): void {
    this.isOnScreen.set(true);
    this.flow.setDataFlow('');
    this.askAnew();
  }

  ionViewWillLeave(): void {
    this.isOnScreen.set(false);
    this.left.next();
  }

  protected scroll(offset: number): void {
    if (offset !== HERO_CLOSES_AT) this.scrolled.set(offset);
  }

  /**
   * However late it is known: the hero shows its headline to whoever is still at the top, and takes
   * its room above what anybody else is looking at.
   */
  protected tellTrip(hasTrip: boolean | null): void {
    if (hasTrip === this.hasTrip()) return;
    const top = () => this.search().nativeElement.getBoundingClientRect().top;
    const before = top();
    this.hasTrip.set(hasTrip);
    afterNextRender(
      () => {
        const moved = top() - before;
        if (moved && this.scrolled()) void this.scroller().scrollByPoint(0, moved, 0);
        // What follows the trip has made room for it.
        ignoreHastyTaps(this.page().nativeElement);
      },
      { injector: this.injector },
    );
  }

  protected async goWhereWeTakeYou(): Promise<void> {
    (await this.session()).beginSearch();
    void this.navigation.navigateRoot('/where-we-take-you');
  }

  protected createAccount(): void {
    void this.navigation.navigateRoot('/login/signup');
  }

  protected signInAgain(): void {
    void this.auth.validateClubToken();
  }

  protected login(): void {
    void this.navigation.navigateRoot('/login');
  }

  protected discoverCorvenna(link?: string): void {
    this.links.open(this.links.addressOf(link) ?? this.site.pageOf(this.api.discoverCorvenna));
  }

  protected openLink(address: string): void {
    this.links.open(fromApp(address));
  }

  private askAnew(): void {
    this.invitedCard.refresh();
    this.homeContent.refresh();
    this.visits.update((count) => count + 1);
  }

  private openInvitedCard(): void {
    this.invitedCard.markAsOpened();
    void this.navigation.navigateRoot(['/quay-line/manage-card/info', { quaylineEnabled: true }]);
  }

  /** Looking around is fine. Whoever has tapped something, left or logged in knows their way. */
  private askToLogIn(): void {
    const isBusy = merge(
      this.left,
      // On its way down, which the tap that led here has behind it.
      fromEvent(document, 'click', { capture: true }),
      this.auth.loggedInClub$.pipe(filter((isLoggedIn) => isLoggedIn)),
    );
    timer(BEFORE_LOGIN)
      .pipe(takeUntil(isBusy), takeUntilDestroyed())
      .subscribe(() => this.login());
  }
}
