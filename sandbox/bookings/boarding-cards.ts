import type { World } from '../world.ts';
import { carsOf, trailerOf, type BookedLeg, type BookedTrip, type Booking } from './booking.ts';
import { seatsOf } from './check-in.ts';

/** Lets a traveller, a vehicle or a trailer on board of one crossing. */
export interface BoardingCard {
  readonly number: string;
  /** What the scanner at the quay reads. Lists of cards are joined by commas: it has none. */
  readonly code: string;
  readonly holder: string;
  readonly leg: BookedLeg;
  readonly seat: string;
}

export interface LegCards {
  readonly travellers: readonly BoardingCard[];
  readonly cars: readonly BoardingCard[];
  readonly trailers: readonly BoardingCard[];
}

/** The cards of a leg; there are none before it is checked in, if it has to be. */
export function cardsOf(world: World, booking: Booking, leg: BookedLeg): LegCards {
  const { locator, trip } = booking;
  const seats = seatsOf(world, booking, leg);
  if (!seats.length) return { travellers: [], cars: [], trailers: [] };

  const { crossing } = leg.ticket;
  const way = trip.legs.indexOf(leg) ? 'V' : 'I';
  const card = (mark: string, holder: string, seat = ''): BoardingCard => {
    const number = `${locator}${way}${mark}`;
    const journey = `${crossing.from}${crossing.to}`;
    const code = ['M1', number, holder, journey, crossing.day, crossing.time, seat].join('/');
    return { number, code: code.replaceAll(',', ' '), holder, leg, seat };
  };
  const trailer = trailerOf(trip);
  return {
    travellers: trip.travellers.map((one, index) =>
      card(`P${index + 1}`, [one.name, one.surname1].join(' '), seats[index]?.number),
    ),
    cars: carsOf(trip).map((one, index) => card(`V${index + 1}`, one.registration)),
    trailers: trailer ? [card('R1', trailer.registration)] : [],
  };
}

export const legsNamed = ({ legs }: BookedTrip, travelType: string): readonly BookedLeg[] =>
  legs.filter((_, index) => travelType.includes(index ? 'VUELTA' : 'IDA'));

export function allCards({ travellers, cars, trailers }: LegCards): readonly BoardingCard[] {
  return [...travellers, ...cars, ...trailers];
}

export function findCard(world: World, number: string): BoardingCard | undefined {
  return world.bookings
    .filter(({ locator }) => number.startsWith(locator))
    .flatMap((booking) => booking.trip.legs.map((leg) => cardsOf(world, booking, leg)))
    .flatMap(allCards)
    .find((card) => card.number === number);
}
