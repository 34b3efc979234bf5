import { bookingRecord } from '../../sandbox/bookings/booking-record.ts';
import { addBooking } from '../../sandbox/bookings/bookings.ts';
import type { BookingOrder } from '../../sandbox/bookings/sample-booking.ts';
import { createSandbox } from '../../sandbox/sandbox.ts';
import type { ConsultReservation } from '../app/booking/bookings/consult-reservation';

const { world } = createSandbox();

/** A stored booking as the company tells it; from Denia to Ibiza unless said otherwise. */
export function aStoredBooking(order: Partial<BookingOrder> = {}): ConsultReservation {
  const booking = addBooking(world, { from: 'DEN', to: 'IBZ', inDays: 20, ...order });
  return bookingRecord(world, booking, 'en');
}
