import { RateCode } from '../../src/app/booking/codes/accommodation-codes.ts';
import { BenefitCode, BenefitOptions } from '../../src/app/booking/codes/benefit-codes.ts';
import { BookingStatus } from '../../src/app/booking/codes/booking-codes.ts';
import { TripType } from '../../src/app/booking/codes/trip-codes.ts';
import type {
  BookedServiceLine,
  BookedLeg as LegRecord,
  ConsultReservation,
  Named,
  Rescheduling as ReschedulingRecord,
} from '../../src/app/booking/bookings/consult-reservation.ts';
import type { UserReservation } from '../../src/app/booking/bookings/user-reservation.ts';
import spanish from '../../src/assets/i18n/es.json' with { type: 'json' };
import { dayFirst } from '../calendar.ts';
import { accommodationOf } from '../fleet/accommodations.ts';
import { memberByDocument } from '../members/members.ts';
import { extraOf } from '../fleet/extras.ts';
import { extraLine } from '../fleet/extras-offer.ts';
import { sum } from '../fleet/prices.ts';
import { shipOf } from '../fleet/ships.ts';
import type { Language } from '../languages.ts';
import type { World } from '../world.ts';
import { cardsOf, type BoardingCard, type LegCards } from './boarding-cards.ts';
import {
  carsOf,
  isPaid,
  priceOfTrip,
  trailerOf,
  type BookedLeg,
  type BookedTrip,
  type Booking,
  type Rescheduling,
  type Traveller,
} from './booking.ts';
import { passesRefusedFor, seatsOf } from './check-in.ts';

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
  const price = priceOfTrip(trip);
  const fares = price.legs.flatMap(({ charges }) => charges);
  const extras = price.legs.flatMap((leg) => leg.extras).map((one) => one.units * one.price);
  const inAll = (isMeant: (type: string) => boolean, amount: 'fare' | 'surcharge') =>
    sum(fares.filter(({ type }) => isMeant(type)).map((one) => one[amount]));
  /** What one traveller pays on the way out; vehicles have the amount of the whole booking. */
  const each = (person: string, amount: 'fare' | 'surcharge') =>
    price.legs[0].charges.find(({ type }) => type === person)?.[amount] ?? 0;
  const isVehicle = (type: string) => /^[A-Z]+\d/.test(type) || type === 'PE';
  const isTrailer = (type: string) => type.startsWith('R');
  const isCar = (type: string) => isVehicle(type) && !isTrailer(type);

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
      adultos: String(countOf(trip.travellers, 'AJSO')),
      menores: String(countOf(trip.travellers, 'M')),
      bebes: String(countOf(trip.travellers, 'B')),
    },
    pasajero: trip.travellers.map((one, index) => ({
      ...travellerRecord(one),
      socio: !!memberByDocument(world, one.document),
      tarjetaEmbarque: eachWay(cards, (leg) => leg.travellers[index]?.number ?? null, null),
      qr: eachWay(cards, (leg) => leg.travellers[index]?.code ?? null, null),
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
    vuelta: back
      ? legRecord('Vta', back, trip, cards[1], language)
      : noWayBack(trip.kind === TripType.vueltaAbierta ? there : undefined),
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
    reprogramacion: booking.reschedulings.map((one) => reschedulingRecord(one, booking)),
  };
}

const countOf = (travellers: readonly Traveller[], types: string) =>
  travellers.filter(({ type }) => types.includes(type)).length;

function statusOf(booking: Booking): string {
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

function legRecord<Direction extends 'Ida' | 'Vta'>(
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
  const named = <Fields>(fields: Fields) => namedFor(direction, fields);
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
  return record as LegRecord<Direction>;
}

function cardLists(cards: readonly BoardingCard[]) {
  const list = (texts: string[]) => texts.join() || null;
  return {
    tarjetasEmbarque: list(cards.map(({ number }) => number)),
    qr: list(cards.map(({ code }) => code)),
  };
}

/** Empty texts, but for where an open return leads. */
function noWayBack(openReturnOf?: BookedLeg): LegRecord<'Vta'> {
  const named = <Fields>(fields: Fields) => namedFor('Vta', fields);
  const crossing = openReturnOf?.ticket.crossing;
  const none = { tarjetasEmbarque: null, qr: null };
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
  return Object.fromEntries(
    Object.entries(fields as object).map(([name, value]) => [`${name}${direction}`, value]),
  ) as Named<Fields, Direction>;
}

/** The same codes and hours as in the offer of the crossing, so that booked and new extras compare. */
function serviceLines({ ticket, extras }: BookedLeg, language: Language): BookedServiceLine[] {
  const { crossing } = ticket;
  return extras.map(({ clase, units, registration }) => ({
    ...extraLine(
      extraOf(clase),
      { fechaSalida: dayFirst(crossing.day), horaSalida: crossing.time },
      language,
    ),
    info1: registration ?? null,
    cantidad: units,
  }));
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

/** "0730" */
const clockOf = (time: string) => time.replace(':', '');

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
