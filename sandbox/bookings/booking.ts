import { RateCode } from '../../src/app/booking/codes/accommodation-codes.ts';
import { isContribution } from '../../src/app/booking/codes/extra-codes.ts';
import type { TripType } from '../../src/app/booking/codes/trip-codes.ts';
import type { Day } from '../calendar.ts';
import { priceOf, type BookingPrice } from '../fleet/booking-price.ts';
import { sum, type Party, type Reductions, type Ticket } from '../fleet/prices.ts';
import type { Crossing } from '../fleet/timetable.ts';
import { offerOfTheCrossing } from '../fleet/promotions.ts';
import { isTrailer, type Vehicle } from '../fleet/vehicle.ts';

/** What the company knows of a sold trip. */
export interface Booking {
  readonly locator: string;
  readonly madeOn: Day;
  /** The member who was signed in. Others find it by its locator. */
  readonly memberId: number | null;
  /** Of the agency that sold it; empty for a booking made directly. */
  readonly agency: string;
  trip: BookedTrip;
  /** A change that costs something takes effect when it is paid: until then this is what was asked for. */
  unpaidChange: BookedTrip | null;
  readonly payments: Payment[];
  /** What was paid beyond the price of a cheaper change is not given back. */
  forfeited: number;
  isCancelled: boolean;
  /** It can be changed on a web page only, not in the app. */
  readonly isManagedOnline: boolean;
  /** Code of the club's voucher that made it cheaper, if any. */
  readonly voucher: string;
  /** Gets the notices of the trip by WhatsApp. */
  notifiedPhone: string;
  /** What the company itself moved. */
  reschedulings: readonly Rescheduling[];
  /** The same, once the traveller has chosen another crossing. */
  settledReschedulings: readonly Rescheduling[];
}

/** All that a traveller can change. */
export interface BookedTrip {
  readonly kind: TripType;
  /** The way out, then the way back. */
  readonly legs: readonly BookedLeg[];
  /** The first one holds the booking. */
  readonly travellers: readonly Traveller[];
  readonly contact: Contact;
  /** Trailers too. */
  readonly vehicles: readonly BookedVehicle[];
  /** `residencia` and `codigoBonificacion`, which lower the fares. */
  readonly residence: string;
  readonly benefit: string;
  /** The premium, which stays as it was when the insurance was taken out. */
  readonly insurance: number;
  /** What the company asked for beyond its price list, or less: a parking card or a voucher lowers it for good. */
  readonly supplement: number;
}

export interface BookedLeg {
  readonly ticket: Ticket;
  /** The crossing whose fares were paid, where the traveller was moved to this one for free. */
  readonly paidTicket?: Ticket;
  readonly extras: readonly BookedExtra[];
  /** The places of the travellers in their order, once they have checked in. */
  readonly seats?: readonly Seat[];
}

export interface BookedExtra {
  readonly clase: string;
  readonly units: number;
  /** Registration of the parked vehicle. */
  readonly registration?: string;
}

export interface Seat {
  readonly lounge: string;
  readonly number: string;
}

export interface Traveller {
  /** "A" adult, "M" minor, "B" baby, "J" young, "S" senior. */
  readonly type: string;
  readonly name: string;
  readonly surname1: string;
  readonly surname2: string;
  /** "H", "M" or "O". */
  readonly sex: string;
  readonly nationality: string;
  readonly documentType: string;
  readonly document: string;
  /** Empty where none is known or needed. */
  readonly documentExpiry: Day | '';
  readonly birthday: Day | '';
  readonly municipality: string;
  readonly largeFamilyTitle: string;
  readonly militaryCard: string;
  readonly assistance: string;
  /** Weeks of a pregnancy, or the number of a disability card. */
  readonly assistanceDetail: string;
}

export interface Contact {
  readonly email: string;
  /** "34" */
  readonly prefix: string;
  readonly phone: string;
}

export interface BookedVehicle extends Vehicle {
  readonly make: string;
  readonly model: string;
  readonly height: string;
  readonly registration: string;
}

export interface Payment {
  /** Paying twice with one reference counts once. */
  readonly reference: string;
  readonly amount: number;
  /** As the payment service masks it; empty for a wallet. */
  readonly card: string;
}

export interface Rescheduling {
  readonly returning: boolean;
  readonly kind: 'moved' | 'cancelled';
  /** "MET" lets travellers choose another type of ship. */
  readonly typeCode: string;
  readonly reason: string;
  /** The crossing as it was booked. */
  readonly from: string;
  readonly to: string;
  readonly day: Day;
  readonly time: string;
  readonly noticed: Date;
}

/** What the trip costs, from the one price list that offers and changes are made of. */
export function priceOfTrip(trip: BookedTrip): BookingPrice {
  const { kind, legs, insurance, supplement } = trip;
  const bill = priceOf({
    trip: kind,
    party: partyOf(trip),
    legs: legs.map(({ ticket, paidTicket, extras }) => ({
      ticket: paidTicket ?? ticket,
      extras: extras.filter((one) => !isContribution(one)),
    })),
    insured: false,
  });
  return { ...bill, insurance, total: sum([bill.total, insurance, supplement]) };
}

const noReductions: Reductions = { parkingCard: false, voucher: 0 };

export function partyOf(
  { travellers, vehicles, residence, benefit }: BookedTrip,
  reductions = noReductions,
): Party {
  const count = (types: string) => travellers.filter(({ type }) => types.includes(type)).length;
  return {
    adults: count('AJSO'),
    minors: count('M'),
    babies: count('B'),
    vehicles,
    // Booked pets travel as extras.
    smallPets: 0,
    bigPets: 0,
    residence,
    benefit,
    ...reductions,
  };
}

/** The premium for a trip that is insured today. */
export function premiumOf(trip: BookedTrip, reductions = noReductions): number {
  const { kind, legs } = trip;
  return priceOf({ trip: kind, party: partyOf(trip, reductions), legs, insured: true }).insurance;
}

/**
 * What a parking card or a voucher takes off a new trip, as an amount below 0. Each is shown once: a later
 * change is quoted without it, and costs the difference between normal fares.
 */
export function reductionOf(trip: BookedTrip, reductions: Reductions): number {
  const { kind, legs } = trip;
  const price = (terms: Reductions) =>
    priceOf({ trip: kind, party: partyOf(trip, terms), legs, insured: false }).total;
  return sum([price(reductions), -price(noReductions)]);
}

/** A promotion code is good for its own purchase: whoever joins the booking later pays the normal fare. */
export function surplusOfJoining(trip: BookedTrip, before: readonly Traveller[]): number {
  if (trip.travellers.length <= before.length) return 0;
  const normal = trip.legs.map((leg) => {
    const ticket = leg.paidTicket ?? leg.ticket;
    const offer = offerOfTheCrossing(ticket.crossing, ticket.accommodation);
    const isOnSale = offer?.codTarifa === ticket.codTarifa;
    return { ...leg, paidTicket: isOnSale ? ticket : { ...ticket, codTarifa: RateCode.nor } };
  });
  const costOfOthers = (legs: readonly BookedLeg[]) =>
    priceOfTrip({ ...trip, legs }).total - priceOfTrip({ ...trip, legs, travellers: before }).total;
  return sum([costOfOthers(normal), -costOfOthers(trip.legs)]);
}

/** What is asked for: the price, and what the travellers add to it for cleaner fuel. */
export function amountOf(trip: BookedTrip): number {
  const contributions = trip.legs.flatMap(({ extras }) => extras).filter(isContribution);
  return sum([priceOfTrip(trip).total, ...contributions.map(({ units }) => units)]);
}

export const paidFor = ({ payments }: Booking): number => sum(payments.map(({ amount }) => amount));

/** What is still to be paid for the trip, or for a change of it. */
export const dueFor = (booking: Booking, trip: BookedTrip): number =>
  Math.max(0, sum([amountOf(trip), booking.forfeited, -paidFor(booking)]));

/** The company has cancelled the crossing, and the traveller hasn't chosen another one yet. */
export const isSailingCancelled = ({ reschedulings }: Booking, { ticket }: BookedLeg): boolean =>
  reschedulings.some((one) => isCancelled(one, ticket.crossing));

/** Nobody can buy it any more. */
export const isCancelledFor = (bookings: readonly Booking[], crossing: Crossing): boolean =>
  bookings
    .flatMap((one) => [...one.reschedulings, ...one.settledReschedulings])
    .some((one) => isCancelled(one, crossing));

const isCancelled = (one: Rescheduling, { from, to, day, time }: Crossing) =>
  one.kind === 'cancelled' &&
  [one.from, one.to, one.day, one.time].join() === [from, to, day, time].join();

export const pendingOf = (booking: Booking): number => dueFor(booking, booking.trip);

export const isPaid = (booking: Booking): boolean => pendingOf(booking) === 0;

export const carsOf = ({ vehicles }: BookedTrip): readonly BookedVehicle[] =>
  vehicles.filter((one) => !isTrailer(one));

export const trailerOf = ({ vehicles }: BookedTrip): BookedVehicle | undefined =>
  vehicles.find(isTrailer);

/** Whether a charge is for somebody who travels, and not for a vehicle. */
export const isPerson = (type: string): boolean => ['A', 'M', 'B'].includes(type);
