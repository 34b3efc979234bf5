import type {
  BookingCharge,
  LegBreakdown,
  PriceBreakdown,
} from '../../src/app/booking/bookings/price-breakdown.ts';
import { dayFirst } from '../calendar.ts';
import type { LegPrice } from '../fleet/booking-price.ts';
import { isPerson, priceOfTrip, type BookedTrip } from './booking.ts';

/** The bill as the booking screens read it: its parts add up to what the booking costs. */
export function breakdownOf(trip: BookedTrip): PriceBreakdown {
  const { legs, surcharge, insurance, total } = priceOfTrip(trip);
  const [there, back] = legs.map((leg, index) => legBreakdown(leg, trip.legs[index].ticket));
  return {
    importeTotalReserva: total,
    importeTotalIda: legs[0].total,
    importeTotalVuelta: legs[1]?.total ?? 0,
    cargos: [
      charge('CPE_EMISION', surcharge),
      charge('SEGUROAN', insurance),
      charge('AJUSTE', trip.supplement),
    ].filter(({ importe }) => importe),
    ida: there,
    ...(back && { vuelta: back }),
  };
}

const charge = (idServicio: string, importe: number): BookingCharge => ({ idServicio, importe });

function legBreakdown(
  { charges, extras }: LegPrice,
  { crossing }: BookedTrip['legs'][number]['ticket'],
): LegBreakdown {
  return {
    pasajeros: charges
      .filter(({ type }) => isPerson(type))
      .map(({ type, fare }) => ({ tipoPasajero: type, importe: fare })),
    serviciosAdicionales: extras.flatMap(({ clase, units, price }) =>
      Array.from({ length: units }, () => ({
        clase,
        cantidad: 1,
        importe: price,
        fecha: dayFirst(crossing.day),
      })),
    ),
    vehiculos: charges
      .filter(({ type }) => !isPerson(type))
      .map(({ type, fare }) => ({ grupo: 'V', clase: type, importe: fare })),
  };
}
