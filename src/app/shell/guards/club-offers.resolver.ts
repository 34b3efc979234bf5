import { inject } from '@angular/core';
import { RedirectCommand, type ResolveFn, Router } from '@angular/router';
import { defaultIfEmpty, defer, EMPTY, filter, switchMap } from 'rxjs';
import type { LoyaltyCommunication } from '../../core/club/communication';
import { LoyaltyService } from '../../core/club/loyalty.service';
import { AuthService } from '../../core/login/auth.service';
import { LoadingService } from '../../core/messages/loading.service';

/** The offers of the signed-in member. A guest stays where they are, if they are anywhere yet. */
export const clubOffers: ResolveFn<readonly LoyaltyCommunication[]> = () => {
  const auth = inject(AuthService);
  const loyalty = inject(LoyaltyService);
  const loading = inject(LoadingService);
  const router = inject(Router);

  const home = new RedirectCommand(router.parseUrl('/tabs'));
  // A link may open the page while the start still signs the member in.
  const offers$ = defer(() => auth.validateClubToken()).pipe(
    switchMap((signedIn) => (signedIn ? loyalty.getClubOffers() : EMPTY)),
  );
  return loading.during(offers$).pipe(
    defaultIfEmpty(home),
    filter((found) => found !== home || !router.navigated),
  );
};
