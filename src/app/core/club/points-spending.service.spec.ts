import { TestBed } from '@angular/core/testing';
import { defer, firstValueFrom } from 'rxjs';
import type { Interruption } from '../../../../sandbox/traffic.ts';
import type { World } from '../../../../sandbox/world.ts';
import { startCore } from '../../../testing/core';
import { signIn } from '../../../testing/members';
import { startSandbox } from '../../../testing/sandbox';
import { LoyaltyService } from './loyalty.service';
import { PointsBalanceService } from './points-balance.service';
import {
  type PointsKept,
  PointsSpendingService,
  type SpendingEnd,
} from './points-spending.service';

let world: World;
let spending: PointsSpendingService;
/** Filled as soon as somebody knows. */
let told: SpendingEnd['state'][];

const path = 'loyalty-units';
const balancePath = 'loyalty/user/member/balance';

beforeEach(async () => {
  localStorage.clear();
  ({ world } = startSandbox());
  await startCore();
  await signIn();
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  spending = TestBed.inject(PointsSpendingService);
  told = [];
});

function giveAway(points: number, lost?: PointsKept): void {
  const loyalty_unit = { loyalty_unit_id: 13, loyalty_unit_quantity: points } as const;
  const request = { dni: '41520964F', firstname: ' ', loyalty_unit } as const;
  const call$ = TestBed.inject(LoyaltyService).loyaltyUnits({
    transferLoyaltyUnitsRequest: request,
  });
  spending.spend(call$, lost).subscribe(({ state }) => told.push(state));
}

const soon = (isTrue: () => void) =>
  vi.waitFor(() => {
    vi.advanceTimersByTime(500);
    isTrue();
  });

it.each<[string, number, Omit<Interruption, 'path'> | null, SpendingEnd['state']]>([
  ['answered', 100, null, 'done'],
  ['refused by the club', 5000, null, 'refused'],
  ['never received', 100, { connection: 'lost' }, 'kept'],
  ['answered by a server in trouble', 100, { status: 503 }, 'kept'],
  ['carried out with its answer lost', 100, { isCarriedOut: true, status: 504 }, 'done'],
])('a call that is %s', async (_call, points, interruption, end) => {
  if (interruption) world.interruptions.push({ path, ...interruption });
  giveAway(points);
  await soon(() => expect(told).toEqual([end]));
  expect(spending.isUnclear()).toBe(false);
});

it('lets no more be spent before the balance tells what became of a lost call', async () => {
  const before = await firstValueFrom(TestBed.inject(PointsBalanceService).loadBalance());
  world.interruptions.push({ path, isCarriedOut: true, status: 504 });
  giveAway(100);
  await vi.waitFor(() => expect(world.requests.some((one) => one.path.includes(path))).toBe(true));
  world.interruptions.push({ path: balancePath, status: 500 });
  await soon(() => expect(spending.isUnclear()).toBe(true));
  giveAway(100);
  expect(told).toEqual([]);

  world.interruptions.length = 0;
  spending.findOut();
  await soon(() => expect(told).toEqual(['done']));
  expect(spending.isUnclear()).toBe(false);
  expect(TestBed.inject(PointsBalanceService).balance()?.available).toBe(before!.available - 100);
});

it('does not send a lost call again that has got through since', async () => {
  const before = await firstValueFrom(TestBed.inject(PointsBalanceService).loadBalance());
  giveAway(100);
  await soon(() => expect(told).toEqual(['done']));
  giveAway(100, { state: 'kept', balance: before!.available });
  await soon(() => expect(told).toEqual(['done', 'done']));
  expect(world.requests.filter((one) => one.path.includes(path))).toHaveLength(1);
});

it('sends nothing while the balance cannot be read', async () => {
  world.interruptions.push({ path: balancePath, status: 500 });
  const end$ = spending.spend(defer(() => expect.unreachable()));
  await expect(firstValueFrom(end$)).rejects.toMatchObject({ status: 500 });
});
