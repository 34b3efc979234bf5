import { bookedLeg } from '../../../booking/bookings/booked-leg';
import type { ConsultReservation } from '../../../booking/bookings/consult-reservation';
import type { TripLeg } from '../../../booking/codes/trip-codes';
import { getPortDescription } from '../../../booking/rules/port-names';
import { CANCELLED } from '../../../booking/rules/rescheduling';
import { DateUtils } from '../../../core/utilities/date-utils';
import { StringUtils } from '../../../core/utilities/string-utils';

/** What the company has changed on one leg, in the words of the notice. */
export interface ChangesInfoLeg {
  readonly oldData: { readonly travel: string; readonly date: string; readonly reason: string };
  readonly newData: {
    readonly isCancelledTravel: boolean;
    readonly travel: string;
    readonly date: string;
    readonly departureHour: string;
    readonly arriveHour: string;
    readonly boat: string;
  };
}

/** Undefined for a leg that sails as it was booked. */
export function changesOf(
  booking: ConsultReservation,
  leg: TripLeg,
  translate: (key: string) => string,
): ChangesInfoLeg | undefined {
  const change = booking.reprogramacion?.find(({ esVuelta }) => esVuelta === (leg === 'vuelta'));
  if (!change) return undefined;
  const nameOf = (code: string) => getPortDescription(code, translate);
  // The ports that stay are told as empty texts.
  const portNow = (code: string, before: string) => nameOf(code) || nameOf(before);
  const { codigoOrigenInicial: from, codigoDestinoInicial: to } = change;
  const { tipoBuque, nombreBuque } = bookedLeg(booking, leg).pasaje.buque;
  // The company tells one day only: a crossing is moved within it.
  const date = DateUtils.toFormat(change.fechaSalida, 'DD/MM/YYYY') ?? '';
  return {
    oldData: {
      travel: `${nameOf(from)}-${nameOf(to)}`,
      date,
      reason: change.descripcionTipoReprogramacion.toLowerCase(),
    },
    newData: {
      isCancelledTravel: change.codigoMotivo === CANCELLED,
      travel: `${portNow(change.codigoOrigenNuevo, from)}-${portNow(change.codigoDestinoNuevo, to)}`,
      date,
      departureHour: readable(change.horaSalidaNuevo),
      arriveHour: readable(change.horaLlegadaNuevo),
      boat: StringUtils.everyWordToCapitalizeCase(`${tipoBuque ?? ''} ${nombreBuque}`.trim()),
    },
  };
}

/** Hours come as "1030", or as people write them. */
const readable = (hour: string) => hour.replace(/^(\d\d)(\d\d)$/, '$1:$2');
