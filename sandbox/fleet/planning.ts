import { RateCode } from '../../src/app/booking/codes/accommodation-codes.ts';
import type {
  AccommodationOffer,
  PlanningDay,
  Sailing,
} from '../../src/app/booking/planning/planning-day.ts';
import type { Rate } from '../../src/app/booking/reservation/rate.ts';
import type { PlanningRequest } from '../../src/app/booking/search/planning-request.ts';
import { addDays, dayFirst, dayFrom, type Day, weekdayOf } from '../calendar.ts';
import { accommodationOf, type Accommodation } from './accommodations.ts';
import { partyOf, promotionCodeOf } from './party.ts';
import { nameOf } from './ports.ts';
import { rateOf, type Flexibility, type Leg, type Party, type Ticket } from './prices.ts';
import { findPromotion, offerOfTheCrossing, type Promotion } from './promotions.ts';
import { carries, shipOf } from './ships.ts';
import {
  crossingsAhead,
  durationText,
  isOnSale,
  lineBetween,
  type Crossing,
  type Moment,
} from './timetable.ts';

interface Question extends Leg {
  readonly party: Party;
  readonly promotion: Promotion | undefined;
  readonly language: string;
}

interface Asked {
  readonly language: string;
  /** The week around the day. */
  readonly range: boolean;
  readonly isCancelled: (crossing: Crossing) => boolean;
  /** Euros that a code takes off, if it is that of a voucher. */
  readonly worthOf: (code: string) => number;
}

const DAYS_BEFORE = 3;

/**
 * The asked day of each direction, or the week around it, in which the asked day is the fourth.
 */
export function planningFor(
  search: PlanningRequest,
  now: Moment,
  { language, range, isCancelled, worthOf }: Asked,
): PlanningDay[] {
  const { codigoOrigen: from, codigoDestino: to, tipoViaje: trip, fechaIda, fechaVuelta } = search;
  const days = range || lineBetween(from, to)?.showsWeek ? 2 * DAYS_BEFORE + 1 : 1;
  const code = promotionCodeOf(search);
  const promotion = findPromotion(code);
  const voucher = worthOf(code);
  const isGood = !code || promotion?.state === 'open' || voucher > 0;
  // The pets of a stored booking are extras already, which its fares don't hold a second time.
  const withoutPets = search.codFlexibilidad && { smallPets: 0, bigPets: 0 };
  const party = { ...partyOf(search), ...withoutPets, voucher };
  const question = { trip, party, promotion, language };

  const direction = (from: string, to: string, date: string, returning: boolean) =>
    Array.from({ length: days }, (_, index) => {
      const day = addDays(dayFrom(date), index - (days > 1 ? DAYS_BEFORE : 0));
      const crossings = isGood && isOnSale(day, now.day) ? crossingsAhead(from, to, day, now) : [];
      const sailing = crossings.filter((crossing) => !isCancelled(crossing));
      return planningDay(day, sailing, { ...question, returning });
    });

  return [
    ...direction(from, to, fechaIda, false),
    ...(trip === 'ida-vuelta' && fechaVuelta ? direction(to, from, fechaVuelta, true) : []),
  ];
}

function planningDay(day: Day, crossings: readonly Crossing[], question: Question): PlanningDay {
  const trayectos = crossings
    .filter((crossing) => isOfferedTo(crossing, question.party))
    .map((crossing) => sailing(crossing, question));
  const prices = trayectos
    .flatMap((one) => one.acomodaciones)
    .flatMap((offer) => offer.tarifas)
    .map((rate) => rate.importeTarifa);
  return {
    date: dayFirst(day),
    price: prices.length ? String(Math.min(...prices)) : '0.0',
    vuelta: question.returning,
    travel: { trayectos },
  };
}

/** Saturdays are too busy for the youth card and the over-60 discount. */
function isOfferedTo({ day, departure }: Crossing, { benefit, vehicles }: Party): boolean {
  const isSaturday = weekdayOf(day) === 5;
  return !(benefit === 'J' && isSaturday) && carries(shipOf(departure.ship), vehicles);
}

function sailing(crossing: Crossing, question: Question): Sailing {
  const ship = shipOf(crossing.departure.ship);
  return {
    buque: ship.name,
    codigoBuque: ship.code,
    tipoBuque: ship.type,
    fechaSalida: dayFirst(crossing.day),
    horaSalida: crossing.time,
    fechaLlegada: dayFirst(crossing.arrival.day),
    horaLlegada: crossing.arrival.time,
    duracion: durationText(crossing.departure.minutes),
    puertoOrigen: column(crossing.from),
    puertoDestino: column(crossing.to),
    puertoOrigenCompleto: nameOf(crossing.from, question.language),
    puertoDestinoCompleto: nameOf(crossing.to, question.language),
    escala: !!crossing.departure.stop,
    vuelta: question.returning,
    acomodaciones: ship.accommodations
      .map(accommodationOf)
      .filter(({ adultsOnly }) => !adultsOnly || !hasChildren(question.party))
      // The first one is told as the lowest price.
      .sort((one, other) => one.supplement - other.supplement)
      .map((one) => accommodationOffer(one, crossing, question)),
  };
}

/** Some codes come from columns of fixed width. */
const column = (code: string) => code.padEnd(5);

const hasChildren = ({ minors, babies }: Party) => minors + babies > 0;

function accommodationOffer(
  accommodation: Accommodation,
  crossing: Crossing,
  question: Question,
): AccommodationOffer {
  const { code, name, kind, upgrade } = accommodation;
  const isFull = isSoldOut(accommodation, crossing);
  return {
    codAcomodacion: code,
    tipoNombre: name,
    butaca: kind === 'seat' ? 'si' : 'no',
    camarote: kind === 'cabin' ? 'si' : 'no',
    acomodacionNivel2:
      upgrade && !isFull && !crossing.line.fullFareOnly
        ? accommodationOffer(accommodationOf(upgrade), crossing, question)
        : null,
    tarifas: isFull ? [] : ratesOf(code, crossing, question),
  };
}

function isSoldOut({ kind }: Accommodation, { departure: { soldOut } }: Crossing): boolean {
  return soldOut === 'everything' || (soldOut === 'cabins' && kind === 'cabin');
}

/** Whether somebody can still have a ticket that a search offered before. */
export function isOnOffer({ crossing, accommodation, flexibility }: Ticket, party: Party): boolean {
  return (
    isOfferedTo(crossing, party) &&
    !isSoldOut(accommodationOf(accommodation), crossing) &&
    flexibilitiesOf(crossing).includes(flexibility)
  );
}

function flexibilitiesOf({ line, departure }: Crossing): readonly Flexibility[] {
  if (line.fullFareOnly) return ['F0'];
  return departure.soldOut === 'mini fares' ? ['F1', 'F0'] : ['F2', 'F1', 'F0'];
}

/** The promotional fare first, then the normal ones from the cheapest to the most flexible. */
function ratesOf(accommodation: string, crossing: Crossing, question: Question): Rate[] {
  const isOpenReturn = question.trip === 'vuelta-abierta';
  // A way back at any time is sold at the full fare only.
  const flexibilities = isOpenReturn ? (['F0'] as const) : flexibilitiesOf(crossing);
  const rate = (flexibility: Flexibility, codTarifa: string) =>
    rateOf({ crossing, accommodation, flexibility, codTarifa }, question.party, question);
  const normal = isOpenReturn ? RateCode.opn : RateCode.nor;
  const promotion = question.promotion ?? offerOfTheCrossing(crossing, accommodation);
  return [
    ...(promotion
      ? [{ ...rate(flexibilities[0], promotion.codTarifa), descTarifa: promotion.conditions }]
      : []),
    ...flexibilities.map((flexibility) => rate(flexibility, normal)),
  ];
}
