import { bookedLeg } from '../../../booking/bookings/booked-leg';
import type { ConsultReservation } from '../../../booking/bookings/consult-reservation';
import type { TripLeg } from '../../../booking/codes/trip-codes';
import { getPortDescription } from '../../../booking/rules/port-names';
import { CANCELLED } from '../../../booking/rules/rescheduling';
import { DateUtils } from '../../../core/utilities/date-utils';
import { StringUtils } from '../../../core/utilities/string-utils';

/** What the company has changed on one leg, in the words of the notice. Nobody is told half a sentence. */
export interface ChangesInfoLeg {
  /** None when the company gives no reason. */
  readonly oldData?: { readonly travel: string; readonly date: string; readonly reason: string };
  readonly isCancelledTravel: boolean;
  /** None without hours. */
  readonly newData?: {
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
  const reason = change.descripcionTipoReprogramacion?.toLowerCase();
  const departureHour = readable(change.horaSalidaNuevo);
  const arriveHour = readable(change.horaLlegadaNuevo);
  return {
    oldData: reason ? { travel: `${nameOf(from)}-${nameOf(to)}`, date, reason } : undefined,
    isCancelledTravel: change.codigoMotivo === CANCELLED,
    newData:
      departureHour && arriveHour
        ? {
            travel: `${portNow(change.codigoOrigenNuevo, from)}-${portNow(change.codigoDestinoNuevo, to)}`,
            date,
            departureHour,
            arriveHour,
            boat: StringUtils.everyWordToCapitalizeCase(`${tipoBuque ?? ''} ${nombreBuque}`.trim()),
          }
        : undefined,
  };
}

/** Hours come as "1030", or as people write them. */
const readable = (hour: string | null) => hour?.replace(/^(\d\d)(\d\d)$/, '$1:$2') ?? '';
