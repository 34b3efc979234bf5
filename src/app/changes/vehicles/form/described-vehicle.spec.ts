import { anOffer, aRate, aSailing } from '../../../../testing/booking-samples';
import { aStoredBooking } from '../../../../testing/stored-booking';
import { bookedTrip } from '../../../booking/bookings/booked-trip';
import type { CheckoutVehicle } from '../../../booking/reservation/reservation';
import {
  bookedVehicle,
  criteriaOf,
  type DescribedVehicle,
  isComplete,
  isSameSize,
  trailerFare,
  typeOf,
  vehicleFare,
} from './described-vehicle';

const car = (type = 'T1') => ({ make: 'SEAT', model: 'IBIZA', type });
const aVehicle = (vehicle: Partial<DescribedVehicle>): DescribedVehicle => ({
  kind: 'T1',
  car: null,
  name: '',
  registrations: ['1234BCD'],
  ...vehicle,
});
const trailer = { type: 'R3', brand: 'COMANCHE', registration: 'R1234BCD' };

describe('a described vehicle', () => {
  it.each<[string, Partial<DescribedVehicle>, string, boolean]>([
    ['a car', { car: car() }, 'T1', true],
    ['a car nobody has found', {}, '', false],
    ['a car without registration', { car: car(), registrations: [' '] }, 'T1', false],
    ['luggage of any height', { car: car(), height: '' }, 'T1', false],
    ['luggage on an off-road car', { car: car('T3'), height: 'S' }, 'T4', true],
    ['high luggage on a van', { car: car('F0'), height: 'Y' }, 'F2', true],
    ['a car and a trailer', { car: car(), trailer }, 'T1', true],
    ['half a trailer', { car: car(), trailer: { ...trailer, registration: '' } }, 'T1', false],
    ['an electric car', { kind: 'T0', name: 'TESLA 3' }, 'T0', true],
    ['a caravan of any length', { kind: 'X1' }, 'X1', false],
    ['a caravan', { kind: 'X1', length: '700' }, 'X1', true],
    ['luggage of any height on a caravan', { kind: 'X1', length: '700', height: '' }, 'X1', false],
    ['motorcycles, one without plate', { kind: 'M1', registrations: ['', '1'] }, 'M1', false],
    ['no motorcycle at all', { kind: 'M1', registrations: [] }, 'M1', false],
    ['bicycles', { kind: 'B1', registrations: ['', ''] }, 'B1', true],
    ['nothing', { kind: '' }, '', false],
  ])('is %s', (_what, described, type, complete) => {
    const vehicle = aVehicle(described);
    expect([typeOf(vehicle), isComplete(vehicle)]).toEqual([type, complete]);
  });

  it.each(['T1', 'T2', 'T7', 'F1', 'F2', 'T0', 'X1', 'M0', 'M1 M1', 'V1 V1', 'B1 B1', 'T1 T1 R3'])(
    'starts as it is booked: %s',
    (vehicles) => {
      const { search, reservation } = bookedTrip(aStoredBooking({ vehicles }), {
        language: 'en',
        translate: (key) => key,
      });
      const booked = bookedVehicle(search.planning, reservation.ida.checkout.vehicles);
      const [type, ...others] = vehicles.split(' ');
      expect(criteriaOf(booked)).toMatchObject({
        vehiculo: type,
        numVehiculos: others.filter((one) => one !== 'R3').length + 1,
        remolque: others.includes('R3') ? 'R3' : '',
      });
    },
  );

  it.each([
    ['T2', 'T1', 'T7'],
    ['T8', 'T3', 'T8'],
    ['F1', 'F0', 'F2'],
  ])(
    '%s loses its luggage or gets more, though no catalogue knows it',
    (type, without, tallest) => {
      const { search, reservation } = bookedTrip(aStoredBooking({ vehicles: type }), {
        language: 'en',
        translate: (key) => key,
      });
      const booked = bookedVehicle(search.planning, reservation.ida.checkout.vehicles);
      expect(criteriaOf({ ...booked, height: undefined })).toMatchObject({
        vehiculo: without,
        alturaVehiculo: '',
      });
      expect(criteriaOf({ ...booked, height: 'Y' })).toMatchObject({
        vehiculo: tallest,
        alturaVehiculo: 'Y',
      });
    },
  );

  it.each([
    ['X1', { make: 'HYMER', model: 'B 544', height: 'S' }],
    ['X1', { make: '', model: '', height: 'N' }],
    ['M1', { make: 'HONDA', model: 'CB 500', height: '' }],
  ])('keeps what the form does not ask for: %s', (vehicles, booked) => {
    const planning = {
      ...bookedTrip(aStoredBooking({ vehicles }), { language: 'en', translate: String }).search
        .planning,
      marca: booked.make,
      modelo: booked.model,
      alturaVehiculo: booked.height,
    };
    const vehicle = bookedVehicle(planning, [{} as CheckoutVehicle]);
    expect(criteriaOf(vehicle)).toMatchObject({
      marca: booked.make,
      modelo: booked.model,
      alturaVehiculo: booked.height.replace('N', ''),
    });
  });

  it('needs other room with luggage, a trailer or one more of it, not with another plate', () => {
    const golf = aVehicle({ car: car() });
    const others = [{ height: 'S' }, { trailer }, { registrations: ['1', '2'] }];
    expect(others.map((other) => isSameSize(golf, { ...golf, ...other }))).toEqual(
      others.map(() => false),
    );
    expect(isSameSize(golf, { ...golf, registrations: ['9876XYZ'] })).toBe(true);
  });

  it('costs its fares on both ways, and the surcharge once', () => {
    const crossing = (fare: Parameters<typeof aRate>[0]) => ({
      sailing: aSailing(),
      offer: anOffer(),
      fare: aRate(fare),
    });
    const cars = {
      ida: crossing({ tarifaVehiculo: 60, cpeVehiculo: 4 }),
      vuelta: crossing({ tarifaVehiculo: 55, cpeVehiculo: 4 }),
    };
    expect([vehicleFare(cars, 1), vehicleFare(cars, 2)]).toEqual([119, 238]);
    const trailers = {
      ida: crossing({ tarifaRemolque: 30, cpeRemolque: 2.5 }),
      vuelta: crossing({ tarifaRemolque: 28, cpeRemolque: 2.5 }),
    };
    expect(trailerFare(trailers)).toBe(60.5);
  });
});
