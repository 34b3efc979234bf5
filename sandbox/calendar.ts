export { dayOf, instantOf, timeOf } from '../src/app/core/utilities/company-time.ts';

/** A day of the company's calendar, "2026-07-31". Days compare as texts. */
export type Day = string;

/** From 0 for a Monday to 6 for a Sunday. */
export function weekdayOf(day: Day): number {
  return (new Date(day).getUTCDay() + 6) % 7;
}

/** "07:30" for 450 minutes after midnight. */
export function timeText(minutes: number): string {
  const [hour, minute] = [Math.floor(minutes / 60), minutes % 60];
  return [hour, minute].map((part) => String(part).padStart(2, '0')).join(':');
}

export function daysAfter(instant: Date, days: number): Date {
  return new Date(instant.getTime() + days * 86_400_000);
}

export function addDays(day: Day, days: number): Day {
  const date = new Date(day);
  date.setUTCDate(date.getUTCDate() + days);
  return date.toISOString().slice(0, 10);
}

/** "2026-07-31" as most of the booking API writes it: "31/07/2026". */
export function dayFirst(day: Day): string {
  return day.split('-').reverse().join('/');
}

/** "31/07/2026" back as a day of the calendar. */
export function dayFrom(text: string): Day {
  return text.split('/').reverse().join('-');
}
