import { RateCode } from '../../src/app/booking/codes/accommodation-codes.ts';
import { BenefitCode, BenefitOptions } from '../../src/app/booking/codes/benefit-codes.ts';
import { BookingStatus } from '../../src/app/booking/codes/booking-codes.ts';
import type {
  ConsultReservation,
  Rescheduling as ReschedulingRecord,
} from '../../src/app/booking/bookings/consult-reservation.ts';
import spanish from '../../src/assets/i18n/es.json' with { type: 'json' };
import { sum } from '../fleet/prices.ts';
import type { Language } from '../languages.ts';
import { memberByDocument } from '../members/members.ts';
import type { World } from '../world.ts';
import { cardsOf } from './boarding-cards.ts';
import {
  isPaid,
  isPerson,
  partyOf,
  priceOfTrip,
  type BookedTrip,
  type Booking,
  type Rescheduling,
  type Traveller,
} from './booking.ts';
import { passesRefusedFor, seatsOf } from './check-in.ts';
import { clockOf, legRecord, noWayBack } from './leg-record.ts';

const { BENEFITS: names } = spanish;

/** A stored booking in the form that every screen reads. */
export function bookingRecord(
  world: World,
  booking: Booking,
  language: Language,
): ConsultReservation {
  const { trip, payments } = booking;
  const cards = trip.legs.map((leg) => cardsOf(world, booking, leg));
  const seats = trip.legs.map((leg) => seatsOf(world, booking, leg));
  const [there, back] = trip.legs;
  const party = partyOf(trip);
  const price = priceOfTrip(trip);
  const fares = price.legs.flatMap(({ charges }) => charges);
  const extras = price.legs.flatMap((leg) => leg.extras).map((one) => one.units * one.price);
  const inAll = (isMeant: (type: string) => boolean, amount: 'fare' | 'surcharge') =>
    sum(fares.filter(({ type }) => isMeant(type)).map((one) => one[amount]));
  /** What one traveller pays on the way out; vehicles have the amount of the whole booking. */
  const each = (person: string, amount: 'fare' | 'surcharge') =>
    price.legs[0].charges.find(({ type }) => type === person)?.[amount] ?? 0;
  const isTrailer = (type: string) => type.startsWith('R');
  const isCar = (type: string) => !isPerson(type) && !isTrailer(type);

  return {
    reserva: {
      localizadorReserva: booking.locator,
      tipoViaje: trip.kind,
      estadoReserva: statusOf(booking),
      altaReserva: booking.madeOn,
      errorTarjetaEmbarque: passesRefusedFor(booking),
    },
    identidad: { agencia: booking.agency },
    plazas: {
      adultos: String(party.adults),
      menores: String(party.minors),
      bebes: String(party.babies),
    },
    pasajero: trip.travellers.map((one, index) => ({
      ...travellerRecord(one),
      socio: !!memberByDocument(world, one.document),
      tarjetaEmbarque: eachWay(cards, (leg) => leg.travellers[index]?.number ?? null, ''),
      qr: eachWay(cards, (leg) => leg.travellers[index]?.code ?? null, ''),
      salon: eachWay(seats, (leg) => leg[index]?.lounge ?? '', ''),
      numeroAcomodacion: eachWay(seats, (leg) => leg[index]?.number ?? '', ''),
    })),
    titular: {
      emailReserva: trip.contact.email,
      tlfMovil: trip.contact.phone,
      prefijoTelefonoPais: trip.contact.prefix && `00${trip.contact.prefix}`,
      tarjetaFidelizacion: booking.memberId ? `CORV${booking.memberId}` : '',
    },
    condiciones: {
      flexibilidad: {
        codigoFlexibilidad: `F${trip.legs.map(({ ticket }) => ticket.flexibility[1]).join('')}`,
      },
      tarifa: { codigoTarifa: there.ticket.codTarifa || RateCode.nor },
      bonificacion: {
        codigoBonificacion: trip.benefit,
        textoBonificacion: benefitName(trip.benefit),
        codigoResidente: residentCodeOf(trip),
      },
      seguro: trip.insurance > 0,
    },
    ida: legRecord('Ida', there, trip, cards[0], language),
    vuelta: back ? legRecord('Vta', back, trip, cards[1], language) : noWayBack(trip),
    valoracion: {
      moneda: 'EUR',
      precioTotalSinExtras: sum([price.total, -price.insurance, ...extras.map((one) => -one)]),
      detalleImporte: {
        importeReserva: price.total,
        importeTarifa: sum(fares.map(({ fare }) => fare)),
        importeCPE: price.surcharge,
        importeComision: 0,
        importeDescuento: sum([priceOfTrip(atNormalFares(trip)).total, -price.total]),
      },
      detallePrecio: {
        detalleTarifa: {
          tarifaAdulto: each('A', 'fare'),
          tarifaMenor: each('M', 'fare'),
          tarifaBebe: each('B', 'fare'),
          tarifaVehiculo: inAll(isCar, 'fare'),
          tarifaRemolque: inAll(isTrailer, 'fare'),
        },
        detalleCPE: {
          CPEAdulto: each('A', 'surcharge'),
          CPEMenor: each('M', 'surcharge'),
          CPEBebe: each('B', 'surcharge'),
          CPEVehiculo: inAll(isCar, 'surcharge'),
          CPERemolque: inAll(isTrailer, 'surcharge'),
        },
      },
    },
    pago: { numTarjeta: payments.at(-1)?.card ?? '' },
    // Left out where nothing has changed.
    reprogramacion: booking.reschedulings.length
      ? booking.reschedulings.map((one) => reschedulingRecord(one, booking))
      : undefined,
  };
}

export function statusOf(booking: Booking): string {
  if (booking.isCancelled) return 'ANUL';
  return isPaid(booking) || booking.payments.length
    ? BookingStatus.cobrado1
    : BookingStatus.pendiente;
}

const atNormalFares = (trip: BookedTrip): BookedTrip => ({
  ...trip,
  legs: trip.legs.map(({ ticket, paidTicket = ticket, ...leg }) => ({
    ...leg,
    ticket: { ...paidTicket, codTarifa: RateCode.nor },
  })),
});

/** Spanish in every language, like all names that only the company's own people gave. */
function benefitName(code: string): string {
  const key = BenefitOptions.all.find(({ value }) => value === code)?.text.split('.')[1];
  return code === BenefitCode.noBenefits ? '' : (names[key as keyof typeof names] ?? '');
}

/** The Canary Islands have a code of their own, since the partner operator checks it. */
function residentCodeOf({ residence, legs }: BookedTrip): string {
  if (!['R', 'F', 'E'].includes(residence)) return '';
  return legs[0].ticket.crossing.line.partner ? 'CAN' : residence;
}

function eachWay<Leg, Value, Missing>(
  legs: readonly Leg[],
  read: (leg: Leg) => Value,
  missing: Missing,
) {
  const [ida, vuelta] = legs.map(read);
  return { ida, vuelta: vuelta ?? missing };
}

function travellerRecord(traveller: Traveller) {
  return {
    nombrePasajero: [traveller.name, traveller.surname1, traveller.surname2].join('|'),
    sexoPasajero: traveller.sex,
    nacionalidadPasajero: traveller.nationality,
    tipoDocPasajero: traveller.documentType,
    DNIPasajero: traveller.document,
    nacimientoPasajero: traveller.birthday,
    caducidadDocPasajero: traveller.documentExpiry,
    localidadPasajero: traveller.municipality,
    tituloFamiliaNumerosa: traveller.largeFamilyTitle,
    tipoPasajero: traveller.type === 'O' ? 'S' : traveller.type,
    asistenciaEspecial: traveller.assistance,
    asistenciaEspecialInfo: traveller.assistanceDetail,
    tarjetaMilitar: traveller.militaryCard,
  };
}

function reschedulingRecord(
  { returning, kind, typeCode, reason, from, to, day, noticed }: Rescheduling,
  { trip }: Booking,
): ReschedulingRecord {
  const crossing = kind === 'moved' ? trip.legs[returning ? 1 : 0]?.ticket.crossing : undefined;
  return {
    esVuelta: returning,
    codigoOrigenInicial: from,
    codigoDestinoInicial: to,
    codigoOrigenNuevo: crossing?.from ?? '',
    codigoDestinoNuevo: crossing?.to ?? '',
    fechaSalida: day,
    horaSalidaNuevo: crossing ? clockOf(crossing.time) : '',
    horaLlegadaNuevo: crossing ? clockOf(crossing.arrival.time) : '',
    codigoTipoReprogramacion: typeCode,
    descripcionTipoReprogramacion: reason,
    codigoMotivo: kind === 'cancelled' ? '4' : '1',
    fechaNotificacion: noticed.toISOString(),
  };
}
