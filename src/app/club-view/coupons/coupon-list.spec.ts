/*
 * Checks how coupons are spread over the lists to use now, to activate and old, in which order the
 * usable ones come, and which exchange counts as the newest. The cases describe a coupon by a few
 * times relative to a clock that is held still. Each case of the table goes through all three
 * lists at once, so a coupon in two lists, or in none, shows up in the joined text.
 */
import type { LoyaltyCommunication } from '../../core/club/communication';
import type { AssignedCoupon } from '../../core/club/rewards';
import { newestOf } from './coupon';
import { entriesToActivate, entriesToUseNow, oldEntries } from './coupon-list';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
const now = Date.parse('2027-02-10T09:00:00Z');
const from = (time: number) => new Date(now + time).toISOString();

const trees = { treeIdCorvenna: 1, treeIdPartner: 2 };
const own = [{ id: 1, description: { es: 'Corvenna' } }];
const partner = [{ id: 2, description: { es: 'Partners' } }];

interface Case {
  readonly branch?: AssignedCoupon['classificationData'];
  /** Days since the exchange; null for a present that waits. */
  readonly exchanged: number | null;
  /**
   * Milliseconds from now, where `exchanged` counts days. A negative one has already ended.
   */
  readonly ends?: number;
  readonly uses?: number;
  readonly codes?: null;
}

/**
 * Only a branch left out becomes the company's own; null stays null. With `branch: null` and 70
 * days, the 60 days after the exchange ended 10 days ago, so it can't be used, but its own end is
 * 9 days ahead, so it isn't old either: no list has it.
 */
function aCoupon({ branch = own, exchanged, ends, uses = 1, codes }: Case): AssignedCoupon {
  // Without `ends` the code has no dates at all, which the case without an end expects to read
  // `now: null`.
  const dates = ends === undefined ? undefined : { start_time: from(0), end_time: from(ends) };
  return {
    interaction_type_id: exchanged === null ? 18 : 2,
    exchange_id: exchanged === null ? null : 1,
    exchange_date: exchanged === null ? null : from(-exchanged * DAY),
    classificationData: branch,
    digital_codes: codes === null ? null : [{ available_uses: uses, dates }],
    reward_info: {},
  } as unknown as AssignedCoupon;
}

beforeEach(() => {
  // Only the date is replaced; timers run as usual.
  vi.useFakeTimers({ toFake: ['Date'], now });
});
afterEach(() => void vi.useRealTimers());

describe('a voucher', () => {
  it.each<[string, Case, string]>([
    ['of the company, long after its exchange', { exchanged: 400, ends: 1.5 * DAY }, 'now: 1'],
    ['in its last hours', { exchanged: 3, ends: HOUR }, 'now: 0'],
    ['without an end', { exchanged: 3 }, 'now: null'],
    ['that ended an hour ago', { exchanged: 3, ends: -HOUR }, 'old: expired'],
    ['that is used', { exchanged: 3, ends: DAY, uses: 0 }, 'old: used'],
    ['of a partner, 59 days on', { branch: partner, exchanged: 59, ends: 365 * DAY }, 'now: 1'],
    ['of a partner, 61 days on', { branch: partner, exchanged: 61, ends: DAY }, 'old: expired'],
    ['of a partner that ends sooner', { branch: partner, exchanged: 1, ends: 5 * DAY }, 'now: 5'],
    [
      'of a partner who counts its uses',
      { branch: partner, exchanged: 9.5, ends: 300 * DAY, uses: 0 },
      'now: 50, old: used',
    ],
    ['of no branch, 59 days on', { branch: [], exchanged: 59, ends: 9 * DAY }, 'now: 9'],
    ['of no branch, 70 days on', { branch: null, exchanged: 70, ends: 9 * DAY }, ''],
    ['that waits to be activated', { exchanged: null, ends: DAY }, 'pending'],
    ['that waited too long', { exchanged: null, ends: -DAY }, 'old: expired'],
    ['that has no codes to give', { exchanged: null, codes: null }, ''],
  ])('%s', (_what, given, lists) => {
    const coupon = aCoupon(given);
    const toUse = entriesToUseNow([coupon], [], trees).map(({ daysLeft }) => `now: ${daysLeft}`);
    // No number here: the days of a waiting coupon come from `remaining_redemption_days`, which
    // these cases don't set.
    const pending = entriesToActivate([coupon], trees).map(() => 'pending');
    const old = oldEntries([coupon], [], trees).map(({ state }) => `old: ${state}`);
    expect([...toUse, ...pending, ...old].join(', ')).toBe(lists);
  });

  it('comes before what ends on a later day, and before advantages of the same day', () => {
    const advantage = (ends?: number) =>
      ({ content: {}, end_time: ends && from(ends) }) as unknown as LoyaltyCommunication;
    // Ends 1.9 and 1.2 days ahead both count as 1 whole day, so the two tie and neither moves
    // before the other.
    const coupons = [{ ends: 3 * DAY }, {}, { ends: 1.9 * DAY }, { ends: 1.2 * DAY }].map((one) =>
      aCoupon({ exchanged: 1, ...one }),
    );
    // The first never ends and comes last of all; the third ended a day ago and drops out.
    const advantages = [advantage(), advantage(1.1 * DAY), advantage(-DAY)];
    const entries = entriesToUseNow(coupons, advantages, trees);
    expect(entries.map(({ daysLeft, coupon }) => [daysLeft, coupon !== undefined])).toEqual([
      ...[1, 1].map((days) => [days, true]),
      ...[
        [1, false],
        [3, true],
      ],
      ...[
        [null, true],
        [null, false],
      ],
    ]);
  });

  it('is found among earlier ones of its kind', () => {
    const coupon = (exchange_id: number | null, daysAgo: number, what_cd = 'A') =>
      ({ ...aCoupon({ exchanged: daysAgo }), exchange_id, what_cd }) as AssignedCoupon;
    // Ids 3 and 2 share a date, as the clock stands still, so the higher id decides. Id 1 is
    // older, 4 is of another kind, and null has no exchange.
    const all = [coupon(1, 9), coupon(3, 0), coupon(2, 0), coupon(4, 0, 'B'), coupon(null, 0)];
    expect(newestOf('A', all)?.exchange_id).toBe(3);
  });
});
