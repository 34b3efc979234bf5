import { ErrorHandler, inject, Service, signal } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { firstValueFrom } from 'rxjs';
import type { BookingRequest } from '../../booking/bookings/create-reservation';
import { MapperService } from '../../booking/bookings/mapper.service';
import { NavigateReserDataService } from '../../booking/bookings/navigate-reser-data.service';
import { isSame, type SentChange } from '../../booking/bookings/on-top-of';
import { ReservationService } from '../../booking/bookings/reservation.service';
import type { PaymentMethodCode } from '../../booking/codes/booking-codes';
import type { CreateReservationResponse } from '../../booking/reservation/reservation';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { euros } from '../../booking/reservation/reservation-totals';
import { isPartnerTrip } from '../../booking/rules/routes';
import { BookingSessionService } from '../../booking/session/booking-session.service';
import { ChangeSessionService } from '../../booking/session/change-session.service';
import { ReservationSummaryService } from '../../booking/summary/reservation-summary.service';
import { ConfirmChangesComponent } from '../../booking-view/change-notices/confirm-changes.component';
import { serverText } from '../../core/errors/server-text';
import { StorageService } from '../../core/storage/storage.service';
import { NumberUtils } from '../../core/utilities/number-utils';
import { optional } from '../../core/utilities/streams';
import { BookingConfirmationService } from '../../payment/booking-confirmation.service';
import { SendableChangeService } from '../../payment/change/sendable-change.service';
import type { Payment, PaymentEnd } from '../../payment/payment';
import {
  arrived,
  errorMessage,
  PaymentMessagesService,
  unexpectedError,
} from '../../payment/payment-messages';
import { PaymentConstants, PaymentOverlayService } from '../../payment/payment-overlay.service';
import { PaymentService } from '../../payment/payment.service';
import { isSamePrice, PriceChangeService } from '../../payment/price-change/price-change.service';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { CrossingChoiceService } from '../accommodation/choice/crossing-choice.service';
import { PurchaseRecordService } from './purchase-record.service';

/** The company's number for a promotion code that belongs to none of the travellers. */
const FOREIGN_PROMOTION = '1000';

/** The last step of a booking: the company takes it, and the traveller pays it. */
@Service()
export class PaymentDataService {
  private readonly mapper = inject(MapperService);
  private readonly bookings = inject(ReservationService);
  private readonly confirmation = inject(BookingConfirmationService);
  private readonly reservations = inject(ReservationPersService);
  private readonly session = inject(BookingSessionService);
  private readonly changes = inject(ChangeSessionService);
  private readonly bookingDetail = inject(NavigateReserDataService);
  private readonly totals = inject(ReservationSummaryService);
  private readonly storage = inject(StorageService);
  private readonly records = inject(PurchaseRecordService);
  private readonly payments = inject(PaymentService);
  private readonly sendable = inject(SendableChangeService);
  private readonly prices = inject(PriceChangeService);
  private readonly overlay = inject(PaymentOverlayService);
  private readonly messages = inject(PaymentMessagesService);
  private readonly errors = inject(ErrorHandler);
  private readonly navigation = inject(NavController);
  private readonly choice = inject(CrossingChoiceService);
  private readonly modals = inject(ModalService);

  private readonly busy = signal(false);
  /** From the press until all has come to an end: a second press does nothing. */
  readonly isBusy = this.busy.asReadonly();

  /** What the traveller pays, or last paid, in the checkout. */
  private payment: Payment | undefined;

  /** Books the trip that the stores hold, or the change of a stored one, and takes the payment for it. */
  async buy(method: PaymentMethodCode): Promise<Purchase> {
    if (this.busy()) return {};
    this.busy.set(true);
    try {
      this.overlay.show(PaymentConstants.creating);
      const order = await this.mapper.getBookingRequest();
      const isSettled = this.isModification
        ? this.settleChange(method, order)
        : this.settlePurchases(method, order);
      return (await isSettled) ?? (await this.bookAndPay(method, order));
    } finally {
      this.overlay.close();
      this.busy.set(false);
    }
  }

  /** Nobody pays twice: what became of the last payment for this booking is found out before it is changed anew. */
  private async settleChange(
    method: PaymentMethodCode,
    order: BookingRequest,
  ): Promise<Purchase | undefined> {
    const { bookedLocator } = this.reservations;
    const last = await this.payments.lastFor(bookedLocator);
    const isSame = last?.change !== undefined && this.changes.isSent(last.change, order);
    const end = await this.payments.resume(bookedLocator, () => isSame && method === last.method);
    this.overlay.show(PaymentConstants.creating);
    if (!last || !end) return undefined;
    if (end.state !== 'paid' || isSame) return this.conclude(last, end);
    // What the traveller has changed since is not what they have bought.
    this.payments.tellArrived(last, end.cardNumber);
    this.bookingDetail.returnToBooking();
    return {};
  }

  private async settlePurchases(
    method: PaymentMethodCode,
    order: BookingRequest,
  ): Promise<Purchase | undefined> {
    return (await this.settleLeft(method, order)) ?? (await this.settleEarlier(method, order));
  }

  /**
   * Whoever searches again because nobody could say whether they had paid hears it before they pay for
   * another booking.
   */
  private async settleLeft(
    method: PaymentMethodCode,
    order: BookingRequest,
  ): Promise<Purchase | undefined> {
    for (const payment of await this.payments.leftPurchases()) {
      const { localizador } = payment;
      if (localizador === this.reservations.bookedLocator) continue;
      let isGoneOn = false;
      const end = await this.payments.resume(
        localizador,
        (last) => (isGoneOn = isFor(order, method)(last)),
      );
      if (isGoneOn && end?.state === 'paid') {
        return this.concludeBought(payment, true, end.cardNumber);
      }
      const isSameTrip = tripOf(payment.order) === tripOf(order);
      if (end?.state === 'paid') {
        await this.tellLeft(payment, end.cardNumber, isSameTrip);
        return {};
      }
      // Money that was taken for another trip is in nobody's way.
      const isInTheWay = end && (isSameTrip || end.state !== 'unknown' || !end.isCharged);
      if (isInTheWay) return this.conclude(payment, end);
      if (this.payments.stateOf(localizador) === 'refused') await this.cancelUnpaid(localizador);
      this.overlay.show(PaymentConstants.creating);
    }
    return undefined;
  }

  /** Whoever has chosen the same trip again would buy it a second time: they come to what they have. */
  private async tellLeft(payment: Payment, cardNumber: string, isSameTrip: boolean): Promise<void> {
    if (!isSameTrip) return this.payments.tellArrived(payment, cardNumber);
    const isRead = await this.messages.isRead(arrived(payment), this.session.replaced$);
    if (isRead && !(await this.showBought(payment, cardNumber)))
      this.messages.tell(unexpectedError);
  }

  /**
   * The same for the booking that has just been made. An unpaid one goes back to the company, or it would keep
   * the places.
   */
  private async settleEarlier(
    method: PaymentMethodCode,
    order: BookingRequest,
  ): Promise<Purchase | undefined> {
    const { payment } = this;
    if (!payment || payment.localizador !== this.reservations.bookedLocator) return undefined;
    const isWanted = isFor(order, method)(payment) && !this.reservations.missesShip;
    const isUnclear = this.payments.isOpen(payment.localizador);
    const end = await this.payments.resume(payment.localizador, () => isWanted);
    if (this.payments.stateOf(payment.localizador) === 'paid') {
      const cardNumber = end?.state === 'paid' ? end.cardNumber : undefined;
      return this.concludeBought(payment, isSame(order, payment.order), cardNumber);
    }
    if (end) return this.conclude(payment, end);
    // As long as nobody knows whether it is paid, it isn't cancelled.
    const isRefused = this.payments.stateOf(payment.localizador) === 'refused';
    if (isRefused || !isUnclear) await this.giveBack(payment);
    this.overlay.show(PaymentConstants.creating);
    return undefined;
  }

  /** What the traveller has chosen since is not what they have bought. */
  private async concludeBought(
    payment: Payment,
    isSameTrip: boolean,
    cardNumber?: string,
  ): Promise<Purchase> {
    const isShown = await this.showBought(payment, cardNumber);
    if (!isSameTrip) this.messages.tell(arrived(payment));
    else if (!isShown)
      return this.conclude(payment, { state: 'paid', cardNumber: cardNumber ?? '' });
    return {};
  }

  /** Leads to the trip that the company holds, whatever the checkout holds by now. */
  private async showBought(payment: Payment, cardNumber?: string): Promise<boolean> {
    this.overlay.show(PaymentConstants.confirming);
    if (!(await this.reopen(payment))) return false;
    if (cardNumber !== undefined) this.records.keep(payment, cardNumber);
    await this.goToConfirmation();
    await this.payments.forget(payment);
    return true;
  }

  private async bookAndPay(method: PaymentMethodCode, order: BookingRequest): Promise<Purchase> {
    const { isModification } = this;
    if (!isModification && this.reservations.missesShip) {
      this.choice.tellMissedShip();
      return {};
    }
    let isLeft = false;
    const leaving = this.session.replaced$.subscribe(() => (isLeft = true));
    let answer: CreateReservationResponse | undefined;
    let change: SentChange | undefined;
    try {
      if (isModification) {
        change = await this.sendable.of(order, () => this.bookingDetail.returnToBooking());
        if (!change) return {};
      }
      answer = await firstValueFrom(this.bookings.reservation(change?.request ?? order));
    } catch (error) {
      if (isLeft) return {};
      this.errors.handleError(error);
      return { error: serverText(error) ?? unexpectedError.text };
    } finally {
      leaving.unsubscribe();
    }
    if (isLeft) {
      // A link has led to another trip, which this one has nothing to do with.
      if (!isModification && answer.localizador) await this.cancel(answer.localizador);
      return {};
    }
    this.reservations.setCheckoutResponse(answer);
    const due = NumberUtils.toNumber(answer.importePendiente);
    if (answer.existeError) {
      const reason = answer.descripcionError ?? undefined;
      const isPromotion = reason?.includes(FOREIGN_PROMOTION);
      this.messages.tell(errorMessage(isPromotion ? 'CHECKOUT.PAYMENT.TEXT.ERROR_1000' : reason));
      return {};
    }
    // Without an amount it isn't free: nobody knows what it costs.
    if (!answer.localizador || due === null) {
      this.messages.tell(unexpectedError);
      return {};
    }
    if (!(await this.isPriceAccepted(due))) return {};

    const { localizador } = answer;
    const { originPort, destinationPort } = this.reservations.reservationTripActual.ida;
    this.payment = {
      localizador,
      importe: euros(due),
      method,
      checkout: { isVeldrun: isPartnerTrip(originPort, destinationPort) },
      ...(change ? { change } : { isPurchase: true, order }),
    };
    void this.records.savePassengerAdd();
    return this.conclude(this.payment, await this.payments.pay(this.payment));
  }

  /** The company may count the contribution to cleaner fuel in, or not. */
  private isPriceAccepted(due: number): Promise<boolean> {
    const shown = this.totals.getTotal();
    const contribution = this.storage.getColaborateGNLSync() ?? 0;
    const expected = [shown, shown - contribution].find((price) => isSamePrice(price, due));
    return this.prices.isAccepted(expected ?? shown, due);
  }

  private async conclude(payment: Payment, end: PaymentEnd): Promise<Purchase> {
    if (end.state === 'paid' && payment.localizador !== this.reservations.bookedLocator) {
      // The member's session has ended meanwhile, and taken the trip out of the stores.
      this.payments.tellArrived(payment, end.cardNumber);
      return {};
    }
    if (end.state === 'paid') {
      this.records.keep(payment, end.cardNumber);
      if (this.isModification) await this.reopen(payment);
      await this.goToConfirmation();
      await this.payments.forget(payment);
      if (this.isModification) {
        this.modals.show('white', { childComponent: ConfirmChangesComponent });
      }
      return {};
    }
    this.messages.tell(end.message);
    if (end.state !== 'refused') return {};
    if (end.isFinal) await this.giveBack(payment);
    return { isRefused: true };
  }

  /** The stores hold what is booked now, if the company tells it. */
  private async reopen({ localizador }: Payment): Promise<boolean> {
    const booking$ = this.changes.open(localizador).pipe(optional('the paid booking'));
    return (await firstValueFrom(booking$, { defaultValue: null })) !== null;
  }

  /** A stored booking that was being changed stays as it is, also when its change was left meanwhile. */
  private async giveBack({ localizador, isPurchase }: Payment): Promise<void> {
    this.payment = undefined;
    if (isPurchase && !this.isModification) await this.cancel(localizador);
  }

  /** It may have been paid in another way since. */
  private async cancelUnpaid(localizador: string): Promise<void> {
    const isPaid = this.confirmation.isPaid(localizador).pipe(optional('the booking left unpaid'));
    if (!(await firstValueFrom(isPaid, { defaultValue: true }))) await this.cancel(localizador);
  }

  private async cancel(localizador: string): Promise<void> {
    const cancelled = this.bookings.cancelReservation(localizador).pipe(optional('cancelling'));
    await firstValueFrom(cancelled, { defaultValue: null });
  }

  private get isModification(): boolean {
    return this.reservations.getModifyinbReservation().isModification;
  }

  private goToConfirmation(): Promise<unknown> {
    this.reservations.setConfirmed();
    // Nobody goes back to what they have paid.
    return this.navigation.navigateRoot('/confirmation');
  }
}

const isFor = (order: BookingRequest, method: PaymentMethodCode) => (last: Payment) =>
  last.method === method && isSame(last.order, order);

/** Where and when it leads. */
const tripOf = (order: BookingRequest | undefined): string =>
  [
    order?.crearReserva.origenIda,
    order?.crearReserva.destinoIda,
    order?.crearReserva.fechaSalidaIda,
  ].join();

/** What a press of the button leaves to be shown on the page. */
export interface Purchase {
  /** Why the company has not taken the booking. */
  readonly error?: string;
  /** The traveller accepts the conditions anew before the next try. */
  readonly isRefused?: boolean;
}
