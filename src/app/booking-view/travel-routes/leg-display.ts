import type { ReservationLeg } from '../../booking/reservation/reservation';
import { isOpenTicket, shownDuration } from '../../booking/rules/trip-times';

/** When the leg sails; without hours where any ship of the day will do. */
export function bookedCrossing(leg: ReservationLeg) {
  const { from, to, departureHour, arrivalsHour, departureDate, arrivalsDate, duration } = leg;
  const isOpen = isOpenTicket(leg.originPort, leg.destinationPort, departureHour);
  return isOpen
    ? { from, to, departureHour: '', arrivalsHour: '', duration: '30 min' }
    : {
        ...{ from, to, departureHour, arrivalsHour, departureDate, arrivalsDate },
        duration: shownDuration(duration ?? ''),
      };
}

export const isSeat = (accommodation: string): boolean =>
  accommodation.toLowerCase().startsWith('butaca');
