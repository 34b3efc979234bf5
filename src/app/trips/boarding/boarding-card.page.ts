import {
  afterNextRender,
  Component,
  computed,
  DestroyRef,
  effect,
  ElementRef,
  inject,
  Injector,
  linkedSignal,
  signal,
} from '@angular/core';
import type { ViewWillEnter, ViewWillLeave } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import type { Subscription } from 'rxjs';
import { ConsultReservationService } from '../../booking/bookings/consult-reservation.service';
import { NavigateReserDataService } from '../../booking/bookings/navigate-reser-data.service';
import {
  type BoardingPassCard,
  type BoardingPasses,
  boardingPassesOf,
  type CardsSelection,
  inBoardingOrder,
  legToBoard,
} from '../../booking/check-in/boarding-pass-card';
import { cancelledLegs } from '../../booking/bookings/trip-outline';
import { CancelledCrossingComponent } from '../../booking-view/crossing-times/cancelled-crossing.component';
import { KeptBoardingPassesService } from '../../booking/check-in/kept-boarding-passes.service';
import { BackKeyService } from '../../core/device/back-key.service';
import { afterPause } from '../../core/device/pause.service';
import { ScreenLight } from '../../core/device/screen-light';
import { loggable } from '../../core/errors/loggable';
import { moveFocus } from '../../core/utilities/focus';
import { StringUtils } from '../../core/utilities/string-utils';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { InPlaceDirective } from '../../ui-kit/in-place/in-place.directive';
import { SlidesComponent } from '../../ui-kit/slides/slides.component';
import { PlaceholderComponent } from '../../ui-kit/placeholder/placeholder.component';
import { LoadFailureComponent } from '../../ui-kit/warning/load-failure.component';
import { WarningComponent } from '../../ui-kit/warning/warning.component';
import { BoardingDocumentsService } from './boarding-documents.service';
import { BoardingPassComponent } from './boarding-pass.component';
import { QrCodeComponent } from '../../ui-kit/qr-code/qr-code.component';
import type { SharedBoardingCard } from './share-boarding-card.page';

/** What whoever opens the page tells it. */
interface Visit {
  readonly localizador?: string;
  readonly cardsSelection?: CardsSelection;
  readonly confirmacion?: boolean;
  readonly isFromBookings?: boolean;
  readonly isFromReservationData?: boolean;
}

/**
 * The boarding passes of a booking. They stand at once as they were seen last, for a quay without a
 * network, while they are asked for again.
 */
@Component({
  selector: 'app-boarding-card',
  imports: [
    BoardingPassComponent,
    CancelledCrossingComponent,
    HeaderComponent,
    IconComponent,
    InPlaceDirective,
    IonContent,
    LoadFailureComponent,
    QrCodeComponent,
    SlidesComponent,
    PlaceholderComponent,
    TranslatePipe,
    WarningComponent,
  ],
  templateUrl: './boarding-card.page.html',
  styleUrl: './boarding-card.page.scss',
})
export class BoardingCardPage implements ViewWillEnter, ViewWillLeave {
  private readonly bookings = inject(ConsultReservationService);
  private readonly kept = inject(KeptBoardingPassesService);
  protected readonly documents = inject(BoardingDocumentsService);
  private readonly origin = inject(NavigateReserDataService);
  private readonly light = inject(ScreenLight);
  private readonly navigation = inject(NavController);

  private visit: Visit = {};
  private request: Subscription | undefined;

  private readonly passes = signal<BoardingPasses | undefined>(undefined);
  /** Undefined until the passes are there. It changes while the page lies open between the two ways. */
  private readonly next = computed(() => {
    const passes = this.passes();
    return passes && legToBoard(passes);
  });
  /** Only what was asked for, until the other way is next. */
  private readonly cardsSelection = linkedSignal<ReturnType<typeof this.next>, CardsSelection>({
    source: this.next,
    computation: (next, before) => {
      const isOther = before?.source !== undefined && next !== undefined && next !== before.source;
      return before && !isOther ? before.value : 'IDA+VUELTA';
    },
  });
  protected readonly hasFailed = signal(false);
  protected readonly dataBoarding = computed(() => {
    const passes = this.passes();
    return (
      passes && inBoardingOrder(passes).filter(({ leg }) => this.cardsSelection().includes(leg))
    );
  });
  protected readonly isTwoWay = computed(() => this.passes()?.trip.isTwoWay);
  protected readonly hasVehicle = computed(() => Boolean(this.passes()?.trip.party?.vehicles));
  protected readonly cancelled = computed(() => {
    const passes = this.passes();
    return passes ? cancelledLegs(passes.trip) : [];
  });
  protected readonly hasBothWays = computed(
    () => new Set(this.dataBoarding()?.map(({ leg }) => leg)).size > 1,
  );
  /** The place of the card on screen. */
  protected readonly current = linkedSignal({ source: this.next, computation: () => 0 });
  protected readonly qrIsOpen = signal(false);
  protected readonly nameOf = StringUtils.personName;

  constructor() {
    inject(DestroyRef).onDestroy(() => this.request?.unsubscribe());
    afterPause().subscribe(() => void this.load());
    // The phone's back key makes the code small again before it leaves the page.
    const backKey = inject(BackKeyService);
    const injector = inject(Injector);
    const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    effect((onCleanup) => {
      if (!this.qrIsOpen()) return;
      // On a phone held sideways the code has just room enough.
      afterNextRender(
        () => {
          const code = element.querySelector('.swiper-slide-active .enlarged app-qr-code');
          code?.scrollIntoView({ block: 'nearest' });
        },
        { injector },
      );
      const release = backKey.holdAsDialog({ element, answer: () => this.qrIsOpen.set(false) });
      onCleanup(() => {
        release();
        afterNextRender(() => moveFocus(element.querySelector('.swiper-slide-active .qr')), {
          injector,
        });
      });
    });
  }

  ionViewWillEnter(): void {
    const visit: Visit = history.state ?? {};
    // The way back from sharing tells nothing: it leads to the card that was shared.
    if (visit.localizador || !this.passes()) {
      this.visit = visit;
      this.passes.set(undefined);
      this.cardsSelection.set(visit.cardsSelection || 'IDA+VUELTA');
      this.current.set(0);
    }
    void this.light.brighten();
    void this.load();
  }

  ionViewWillLeave(): void {
    this.qrIsOpen.set(false);
    void this.light.restore();
  }

  protected async load(): Promise<void> {
    this.hasFailed.set(false);
    const { visit } = this;
    const all = await this.kept.all();
    if (visit !== this.visit) return;
    const kept = all.find(({ trip }) => trip.locator === (visit.localizador ?? trip.locator));
    if (!this.passes()) this.passes.set(kept);
    const locator = visit.localizador ?? kept?.trip.locator;
    if (!locator) {
      this.modalLeave();
      return;
    }
    this.request?.unsubscribe();
    this.request = this.bookings.getConsultReservation(locator).subscribe({
      next: (booking) => this.passes.set(boardingPassesOf(booking)),
      error: (error: unknown) => {
        console.warn('Without the latest boarding passes:', loggable(error));
        this.hasFailed.set(true);
      },
    });
  }

  protected shareWallet({ tarjetaEmbarque }: BoardingPassCard): void {
    void this.documents.addToWallet(tarjetaEmbarque);
  }

  protected openShareBoarding({ passenger, tarjetaEmbarque }: BoardingPassCard): void {
    const shared: SharedBoardingCard = {
      localizador: this.passes()!.trip.locator,
      name: passenger.name,
      tarjetaEmbarque,
      travelType: this.cardsSelection(),
    };
    void this.navigation.navigateForward('/share-boarding-card', { state: shared });
  }

  protected modalLeave(): void {
    const { confirmacion, isFromBookings, isFromReservationData } = this.visit;
    if (!confirmacion && !isFromBookings && isFromReservationData) {
      void this.navigation.navigateRoot('/reservation-data', {
        animationDirection: 'back',
        state: this.bookingVisit(),
      });
      return;
    }
    const home = isFromBookings ? '/tabs/bookings' : '/tabs/next-trip';
    const before = confirmacion ? '/confirmation' : home;
    void this.navigation.navigateRoot(before, { animationDirection: 'back' });
  }

  protected returnBooking(): void {
    void this.navigation.navigateForward('/reservation-data', { state: this.bookingVisit() });
  }

  private bookingVisit() {
    return this.origin.visitOf(this.visit.localizador ?? this.passes()?.trip.locator);
  }
}
