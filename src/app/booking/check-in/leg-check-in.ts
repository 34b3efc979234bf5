import { instantOf } from '../../core/utilities/company-time';
import { currentTime } from '../../core/utilities/current-time';
import { DateUtils } from '../../core/utilities/date-utils';
import { bookedLeg } from '../bookings/booked-leg';
import type { ConsultReservation } from '../bookings/consult-reservation';
import type { TripLeg } from '../codes/trip-codes';
import { getPortDescription } from '../rules/port-names';
import { isLegOver } from '../rules/trip-progress';
import type { CheckinRoute, CheckinStatus } from './check-in';

const HOUR = 3_600_000;
const MINUTE = 60_000;
/** Online check-in ends so many hours before departure. */
const CLOSES = 24;
/** And begins so many days before it, at the same hour. */
const OPENS = 3;

/** How far the online check-in of one leg is. */
interface LegCheckin {
  /** None for a way back that there is not. */
  readonly route: CheckinRoute | null;
  readonly isValid: boolean;
  readonly isAvailable: boolean;
  readonly isCompleted: boolean;
}

export function legCheckin(status: CheckinStatus, leg: TripLeg): LegCheckin {
  return leg === 'ida'
    ? {
        route: status.idaRoute,
        isValid: status.checkinTripValidIda,
        isAvailable: status.checkinTripAvailableIda,
        isCompleted: status.checkinCompletedIda,
      }
    : {
        route: status.hasReturn ? status.vtaRoute : null,
        isValid: status.checkinTripValidVta,
        isAvailable: status.checkinTripAvailableVta,
        isCompleted: status.checkinCompletedVta,
      };
}

/** The way out as its booking tells it, for an answer that names none. */
export function bookedRoute(
  booking: ConsultReservation,
  translate: (key: string) => string,
): CheckinRoute {
  const { ruta, salida, acomodacion } = bookedLeg(booking, 'ida').pasaje;
  return {
    departure: getPortDescription(ruta.origen, translate),
    destination: getPortDescription(ruta.destino, translate),
    date: DateUtils.toFormat(salida.fechaSalida, 'DD MMM YYYY', 'es') ?? '',
    time: `${DateUtils.formatHourFromString(salida.horaSalida) ?? ''}h`,
    type: acomodacion.textoAcomodacion,
  };
}

/** It can be done now. */
export const isToCheckIn = ({ route, isAvailable, isCompleted }: LegCheckin): boolean =>
  Boolean(route) && isAvailable && !isCompleted;

/** What its button says that checks in all that can be now; nothing when there is none. */
export function checkinAction(status: CheckinStatus): string | undefined {
  const isThere = isToCheckIn(legCheckin(status, 'ida'));
  const isBack = isToCheckIn(legCheckin(status, 'vuelta'));
  if (isThere) return isBack ? 'CHECKIN.GO_RETURN_TRIP_CHECKIN' : 'CHECKIN.GO_TRIP_CHECKIN';
  return isBack ? 'CHECKIN.RETURN_TRIP_CHECKIN' : undefined;
}

/** What is left to do: check in within this time ("6 h 5 min"), show the boarding pass, or nothing. */
export function remainingCheckinTime(
  { date, time }: CheckinRoute,
  isCompleted: boolean,
  now = currentTime(),
): { readonly closesIn?: string; readonly canBoard: boolean } {
  const day = DateUtils.formatCheckInDate(date, 'YYYY-MM-DD') ?? '';
  const hour = hourOf(time);
  if (isCompleted) return { canBoard: !isLegOver({ day, hour }, now) };
  const toClose = instantOf(day, hour).getTime() - now.getTime() - CLOSES * HOUR;
  if (!(toClose >= 0)) return { canBoard: false };
  const minutes = Math.floor((toClose % HOUR) / MINUTE);
  const left = DateUtils.formatDurationFromString(Math.floor(toClose / HOUR), minutes);
  return { closesIn: left || '0 min', canBoard: false };
}

/** When the company's clocks show the hour of departure for the third time before it. */
export function startOfCheckin({ date, time }: CheckinRoute, language?: string) {
  const day = DateUtils.formatCheckInDate(date, 'DD/MM/YYYY') ?? '';
  const opening = DateUtils.moveDay(day, { days: -OPENS });
  return {
    date: DateUtils.formatToFormat(opening, 'DD/MM/YYYY', 'DD MMM YYYY', language) ?? '',
    time: hourOf(time),
  };
}

/** "9:30h" becomes "09:30". */
function hourOf(time: string): string {
  const [hours = '', minutes = ''] = time.match(/\d+/g) ?? [];
  return `${hours.padStart(2, '0')}:${minutes.padStart(2, '0')}`;
}
