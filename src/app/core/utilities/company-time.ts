// Free of imports: the sandbox keeps the same calendar.

/** Costs a slow phone 50 ms, so it isn't made before a date is asked for. */
let madrid: Intl.DateTimeFormat | undefined;

/** "2026-07-31 07:30:00" */
function clocksAt(instant: Date | number): string {
  madrid ??= new Intl.DateTimeFormat('sv-SE', {
    timeZone: 'Europe/Madrid',
    dateStyle: 'short',
    timeStyle: 'medium',
  });
  return madrid.format(instant);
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

function offsetAt(instant: number): number {
  return Date.parse(`${clocksAt(instant).replace(' ', 'T')}Z`) - instant;
}
