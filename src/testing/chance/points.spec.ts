/*
 * Plays out the spending of Ana's points, on a coffee or as a gift to another member, while
 * requests may fail and others touch the same account. The club's own movements decide what
 * happened: begin counts the matching ones first, and later counts are compared with that,
 * whatever the app told.
 */
import { TestBed } from '@angular/core/testing';
import { exchangeReward } from '../../../sandbox/club/coupons.ts';
import { texts } from '../../../sandbox/languages.ts';
import { customers } from '../../../sandbox/members/seeded-members.ts';
import { PointsSpendingService } from '../../app/core/club/points-spending.service';
import type { Spending, SpendingEnd } from '../../app/core/club/spending';
import { signIn } from '../members';
import { leaveToChance } from './chance';

const { ana, mariaDelMar } = customers;
const wishes: Readonly<Record<string, Spending>> = {
  coffee: { kind: 'purchase', code: 'CVN000001', name: { en: 'Coffee' }, units: 1, points: 120 },
  gift: { kind: 'transfer', receiver: '41520964F', points: 100 },
};

leaveToChance({
  name: 'points',
  ways: [Object.keys(wishes)],
  // Only the club can tell apart what somebody else spends just as many points on at the same moment.
  others: ['buys something else', 'earns', 'corrects the balance', 'uses up a voucher'],
  requests: 9,

  begin(phone, way) {
    const wish = wishes[way];
    const { club } = phone.world;
    const move = (points: number, at = new Date()) => {
      const description = texts('', '', '', '', '');
      club.movements.push({ memberId: ana, kind: 'PURCHASE', description, points, at });
    };
    // A coffee shows as an EXCHANGE of Ana with -120 points, a gift as +100 points with the
    // receiver. What move adds is a PURCHASE of Ana, so neither case counts it.
    const entries = () =>
      club.movements.filter(({ memberId, kind, points }) =>
        wish.kind === 'purchase'
          ? memberId === ana && kind === 'EXCHANGE' && points === -wish.points
          : memberId === mariaDelMar && points === wish.points,
      ).length;
    const before = entries();
    const spent = () => entries() - before;
    // No end means that the call failed or the app ended, which is allowed. An end other than done
    // must come with no new movement.
    const isDone = (end: SpendingEnd | undefined) => {
      if (end) phone.log.push(`    told: ${end.state}`);
      if (end && end.state !== 'done' && spent()) throw new Error(`told ${end.state}: it is done`);
      return end?.state === 'done';
    };

    return {
      others: {
        'buys something else': () => exchangeReward(phone.world, ana, 'CVN000002', 1),
        earns: () => move(55),
        'corrects the balance': () => move(-30, new Date('2025-01-01')),
        'uses up a voucher': () => {
          const index = club.coupons.findIndex(({ reward }) => reward.code === 'CVN000001');
          // Without the check an index of -1 would make splice take the last coupon.
          if (index >= 0) club.coupons.splice(index, 1);
        },
      },
      async start() {
        await phone.start();
        await phone.until(signIn());
      },
      async tries() {
        // Fetched anew on each try, because a restart builds a new TestBed.
        const spending = TestBed.inject(PointsSpendingService);
        // The page asks when it opens.
        if (isDone(await phone.until(spending.findOut()))) return true;
        if (phone.hasEnded || spending.unclear()) return false;
        return isDone(await phone.until(spending.spend({ ...wish })));
      },
      check(isDone) {
        if (spent() > 1) throw new Error('spent twice');
        if (isDone && !spent()) throw new Error('told done: nothing is there');
      },
    };
  },
});
