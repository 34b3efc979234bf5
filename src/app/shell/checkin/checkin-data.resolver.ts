import { inject } from '@angular/core';
import { RedirectCommand, type ResolveFn, Router } from '@angular/router';
import { forkJoin, map, tap } from 'rxjs';
import type { CheckinStatus } from '../../booking/check-in/check-in';
import { CheckinStoreService } from '../../booking/check-in/checkin-store.service';
import { ChangeSessionService } from '../../booking/session/change-session.service';
import { type CheckinBooking, CheckinService } from '../../booking-view/check-in/checkin.service';
import { LoadingService } from '../../core/messages/loading.service';

/** Loads the booking that is to be checked in, and remembers where the traveller came from. */
export const checkinData: ResolveFn<CheckinStatus> = () => {
  const router = inject(Router);
  const store = inject(CheckinStoreService);
  const state: Partial<CheckinBooking> = router.currentNavigation()?.extras.state ?? {};
  if (!state.reservationId) return new RedirectCommand(router.parseUrl('/tabs/bookings'));

  store.setPreviousUrl(router.url);
  const answers$ = forkJoin([
    inject(CheckinService).getCheckinStatus(state.reservationId),
    inject(ChangeSessionService).open(state.reservationId),
  ]);
  return inject(LoadingService)
    .during(answers$)
    .pipe(
      map(([status]) => status),
      tap((status) => store.setCheckinStatus(status)),
    );
};
