import { bookingRecord } from '../../../../sandbox/bookings/booking-record.ts';
import { type BookingOrder, sampleBooking } from '../../../../sandbox/bookings/sample-booking.ts';
import { startSandbox } from '../../../testing/sandbox';
import { boardingPassCards, type CardsSelection } from './boarding-pass-card';

/** A booking whose travellers have all checked in. */
function checkedIn(order: Partial<BookingOrder>) {
  const { world } = startSandbox();
  const trip = { locator: 'AAA111', from: 'DEN', to: 'IBZ', inDays: 2 };
  const booking = sampleBooking(world.now(), { ...trip, ...order });
  const seats = ['2B', '2C', '2D'].map((number) => ({ lounge: 'CALMIRA', number }));
  const legs = booking.trip.legs.map((leg) => ({ ...leg, seats }));
  return bookingRecord(world, { ...booking, trip: { ...booking.trip, legs } }, 'en');
}

const told = (booking: ReturnType<typeof checkedIn>, selection: CardsSelection = 'IDA+VUELTA') =>
  boardingPassCards(booking, selection).map(
    ({ portOrigen, passenger, vehicle }) => `${portOrigen} ${vehicle?.matricula ?? passenger.name}`,
  );

describe('the boarding passes of a booking', () => {
  it('have the car follow who drives it, on each way', () => {
    const booking = checkedIn({ vehicles: 'T1', backAfter: 3 });
    const cards = ['DEN ANA', 'DEN 1234BCD', 'IBZ ANA', 'IBZ 1234BCD', 'DEN MARC', 'IBZ MARC'];
    expect(told(booking)).toEqual(cards);
    expect(told(booking, 'VUELTA')).toEqual(cards.filter((card) => card.startsWith('IBZ')));
  });

  it('name each car and the trailer once', () => {
    const cards = ['DEN ANA', 'DEN 1234BCD', 'DEN 2345BCD', 'DEN 3456RRR', 'DEN MARC'];
    expect(told(checkedIn({ vehicles: 'T1 T1 R1' }))).toEqual(cards);
  });

  it('are as many as the numbers that were given out, also where a code is missing', () => {
    const booking = checkedIn({ people: 'A' });
    const [ana] = booking.pasajero;
    const withTwo = {
      ...ana,
      tarjetaEmbarque: { ida: '11,12', vuelta: null },
      qr: { ida: 'code', vuelta: null },
    };
    const cards = boardingPassCards({ ...booking, pasajero: [withTwo] }, 'IDA');
    expect(cards.map(({ tarjetaEmbarque, qr }) => [tarjetaEmbarque, qr])).toEqual([
      ['11', 'code'],
      ['12', ''],
    ]);
  });

  it('are none for a way back that there is not', () => {
    expect(told(checkedIn({}), 'VUELTA')).toEqual([]);
  });
});
