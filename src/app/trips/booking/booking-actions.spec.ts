/*
 * Runs actionsFor over two tables of stored bookings that aStoredBooking builds from a few changed
 * fields. The first table varies the booking and the pending amount and leaves the check-in status
 * undefined, to pin down money and changes. The second keeps the pending amount at 0 and varies
 * the status, to pin down boarding passes. Both compare with toMatchObject, so a row fixes just
 * the fields it names.
 */
import type { BookingOrder } from '../../../../sandbox/bookings/sample-booking.ts';
import type { CheckinStatus } from '../../booking/check-in/check-in';
import { aStoredBooking } from '../../../testing/stored-booking';
import { actionsFor, type BookingActions } from './booking-actions';

describe('what can be done with a stored booking', () => {
  // The agency row shows two rules at once: moneyDue turns the 9 into an amountDue of 0, which
  // alone would allow changes, so its canChange of false has to come from allowsChanges.
  it.each<[string, Partial<BookingOrder>, number | undefined, Partial<BookingActions>]>([
    ['paid: changed', {}, 0, { canChange: true, amountDue: 0 }],
    ['with an unknown rest: not changed yet', {}, undefined, { canChange: undefined }],
    ['with a rest: paid first', {}, 25.4, { canChange: false, amountDue: 25.4 }],
    [
      'on its day of departure: paid at the port',
      { inDays: 0, time: '21:00' },
      25.4,
      { canChange: false, amountDue: 25.4, isPaidInApp: false },
    ],
    ['of the past: nothing', { inDays: -4 }, 25.4, { canChange: false, amountDue: 0 }],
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

  const excluded = { checkinExcluded: true } as CheckinStatus;
  // With 0 pending the amount is known, so in the first row it is the missing status that leaves
  // canBoard undefined. The fourth row has no status either and still expects false: a cancelled
  // booking is decided before the status counts.
  it.each<[string, Partial<BookingOrder>, CheckinStatus | undefined, boolean | undefined, boolean]>(
    [
      ['not known yet', { benefit: 'M' }, undefined, undefined, false],
      ['at the ticket office', { benefit: 'M' }, excluded, false, true],
      ['nowhere: the crossing is cancelled', { cancelledDaysAgo: 0 }, excluded, false, false],
      [
        'nowhere: it is cancelled after they were given out',
        { inHours: 18, cancelledDaysAgo: 0 },
        undefined,
        false,
        false,
      ],
      ['nowhere: it was never paid', { inDays: -4, pending: 'all' }, excluded, false, false],
    ],
  )('boarding passes are %s', (_where, order, status, canBoard, isForTicketOffice) => {
    const actions = actionsFor(aStoredBooking(order), 0, status);
    expect(actions).toMatchObject({ canBoard, isForTicketOffice });
  });
});
