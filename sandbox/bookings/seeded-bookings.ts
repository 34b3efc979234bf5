import { customers } from '../members/seeded-members.ts';
import type { Booking } from './booking.ts';
import { sampleBooking, type BookingOrder } from './sample-booking.ts';

/** The bookings of the README, each of which stands for a case that the app must handle. */
export function seededBookings(now: Date): Booking[] {
  const ofAna: Record<string, BookingOrder> = {
    // Paid, there and back, with nearly everything.
    FAMILY1: {
      ...{ from: 'DEN', to: 'IBZ', inDays: 40, backAfter: 7, flexibility: 'F02', people: 'AAM' },
      ...{ vehicles: 'T7 R3', extras: 'COMDE COMDE P PARKD PARKD', extrasBack: 'COMAM P' },
    },
    PENDING: { from: 'BAR', to: 'PAL', inDays: 25, pending: 25.4 },
    CHECKIN: { from: 'DEN', to: 'IBZ', inHours: 30, vehicles: 'T1' },
    ONEWAY5: { from: 'DEN', to: 'IBZ', inDays: 5, vehicles: 'T1', extras: 'COMAM COMAM' },
  };
  return Object.entries(ofAna).map(([locator, order]) =>
    sampleBooking(now, { memberId: customers.ana, ...order, locator }),
  );
}
