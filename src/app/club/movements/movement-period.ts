import { DateUtils } from '../../core/utilities/date-utils';

/** Which movements are asked for. The names are older than the periods: none reaches back further than a year. */
export const MovementPeriod = {
  thisMonth: '1',
  last6: '2',
  last12: '3',
  thisYear: '4',
  allDates: '5',
  personalized: '6',
} as const;
export type MovementPeriod = (typeof MovementPeriod)[keyof typeof MovementPeriod];

const monthsOf: Readonly<Record<string, number | undefined>> = {
  [MovementPeriod.thisMonth]: 1,
  [MovementPeriod.last6]: 6,
};

/** As the club is asked for them. */
export interface Days {
  readonly dateFrom: string;
  readonly dateTo: string;
}

/** "DD/MM/YYYY" */
export const yearAgo = () => DateUtils.moveDay(DateUtils.today(), { years: -1 });

/** From so many months ago to today. */
export function daysOf(period: MovementPeriod): Days {
  const today = DateUtils.today();
  const months = monthsOf[period];
  return daysFrom(months ? DateUtils.moveDay(today, { months: -months }) : yearAgo(), today);
}

/** Both "DD/MM/YYYY". */
export const daysFrom = (first: string, last: string): Days => ({
  dateFrom: DateUtils.parseDateAltaFormat(first)!,
  dateTo: DateUtils.parseDateAltaFormat(last)!,
});
