import { inject } from '@angular/core';
import { type CanActivateFn, Router } from '@angular/router';
import { NextTripPersService } from '../../booking/search/next-trip-pers.service';

/** The pages after the search open while a search is under way, or on the way back to them. */
export const NextTripStartedGuard: CanActivateFn = () => {
  const search = inject(NextTripPersService);
  const open = search.nextTripPlanningActual.isStarted || search.confirmBackPassGuardActual;
  return open || inject(Router).parseUrl('/tabs');
};
