import { RateCode } from '../../src/app/booking/codes/accommodation-codes.ts';
import { TripType } from '../../src/app/booking/codes/trip-codes.ts';
import { addDays, dayOf, daysAfter, instantOf, type Day } from '../calendar.ts';
import { type Flexibility, sum } from '../fleet/prices.ts';
import { crossingsOn, type Crossing } from '../fleet/timetable.ts';
import {
  amountOf,
  premiumOf,
  type BookedExtra,
  type BookedLeg,
  type BookedTrip,
  type BookedVehicle,
  type Booking,
  type Rescheduling,
  type Traveller,
} from './booking.ts';

/** A booking in few words: what isn't said is a paid seat for Ana and Marc, one way. */
export interface BookingOrder extends Partial<
  Omit<Booking, 'trip' | 'payments'> &
    Omit<BookedTrip, 'kind' | 'legs' | 'travellers' | 'vehicles' | 'insurance'>
> {
  readonly from: string;
  readonly to: string;
  /** Days from today; it sails on the first day from then on. */
  readonly inDays?: number;
  /**
   * Or the crossing nearest to so many hours from now. From Denia to Ibiza it may be six hours off:
   * 18 is always within the last day, when there are boarding passes, and 30 always before it.
   */
  readonly inHours?: number;
  /** "08:00"; else the first crossing with places. */
  readonly time?: string;
  /** Days until the way back, if there is one; "open" leaves them open. */
  readonly backAfter?: number | 'open';
  readonly backTime?: string;
  readonly accommodation?: string;
  /** "F2", or "F02" for both ways; else the cheapest on sale. */
  readonly flexibility?: string;
  readonly fare?: string;
  /** A letter each: "AAM". */
  readonly people?: string;
  /** What somebody of them needs to be different, in their order. */
  readonly travellers?: readonly Partial<Traveller>[];
  /** Types: "T1 R3" is a car with its trailer. */
  readonly vehicles?: string;
  /** Classes, each as often as it is booked: "COMDE COMDE P". */
  readonly extras?: string;
  readonly extrasBack?: string;
  readonly insured?: boolean;
  /** When the company told of another hour for the way out, or of no crossing at all. */
  readonly movedDaysAgo?: number;
  readonly cancelledDaysAgo?: number;
  /** Euros still to be paid; "all" for a booking that nobody has paid yet. */
  readonly pending?: number | 'all';
}

export function sampleBooking(now: Date, order: BookingOrder & { locator: string }): Booking {
  const trip = sampleTrip(now, order);
  const paid = order.pending === 'all' ? 0 : sum([amountOf(trip), -(order.pending ?? 0)]);
  return {
    locator: order.locator,
    madeOn: order.madeOn ?? addDays(trip.legs[0].ticket.crossing.day, -60),
    memberId: order.memberId ?? null,
    agency: order.agency ?? '',
    trip,
    unpaidChange: null,
    payments: paid > 0 ? [{ reference: '', amount: paid, card: '************1111' }] : [],
    forfeited: 0,
    isCancelled: order.isCancelled ?? false,
    isManagedOnline: order.isManagedOnline ?? false,
    voucher: order.voucher ?? '',
    notifiedPhone: order.notifiedPhone ?? '',
    reschedulings: reschedulingsOf(now, order, trip.legs[0].ticket.crossing),
    settledReschedulings: [],
  };
}

function reschedulingsOf(
  now: Date,
  { movedDaysAgo, cancelledDaysAgo, reschedulings }: BookingOrder,
  { from, to, day, time }: Crossing,
): readonly Rescheduling[] {
  const common = { returning: false, from, to, day };
  if (movedDaysAgo !== undefined) {
    const noticed = daysAfter(now, -movedDaysAgo);
    const reason = 'Motivos operativos';
    return [{ ...common, kind: 'moved', typeCode: 'MET', reason, time: '06:30', noticed }];
  }
  if (cancelledDaysAgo !== undefined) {
    const noticed = daysAfter(now, -cancelledDaysAgo);
    const reason = 'Condiciones meteorológicas';
    return [{ ...common, kind: 'cancelled', typeCode: 'MET', reason, time, noticed }];
  }
  return reschedulings ?? [];
}

function sampleTrip(now: Date, order: BookingOrder): BookedTrip {
  const { from, to, backAfter } = order;
  const there =
    order.inHours === undefined
      ? crossingFrom(from, to, addDays(dayOf(now), order.inDays ?? 10), order.time)
      : crossingIn(from, to, now, order.inHours);
  const isOpen = backAfter === 'open';
  const flexibility = order.flexibility ?? (there.line.fullFareOnly || isOpen ? 'F0' : 'F2');
  const leg = (crossing: Crossing, digit: string, extras: string | undefined): BookedLeg => ({
    ticket: {
      crossing,
      accommodation: order.accommodation ?? 'CALMIRA',
      flexibility: `F${digit}` as Flexibility,
      codTarifa: order.fare ?? (isOpen ? RateCode.opn : RateCode.nor),
    },
    extras: extrasOf(extras),
  });
  const legs = [leg(there, flexibility[1], order.extras)];
  if (typeof backAfter === 'number') {
    const back = crossingFrom(there.to, there.from, addDays(there.day, backAfter), order.backTime);
    legs.push(leg(back, flexibility.at(-1)!, order.extrasBack));
  }
  const trip: BookedTrip = {
    kind:
      backAfter === undefined ? TripType.ida : isOpen ? TripType.vueltaAbierta : TripType.idaVuelta,
    legs,
    travellers: [...(order.people ?? 'AA')].map((type, index) => ({
      ...travellerOf(type, index, there.day),
      ...order.travellers?.[index],
    })),
    contact: order.contact ?? { email: 'ana.ferrer@example.com', prefix: '34', phone: '600100001' },
    vehicles: wordsOf(order.vehicles).map(vehicleOf),
    residence: order.residence ?? 'P',
    benefit: order.benefit ?? 'N',
    insurance: 0,
    supplement: order.supplement ?? 0,
  };
  return order.insured ? { ...trip, insurance: premiumOf(trip) } : trip;
}

/** The first crossing from a day on that has places, or that leaves at a certain time. */
function crossingFrom(from: string, to: string, day: Day, time?: string): Crossing {
  for (let later = 0; later < 14; later++) {
    const found = crossingsOn(from, to, addDays(day, later)).find(
      (one) =>
        one.from === from &&
        one.to === to &&
        (time ? one.time === time : !one.departure.soldOut && one.departure.minutes > 4),
    );
    if (found) return found;
  }
  throw new Error(`No crossing from ${from} to ${to} at ${time ?? 'any time'}`);
}

function crossingIn(from: string, to: string, now: Date, hours: number): Crossing {
  const wanted = now.getTime() + hours * 3_600_000;
  const distance = ({ day, time }: Crossing) => Math.abs(instantOf(day, time).getTime() - wanted);
  const today = dayOf(new Date(wanted));
  const around = [-1, 0, 1].flatMap((days) => crossingsOn(from, to, addDays(today, days)));
  return around.sort((one, other) => distance(one) - distance(other))[0];
}

const wordsOf = (text = '') => text.split(' ').filter(Boolean);

function extrasOf(classes?: string): BookedExtra[] {
  const words = wordsOf(classes);
  return [...new Set(words)].map((clase) => ({
    clase,
    units: words.filter((word) => word === clase).length,
    ...(clase === 'PARKD' && { registration: '1234BCD' }),
  }));
}

function vehicleOf(type: string, index: number): BookedVehicle {
  const isRegistered = type !== 'B1' && type !== 'PE';
  return {
    type,
    metres: type === 'X1' ? 7 : 0,
    ...(makes[type] ?? { make: '', model: '' }),
    height: /T[246]/.test(type) ? 'S' : /T[789]/.test(type) ? 'Y' : '',
    registration: isRegistered ? `${1234 + index * 1111}${type[0] === 'R' ? 'RRR' : 'BCD'}` : '',
  };
}

const makes: Record<string, { make: string; model: string } | undefined> = {
  T1: { make: 'SEAT', model: 'IBIZA' },
  T2: { make: 'VOLKSWAGEN', model: 'GOLF' },
  T7: { make: 'VOLKSWAGEN', model: 'TRANSPORTER' },
  R1: { make: 'COMANCHE', model: '' },
  R3: { make: 'COMANCHE', model: '' },
};

const people: readonly Partial<Traveller>[] = [
  { name: 'ANA', surname1: 'FERRER', surname2: 'SOLER', sex: 'M', document: '12345678Z' },
  { name: 'MARC', surname1: 'FERRER', surname2: 'SOLER', sex: 'H', document: '87654321X' },
  { name: 'JOANA', surname1: 'FERRER', surname2: 'PONS', sex: 'M', document: '23456789D' },
  { name: 'BIEL', surname1: 'FERRER', surname2: 'PONS', sex: 'H', document: '34567890V' },
];

const ages: Record<string, number> = { A: 37, J: 22, S: 68, M: 8, B: 1 };

function travellerOf(type: string, index: number, departure: Day): Traveller {
  const born = Number(departure.slice(0, 4)) - (ages[type] ?? 37) - 1;
  return {
    type,
    name: `PASAJERO ${index + 1}`,
    surname1: 'FERRER',
    surname2: '',
    sex: 'M',
    nationality: 'ES',
    documentType: 'D',
    document: '',
    documentExpiry: addDays(departure, 700),
    birthday: `${born}-03-07`,
    municipality: '',
    largeFamilyTitle: '',
    militaryCard: '',
    assistance: '',
    assistanceDetail: '',
    ...people[index],
  };
}
