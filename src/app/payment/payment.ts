import { HttpErrorResponse } from '@angular/common/http';
import type { BookingRequest } from '../booking/bookings/create-reservation';
import type { SentChange } from '../booking/bookings/on-top-of';
import type { PaymentMethodCode } from '../booking/codes/booking-codes';
import { loggable } from '../core/errors/loggable';
import type { UnpaidTrip } from '../core/quayline/unpaid-trip';
import type { HubTransaction } from './hub/transaction';

/**
 * How far a payment has come:
 *
 *     created → asked → opened → unknown → paid
 *                                        → refused
 *                                        → in vain
 *
 * - `created`: the company knows what is to be paid. A failure up to here has cost nothing.
 * - `asked`: there is a transaction, which nobody has paid yet.
 * - `opened`: the traveller sees the page or sheet on which to pay. From here on money may move.
 * - `unknown`: the page is gone, and nobody has said yet what came of it. It stays so until somebody
 *   does: it isn't called refused, and nothing else is paid in its place.
 * - `paid`, `refused`: the payment service or the company has said so. A change is paid once it is booked.
 * - `in vain`: the money was taken, and the change that it was for can't be booked any more.
 */
export type PaymentState = 'created' | 'asked' | 'opened' | 'unknown' | PaymentOutcome;
type PaymentOutcome = 'paid' | 'refused' | 'in vain';

export interface Payment {
  /** The booking that is paid for. */
  readonly localizador: string;
  /** Euros. With 0 or less the booking is confirmed and nothing is charged. */
  readonly importe: number;
  readonly method: PaymentMethodCode;
  /** The booking was made for this payment, and is of no use without it. */
  readonly isPurchase?: boolean;
  /** What the company was sent for a purchase: who chooses the same again may be buying it a second time. */
  readonly order?: BookingRequest;
  /** What a stored booking is changed to with it. Without one, and if it is no purchase, a debt is paid. */
  readonly change?: SentChange;
  /** In place of a booking, trips with the card service are paid for: see `paymentOfTrips`. */
  readonly cardTrips?: CardTrips;
  /** Of a payment in the checkout, which tells the servers more than others do. */
  readonly checkout?: { readonly isVeldrun: boolean };
}

/** Trips that the card service could not charge. What was paid for them it hears from the app alone. */
export interface CardTrips {
  /** The customer number of the member who pays. */
  readonly payer: string;
  readonly unpaid: readonly UnpaidTrip[];
  /** All that is missing is that the card service hears of it. */
  readonly isPaid?: true;
}

/** Euros. */
export const owedFor = (unpaid: readonly UnpaidTrip[]): number =>
  unpaid.reduce((cents, { amount }) => cents + amount, 0) / 100;

/** Pays for all of them at once. */
export function paymentOfTrips(
  unpaid: readonly UnpaidTrip[],
  payer: string,
  method: PaymentMethodCode,
): Payment {
  const { locator: localizador } = unpaid[0];
  return { localizador, importe: owedFor(unpaid), method, cardTrips: { payer, unpaid } };
}

export type PaidFor = Pick<Payment, 'localizador' | 'cardTrips'>;

/**
 * What is paid for: only one payment at a time is made for it. Trips that are paid stand in the way of no
 * others, which may come before the card service has heard of them.
 */
export function subjectOf({ localizador, cardTrips }: PaidFor): string {
  if (!cardTrips) return localizador;
  return cardTrips.isPaid ? `paid trip ${localizador}` : `card trips of ${cardTrips.payer}`;
}

/** How a payment stands when the traveller is back in the app. */
export type PaymentEnd =
  | { readonly state: 'paid'; /** Masked; empty for a wallet. */ readonly cardNumber: string }
  | {
      readonly state: 'refused';
      /** None when the traveller has changed their mind. */
      readonly message?: PaymentMessage;
      /** The booking that was made for this payment is to be given back. */
      readonly isFinal?: boolean;
    }
  | { readonly state: 'in vain'; readonly message: PaymentMessage }
  | {
      readonly state: 'unknown';
      /** None when the traveller has read of it and waits. */
      readonly message?: PaymentMessage;
      /** Nobody has paid yet, as far as those can say who were asked, though it can still be done. */
      readonly isUnused?: boolean;
      /** The money was taken, and the company hasn't confirmed yet what it was for. */
      readonly isCharged?: boolean;
      /** The company's books can't tell more. */
      readonly isSure?: boolean;
    }
  /** It could not even begin. */
  | { readonly state: 'created'; readonly message: PaymentMessage };

/** Translation keys, or texts of a server. */
export interface PaymentMessage {
  readonly title: string;
  readonly text: string;
  /** What stands in the texts. */
  readonly values?: Readonly<Record<string, string>>;
}

/** A way to pay. */
export interface PaymentRoad {
  /** Whatever may fail without costing anything has to fail here. */
  ask(payment: Payment): Promise<Transaction>;
}

/** A payment that has been prepared, and can be found again. */
export interface Transaction {
  /** Lets the traveller pay. False when they left on the way, or no answer has come: all is possible then. */
  open(): Promise<boolean>;
  /** Finds out what came of it, as often as it is asked. */
  read(): Promise<PaymentEnd>;
  /** It is charged once at most, however often it is opened. */
  readonly canReopen?: boolean;
  /** By which it is found again after the app was closed. */
  readonly hub?: HubTransaction;
  /** The page on which a payment with Amazon has ended, which tells again what came of it. */
  readonly completedAt?: string;
}

/** A failure that the traveller hears of in other words, or not at all. */
export const note = (error: unknown): void => console.warn('Payment', loggable(error));

/** For the company's support. The locator is all that it takes to read a booking, and stays out of it. */
export function log(state: PaymentState, { importe }: Payment, transactionId = 'no number'): void {
  console.info(`Payment ${state}: ${importe} €, ${transactionId}, ${new Date().toISOString()}`);
}

/** A server has said no, be it because a session has ended. One in trouble may have done its work. */
export const isRefusedRequest = (error: unknown): boolean =>
  error instanceof HttpErrorResponse && error.status >= 400 && error.status < 500;
