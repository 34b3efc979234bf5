/*
 * Holds the entries of the account menu and puts them in order, with the payment methods second,
 * after the offers, only when accountLinks is told that the member has them.
 */
import type { IconName } from '../../ui-kit/icon/icon.component';

export interface AccountLink {
  readonly icon: IconName;
  /** Under `MY_ACCOUNT`. */
  readonly text: string;
  /** As the router takes it. */
  readonly address: readonly [string, Readonly<Record<string, string>>?];
  /** Takes the place of the tabs. */
  readonly isRoot?: true;
}

const offers: AccountLink = {
  icon: 'corvenna-gift',
  text: 'OFFERS',
  address: ['/club-offers'],
};
/**
 * With isRoot, MemberAccountComponent opens it through navigateRoot instead of navigateForward.
 */
const paymentMethods: AccountLink = {
  icon: 'corvenna-card',
  text: 'GO_METHOD_PAY',
  address: ['/quay-line/payment-methods/list'],
  isRoot: true,
};
/**
 * These follow in the same order for everyone. An object after the path becomes matrix parameters
 * of the route, so the movements open at /points-movement;isDirect=true.
 */
const others: readonly AccountLink[] = [
  { icon: 'corvenna-share', text: 'INVITE', address: ['/invite-friends'] },
  { icon: 'corvenna-passenger', text: 'MY_FRIENDS', address: ['/travel-partners'] },
  { icon: 'corvenna-car', text: 'VEHICLES', address: ['/my-vehicles'] },
  { icon: 'corvenna-transfer', text: 'TRANSFER', address: ['/transfer-points'] },
  {
    icon: 'corvenna-movements',
    text: 'MOVEMENTS',
    address: ['/points-movement', { isDirect: 'true' }],
  },
  { icon: 'corvenna-id', text: 'PERSONAL_DATA', address: ['/personal-data'] },
  { icon: 'corvenna-heart', text: 'FAVORITE_ROUTE', address: ['/favorite-route'] },
];

/** What a member finds in their account, from top to bottom. */
export const accountLinks = (hasQuayline: boolean): readonly AccountLink[] =>
  hasQuayline ? [offers, paymentMethods, ...others] : [offers, ...others];
