import { inject } from '@angular/core';
import { RedirectCommand, type ResolveFn, Router } from '@angular/router';
import { defer, finalize, of, switchMap } from 'rxjs';
import { everythingFor, type LoyaltyCommunication } from '../../core/club/communication';
import { LoyaltyService } from '../../core/club/loyalty.service';
import { AuthService } from '../../core/login/auth.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { LoadingService } from '../../core/messages/loading.service';

/** The offers of the signed-in member; a guest is led home. */
export const clubOffers: ResolveFn<readonly LoyaltyCommunication[]> = () => {
  const auth = inject(AuthService);
  const users = inject(UserDataPersService);
  const loyalty = inject(LoyaltyService);
  const loading = inject(LoadingService);
  const home = new RedirectCommand(inject(Router).parseUrl('/tabs'));

  loading.showLoading();
  // A link may open the page while the start still signs the member in.
  return defer(() => auth.validateClubToken()).pipe(
    switchMap((signedIn) =>
      signedIn ? loyalty.getClubOffers(everythingFor(users.userData)) : of(home),
    ),
    finalize(() => loading.closeLoading()),
  );
};
