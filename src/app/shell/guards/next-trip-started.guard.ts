import { inject, injectAsync } from '@angular/core';
import { type CanActivateFn, Router } from '@angular/router';
import { reservationStore } from './reservation-store';

/**
 * The pages after the search open while a search is under way, or on the way back to them: its crossings once
 * somebody has said where to and when, and what follows once one of them is chosen. The checkout of a stored
 * booking is for those who join it.
 */
export const NextTripStartedGuard: CanActivateFn = async ({ routeConfig }) => {
  const router = inject(Router);
  const [search, reservations] = await Promise.all([
    injectAsync(() =>
      import('../../booking/search/next-trip-pers.service').then((m) => m.NextTripPersService),
    )(),
    reservationStore(),
  ]);
  const { isStarted, codigoDestino, fechaIda } = search.nextTripPlanningActual;
  const { isModification, joined } = reservations.getModifyinbReservation();
  const isReady = () => {
    if (routeConfig?.path === 'accommodations') return codigoDestino !== '' && fechaIda !== '';
    if (!isModification) return reservations.reservationTripActual.ida.enableJourney;
    return routeConfig?.path !== 'finalize-reservation' || joined !== undefined;
  };
  const isOpen = isReady() && (isStarted || search.confirmBackPassGuardActual);
  return isOpen || router.parseUrl('/tabs');
};
