import type { TripOutline } from '../../booking/bookings/trip-outline';
import { isTripOver } from '../../booking/rules/trip-progress';
import { DateUtils } from '../../core/utilities/date-utils';

export interface MonthOfTrips {
  /** `YYYY-MM` */
  readonly month: string;
  readonly trips: readonly TripOutline[];
}

/** The trips that are over by the month in which each began, in the order of the answer. */
export function byMonth(trips: readonly TripOutline[]): readonly MonthOfTrips[] {
  const months = new Map<string, TripOutline[]>();
  for (const outline of trips.filter((trip) => isTripOver(trip))) {
    const month = outline.departure.day.slice(0, 7);
    // An open return that nobody used was no way back.
    const trip = { ...outline, isTwoWay: !!outline.wayBack };
    months.set(month, [...(months.get(month) ?? []), trip]);
  }
  return [...months].map(([month, trips]) => ({ month, trips }));
}

/** The days of a year, or of one of its months ("01" to "12"), as far as they are over. */
export function periodOf(year: string, month: string | null, today: string) {
  const lastDay = new Date(Number(year), Number(month ?? 12), 0).getDate();
  const end = `${lastDay}/${month ?? 12}/${year}`;
  const isOver = sortable(end) < sortable(today);
  return {
    fechaInicio: `01/${month ?? '01'}/${year}`,
    fechaFin: isOver ? end : DateUtils.moveDay(today, { days: -1 }),
  };
}

/** Older than any booking that the company can know. */
const FIRST_DAY = '01/01/1990';

/** All days that are over. */
export const everBefore = (today: string) => ({
  fechaInicio: FIRST_DAY,
  fechaFin: DateUtils.moveDay(today, { days: -1 }),
});

const sortable = (day: string) => DateUtils.parseDateAltaFormat(day) ?? '';
