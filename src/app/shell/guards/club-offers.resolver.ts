import { inject } from '@angular/core';
import { RedirectCommand, type ResolveFn, Router } from '@angular/router';
import { defer, EMPTY, finalize, of, switchMap } from 'rxjs';
import { everythingFor, type LoyaltyCommunication } from '../../core/club/communication';
import { LoyaltyService } from '../../core/club/loyalty.service';
import { AuthService } from '../../core/login/auth.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { LoadingService } from '../../core/messages/loading.service';

/** The offers of the signed-in member. A guest stays where they are, if they are anywhere yet. */
export const clubOffers: ResolveFn<readonly LoyaltyCommunication[]> = () => {
  const auth = inject(AuthService);
  const users = inject(UserDataPersService);
  const loyalty = inject(LoyaltyService);
  const loading = inject(LoadingService);
  const router = inject(Router);

  loading.showLoading();
  // A link may open the page while the start still signs the member in.
  return defer(() => auth.validateClubToken()).pipe(
    switchMap((signedIn) => {
      if (signedIn) return loyalty.getClubOffers(everythingFor(users.userData));
      return router.navigated ? EMPTY : of(new RedirectCommand(router.parseUrl('/tabs')));
    }),
    finalize(() => loading.closeLoading()),
  );
};
