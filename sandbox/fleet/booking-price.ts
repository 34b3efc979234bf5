import type { TripType } from '../../src/app/booking/codes/trip-codes.ts';
import { extraOf } from './extras.ts';
import { cents, chargesOf, sum, type Charge, type Party, type Ticket } from './prices.ts';

/** A booking as far as its price depends on it. Booked pets are extras, not part of the party. */
interface PricedBooking {
  readonly trip: TripType;
  readonly party: Party;
  /** The outward leg, then the return. */
  readonly legs: readonly BookedLeg[];
  readonly insured: boolean;
}

export interface BookedLeg {
  readonly ticket: Ticket;
  readonly extras: readonly { readonly clase: string; readonly units: number }[];
}

export interface BookingPrice {
  readonly legs: readonly LegPrice[];
  readonly surcharge: number;
  readonly insurance: number;
  readonly total: number;
}

export interface LegPrice {
  /** One for each traveller and vehicle. */
  readonly charges: readonly Charge[];
  readonly extras: readonly {
    readonly clase: string;
    readonly units: number;
    readonly price: number;
  }[];
  /** Without the surcharge, which belongs to the whole booking. */
  readonly total: number;
}

const INSURANCE_SHARE = 0.0387;

/** The whole bill, which the timetable's fares and the extras on offer add up to. */
export function priceOf({ trip, party, legs, insured }: PricedBooking): BookingPrice {
  const priced = legs.map(({ ticket, extras }, index): LegPrice => {
    const charges = chargesOf(ticket, party, { trip, returning: index > 0 });
    const lines = extras.map((one) => ({ ...one, price: extraOf(one.clase).price }));
    return { charges, extras: lines, total: sum([fares(charges), ...lines.map(amount)]) };
  });
  const charges = priced.flatMap((leg) => leg.charges);
  const surcharge = sum(charges.map((one) => one.surcharge));
  const insurance = insured ? cents((fares(charges) + surcharge) * INSURANCE_SHARE) : 0;
  return {
    legs: priced,
    surcharge,
    insurance,
    total: sum([...priced.map((leg) => leg.total), surcharge, insurance]),
  };
}

const fares = (charges: readonly Charge[]) => sum(charges.map((one) => one.fare));
const amount = ({ units, price }: { units: number; price: number }) => units * price;
