import type { BookingOrder } from '../../../../sandbox/bookings/sample-booking.ts';
import { aStoredBooking } from '../../../testing/stored-booking';
import { actionsFor, type BookingActions } from './booking-actions';

describe('what can be done with a stored booking', () => {
  it.each<[string, Partial<BookingOrder>, number | undefined, Partial<BookingActions>]>([
    ['paid: changed', {}, 0, { canChange: true, amountDue: 0 }],
    ['with an unknown rest: not changed yet', {}, undefined, { canChange: undefined }],
    ['with a rest: paid first', {}, 25.4, { canChange: false, amountDue: 25.4 }],
    ['on its day of departure: boarded', { inDays: 0 }, 25.4, { canChange: false, amountDue: 0 }],
    ['of a group: paid, not changed', { fare: 'GMV' }, 9, { isImprovable: false, amountDue: 9 }],
    [
      'of an agency: paid there',
      { agency: 'AG0417' },
      9,
      { canChange: false, amountDue: 0, isPaidElsewhere: true },
    ],
    [
      'of the partner: nothing',
      { from: 'HUV', to: 'LPA' },
      9,
      { isPartner: true, canChange: false, amountDue: 0, isPaidElsewhere: false },
    ],
  ])('%s', (_behaviour, order, pending, expected) => {
    expect(actionsFor(aStoredBooking(order), pending, undefined)).toMatchObject(expected);
  });
});
