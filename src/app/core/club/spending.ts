import { isExchange, type LoyaltyActivity, type MemberBalance, pointsOf } from './points';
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
 * - `open`: the club was asked, and nobody knows yet what came of it. No other points are spent, for a day at most.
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
  readonly before: Before;
}

/** What the club knows of a member's points, with the movements of a day and more before the attempt. */
export interface ClubBooks {
  readonly balance: MemberBalance;
  readonly movements: readonly LoyaltyActivity[];
  readonly vouchers: readonly AssignedCoupon[];
}

/** What the books held right before an attempt. */
interface Before {
  readonly balance: number;
  readonly entries: readonly string[];
}

/** A movement or a voucher. */
interface Entry {
  /** Several may look the same. */
  readonly id: string;
  readonly at: number;
  readonly spent: number;
  /** It may have come of this spending. */
  readonly isAlike: boolean;
}

/** Milliseconds within which all that comes of a call is in the books, whatever clocks the club and the phone go by. */
export const DAY = 24 * 60 * 60 * 1000;

export const booksBefore = (spending: Spending, books: ClubBooks): Before => ({
  balance: balanceOf(books),
  entries: entriesOf(spending, books).map(({ id }) => id),
});

/**
 * Only an entry that is new says that points were spent: one that wasn't there before, nor is older than the
 * attempt, since a list that once came back empty makes all look new. Points that are gone without one may still
 * get it, but nobody waits for that longer than a day: they may have gone in any other way.
 */
export function endInBooks(attempt: Attempt, books: ClubBooks): 'open' | 'done' | 'kept' {
  const { spending, sentAt, before } = attempt;
  const isOfThen = (time: number) => Math.abs(time - sentAt) < DAY;
  const known = [...before.entries];
  const added = entriesOf(spending, books).filter(({ id, at }) => {
    const place = known.indexOf(id);
    if (place >= 0) known.splice(place, 1);
    return place < 0 && isOfThen(at);
  });
  if (added.some(({ isAlike }) => isAlike)) return 'done';
  const spent = added.reduce((sum, entry) => sum + entry.spent, 0);
  const isExplained = before.balance - balanceOf(books) <= spent;
  return isExplained || !isOfThen(Date.now()) ? 'kept' : 'open';
}

/** Points that have run out weren't spent. */
const balanceOf = ({ balance: { available, expired } }: ClubBooks) => available + (expired || 0);

function entriesOf(spending: Spending, { movements, vouchers }: ClubBooks): readonly Entry[] {
  const isPurchase = spending.kind === 'purchase';
  return [
    ...movements.map((movement) => {
      const { activity_date_string: day, activity_type: type } = movement;
      const points = pointsOf(movement);
      return {
        id: [day, type, points].join(' '),
        at: Date.parse(day),
        spent: Math.max(0, -points),
        isAlike: points === -spending.points && isExchange(movement) === isPurchase,
      };
    }),
    ...vouchers.map(({ what_cd, exchange_id, exchange_date }) => ({
      id: [what_cd, exchange_id].join(' '),
      at: Date.parse(exchange_date ?? ''),
      spent: 0,
      isAlike: isPurchase && what_cd === spending.code,
    })),
  ];
}
