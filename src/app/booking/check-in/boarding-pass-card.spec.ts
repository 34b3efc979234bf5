/*
 * Builds bookings in the sandbox, turns them into boarding passes and checks their order, their
 * number and their codes. `checkedIn` makes the record, and `told` shortens each sorted card to
 * its way and its bearer, so that an expected order reads as a list of words.
 */
import { bookingRecord } from '../../../../sandbox/bookings/booking-record.ts';
import { type BookingOrder, sampleBooking } from '../../../../sandbox/bookings/sample-booking.ts';
import { startSandbox } from '../../../testing/sandbox';
import { boardingPassesOf, inBoardingOrder } from './boarding-pass-card';

/** A booking whose travellers have all checked in. */
function checkedIn(order: Partial<BookingOrder>) {
  const { world } = startSandbox();
  const trip = { locator: 'AAA111', from: 'DEN', to: 'IBZ', inDays: 2 };
  const booking = sampleBooking(world.now(), { ...trip, ...order });
  const seats = ['2B', '2C', '2D'].map((number) => ({ lounge: 'CALMIRA', number }));
  const legs = booking.trip.legs.map((leg) => ({ ...leg, seats }));
  return bookingRecord(world, { ...booking, trip: { ...booking.trip, legs } }, 'en');
}

/**
 * A vehicle's card also names the first traveller, so the registration has to be looked at first.
 */
const told = (booking: ReturnType<typeof checkedIn>) =>
  inBoardingOrder(boardingPassesOf(booking)).map(
    ({ leg, passenger, vehicle }) => `${leg} ${vehicle?.matricula ?? passenger.name}`,
  );

describe('the boarding passes of a booking', () => {
  it('begin with the next way, on each of which the car follows who drives it', () => {
    const wayOut = ['IDA ANA', 'IDA 1234BCD', 'IDA MARC'];
    const wayBack = ['VUELTA ANA', 'VUELTA 1234BCD', 'VUELTA MARC'];
    const trip = { vehicles: 'T1', backAfter: 3 };
    expect(told(checkedIn(trip))).toEqual([...wayOut, ...wayBack]);
    // The way out left two days ago and the way back follows three days after it, so tomorrow's
    // return is the next crossing.
    expect(told(checkedIn({ ...trip, inDays: -2 }))).toEqual([...wayBack, ...wayOut]);
  });

  it('name each car and the trailer once', () => {
    // Both cars and the trailer come right after Ana, the first traveller; Marc's card repeats
    // none of them.
    const cards = ['IDA ANA', 'IDA 1234BCD', 'IDA 2345BCD', 'IDA 3456RRR', 'IDA MARC'];
    expect(told(checkedIn({ vehicles: 'T1 T1 R1' }))).toEqual(cards);
  });

  it('are as many as the numbers that were given out, also where a code is missing', () => {
    const booking = checkedIn({ people: 'A' });
    const [ana] = booking.pasajero;
    // Two numbers share one code: "11" takes it and "12" gets an empty one. The null of the way
    // back yields no card.
    const withTwo = {
      ...ana,
      tarjetaEmbarque: { ida: '11,12', vuelta: null },
      qr: { ida: 'code', vuelta: null },
    };
    const { cards } = boardingPassesOf({ ...booking, pasajero: [withTwo] });
    expect(cards.map(({ tarjetaEmbarque, qr }) => [tarjetaEmbarque, qr])).toEqual([
      ['11', 'code'],
      ['12', ''],
    ]);
  });
});
