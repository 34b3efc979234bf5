import { bookingOf, payBooking } from '../bookings/bookings.ts';
import { isCardTrip } from '../quayline/quayline.ts';
import { ConnectionLost } from '../traffic.ts';
import type { World } from '../world.ts';

/** The payment services and what they have taken. */
export interface Payments {
  /** By their identifier. */
  readonly transactions: Map<string, Transaction>;
  /** Every time that money has left somebody's account. */
  readonly charges: Charge[];
}

/** Something that can be paid once, on a page of its own. */
export interface Transaction {
  readonly id: string;
  /** The payment hub in one of its protocols, or a wallet. */
  readonly service: 'V2' | 'V3' | 'Amazon Pay' | 'Google Pay';
  /** "Card", "PayPal" … */
  readonly method: string;
  readonly locator: string;
  /** Euros. */
  readonly amount: number;
  /** The app's, for the address that tells the result. */
  readonly platform?: string;
  /** Of a wallet that the traveller has confirmed. */
  readonly token?: string;
  state: 'open' | 'paid' | 'refused';
}

export interface Charge {
  readonly locator: string;
  readonly amount: number;
  readonly method: string;
}

export const CARD = '************1111';

export const createPayments = (): Payments => ({ transactions: new Map(), charges: [] });

export function openTransaction(
  { payments }: World,
  order: Omit<Transaction, 'id' | 'state'>,
): Transaction {
  const id = `T${String(payments.transactions.size + 1).padStart(6, '0')}`;
  const transaction: Transaction = { ...order, id, state: 'open' };
  payments.transactions.set(id, transaction);
  return transaction;
}

/**
 * Takes the money, once. A test may want it refused, or its answer lost on the way: then the money is
 * gone, and the caller hears nothing.
 */
export function charge(world: World, transaction: Transaction): void {
  if (transaction.state !== 'open') return;
  const { paymentOutcome } = world.switches;
  transaction.state = paymentOutcome === 'refused' ? 'refused' : 'paid';
  if (transaction.state === 'refused') return;

  const { id, service, method, locator, amount } = transaction;
  world.payments.charges.push({ locator, amount, method });
  // Of the older protocol's payments the company hears from the app.
  if (service !== 'V2' && !isCardTrip(world, locator)) {
    payBooking(bookingOf(world, locator), { reference: id, amount, card: CARD });
  }
  if (paymentOutcome === 'lost') throw new ConnectionLost();
}

/** What is paid stays paid. */
export function refuse(transaction: Transaction): void {
  if (transaction.state === 'open') transaction.state = 'refused';
}

/** Whether the app wants to confirm a booking with money that was never taken. */
export function isMadeUp({ payments }: World, id: string, amount: number): boolean {
  const transaction = payments.transactions.get(id);
  return !!transaction && (transaction.state !== 'paid' || transaction.amount !== amount);
}
