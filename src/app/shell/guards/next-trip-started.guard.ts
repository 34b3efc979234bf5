import { inject, injectAsync } from '@angular/core';
import { type CanActivateFn, Router } from '@angular/router';

/** The pages after the search open while a search is under way, or on the way back to them. */
export const NextTripStartedGuard: CanActivateFn = async () => {
  const router = inject(Router);
  const search = await injectAsync(() =>
    import('../../booking/search/next-trip-pers.service').then((m) => m.NextTripPersService),
  )();
  const open = search.nextTripPlanningActual.isStarted || search.confirmBackPassGuardActual;
  return open || router.parseUrl('/tabs');
};
