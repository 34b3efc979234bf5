import { isPaid } from '../bookings/booking.ts';
import { addDays, dayOf, daysAfter, instantOf } from '../calendar.ts';
import { texts } from '../languages.ts';
import { customers } from '../members/seeded-members.ts';
import { refusal } from '../refusal.ts';
import type { World } from '../world.ts';
import { spendPoints } from './points.ts';
import { rewards, type Reward } from './rewards.ts';

/** A reward in a member's hands. */
export interface Coupon {
  readonly id: number;
  readonly memberId: number;
  readonly reward: Reward;
  /** A gift of the club waits to be activated first, and has no exchange until then. */
  readonly gift: boolean;
  exchangedAt: Date | null;
  readonly endsAt: Date;
  /** Days left to activate a gift; null when it doesn't disappear. */
  readonly activateWithin?: number | null;
  readonly usesLeft: number;
  readonly code: string;
  readonly pin: string;
}

export function seededCoupons(now: Date): Coupon[] {
  const inDays = (days: number) => instantOf(addDays(dayOf(now), days), '23:59');
  const [coffee, ticket, lounge, pet, , bicycle, aquarium] = rewards;
  const coupon = (id: number, reward: Reward, exchanged: number | null, ends: number): Coupon => ({
    id,
    memberId: customers.ana,
    reward,
    gift: exchanged === null,
    exchangedAt: exchanged === null ? null : inDays(-exchanged),
    endsAt: inDays(ends),
    usesLeft: 1,
    ...codesOf(id),
  });
  return [
    coupon(5001, coffee, 90, 12),
    coupon(5002, ticket, 20, 160),
    coupon(5003, bicycle, 10, 200),
    { ...coupon(5004, lounge, null, 45), activateWithin: 30 },
    { ...coupon(5005, pet, null, 300), activateWithin: null },
    { ...coupon(5006, coffee, 200, 60), usesLeft: 0 },
    coupon(5007, aquarium, 75, 100),
    coupon(5008, ticket, 380, -15),
    { ...coupon(5009, coffee, 5, 25), memberId: customers.mariaDelMar },
  ];
}

/** Pays for rewards with points. Each unit becomes a coupon of its own. */
export function exchangeReward(
  world: World,
  memberId: number,
  code: string,
  quantity: number,
): void {
  const reward = world.club.rewards.find((one) => one.code === code);
  if (!reward || !(quantity > 0)) throw refusal('404', 'Esta recompensa ya no está disponible');
  spendPoints(world, {
    memberId,
    points: reward.points * quantity,
    kind: 'EXCHANGE',
    description: reward.name,
    place: 'REWARDS_WHERE',
  });
  for (let unit = 0; unit < quantity; unit++) {
    const id = Math.max(5000, ...world.club.coupons.map((coupon) => coupon.id)) + 1;
    world.club.coupons.push({
      id,
      memberId,
      reward,
      gift: false,
      exchangedAt: world.now(),
      endsAt: daysAfter(world.now(), 180),
      usesLeft: 1,
      ...codesOf(id),
    });
  }
}

/** Euros that a code takes off a trip: none unless it is that of a voucher that can still be used. */
export function worthOfVoucher(world: World, code: string): number {
  const coupon = world.club.coupons.find((one) => one.code === code);
  const isGood =
    coupon?.exchangedAt && coupon.endsAt >= world.now() && usesLeftOf(world, coupon) > 0;
  return isGood ? (coupon.reward.worth ?? 0) : 0;
}

/** A voucher is used once the trip that was booked with it is paid. */
export const usesLeftOf = ({ bookings }: World, { code, usesLeft }: Coupon): number =>
  Math.max(0, usesLeft - bookings.filter((one) => one.voucher === code && isPaid(one)).length);

export function activateCoupon(world: World, memberId: number, couponId: number): void {
  const coupon = world.club.coupons.find(
    (one) => one.memberId === memberId && one.id === couponId && !one.exchangedAt,
  );
  if (!coupon || coupon.endsAt < world.now()) {
    throw refusal('409', 'Este cupón ya no se puede activar');
  }
  coupon.exchangedAt = world.now();
}

function codesOf(id: number): { code: string; pin: string } {
  return {
    code: `CORV-${(id * 7919).toString(36).toUpperCase()}`,
    pin: String((id * 37) % 10_000),
  };
}

const brand = {
  own: { es: 'Corvenna', en: 'Corvenna' },
  partner: texts('Partners', 'Partners', 'Partners', 'Partners', 'Partners'),
};

export function brandOf(reward: Reward): { es: string; en: string } {
  return reward.partner ? brand.partner : brand.own;
}
