import { inject } from '@angular/core';
import { RedirectCommand, type ResolveFn, Router } from '@angular/router';
import type { CheckinStatus } from '../../booking/check-in/check-in';
import { CheckinStoreService } from '../../booking/check-in/checkin-store.service';
import type { CheckinBooking } from '../../booking-view/check-in/checkin.service';

/** Remembers what is to be checked in, and where the traveller came from. */
export const checkinData: ResolveFn<CheckinStatus> = () => {
  const router = inject(Router);
  const store = inject(CheckinStoreService);
  const { status }: Partial<CheckinBooking> = router.currentNavigation()?.extras.state ?? {};
  if (!status) return new RedirectCommand(router.parseUrl('/tabs/bookings'));

  store.setPreviousUrl(router.url);
  store.setCheckinStatus(status);
  return status;
};
