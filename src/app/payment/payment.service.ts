import { inject, Service } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { distinctUntilChanged, filter, firstValueFrom, interval, map } from 'rxjs';
import { ContactDataService } from '../booking/bookings/contact-data.service';
import { PaymentMethodCode } from '../booking/codes/booking-codes';
import { PauseService } from '../core/device/pause.service';
import { UserDataPersService } from '../core/member/user-data-pers.service';
import { PaymentsService } from '../core/quayline/payments.service';
import type { UnpaidTrip } from '../core/quayline/unpaid-trip';
import { AmazonRoad } from './amazon/amazon-road.service';
import { BookingConfirmationService } from './booking-confirmation.service';
import { PaidChangeService } from './change/paid-change.service';
import { GoogleRoad } from './google/google-road.service';
import { HubRoad } from './hub/hub-road.service';
import { type OpenPayment, OpenPaymentsService } from './open-payments.service';
import {
  log,
  note,
  type PaidFor,
  type Payment,
  type PaymentEnd,
  type PaymentRoad,
  type PaymentState,
  subjectOf,
  type Transaction,
} from './payment';
import {
  arrived,
  detailsOf,
  failureMessage,
  inVain,
  PaymentMessagesService,
  unbooked,
  unconfirmed,
  unheard,
  unused,
} from './payment-messages';
import { PaymentConstants, PaymentOverlayService } from './payment-overlay.service';

/** The last payment for a booking, or for a member's card trips. */
interface Run {
  payment: Payment;
  readonly transaction: Transaction;
  readonly openedAt: number;
  state: PaymentState;
  reading?: Promise<PaymentEnd>;
  /** The app was closed upon its page, and the traveller has heard nothing of it since. */
  isLost?: boolean;
  /** How it was paid, as long as the traveller hasn't seen that. */
  untold?: PaymentEnd;
}

/** No page on which to pay is good for longer. */
const PATIENCE = 30 * 60 * 1000;
/** Milliseconds between two looks at a payment that nobody asks for. */
const MOMENT = 5 * 60 * 1000;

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
  private readonly changes = inject(PaidChangeService);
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

  constructor() {
    // Whoever has paid hears of it, also when their bank took its time and they ask no more.
    interval(MOMENT)
      .pipe(
        filter(() => !this.underWay.size),
        map(() => this.openRuns().filter((run) => run.state === 'unknown' && isGood(run))),
        takeUntilDestroyed(),
      )
      .subscribe((runs) => void this.tellEnds(runs).catch(note));
  }

  /** Of the last payment for a booking. */
  stateOf(localizador: string): PaymentState | undefined {
    return this.runs.get(localizador)?.state;
  }

  /** Nobody has told yet what came of the last payment for a booking. */
  isOpen(localizador: string): boolean {
    const run = this.runs.get(localizador);
    return run !== undefined && isOpen(run);
  }

  /** The last payment for a booking, also one of an earlier run of the app whose end wasn't known. */
  async lastFor(localizador: string): Promise<Payment | undefined> {
    await this.found;
    return this.runs.get(localizador)?.payment;
  }

  /** How the last payment for a booking stands, where it hasn't been told yet. Nothing if nobody has paid. */
  async findOut(localizador: string): Promise<PaymentEnd | undefined> {
    await this.found;
    const run = this.runs.get(localizador);
    if (!run || !isOpen(run)) return run?.untold;
    const end = await this.read(run, true);
    return end.state === 'unknown' && end.isUnused && end.isSure ? undefined : end;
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
   * before anything is booked or saved anew: only without an answer something may be paid in its place.
   * `isSame` tells whether the traveller wants to pay for the same again, in the same way: then they go on
   * with that payment, where they can.
   */
  async resume(
    subject: string,
    isSame: (last: Payment) => boolean = () => false,
  ): Promise<PaymentEnd | undefined> {
    await this.found;
    const run = this.runs.get(subject);
    if (!run || !isOpen(run)) return run?.untold;
    const { payment, transaction } = run;
    const end = await this.read(run);
    if (end.state === 'refused') return undefined;
    // Nobody pays twice for what costs nothing: another change may be saved, whatever came of this one.
    if (isFree(payment) && (end.state === 'unknown' || !isSame(payment)))
      return this.leave(payment);
    if (end.state !== 'unknown' || end.isCharged) return end;

    const canBePaid = isGood(run);
    if (canBePaid && transaction.canReopen && isSame(payment)) {
      const isUpToDate = await this.changes.isUpToDate(payment).catch(noted(undefined));
      // Nobody can say, but the traveller can still pay: the same transaction, and so never twice.
      if (isUpToDate) {
        const end = this.open(run);
        this.pauses.noneDuring(end);
        return end;
      }
      if (isUpToDate === undefined) return end;
    }
    // Where nobody could be asked, or its page has said that it was paid, it is waited for.
    if (canBePaid && !end.isUnused && !end.isSure) return end;
    const isUnpaid = end.isUnused && (end.isSure || !payment.cardTrips);
    if (!canBePaid && isUnpaid) {
      await this.mark(run, 'refused');
      return undefined;
    }
    // A bank may still be at it, also where a page was closed.
    if (!(await this.messages.isPaidAgain(detailsOf(run)))) return { state: 'unknown' };
    return this.leave(payment);
  }

  /** Something else takes its place. */
  private async leave(payment: Payment): Promise<undefined> {
    this.runs.delete(subjectOf(payment));
    await this.forget(payment);
  }

  /** New bookings that the traveller has left without knowing whether they are paid. */
  async leftPurchases(): Promise<readonly Payment[]> {
    await this.found;
    return [...this.runs.values()]
      .filter((run) => isOpen(run) || run.untold)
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
    await this.tellEnds(this.openRuns());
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

  private async tellEnds(runs: readonly Run[]): Promise<void> {
    for (const run of runs.filter(({ payment }) => !payment.cardTrips)) {
      const end = await this.read(run, true);
      if (isFree(run.payment)) continue;
      if (end.state === 'paid') this.tellArrived(run.payment, end.cardNumber);
      else if (end.state === 'in vain') this.messages.tell(end.message);
      else if (run.isLost && end.state === 'unknown' && end.isUnused) {
        // What is paid for a change by a wallet may never be heard of.
        if (run.payment.change && !end.isSure) {
          this.messages.tell({ ...unheard, values: detailsOf(run) });
        }
        run.isLost = false;
        await this.mark(run, 'unknown');
      }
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

  /** The traveller has seen that it is paid. */
  forget(payment: PaidFor): Promise<void> {
    const run = this.runs.get(subjectOf(payment));
    if (run) run.untold = undefined;
    return this.kept.drop(payment);
  }

  private async run(payment: Payment): Promise<PaymentEnd> {
    const { importe, method } = payment;
    const subject = subjectOf(payment);
    await this.found;
    const earlier = await this.resume(
      subject,
      (last) => last.importe === importe && last.method === method,
    );
    if (earlier) return earlier;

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
    await this.mark(run, 'unknown');
    const end = await this.read(run);
    if (end.state !== 'refused' || hasAnswered) return end;
    // The traveller has closed the page, perhaps upon a payment that is still on its way.
    await this.mark(run, 'unknown');
    return detailed(unconfirmed, run);
  }

  /**
   * Who asks meanwhile gets the same answer: a payment is confirmed once. While nobody waits for it, a refusal
   * isn't the last word: a bank may still be at it.
   */
  private read(run: Run, isQuiet = false): Promise<PaymentEnd> {
    run.reading ??= this.ask(run, isQuiet).finally(() => (run.reading = undefined));
    return run.reading;
  }

  private async ask(run: Run, isQuiet: boolean): Promise<PaymentEnd> {
    const { payment, transaction } = run;
    if (!isQuiet) this.overlay.show(PaymentConstants.checkingPay);
    const told = await transaction.read().catch(noted(unconfirmed));
    const end = detailed(await this.inBooks(run, told), run);
    this.overlay.close();
    const isOver = end.state !== 'unknown' && !(isQuiet && end.state === 'refused');
    if (isOver) await this.mark(run, end.state);
    if (payment.isPurchase && end.state === 'paid') run.untold = end;
    return end;
  }

  /** The company has the last word: a change that isn't booked isn't paid, and what is booked is. */
  private async inBooks(run: Run, end: PaymentEnd): Promise<PaymentEnd> {
    const { payment } = run;
    try {
      if (end.state === 'paid' && payment.change && payment.importe > 0) {
        const isBooked = await this.changes.book(payment, payment.change);
        if (isBooked === undefined && isGood(run)) return unbooked;
        return isBooked ? end : inVain;
      }
      // A booking that is called unpaid is cancelled: that is worth a look, whoever says so.
      const isLeftToBooks = payment.isPurchase
        ? end.state !== 'paid'
        : end.state === 'unknown' && !end.isSure && !payment.cardTrips;
      return isLeftToBooks && (await this.isBooked(payment))
        ? { state: 'paid', cardNumber: '' }
        : end;
    } catch (error) {
      note(error);
      if (end.state === 'unknown') return { ...end, isUnused: false };
      return end.state === 'paid' ? unbooked : end;
    }
  }

  private async isBooked(payment: Payment): Promise<boolean> {
    const { localizador, importe, isPurchase, change } = payment;
    if (change) return this.changes.isBooked(localizador, change);
    if (isPurchase) return firstValueFrom(this.confirmation.isPaid(localizador));
    return (await firstValueFrom(this.confirmation.owed(localizador, importe))) <= 0;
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
    const open = this.openRuns().find(({ payment }) => payment.cardTrips?.payer === customerId);
    // What is being paid right now settles itself.
    if (open && !this.underWay.has(subjectOf(open.payment))) await this.read(open, true);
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
    log(state, payment, hub?.transactionId);
    const isPaid = state === 'paid';
    if (isPaid && payment.cardTrips) {
      run.payment = { ...payment, cardTrips: { ...payment.cardTrips, isPaid: true } };
      this.runs.set(subjectOf(run.payment), run);
      await this.kept.keep({ payment: run.payment, openedAt });
      if (payment.cardTrips.isPaid) return;
      this.runs.delete(subjectOf(payment));
      await this.kept.drop(payment);
    } else if (isOpen(run)) {
      await this.kept.keep({ payment, openedAt, state, hub, completedAt });
    } else if (!isPaid || !isToBeTold(payment)) await this.forget(payment);
  }

  private openRuns(): readonly Run[] {
    return [...this.runs.values()].filter(isOpen);
  }

  private async findKept(): Promise<void> {
    for (const open of await this.kept.read()) {
      const { payment, openedAt } = open;
      const transaction = await this.find(payment, open);
      const state = payment.cardTrips?.isPaid ? 'paid' : 'unknown';
      const isLost = open.state === 'opened';
      this.runs.set(subjectOf(payment), { payment, transaction, openedAt, state, isLost });
    }
  }

  private async find(payment: Payment, { hub, completedAt }: OpenPayment): Promise<Transaction> {
    if (payment.importe <= 0) return this.confirmation.ask(payment);
    if (hub) return this.hub.find(payment, hub);
    if (completedAt) return this.amazon.find(payment, completedAt);
    return { open: async () => false, read: async () => unused };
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

/** The traveller may still be able to pay, or their bank be at it. */
const isGood = ({ openedAt }: Run) => Date.now() - openedAt < PATIENCE;

/** A change for which no money moves. */
const isFree = ({ change, importe }: Payment) => change !== undefined && importe <= 0;

/** Until the traveller has seen it, another start of the app has to tell that it is paid. */
const isToBeTold = (payment: Payment) =>
  payment.isPurchase || (payment.change !== undefined && !isFree(payment));

/** Nobody has told its end yet. */
const isOpen = ({ state }: Pick<Run, 'state'>) => state === 'opened' || state === 'unknown';

/** Whatever is told of it names the payment, for those at the company who look for it. */
const detailed = (end: PaymentEnd, run: Run): PaymentEnd =>
  'message' in end && end.message
    ? { ...end, message: { ...end.message, values: detailsOf(run) } }
    : end;

/** What to go on with after a failure. */
function noted<T>(instead: T): (error: unknown) => T {
  return (error) => {
    note(error);
    return instead;
  };
}
