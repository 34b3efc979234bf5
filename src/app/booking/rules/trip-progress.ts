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
  /** By the company. Nor does a list tell that. */
  readonly isCancelled?: boolean;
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

/** Ships are late: so many hours after its planned arrival one may still be at the quay. */
const MOST_LATE = 12;
/** Hours after its departure, where its arrival isn't known. The longest crossing takes 36. */
const LONGEST = 48;
/** So many hours before a ship leaves its travellers think of no earlier one. */
const AT_HAND = 3;

/** What the company's clocks show so many hours from now, "2027-01-02 23:30": it sorts by time. */
function clocks(now: Date, hours = 0): string {
  const then = new Date(now.getTime() + hours * HOUR);
  return `${dayOf(then)} ${timeOf(then)}`;
}

const moment = ({ day, hour }: { readonly day: string; readonly hour: string }) => `${day} ${hour}`;

/** Nobody can buy it any more, nor anything for it. */
export const hasLeft = ({ day, hour }: CrossingTimes, now = currentTime()): boolean =>
  hour ? clocks(now) >= `${day} ${hour}` : dayOf(now) > day;

/** Nobody boards it any more, however late it is. */
export function isLegOver(crossing: CrossingTimes, now = currentTime()): boolean {
  const { day, hour, arrival } = crossing;
  if (arrival) return clocks(now, -MOST_LATE) >= moment(arrival);
  return hour ? clocks(now, -LONGEST) >= moment(crossing) : dayOf(now) > day;
}

/** As planned. */
function hasArrived(crossing: CrossingTimes, now: Date): boolean {
  const { arrival, isCancelled } = crossing;
  if (isCancelled) return true;
  return arrival ? clocks(now) >= moment(arrival) : hasLeft(crossing, now);
}

/** Sorts crossings that aren't over. One that should have arrived gives way to the next one at hand. */
function byTurn(one: CrossingTimes, other: CrossingTimes, now: Date): number {
  const order = moment(one).localeCompare(moment(other));
  const [earlier, later] = order < 0 ? [one, other] : [other, one];
  const givesWay = hasArrived(earlier, now) && clocks(now, AT_HAND) >= moment(later);
  return givesWay ? -order : order;
}

/** What its travellers board next, or are on. None when all crossings that have a day are over. */
export const nextCrossing = (
  { departure, wayBack }: TripTimes,
  now = currentTime(),
): CrossingTimes | undefined =>
  [departure, wayBack]
    .filter((one) => one !== null)
    .filter((one) => !isLegOver(one, now))
    .sort((one, other) => byTurn(one, other, now))
    .at(0);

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
export function byNextCrossing(one: TripTimes, other: TripTimes, now = currentTime()): number {
  const [next, otherNext] = [nextCrossing(one, now), nextCrossing(other, now)];
  if (!next || !otherNext) return Number(!next) - Number(!otherNext);
  return byTurn(next, otherNext, now);
}
