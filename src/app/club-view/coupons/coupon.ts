import type { AssignedCoupon } from '../../core/club/rewards';
import type { AppConfiguration } from '../../core/configuration/app-configuration';
import { currentTime } from '../../core/utilities/current-time';
import { DateUtils } from '../../core/utilities/date-utils';

/** Branches of the club's catalogue: the company's own rewards, and those of its partners. */
export type ShopTrees = AppConfiguration['shop'];

/** What a coupon's `interaction_type_id` tells of where it comes from. */
const BOUGHT = 2;
/** It has to be activated before it has an exchange. */
const GIVEN = 18;

/** For how long a partner honours a coupon, and the club shows one that isn't the company's own. */
const DAYS_AFTER_EXCHANGE = 60;

const branchesOf = ({ classificationData }: AssignedCoupon) => classificationData ?? [];

const isIn = (tree: number, coupon: AssignedCoupon) =>
  branchesOf(coupon).some(({ id }) => id === tree);

/** The club's server knows coupons of other shops too. */
export const isKept = (coupon: AssignedCoupon, trees: ShopTrees): boolean =>
  !branchesOf(coupon).length ||
  isIn(trees.treeIdCorvenna, coupon) ||
  isIn(trees.treeIdPartner, coupon);

/** A partner's by name. Not every coupon of the partners' branch is one. */
export const isPartner = (coupon: AssignedCoupon): boolean =>
  branchesOf(coupon).some(({ description }) =>
    [description?.es, description?.en].some((name) => name?.toLowerCase() === 'partners'),
  );

export const isOfPartners = (coupon: AssignedCoupon, { treeIdPartner }: ShopTrees): boolean =>
  isPartner(coupon) || isIn(treeIdPartner, coupon);

const exchangedUntil = ({ exchange_date }: AssignedCoupon): Date | null => {
  const exchange = DateUtils.toDate(exchange_date);
  return exchange && DateUtils.sumDays(exchange, DAYS_AFTER_EXCHANGE);
};

/** Until when it can be used. Null for ever. */
export function endOf(coupon: AssignedCoupon): Date | null {
  const { digital_codes, enjoyment_end_time } = coupon;
  const end = DateUtils.toDate(digital_codes?.[0]?.dates?.end_time ?? enjoyment_end_time);
  const partnerEnd = isPartner(coupon) ? exchangedUntil(coupon) : null;
  return end && partnerEnd ? (end < partnerEnd ? end : partnerEnd) : (end ?? partnerEnd);
}

export const isOver = (end: Date | null): boolean => end !== null && end < currentTime();

/** Nothing is told of the uses of a coupon without a code. */
export const isSpent = ({ digital_codes }: AssignedCoupon): boolean =>
  digital_codes?.[0]?.available_uses === 0;

export const isUsed = (coupon: AssignedCoupon): boolean =>
  [BOUGHT, GIVEN].includes(coupon.interaction_type_id) && isSpent(coupon);

export function isToUseNow(coupon: AssignedCoupon, { treeIdCorvenna }: ShopTrees): boolean {
  const isAssigned =
    [BOUGHT, GIVEN].includes(coupon.interaction_type_id) && coupon.exchange_id !== null;
  if (!isAssigned || isOver(endOf(coupon))) return false;
  // Partners count the uses of their coupons themselves.
  if (isPartner(coupon)) return exchangedUntil(coupon) !== null;
  return !isSpent(coupon) && (isIn(treeIdCorvenna, coupon) || !isOver(exchangedUntil(coupon)));
}

export const isToActivate = (coupon: AssignedCoupon): boolean =>
  coupon.interaction_type_id === GIVEN &&
  coupon.exchange_id === null &&
  // Null isn't the same as missing here: such a coupon can't be activated.
  coupon.digital_codes !== null &&
  !isSpent(coupon) &&
  !isOver(endOf(coupon));

/** The member's latest of a kind, which a new exchange has just brought. */
export function newestOf(
  code: string,
  coupons: readonly AssignedCoupon[],
): AssignedCoupon | undefined {
  const time = ({ exchange_date }: AssignedCoupon) =>
    DateUtils.toDate(exchange_date)?.getTime() ?? 0;
  return coupons
    .filter(({ what_cd, exchange_id }) => what_cd === code && exchange_id !== null)
    .sort((a, b) => time(b) - time(a) || b.exchange_id! - a.exchange_id!)[0];
}
