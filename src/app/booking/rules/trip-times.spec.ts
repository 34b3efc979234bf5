import { aStoredBooking } from '../../../testing/stored-booking';
import { consultReservationToReservationPers } from '../bookings/booked-reservation';
import { shownDuration } from './trip-times';

it.each([
  ['23:56', '30 min'],
  ['13:15', '1 h'],
])('the crossing at %s to Formentera takes %s, once it is booked', (time, expected) => {
  const booking = aStoredBooking({ from: 'IBZ', to: 'FOR', time });
  const { duration } = consultReservationToReservationPers(booking, String).ida;
  expect(shownDuration(duration!)).toBe(expected);
});
