import { Component, computed, ElementRef, inject, linkedSignal, signal } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { EMPTY, filter, merge, type Observable, Subject, switchMap, take, tap } from 'rxjs';
import { ConsultReservationService } from '../../booking/bookings/consult-reservation.service';
import { NavigateReserDataService } from '../../booking/bookings/navigate-reser-data.service';
import { outlineOf } from '../../booking/bookings/trip-outline';
import type { CheckinStatus } from '../../booking/check-in/check-in';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { getPortDescription } from '../../booking/rules/port-names';
import { ChangeSessionService } from '../../booking/session/change-session.service';
import { CheckinService } from '../../booking-view/check-in/checkin.service';
import { afterPause } from '../../core/device/pause.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { NumberUtils } from '../../core/utilities/number-utils';
import { isUnderPage } from '../../core/utilities/on-screen';
import { optional } from '../../core/utilities/streams';
import { UpdatePaymentDataComponent } from '../../payment/change/update-payment-data.component';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { HeaderButton } from '../../ui-kit/header/header-options';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { PlaceholderComponent } from '../../ui-kit/placeholder/placeholder.component';
import { TabStripComponent } from '../../ui-kit/tab-strip/tab-strip.component';
import { LoadFailureComponent } from '../../ui-kit/warning/load-failure.component';
import { TripOutlineComponent } from '../trip/trip-outline.component';
import { actionsFor } from './booking-actions';
import { BookingActionsComponent } from './booking-actions.component';
import { ChangesInfoModalComponent } from './changes-info/changes-info-modal.component';
import { DetailsTabComponent } from './details/details-tab.component';
import { GuideTabComponent } from './guide/guide-tab.component';
import { BookingPaymentService } from './improve/booking-payment.service';
import { FooterUpdateExtrasComponent } from './improve/footer-update-extras.component';
import { ImproveJourneyComponent } from './improve/improve-journey.component';
import { PointsExchangesComponent } from './improve/points-exchanges.component';
import { ReservationOptionCardComponent } from '../../booking-view/partner/reservation-option-card.component';

const texts = 'RESERVATION_DATA.TEXTS.';

/** What whoever opens the page tells it. */
interface Visit {
  readonly localizador?: string;
  readonly confirmacion?: boolean;
  readonly home?: boolean;
}

/**
 * One stored booking. It stands at once as it was seen last; meanwhile it is asked for again and put
 * into the stores, from where every change of it begins.
 */
@Component({
  selector: 'app-reservation-data',
  imports: [
    BookingActionsComponent,
    DetailsTabComponent,
    FooterUpdateExtrasComponent,
    GuideTabComponent,
    HeaderComponent,
    IconComponent,
    ImproveJourneyComponent,
    IonContent,
    LoadFailureComponent,
    ReservationOptionCardComponent,
    PlaceholderComponent,
    PointsExchangesComponent,
    TabStripComponent,
    TranslatePipe,
    TripOutlineComponent,
    UpdatePaymentDataComponent,
  ],
  templateUrl: './reservation-data.page.html',
  styleUrl: './reservation-data.page.scss',
  providers: [BookingPaymentService],
})
export class ReservationDataPage implements ViewWillEnter {
  private readonly changes = inject(ChangeSessionService);
  private readonly bookings = inject(ConsultReservationService);
  private readonly reservations = inject(ReservationPersService);
  private readonly checkin = inject(CheckinService);
  private readonly origin = inject(NavigateReserDataService);
  private readonly navigation = inject(NavController);
  protected readonly payment = inject(BookingPaymentService);
  private readonly modals = inject(ModalService);
  private readonly translate = inject(TranslateService);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected readonly isMember = inject(UserDataPersService).isSignedIn;

  protected readonly texts = texts;
  protected readonly outlineOf = outlineOf;

  private readonly loads = new Subject<string>();
  /** What was added is saved or given up. Until the booking is read anew the stores may not know it. */
  private isOutdated = false;
  protected readonly localizador = signal('');
  protected readonly hasFailed = signal(false);
  protected readonly checkinStatus = signal<CheckinStatus | undefined>(undefined);

  /** Only what the stores hold can be changed. */
  protected readonly opened = computed(() => {
    const opened = this.reservations.reservationChangeActual;
    return opened?.reserva.localizadorReserva === this.localizador() ? opened : undefined;
  });
  protected readonly reserva = computed(
    () => this.opened() ?? this.bookings.lastSeen(this.localizador()),
  );

  protected readonly actions = computed(() => {
    const booking = this.reserva();
    return booking && actionsFor(booking, this.payment.pending(), this.checkinStatus());
  });
  protected readonly tabs = computed(() => [
    ...(this.actions()?.isImprovable ? [{ id: 'improve', text: texts + 'TEXT_8' }] : []),
    { id: 'details', text: texts + 'TEXT_9' },
    { id: 'guide', text: texts + 'TEXT_10' },
  ]);
  /** One may end with its day. */
  protected readonly tab = linkedSignal<ReturnType<typeof this.tabs>, string>({
    source: this.tabs,
    computation: (tabs, before) => tabs.find(({ id }) => id === before?.value)?.id ?? 'details',
  });
  protected readonly destination = computed(() => {
    const code = this.reserva()?.ida.pasajeIda.rutaIda.destinoIda ?? '';
    return getPortDescription(code, (key) => this.translate.instant(key));
  });

  constructor() {
    // Of two bookings opened one after the other, the answers for the first are of no use.
    this.loads
      .pipe(
        switchMap((locator) => this.load(locator)),
        takeUntilDestroyed(),
      )
      .subscribe();
    const isPaying$ = toObservable(this.payment.isPaying);
    afterPause()
      // Whoever chooses how to pay is left alone until they are back at the booking.
      .pipe(
        switchMap(() =>
          isPaying$.pipe(
            filter((isPaying) => !isPaying),
            take(1),
          ),
        ),
      )
      // Extras that are added would be gone, but nobody gets them on a ship that has left.
      .pipe(filter(() => !this.payment.isDue() || this.reservations.missesShip))
      .subscribe(() => this.reload());
  }

  ionViewWillEnter(): void {
    const { localizador, confirmacion = false, home = false }: Visit = history.state ?? {};
    // The way back from a page over this one tells nothing: it leads to the booking that was left there.
    if (!localizador && this.localizador()) {
      this.startAgain();
      return;
    }
    this.origin.setIsConfirmPersistence(confirmacion);
    this.origin.setIsHomePersistence(home);
    if (!localizador) {
      this.close();
      return;
    }
    if (localizador !== this.localizador()) {
      this.localizador.set(localizador);
      this.checkinStatus.set(undefined);
      this.payment.startAfresh();
    }
    this.startAgain();
  }

  protected reload(): void {
    if (!isUnderPage(this.element)) this.loads.next(this.localizador());
  }

  /** On the details, where a change or what was just bought stands. */
  private startAgain(): void {
    this.tab.set('details');
    this.reload();
  }

  protected onButton(button: HeaderButton): void {
    if (button !== HeaderButton.back) return;
    if (this.payment.isPaying()) this.payment.leave();
    else this.close();
  }

  protected save(): void {
    void this.payment.save(() => {
      this.isOutdated = true;
      this.startAgain();
    });
  }

  protected onClickChangesDetail(): void {
    const booking = this.reserva();
    if (!booking) return;
    this.modals.show('white', {
      childComponent: ChangesInfoModalComponent,
      parameters: { booking },
    });
  }

  protected openChangesReservation(): void {
    void this.navigation.navigateRoot('/change-reservation');
  }

  protected cardsButtonAction(): void {
    this.checkin.boardingCardsOptionClick({
      status: this.checkinStatus(),
      reservationId: this.localizador(),
      origin: 'reservation',
    });
  }

  private close(): void {
    const { isHomeActual, isConfirmActual } = this.origin;
    const before = isConfirmActual ? '/confirmation' : '/tabs/bookings';
    void this.navigation.navigateRoot(isHomeActual ? '/tabs/next-trip' : before, {
      animationDirection: 'back',
    });
  }

  /** All at once: on a quay with one bar of signal each further round takes seconds. */
  private load(locator: string): Observable<unknown> {
    this.hasFailed.set(false);
    // Read anew, the booking would lose what is added to it.
    const isAdding = this.payment.isDue() && this.opened() && !this.reservations.missesShip;
    const parts: readonly Observable<unknown>[] = [
      isAdding && !this.isOutdated
        ? EMPTY
        : this.changes.open(locator).pipe(tap(() => (this.isOutdated = false))),
      this.checkin.getCheckinStatus(locator).pipe(tap((status) => this.checkinStatus.set(status))),
      this.bookings
        .getPendingPayments(locator)
        .pipe(tap((amount) => this.payment.pending.set(NumberUtils.toNumber(amount) ?? undefined))),
    ];
    // Without any of them a button stays grey, and only another try helps.
    const failed = { error: () => this.hasFailed.set(true) };
    return merge(...parts.map((part$) => part$.pipe(tap(failed), optional('all of the booking'))));
  }
}
