import { inject, Service } from '@angular/core';
import { ContactDataService } from '../booking/bookings/contact-data.service';
import { PaymentMethodCode } from '../booking/codes/booking-codes';
import { AmazonRoad } from './amazon/amazon-road.service';
import { BookingConfirmationService } from './booking-confirmation.service';
import { GoogleRoad } from './google/google-road.service';
import { HubRoad } from './hub/hub-road.service';
import type { HubTransaction } from './hub/transaction';
import { OpenPaymentsService } from './open-payments.service';
import {
  endInBooks,
  note,
  type Payment,
  type PaymentEnd,
  type PaymentRoad,
  type PaymentState,
  type Transaction,
} from './payment';
import { arrived, failureMessage, PaymentMessagesService, unconfirmed } from './payment-messages';
import { PaymentConstants, PaymentOverlayService } from './payment-overlay.service';

/** The last payment for a booking. */
interface Run {
  readonly payment: Payment;
  readonly transaction: Transaction;
  readonly openedAt: number;
  state: PaymentState;
  reading?: Promise<PaymentEnd>;
}

/** No page on which to pay is good for longer. */
const PATIENCE = 30 * 60 * 1000;

/**
 * Takes payments, for whoever sells something: `PaymentState` tells how far one has come. There is an
 * overlay while it runs, and none when it has ended. As long as the end isn't known the payment is kept
 * on the device, and found there by the next run of the app.
 */
@Service()
export class PaymentService {
  private readonly hub = inject(HubRoad);
  private readonly google = inject(GoogleRoad);
  private readonly amazon = inject(AmazonRoad);
  private readonly confirmation = inject(BookingConfirmationService);
  private readonly kept = inject(OpenPaymentsService);
  private readonly contact = inject(ContactDataService);
  private readonly messages = inject(PaymentMessagesService);
  private readonly overlay = inject(PaymentOverlayService);

  private readonly runs = new Map<string, Run>();
  private readonly underWay = new Map<string, Promise<PaymentEnd>>();
  private readonly found = this.findKept().catch(noted(undefined));

  /** Of the last payment for a booking. */
  stateOf(localizador: string): PaymentState | undefined {
    return this.runs.get(localizador)?.state;
  }

  /** One payment for a booking at a time: who asks meanwhile gets the end of the same one. */
  pay(payment: Payment): Promise<PaymentEnd> {
    const { localizador } = payment;
    const end =
      this.underWay.get(localizador) ??
      this.run(payment).finally(() => this.underWay.delete(localizador));
    this.underWay.set(localizador, end);
    return end;
  }

  /**
   * Finds out what became of the last payment for a booking, where nobody knows yet. To be asked
   * before anything is booked or saved anew. `isWanted` is false when the traveller now wants to pay
   * for something else, or in another way.
   */
  async resume(localizador: string, isWanted = true): Promise<PaymentEnd | undefined> {
    await this.found;
    const run = this.runs.get(localizador);
    if (run?.state !== 'unknown') return undefined;
    const end = await this.read(run);
    if (end.state !== 'unknown') return end;
    // Nobody can say, but the traveller can still pay: the same transaction, and so never twice.
    if (isWanted && run.transaction.canReopen) return this.open(run);
    if (!end.isUnused) {
      // What can't be asked for any more mustn't keep the traveller from paying for days.
      const isFresh = Date.now() - run.openedAt < PATIENCE;
      return isFresh || end.isCharged ? end : undefined;
    }
    await this.mark(run, 'refused');
    return { state: 'refused' };
  }

  /** New bookings that the traveller has left while nobody knew whether they are paid. */
  async leftPurchases(): Promise<readonly Payment[]> {
    await this.found;
    return this.unknown()
      .map(({ payment }) => payment)
      .filter(({ isPurchase }) => isPurchase);
  }

  /** Looks at the start of the app for payments that it didn't see the end of. Nobody has to wait for it. */
  async settleKept(): Promise<void> {
    await this.found;
    for (const run of this.unknown()) {
      const end = await this.read(run, true);
      if (end.state === 'paid') this.tellArrived(run.payment, end.cardNumber);
      // A bank may still be at it.
      else await this.mark(run, 'unknown');
    }
  }

  /** Tells of a payment that was open when the traveller turned to something else. */
  tellArrived(payment: Payment, cardNumber: string): void {
    const { localizador: bookingId, importe, method: paymentMethod } = payment;
    const summary = { bookingId, cardNumber, importe, paymentMethod };
    if (importe > 0) this.contact.saveBookingInfoInLocalStorage(summary);
    this.messages.tell(arrived(payment));
    void this.forget(payment);
  }

  /** The traveller has seen that a purchase is paid: until then another start of the app has to tell it. */
  forget({ localizador }: Payment): Promise<void> {
    return this.kept.drop(localizador);
  }

  private async run(payment: Payment): Promise<PaymentEnd> {
    const { localizador, importe, method } = payment;
    await this.found;
    const last = this.runs.get(localizador)?.payment;
    const isSame = last?.importe === importe && last.method === method;
    const earlier = await this.resume(localizador, isSame);
    if (earlier && earlier.state !== 'refused') return earlier;

    this.overlay.show(PaymentConstants.loadingPays);
    let run: Run;
    try {
      const transaction = await this.roadOf(payment).ask(payment);
      run = { payment, transaction, openedAt: Date.now(), state: 'asked' };
    } catch (cause) {
      note(cause);
      this.overlay.close();
      return { state: 'created', message: failureMessage(cause) };
    }
    this.runs.set(localizador, run);
    return this.open(run);
  }

  private async open(run: Run): Promise<PaymentEnd> {
    await this.mark(run, 'opened');
    // Whatever fails while money may move, what came of it is for others to say.
    const hasAnswered = await run.transaction.open().catch(noted(false));
    const end = await this.read(run);
    if (end.state !== 'refused' || hasAnswered) return end;
    // The traveller has closed the page, perhaps upon a payment that is still on its way.
    await this.mark(run, 'unknown');
    return unconfirmed;
  }

  /** Who asks meanwhile gets the same answer: a payment is confirmed once. */
  private read(run: Run, isQuiet = false): Promise<PaymentEnd> {
    run.reading ??= this.ask(run, isQuiet).finally(() => (run.reading = undefined));
    return run.reading;
  }

  private async ask(run: Run, isQuiet: boolean): Promise<PaymentEnd> {
    run.state = 'unknown';
    if (!isQuiet) this.overlay.show(PaymentConstants.checkingPay);
    let end = await run.transaction.read().catch(noted(unconfirmed));
    if (end.state === 'unknown') {
      const booked = await endInBooks(run.payment).catch(noted(unconfirmed));
      if (booked.state === 'paid') end = booked;
      else if (booked.state === 'unknown') end = { ...end, isUnused: false };
    }
    this.overlay.close();
    await this.mark(run, end.state);
    return end;
  }

  private async mark(run: Run, state: PaymentState): Promise<void> {
    run.state = state;
    const { payment, transaction } = run;
    if (state === 'opened' || state === 'unknown') {
      await this.kept.keep({ payment, hub: transaction.hub, openedAt: run.openedAt });
    } else if (state !== 'paid' || !payment.isPurchase) await this.forget(payment);
  }

  private unknown(): readonly Run[] {
    return [...this.runs.values()].filter(({ state }) => state === 'unknown');
  }

  private async findKept(): Promise<void> {
    for (const { payment: known, hub, openedAt } of await this.kept.read()) {
      const { localizador, isPurchase } = known;
      const isBooked = () => this.confirmation.isPaid(localizador);
      const payment = { ...known, ...(isPurchase && { isBooked }) };
      const transaction = await this.find(payment, hub);
      this.runs.set(localizador, { payment, transaction, openedAt, state: 'unknown' });
    }
  }

  private async find(payment: Payment, hub: HubTransaction | undefined): Promise<Transaction> {
    if (payment.importe <= 0) return this.confirmation.ask(payment);
    if (hub) return this.hub.find(payment, hub);
    return { open: async () => false, read: () => endInBooks(payment) };
  }

  private roadOf({ importe, method }: Payment): PaymentRoad {
    if (importe <= 0) return this.confirmation;
    if (method === PaymentMethodCode.googlePay) return this.google;
    if (method === PaymentMethodCode.amazonPay) return this.amazon;
    return this.hub;
  }
}

/** What to go on with after a failure. */
function noted<T>(instead: T): (error: unknown) => T {
  return (error) => {
    note(error);
    return instead;
  };
}
