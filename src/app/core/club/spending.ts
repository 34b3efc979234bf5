import { type LoyaltyActivity, type MemberBalance, pointsOf } from './points';
import type { AssignedCoupon } from './rewards';
import type { ClubTexts } from './texts';

/** What points are for. */
export type Spending =
  | {
      readonly kind: 'purchase';
      /** Of the product in the club's shop. */
      readonly code: string;
      readonly name: ClubTexts;
      readonly units: number;
      /** For all units. */
      readonly points: number;
    }
  | {
      readonly kind: 'transfer';
      /** Their document. */
      readonly receiver: string;
      readonly points: number;
    };

/**
 * What became of points that were to be spent:
 *
 *     open → done
 *          → refused
 *          → kept → done
 *
 * - `open`: the club was asked, and nobody knows yet what came of it. No other points are spent.
 * - `done`, `refused`: the club has said so, or its books show it.
 * - `kept`: the answer was lost, and the points are still there. The member knows it and may try again. Before
 *   that the books are read once more: a server may take its time.
 */
export type SpendingState = 'open' | 'done' | 'refused' | 'kept';

export interface SpendingEnd {
  readonly spending: Spending;
  readonly state: Exclude<SpendingState, 'open'>;
  /** Why the club refuses, in its own words. To ask the company: with which status? Any will do. */
  readonly reason?: string;
}

/** An attempt that isn't settled. */
export interface Attempt {
  /** The customer number of the member whose points they are. */
  readonly payer: string;
  readonly spending: Spending;
  readonly state: 'open' | 'kept';
  readonly sentAt: number;
  /** The call has ended, though not with a clear answer. */
  readonly hasEnded?: true;
  /** What the club said then: if it has taken no points, that was a refusal. */
  readonly reason?: string;
  /** Both times the books are read from the same day on, "YYYY-MM-DD". */
  readonly since: string;
  readonly before: Entries;
}

/** What the club knows of a member's points, with the movements since a day. */
export interface ClubBooks {
  readonly since: string;
  readonly balance: MemberBalance;
  readonly movements: readonly LoyaltyActivity[];
  readonly vouchers: readonly AssignedCoupon[];
}

/** What the books tell of one spending. Only its change says anything. */
export interface Entries {
  readonly balance: number;
  /** All that was spent, on whatever. */
  readonly spent: number;
  /** Movements of just that amount. */
  readonly alike: number;
  /** Vouchers of the product. */
  readonly vouchers: number;
}

/** Milliseconds within which all that came of a call is in the books. */
export const DAY = 24 * 60 * 60 * 1000;

export function entriesOf(spending: Spending, sentAt: number, books: ClubBooks): Entries {
  const { available, expired } = books.balance;
  const isOfThen = (one: LoyaltyActivity) => Date.parse(one.activity_date_string) < sentAt + DAY;
  return {
    // Points that have run out weren't spent.
    balance: available + (expired || 0),
    spent: books.movements.map(pointsOf).reduce((sum, points) => sum - Math.min(0, points), 0),
    alike: books.movements.filter((one) => pointsOf(one) === -spending.points && isOfThen(one))
      .length,
    vouchers: books.vouchers.filter(
      ({ what_cd }) => spending.kind === 'purchase' && what_cd === spending.code,
    ).length,
  };
}

/** The balance alone tells nothing: points are earned and spent elsewhere, too. */
export function endInBooks(before: Entries, now: Entries): 'open' | 'done' | 'kept' {
  if (now.alike > before.alike || now.vouchers > before.vouchers) return 'done';
  const isExplained = before.balance - now.balance <= now.spent - before.spent;
  return isExplained ? 'kept' : 'open';
}
