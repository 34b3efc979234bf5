import { type BookingOrder, sampleBooking } from '../../../../sandbox/bookings/sample-booking.ts';
import { bookingRecord } from '../../../../sandbox/bookings/booking-record.ts';
import english from '../../../assets/i18n/en.json';
import { startSandbox } from '../../../testing/sandbox';
import { bookedTrip } from '../../booking/bookings/booked-trip';
import { readBooking } from '../../booking/bookings/whole-booking';
import { type BookedServices, sectionsOf } from './booked-services';

const texts = {
  language: 'en',
  translate: (key: string) =>
    String(key.split('.').reduce<unknown>((part, name) => (part as never)?.[name], english) ?? key),
};

/** "Pet | 2 Pets | Small Pet, Small Cage (Outward)", one for each section. */
function told(order: Partial<BookingOrder>, more: Partial<BookedServices> = {}): readonly string[] {
  const { world } = startSandbox();
  world.stoppedAt = new Date('2027-01-01T09:00:00Z');
  const trip = { locator: 'AAA111', from: 'DEN', to: 'IBZ', inDays: 20 };
  const record = bookingRecord(world, sampleBooking(world.now(), { ...trip, ...order }), 'en');
  const booking = readBooking(record)!;
  const { reservation } = bookedTrip(booking, texts);
  return sectionsOf({ booking, reservation, checkin: null, isCheckin: false, ...more }, texts).map(
    ({ title, subtitle, rows }) =>
      [
        title,
        subtitle,
        ...rows.map((row) => [row.title, ...row.lines].filter(Boolean).join(', ')),
      ].join(' | '),
  );
}

describe('the summary of a booking', () => {
  it('counts the trailer among the vehicles', () => {
    expect(told({ vehicles: 'T7 R3' })[1]).toBe(
      'Vehicle | 2 Vehicles | Volkswagen Transporter, 1234BCD, More than 2.8 meters tall' +
        ' | Trailer, 2345RRR, Between 2.5-7m long and < 2m high',
    );
    expect(told({ vehicles: 'T1 T1 R1' })[1]).toContain('3 Vehicles');
  });

  it('gives every pet its place on each way, and the name that its owner has told', () => {
    expect(told({ extras: 'P P G', extrasBack: 'P', backAfter: 3 })[1]).toBe(
      'Pet | 3 Pets | Small Pet, Small kennel (Outward), Small kennel (Return)' +
        ' | Small Pet, Small kennel (Outward) | Large Pet, Large kennel (Outward)',
    );
    const pets = [{ name: 'Tina', petsType: 'CHECKOUT.PET.PET_TYPE.TYPE_1' }];
    expect(told({ extras: 'P G' }, { pets })[1]).toBe(
      'Pet | 2 Pets | Tina, Dog, Small kennel (Outward) | Large kennel (Outward)',
    );
  });

  it('tells what comes with the trip, and nothing that does not', () => {
    const extras = 'COMDE COMDE PARKD PARKD DEST SCUNA';
    const order = { extras, extrasBack: 'COMDE', backAfter: 3, flexibility: 'F1', insured: true };
    expect(told(order).map((section) => section.split(' | ').slice(0, 3).join(' | '))).toEqual([
      'Passenger | 2 Passengers | ANA FERRER SOLER, Adulto, 12345678Z 21 Dec 2028, Spain, 7 Mar 1989, Female',
      'Flexibility | Reduced | Limited flexibility, Unlimited changes and cancellations up to 7 days before embarkation.',
      'Food on board | Food | Breakfast combo, 2 units (Outward)',
      'Parking | (at the port) 2 days | Parking at the port, 2 days',
      'Late disembarkation | Outward | Late disembarkation, Outward',
      expect.stringContaining('Cancellation insurance | Included'),
    ]);
    expect(told({ people: 'A' })).toEqual([expect.stringContaining('Passenger | 1 Passenger |')]);
  });
});
