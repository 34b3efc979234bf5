import { RateCode } from '../../src/app/booking/codes/accommodation-codes.ts';
import type { TripType } from '../../src/app/booking/codes/trip-codes.ts';
import type { Rate } from '../../src/app/booking/reservation/rate.ts';
import { isNormalFare } from '../../src/app/booking/rules/fares.ts';
import { getNodeByCode } from '../../src/app/booking/rules/port-nodes.ts';
import { isIbizaFormentera, isInternationalRoute } from '../../src/app/booking/rules/routes.ts';
import { type Day, weekdayOf } from '../calendar.ts';
import { accommodationOf } from './accommodations.ts';
import { extraOf } from './extras.ts';
import { takesPets } from './extras-offer.ts';
import type { Crossing } from './timetable.ts';
import { isTrailer, type Vehicle } from './vehicle.ts';

/** What lowers the price of a new trip for good, but not that of its changes. */
export interface Reductions {
  /** A vehicle shows an authorised parking card. */
  readonly parkingCard: boolean;
  /** Euros that a voucher takes off. */
  readonly voucher: number;
}

/** Who and what travels, as far as the price depends on it. */
export interface Party extends Reductions {
  /** Young people and seniors pay as adults. */
  readonly adults: number;
  readonly minors: number;
  readonly babies: number;
  readonly vehicles: readonly Vehicle[];
  readonly smallPets: number;
  readonly bigPets: number;
  /** `residencia` */
  readonly residence: string;
  /** `codigoBonificacion` */
  readonly benefit: string;
}

export type Flexibility = 'F0' | 'F1' | 'F2';

/** A place on a crossing under the terms of a fare. */
export interface Ticket {
  readonly crossing: Crossing;
  readonly accommodation: string;
  readonly flexibility: Flexibility;
  /** `codTarifa` */
  readonly codTarifa: string;
}

/** Where a ticket stands in its booking. */
export interface Leg {
  readonly trip: TripType;
  readonly returning: boolean;
}

/** What one traveller, vehicle or pet pays on one leg. */
export interface Charge {
  /** "A", "M" and "B" for people, the type of a vehicle, "P" and "G" for pets. */
  readonly type: string;
  readonly fare: number;
  readonly surcharge: number;
}

const PROMOTION = 0.85;
const PARKING_CARD = 0.5;
const RESIDENT_VEHICLE = 0.75;

const flexibilities: Record<Flexibility, number> = { F2: 1, F1: 1.12, F0: 1.25 };

/** Shares of the fare that residents pay, and travellers with a benefit. */
const residents: Record<string, number> = { R: 0.25, F: 0.25, E: 0.5 };
const benefits: Record<string, number> = {
  ...{ 1: 0.8, J: 0.8, M: 0.8, A: 0.8 },
  ...{ 2: 0.64, H: 0.64, 3: 0.5, 5: 0.4, I: 0.4 },
};

/** In cars. */
const vehicles: Record<string, number> = {
  ...{ T0: 0.8, T1: 1, T2: 1.1, T3: 1.1, T4: 1.2, T5: 1.15, T6: 1.25, T7: 1.4, T8: 1.5, T9: 1.55 },
  ...{ F0: 1.2, F1: 1.6, F2: 1.9, X1: 2, M1: 0.5, M0: 0.45, V1: 0.35, B1: 0.1, PE: 0.1 },
  ...{ R1: 0.5, R2: 0.6, R3: 0.9, R4: 1.1 },
};

/** Every amount that the company names is rounded once, here, and added up from then on. */
export const cents = (euros: number) => Math.round(euros * 100 + Number.EPSILON) / 100;

export const sum = (amounts: readonly number[]) =>
  cents(amounts.reduce((total, amount) => total + amount, 0));

/** What everybody and everything on board pays on one leg. */
export function chargesOf(ticket: Ticket, party: Party, leg: Leg): Charge[] {
  const tariff = tariffOf(ticket, party, leg);
  return [
    ...adultCharges(tariff.adult, party, leg),
    ...Array<Charge>(party.minors).fill(tariff.minor),
    ...Array<Charge>(party.babies).fill(tariff.baby),
    ...party.vehicles.map(tariff.vehicle),
    ...Array<Charge>(party.smallPets).fill(tariff.smallPet),
    ...Array<Charge>(party.bigPets).fill(tariff.bigPet),
  ];
}

/** The adults share what a voucher takes off the way out, to the cent. Nobody pays less than nothing. */
function adultCharges(adult: Charge, { adults, voucher }: Party, { returning }: Leg): Charge[] {
  const off = (count: number) => (returning ? 0 : cents((voucher * count) / adults));
  return Array.from({ length: adults }, (_, index) => ({
    ...adult,
    fare: Math.max(0, sum([adult.fare, off(index), -off(index + 1)])),
  }));
}

/** The same as the fare that the booking screens show and send back. */
export function rateOf(ticket: Ticket, party: Party, leg: Leg): Rate {
  const tariff = tariffOf(ticket, party, leg);
  const charges = chargesOf(ticket, party, leg);
  const vehicle = party.vehicles.find((one) => !isTrailer(one));
  const trailer = party.vehicles.find(isTrailer);
  const importeTarifa = sum(charges.map((one) => one.fare));
  const importeCpe = sum(charges.map((one) => one.surcharge));
  const withPets = party.smallPets + party.bigPets > 0;
  const [adult] = charges.filter(({ type }) => type === 'A');
  const isFull = isNormalFare(ticket) && !party.voucher;
  const full = () => rateOf({ ...ticket, codTarifa: RateCode.nor }, { ...party, voucher: 0 }, leg);
  return {
    codFlexibilidad: ticket.flexibility,
    codTarifa: ticket.codTarifa,
    tarifaAdulto: (adult ?? tariff.adult).fare,
    tarifaMenor: tariff.minor.fare,
    tarifaBebe: tariff.baby.fare,
    tarifaVehiculo: vehicle ? tariff.vehicle(vehicle).fare : 0,
    tarifaRemolque: trailer ? tariff.vehicle(trailer).fare : 0,
    ...(withPets && {
      tarifaMascotaPequena: tariff.smallPet.fare,
      tarifaMascotaGrande: tariff.bigPet.fare,
    }),
    cpeAdulto: tariff.adult.surcharge,
    cpeMenor: tariff.minor.surcharge,
    cpeBebe: tariff.baby.surcharge,
    cpeVehiculo: vehicle ? tariff.vehicle(vehicle).surcharge : 0,
    cpeRemolque: trailer ? tariff.vehicle(trailer).surcharge : 0,
    importeTarifa,
    importeCpe,
    importeReserva: sum([importeTarifa, importeCpe]),
    importeComision: 0,
    importeDescuento: isFull ? 0 : sum([full().importeTarifa, -importeTarifa]),
    moneda: 'EUR',
    ...(ticket.crossing.line.partner && { tipoTarifa: 'GEN' }),
  };
}

/** What each kind of traveller, vehicle and pet pays: every price of the company starts here. */
function tariffOf(ticket: Ticket, party: Party, leg: Leg) {
  const { crossing, flexibility } = ticket;
  const { seat, car, surcharge } = crossing.line;
  const free = travelsFree(crossing, party);
  // An open return is paid with the outward leg, since it has no crossing of its own yet.
  const terms = (free ? 0 : flexibilities[flexibility]) * (leg.trip === 'vuelta-abierta' ? 2 : 1);
  // Offers are for people. Vehicles can be changed later, when offers are no longer quoted.
  const offer = isNormalFare(ticket) ? 1 : PROMOTION;
  // A booking pays its surcharge once: the outward fare carries that of both crossings.
  const surcharges = free || leg.returning ? 0 : leg.trip === 'ida' ? 1 : 2;
  const place = onDay(seat * (1 + accommodationOf(ticket.accommodation).supplement), crossing.day);
  const perHead = place * terms * offer * personalDiscount(crossing, party);
  const perCar = onDay(car, crossing.day) * terms * vehicleDiscount(crossing, party);
  const pet = (type: 'P' | 'G') =>
    charge(type, takesPets(crossing.line) ? extraOf(type).price : 0, 0);

  return {
    adult: charge('A', perHead, surcharge.adult * surcharges),
    minor: charge('M', perHead / 2, (surcharge.adult * surcharges) / 2),
    baby: charge('B', 0, 0),
    vehicle: (one: Vehicle) => {
      const size = sizeOf(one, crossing);
      return charge(one.type, perCar * size, surcharge.car * surcharges * size);
    },
    smallPet: pet('P'),
    bigPet: pet('G'),
  };
}

const charge = (type: string, fare: number, surcharge: number): Charge => ({
  type,
  fare: cents(fare),
  surcharge: cents(surcharge),
});

/** Weekends and the summer are dearer; timetable prices end in half euros. */
function onDay(price: number, day: Day): number {
  const weekend = weekdayOf(day) >= 4 ? 1.08 : 1;
  const summer = /-0[78]-/.test(day) ? 1.1 : 1;
  return Math.round(price * weekend * summer * 2) / 2;
}

function personalDiscount({ from, to }: Crossing, { residence, benefit }: Party): number {
  if (isInternationalRoute(from, to)) return 1;
  // Too short a crossing for the youth card and the over-60 discount.
  const hasBenefit = benefit !== 'J' || !isIbizaFormentera(from, to);
  return (residents[residence] ?? 1) * (hasBenefit ? (benefits[benefit] ?? 1) : 1);
}

function vehicleDiscount({ from, to }: Crossing, { residence, parkingCard }: Party): number {
  const isResident = residence in residents && !isInternationalRoute(from, to);
  return (isResident ? RESIDENT_VEHICLE : 1) * (parkingCard ? PARKING_CARD : 1);
}

/** Large families that live on the islands don't pay for crossings between Mallorca and Menorca. */
function travelsFree({ from, to }: Crossing, { residence, benefit }: Party): boolean {
  const between = [getNodeByCode(from), getNodeByCode(to)].every((node) =>
    ['NMA', 'NME'].includes(node),
  );
  return between && residence === 'R' && benefit === '3';
}

/** The partner operator measures whatever has more than two wheels, the company only caravans. */
function sizeOf({ type, metres }: Vehicle, { line }: Crossing): number {
  const size = vehicles[type] ?? 1;
  if (line.partner && size >= 1) return Math.max(1, metres / 5);
  return type === 'X1' ? size * Math.max(1, metres / 7) : size;
}
