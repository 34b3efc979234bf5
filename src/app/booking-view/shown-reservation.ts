import { computed, inject, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslateService } from '@ngx-translate/core';
import { bookedTrip } from '../booking/bookings/booked-trip';
import type { ConsultReservation } from '../booking/bookings/consult-reservation';
import type { Reservation } from '../booking/reservation/reservation';
import { currentLanguage, languageInUse } from '../core/language/current-language';

/**
 * What a booking is made of, for the blocks that tell of it. Right after a purchase that is what was
 * put together, which knows more than the company keeps, such as the names of pets.
 */
export function shownReservation(
  booking: Signal<ConsultReservation>,
  bought: Signal<Reservation | undefined>,
): Signal<Reservation> {
  const translate = inject(TranslateService);
  const language = toSignal(languageInUse(translate), { initialValue: currentLanguage(translate) });
  return computed(
    () =>
      bought() ??
      bookedTrip(booking(), {
        language: language(),
        translate: (key) => translate.instant(key),
      }).reservation,
  );
}
