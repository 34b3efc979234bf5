import { inject, Service } from '@angular/core';
import { PaymentMethodCode } from '../booking/codes/booking-codes';
import { loggable } from '../core/errors/loggable';
import { AmazonRoad } from './amazon/amazon-road.service';
import { BookingConfirmationService } from './booking-confirmation.service';
import { GoogleRoad } from './google/google-road.service';
import { HubRoad } from './hub/hub-road.service';
import {
  endInBooks,
  type Payment,
  type PaymentEnd,
  type PaymentRoad,
  type PaymentState,
  type Transaction,
} from './payment';
import { failureMessage, unconfirmed } from './payment-messages';
import { PaymentConstants, PaymentOverlayService } from './payment-overlay.service';

/** The last payment for a booking. */
interface Run {
  readonly payment: Payment;
  readonly transaction: Transaction;
  state: PaymentState;
}

/**
 * Takes payments, for whoever sells something: `PaymentState` tells how far one has come. There is an
 * overlay while it runs, and none when it has ended.
 */
@Service()
export class PaymentService {
  private readonly hub = inject(HubRoad);
  private readonly google = inject(GoogleRoad);
  private readonly amazon = inject(AmazonRoad);
  private readonly withoutCharge = inject(BookingConfirmationService);
  private readonly overlay = inject(PaymentOverlayService);

  private readonly runs = new Map<string, Run>();
  private readonly underWay = new Map<string, Promise<PaymentEnd>>();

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
   * before anything is booked or saved anew.
   */
  async resume(localizador: string): Promise<PaymentEnd | undefined> {
    const run = this.runs.get(localizador);
    if (run?.state !== 'unknown') return undefined;
    const end = await this.read(run);
    // Nobody can say, but the traveller can still pay: the same transaction, and so never twice.
    return end.state === 'unknown' && run.transaction.canReopen ? this.open(run) : end;
  }

  private async run(payment: Payment): Promise<PaymentEnd> {
    const earlier = await this.resume(payment.localizador);
    if (earlier && earlier.state !== 'refused') return earlier;

    this.overlay.show(PaymentConstants.loadingPays);
    let run: Run;
    try {
      const transaction = await this.roadOf(payment).ask(payment);
      run = { payment, transaction, state: 'asked' };
    } catch (cause) {
      note(cause);
      this.overlay.close();
      return { state: 'created', message: failureMessage(cause), cause };
    }
    this.runs.set(payment.localizador, run);
    return this.open(run);
  }

  private async open(run: Run): Promise<PaymentEnd> {
    run.state = 'opened';
    // Whatever fails while money may move, what came of it is for others to say.
    const hasAnswered = await run.transaction.open().catch(noted(false));
    const end = await this.read(run);
    if (end.state !== 'refused' || hasAnswered) return end;
    // The traveller has closed the page, perhaps upon a payment that is still on its way.
    run.state = 'unknown';
    return unconfirmed;
  }

  private async read(run: Run): Promise<PaymentEnd> {
    run.state = 'unknown';
    this.overlay.show(PaymentConstants.checkingPay);
    let end = await run.transaction.read().catch(noted(unconfirmed));
    if (end.state === 'unknown') {
      const booked = await endInBooks(run.payment).catch(noted(unconfirmed));
      if (booked.state === 'paid') end = booked;
    }
    this.overlay.close();
    run.state = end.state;
    return end;
  }

  private roadOf({ importe, method }: Payment): PaymentRoad {
    if (importe <= 0) return this.withoutCharge;
    if (method === PaymentMethodCode.googlePay) return this.google;
    if (method === PaymentMethodCode.amazonPay) return this.amazon;
    return this.hub;
  }
}

const note = (error: unknown) => console.warn('Payment Service', loggable(error));

/** What to go on with after a failure. */
function noted<T>(instead: T): (error: unknown) => T {
  return (error) => {
    note(error);
    return instead;
  };
}
