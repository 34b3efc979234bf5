// Free of imports: the sandbox keeps the same calendar.

const HOUR = 3_600_000;

/**
 * How far the clocks in the company's offices in Spain are ahead of those in Greenwich: an hour, and two in the summer
 * time of the European Union. Its first question to the browser about a time zone would cost a slow phone 50 ms.
 */
function offsetAt(instant: number): number {
  const year = new Date(instant).getUTCFullYear();
  const [march, october] = [2, 9].map((month) => lastSunday(year, month));
  return march <= instant && instant < october ? 2 * HOUR : HOUR;
}

/** The moment at which the clocks change everywhere in the Union, of a month with 31 days. */
function lastSunday(year: number, month: number): number {
  const end = new Date(Date.UTC(year, month, 31, 1));
  return end.getTime() - end.getUTCDay() * 24 * HOUR;
}

/** "2026-07-31T07:30:00.000Z", though it isn't Greenwich's time. */
function clocksAt(instant: Date): string {
  const time = instant.getTime();
  return new Date(time + offsetAt(time)).toISOString();
}

/** The day it is in the company's offices, "2026-07-31", wherever the phone is. */
export function dayOf(instant: Date): string {
  return clocksAt(instant).slice(0, 10);
}

/** What the company's clocks show, "07:30". */
export function timeOf(instant: Date): string {
  return clocksAt(instant).slice(11, 16);
}

/** The instant at which the company's clocks show this day and time. */
export function instantOf(day: string, time = '00:00'): Date {
  const wanted = Date.parse(`${day}T${time}Z`);
  // The offset of the first guess is wrong only around a change of the clocks.
  const guess = wanted - offsetAt(wanted);
  return new Date(wanted - offsetAt(guess));
}
