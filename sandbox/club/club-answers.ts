/*
 * Reshapes the club's own records into the nested objects the app's types describe, assigning
 * nothing on what it is given. Callers pass a record and, where links are needed, the request's
 * address, which serves as the base for picture and page links. Rewards and coupons share one
 * product description. Advantages and challenges both start from the plain communication answer
 * and lay their own content over it, so a change to that base reaches all three. Dates leave as
 * ISO texts.
 */
import type { LoyaltyCommunication } from '../../src/app/core/club/communication.ts';
import type { LoyaltyActivity, NextLevelRequirements } from '../../src/app/core/club/points.ts';
import type { AssignedCoupon, RewardProduct } from '../../src/app/core/club/rewards.ts';
import { daysAfter } from '../calendar.ts';
import { inEachLanguage, type Texts } from '../languages.ts';
import type { Member } from '../members/members.ts';
import { pictureUrl, siteUrl } from '../site-address.ts';
import type { World } from '../world.ts';
import {
  progressOf,
  type Advantage,
  type Challenge,
  type Communication,
} from './communications.ts';
import { brandOf, usesLeftOf, type Coupon } from './coupons.ts';
import { levelOf, type Level, type Movement } from './points.ts';
import { shopTree, type Reward } from './rewards.ts';

// The club's server has a form of its own for everything. These are the records the app reads.

export function levelAnswer(world: World, memberId: number): NextLevelRequirements {
  const { level, next, missing } = levelOf(world, memberId);
  const named = (one: Level) => ({ id: String(one.id), value: one.name });
  // Where levelOf finds no further level, a blank one is sent in its place, so next_level is an
  // object either way.
  return {
    level: named(level),
    next_level: next ? named(next) : { id: '', value: { en: '', es: '' } },
    to_next_level: missing,
  };
}

export function movementAnswer(movement: Movement): LoyaltyActivity {
  // Trips come from another system, which writes its figures as texts.
  const points = movement.kind === 'PURCHASE' ? String(movement.points) : movement.points;
  const { es, ca, en, fr } = movement.description;
  return {
    loyalty_unit: [
      { loyalty_unit_id: 13, loyalty_unit_sd: 'Puntos', loyalty_unit_quantity: points },
    ],
    description: { es, ca, en, fr },
    offer_sd: movement.offer ?? null,
    activity_date_string: movement.at.toISOString(),
    activity_type: movement.kind,
    where_ld: movement.place ?? '',
    ticket_cd: movement.ticket ?? null,
  };
}

function productInfo(reward: Reward, requestUrl: string) {
  const url = pictureUrl(requestUrl, reward.picture);
  // One picture serves all three resolutions: the list holds the same url three times.
  return {
    item_sd: reward.name,
    item_ld: reward.description,
    instructions: inEachLanguage((language) => ({ email: reward.conditions[language] })),
    multimedia: { mainImage: ['200x', '500x', '1000x'].map((resolution) => ({ url, resolution })) },
  };
}

/**
 * The minimum quantity is the earlier price where the reward has one. Otherwise it repeats the
 * present price.
 */
export function rewardAnswer(reward: Reward, requestUrl: string): RewardProduct {
  return {
    what_cd: reward.code,
    what_id: reward.id,
    classification: [shopTree(reward)],
    jwhat: {
      treeId: shopTree(reward),
      recommended: reward.recommended,
      product_info: productInfo(reward, requestUrl),
      payments: {
        loyalty_units: [
          {
            loyalty_unit_id: 13,
            loyalty_unit_quantity: reward.points,
            loyalty_unit_quantity_min: reward.earlierPoints ?? reward.points,
          },
        ],
      },
    },
  };
}

export function couponAnswer(world: World, coupon: Coupon, requestUrl: string): AssignedCoupon {
  const { reward, exchangedAt, endsAt } = coupon;
  // Without an exchange date the end serves as the start too, and the two exchange fields below
  // pass the missing value on. With a date, coupon 5 gets exchange number 10005.
  const start = (exchangedAt ?? endsAt).toISOString();
  const end = endsAt.toISOString();
  return {
    what_cd: reward.code,
    what_id: reward.id,
    what_type_code: reward.use,
    what_code_origin: 'IMPORTED',
    interaction_type_id: coupon.gift ? 18 : 2,
    interaction_id: coupon.id,
    lcpInteractionId: coupon.id,
    exchange_id: exchangedAt && coupon.id + 10_000,
    exchange_date: exchangedAt && exchangedAt.toISOString(),
    classificationData: [{ id: shopTree(reward), description: brandOf(reward) }],
    digital_codes: [
      {
        codes: { code: coupon.code, pin: reward.partner ? coupon.pin : '' },
        dates: { start_time: start, end_time: end },
        available_uses: usesLeftOf(world, coupon),
      },
    ],
    enjoyment_start_time: start,
    enjoyment_end_time: end,
    remaining_redemption_days: coupon.activateWithin ?? null,
    reward_info: {
      ...productInfo(reward, requestUrl),
      link: inEachLanguage((language) => siteUrl(requestUrl, `${language}/reservas`)),
    },
  };
}

/**
 * The location number tells the kinds apart: plain offers keep the default 20, advantages pass 19
 * and challenges 9. The customer list is filtered on it.
 */
export function communicationAnswer(
  world: World,
  communication: Communication,
  requestUrl: string,
  location = { id: 20, sd: { es: 'Ofertas' } },
): LoyaltyCommunication {
  const image = { url: pictureUrl(requestUrl, communication.picture) };
  return {
    communication_id: communication.id,
    start_time: fromBeginning(world, communication.starts),
    end_time: fromBeginning(world, communication.ends),
    challenges: null,
    offers: null,
    content: {
      item_ld: communication.title,
      instructions: inEachLanguage((language) => ({
        mobile: communication.details[language],
        web: communication.details[language],
      })),
      images: { web: inEachLanguage(() => [image]) },
      location,
    },
  };
}

export function advantageAnswer(
  world: World,
  advantage: Advantage,
  requestUrl: string,
): LoyaltyCommunication {
  const answer = communicationAnswer(world, advantage, requestUrl, {
    id: 19,
    sd: { es: 'Parnertsadvantage' },
  });
  // A new way of use in Advantage needs its number here too.
  const use = { card: '2', code: '3', link: '4' }[advantage.use];
  return {
    ...answer,
    content: {
      ...answer.content,
      externalId: advantage.code ?? '',
      data: { es: use },
      clickLink: inEachLanguage((language) =>
        siteUrl(requestUrl, `${language}/club-corvenna/ventajas/${advantage.id}`),
      ),
    },
  };
}

export function challengeAnswer(
  world: World,
  member: Member,
  challenge: Challenge,
  requestUrl: string,
): LoyaltyCommunication {
  const answer = communicationAnswer(world, challenge, requestUrl, {
    id: 9,
    sd: { es: 'Retos' },
  });
  const progress = progressOf(world, member, challenge);
  const done = progress.filter((at) => at !== null);
  const content = {
    ...answer.content,
    clickLink: inEachLanguage((language) =>
      siteUrl(
        requestUrl,
        `${language}/${challenge.page ?? 'club-corvenna/registro?enrolerCode=CODIGO_AMIGO'}`,
      ),
    ),
  };
  // Measures the dates against the number required. Two trips of three give accomplishment 0,
  // quantity floor(2 / 3) = 0 and progress 2; the third trip turns these into 1, 1 and 3.
  const offer = (name: Texts, times: readonly Date[], required: number) => ({
    offer_sd: name,
    accomplishment: Number(times.length >= required),
    accomplishment_quantity: Math.floor(times.length / required),
    max_accomplishment_quantity: '1',
    accomplishment_progress: times.length,
    interaction_quantity: required,
    accomplishment_history: times.map((at) => at.toISOString()),
  });
  // Each date is a full round here, so three answered surveys give a quantity of 3. The overrides
  // must follow the spread, or the limit of '1' and the progress of 3 would stay. offers is a
  // single object in this form, not a list.
  if (challenge.isUnlimited) {
    const offers = {
      ...offer(challenge.steps[0], done, 1),
      max_accomplishment_quantity: '0',
      accomplishment_progress: 0,
    };
    return { ...answer, content, offers };
  }
  // Different steps come as a group, the same step several times as one offer to be repeated.
  if (!challenge.done) {
    const offers = [offer(challenge.steps[0], done, challenge.steps.length)];
    return { ...answer, content, offers };
  }
  // The group counts as done only when no step is left: three of four steps give 0, four give 1.
  // Each step goes out as an offer of its own with one date or none.
  const finished = done.length === challenge.steps.length;
  const group = {
    accomplishment_quantity: Number(finished),
    max_accomplishment_quantity: '1',
    offers: challenge.steps.map((step, index) => {
      const at = progress[index];
      return offer(step, at ? [at] : [], 1);
    }),
  };
  return { ...answer, content, challenges: [group] };
}

/**
 * A negative figure lies before world.since: -4 is four days earlier.
 */
function fromBeginning(world: World, days: number): string {
  return daysAfter(world.since, days).toISOString();
}
