import { ErrorHandler, inject, injectAsync } from '@angular/core';
import { type CanActivateFn, Router } from '@angular/router';
import { lastValueFrom } from 'rxjs';
import { AuthService } from '../../core/login/auth.service';

/** Pages that show a member's data, and lead to each other. */
const behindCode = ['/personal-data', '/change-user-data'];

/** Whoever holds the phone has to prove with a one-time code that they are its member. */
export const ConfirmedMemberGuard: CanActivateFn = async () => {
  const router = inject(Router);
  const errors = inject(ErrorHandler);
  const auth = inject(AuthService);
  const question = injectAsync(() =>
    import('../../club-view/code-entry/code-question.service').then((m) => m.CodeQuestionService),
  );
  const account = router.parseUrl('/tabs/my-account');

  if (behindCode.includes(router.url)) return true;
  // A link may open the page while the start still signs the member in.
  if (!(await auth.validateClubToken())) return account;
  try {
    const codes = await question();
    return (await lastValueFrom(codes.confirmMember(), { defaultValue: false })) || account;
  } catch (error) {
    errors.handleError(error);
    return account;
  }
};
