import { bookingRecord } from '../../sandbox/bookings/booking-record.ts';
import { addBooking } from '../../sandbox/bookings/bookings.ts';
import type { BookingOrder } from '../../sandbox/bookings/sample-booking.ts';
import { createSandbox } from '../../sandbox/sandbox.ts';
import type { ConsultReservation } from '../app/booking/bookings/consult-reservation';
import { readBooking } from '../app/booking/bookings/whole-booking';

const { world } = createSandbox();

/** A stored booking as the app reads it; from Denia to Ibiza unless said otherwise. */
export function aStoredBooking(order: Partial<BookingOrder> = {}): ConsultReservation {
  const booking = addBooking(world, { from: 'DEN', to: 'IBZ', inDays: 20, ...order });
  return readBooking(bookingRecord(world, booking, 'en'))!;
}
