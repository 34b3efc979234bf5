import type { ConsultReservation } from '../bookings/consult-reservation';
import type { CheckinStatus } from './check-in';

/** Its travellers check in online: they did, they can, or they will be able to. */
export function hasOnlineCheckin(status: CheckinStatus): boolean {
  return (
    isCheckinAhead(status) ||
    status.checkinCompletedIda ||
    (status.hasReturn && status.checkinCompletedVta)
  );
}

const isCheckinAhead = (status: CheckinStatus) =>
  status.checkinTripAvailableIda ||
  status.checkinTripAvailableVta ||
  status.checkinTripValidIda ||
  status.checkinTripValidVta;

/** Somebody or something on the booking has a boarding pass already. */
function holdsBoardingCard({ pasajero, ida, vuelta }: ConsultReservation): boolean {
  const { vehiculoIda, remolqueIda } = ida.vehiculosIda;
  const { vehiculoVta, remolqueVta } = vuelta.vehiculosVta;
  return [
    ...pasajero.flatMap(({ tarjetaEmbarque }) => [tarjetaEmbarque.ida, tarjetaEmbarque.vuelta]),
    ...[vehiculoIda, remolqueIda, vehiculoVta, remolqueVta].map((one) => one.tarjetasEmbarque),
  ].some(Boolean);
}

/** Boarding passes can be had in the app, now or after an online check-in. */
export const canBoardByApp = (
  booking: ConsultReservation,
  status: CheckinStatus | null | undefined,
): boolean =>
  Boolean(status && !status.checkinExcluded && hasOnlineCheckin(status)) ||
  holdsBoardingCard(booking);

/**
 * Among other trips it counts what is still to be done: once checked in, a traveller whose pass
 * can't be shown has to fetch it at the ticket office.
 */
export function isBoardingOffered(
  booking: ConsultReservation,
  status: CheckinStatus | null | undefined,
): boolean {
  const isToBeDone =
    status &&
    !status.checkinExcluded &&
    isCheckinAhead(status) &&
    !status.checkinCompletedIda &&
    !(status.hasReturn && status.checkinCompletedVta);
  return Boolean(isToBeDone) || holdsBoardingCard(booking);
}
