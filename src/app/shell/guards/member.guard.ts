import { inject } from '@angular/core';
import { type CanActivateFn, Router } from '@angular/router';
import { defer, lastValueFrom, takeUntil, timer } from 'rxjs';
import { AuthService } from '../../core/login/auth.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { LoadingService } from '../../core/messages/loading.service';

/** Milliseconds. Slow servers go on signing the member in, who waits for that at home. */
const PATIENCE = 20_000;

/** What belongs to a member. A guest stays where they are, if they are anywhere yet. */
export const MemberGuard = (async () => {
  const auth = inject(AuthService);
  const loading = inject(LoadingService);
  const router = inject(Router);
  if (inject(UserDataPersService).isLogged) return true;
  // A link may open the page while the start still signs the member in.
  const login$ = loading.during(
    defer(() => auth.validateClubToken()).pipe(takeUntil(timer(PATIENCE))),
  );
  const isMember = await lastValueFrom(login$, { defaultValue: false });
  return isMember || (!router.navigated && router.parseUrl('/tabs'));
}) satisfies CanActivateFn;
