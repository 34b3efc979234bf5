import { Component, computed, ElementRef, inject, input, signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { combineLatest, exhaustMap, map, of, switchMap } from 'rxjs';
import { ConsultReservationService } from '../../booking/bookings/consult-reservation.service';
import { isSailing, outlineOf, type TripOutline } from '../../booking/bookings/trip-outline';
import { isBoardingOffered } from '../../booking/check-in/boarding';
import { KeptBoardingPassesService } from '../../booking/check-in/kept-boarding-passes.service';
import { isPartnerTrip } from '../../booking/rules/routes';
import { CheckinService } from '../../booking-view/check-in/checkin.service';
import { CancelledCrossingComponent } from '../../booking-view/crossing-times/cancelled-crossing.component';
import { TicketOfficeComponent } from '../../booking-view/check-in/ticket-office.component';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { NumberUtils } from '../../core/utilities/number-utils';
import { comesOnScreen } from '../../core/utilities/on-screen';
import { optional, triedAgain } from '../../core/utilities/streams';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { AboutPipe } from '../../ui-kit/spoken/about.pipe';
import { isPaidInApp, moneyDue } from '../booking/booking-actions';
import { TripOutlineComponent } from './trip-outline.component';

/**
 * One booked trip, with the ways to its boarding passes and its details. It stands at once with what
 * the list tells; the rest follows once it is seen. Each `trip` that it is given has it ask anew, unless
 * it still waits for an answer.
 */
@Component({
  selector: 'app-next-trip-card',
  imports: [
    AboutPipe,
    CancelledCrossingComponent,
    IconComponent,
    TicketOfficeComponent,
    TranslatePipe,
    TripOutlineComponent,
  ],
  templateUrl: './next-trip-card.component.html',
  styleUrl: './next-trip-card.component.scss',
  host: { class: 'card' },
})
export class NextTripCardComponent {
  private readonly bookings = inject(ConsultReservationService);
  private readonly checkin = inject(CheckinService);
  private readonly boardingPasses = inject(KeptBoardingPassesService);
  private readonly navigation = inject(NavController);
  private readonly configuration = inject(AppConfigurationService);

  readonly trip = input.required<TripOutline>();
  /** Among all bookings, and not alone on the home page. */
  readonly isFromBookings = input(false);
  /** Its booking was asked for a moment ago, to know whether this is the trip to show. */
  readonly isJustRead = input(false);

  /** Many cards are never looked at, and on a quay each request takes its time. */
  private readonly shownTrip$ = combineLatest([
    toObservable(this.trip),
    comesOnScreen(inject<ElementRef<HTMLElement>>(ElementRef).nativeElement),
  ]).pipe(map(([trip]) => trip));
  private readonly answer = toSignal(
    this.shownTrip$.pipe(
      exhaustMap(({ locator }) => {
        const read = this.isJustRead() && this.bookings.lastSeen(locator);
        return read
          ? of(read)
          : this.bookings
              .getConsultReservation(locator)
              .pipe(triedAgain(), optional('the details of a booking'));
      }),
    ),
  );
  private readonly status = toSignal(
    this.shownTrip$.pipe(
      exhaustMap(({ locator }) =>
        this.checkin
          .getCheckinStatus(locator)
          .pipe(triedAgain(), optional('the check-in of a booking')),
      ),
    ),
  );
  private readonly isPassKept = toSignal(
    this.shownTrip$.pipe(switchMap(({ locator }) => this.boardingPasses.has(locator))),
  );

  protected readonly booking = computed(
    () => this.answer() ?? this.bookings.lastSeen(this.trip().locator),
  );
  protected readonly outline = computed(() => {
    const booking = this.booking();
    return booking ? outlineOf(booking) : this.trip();
  });
  protected readonly cancelled = computed(() => {
    const { departure, wayBack } = this.outline();
    return [
      ...(departure.isCancelled ? (['ida'] as const) : []),
      ...(wayBack?.isCancelled ? (['vuelta'] as const) : []),
    ];
  });
  protected readonly isSailing = computed(() => isSailing(this.outline()));
  protected readonly isPartner = computed(() => isPartnerTrip(this.trip().from, this.trip().to));
  protected readonly canBoard = computed(() => {
    const booking = this.booking();
    // As long as the company hasn't told, the phone may know.
    return booking ? isBoardingOffered(booking, this.status()) : this.isPassKept() === true;
  });
  /** Known for certain: a traveller without a network has no reason to queue for a pass. */
  private readonly refused = computed(() => {
    const booking = this.booking();
    return booking && this.status() && !this.canBoard() && this.isSailing() ? booking : undefined;
  });
  /** Euros that may stand in the way. Nobody queues who can pay them here. */
  private readonly pending = toSignal(
    toObservable(this.refused).pipe(
      switchMap((booking) =>
        booking && isPaidInApp(booking)
          ? this.bookings.getPendingPayments(booking.reserva.localizadorReserva).pipe(
              map((amount) => NumberUtils.toNumber(amount) ?? undefined),
              optional('what is still to be paid'),
            )
          : of(undefined),
      ),
    ),
  );
  protected readonly money = computed(() => {
    const booking = this.refused();
    return booking && moneyDue(booking, this.pending());
  });
  protected readonly picture = computed(() => {
    const { destinationsImages } = this.configuration.get('liferay');
    return `${this.configuration.get('liferayDomain')}/${destinationsImages}/${this.trip().to}.jpg`;
  });
  protected readonly isWithoutPicture = signal(false);

  protected openBoardingCards(): void {
    this.checkin.boardingCardsOptionClick({
      status: this.status(),
      reservationId: this.trip().locator,
      origin: this.isFromBookings() ? 'bookings' : undefined,
    });
  }

  protected goToReservationData(): void {
    void this.navigation.navigateForward('/reservation-data', {
      state: { localizador: this.trip().locator, home: !this.isFromBookings() },
    });
  }
}
