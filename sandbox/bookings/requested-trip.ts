import { TripType } from '../../src/app/booking/codes/trip-codes.ts';
import type {
  CreateReservationPayload,
  CreateReservationRequest,
  RequestedPassenger,
  ServiceLine,
} from '../../src/app/booking/bookings/create-reservation.ts';
import { dayFrom, type Day } from '../calendar.ts';
import { metresOf } from '../fleet/party.ts';
import { isOnOffer } from '../fleet/planning.ts';
import { type Flexibility, sum, type Ticket } from '../fleet/prices.ts';
import { fareFor } from '../fleet/promotions.ts';
import { carries, shipOf } from '../fleet/ships.ts';
import { findCrossing } from '../fleet/timetable.ts';
import { refusal } from '../refusal.ts';
import {
  partyOf,
  premiumOf,
  reductionOf,
  surplusOfJoining,
  type BookedExtra,
  type BookedLeg,
  type BookedTrip,
  type Traveller,
} from './booking.ts';

/** Why the company doesn't take a booking, in the words that travellers read. */
export class NotAccepted extends Error {}

/**
 * The trip that a request asks for. In a change it stands on the stored one: what isn't sent stays,
 * a list that is sent takes the place of the stored list.
 */
export function requestedTrip(
  payload: CreateReservationPayload,
  stored?: BookedTrip,
  isFree: FreeChange = () => false,
  voucher = 0,
): BookedTrip {
  const request = payload.crearReserva;
  const trip: BookedTrip = {
    kind: request.tipoViaje,
    legs: legsOf(payload, stored, isFree),
    travellers: request.pasajeros.length
      ? request.pasajeros.map(travellerOf)
      : (stored?.travellers ?? []),
    contact: contactOf(request, stored),
    vehicles: request.vehiculos.map((line) => ({
      type: line.tipologiaVehiculo.trim(),
      metres: metresOf(line.longitud),
      make: line.marca ?? '',
      model: line.modelo ?? '',
      height: line.alturaExtraVehiculo ?? '',
      registration: line.matricula,
    })),
    // A change doesn't tell where its travellers live.
    residence: stored?.residence ?? request.residencia,
    benefit: request.codigoBonificacion || stored?.benefit || 'N',
    insurance: 0,
    supplement: stored?.supplement ?? 0,
  };
  const hasPlaces = trip.legs.every(({ ticket }, index) =>
    isSamePlace(ticket, stored?.legs[index]?.ticket)
      ? carries(shipOf(ticket.crossing.departure.ship), trip.vehicles)
      : isOnOffer(ticket, partyOf(trip)),
  );
  if (!hasPlaces) throw new NotAccepted('No quedan plazas en la salida elegida');
  if (stored) {
    return {
      ...trip,
      supplement: sum([stored.supplement, surplusOfJoining(trip, stored.travellers)]),
      insurance: request.seguro ? stored.insurance || premiumOf(trip) : 0,
    };
  }
  const reductions = { parkingCard: request.tea, voucher };
  return {
    ...trip,
    supplement: reductionOf(trip, reductions),
    insurance: request.seguro ? premiumOf(trip, reductions) : 0,
  };
}

/** Whether the company has moved a leg, so that its travellers may have another place for what they paid. */
type FreeChange = (index: number, from: Ticket, to: Ticket) => boolean;

function legsOf(
  payload: CreateReservationPayload,
  stored: BookedTrip | undefined,
  isFree: FreeChange,
): BookedLeg[] {
  const { crearReserva: request, serviciosAdicionales: extras } = payload;
  const there = extras.serviciosComercialesIda ?? [];
  const back = extras.serviciosComercialesVta ?? [];
  // Parking that is added to a booking comes alone: it leaves everything else as it is.
  const addsParking =
    there.length === 1 && there[0].clase === 'PARKD' && !back.length && !!stored && !parks(stored);
  const booked = (index: number) => (addsParking && stored?.legs[index]?.extras) || [];

  const thereOn = request.fechaSalidaIda;
  const legs = [legOf(request, 'Ida', [...booked(0), ...extrasOf(there, thereOn)])];
  if (request.tipoViaje === TripType.idaVuelta) {
    const backOn = request.fechaSalidaVta!;
    legs.push(legOf(request, 'Vta', [...booked(1), ...extrasOf(back, backOn)]));
  }
  return legs.map((leg, index) => {
    const before = stored?.legs[index];
    const isRepriced = request.retarificar && !(before && isFree(index, before.ticket, leg.ticket));
    return onStoredTerms(leg, before, isRepriced);
  });
}

const parks = ({ legs }: BookedTrip) => legs[0].extras.some(({ clase }) => clase === 'PARKD');

function legOf(
  request: CreateReservationRequest,
  direction: 'Ida' | 'Vta',
  extras: readonly BookedExtra[],
): BookedLeg {
  const from = request[`origen${direction}`] ?? '';
  const to = request[`destino${direction}`] ?? '';
  const day = dayFrom(request[`fechaSalida${direction}`] ?? '');
  const crossing = findCrossing(from, to, day, request[`horaSalida${direction}`] ?? '');
  if (!crossing) throw new NotAccepted(`No hay ninguna salida de ${from} a ${to} a esa hora`);
  // "F12" is F1 on the way out and F2 on the way back. The partner's fares have another code there.
  const digits = /^F(\d)(\d?)$/.exec(request.tipoTarifa) ?? ['', '0', '0'];
  const digit = direction === 'Ida' ? digits[1] : digits[2] || digits[1];
  const accommodation = request[`codAcomodacion${direction}`] ?? '';
  const asked = (direction === 'Vta' && request.codigoTarifaVta) || request.codigoTarifa;
  const codTarifa = fareFor(asked, crossing, accommodation);
  return {
    ticket: { crossing, accommodation, flexibility: `F${digit}` as Flexibility, codTarifa },
    extras,
  };
}

/** What was agreed for a leg holds as long as the leg does. */
function onStoredTerms(leg: BookedLeg, stored: BookedLeg | undefined, isRepriced: boolean) {
  if (!stored) return leg;
  if (isSameTicket(leg.ticket, stored.ticket)) {
    return { ...leg, ticket: stored.ticket, paidTicket: stored.paidTicket };
  }
  return isRepriced ? leg : { ...leg, paidTicket: stored.paidTicket ?? stored.ticket };
}

const isSameTicket = (one: Ticket, other: Ticket) =>
  isSamePlace(one, other) &&
  one.flexibility === other.flexibility &&
  one.codTarifa.toUpperCase() === other.codTarifa.toUpperCase();

/** Whoever has a place keeps it at another fare, too, though it is sold out. */
const isSamePlace = (one: Ticket, other?: Ticket) => other && placeOf(one) === placeOf(other);
const placeOf = ({ crossing, accommodation }: Ticket) =>
  [crossing.from, crossing.to, crossing.day, crossing.time, accommodation].join().toUpperCase();

/** They are for the day on which their way leaves, written with its century or without. */
function extrasOf(lines: readonly ServiceLine[], date: string): BookedExtra[] {
  const stray = lines.find(
    ({ fecha }) => fecha !== date && fecha !== date.replace(/\d\d(\d\d)$/, '$1'),
  );
  if (stray) throw refusal('400', `${stray.clase} is for ${stray.fecha}, not for ${date}`);
  return lines
    .map(({ clase, cantidad, info1 }) => ({
      clase: clase.trim(),
      units: Number(cantidad) || 0,
      ...(clase === 'PARKD' && info1 && { registration: info1 }),
    }))
    .filter(({ units }) => units > 0);
}

function contactOf(
  { pasajeros, responsableReserva }: CreateReservationRequest,
  stored?: BookedTrip,
): BookedTrip['contact'] {
  const holder = pasajeros[0]?.datosPersonales;
  return {
    email: responsableReserva.mail || stored?.contact.email || '',
    prefix: digitsOf(holder?.prefijo) || stored?.contact.prefix || '',
    phone: holder?.telefono || stored?.contact.phone || '',
  };
}

const digitsOf = (prefix = '') => prefix.replace(/\D/g, '').replace(/^0+/, '');

function travellerOf({ datosPersonales: data, tipologia, tim }: RequestedPassenger): Traveller {
  return {
    type: tipologia,
    name: data.nombre,
    surname1: data.apellido1,
    surname2: data.apellido2 ?? '',
    sex: data.sexo,
    nationality: data.nacionalidad,
    documentType: data.tipoDocumento,
    document: data.numDocumento ?? '',
    documentExpiry: dateOf(data.caducidadDocumento),
    birthday: dateOf(data.fechaNacimiento),
    municipality: data.municipio === '0' ? '' : data.municipio,
    largeFamilyTitle: data.tituloFamiliaNumerosa ?? '',
    militaryCard: tim ?? '',
    assistance: data.asistenciaEspecial ?? '',
    assistanceDetail: data.asistenciaEspecialInfo ?? '',
  };
}

const dateOf = (text: string | null | undefined): Day => (text ? dayFrom(text) : '');
