import type { TripLeg } from '../../booking/codes/trip-codes';
import type { SailingDates } from '../../booking/planning/fechas.service';

interface CalendarDay {
  /** `YYYY-MM-DD` */
  readonly day: string;
  readonly number: number;
  readonly isOffered: boolean;
  /** Served by way of a port nearby. */
  readonly isAlternative: boolean;
}

export interface CalendarMonth {
  /** Its first day. */
  readonly start: string;
  /** Where that day stands in a week from Monday, counted from 0. */
  readonly column: number;
  readonly days: readonly CalendarDay[];
}

/**
 * All months in which the route can be booked, with the days of one leg. The months are the same
 * for both legs, so that nothing moves under the thumb between the two choices.
 */
export function calendarOf(
  dates: SailingDates,
  leg: TripLeg,
  earliest = '',
): readonly CalendarMonth[] {
  const { fechasIda, fechasVuelta, fechasAlternativaIda, fechasAlternativaVuelta } = dates;
  const [usual, others] =
    leg === 'ida' ? [fechasIda, fechasAlternativaIda] : [fechasVuelta, fechasAlternativaVuelta];
  const offered = new Set([...usual, ...others]);
  // Some routes are listed whole in both: there is no usual way then to differ from.
  const alternative = new Set(others.join() === usual.join() ? [] : others);

  const bookable = [
    ...fechasIda,
    ...fechasVuelta,
    ...fechasAlternativaIda,
    ...fechasAlternativaVuelta,
  ].sort();
  return monthsBetween(bookable[0], bookable.at(-1)).map(({ start, column, length }) => ({
    start,
    column,
    days: Array.from({ length }, (_, index) => {
      const day = `${start.slice(0, 8)}${String(index + 1).padStart(2, '0')}`;
      return {
        day,
        number: index + 1,
        isOffered: day >= earliest && offered.has(day),
        isAlternative: alternative.has(day),
      };
    }),
  }));
}

const steps: Readonly<Record<string, number | undefined>> = {
  ArrowLeft: -1,
  ArrowRight: 1,
  ArrowUp: -7,
  ArrowDown: 7,
};

/** Where an arrow key leads from a day: to the next one with a crossing, or to the next such week. */
export function dayByKey(
  days: readonly CalendarDay[],
  from: string | undefined,
  key: string,
): string | undefined {
  const step = steps[key];
  if (!step) return undefined;
  let place = days.findIndex(({ day }) => day === from) + step;
  while (days[place] && !days[place].isOffered) place += step;
  return days[place]?.day;
}

function monthsBetween(first: string | undefined, last: string | undefined) {
  const months: { start: string; column: number; length: number }[] = [];
  if (!first || !last) return months;
  const [year, month] = first.split('-').map(Number);
  for (let index = month - 1; ; index++) {
    const start = new Date(Date.UTC(year, index));
    const text = start.toISOString().slice(0, 10);
    if (text > last) return months;
    const length = new Date(Date.UTC(year, index + 1, 0)).getUTCDate();
    months.push({ start: text, column: (start.getUTCDay() + 6) % 7, length });
  }
}
