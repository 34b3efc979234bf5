import { instantOf } from '../../core/utilities/company-time';
import type { CheckinStatus } from './check-in';
import { checkinAction, remainingCheckinTime, startOfCheckin } from './leg-check-in';

/** The clocks go forward in the night before. */
const route = {
  ...{ departure: 'Denia', destination: 'Ibiza', type: 'Butaca' },
  ...{ date: '28 mar 2027', time: '10:30h' },
};
const departure = instantOf('2027-03-28', '10:30').getTime();

describe('the check-in of a leg', () => {
  it.each([
    [30.1, false, { closesIn: '6 h 6 min', canBoard: false }],
    [72, false, { closesIn: '48 h', canBoard: false }],
    [24, false, { closesIn: '0 min', canBoard: false }],
    [23.9, false, { canBoard: false }],
    [30, true, { canBoard: true }],
    [-47.9, true, { canBoard: true }],
    [-48, true, { canBoard: false }],
  ])('%s hours before departure, done: %s', (hours, isCompleted, expected) => {
    const now = new Date(departure - hours * 3_600_000);
    expect(remainingCheckinTime(route, isCompleted, now)).toEqual(expected);
  });

  it.each([
    [{}, 'CHECKIN.GO_RETURN_TRIP_CHECKIN'],
    [{ checkinCompletedVta: true }, 'CHECKIN.GO_TRIP_CHECKIN'],
    [{ checkinCompletedIda: true }, 'CHECKIN.RETURN_TRIP_CHECKIN'],
    [{ checkinCompletedIda: true, checkinCompletedVta: true }, undefined],
  ])('is offered for what is left of both: %o', (done, expected) => {
    const open = { checkinTripAvailableIda: true, checkinTripAvailableVta: true };
    const status = { ...open, hasReturn: true, idaRoute: route, vtaRoute: route, ...done };
    expect(checkinAction(status as CheckinStatus)).toBe(expected);
  });

  it('opens three days before, at the hour of departure', () => {
    expect(startOfCheckin(route, 'en')).toEqual({ date: '25 Mar 2027', time: '10:30' });
    const early = { ...route, date: '02 ene 2027', time: '9:05h' };
    expect(startOfCheckin(early, 'fr')).toEqual({ date: '30 déc. 2026', time: '09:05' });
  });
});
