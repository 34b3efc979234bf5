import { inject, injectAsync } from '@angular/core';
import { type CanActivateFn, Router } from '@angular/router';

/** A link may lead to the change of a booking before one was opened: it is chosen first. */
export const OpenBookingGuard: CanActivateFn = async () => {
  const router = inject(Router);
  const reservations = await injectAsync(() =>
    import('../../booking/reservation/reservation-pers.service').then(
      (m) => m.ReservationPersService,
    ),
  )();
  return reservations.getModifyinbReservation().isModification || router.parseUrl('/tabs/bookings');
};
