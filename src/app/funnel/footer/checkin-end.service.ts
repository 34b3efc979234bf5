import { HttpErrorResponse } from '@angular/common/http';
import { inject, Service, signal } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { firstValueFrom, forkJoin, from, map, type Observable, of, take } from 'rxjs';
import { bookedServices } from '../../booking/bookings/booked-leg';
import type { CheckinStatus } from '../../booking/check-in/check-in';
import { CheckinSeatsService } from '../../booking/check-in/checkin-seats.service';
import { CheckinStoreService } from '../../booking/check-in/checkin-store.service';
import { legCheckin } from '../../booking/check-in/leg-check-in';
import { isSeatProduct, unpaidSeats } from '../../booking/check-in/seat-products';
import { PaymentMethodCode } from '../../booking/codes/booking-codes';
import type { TripLeg } from '../../booking/codes/trip-codes';
import type { AdditionalService } from '../../booking/extras/additional-service';
import { AdditionalServicesService } from '../../booking/extras/additional-services.service';
import { ExtraUnitsService } from '../../booking/extras/extra-units.service';
import { extrasRequest } from '../../booking/extras/extras-offer';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { ChangeSessionService } from '../../booking/session/change-session.service';
import { ReservationSummaryService } from '../../booking/summary/reservation-summary.service';
import { CheckinService } from '../../booking-view/check-in/checkin.service';
import { LoadingService } from '../../core/messages/loading.service';
import { PopMessageService } from '../../core/messages/pop-message.service';
import { optional } from '../../core/utilities/streams';
import { changedElsewhere } from '../../payment/change/changed-elsewhere';
import { UtilityService } from '../../payment/change/utility.service';
import { PaymentMessagesService } from '../../payment/payment-messages';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { GeneralErrorService } from '../../ui-kit/errors/general-error.service';

const SEAT_TAKEN = 'CHECKIN.SEAT_TAKEN';

/** The end of an online check-in: what was chosen is paid, then everybody gets their place. */
@Service()
export class CheckinEndService {
  private readonly reservations = inject(ReservationPersService);
  private readonly summary = inject(ReservationSummaryService);
  private readonly places = inject(CheckinStoreService);
  private readonly seats = inject(CheckinSeatsService);
  private readonly checkins = inject(CheckinService);
  private readonly units = inject(ExtraUnitsService);
  private readonly offers = inject(AdditionalServicesService);
  private readonly updates = inject(UtilityService);
  private readonly loading = inject(LoadingService);
  private readonly messages = inject(PopMessageService);
  private readonly payments = inject(PaymentMessagesService);
  private readonly modals = inject(ModalService);
  private readonly changes = inject(ChangeSessionService);
  private readonly errors = inject(GeneralErrorService);
  private readonly navigation = inject(NavController);
  private readonly router = inject(Router);

  /** Locator of a booking whose places were asked for without an answer. */
  private unanswered = '';

  readonly isChange = true;
  /** The page of extras shows how to pay in their place. */
  readonly isPaying = signal(false);
  readonly method = signal<PaymentMethodCode | undefined>(PaymentMethodCode.creditCard);

  readonly amount = this.summary.getTotalCheckin;

  /** The page opens: places that cost something may be gone already. */
  async start(): Promise<void> {
    this.isPaying.set(false);
    await this.areSeatsFree();
  }

  /** What costs something is paid first. */
  async confirm(): Promise<void> {
    if (this.summary.getTotalCheckin() > 0) this.isPaying.set(true);
    else await this.save();
  }

  async save(): Promise<void> {
    // A link may lead to another trip at any moment.
    const { locator } = this.reservations.getModifyinbReservation();
    // Nobody pays for a place that somebody else has taken meanwhile.
    if (this.updates.isBusy() || !(await this.areSeatsFree())) return;
    // With the places as they are now.
    const saving$ = this.seats.saveSeats();
    if (!(await this.pay(locator))) return;
    // Whoever has to try again has paid already.
    this.isPaying.set(false);
    const isTaken = await this.takeSeats(locator, saving$);
    if (isTaken === undefined) {
      void this.errors.show();
    } else if (!this.isOpen(locator)) {
      this.tellElsewhere(locator, isTaken);
    } else if (isTaken) {
      // From the booking's page the way back leads to its confirmation.
      this.reservations.setConfirmed();
      void this.navigation.navigateForward('/checkin/confirmation', {
        state: { reservationId: locator },
      });
    } else {
      await this.chooseAgain();
    }
  }

  /** A link may have led to something else meanwhile, perhaps to another check-in. */
  private isOpen(locator: string): boolean {
    return (
      this.places.isCheckinView(this.router.url) &&
      this.reservations.getModifyinbReservation().locator === locator
    );
  }

  /**
   * False when the company refuses the places. Undefined when nobody can say: the answer was lost, or
   * the traveller went back before it. The next try then asks first.
   */
  private async takeSeats(
    locator: string,
    saving$: Observable<boolean>,
  ): Promise<boolean | undefined> {
    const places = this.places.breakdownCheckinStore();
    const isDone = async () => {
      const status = await this.state(locator);
      return (
        status &&
        (['ida', 'vuelta'] as const).every(
          (leg) => !places[leg] || legCheckin(status, leg).isCompleted,
        )
      );
    };
    if (this.unanswered === locator && (await isDone())) return true;
    this.unanswered = locator;
    // Left alone, it goes on: it is paid.
    const answer = firstValueFrom(saving$.pipe(optional('the answer')), {
      defaultValue: undefined,
    });
    let isTaken = this.isOpen(locator) ? await this.during(from(answer)) : undefined;
    // Whoever has turned to something else isn't waiting: they are told once it is known.
    if (!this.isOpen(locator)) isTaken = await answer;
    // Places that can't be had may be the travellers' own.
    const isTheirs = isTaken || (await isDone());
    const isRefused = isTaken === false && isTheirs === false;
    if (isTheirs || isRefused) this.unanswered = '';
    return isTheirs || (isRefused ? false : undefined);
  }

  private async pay(locator: string): Promise<boolean> {
    const amount = this.summary.getTotalCheckin();
    const products = await this.during(
      forkJoin({ ida: this.seatProducts('ida'), vuelta: this.seatProducts('vuelta') }),
    );
    if (!products || !this.isOpen(locator)) return false;
    const hasNothingNew =
      amount === 0 && !this.units.added('ida').length && !this.units.added('vuelta').length;
    if (hasNothingNew) return true;

    for (const leg of ['ida', 'vuelta'] as const) {
      for (const additionalService of products[leg]) {
        this.reservations.setAddAdditionalService({ additionalService }, leg);
      }
    }
    this.places.keepBooked(this.reservations.reservationChangeActual);
    const isPaid = await this.updates.updateBooking(
      { amount, method: this.method(), isCheckin: true },
      () => void this.beginAgain(),
    );
    // Another try, or another choice, begins without them.
    if (!isPaid) this.removeSeatProducts();
    return isPaid;
  }

  /** The extras as which the places of a leg are sold. */
  private seatProducts(leg: TripLeg): Observable<readonly AdditionalService[]> {
    const reservation = this.reservations.reservationTripActual[leg];
    const places = this.places.breakdownCheckinStore()[leg];
    const unpaid = unpaidSeats(
      reservation,
      places,
      bookedServices(this.reservations.reservationChangeActual, leg),
    );
    if (!unpaid.length) return of([]);
    return this.offers.getAdditionalServices(extrasRequest(reservation)).pipe(
      map((offered) =>
        unpaid
          // Some kinds of places are sold as none.
          .filter(({ clase }) => clase)
          .map((seat) => {
            const product = offered.find(({ clase }) => clase === seat.clase);
            // The place would be taken without being paid.
            if (!product) throw new HttpErrorResponse({ url: 'serviciosAdicionales', status: 200 });
            return product;
          }),
      ),
    );
  }

  private removeSeatProducts(): void {
    for (const leg of ['ida', 'vuelta'] as const) {
      for (const unit of this.units.added(leg).filter(isSeatProduct)) {
        this.reservations.setRemoveUnicAdditionalService(unit, leg);
      }
    }
  }

  /** With nothing to pay, saving them tells soon enough. */
  private async areSeatsFree(): Promise<boolean> {
    if (this.summary.getTotalCheckin() <= 0) return true;
    const areFree = await this.during(this.seats.getAvailableSeats());
    if (areFree === false) await this.chooseAgain();
    return areFree === true;
  }

  /** Leads to the seat map once the message is read, unless it is the trip that has moved, not the seats. */
  private async chooseAgain(): Promise<void> {
    const { locator } = this.reservations.getModifyinbReservation();
    const latest = await this.state(locator);
    if (!this.isOpen(locator)) return;
    if (latest && routesOf(latest) !== routesOf(this.places.checkinStatus)) {
      await this.during(this.changes.open(locator));
      this.modals.show('white', changedElsewhere, true).subscribe(() => void this.beginAgain());
      return;
    }
    this.messages.close$.pipe(take(1)).subscribe(() => {
      void this.navigation.navigateBack('/checkin/summary', { state: { openWeb: true } });
    });
    this.messages.open(SEAT_TAKEN, 'COMMON.MESSAGE_ERRORS.ERROR_3');
  }

  /** With the booking as it is now, of which the traveller has read that somebody else has changed it. */
  private async beginAgain(): Promise<void> {
    this.isPaying.set(false);
    const latest = await this.state(this.reservations.getModifyinbReservation().locator);
    if (latest) this.places.setCheckinStatus(latest);
    void this.navigation.navigateBack('/checkin/summary');
  }

  /** Over whatever the traveller has turned to. */
  private tellElsewhere(booking: string, isTaken: boolean): void {
    if (!isTaken) return this.messages.open(SEAT_TAKEN, booking);
    const title = 'CHECKIN.COMPLETED';
    this.payments.tell({ title, text: 'CHECKIN.COMPLETED_DESC', values: { booking } });
  }

  private state(locator: string): Promise<CheckinStatus | undefined> {
    const status$ = this.checkins.getCheckinStatus(locator);
    return this.during(status$.pipe(optional('the state of the check-in')));
  }

  /** Nothing when the traveller leaves before the answer. */
  private during<T>(call$: Observable<T>): Promise<T | undefined> {
    return firstValueFrom(this.loading.during(call$), { defaultValue: undefined });
  }
}

const routesOf = (status: CheckinStatus | null) =>
  JSON.stringify([status?.idaRoute, status?.vtaRoute]);
