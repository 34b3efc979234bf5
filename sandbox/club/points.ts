import { isPaid, isSailingCancelled, priceOfTrip, type Booking } from '../bookings/booking.ts';
import { instantOf } from '../calendar.ts';
import { nameOf } from '../fleet/ports.ts';
import { cents } from '../fleet/prices.ts';
import { texts, type Texts } from '../languages.ts';
import { memberByDocument } from '../members/members.ts';
import { refusal } from '../refusal.ts';
import type { World } from '../world.ts';

export interface Movement {
  readonly memberId: number;
  readonly at: Date;
  /** Below zero for points given up. */
  readonly points: number;
  readonly kind: 'PURCHASE' | 'EXCHANGE' | 'OFFER';
  readonly description: Texts;
  readonly offer?: string;
  readonly place?: string;
  readonly ticket?: string;
  /** Promised, but not to be spent before the trip is over. */
  readonly pending?: boolean;
}

export const tripPoints = texts(
  'Puntos viaje',
  'Punts viatge',
  'Trip points',
  'Points voyage',
  'Punti viaggio',
);
const transferred = texts(
  'Transferencia de puntos',
  'Transferència de punts',
  'Points transfer',
  'Transfert de points',
  'Trasferimento di punti',
);

interface Balance {
  readonly available: number;
  readonly pending: number;
  readonly earned: number;
  readonly spent: number;
}

/** The oldest first. */
export function movementsOf(world: World, memberId: number): Movement[] {
  const trips = world.bookings
    // What earlier ones have brought stands among the movements.
    .filter((one) => one.memberId === memberId && earnsPoints(one) && endOf(one) > world.since)
    .map((one) => pointsOfTrip(one, world.now()));
  return [...world.club.movements.filter((one) => one.memberId === memberId), ...trips].sort(
    (one, other) => one.at.getTime() - other.at.getTime(),
  );
}

const earnsPoints = (booking: Booking): boolean =>
  isPaid(booking) &&
  !booking.isCancelled &&
  booking.trip.legs.every(
    (leg) => !leg.ticket.crossing.line.partner && !isSailingCancelled(booking, leg),
  );

/** As many as the checkout has promised. */
function pointsOfTrip(booking: Booking, now: Date): Movement {
  const { trip, locator, memberId } = booking;
  return {
    memberId: memberId!,
    at: endOf(booking),
    points: pointsEarned(priceOfTrip(trip).total),
    kind: 'PURCHASE',
    description: tripPoints,
    place: nameOf(trip.legs[0].ticket.crossing.to, 'es').toUpperCase(),
    ticket: locator,
    pending: endOf(booking) > now,
  };
}

/** When its last ship arrives. */
function endOf({ trip }: Booking): Date {
  const { arrival } = trip.legs.at(-1)!.ticket.crossing;
  return instantOf(arrival.day, arrival.time);
}

export function balanceOf(world: World, memberId: number): Balance {
  const own = movementsOf(world, memberId);
  const sum = (movements: Movement[]) => movements.reduce((total, { points }) => total + points, 0);
  const settled = own.filter(({ pending }) => !pending);
  return {
    available: sum(settled),
    pending: sum(own.filter(({ pending }) => pending)),
    earned: sum(settled.filter(({ points }) => points > 0)),
    spent: -sum(settled.filter(({ points }) => points < 0)),
  };
}

/** One for each euro of the ticket, with what the vehicle costs. */
export function pointsEarned(euros: number): number {
  // The amounts that it is the sum of may miss a whole euro by a hair.
  return Math.max(0, Math.floor(cents(euros)));
}

export interface Level {
  readonly id: 0 | 1 | 2;
  readonly from: number;
  readonly name: Texts;
}

const levels: readonly Level[] = [
  { id: 0, from: 0, name: texts('Básico', 'Bàsic', 'Basic', 'Basique', 'Base') },
  { id: 1, from: 700, name: texts('Premium', 'Premium', 'Premium', 'Premium', 'Premium') },
  {
    id: 2,
    from: 2100,
    name: texts('Exclusivo', 'Exclusiu', 'Exclusive', 'Exclusif', 'Esclusivo'),
  },
];

/** The level follows the points that a member holds; above the highest there is no next one. */
export function levelOf(
  world: World,
  memberId: number,
): { level: Level; next?: Level; missing: number } {
  const { available } = balanceOf(world, memberId);
  const level = levels.filter(({ from }) => from <= available).at(-1) ?? levels[0];
  const next = levels[level.id + 1];
  return { level, next, missing: next ? next.from - available : 0 };
}

export function spendPoints(world: World, movement: Omit<Movement, 'at'>): void {
  if (movement.points > balanceOf(world, movement.memberId).available) {
    throw refusal('409', 'No tienes puntos suficientes');
  }
  world.club.movements.push({ ...movement, points: -movement.points, at: world.now() });
}

export function transferPoints(
  world: World,
  memberId: number,
  receiverDocument: string,
  points: number,
): void {
  const receiver = memberByDocument(world, receiverDocument);
  if (!receiver || receiver.record.memberId === memberId || !(points > 0)) {
    throw refusal('409', 'No cumples las condiciones para transferir puntos');
  }
  const movement = {
    kind: 'PURCHASE',
    description: transferred,
    offer: 'Transfer points',
    place: 'Transfer',
  } as const;
  spendPoints(world, { ...movement, memberId, points });
  world.club.movements.push({
    ...movement,
    memberId: receiver.record.memberId,
    points,
    at: world.now(),
  });
}
