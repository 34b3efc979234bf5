import { Component, computed, ElementRef, inject, input, signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { combineLatest, exhaustMap, map, of, switchMap } from 'rxjs';
import { ConsultReservationService } from '../../booking/bookings/consult-reservation.service';
import {
  cancelledLegs,
  isSailing,
  outlineOf,
  type TripOutline,
} from '../../booking/bookings/trip-outline';
import { isBoardingOffered } from '../../booking/check-in/boarding';
import { KeptBoardingPassesService } from '../../booking/check-in/kept-boarding-passes.service';
import { isAgencyBooking } from '../../booking/rules/booking-kinds';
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
import { isPayable, moneyDue } from '../booking/booking-actions';
import { MoneyDueComponent } from '../booking/money-due.component';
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
    MoneyDueComponent,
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
  protected readonly cancelled = computed(() => cancelledLegs(this.outline()));
  protected readonly isSailing = computed(() => isSailing(this.outline()));
  protected readonly isPartner = computed(() => isPartnerTrip(this.trip().from, this.trip().to));
  protected readonly canBoard = computed(() => {
    const booking = this.booking();
    // As long as the company hasn't told, the phone may know.
    return booking ? isBoardingOffered(booking, this.status()) : this.isPassKept() === true;
  });
  /** Known for certain: a traveller without a network has no reason to queue for a pass. */
  private readonly isRefused = computed(() => Boolean(this.status()) && !this.canBoard());
  /** Money may stand in the way of its passes. */
  private readonly unboarded = computed(() => {
    const booking = this.booking();
    const isMeant = this.isSailing() && (this.outline().isUnpaid || this.isRefused());
    return isMeant ? booking : undefined;
  });
  /** Euros that are still to be paid. */
  private readonly pending = toSignal(
    toObservable(this.unboarded).pipe(
      switchMap((booking) =>
        booking && isPayable(booking)
          ? this.bookings.getPendingPayments(booking.reserva.localizadorReserva).pipe(
              map((amount) => NumberUtils.toNumber(amount) ?? undefined),
              optional('what is still to be paid'),
            )
          : of(undefined),
      ),
    ),
  );
  protected readonly money = computed(() => {
    const booking = this.unboarded();
    return booking && moneyDue(booking, this.pending());
  });
  /** The list tells at once who hasn't paid. Agencies take the money for what they have sold. */
  protected readonly isMoneyDue = computed(() => {
    const booking = this.booking();
    const isOwed = this.outline().isUnpaid || Boolean(this.money()?.amountDue);
    return isOwed && !(booking && isAgencyBooking(booking));
  });
  /** Nobody queues there who can pay here first. */
  protected readonly isForTicketOffice = computed(() => {
    const money = this.money();
    if (!money || !this.isRefused() || money.isPaidElsewhere) return false;
    return money.amountDue === 0 || !money.isPaidInApp;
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
