import { HttpErrorResponse } from '@angular/common/http';
import { inject, Service, signal } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { firstValueFrom, forkJoin, from, map, type Observable, of, take } from 'rxjs';
import { bookedServices } from '../../booking/bookings/booked-leg';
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
import { ReservationSummaryService } from '../../booking/summary/reservation-summary.service';
import { CheckinService } from '../../booking-view/check-in/checkin.service';
import { LoadingService } from '../../core/messages/loading.service';
import { PopMessageService } from '../../core/messages/pop-message.service';
import { optional } from '../../core/utilities/streams';
import { UtilityService } from '../../payment/change/utility.service';
import { GeneralErrorService } from '../../ui-kit/errors/general-error.service';

const SEAT_TAKEN = 'El asiento ya no está disponible. Vuelva a intentarlo.';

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
  private readonly errors = inject(GeneralErrorService);
  private readonly navigation = inject(NavController);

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
    // Nobody pays for a place that somebody else has taken meanwhile.
    if (this.updates.isBusy() || !(await this.areSeatsFree())) return;
    if (!(await this.pay())) return;
    // Whoever has to try again has paid already.
    this.isPaying.set(false);
    const { locator } = this.reservations.getModifyinbReservation();
    const isTaken = await this.takeSeats(locator);
    // A link may have led to another trip meanwhile.
    if (locator !== this.reservations.getModifyinbReservation().locator) return;
    if (isTaken) {
      // From the booking's page the way back leads to its confirmation.
      this.reservations.setConfirmed();
      const { checkinStatus } = this.places;
      await this.navigation.navigateForward('/checkin/confirmation', {
        state: { reservationId: locator },
      });
      // Whoever had left the check-in comes into it anew, where by now there is nothing to check in.
      if (checkinStatus) this.places.setCheckinStatus(checkinStatus);
    } else if (isTaken === false) {
      this.chooseAgain();
    } else {
      void this.errors.show();
    }
  }

  /**
   * False when the company refuses the places. Undefined when nobody can say: the answer was lost, or
   * the traveller left before it. The next try then asks first.
   */
  private async takeSeats(locator: string): Promise<boolean | undefined> {
    if (this.unanswered === locator && (await this.isDone(locator))) return true;
    this.unanswered = locator;
    // Left alone, it goes on: it is paid.
    const answer = firstValueFrom(this.seats.saveSeats());
    const isTaken = await this.during(from(answer).pipe(optional('the answer to the check-in')));
    // Places that can't be had may be the travellers' own.
    const isDone = isTaken || (await this.isDone(locator));
    const isRefused = isTaken === false && isDone === false;
    if (isDone || isRefused) this.unanswered = '';
    return isDone || (isRefused ? false : undefined);
  }

  private async isDone(locator: string): Promise<boolean | undefined> {
    const places = this.places.breakdownCheckinStore();
    const status = await this.during(
      this.checkins.getCheckinStatus(locator).pipe(optional('the state of the check-in')),
    );
    return (
      status &&
      (['ida', 'vuelta'] as const).every(
        (leg) => !places[leg] || legCheckin(status, leg).isCompleted,
      )
    );
  }

  private async pay(): Promise<boolean> {
    const amount = this.summary.getTotalCheckin();
    const products = await this.during(
      forkJoin({ ida: this.seatProducts('ida'), vuelta: this.seatProducts('vuelta') }),
    );
    if (!products) return false;
    const hasNothingNew =
      amount === 0 && !this.units.added('ida').length && !this.units.added('vuelta').length;
    if (hasNothingNew) return true;

    for (const leg of ['ida', 'vuelta'] as const) {
      for (const additionalService of products[leg]) {
        this.reservations.setAddAdditionalService({ additionalService }, leg);
      }
    }
    this.places.keepBooked(this.reservations.reservationChangeActual);
    const isPaid = await this.updates.updateBooking({ amount, method: this.method() }, () =>
      this.isPaying.set(false),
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
    if (areFree === false) this.chooseAgain();
    return areFree === true;
  }

  /** Leads to the seat map once the message is read. */
  private chooseAgain(): void {
    this.messages.close$.pipe(take(1)).subscribe(() => {
      void this.navigation.navigateBack('/checkin/summary', { state: { openWeb: true } });
    });
    this.messages.open(SEAT_TAKEN, 'Error', null, 'es');
  }

  /** Nothing when the traveller leaves before the answer. */
  private during<T>(call$: Observable<T>): Promise<T | undefined> {
    return firstValueFrom(this.loading.during(call$), { defaultValue: undefined });
  }
}
