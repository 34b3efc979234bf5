import { militaryBenefits } from '../../src/app/booking/codes/benefit-codes.ts';
import { addDays, instantOf } from '../calendar.ts';
import { chance } from '../chance.ts';
import { seatClasses, extraOf, type SeatPlace } from '../fleet/extras.ts';
import { accommodationOf } from '../fleet/accommodations.ts';
import type { Crossing } from '../fleet/timetable.ts';
import type { World } from '../world.ts';
import { isPaid, isSailingCancelled, type BookedLeg, type Booking, type Seat } from './booking.ts';

/** Online check-in opens three days before a crossing and closes a day before. */
const OPENS = -3;
const CLOSES = -1;

/** Short crossings and those of the partner operator have none: who has paid can board. */
const hasCheckIn = ({ line, departure }: Crossing) => !line.partner && departure.minutes >= 90;

/** Why nobody of a booking gets a boarding pass in the app. */
export function passesRefusedFor(booking: Booking): string {
  if (booking.isCancelled) return 'La reserva está anulada';
  if (booking.trip.legs.every((leg) => isSailingCancelled(booking, leg))) {
    return 'La salida está cancelada';
  }
  if (!isPaid(booking)) return 'La reserva está pendiente de pago';
  // Army and police have their discount checked at the ticket office, and get their passes there.
  if (militaryBenefits.includes(booking.trip.benefit)) {
    return 'Debe validar su bonificación en la taquilla del puerto';
  }
  return '';
}

interface LegCheckIn {
  /** It can be done, now or later, or it was. */
  readonly isPossible: boolean;
  /** Its hours are on, also for who has done it. */
  readonly isOpen: boolean;
  readonly isDone: boolean;
  readonly isToBeDone: boolean;
}

export function checkInOf(world: World, booking: Booking, leg: BookedLeg): LegCheckIn {
  const { crossing } = leg.ticket;
  const isAfter = (days: number) =>
    world.now() >= instantOf(addDays(crossing.day, days), crossing.time);
  const isDone = !!leg.seats;
  const isSailing = !passesRefusedFor(booking) && !isSailingCancelled(booking, leg);
  const isAhead = isSailing && hasCheckIn(crossing) && !isAfter(CLOSES);
  const isOpen = isAhead && isAfter(OPENS);
  return { isDone, isPossible: isDone || isAhead, isOpen, isToBeDone: isOpen && !isDone };
}

/** Where everybody sits, once it is known: whoever didn't check in gets a place when it closes. */
export function seatsOf(world: World, booking: Booking, leg: BookedLeg): readonly Seat[] {
  if (passesRefusedFor(booking) || isSailingCancelled(booking, leg)) return [];
  if (leg.ticket.crossing.line.partner) return [];
  const { isDone, isPossible } = checkInOf(world, booking, leg);
  if (isDone) return leg.seats ?? [];
  return isPossible ? [] : assignedSeats(world, booking, leg);
}

/** A lounge of eight rows with a window on either side; the fifth row has tables. */
const rows = [1, 2, 3, 4, 5, 6, 7, 8];
const columns = [...'ABCDEF'];

export interface PlannedSeat {
  readonly number: string;
  readonly place: SeatPlace;
  readonly price: number;
  readonly isTaken: boolean;
}

/** Nothing for a cabin, where nobody chooses a bunk. */
export function seatPlan(world: World, booking: Booking, leg: BookedLeg): PlannedSeat[] {
  const classes = seatClasses[leg.ticket.accommodation];
  if (!classes) return [];
  return rows.flatMap((row) =>
    columns.map((column) => {
      const number = `${row}${column}`;
      const wanted = placeAt(row, column);
      const place = classes[wanted] ? wanted : 'basic';
      const price = extraOf(classes[place]!).price;
      return { number, place, price, isTaken: isTaken(world, booking, leg, number) };
    }),
  );
}

function placeAt(row: number, column: string): SeatPlace {
  if (row === 1) return 'first_row';
  if (column === 'A' || column === 'F') return 'side';
  return row === 5 ? 'table' : 'basic';
}

function isTaken(world: World, booking: Booking, leg: BookedLeg, number: string): boolean {
  const key = keyOf(leg);
  const ofOthers = world.bookings
    .filter((other) => other !== booking && !other.isCancelled)
    .flatMap(({ trip }) => trip.legs)
    .filter((other) => keyOf(other) === key)
    .flatMap(({ seats }) => seats ?? []);
  if (ofOthers.some((seat) => seat.number === number)) return true;
  // Travellers whom this memory doesn't know have a third of the ship.
  return chance(`${key} ${number}`)() < 1 / 3;
}

/** Somebody else always takes it between the choice and the booking. */
const SNATCHED_SEAT = '8F';

/** Whether the places that travellers chose on a leg can still be had. */
export function areFree(
  world: World,
  booking: Booking,
  leg: BookedLeg,
  numbers: readonly string[],
): boolean {
  return numbers.every(
    (number) => number !== SNATCHED_SEAT && !isTaken(world, booking, leg, number),
  );
}

const keyOf = ({ ticket: { crossing, accommodation } }: BookedLeg) =>
  [crossing.from, crossing.to, crossing.day, crossing.time, accommodation].join();

/** Anywhere in the lounge. */
export const lobbySeats = ({ trip }: Booking, { ticket }: BookedLeg): Seat[] =>
  trip.travellers.map(() => ({
    lounge: accommodationOf(ticket.accommodation).name,
    number: 'LOBBY',
  }));

/** Without a choice: the first free places, or bunks of one cabin. */
export function assignedSeats(world: World, booking: Booking, leg: BookedLeg): Seat[] {
  const { name, kind } = accommodationOf(leg.ticket.accommodation);
  const free = seatPlan(world, booking, leg).filter(
    (seat) => !seat.isTaken && seat.number !== SNATCHED_SEAT,
  );
  return booking.trip.travellers.map((_, index) => ({
    lounge: name,
    number: free[index]?.number ?? `${kind === 'cabin' ? '6012' : 'S'}-${index + 1}`,
  }));
}
