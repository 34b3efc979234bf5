import type { UserReservation } from '../../src/app/booking/bookings/user-reservation.ts';
import { TripType } from '../../src/app/booking/codes/trip-codes.ts';
import { dayFirst } from '../calendar.ts';
import { priceOfTrip, type Booking } from './booking.ts';
import { statusOf } from './booking-record.ts';

/** A booking in its member's list. */
export function bookingRow(booking: Booking): UserReservation {
  const { trip } = booking;
  const [there, back] = trip.legs.map(({ ticket }) => ticket.crossing);
  const isOpen = trip.kind === TripType.vueltaAbierta;
  return {
    localizadorReserva: booking.locator,
    origenIda: there.from,
    destinoIda: there.to,
    fechaSalidaIda: dayFirst(there.day),
    horaSalidaIda: there.time,
    origenVuelta: back?.from ?? (isOpen ? there.to : ''),
    destinoVuelta: back?.to ?? (isOpen ? there.from : ''),
    fechaSalidaVuelta: back ? dayFirst(back.day) : '01/01/1940',
    horaSalidaVuelta: back?.time ?? '',
    hayVuelta: !!back || isOpen,
    estadoReserva: statusOf(booking),
    altaReserva: dayFirst(booking.madeOn),
    nombrePasajero: [trip.travellers[0].name, trip.travellers[0].surname1].join('|'),
    importeReserva: priceOfTrip(trip).total,
    importeComision: 0,
  };
}
