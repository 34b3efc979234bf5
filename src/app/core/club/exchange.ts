import { DateUtils } from '../utilities/date-utils';
import { CouponCodeType } from './club-codes';
import type { AssignedCoupon, ExchangeRequest } from './rewards';

type Reward = ExchangeRequest['interaction']['rewards'][0];

function exchange(
  reward: Pick<Reward, 'what_cd' | 'reward_quantity' | 'payments'>,
  email: string,
  kind: Pick<ExchangeRequest['interaction'], 'operation' | 'interaction_id'>,
): ExchangeRequest {
  return {
    interaction: {
      rewards: [{ ...reward, json_type_ld: CouponCodeType.jRewardsPo, management: { email } }],
      where_cd: CouponCodeType.rewardsWhere,
      ticket_cd: '',
      // The club takes the phone's own time, though it is written like that of Greenwich.
      exchange_date: `${DateUtils.toFormat(new Date(), 'YYYY-MM-DDTHH:mm:ss.SSS')}Z`,
      ...kind,
    },
    exchange_confirmation: true,
  };
}

/** Makes a pending coupon one to be used. */
export const activationOf = (
  { what_cd, interaction_id }: AssignedCoupon,
  email: string,
): ExchangeRequest =>
  exchange(
    {
      what_cd,
      reward_quantity: 1,
      payments: {
        currency_id: 0,
        currency_quantity: 0,
        loyalty_units: [{ loyalty_unit_id: 12, loyalty_unit_quantity: 1 }],
      },
    },
    email,
    { operation: CouponCodeType.rewardOffer, interaction_id },
  );

/** Buys a product of the shop with points. */
export const purchaseOf = (what_cd: string, units: number, email: string): ExchangeRequest =>
  exchange({ what_cd, reward_quantity: units }, email, { operation: null, interaction_id: 0 });
