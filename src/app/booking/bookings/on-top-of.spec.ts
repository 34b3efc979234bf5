import type { BookingRequest } from './create-reservation';
import { isBooked } from './on-top-of';

it.each([
  ['as it was typed', 'r 1111-bbb', true],
  ['in the words of the company', 'R1111BBB', true],
  ['with another number plate', 'R2222BBB', false],
  ['not at all', undefined, false],
])('a paid trailer that stands in the booking %s is booked: %s', (_how, plate, expected) => {
  const withTrailer = (matricula?: string) => {
    const vehiculos = matricula ? [{ tipologiaVehiculo: 'R1', matricula }] : [];
    const crearReserva = { pasajeros: [], vehiculos };
    return { crearReserva, serviciosAdicionales: {} } as unknown as BookingRequest;
  };
  const change = { request: withTrailer('r 1111-bbb'), held: withTrailer() };
  expect(isBooked(change, withTrailer(plate))).toBe(expected);
});
