/** A day of the company's calendar, "2026-07-31". Days compare as texts. */
export type Day = string;

const madrid = new Intl.DateTimeFormat('sv-SE', {
  timeZone: 'Europe/Madrid',
  dateStyle: 'short',
  timeStyle: 'medium',
});

/** The day it is in the company's offices, whatever the clock of this machine says. */
export function dayOf(instant: Date): Day {
  return madrid.format(instant).slice(0, 10);
}

/** The time on the wall of the company's offices, "09:05". */
export function timeOf(instant: Date): string {
  return madrid.format(instant).slice(11, 16);
}

/** The instant at which the company's clocks show this day and time. */
export function instantOf(day: Day, time = '00:00'): Date {
  const wanted = Date.parse(`${day}T${time}Z`);
  // The offset of the first guess is wrong only around a change of the clocks.
  const guess = wanted - offsetAt(wanted);
  return new Date(wanted - offsetAt(guess));
}

function offsetAt(instant: number): number {
  return Date.parse(`${madrid.format(instant).replace(' ', 'T')}Z`) - instant;
}

export function addDays(day: Day, days: number): Day {
  const date = new Date(`${day}T00:00:00Z`);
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
