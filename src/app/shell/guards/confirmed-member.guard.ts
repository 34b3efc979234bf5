import { ErrorHandler, inject, injectAsync } from '@angular/core';
import { type CanActivateFn, Router } from '@angular/router';
import { lastValueFrom } from 'rxjs';
import { MemberGuard } from './member.guard';

/** Pages that show a member's data, and lead to each other. */
const behindCode = ['/personal-data', '/change-user-data'];

/** Whoever holds the phone has to prove with a one-time code that they are the member. */
export const ConfirmedMemberGuard: CanActivateFn = async () => {
  const router = inject(Router);
  const errors = inject(ErrorHandler);
  const codeQuestion = injectAsync(() =>
    import('../../club-view/code-entry/code-question.service').then((m) => m.CodeQuestionService),
  );
  const member = await MemberGuard();
  if (member !== true || behindCode.includes(router.url)) return member;

  const account = router.parseUrl('/tabs/my-account');
  try {
    const codes = await codeQuestion();
    return (await lastValueFrom(codes.confirmMember(), { defaultValue: false })) || account;
  } catch (error) {
    errors.handleError(error);
    return account;
  }
};
