import { inject } from '@angular/core';
import { type CanActivateFn, RedirectCommand, Router } from '@angular/router';
import { reservationStore } from './reservation-store';

/**
 * A link may lead to the change of a booking before one was opened: it is chosen first. One that can't
 * be changed in the app, or not any more, opens itself.
 */
export const ChangesAllowedGuard: CanActivateFn = async () => {
  const router = inject(Router);
  const reservations = await reservationStore();
  const { isModification, locator } = reservations.getModifyinbReservation();
  const booking = reservations.reservationChangeActual;
  if (!isModification || !booking) return router.parseUrl('/tabs/bookings');
  const { allowsChanges } = await import('../../booking/rules/booking-kinds');
  const state = { localizador: locator };
  return (
    allowsChanges(booking) || new RedirectCommand(router.parseUrl('/reservation-data'), { state })
  );
};
