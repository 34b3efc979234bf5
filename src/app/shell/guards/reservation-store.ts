import { injectAsync } from '@angular/core';

/** Its code comes with the first page that is about a booking. */
export const reservationStore = () =>
  injectAsync(() =>
    import('../../booking/reservation/reservation-pers.service').then(
      (m) => m.ReservationPersService,
    ),
  )();
