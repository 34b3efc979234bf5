import { inject } from '@angular/core';
import { type CanActivateFn, Router } from '@angular/router';
import { reservationStore } from './reservation-store';

/** A link may lead to the change of a booking before one was opened: it is chosen first. */
export const OpenBookingGuard: CanActivateFn = async () => {
  const router = inject(Router);
  const reservations = await reservationStore();
  return reservations.getModifyinbReservation().isModification || router.parseUrl('/tabs/bookings');
};
