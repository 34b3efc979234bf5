import { inject } from '@angular/core';
import { type CanActivateFn, Router } from '@angular/router';
import { reservationStore } from './reservation-store';

/** A link may ask for the confirmation of a booking that was refused, or that nobody has paid. */
export const ConfirmedBookingGuard: CanActivateFn = async () => {
  const router = inject(Router);
  const reservations = await reservationStore();
  return reservations.isConfirmed || router.parseUrl('/tabs');
};
