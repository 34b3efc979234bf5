import { computed, inject, type Signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { bookedTrip, textsOf } from '../booking/bookings/booked-trip';
import type { ConsultReservation } from '../booking/bookings/consult-reservation';
import type { Reservation } from '../booking/reservation/reservation';

/**
 * What a booking is made of, for the blocks that tell of it. Right after a purchase that is what was
 * put together, which knows more than the company keeps, such as the names of pets.
 */
export function shownReservation(
  booking: Signal<ConsultReservation>,
  bought: Signal<Reservation | undefined>,
): Signal<Reservation> {
  const translate = inject(TranslateService);
  return computed(() => bought() ?? bookedTrip(booking(), textsOf(translate)).reservation);
}
