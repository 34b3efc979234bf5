import { inject, injectAsync } from '@angular/core';
import { type CanActivateFn, Router } from '@angular/router';

/** A link may ask for the confirmation of a booking that was refused, or that nobody has paid. */
export const ConfirmedBookingGuard: CanActivateFn = async () => {
  const router = inject(Router);
  const reservations = await injectAsync(() =>
    import('../../booking/reservation/reservation-pers.service').then(
      (m) => m.ReservationPersService,
    ),
  )();
  return reservations.isConfirmed || router.parseUrl('/tabs');
};
