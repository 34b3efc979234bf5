import { HttpErrorResponse } from '@angular/common/http';
import { firstValueFrom, type Observable } from 'rxjs';
import type { PaymentMethodCode } from '../booking/codes/booking-codes';
import { loggable } from '../core/errors/loggable';
import type { UnpaidTrip } from '../core/quayline/unpaid-trip';
import type { HubTransaction } from './hub/transaction';
import { unconfirmed } from './payment-messages';

/**
 * How far a payment has come:
 *
 *     created → asked → opened → unknown → paid
 *                                        → refused
 *
 * - `created`: the company knows what is to be paid. A failure up to here has cost nothing.
 * - `asked`: there is a transaction, which nobody has paid yet.
 * - `opened`: the traveller sees the page or sheet on which to pay. From here on money may move.
 * - `unknown`: the page is gone, and nobody has said yet what came of it. It stays so until somebody
 *   does: it isn't called refused, and nothing else is paid in its place.
 * - `paid`, `refused`: the payment service or the company has said so.
 */
export type PaymentState = 'created' | 'asked' | 'opened' | 'unknown' | 'paid' | 'refused';

export interface Payment {
  /** The booking that is paid for. */
  readonly localizador: string;
  /** Euros. With 0 or less the booking is confirmed and nothing is charged. */
  readonly importe: number;
  readonly method: PaymentMethodCode;
  /** The booking was made for this payment, and is of no use without it. */
  readonly isPurchase?: boolean;
  /** Where and when a purchase leads: who chooses the same again may be buying it a second time. */
  readonly trip?: string;
  /** In place of a booking, trips with the card service are paid for: see `paymentOfTrips`. */
  readonly cardTrips?: CardTrips;
  /** Of a payment in the checkout, which tells the servers more than others do. */
  readonly checkout?: { readonly isVeldrun: boolean };
  /**
   * Whether the company has booked the payment: asked when nobody else can tell any more. To be left
   * out where the next thing that happens anyway is that the company says how much is still due.
   */
  readonly isBooked?: () => Observable<boolean>;
  /**
   * Whether what was saved for this payment can still be made by it. Left out where nothing else can
   * have changed it meanwhile.
   */
  readonly isUpToDate?: () => Promise<boolean>;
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

/**
 * What is paid for: only one payment at a time is made for it. Trips that are paid stand in the way of no
 * others, which may come before the card service has heard of them.
 */
export function subjectOf({ localizador, cardTrips }: Payment): string {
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
  | {
      readonly state: 'unknown';
      readonly message: PaymentMessage;
      /** Those who would know say that nobody has paid yet, though it can still be done. */
      readonly isUnused?: boolean;
      /** The money was taken, and the company hasn't confirmed the booking yet. */
      readonly isCharged?: boolean;
      /** Those who would know could not be reached. */
      readonly isUnheard?: boolean;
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

/** What the company's books say, when nobody else can. It fails where they can't be read. */
export async function endInBooks({ isBooked, cardTrips }: Payment): Promise<PaymentEnd> {
  // They stand as unpaid there until the app says otherwise.
  if (cardTrips) return unconfirmed;
  const hasArrived = isBooked !== undefined && (await firstValueFrom(isBooked()));
  return hasArrived ? { state: 'paid', cardNumber: '' } : { state: 'refused' };
}

/** A failure that the traveller hears of in other words, or not at all. */
export const note = (error: unknown): void => console.warn('Payment', loggable(error));

/** A server has said no, be it because a session has ended. One in trouble may have done its work. */
export const isRefusedRequest = (error: unknown): boolean =>
  error instanceof HttpErrorResponse && error.status >= 400 && error.status < 500;
