import { inject, Service } from '@angular/core';
import { ConsultReservationService } from '../booking/bookings/consult-reservation.service';
import { outlineOf, outlineOfRow, type TripOutline } from '../booking/bookings/trip-outline';
import type { UserReservation } from '../booking/bookings/user-reservation';
import type { CrossingTimes } from '../booking/rules/trip-progress';

/** The rows of a member's list. It tells no arrivals: they are known of bookings that were seen before. */
@Service()
export class ListedTripsService {
  private readonly bookings = inject(ConsultReservationService);

  outlineOf(row: UserReservation): TripOutline {
    const trip = outlineOfRow(row);
    const booking = this.bookings.lastSeen(trip.locator);
    if (!booking) return trip;
    const { departure, wayBack } = outlineOf(booking);
    return {
      ...trip,
      departure: withArrival(trip.departure, departure),
      wayBack: trip.wayBack && withArrival(trip.wayBack, wayBack),
    };
  }
}

/** Unless the crossing has moved since. One that is cancelled has no hour. */
function withArrival(listed: CrossingTimes, seen: CrossingTimes | null): CrossingTimes {
  const isSame = seen?.day === listed.day && (seen.isCancelled || seen.hour === listed.hour);
  return isSame ? { ...listed, ...seen } : listed;
}
