import { computed, inject, type Signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { bookedTrip, textsOf } from '../booking/bookings/booked-trip';
import type { ConsultReservation } from '../booking/bookings/consult-reservation';
import type { Reservation } from '../booking/reservation/reservation';

/** What a booking is made of, for the blocks that tell of it: as the company holds it. */
export function shownReservation(booking: Signal<ConsultReservation>): Signal<Reservation> {
  const translate = inject(TranslateService);
  return computed(() => bookedTrip(booking(), textsOf(translate)).reservation);
}
