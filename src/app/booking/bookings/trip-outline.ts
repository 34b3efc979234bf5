import { DateUtils } from '../../core/utilities/date-utils';
import { BookingStatus } from '../codes/booking-codes';
import { isPetService } from '../codes/extra-codes';
import type { TripLeg } from '../codes/trip-codes';
import { isCancelled } from '../rules/rescheduling';
import { isOpenTicket } from '../rules/trip-times';
import { bookedLeg, hasDatedReturn, hasReturn } from './booked-leg';
import type { BookedServiceLine, ConsultReservation } from './consult-reservation';
import type { UserReservation } from './user-reservation';

/** What tells a booking from the others: where to, when, who. */
export interface TripOutline {
  readonly locator: string;
  /** Port codes. */
  readonly from: string;
  readonly to: string;
  readonly isTwoWay: boolean;
  /** Nobody boards with a booking that isn't paid. */
  readonly isUnpaid: boolean;
  readonly departure: Departure;
  /** Null without a way back, and while its day is open. */
  readonly wayBack: Departure | null;
  /** A list of bookings doesn't tell. */
  readonly party?: Party;
}

interface Departure {
  /** `YYYY-MM-DD` */
  readonly day: string;
  /** `HH:mm`; empty where any departure of the day will do, and where there is none. */
  readonly hour: string;
  /** The company has cancelled the crossing. A list of bookings doesn't tell. */
  readonly isCancelled?: boolean;
}

export interface Party {
  readonly passengers: number;
  readonly pets: number;
  /** Trailers too. */
  readonly vehicles: number;
}

/** How the list of a member's bookings says that a day is missing. */
const NO_DAY = '01/01/1940';

export function outlineOfRow(row: UserReservation): TripOutline {
  const { origenIda: from, destinoIda: to, hayVuelta, fechaSalidaVuelta } = row;
  const departure = (day: string, hour: string) => ({
    day: DateUtils.parseDateAltaFormat(day) ?? '',
    hour: isOpenTicket(from, to, hour) ? '' : hour,
  });
  return {
    locator: row.localizadorReserva,
    from,
    to,
    isTwoWay: hayVuelta,
    isUnpaid: row.estadoReserva === BookingStatus.pendiente,
    departure: departure(row.fechaSalidaIda, row.horaSalidaIda),
    wayBack:
      hayVuelta && fechaSalidaVuelta !== NO_DAY
        ? departure(fechaSalidaVuelta, row.horaSalidaVuelta)
        : null,
  };
}

export function outlineOf(booking: ConsultReservation): TripOutline {
  const { origen: from, destino: to } = bookedLeg(booking, 'ida').pasaje.ruta;
  const departure = (leg: TripLeg): Departure => {
    const { fechaSalida: day, horaSalida } = bookedLeg(booking, leg).pasaje.salida;
    if (isCancelled(booking, leg)) return { day, hour: '', isCancelled: true };
    const hour = DateUtils.formatHourFromString(horaSalida) ?? '';
    return { day, hour: isOpenTicket(from, to, hour) ? '' : hour };
  };
  return {
    locator: booking.reserva.localizadorReserva,
    from,
    to,
    isTwoWay: hasReturn(booking),
    isUnpaid: booking.reserva.estadoReserva === BookingStatus.pendiente,
    departure: departure('ida'),
    wayBack: hasDatedReturn(booking) ? departure('vuelta') : null,
    party: partyOf(booking),
  };
}

export function partyOf({ plazas, ida, vuelta }: ConsultReservation): Party {
  const { vehiculoIda, remolqueIda } = ida.vehiculosIda;
  return {
    passengers: Number(plazas.adultos) + Number(plazas.menores) + Number(plazas.bebes),
    // A pet that travels both ways has a place on each.
    pets: Math.max(petsOf(ida.serviciosIda), petsOf(vuelta.serviciosVta)),
    vehicles: Number(vehiculoIda.numVehiculos) + (remolqueIda.matriculaRemIda.trim() ? 1 : 0),
  };
}

const petsOf = (lines: readonly BookedServiceLine[]) =>
  lines.filter(isPetService).reduce((count, { cantidad }) => count + Number(cantidad), 0);
