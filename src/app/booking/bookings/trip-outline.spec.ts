import { aStoredBooking } from '../../../testing/stored-booking';
import { outlineOf, outlineOfRow } from './trip-outline';
import type { UserReservation } from './user-reservation';

const aRow = (row: Partial<UserReservation>) =>
  outlineOfRow({
    localizadorReserva: 'CV10001',
    origenIda: 'DEN',
    destinoIda: 'IBZ',
    fechaSalidaIda: '05/08/2027',
    horaSalidaIda: '23:56',
    fechaSalidaVuelta: '01/01/1940',
    horaSalidaVuelta: '',
    hayVuelta: false,
    ...row,
  } as UserReservation);

describe('the outline of a trip', () => {
  it('counts a pet that travels both ways once, and a trailer as a vehicle', () => {
    const booking = aStoredBooking({
      ...{ backAfter: 5, people: 'AAMB', vehicles: 'T1 R1' },
      ...{ extras: 'P G', extrasBack: 'P' },
    });
    expect(outlineOf(booking).party).toEqual({ passengers: 4, pets: 2, vehicles: 2 });
  });

  it('tells no hour of a ticket for any departure of the day', () => {
    const island = { from: 'IBZ', to: 'FOR', time: '23:56', backAfter: 0, backTime: '23:56' };
    const { departure, wayBack } = outlineOf(aStoredBooking(island));
    expect([departure.hour, wayBack?.hour]).toEqual(['', '']);
    expect(aRow({ origenIda: 'FOR', destinoIda: 'IBZ' }).departure.hour).toBe('');
    const back = { hayVuelta: true, fechaSalidaVuelta: '09/08/2027', horaSalidaVuelta: '10:15' };
    expect(aRow(back)).toMatchObject({
      departure: { day: '2027-08-05', hour: '23:56' },
      wayBack: { day: '2027-08-09', hour: '10:15' },
    });
  });

  it('tells no hour of a cancelled crossing, but one of the day to which the trip has moved', () => {
    const booking = aStoredBooking({ backAfter: 5, cancelledDaysAgo: 1 });
    const { departure, wayBack } = outlineOf(booking);
    expect(departure).toMatchObject({ hour: '', isCancelled: true });
    expect(wayBack?.hour).not.toBe('');
    const [notice] = booking.reprogramacion!;
    const before = { ...booking, reprogramacion: [{ ...notice, fechaSalida: '2020-01-01' }] };
    expect(outlineOf(before).departure.hour).not.toBe('');
  });

  it('leads both ways while the day of the way back is open', () => {
    const open = aStoredBooking({ backAfter: 'open', fare: 'OPN' });
    expect(outlineOf(open)).toMatchObject({ isTwoWay: true, wayBack: null });
    for (const fechaSalidaVuelta of ['01/01/1940', '']) {
      const row = aRow({ hayVuelta: true, fechaSalidaVuelta });
      expect(row).toMatchObject({ isTwoWay: true, wayBack: null });
    }
    expect(outlineOf(aStoredBooking())).toMatchObject({ isTwoWay: false, wayBack: null });
  });
});
