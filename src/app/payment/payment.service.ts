import { inject, Service } from '@angular/core';
import { distinctUntilChanged, firstValueFrom, map } from 'rxjs';
import { ContactDataService } from '../booking/bookings/contact-data.service';
import { PaymentMethodCode } from '../booking/codes/booking-codes';
import { PauseService } from '../core/device/pause.service';
import { UserDataPersService } from '../core/member/user-data-pers.service';
import { PaymentsService } from '../core/quayline/payments.service';
import type { UnpaidTrip } from '../core/quayline/unpaid-trip';
import { AmazonRoad } from './amazon/amazon-road.service';
import { BookingConfirmationService } from './booking-confirmation.service';
import { GoogleRoad } from './google/google-road.service';
import { HubRoad } from './hub/hub-road.service';
import { type OpenPayment, OpenPaymentsService } from './open-payments.service';
import {
  endInBooks,
  isRefusedRequest,
  note,
  type Payment,
  type PaymentEnd,
  type PaymentRoad,
  type PaymentState,
  subjectOf,
  type Transaction,
} from './payment';
import { arrived, failureMessage, PaymentMessagesService, unconfirmed } from './payment-messages';
import { PaymentConstants, PaymentOverlayService } from './payment-overlay.service';

/** The last payment for a booking, or for a member's card trips. */
interface Run {
  payment: Payment;
  readonly transaction: Transaction;
  readonly openedAt: number;
  state: PaymentState;
  reading?: Promise<PaymentEnd>;
  /** How it was paid, as long as the traveller hasn't seen that. */
  untold?: PaymentEnd;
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
  private readonly members = inject(UserDataPersService);
  private readonly cards = inject(PaymentsService);
  private readonly messages = inject(PaymentMessagesService);
  private readonly overlay = inject(PaymentOverlayService);
  private readonly pauses = inject(PauseService);

  /** By what is paid for. */
  private readonly runs = new Map<string, Run>();
  private readonly underWay = new Map<string, Promise<PaymentEnd>>();
  private settling: Promise<void> | undefined;
  private readonly found = this.findKept().catch(noted(undefined));

  /** Of the last payment for a booking. */
  stateOf(localizador: string): PaymentState | undefined {
    return this.runs.get(localizador)?.state;
  }

  /** One payment for a booking at a time: who asks meanwhile gets the end of the same one. */
  pay(payment: Payment): Promise<PaymentEnd> {
    const subject = subjectOf(payment);
    const end =
      this.underWay.get(subject) ??
      this.run(payment)
        .then((end) => this.settled(payment, end))
        .finally(() => this.underWay.delete(subject));
    this.underWay.set(subject, end);
    this.pauses.noneDuring(end);
    return end;
  }

  /**
   * Finds out what became of the last payment for a booking, where nobody knows yet. To be asked
   * before anything is booked or saved anew. `isWanted` is false when the traveller now wants to pay
   * for something else, or in another way.
   */
  async resume(subject: string, isWanted = true): Promise<PaymentEnd | undefined> {
    await this.found;
    const run = this.runs.get(subject);
    if (run?.state !== 'unknown') return run?.untold;
    const end = await this.read(run);
    if (end.state !== 'unknown') return end;
    // Nobody can say, but the traveller can still pay: the same transaction, and so never twice.
    const isFresh = Date.now() - run.openedAt < PATIENCE;
    const canPay = isFresh && !end.isCharged && run.transaction.canReopen;
    if (isWanted && canPay && (await isUpToDate(run.payment))) return this.open(run);
    if (!end.isUnused) {
      // What can't be asked for any more mustn't keep the traveller from paying for days.
      return isFresh || end.isCharged || end.isUnheard ? end : undefined;
    }
    await this.mark(run, 'refused');
    return { state: 'refused' };
  }

  /** New bookings that the traveller has left without knowing whether they are paid. */
  async leftPurchases(): Promise<readonly Payment[]> {
    await this.found;
    return [...this.runs.values()]
      .filter(({ state, untold }) => state === 'unknown' || untold)
      .map(({ payment }) => payment)
      .filter(({ isPurchase }) => isPurchase);
  }

  /** Looks at the start of the app for payments that it didn't see the end of. Nobody has to wait for it. */
  async settleKept(): Promise<void> {
    await this.found;
    // Only members themselves can settle their trips, and the start may still have to sign them in.
    this.members.userData$
      .pipe(
        map(({ customerId }) => customerId),
        distinctUntilChanged(),
      )
      .subscribe(() => void this.settleTrips().catch(note));
    for (const run of this.unknown().filter(({ payment }) => !payment.cardTrips)) {
      const end = await this.lookAfter(run);
      if (end.state === 'paid') this.tellArrived(run.payment, end.cardNumber);
    }
  }

  /**
   * What the member has to pay for trips with their cards. What was paid on this phone is none of it, though
   * the card service may list it still.
   */
  async unpaidTrips(): Promise<readonly UnpaidTrip[]> {
    await this.settleTrips().catch(note);
    const listed = (await firstValueFrom(this.cards.getUnPaid())) ?? [];
    const paid = this.paidTrips().flatMap(({ payment }) => payment.cardTrips!.unpaid);
    return listed.filter((trip) => !isAmong(paid, trip));
  }

  /** The member has paid for trips here, and the card service may still count them as unpaid. */
  hasPaidTrips(): boolean {
    return this.paidTrips().length > 0;
  }

  /** Tells the card service which of the member's trips are paid, where it hasn't heard it yet. */
  settleTrips(): Promise<void> {
    this.settling ??= this.settlePaid().finally(() => (this.settling = undefined));
    return this.settling;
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
  forget(payment: Payment): Promise<void> {
    const run = this.runs.get(subjectOf(payment));
    if (run) run.untold = undefined;
    return this.kept.drop(payment);
  }

  private async run(payment: Payment): Promise<PaymentEnd> {
    const { importe, method } = payment;
    const subject = subjectOf(payment);
    await this.found;
    const last = this.runs.get(subject);
    const isSame = last?.payment.importe === importe && last.payment.method === method;
    const earlier = await this.resume(subject, isSame);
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
    this.runs.set(subject, run);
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

  /** While nobody waits for it. */
  private async lookAfter(run: Run): Promise<PaymentEnd> {
    const end = await this.read(run, true);
    // A bank may still be at it.
    if (end.state !== 'paid') await this.mark(run, 'unknown');
    return end;
  }

  /** Who asks meanwhile gets the same answer: a payment is confirmed once. */
  private read(run: Run, isQuiet = false): Promise<PaymentEnd> {
    run.reading ??= this.ask(run, isQuiet).finally(() => (run.reading = undefined));
    return run.reading;
  }

  private async ask(run: Run, isQuiet: boolean): Promise<PaymentEnd> {
    if (!isQuiet) this.overlay.show(PaymentConstants.checkingPay);
    await this.mark(run, 'unknown');
    let end = await run.transaction.read().catch(unanswered);
    if (end.state === 'unknown' && !run.payment.cardTrips) {
      const booked = await endInBooks(run.payment).catch(unanswered);
      if (booked.state === 'paid') end = booked;
      else if (booked.state === 'unknown') {
        end = { ...end, isUnused: false, isUnheard: booked.isUnheard };
      } else end = { ...end, isUnheard: false };
    }
    this.overlay.close();
    await this.mark(run, end.state);
    if (run.payment.isPurchase && end.state === 'paid') run.untold = end;
    return end;
  }

  /** The trips that a payment was for are settled by the app. */
  private async settled(payment: Payment, end: PaymentEnd): Promise<PaymentEnd> {
    if (end.state !== 'paid' || !payment.cardTrips) return end;
    this.overlay.show(PaymentConstants.checkingPay);
    await this.settleTrips().catch(note);
    this.overlay.close();
    return end;
  }

  private async settlePaid(): Promise<void> {
    await this.found;
    const { customerId } = this.members.userData;
    const open = this.unknown().find(({ payment }) => payment.cardTrips?.payer === customerId);
    // What is being paid right now settles itself.
    if (open && !this.underWay.has(subjectOf(open.payment))) await this.lookAfter(open);
    const paid = this.paidTrips();
    if (!paid.length) return;
    const listed = await firstValueFrom(this.cards.getUnPaid());
    for (const run of paid) await this.settle(run, listed);
  }

  /** What the card service lists no more is settled, whoever has told it. Without a list it is told again. */
  private async settle(run: Run, listed: readonly UnpaidTrip[] | null): Promise<void> {
    const cardTrips = run.payment.cardTrips!;
    const unpaid = cardTrips.unpaid.filter((trip) => !listed || isAmong(listed, trip));
    const answers = await Promise.allSettled(
      unpaid.map((trip) => firstValueFrom(this.cards.deleteErrPayment(trip))),
    );
    const left = unpaid.filter((_trip, index) => answers[index].status === 'rejected');
    run.payment = { ...run.payment, cardTrips: { ...cardTrips, unpaid: left } };
    if (left.length) return this.mark(run, 'paid');
    this.runs.delete(subjectOf(run.payment));
    await this.forget(run.payment);
  }

  /** Those of the member of which the card service hasn't heard yet. */
  private paidTrips(): readonly Run[] {
    const { customerId } = this.members.userData;
    return [...this.runs.values()].filter(
      ({ payment: { cardTrips } }) => cardTrips?.isPaid && cardTrips.payer === customerId,
    );
  }

  private async mark(run: Run, state: PaymentState): Promise<void> {
    run.state = state;
    const { payment, openedAt } = run;
    const { hub, completedAt } = run.transaction;
    const isPaid = state === 'paid';
    if (isPaid && payment.cardTrips) {
      run.payment = { ...payment, cardTrips: { ...payment.cardTrips, isPaid: true } };
      this.runs.set(subjectOf(run.payment), run);
      await this.kept.keep({ payment: run.payment, openedAt });
      if (payment.cardTrips.isPaid) return;
      this.runs.delete(subjectOf(payment));
      await this.kept.drop(payment);
    } else if (state === 'opened' || state === 'unknown') {
      await this.kept.keep({ payment, hub, completedAt, openedAt });
    } else if (!isPaid || !payment.isPurchase) await this.forget(payment);
  }

  private unknown(): readonly Run[] {
    return [...this.runs.values()].filter(({ state }) => state === 'unknown');
  }

  private async findKept(): Promise<void> {
    for (const open of await this.kept.read()) {
      const { localizador, isPurchase } = open.payment;
      const isBooked = () => this.confirmation.isPaid(localizador);
      const payment = { ...open.payment, ...(isPurchase && { isBooked }) };
      const transaction = await this.find(payment, open);
      const state = payment.cardTrips?.isPaid ? 'paid' : 'unknown';
      this.runs.set(subjectOf(payment), { payment, transaction, openedAt: open.openedAt, state });
    }
  }

  private async find(payment: Payment, { hub, completedAt }: OpenPayment): Promise<Transaction> {
    if (payment.importe <= 0) return this.confirmation.ask(payment);
    if (hub) return this.hub.find(payment, hub);
    if (completedAt) return this.amazon.find(payment, completedAt);
    return { open: async () => false, read: () => endInBooks(payment) };
  }

  private roadOf({ importe, method }: Payment): PaymentRoad {
    if (importe <= 0) return this.confirmation;
    if (method === PaymentMethodCode.googlePay) return this.google;
    if (method === PaymentMethodCode.amazonPay) return this.amazon;
    return this.hub;
  }
}

const isAmong = (trips: readonly UnpaidTrip[], { paymentResponseId }: UnpaidTrip) =>
  trips.some((trip) => trip.paymentResponseId === paymentResponseId);

/** A server that refuses to answer has nothing to tell. One that isn't reached may have. */
function unanswered(error: unknown): PaymentEnd {
  note(error);
  return { ...unconfirmed, isUnheard: !isRefusedRequest(error) };
}

const isUpToDate = async ({ isUpToDate }: Payment) =>
  !isUpToDate || isUpToDate().catch(noted(false));

/** What to go on with after a failure. */
function noted<T>(instead: T): (error: unknown) => T {
  return (error) => {
    note(error);
    return instead;
  };
}
