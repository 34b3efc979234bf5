import { HttpErrorResponse } from '@angular/common/http';
import { inject, Service, signal } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { firstValueFrom } from 'rxjs';
import { ContactDataService } from '../../booking/bookings/contact-data.service';
import type { BookingRequest, ServiceLine } from '../../booking/bookings/create-reservation';
import { MapperService } from '../../booking/bookings/mapper.service';
import { requestFor } from '../../booking/bookings/on-top-of';
import { ReservationService } from '../../booking/bookings/reservation.service';
import { PaymentMethodCode } from '../../booking/codes/booking-codes';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { euros } from '../../booking/reservation/reservation-totals';
import { ChangeSessionService } from '../../booking/session/change-session.service';
import { NumberUtils } from '../../core/utilities/number-utils';
import { optional } from '../../core/utilities/streams';
import { BookingConfirmationService } from '../booking-confirmation.service';
import { note, type Payment, type PaymentEnd, type PaymentMessage } from '../payment';
import {
  errorMessage,
  failureMessage,
  PaymentMessagesService,
  unexpectedError,
} from '../payment-messages';
import { PaymentConstants, PaymentOverlayService } from '../payment-overlay.service';
import { PaymentService } from '../payment.service';
import { PriceChangeService } from '../price-change/price-change.service';
import { SendableChangeService } from './sendable-change.service';

export interface BookingUpdate {
  /** Euros that the traveller has been told; none for a change that is only saved. */
  readonly amount?: number;
  /** A card, unless another one was chosen. */
  readonly method?: PaymentMethodCode;
  /** False keeps the fares that were paid, as for a change that costs nothing. */
  readonly retarificar?: boolean;
  /** Sent alone, in place of all extras of the booking: it comes to those that are booked. */
  readonly onlyExtra?: ServiceLine;
  /** Seats are still to be taken once it is paid. A check-in ends on pages of its own. */
  readonly isCheckin?: boolean;
}

/** Saves and pays changes of a stored booking. Whatever goes wrong has been told when it answers. */
@Service()
export class UtilityService {
  private readonly changes = inject(ChangeSessionService);
  private readonly reservations = inject(ReservationPersService);
  private readonly mapper = inject(MapperService);
  private readonly bookings = inject(ReservationService);
  private readonly contact = inject(ContactDataService);
  private readonly payments = inject(PaymentService);
  private readonly sendable = inject(SendableChangeService);
  private readonly confirmation = inject(BookingConfirmationService);
  private readonly prices = inject(PriceChangeService);
  private readonly overlay = inject(PaymentOverlayService);
  private readonly messages = inject(PaymentMessagesService);
  private readonly navigation = inject(NavController);

  private readonly busy = signal(false);
  /** Until all has come to an end a second press does nothing. */
  readonly isBusy = this.busy.asReadonly();

  /**
   * Saves the booking with one change, and takes what it costs. `change` writes it into the stores; a
   * change that is made over several pages stands there already. True when it is saved and paid; else
   * the same can be tried again.
   *
   * Somebody may have changed the same elsewhere, or it can't be changed any more. Nothing is sent
   * then: `startAgain` is called once the traveller has read of it. Where the booking was changed, it
   * finds it in the stores as it is now.
   */
  updateBooking(
    update: BookingUpdate,
    startAgain: () => void,
    change?: () => void,
  ): Promise<boolean> {
    const { locator } = this.reservations.getModifyinbReservation();
    const send = () => this.send(update, startAgain);
    return this.alone(async () => {
      const isSaved = await this.changes.save(send, change);
      // What was paid for in a check-in isn't had before that ends.
      if (isSaved && !update.isCheckin) await this.payments.forget({ localizador: locator });
      return isSaved;
    });
  }

  /** Takes what a stored booking still owes, and changes nothing. */
  payNow(payment: Payment): Promise<boolean> {
    return this.alone(() => this.payDebt(payment));
  }

  private async alone(run: () => Promise<boolean>): Promise<boolean> {
    if (this.busy()) return false;
    this.busy.set(true);
    try {
      return await run();
    } finally {
      this.overlay.close();
      this.busy.set(false);
    }
  }

  private async payDebt(payment: Payment): Promise<boolean> {
    const { localizador, importe, method } = payment;
    this.overlay.show(PaymentConstants.checkingPay);
    try {
      const last = await this.payments.lastFor(localizador);
      const isSame = !last?.change && last?.importe === importe && last.method === method;
      const earlier = await this.payments.resume(localizador, () => isSame);
      if (earlier?.state === 'paid' && isSame) return await this.finish(payment, earlier);
      if (earlier && earlier.state !== 'paid') return this.conclude(earlier);
      // Somebody may have paid since the traveller saw the sum.
      const due = await firstValueFrom(this.confirmation.owed(localizador, importe));
      if (due <= 0) return true;
      if (!(await this.prices.isAccepted(importe, due))) return false;
      const debt = { ...payment, importe: due };
      return await this.finish(debt, await this.payments.pay(debt));
    } catch (error) {
      return this.fail(failureMessage(error));
    }
  }

  private async send(update: BookingUpdate, startAgain: () => void): Promise<boolean> {
    const { amount = 0, method = PaymentMethodCode.creditCard, onlyExtra, isCheckin } = update;
    const { locator } = this.reservations.getModifyinbReservation();
    // A link may lead to another trip at any moment, or the session end, which has been told then.
    const isLeft = () => locator !== this.reservations.getModifyinbReservation().locator;
    const fail = (message: PaymentMessage) => !isLeft() && this.fail(message);
    this.overlay.show(PaymentConstants.updating);
    const wanted = await this.requestFor(update);

    // Nobody pays twice: first it is found out what became of the last payment. One for something else is
    // booked by now, and the traveller goes on from there.
    const last = await this.payments.lastFor(locator);
    const isSame = last?.change !== undefined && this.changes.isSent(last.change, wanted);
    const earlier = await this.payments.resume(locator, () => isSame && method === last.method);
    if (last && earlier?.state === 'paid' && !isSame) {
      await this.changes.beginAgain().catch(note);
      this.payments.tellArrived(last, earlier.cardNumber);
      startAgain();
      return false;
    }
    if (last && earlier) return this.finish(last, earlier, isCheckin);

    this.overlay.show(PaymentConstants.updating);
    try {
      const [sendable, owed] = await Promise.all([
        this.sendable.of(wanted, startAgain, isCheckin),
        amount > 0 ? 0 : this.owedBefore(locator),
      ]);
      if (!sendable) return false;
      const change = { ...sendable, onlyExtra };
      const answer = await firstValueFrom(this.bookings.reservation(requestFor(change)));
      if (!isLeft()) this.reservations.setCheckoutResponse(answer);
      if (answer.existeError) return fail(errorMessage(answer.descripcionError ?? undefined));
      const pending = NumberUtils.toNumber(answer.importePendiente);
      // What costs something isn't free because nobody says how much.
      if (pending === null && amount > 0) return fail(unexpectedError);
      const due = Math.max(0, euros(pending));
      // Whoever corrects a phone number isn't asked for what the booking owes anyway.
      if (due > 0 && due <= owed) return true;
      if (due > 0) {
        if (isLeft() || !(await this.prices.isAccepted(Math.max(0, amount), due))) return false;
      }
      const payment = { localizador: locator, importe: due, method, change };
      if (!(await this.finish(payment, await this.payments.pay(payment), isCheckin))) return false;
      // The changed booking is loaded next.
      this.overlay.show(PaymentConstants.updating);
      return true;
    } catch (error) {
      const isUnexpected = error instanceof HttpErrorResponse && error.status === 500;
      return fail(isUnexpected ? unexpectedError : failureMessage(error));
    }
  }

  private owedBefore(locator: string): Promise<number> {
    const owed$ = this.confirmation.owed(locator, 0).pipe(optional('what the booking owes'));
    return firstValueFrom(owed$, { defaultValue: 0 });
  }

  private async requestFor({
    amount,
    retarificar = amount !== 0,
  }: BookingUpdate): Promise<BookingRequest> {
    const { crearReserva, serviciosAdicionales } = await this.mapper.getBookingRequest(retarificar);
    const { serviciosComercialesIda, serviciosComercialesVta } = serviciosAdicionales;
    return {
      crearReserva,
      serviciosAdicionales: {
        serviciosComercialesIda,
        serviciosComercialesVta: serviciosComercialesVta ?? [],
      },
    };
  }

  private async finish(payment: Payment, end: PaymentEnd, isCheckin = false): Promise<boolean> {
    const { localizador: bookingId, importe, method: paymentMethod } = payment;
    if (end.state === 'paid' && importe > 0) {
      const { cardNumber } = end;
      this.contact.setContactData({ bookingId, cardNumber, importe, paymentMethod }, true);
      // Amazon Pay ends as a purchase does; what there is to tell of a change comes over it.
      if (paymentMethod === PaymentMethodCode.amazonPay && !isCheckin) {
        this.reservations.setConfirmed();
        await this.navigation.navigateForward('/confirmation');
      }
    }
    return this.conclude(end);
  }

  private conclude(end: PaymentEnd): boolean {
    return end.state === 'paid' || this.fail(end.message);
  }

  private fail(message: PaymentMessage | undefined): false {
    this.messages.tell(message);
    return false;
  }
}
