import { DateUtils } from '../../core/utilities/date-utils';
import type { TripLeg } from '../codes/trip-codes';
import type { Sailing } from '../planning/planning-day';
import type { Reservation } from '../reservation/reservation';
import { isIbizaFormentera } from './routes';
import { hasLeft } from './trip-progress';

/** Days are written day first. The text sorts by time, whatever the time zone. */
const moment = (day: string, hour: string) => `${DateUtils.parseDateAltaFormat(day)} ${hour}`;

/**
 * Whether a crossing can be chosen beside the other leg: the way back may leave in the minute in
 * which the way out arrives, but not before.
 */
export function isInTimeOrder(
  sailing: Pick<Sailing, 'fechaSalida' | 'horaSalida' | 'fechaLlegada' | 'horaLlegada'>,
  leg: TripLeg,
  { ida, vuelta }: Reservation,
  returnDate = vuelta.departureDate,
): boolean {
  if (leg === 'ida') {
    return (
      !vuelta.enableJourney ||
      moment(sailing.fechaLlegada, sailing.horaLlegada) <= moment(returnDate, vuelta.departureHour)
    );
  }
  return (
    !ida.enableJourney ||
    moment(ida.arrivalsDate ?? '', ida.arrivalsHour ?? '') <=
      moment(sailing.fechaSalida, sailing.horaSalida)
  );
}

/** Whether a crossing has left, as the timetable writes its day and hour. */
export const hasSailed = (day: string, hour: string): boolean =>
  hasLeft({ day: DateUtils.parseDateAltaFormat(day) ?? '', hour });

/** How many days apart two dates of the calendar are, each `DD/MM/YYYY` or `YYYY-MM-DD`. */
export function calendarDaysBetween(one: string, other: string): number {
  // As for most crossings of a long list.
  if (one === other) return 0;
  const midnight = (day: string) =>
    Date.parse((day.includes('/') ? DateUtils.parseDateAltaFormat(day) : day) ?? '');
  return Math.abs(midnight(one) - midnight(other)) / 86_400_000;
}

/**
 * The ticket for any hour between Ibiza and Formentera stands in the timetable as a crossing of four
 * minutes. Screens tell how long the way really takes.
 */
export const shownDuration = (duration: string) => (duration === '4 min' ? '30 min' : duration);

/**
 * A ticket for any crossing of its day between Ibiza and Formentera leaves at 23:56 and arrives at
 * midnight, as far as the timetable knows. Nobody should go to the port at that hour.
 */
export const isOpenTicket = (origin: string, destination: string, hour: string): boolean =>
  isIbizaFormentera(origin, destination) && ['23:56', '00:00'].includes(hour);
