/*
 * Serves the club's HTTP calls from one world that the handlers share and change in memory. A
 * typical call reads the body, finds the member through askingMember, reads or changes world.club
 * and passes the result to an answer function. The helper asked does the first two steps where
 * member and token stand at the top of the body; calls with the member in the path or in a nested
 * object go to askingMember directly. All but the points estimate are collected in an inner
 * router, mounted under /loyalty at the end.
 */
import { Hono, type Context } from 'hono';
import type { MemberUpdateRequest } from '../../src/app/core/club/loyalty-member.ts';
import { dayOf } from '../calendar.ts';
import { updateMember } from '../members/member-update.ts';
import type { Member } from '../members/members.ts';
import { askingMember } from '../members/tokens.ts';
import { refusal } from '../refusal.ts';
import type { World } from '../world.ts';
import {
  advantageAnswer,
  challengeAnswer,
  communicationAnswer,
  couponAnswer,
  levelAnswer,
  movementAnswer,
  rewardAnswer,
} from './club-answers.ts';
import { challenges, clubOffers, partnerAdvantages, progressOf } from './communications.ts';
import { activateCoupon, exchangeReward } from './coupons.ts';
import { dimension } from './dimensions.ts';
import { balanceOf, levelOf, movementsOf, pointsEarned, transferPoints } from './points.ts';
import { changeSavedData, type SavedDataChange } from './saved-data.ts';

/** The loyalty club. Every call names the member and their token in its body. */
export function clubRoutes(world: World): Hono {
  const routes = new Hono();

  // Calls name the member under either key, and memberId wins when both are there. The parsed body
  // is handed back so that handlers needn't read it again. The returned memberId comes from the
  // record that was found, not from the body.
  async function asked<Body extends object>(
    context: Context,
  ): Promise<{ member: Member; memberId: number; body: Body }> {
    const body = await context.req.json<
      Body & { memberId?: unknown; customerId?: unknown; tokenLoyalty?: unknown }
    >();
    const customerId = body.memberId ?? body.customerId;
    const member = askingMember(world, context, { customerId, token: body.tokenLoyalty });
    return { member, memberId: member.record.memberId, body };
  }
  // The overrides come after the spread, so the plain language value becomes an object and the
  // level is the one levelOf gives at the moment of asking.
  const recordOf = ({ record }: Member) => ({
    ...record,
    language: { id: record.language },
    additional_info: null,
    level: String(levelOf(world, record.memberId).level.id),
  });

  // Whoever books may ask, member or not.
  routes.post('/obtenerPuntos', async (context) => {
    const { journey_amount, vehicle_amount } = await context.req.json<{
      journey_amount: number;
      vehicle_amount: number;
    }>();
    const points = pointsEarned(journey_amount + vehicle_amount);
    return context.json({ loyalty_unit_id: 13, loyalty_unit_quantity: points });
  });

  const loyalty = new Hono();
  loyalty.post('/user/member-by-id', async (context) => {
    const { member } = await asked(context);
    return context.json(recordOf(member));
  });
  loyalty.put('/user/members/member-address', async (context) => {
    const { member, body } = await asked<MemberUpdateRequest>(context);
    updateMember(world, member, body.dataMember);
    return context.json(recordOf(member));
  });

  loyalty.get('/user/phone-updated/:member', (context) => {
    const { record } = askingMember(world, context, { customerId: context.req.param('member') });
    const unconfirmed = world.club.unconfirmedPhones.has(record.memberId);
    return context.text(unconfirmed ? 'NOT_UPDATED' : 'UPDATED');
  });
  loyalty.get('/user/using-phone/:prefix/:phone/:member', (context) => {
    const { record } = askingMember(world, context, { customerId: context.req.param('member') });
    const phone = context.req.param('phone');
    // The member's own record is left out by identity, so asking about one's own present number
    // gives FREE unless somebody else has it too.
    const taken = world.members.list.some(
      ({ record: other }) => other !== record && other.phoneVld === phone,
    );
    return context.text(taken ? 'PHONE_EXIST' : 'FREE');
  });
  loyalty.get('/user/update-phone/:member/:prefix/:phone/:document', (context) => {
    const { record } = askingMember(world, context, { customerId: context.req.param('member') });
    // Written straight onto the member's record. The prefix gets its plus sign here, so 34 is kept
    // as +34. Once the member is out of unconfirmedPhones, the phone-updated call answers UPDATED.
    record.phoneVld = context.req.param('phone');
    record.phone_country_code = `+${context.req.param('prefix')}`;
    world.club.unconfirmedPhones.delete(record.memberId);
    return context.text('OK');
  });

  loyalty.post('/user/member/balance', async (context) => {
    const { memberId } = await asked(context);
    const { available, pending, earned, spent } = balanceOf(world, memberId);
    return context.json([
      {
        whatIdList: null,
        expired: 0,
        blocked: pending,
        spend: spent,
        earn: earned,
        available,
        description: 'Puntos',
        id: 13,
        uri: null,
        last6_balance: [],
      },
    ]);
  });
  loyalty.post('/user/members/balance-expiration', async (context) => {
    const { memberId } = await asked(context);
    const expiry = world.club.expiries.get(memberId);
    // No more can expire than is available: with 150 points due and 90 left, the answer is 90. A
    // member without an expiry, or with nothing left, gets the refusal instead of an empty list.
    const points = Math.min(expiry?.points ?? 0, balanceOf(world, memberId).available);
    if (!expiry || points <= 0) throw refusal('404.3', 'No hay puntos por caducar');
    return context.json([{ quantity: points, date: expiry.day }]);
  });
  loyalty.post('/user/members/next-level-requirements', async (context) =>
    context.json(levelAnswer(world, (await asked(context)).memberId)),
  );
  loyalty.post('/user/members/activities', async (context) => {
    const { memberId, body } = await asked<{ dateFrom: string; dateTo: string }>(context);
    // Both end days are included, and pending movements stay out.
    const within = movementsOf(world, memberId).filter(({ at, pending }) => {
      const day = dayOf(at);
      return !pending && day >= body.dateFrom && day <= body.dateTo;
    });
    // Turns the list so that the newest comes first. reverse works in place, but on the new array
    // that filter made, so the club's own order is untouched.
    return context.json(within.reverse().map(movementAnswer));
  });
  loyalty.post('/nsg/members/transfer/loyalty-units', async (context) => {
    const { memberId, body } = await asked<{
      transferLoyaltyUnitsRequest: {
        dni: string;
        loyalty_unit: { loyalty_unit_quantity: number };
      };
    }>(context);
    const { dni, loyalty_unit } = body.transferLoyaltyUnitsRequest;
    transferPoints(world, memberId, dni, loyalty_unit.loyalty_unit_quantity);
    return context.json({ status: 'OK' });
  });

  loyalty.post('/communications/contents/customer-list', async (context) => {
    const { member, body } = await asked<{ location?: number | null }>(context);
    // With location 9 only the challenges remain, with 19 only the advantages, and with none given
    // both. Challenge 802 joins once its single step has a date. Club offers aren't in this list;
    // they have the next call to themselves.
    const told = [
      ...challenges
        // The trip challenge changes its number once it is done.
        .filter((challenge) => challenge.id !== 802 || progressOf(world, member, challenge)[0])
        .map((challenge) => challengeAnswer(world, member, challenge, context.req.url)),
      ...partnerAdvantages.map((one) => advantageAnswer(world, one, context.req.url)),
    ];
    return context.json(
      told.filter(({ content }) => body.location == null || content.location?.id === body.location),
    );
  });
  loyalty.post('/communications/offers', async (context) => {
    await asked(context);
    // Offers go out whether they are running, over or still to start. The times in each answer
    // tell which.
    return context.json(clubOffers.map((one) => communicationAnswer(world, one, context.req.url)));
  });

  loyalty.post('/user/members/get-assigns-codes', async (context) => {
    const { memberId } = await asked(context);
    const own = world.club.coupons.filter((coupon) => coupon.memberId === memberId);
    return context.json(own.map((coupon) => couponAnswer(world, coupon, context.req.url)));
  });
  loyalty.post('/user/members/deposits/resend', async (context) => {
    const { memberId, body } = await asked<{ lcpinteractionId: number }>(context);
    // Id and owner must both match, so another member's coupon gets the same 404 as one that
    // doesn't exist.
    const known = world.club.coupons.some(
      ({ id, memberId: owner }) => id === body.lcpinteractionId && owner === memberId,
    );
    if (!known) throw refusal('404', 'No encontramos este cupón');
    return context.json({ status: 'OK' });
  });
  loyalty.post('/structure/rewards/whats/segments', async (context) => {
    await asked(context);
    return context.json(world.club.rewards.map((reward) => rewardAnswer(reward, context.req.url)));
  });
  loyalty.post('/user/member/exchanges/change', async (context) => {
    const { memberId, body } = await asked<Exchange>(context);
    // Only the first reward in the list is exchanged.
    const [{ what_cd, reward_quantity }] = body.interaction.rewards;
    exchangeReward(world, memberId, what_cd, reward_quantity);
    return context.json({ status: 'OK' });
  });
  loyalty.post('/user/member/exchanges/activation', async (context) => {
    const { memberId, body } = await asked<Exchange>(context);
    activateCoupon(world, memberId, body.interaction.interaction_id);
    return context.json({ status: 'OK' });
  });

  loyalty.post('/user/members/data', async (context) => {
    const { memberId } = await asked(context);
    const own = world.club.savedItems.filter((item) => item.memberId === memberId);
    return context.json(own.map(({ id, form, data }) => ({ formSd: form, dataId: id, data })));
  });
  loyalty.post('/user/member/dataall', async (context) => {
    const { requestData, tokenLoyalty } = await context.req.json<{
      tokenLoyalty: string;
      requestData: { customerId: number; data: SavedDataChange[] };
    }>();
    const { customerId, data } = requestData;
    // The number sits inside requestData, where asked doesn't look. This has to come before the
    // change: if it throws, nothing is saved.
    askingMember(world, context, { customerId, token: tokenLoyalty });
    changeSavedData(world, customerId, data);
    return context.json({ status: 'OK' });
  });

  // Visitors fill in forms too.
  loyalty.post('/master/dimension', async (context) => {
    const { customDimensionType } = await context.req.json<{ customDimensionType: string }>();
    return context.json(dimension(customDimensionType));
  });
  // Mounting takes over the handlers registered so far, so this stays after the last of them.
  routes.route('/loyalty', loyalty);
  return routes;
}

/**
 * Both exchange calls share this body: taking a reward reads rewards, activating a coupon reads
 * interaction_id.
 */
interface Exchange {
  readonly interaction: {
    readonly interaction_id: number;
    readonly rewards: readonly { readonly what_cd: string; readonly reward_quantity: number }[];
  };
}
