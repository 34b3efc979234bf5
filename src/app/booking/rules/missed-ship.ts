import { DateUtils } from '../../core/utilities/date-utils';
import { bookedLeg, bookedServices } from '../bookings/booked-leg';
import type { ConsultReservation } from '../bookings/consult-reservation';
import type { Reservation } from '../reservation/reservation';
import { addedUnits } from '../reservation/units';
import { hasSailed } from './trip-times';

/**
 * Whether a crossing has left that is to be bought, or something for it. What is booked is nobody's
 * business here: contact details, and extras of the way back, change after the way out.
 */
export function missesShip(trip: Reservation, booked: ConsultReservation | null): boolean {
  return (['ida', 'vuelta'] as const).some((leg) => {
    const { enableJourney, departureDate, departureHour, extra } = trip[leg];
    if (!departureDate || !hasSailed(departureDate, departureHour)) return false;
    const before = booked && bookedLeg(booked, leg).pasaje.salida;
    const isBooked =
      before?.fechaSalida === DateUtils.parseDateAltaFormat(departureDate) &&
      DateUtils.formatHourFromString(before?.horaSalida) === departureHour;
    return isBooked
      ? addedUnits(extra.additionalService, bookedServices(booked, leg)).length > 0
      : enableJourney;
  });
}
