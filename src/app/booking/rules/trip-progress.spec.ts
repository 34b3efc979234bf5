import { instantOf } from '../../core/utilities/company-time';
import {
  byNextCrossing,
  type CrossingTimes,
  hasLeft,
  isTripOver,
  nextCrossing,
} from './trip-progress';

const crossing = (departure: string, arrival?: string): CrossingTimes => {
  const [day, hour = ''] = departure.split(' ');
  const [arrivalDay, arrivalHour] = arrival?.split(' ') ?? [];
  return { day, hour, ...(arrival && { arrival: { day: arrivalDay, hour: arrivalHour } }) };
};
const trip = (departure: CrossingTimes, wayBack?: CrossingTimes | 'open') => ({
  departure,
  wayBack: wayBack === 'open' ? null : (wayBack ?? null),
  isTwoWay: !!wayBack,
  isPaid: true,
});
const at = (moment: string) => instantOf(...(moment.split(' ') as [string, string]));

const thereAndBack = trip(
  crossing('2027-03-10 08:00', '2027-03-10 10:00'),
  crossing('2027-03-14 20:00', '2027-03-14 22:00'),
);
const dayTrip = trip(
  crossing('2027-03-10 08:00', '2027-03-10 08:30'),
  crossing('2027-03-10 17:30', '2027-03-10 18:00'),
);
const nightShip = trip(crossing('2027-03-10 23:30', '2027-03-11 07:00'));
const newYear = trip(crossing('2026-12-30 09:00'), crossing('2027-01-03 18:00'));
const openReturn = trip(crossing('2027-03-10 08:00', '2027-03-10 10:00'), 'open');
const allDay = trip(crossing('2027-03-10'), crossing('2027-03-11'));
const unpaid = { ...thereAndBack, isPaid: false };

it.each([
  ['there and back, late at the quay', thereAndBack, '2027-03-10 21:59', 'ida'],
  ['there and back, on the island', thereAndBack, '2027-03-10 22:00', 'vuelta'],
  ['there and back, at sea again', thereAndBack, '2027-03-14 21:00', 'vuelta'],
  ['there and back, at home again', thereAndBack, '2027-03-15 10:00', 'over'],
  ['there and back in a day, long before the way back', dayTrip, '2027-03-10 14:29', 'ida'],
  ['there and back in a day, before the way back', dayTrip, '2027-03-10 14:30', 'vuelta'],
  ['there and back in a day, with a late ship home', dayTrip, '2027-03-10 23:00', 'vuelta'],
  ['by night, still boarding', nightShip, '2027-03-11 00:05', 'ida'],
  ['by night, at the end of the day after', nightShip, '2027-03-11 19:00', 'over'],
  ['over New Year, arrivals unknown', newYear, '2027-01-01 08:59', 'ida'],
  ['over New Year, between the legs', newYear, '2027-01-02 12:00', 'vuelta'],
  ['over New Year, at sea for 36 hours', newYear, '2027-01-05 06:00', 'vuelta'],
  ['over New Year, two days after the last one', newYear, '2027-01-05 18:00', 'over'],
  ['an open return, after the way out', openReturn, '2027-03-10 22:00', 'open'],
  ['an open return, a year later', openReturn, '2028-03-10 23:59', 'open'],
  ['an open return, too late', openReturn, '2028-03-11 00:00', 'over'],
  ['all-day tickets, at night', allDay, '2027-03-10 23:59', 'ida'],
  ['all-day tickets, on the next day', allDay, '2027-03-11 00:00', 'vuelta'],
  ['all-day tickets, after both days', allDay, '2027-03-12 00:00', 'over'],
  ['never paid, on its day', unpaid, '2027-03-10 23:59', 'vuelta'],
  ['never paid, on the next one', unpaid, '2027-03-11 00:00', 'over'],
])('how far a trip is: %s', (_case, booked, moment, expected) => {
  const now = at(moment);
  const next = nextCrossing(booked, now);
  const leg = next === booked.departure ? 'ida' : next ? 'vuelta' : 'open';
  expect(isTripOver(booked, now) ? 'over' : leg).toBe(expected);
});

it.each([
  ['a late ship comes before those of later days', '2027-03-10 13:05', 'late evening tomorrow'],
  ['one that should be there gives way to the next', '2027-03-10 18:00', 'evening late tomorrow'],
])('of several trips %s', (_case, moment, expected) => {
  const trips = {
    tomorrow: trip(crossing('2027-03-11 09:00', '2027-03-11 11:00')),
    evening: trip(crossing('2027-03-10 21:00', '2027-03-10 23:00')),
    late: trip(crossing('2027-03-10 08:00', '2027-03-10 10:00')),
  };
  const now = at(moment);
  const names = Object.keys(trips) as (keyof typeof trips)[];
  names.sort((one, other) => byNextCrossing(trips[one], trips[other], now));
  expect(names.join(' ')).toBe(expected);
});

it.each([
  ['2027-03-10 08:00', '2027-03-10 07:59', false],
  ['2027-03-10 08:00', '2027-03-10 08:00', true],
  ['2027-03-10', '2027-03-10 23:59', false],
  ['2027-03-10', '2027-03-11 00:00', true],
])('a crossing of %s has left at %s: %s', (departure, moment, expected) => {
  expect(hasLeft(crossing(departure), at(moment))).toBe(expected);
});
