import { DateUtils } from '../../core/utilities/date-utils';
import { BookingStatus, isPaid } from '../codes/booking-codes';
import { isPetService } from '../codes/extra-codes';
import type { TripLeg } from '../codes/trip-codes';
import { isCancelled } from '../rules/rescheduling';
import { type CrossingTimes, isLegOver, type TripTimes } from '../rules/trip-progress';
import { isOpenTicket } from '../rules/trip-times';
import { bookedLeg, hasDatedReturn, hasReturn } from './booked-leg';
import type { BookedServiceLine, ConsultReservation } from './consult-reservation';
import type { UserReservation } from './user-reservation';

/** What tells a booking from the others: where to, when, who. */
export interface TripOutline extends TripTimes {
  readonly locator: string;
  /** Port codes. */
  readonly from: string;
  readonly to: string;
  readonly isTwoWay: boolean;
  /** Nobody boards with a booking that isn't paid. */
  readonly isUnpaid: boolean;
  /** Neither that nor cancelled by its travellers. */
  readonly isPaid: boolean;
  /** A list of bookings doesn't tell. */
  readonly party?: Party;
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
  const departure = (date: string, hour: string) => {
    const day = date === NO_DAY ? null : DateUtils.parseDateAltaFormat(date);
    return day === null ? null : { day, hour: isOpenTicket(from, to, hour) ? '' : hour };
  };
  return {
    locator: row.localizadorReserva,
    from,
    to,
    isTwoWay: hayVuelta,
    isUnpaid: row.estadoReserva === BookingStatus.pendiente,
    isPaid: isPaid(row.estadoReserva),
    departure: departure(row.fechaSalidaIda, row.horaSalidaIda) ?? { day: '', hour: '' },
    wayBack: hayVuelta ? departure(fechaSalidaVuelta, row.horaSalidaVuelta) : null,
  };
}

export function outlineOf(booking: ConsultReservation): TripOutline {
  const { origen: from, destino: to } = bookedLeg(booking, 'ida').pasaje.ruta;
  const departure = (leg: TripLeg): CrossingTimes => {
    const { salida, llegada } = bookedLeg(booking, leg).pasaje;
    const day = salida.fechaSalida;
    if (isCancelled(booking, leg)) return { day, hour: '', isCancelled: true };
    const hour = DateUtils.formatHourFromString(salida.horaSalida) ?? '';
    if (isOpenTicket(from, to, hour)) return { day, hour: '' };
    const arrivalHour = DateUtils.formatHourFromString(llegada.horaLlegada);
    return llegada.fechaLlegada && arrivalHour
      ? { day, hour, arrival: { day: llegada.fechaLlegada, hour: arrivalHour } }
      : { day, hour };
  };
  return {
    locator: booking.reserva.localizadorReserva,
    from,
    to,
    isTwoWay: hasReturn(booking),
    isUnpaid: booking.reserva.estadoReserva === BookingStatus.pendiente,
    isPaid: isPaid(booking.reserva.estadoReserva),
    departure: departure('ida'),
    wayBack: hasDatedReturn(booking) ? departure('vuelta') : null,
    party: partyOf(booking),
  };
}

/** A ship is still to come for its travellers, or they are on it. */
export const isSailing = ({ departure, wayBack }: TripOutline): boolean =>
  [departure, wayBack].some((one) => one !== null && !one.isCancelled && !isLegOver(one));

/** The ways that the company has cancelled. */
export const cancelledLegs = ({ departure, wayBack }: TripOutline): readonly TripLeg[] => [
  ...(departure.isCancelled ? (['ida'] as const) : []),
  ...(wayBack?.isCancelled ? (['vuelta'] as const) : []),
];

export function partyOf({ plazas, ida, vuelta }: ConsultReservation): Party {
  const { vehiculoIda, remolqueIda } = ida.vehiculosIda;
  return {
    passengers: Number(plazas.adultos) + Number(plazas.menores) + Number(plazas.bebes),
    // A pet that travels both ways has a place on each.
    pets: Math.max(petsOf(ida.serviciosIda), petsOf(vuelta.serviciosVta)),
    vehicles: vehiculoIda.numVehiculos + (remolqueIda.matriculaRemIda ? 1 : 0),
  };
}

const petsOf = (lines: readonly BookedServiceLine[]) =>
  lines.filter(isPetService).reduce((count, { cantidad }) => count + cantidad, 0);
