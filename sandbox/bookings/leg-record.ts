/*
 * Turns one leg of a stored booking into the record that the app reads, in which most field names
 * end with the direction. legRecord fills it from the crossing, the cars, the trailer, the extras
 * and the boarding cards, while noWayBack gives the same shape for a trip without a return leg.
 * Both build it from the inside out with namedFor, which renames one level at a time.
 */
import { TripType } from '../../src/app/booking/codes/trip-codes.ts';
import type {
  BookedLeg as LegRecord,
  BookedServiceLine,
  Named,
} from '../../src/app/booking/bookings/consult-reservation.ts';
import { dayFirst } from '../calendar.ts';
import { accommodationOf } from '../fleet/accommodations.ts';
import { extraOf } from '../fleet/extras.ts';
import { extraLine } from '../fleet/extras-offer.ts';
import { shipOf } from '../fleet/ships.ts';
import type { Language } from '../languages.ts';
import type { BoardingCard, LegCards } from './boarding-cards.ts';
import { carsOf, trailerOf, type BookedLeg, type BookedTrip } from './booking.ts';

/** One way of a stored booking, in names that end with its direction. */
export function legRecord<Direction extends 'Ida' | 'Vta'>(
  direction: Direction,
  leg: BookedLeg,
  trip: BookedTrip,
  boarding: LegCards,
  language: Language,
): LegRecord<Direction> {
  const { crossing, accommodation } = leg.ticket;
  const ship = shipOf(crossing.departure.ship);
  const cars = carsOf(trip);
  const trailer = trailerOf(trip);
  // Needed around each nested object, as it renames only the outermost fields: origen becomes
  // origenIda, but an object inside keeps its names unless it was wrapped too. Fields spread in
  // beside a wrapped object, such as numVehiculos and the card lists, stay without the direction.
  const named = <Fields>(fields: Fields) => namedFor(direction, fields);
  // Type, description and size are those of the first car only, while the registrations of all
  // cars are joined with commas and numVehiculos tells how many there are. A crossing of 135
  // minutes gives "2" hours and "15" minutes, and a car of 4 metres a length of "400".
  const record = named({
    pasaje: named({
      ruta: named({ origen: crossing.from, destino: crossing.to }),
      acomodacion: named({
        codigoAcomodacion: accommodation,
        textoAcomodacion: accommodationOf(accommodation).name,
      }),
      buque: named({ nombreBuque: ship.name, codBuque: ship.code, tipoBuque: ship.type }),
      salida: named({ fechaSalida: crossing.day, horaSalida: clockOf(crossing.time) }),
      llegada: named({
        fechaLlegada: crossing.arrival.day,
        horaLlegada: clockOf(crossing.arrival.time),
      }),
      duracion: named({
        horas: String(Math.floor(crossing.departure.minutes / 60)),
        minutos: String(crossing.departure.minutes % 60),
      }),
      escalas: crossing.departure.stop ? 1 : 0,
    }),
    servicios: serviceLines(leg, language),
    vehiculos: named({
      vehiculo: {
        ...named({
          // A column of fixed width.
          tipoVeh: cars[0]?.type.padEnd(3) ?? '',
          descripcionVeh: cars.length ? `${cars[0].make}|${cars[0].model}` : '',
          longitudVeh: cars[0] ? String(cars[0].metres * 100) : '',
          alturaVeh: cars[0]?.height ?? '',
          matriculaVeh: cars.map(({ registration }) => registration).join(),
        }),
        numVehiculos: cars.length,
        ...cardLists(boarding.cars),
      },
      remolque: {
        ...named({
          tipoRem: trailer?.type ?? '',
          descripcionRem: trailer ? `${trailer.make}|${trailer.model}` : '',
          matriculaRem: trailer?.registration ?? '',
        }),
        ...cardLists(boarding.trailers),
      },
    }),
  });
  // The compiler can't follow names that are put together at run time, so this cast is unchecked:
  // a field that is misspelt or left out above brings no error.
  return record as LegRecord<Direction>;
}

function cardLists(cards: readonly BoardingCard[]) {
  // Joining no cards gives an empty text, which becomes null here. noWayBack has empty texts in
  // the same fields instead.
  const list = (texts: string[]) => texts.join() || null;
  return {
    tarjetasEmbarque: list(cards.map(({ number }) => number)),
    qr: list(cards.map(({ code }) => code)),
  };
}

/** Empty texts, but for where an open return leads. */
export function noWayBack({ kind, legs }: BookedTrip): LegRecord<'Vta'> {
  const named = <Fields>(fields: Fields) => namedFor('Vta', fields);
  // Only an open return has a crossing here, that of the way out, and its ports are swapped below:
  // out from A to B leads back from B to A. Its duration is "0", where a plain one-way trip has
  // empty texts.
  const crossing = kind === TripType.vueltaAbierta ? legs[0].ticket.crossing : undefined;
  const none = { tarjetasEmbarque: '', qr: '' };
  const record = named({
    pasaje: named({
      ruta: named({ origen: crossing?.to ?? '', destino: crossing?.from ?? '' }),
      acomodacion: named({ codigoAcomodacion: '', textoAcomodacion: '' }),
      buque: named({ nombreBuque: '', codBuque: '', tipoBuque: '' }),
      salida: named({ fechaSalida: '', horaSalida: '' }),
      llegada: named({ fechaLlegada: '', horaLlegada: '' }),
      duracion: named({ horas: crossing ? '0' : '', minutos: crossing ? '0' : '' }),
      escalas: 0,
    }),
    servicios: [],
    vehiculos: named({
      vehiculo: {
        ...named({
          tipoVeh: '',
          descripcionVeh: '',
          longitudVeh: '',
          alturaVeh: '',
          matriculaVeh: '',
        }),
        numVehiculos: 0,
        ...none,
      },
      remolque: { ...named({ tipoRem: '', descripcionRem: '', matriculaRem: '' }), ...none },
    }),
  });
  return record as LegRecord<'Vta'>;
}

function namedFor<Fields, Direction extends string>(
  direction: Direction,
  fields: Fields,
): Named<Fields, Direction> {
  // The values are taken over as they are, so lists and objects among them are not renamed.
  return Object.fromEntries(
    Object.entries(fields as object).map(([name, value]) => [`${name}${direction}`, value]),
  ) as Named<Fields, Direction>;
}

/** The same codes and hours as in the offer of the crossing, so that booked and new extras compare. */
function serviceLines({ ticket, extras }: BookedLeg, language: Language): BookedServiceLine[] {
  const { crossing } = ticket;
  // The fields after the spread win over those of the same name in the offer's line. An extra
  // without a registration gets null.
  const lines = extras.map(({ clase, units, registration }) => ({
    ...extraLine(
      extraOf(clase),
      { fechaSalida: dayFirst(crossing.day), horaSalida: crossing.time },
      language,
    ),
    info1: registration ?? null,
    cantidad: units,
  }));
  // The app reads their prices, which are texts, as numbers.
  return lines as unknown as BookedServiceLine[];
}

/** "0730" */
export const clockOf = (time: string): string => time.replace(':', '');
