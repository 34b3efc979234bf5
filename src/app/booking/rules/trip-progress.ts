import { dayOf, timeOf } from '../../core/utilities/company-time';
import { currentTime } from '../../core/utilities/current-time';

/** When a crossing takes place, by the company's clocks. */
export interface CrossingTimes {
  /** `YYYY-MM-DD` */
  readonly day: string;
  /** `HH:mm`; empty where any departure of the day will do, and where there is none. */
  readonly hour: string;
  /** A list of bookings doesn't tell. */
  readonly arrival?: { readonly day: string; readonly hour: string };
}

export interface TripTimes {
  readonly departure: CrossingTimes;
  /** Null without a way back, and while its day is open. */
  readonly wayBack: CrossingTimes | null;
}

interface BookedTimes extends TripTimes {
  readonly isTwoWay: boolean;
  readonly isPaid: boolean;
}

const HOUR = 3_600_000;

/** What the company's clocks showed so many hours ago, "2027-01-02 23:30": it sorts by time. */
function clocks(now: Date, hoursAgo = 0): string {
  const then = new Date(now.getTime() - hoursAgo * HOUR);
  return `${dayOf(then)} ${timeOf(then)}`;
}

/** Nobody can buy it any more, nor anything for it. */
export const hasLeft = ({ day, hour }: CrossingTimes, now = currentTime()): boolean =>
  hour ? clocks(now) >= `${day} ${hour}` : dayOf(now) > day;

/** Some time after its arrival: a late ship is still boarded. */
export function isLegOver({ day, hour, arrival }: CrossingTimes, now = currentTime()): boolean {
  if (arrival) return clocks(now, 3) >= `${arrival.day} ${arrival.hour}`;
  return hour ? clocks(now, 24) >= `${day} ${hour}` : dayOf(now) > day;
}

/** What its travellers board next, or are on. None when all crossings that have a day are over. */
export const nextCrossing = (
  { departure, wayBack }: TripTimes,
  now = currentTime(),
): CrossingTimes | undefined =>
  [departure, wayBack].find((one) => one !== null && !isLegOver(one, now)) ?? undefined;

/** With its last leg, or when nobody can use its open return any more. */
export function isTripOver(trip: BookedTimes, now = currentTime()): boolean {
  const { departure, wayBack, isTwoWay, isPaid } = trip;
  // Nobody travels back with it who wasn't let on board on the way out.
  if (!isPaid) return dayOf(now) > departure.day;
  if (isTwoWay && !wayBack) return dayOf(now) > yearAfter(departure.day);
  return !nextCrossing(trip, now);
}

const yearAfter = (day: string) => `${Number(day.slice(0, 4)) + 1}${day.slice(4)}`;

/** Sorts trips by what comes next. Open returns, which have no day, come last. */
export const byNextCrossing = (one: TripTimes, other: TripTimes): number =>
  nextDeparture(one).localeCompare(nextDeparture(other));

function nextDeparture(trip: TripTimes): string {
  const next = nextCrossing(trip);
  return next ? `${next.day} ${next.hour}` : '9999';
}
