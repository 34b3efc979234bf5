import { DateUtils } from '../../core/utilities/date-utils';
import type { ConsultReservation } from '../bookings/consult-reservation';
import { GroupFareCode } from '../codes/booking-codes';
import { isPartnerTrip } from './routes';

/** Sold by an agency, which also changes it and takes its money. */
export const isAgencyBooking = ({ identidad }: ConsultReservation): boolean =>
  Boolean(identidad.agencia);

export const isGroupBooking = ({ condiciones }: ConsultReservation): boolean =>
  GroupFareCode.includes(condiciones.tarifa.codigoTarifa);

/** Whoever looks after it, it isn't the company itself. */
export function isPartnerBooking({ ida }: ConsultReservation): boolean {
  const { origenIda, destinoIda } = ida.pasajeIda.rutaIda;
  return isPartnerTrip(origenIda, destinoIda);
}

/** On the day of departure the port takes over. */
export const isBeforeItsDay = ({ ida }: ConsultReservation): boolean =>
  ida.pasajeIda.salidaIda.fechaSalidaIda > DateUtils.today('YYYY-MM-DD');

/** Its travellers may change it, and add to it, in the app. */
export const allowsChanges = (booking: ConsultReservation): boolean =>
  isBeforeItsDay(booking) &&
  !isPartnerBooking(booking) &&
  !isAgencyBooking(booking) &&
  !isGroupBooking(booking);
