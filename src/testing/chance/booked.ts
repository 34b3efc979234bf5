import {
  amountOf,
  type BookedTrip,
  type Booking,
  paidFor,
} from '../../../sandbox/bookings/booking.ts';
import type { Phone } from './phone';

/** Somebody else changes it, and pays or forgoes the difference. */
export function changeElsewhere(booking: Booking, change: Partial<BookedTrip>): void {
  const before = amountOf(booking.trip);
  booking.trip = { ...booking.trip, ...change };
  booking.unpaidChange = null;
  booking.forfeited += before - amountOf(booking.trip);
}

/** Nobody has paid for nothing without a word about it. */
export function checkMoney(booking: Booking, { told }: Phone): void {
  const over = paidFor(booking) - amountOf(booking.trip) - booking.forfeited;
  const isTold = /_PAID|UNCONFIRMED|ARRIVED|PayAgain/.test(told.join());
  if (over > 0.01 && !isTold) throw new Error(`paid for nothing: ${over.toFixed(2)} €`);
}
