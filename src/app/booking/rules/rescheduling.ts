import { currentTime } from '../../core/utilities/current-time';
import { DateUtils } from '../../core/utilities/date-utils';
import { bookedLeg } from '../bookings/booked-leg';
import type { ConsultReservation } from '../bookings/consult-reservation';
import { AccommodationClassMap } from '../codes/accommodation-codes';
import { ChangeOption, type TripLeg } from '../codes/trip-codes';
import type { ReservationLeg } from '../reservation/reservation';
import { calendarDaysBetween } from './trip-times';

/** Why a crossing was rescheduled: it doesn't sail at all. */
export const CANCELLED = '4';
const DAYS_AFTER_NOTICE = 6;
const DAYS_FROM_BOOKED_DATE = 15;
/** This kind of rescheduling lets travellers change to another type of ship. */
const ANY_SHIP = 'MET';

/** The company has cancelled the crossing of a leg, which stands on its day still. */
export function isCancelled(booking: ConsultReservation, leg: TripLeg): boolean {
  const { fechaSalida } = bookedLeg(booking, leg).pasaje.salida;
  return noticesOf(booking.reprogramacion, leg).some(
    (notice) => notice.codigoMotivo === CANCELLED && notice.fechaSalida === fechaSalida,
  );
}

/** What isn't asked of every change. */
interface FreeTerms {
  /** Other accommodation is as free as that of the booked class. */
  readonly isAnyClass?: boolean;
  /** Later notices of the same leg say nothing. */
  readonly isFirstNoticeEnough?: boolean;
}

/**
 * The company itself has moved the trip: for some days after its notice the traveller may have another
 * crossing near the booked one, or another place on it, and pays no fare for it.
 */
export function isAvailableFreeReplanning(
  { accommodation, tipoBuque = '', departureDate }: ReservationLeg,
  leg: TripLeg,
  booked: ConsultReservation,
  { isAnyClass = false, isFirstNoticeEnough = false }: FreeTerms = {},
): boolean {
  const notices = noticesOf(booked.reprogramacion, leg);
  const { acomodacion, buque, salida } = bookedLeg(booked, leg).pasaje;
  const classOf = AccommodationClassMap.accommodationClass;
  const isSameShip = tipoBuque.toLowerCase() === (buque.tipoBuque ?? '').toLowerCase();
  return (
    isRecent(notices) &&
    calendarDaysBetween(salida.fechaSalida, departureDate) <= DAYS_FROM_BOOKED_DATE &&
    (isAnyClass || classOf(acomodacion.codigoAcomodacion) === classOf(accommodation)) &&
    (isSameShip ||
      notices
        .slice(0, isFirstNoticeEnough ? 1 : undefined)
        .every((one) => one.codigoTipoReprogramacion === ANY_SHIP))
  );
}

type Notices = NonNullable<ConsultReservation['reprogramacion']>;

const noticesOf = (notices: Notices = [], leg: TripLeg) =>
  notices.filter(({ esVuelta }) => esVuelta === (leg === 'vuelta'));

function isRecent([first]: Notices): boolean {
  const noticed = DateUtils.toDate(first?.fechaNotificacion);
  return (
    noticed !== null && DateUtils.getDifferenceDays(noticed, currentTime()) <= DAYS_AFTER_NOTICE
  );
}

const shortWays = ['IBZ-FOR', 'FOR-IBZ', 'ALG-CEU', 'CEU-ALG', 'TAN-MEL', 'MEL-TAN'];

/** Another crossing on a short way, near the booked date, is sold at the fare that was paid. */
export function isANotRetarifTravel(
  { originPort, destinationPort, departureDate }: ReservationLeg,
  leg: TripLeg,
  booked: ConsultReservation,
): boolean {
  const { fechaSalida } = bookedLeg(booked, leg).pasaje.salida;
  return (
    shortWays.includes(`${originPort}-${destinationPort}`) &&
    calendarDaysBetween(fechaSalida, departureDate) <= DAYS_FROM_BOOKED_DATE
  );
}

/** Only a change of the crossing itself can be free; adding a way back never is. */
export const isReplanning = (option: ChangeOption | null): boolean =>
  option === ChangeOption.hour || option === ChangeOption.dates || option === ChangeOption.route;
