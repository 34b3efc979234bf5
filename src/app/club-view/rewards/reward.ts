import { LoyaltyConstant } from '../../core/club/club-codes';
import type { RewardProduct, RewardTexts } from '../../core/club/rewards';

/** The last picture is the largest, and more than a phone needs. */
export function pictureOf({ multimedia }: RewardTexts): string | undefined {
  const pictures = multimedia?.mainImage ?? [];
  return (
    pictures.find(({ resolution }) => resolution === '500x') ??
    pictures.at(-2) ??
    pictures.at(-1)
  )?.url;
}

const inPoints = ({ jwhat }: RewardProduct) =>
  jwhat.payments?.loyalty_units?.find(
    ({ loyalty_unit_id }) => loyalty_unit_id === LoyaltyConstant.loyaltyUnitId,
  );

/** Of one unit. Undefined for what points don't buy. */
export const pointsOf = (product: RewardProduct): number | undefined =>
  inPoints(product)?.loyalty_unit_quantity;

/** What it costs otherwise, to be struck through. */
export function otherPointsOf(product: RewardProduct): number | undefined {
  const { loyalty_unit_quantity: points = 0, loyalty_unit_quantity_min: other } =
    inPoints(product) ?? {};
  return points > 0 && other !== points ? (other ?? undefined) : undefined;
}

/** What the club recommends comes first, in each group what costs least. */
export function inShopOrder(products: readonly RewardProduct[]): readonly RewardProduct[] {
  const points = (product: RewardProduct) => pointsOf(product) ?? -1;
  const group = (...marks: unknown[]) =>
    products
      .filter((product) => points(product) >= 0 && marks.includes(product.jwhat.recommended))
      .sort((one, other) => points(one) - points(other));
  // The club hides what it neither recommends nor doesn't.
  return [...group(true), ...group(false, null)];
}
