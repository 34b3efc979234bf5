/*
 * Checks how the end of a purchase is told to a member who still waits on the code page and to one
 * who has gone elsewhere. The answer is a Subject, so that the test can navigate before it
 * arrives.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { firstValueFrom, Subject } from 'rxjs';
import { rewards } from '../../../../sandbox/club/rewards.ts';
import { startCore } from '../../../testing/core';
import type { SpendingEnd } from '../../core/club/spending';
import type { RewardProduct } from '../../core/club/rewards';
import { ChosenRewardService } from '../rewards/chosen-reward.service';
import { SpendingEndService } from './spending-end.service';

it.each([
  ['leads on who waits for it', '/tabs/shop/code-validate', '/tabs/shop'],
  ['leads nobody away who has left', '/new-reservation', '/new-reservation'],
])('the end of a purchase %s', async (_behaviour, place, expected) => {
  await startCore();
  const router = TestBed.inject(Router);
  const ends = TestBed.inject(SpendingEndService);
  const choice = TestBed.inject(ChosenRewardService);
  const [{ code }] = rewards;
  // The code has to equal that of the spending below, or the service would leave the choice alone
  // and not navigate.
  choice.choose({ product: { what_cd: code } as RewardProduct, units: 1 });
  await router.navigateByUrl('/tabs/shop/code-validate');

  const answer = new Subject<SpendingEnd>();
  // Called before the next navigation, because tell starts watching the page at once.
  // firstValueFrom subscribes right here; a Subject doesn't repeat a value for those who come
  // later.
  const told = ends.tell(firstValueFrom(answer));
  await router.navigateByUrl(place);
  const spending = { kind: 'purchase', code, name: {}, units: 1, points: 100 } as const;
  answer.next({ spending, state: 'done' });
  await told;
  expect(router.url).toBe(expected);
  // Expected in both cases: who has left stays where they are but is still told.
  expect(document.querySelector('[role=dialog]')).not.toBeNull();
  // No way leads back to its code.
  expect(choice.chosen()).toBeNull();
});
