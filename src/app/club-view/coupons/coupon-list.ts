import { CouponOrigin } from '../../core/club/club-codes';
import type { LoyaltyCommunication } from '../../core/club/communication';
import type { AssignedCoupon } from '../../core/club/rewards';
import type { ClubTexts } from '../../core/club/texts';
import { DateUtils } from '../../core/utilities/date-utils';
import { pictureOf } from '../rewards/reward';
import {
  endOf,
  isOfPartners,
  isOver,
  isToActivate,
  isToUseNow,
  isUsed,
  type ShopTrees,
} from './coupon';

type CouponState = 'active' | 'activate' | 'expired' | 'used';

/** A coupon of the member, or what a partner offers to every member, as it is shown. */
export interface CouponListEntry {
  readonly state: CouponState;
  /** Whose it is: a name, the same in every language. */
  readonly brand: CouponOrigin;
  /** Markup of the club. */
  readonly name: ClubTexts;
  readonly image?: string;
  /** Null for one that never ends. */
  readonly end: Date | null;
  /** Whole days to use or activate it; null for as long as one likes. */
  readonly daysLeft: number | null;
  /** One of the two. */
  readonly coupon?: AssignedCoupon;
  readonly advantage?: LoyaltyCommunication;
}

export const isOld = ({ state }: CouponListEntry): boolean => ['expired', 'used'].includes(state);

const daysUntil = (end: Date | null) => end && DateUtils.daysFromToday(end);

export function couponEntry(
  coupon: AssignedCoupon,
  state: CouponState,
  trees: ShopTrees,
): CouponListEntry {
  const { reward_info, remaining_redemption_days } = coupon;
  const end = endOf(coupon);
  return {
    state,
    brand: isOfPartners(coupon, trees) ? CouponOrigin.partner1 : CouponOrigin.corvenna1,
    name: reward_info.item_sd,
    image: pictureOf(reward_info),
    end,
    daysLeft: state === 'activate' ? (remaining_redemption_days ?? null) : daysUntil(end),
    coupon,
  };
}

export function advantageEntry(advantage: LoyaltyCommunication): CouponListEntry {
  const { content, end_time } = advantage;
  const end = DateUtils.toDate(end_time);
  return {
    state: isOver(end) ? 'expired' : 'active',
    brand: CouponOrigin.partner1,
    name: content.item_ld,
    image: content.images?.web?.es?.at(-1)?.url,
    end,
    daysLeft: daysUntil(end),
    advantage,
  };
}

export const isAdvantage = ({ content }: LoyaltyCommunication): boolean =>
  content.location?.sd?.es === CouponOrigin.parnertsadvantage;

/** What ends first comes first. */
export function entriesToUseNow(
  coupons: readonly AssignedCoupon[],
  advantages: readonly LoyaltyCommunication[],
  trees: ShopTrees,
): readonly CouponListEntry[] {
  const days = ({ daysLeft }: CouponListEntry) => daysLeft ?? Infinity;
  return [
    ...coupons
      .filter((coupon) => isToUseNow(coupon, trees))
      .map((coupon) => couponEntry(coupon, 'active', trees)),
    ...advantages.map(advantageEntry).filter(({ state }) => state === 'active'),
  ].sort((one, other) => (days(one) === days(other) ? 0 : days(one) - days(other)));
}

export const entriesToActivate = (
  coupons: readonly AssignedCoupon[],
  trees: ShopTrees,
): readonly CouponListEntry[] =>
  coupons.filter(isToActivate).map((coupon) => couponEntry(coupon, 'activate', trees));

/** Used or expired. A partner's coupon that is used can still be shown to the partner, and is in both lists. */
export const oldEntries = (
  coupons: readonly AssignedCoupon[],
  advantages: readonly LoyaltyCommunication[],
  trees: ShopTrees,
): readonly CouponListEntry[] => [
  ...coupons
    .filter((coupon) => isUsed(coupon) || isOver(endOf(coupon)))
    .map((coupon) => couponEntry(coupon, isUsed(coupon) ? 'used' : 'expired', trees)),
  ...advantages.map(advantageEntry).filter(({ state }) => state === 'expired'),
];
