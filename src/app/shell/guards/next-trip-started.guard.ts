import { inject, injectAsync } from '@angular/core';
import { type CanActivateFn, Router } from '@angular/router';
import { reservationStore } from './reservation-store';

/**
 * The pages after the search open while a search is under way, or on the way back to them: its crossings once
 * somebody has said where to and when, and what follows once one of them is chosen.
 */
export const NextTripStartedGuard: CanActivateFn = async ({ routeConfig }) => {
  const router = inject(Router);
  const reservations$ = reservationStore();
  const search = await injectAsync(() =>
    import('../../booking/search/next-trip-pers.service').then((m) => m.NextTripPersService),
  )();
  const reservations = await reservations$;
  const { isStarted, codigoDestino, fechaIda } = search.nextTripPlanningActual;
  const isBooked = reservations.getModifyinbReservation().isModification;
  const isReady =
    routeConfig?.path === 'accommodations'
      ? codigoDestino !== '' && fechaIda !== ''
      : isBooked || reservations.reservationTripActual.ida.enableJourney;
  const isOpen = isReady && (isStarted || search.confirmBackPassGuardActual);
  return isOpen || router.parseUrl('/tabs');
};
