import { DateUtils } from '../../core/utilities/date-utils';
import { bookedLeg } from '../bookings/booked-leg';
import type { ConsultReservation } from '../bookings/consult-reservation';
import { AccommodationClassMap } from '../codes/accommodation-codes';
import { ChangeOption, type TripLeg } from '../codes/trip-codes';
import type { Reservation } from '../reservation/reservation';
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

/**
 * The company itself has moved the trip: for some days after its notice the traveller may move the
 * leg to another crossing near the booked one and pays no fare for it.
 */
export function isAvailableFreeReplanning(
  { reprogramacion = [], ...reservation }: Reservation,
  leg: TripLeg,
  booked: ConsultReservation,
): boolean {
  const notices = noticesOf(reprogramacion, leg);

  const { accommodation, tipoBuque = '', departureDate } = reservation[leg];
  const { acomodacion, buque, salida } = bookedLeg(booked, leg).pasaje;
  const classOf = AccommodationClassMap.accommodationClass;
  const isSameShip = tipoBuque.toLowerCase() === (buque.tipoBuque ?? '').toLowerCase();
  return (
    isRecent(notices) &&
    calendarDaysBetween(salida.fechaSalida, departureDate) <= DAYS_FROM_BOOKED_DATE &&
    classOf(acomodacion.codigoAcomodacion) === classOf(accommodation) &&
    (isSameShip || notices.every((one) => one.codigoTipoReprogramacion === ANY_SHIP))
  );
}

/** On a crossing that the company has moved, others of the same class cost no more than the booked one. */
export function isAvailableFreeReplanningBySelection(
  accommodation: string,
  leg: TripLeg,
  booked: ConsultReservation,
): boolean {
  const { codigoAcomodacion } = bookedLeg(booked, leg).pasaje.acomodacion;
  const classOf = AccommodationClassMap.accommodationClass;
  return (
    isRecent(noticesOf(booked.reprogramacion, leg)) &&
    codigoAcomodacion !== accommodation &&
    classOf(codigoAcomodacion) === classOf(accommodation)
  );
}

type Notices = NonNullable<Reservation['reprogramacion']>;

const noticesOf = (notices: Notices = [], leg: TripLeg) =>
  notices.filter(({ esVuelta }) => esVuelta === (leg === 'vuelta'));

function isRecent([first]: Notices): boolean {
  const noticed = DateUtils.toDate(first?.fechaNotificacion);
  return noticed !== null && DateUtils.getDifferenceDays(noticed, new Date()) <= DAYS_AFTER_NOTICE;
}

const shortWays = ['IBZ-FOR', 'FOR-IBZ', 'ALG-CEU', 'CEU-ALG', 'TAN-MEL', 'MEL-TAN'];

/** Another crossing on a short way, near the booked date, is sold at the fare that was paid. */
export function isANotRetarifTravel(
  reservation: Reservation,
  leg: TripLeg,
  booked: ConsultReservation,
): boolean {
  const { originPort, destinationPort, departureDate } = reservation[leg];
  const { fechaSalida } = bookedLeg(booked, leg).pasaje.salida;
  return (
    shortWays.includes(`${originPort}-${destinationPort}`) &&
    calendarDaysBetween(fechaSalida, departureDate) <= DAYS_FROM_BOOKED_DATE
  );
}

/** Only a change of the crossing itself can be free; adding a way back never is. */
export const isReplanning = (option: ChangeOption | null): boolean =>
  option === ChangeOption.hour || option === ChangeOption.dates || option === ChangeOption.route;
