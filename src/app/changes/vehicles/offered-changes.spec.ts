import { aStoredBooking } from '../../../testing/stored-booking';
import { consultReservationToReservationPers } from '../../booking/bookings/booked-reservation';
import { offeredChanges } from './offered-changes';

describe('the vehicles of a booking', () => {
  it.each([
    ['none', '', 'AA', ['add']],
    ['a car', 'T1', 'AA', ['registration', 'change', 'trailer']],
    ['a car with a trailer', 'T1 R1', 'AA', ['registration', 'change']],
    ['a motorcycle for one', 'M1', 'A', ['registration', 'change']],
    ['a motorcycle for two', 'M1', 'AA', ['registration', 'change', 'add']],
    ['a bicycle for a child and its mother', 'B1', 'AM', ['change', 'add']],
    ['a bicycle for each', 'B1 B1', 'AM', ['change']],
  ])('can be changed: %s', (_what, vehicles, people, expected) => {
    const booking = aStoredBooking({ vehicles, people });
    const offered = offeredChanges(consultReservationToReservationPers(booking, (key) => key));
    expect(Object.entries(offered).flatMap(([name, isOffered]) => (isOffered ? name : []))).toEqual(
      expected,
    );
  });
});
