/*
 * Tries PointsSpendingService against a sandbox club that loses, delays or falsifies its answers.
 * `spend` starts an attempt without waiting; its end lands in `told`, `unclear()` gives the
 * spending that is still open, and `sent` counts the requests that went out. An attempt ends as
 * done, refused or kept, or as undefined when there is no outcome to tell. An interruption with
 * `isCarriedOut` moves the points whatever the answer says, so the verdict can be held against
 * what happened at the club.
 */
import { TestBed } from '@angular/core/testing';
import { exchangeReward } from '../../../../sandbox/club/coupons.ts';
import { transferPoints } from '../../../../sandbox/club/points.ts';
import { texts } from '../../../../sandbox/languages.ts';
import { customers } from '../../../../sandbox/members/seeded-members.ts';
import type { Interruption } from '../../../../sandbox/traffic.ts';
import type { World } from '../../../../sandbox/world.ts';
import { startCore } from '../../../testing/core';
import { signIn } from '../../../testing/members';
import { startSandbox } from '../../../testing/sandbox';
import { SecureStorage } from '../device/device-storage';
import { PointsSpendingService } from './points-spending.service';
import type { Spending, SpendingEnd } from './spending';

const coffee: Spending = {
  kind: 'purchase',
  code: 'CVN000001',
  name: { en: 'Coffee' },
  units: 1,
  points: 120,
};
const gift: Spending = { kind: 'transfer', receiver: '41520964F', points: 100 };
const pathOf = { purchase: 'exchanges/change', transfer: 'loyalty-units' };
const movements = 'members/activities';

let world: World;
let spending: PointsSpendingService;
/** Filled as soon as somebody knows. */
let told: (SpendingEnd | undefined)[];

beforeEach(async () => {
  localStorage.clear();
  ({ world } = startSandbox());
  await startCore();
  await signIn();
  // Only intervals are faked, so tests can hurry through them; timeouts, promises and `Date.now`
  // stay real.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  spending = TestBed.inject(PointsSpendingService);
  told = [];
});

function spend(what: Spending): void {
  void spending.spend(what).then((end) => told.push(end));
}

const soon = (isTrue: () => void) =>
  vi.waitFor(() => {
    // Each check moves the intervals on by at least half a second, so waits of seconds pass in a
    // few checks.
    vi.advanceTimersByTime(500);
    isTrue();
  });

const sent = (what: Spending) =>
  world.requests.filter(({ path }) => path.includes(pathOf[what.kind])).length;

const message = 'No tienes puntos suficientes';

// The third column is null for an undisturbed call. The same 500 with the same message ends as
// refused or as done, depending on whether the points have moved: the answer alone doesn't decide.
// A 503 or a lost connection with nothing carried out ends as kept.
it.each<[string, Spending, Omit<Interruption, 'path'> | null, Partial<SpendingEnd>]>([
  ['answered', coffee, null, { state: 'done' }],
  ['refused by the club', { ...gift, points: 50_000 }, null, { state: 'refused', reason: message }],
  [
    'refused as a failure',
    coffee,
    { status: 500, body: { message } },
    { state: 'refused', reason: message },
  ],
  ['never received', gift, { connection: 'lost' }, { state: 'kept' }],
  ['answered by a server in trouble', coffee, { status: 503 }, { state: 'kept' }],
  [
    'carried out with its answer lost',
    gift,
    { isCarriedOut: true, status: 504 },
    { state: 'done' },
  ],
  [
    'carried out, and told to have failed',
    coffee,
    { isCarriedOut: true, status: 500, body: { message } },
    { state: 'done' },
  ],
])('a call that is %s', async (_call, what, interruption, end) => {
  if (interruption) world.interruptions.push({ path: pathOf[what.kind], ...interruption });
  spend(what);
  await soon(() => expect(told).toMatchObject([{ spending: what, ...end }]));
  expect(spending.unclear()).toBeUndefined();
});

it('is not taken in by points that are spent elsewhere meanwhile', async () => {
  world.interruptions.push({ path: pathOf.purchase, delay: 300, status: 503 });
  spend(coffee);
  await vi.waitFor(() => expect(sent(coffee)).toBe(1));
  // Another voucher than the one in flight: the balance falls, but nothing of CVN000001 has come,
  // so the attempt must still end as kept.
  exchangeReward(world, customers.ana, 'CVN000002', 1);
  await soon(() => expect(told).toMatchObject([{ state: 'kept' }]));
});

it('spends nothing else as long as points are gone that nothing explains', async () => {
  world.interruptions.push({ path: pathOf.transfer, isCarriedOut: true, status: 504 });
  spend(gift);
  await vi.waitFor(() => expect(sent(gift)).toBe(1));
  // With an empty list of movements the 100 missing points have no explanation, so the gift stays
  // open and the coffee ends without being sent.
  world.interruptions.push({ path: movements, body: [] });
  await soon(() => expect(spending.unclear()).toBe(gift));
  spend(coffee);
  await soon(() => expect(told).toEqual([undefined, undefined]));
  expect(sent(coffee)).toBe(0);

  world.interruptions.length = 0;
  expect(await spending.findOut()).toMatchObject({ spending: gift, state: 'done' });
  expect(await spending.findOut()).toBeUndefined();
  expect(spending.unclear()).toBeUndefined();
});

const loseBefore = (what: Spending) =>
  world.interruptions.push({ path: pathOf[what.kind], connection: 'lost', times: 2 });

// `before` runs ahead of the attempt, `meanwhile` once its request is out. In the first case 120
// points go for a purchase while a gift of 120 is lost: the amounts agree, but the kind doesn't.
// In the last, vouchers held all along could pass for new after one empty list.
it.each<[string, Spending, () => void, () => void]>([
  [
    'when as many points are spent in the shop as were to be given away',
    { ...gift, points: 120 },
    () => undefined,
    () => exchangeReward(world, customers.ana, 'CVN000001', 1),
  ],
  [
    'when as many are given away as something costs',
    coffee,
    () => undefined,
    () => transferPoints(world, customers.ana, '41520964F', 120),
  ],
  [
    'when the list of vouchers came back empty before',
    coffee,
    () => world.interruptions.push({ path: 'get-assigns-codes', body: [], times: 1 }),
    () => undefined,
  ],
])('does not say "done" of what never arrived, %s', async (_when, what, before, meanwhile) => {
  loseBefore(what);
  before();
  world.interruptions.push({ path: 'member/balance', delay: 100 });
  spend(what);
  await vi.waitFor(() => expect(sent(what)).toBeGreaterThan(0));
  meanwhile();
  await soon(() => expect(told).toMatchObject([{ spending: what, state: 'kept' }]));
});

it.each(['while the club is asked', 'while the phone keeps the attempt'])(
  'is not paid for by whoever signs in %s',
  async (when) => {
    const isSlow = when.includes('phone');
    if (!isSlow) world.interruptions.push({ path: 'member/balance', delay: 500, times: 1 });
    let keep = (): void => undefined;
    const storage = TestBed.inject(SecureStorage);
    // Taken before the spy is set, so that the mock passes on to the real method and not to
    // itself.
    const { set } = storage;
    const waiting = vi.spyOn(storage, 'set').mockImplementation(async (key, value) => {
      if (isSlow && key === 'OPEN_SPENDINGS') await new Promise<void>((done) => (keep = done));
      return set.call(storage, key, value);
    });
    spend(gift);
    // The second sign-in must fall inside the attempt: after the write to the phone has begun, or
    // once the vouchers have been asked for, and in both cases before anything is sent.
    await vi.waitFor(() => {
      if (isSlow) expect(waiting).toHaveBeenCalledWith('OPEN_SPENDINGS', expect.anything());
      else expect(world.requests.at(-1)?.path).toContain('get-assigns-codes');
    });
    await signIn('47250613B');
    waiting.mockRestore();
    keep();
    await soon(() => expect(told).toEqual([undefined]));
    expect(sent(gift)).toBe(0);
  },
);

it('locks no points for good', async () => {
  const move = (points: number) =>
    world.club.movements.push({
      ...{ memberId: customers.ana, kind: 'PURCHASE', description: texts('', '', '', '', '') },
      ...{ points, at: new Date('2020-01-01') },
    });
  loseBefore(coffee);
  spend(coffee);
  await soon(() => expect(told).toMatchObject([{ state: 'kept' }]));
  // The attempt has already ended, so points that vanish now must not reopen it.
  move(-30);
  expect(await spending.findOut()).toBeUndefined();
  expect(spending.unclear()).toBeUndefined();

  world.interruptions.push({ path: pathOf.transfer, delay: 300, status: 503 });
  spend(gift);
  await vi.waitFor(() => expect(sent(gift)).toBe(1));
  move(-30);
  await soon(() => expect(spending.unclear()).toBe(gift));
  // After 25 hours, one more than a day, the gift is given up as kept, though 30 points are still
  // unexplained. `Date` isn't among the faked timers, so `Date.now` needs a spy.
  const tomorrow = Date.now() + 25 * 60 * 60 * 1000;
  vi.spyOn(Date, 'now').mockReturnValue(tomorrow);
  onTestFinished(() => void vi.restoreAllMocks());
  expect(await spending.findOut()).toMatchObject({ spending: gift, state: 'kept' });
  expect(spending.unclear()).toBeUndefined();
});

it('does not send again what has got through since', async () => {
  world.interruptions.push({ path: pathOf.transfer, connection: 'lost' });
  spend(gift);
  await soon(() => expect(told).toMatchObject([{ state: 'kept' }]));
  world.interruptions.length = 0;
  const before = sent(gift);
  // The same gift arrives after all. A copy is spent next, so the match can't rest on object
  // identity, and it ends as done while the count of requests stays as it was.
  transferPoints(world, customers.ana, '41520964F', 100);
  spend({ ...gift });
  await soon(() => expect(told).toMatchObject([{ state: 'kept' }, { state: 'done' }]));
  expect(sent(gift)).toBe(before);
});

it('lets a member go on after a while, but not spend, until a silent club has answered', async () => {
  world.interruptions.push({ path: pathOf.purchase, delay: 1500 });
  spend(coffee);
  await vi.waitFor(() => expect(sent(coffee)).toBe(1));
  vi.advanceTimersByTime(15_000);
  await vi.waitFor(() => expect(spending.unclear()).toBe(coffee));
  expect(await spending.findOut()).toBeUndefined();
  expect(spending.unclear()).toBe(coffee);
  // `waitFor` gives up after 1000 ms by default, less than the delay of 1500, hence the longer
  // limit.
  await vi.waitFor(() => expect(told).toMatchObject([{ state: 'done' }]), 3000);
  expect(spending.unclear()).toBeUndefined();
});

it('sends nothing while the club cannot be asked', async () => {
  world.interruptions.push({ path: 'member/balance', status: 500 });
  // The balance is asked for before the request goes out, so its failure stops the attempt and
  // reaches the caller.
  await expect(spending.spend(coffee)).rejects.toMatchObject({ status: 500 });
  expect(sent(coffee)).toBe(0);
});
