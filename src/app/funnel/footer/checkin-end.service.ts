import { HttpErrorResponse } from '@angular/common/http';
import { inject, Service, signal } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import {
  filter,
  firstValueFrom,
  forkJoin,
  from,
  map,
  type Observable,
  of,
  switchMap,
  take,
} from 'rxjs';
import { bookedServices } from '../../booking/bookings/booked-leg';
import type { CheckinStatus } from '../../booking/check-in/check-in';
import { CheckinSeatsService, hasSeats } from '../../booking/check-in/checkin-seats.service';
import { CheckinStoreService } from '../../booking/check-in/checkin-store.service';
import { legCheckin } from '../../booking/check-in/leg-check-in';
import { buysSeats, isSeatProduct, unpaidSeats } from '../../booking/check-in/seat-products';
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
import type { Payment } from '../../payment/payment';
import { arrived, PaymentMessagesService } from '../../payment/payment-messages';
import { PaymentService } from '../../payment/payment.service';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { GeneralErrorService } from '../../ui-kit/errors/general-error.service';
import { RenderPricePipe } from '../../ui-kit/price/render-price.pipe';

const SEAT_TAKEN = 'CHECKIN.SEAT_TAKEN';

/** A check-in as it was when its end began: a link may lead to another one at any moment. */
interface OpenedCheckin {
  readonly locator: string;
  /** Those for which seats were chosen. */
  readonly legs: readonly TripLeg[];
  readonly status: CheckinStatus | null;
}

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
  private readonly payments = inject(PaymentService);
  private readonly notices = inject(PaymentMessagesService);
  private readonly modals = inject(ModalService);
  private readonly changes = inject(ChangeSessionService);
  private readonly errors = inject(GeneralErrorService);
  private readonly navigation = inject(NavController);
  private readonly router = inject(Router);

  /** Locator of a booking whose places were asked for without an answer. */
  private unanswered = '';
  /** For check-ins that haven't ended yet. */
  private readonly paid = new Set<Payment>();

  readonly isChange = true;
  /** The page of extras shows how to pay in their place. */
  readonly isPaying = signal(false);
  readonly method = signal<PaymentMethodCode | undefined>(PaymentMethodCode.creditCard);

  readonly amount = this.summary.getTotalCheckin;

  /** The page opens: places that cost something may be gone already. */
  async start(): Promise<void> {
    this.isPaying.set(false);
    await this.areSeatsFree(this.opened());
  }

  /** What costs something is paid first. */
  async confirm(): Promise<void> {
    if (this.summary.getTotalCheckin() > 0) this.isPaying.set(true);
    else await this.save();
  }

  async save(): Promise<void> {
    const checkin = this.opened();
    // Nobody pays for what can't be had any more, nor again for what they have paid.
    if (this.updates.isBusy() || !(await this.isToBeDone(checkin))) return;
    await this.changes.loadMissed();
    if (!(await this.areSeatsFree(checkin))) return;
    // With the places as they are now.
    const saving$ = this.seats.saveSeats();
    if (!(await this.pay(checkin))) return;
    // Whoever has to try again has paid already.
    this.isPaying.set(false);
    const isTaken = await this.takeSeats(checkin, saving$);
    if (isTaken === undefined) this.tellUnanswered(checkin);
    else {
      this.unanswered = '';
      if (isTaken) this.finish(checkin);
      else await this.chooseAgain(checkin);
    }
  }

  private tellUnanswered({ locator }: OpenedCheckin): void {
    const payment = this.paymentsFor(locator).at(-1);
    if (payment) this.notices.tell(arrived(payment));
    else void this.errors.show();
  }

  private opened(): OpenedCheckin {
    const places = this.places.breakdownCheckinStore();
    return {
      locator: this.reservations.getModifyinbReservation().locator,
      legs: (['ida', 'vuelta'] as const).filter((leg) => hasSeats(places[leg])),
      status: this.places.checkinStatus,
    };
  }

  /** A link may have led to something else meanwhile, perhaps to another check-in. */
  private isOpen({ locator }: OpenedCheckin): boolean {
    return (
      this.places.isCheckinView(this.router.url) &&
      this.reservations.getModifyinbReservation().locator === locator
    );
  }

  /** Somebody else may have done it on another phone, or its time may be over. */
  private async isToBeDone(checkin: OpenedCheckin): Promise<boolean> {
    const latest = await this.during(this.checkins.getCheckinStatus(checkin.locator));
    if (!latest || !this.isOpen(checkin)) return false;
    const hasTried = this.unanswered === checkin.locator;
    if (hasTried && isDone(checkin, latest)) {
      this.finish(checkin);
      return false;
    }
    const obstacle = obstacleTo(checkin, latest);
    // A part of an earlier try may have arrived.
    if (!obstacle || (hasTried && obstacle === 'done')) return true;
    await this.tellObstacle(checkin, obstacle);
    return false;
  }

  /**
   * False when the company refuses the places. Undefined when nobody can say: the answer was lost, or
   * the traveller went back before it. The next try then asks first.
   */
  private async takeSeats(
    checkin: OpenedCheckin,
    saving$: Observable<boolean>,
  ): Promise<boolean | undefined> {
    const hasTried = this.unanswered === checkin.locator;
    this.unanswered = checkin.locator;
    // Left alone, it goes on: it is paid.
    const answer = firstValueFrom(saving$.pipe(optional('the answer')), {
      defaultValue: undefined,
    });
    let isTaken = this.isOpen(checkin) ? await this.during(from(answer)) : undefined;
    // Whoever has turned to something else isn't waiting: they are told once it is known.
    if (!this.isOpen(checkin)) isTaken = await answer;
    if (isTaken || (isTaken === false && !hasTried)) return isTaken;
    // Places that can't be had may be the travellers' own.
    const latest = await this.state(checkin.locator);
    if (!latest) return undefined;
    return isDone(checkin, latest) || isTaken;
  }

  private async pay(checkin: OpenedCheckin): Promise<boolean> {
    const amount = this.summary.getTotalCheckin();
    const products = await this.during(
      forkJoin({ ida: this.seatProducts('ida'), vuelta: this.seatProducts('vuelta') }),
    );
    if (!products || !this.isOpen(checkin)) return false;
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
    else if (amount > 0) this.paid.add((await this.payments.lastFor(checkin.locator))!);
    return isPaid;
  }

  /** Euros, with those of a payment whose end was open until now. */
  private async paidIn({ locator }: OpenedCheckin): Promise<number> {
    const last = await this.payments.lastFor(locator);
    const isPaid = this.payments.stateOf(locator) === 'paid';
    if (isPaid && last?.change && buysSeats(last.change)) this.paid.add(last);
    return this.paymentsFor(locator).reduce((sum, { importe }) => sum + importe, 0);
  }

  private paymentsFor(locator: string): readonly Payment[] {
    return [...this.paid].filter(({ localizador }) => localizador === locator);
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
  private async areSeatsFree(checkin: OpenedCheckin): Promise<boolean> {
    if (this.summary.getTotalCheckin() <= 0) return true;
    const areFree = await this.during(this.seats.getAvailableSeats());
    if (areFree === false) await this.chooseAgain(checkin);
    return areFree === true;
  }

  /** Leads to the seat map once the message is read, unless it isn't for the seats that they can't be had. */
  private async chooseAgain(checkin: OpenedCheckin): Promise<void> {
    const latest = await this.state(checkin.locator);
    const obstacle = latest && obstacleTo(checkin, latest);
    const isOpen = this.isOpen(checkin);
    // Whoever has turned to something else can't begin again with a trip that has moved.
    if (obstacle && (isOpen || obstacle !== 'moved')) return this.tellObstacle(checkin, obstacle);
    if (!isOpen) return this.messages.open(SEAT_TAKEN, checkin.locator);
    this.messages.close$.pipe(take(1)).subscribe(() => {
      void this.navigation.navigateBack('/checkin/summary', { state: { openWeb: true } });
    });
    this.messages.open(SEAT_TAKEN, 'COMMON.MESSAGE_ERRORS.ERROR_3');
  }

  /** Over whatever the traveller has turned to. Whoever is still here begins anew, with the booking as it is now. */
  private async tellObstacle(checkin: OpenedCheckin, obstacle: Obstacle): Promise<void> {
    const { locator: booking } = checkin;
    const payment = await this.payments.findOut(booking);
    const paid = await this.paidIn(checkin);
    const read$: Observable<unknown> =
      obstacle === 'moved'
        ? this.modals.show('white', changedElsewhere, true)
        : this.messages.close$.pipe(take(1));
    read$
      .pipe(
        filter(() => this.isOpen(checkin)),
        switchMap(() => this.loading.during(this.changes.open(booking))),
      )
      .subscribe(() => void this.beginAgain());
    if (obstacle === 'moved') return;
    const values = { booking, amount: new RenderPricePipe().transform(paid) };
    const message = messages[obstacle][paid ? 'afterPayment' : 'before'];
    // As long as nobody knows, nobody says that nothing was charged.
    this.notices.tell(payment?.state === 'unknown' ? payment.message : { ...message, values });
    if (paid) await this.payments.forget({ localizador: booking });
  }

  /** With the booking as it is now, of which the traveller has read that somebody else has changed it. */
  private async beginAgain(): Promise<void> {
    this.isPaying.set(false);
    const latest = await this.state(this.reservations.getModifyinbReservation().locator);
    if (latest) this.places.setCheckinStatus(latest);
    void this.navigation.navigateBack('/checkin/summary');
  }

  private finish(checkin: OpenedCheckin): void {
    const { locator } = checkin;
    this.unanswered = '';
    for (const payment of this.paymentsFor(locator)) this.paid.delete(payment);
    void this.payments.forget({ localizador: locator });
    if (this.isOpen(checkin)) {
      // From the booking's page the way back leads to its confirmation.
      this.reservations.setConfirmed();
      void this.navigation.navigateForward('/checkin/confirmation', {
        state: { reservationId: locator },
      });
    } else {
      const text = 'CHECKIN.COMPLETED_DESC';
      this.notices.tell({ title: 'CHECKIN.COMPLETED', text, values: { booking: locator } });
    }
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

/** The trip has another day, hour or port, the check-in is over, or somebody else has done it. */
type Obstacle = 'moved' | 'closed' | 'done';

function obstacleTo({ legs, status }: OpenedCheckin, latest: CheckinStatus): Obstacle | undefined {
  if (routesOf(latest) !== routesOf(status)) return 'moved';
  const states = legs.map((leg) => legCheckin(latest, leg));
  if (states.some(({ isAvailable, isCompleted }) => !isAvailable && !isCompleted)) return 'closed';
  return states.some(({ isCompleted }) => isCompleted) ? 'done' : undefined;
}

const isDone = ({ legs }: OpenedCheckin, latest: CheckinStatus): boolean =>
  legs.every((leg) => legCheckin(latest, leg).isCompleted);

const unavailable = 'CHECKIN.AVAILABLE_NOT';

const messages = {
  closed: {
    before: { title: unavailable, text: 'CHECKIN.CLOSED' },
    afterPayment: { title: unavailable, text: 'CHECKIN.CLOSED_PAID' },
  },
  done: {
    before: { title: 'CHECKIN.COMPLETED', text: 'CHECKIN.COMPLETED_BEFORE' },
    afterPayment: { title: unavailable, text: 'CHECKIN.COMPLETED_PAID' },
  },
};

const routesOf = (status: CheckinStatus | null) =>
  JSON.stringify([status?.idaRoute, status?.vtaRoute]);
