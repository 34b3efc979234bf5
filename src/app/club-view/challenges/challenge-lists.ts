import { LoyaltyConstant } from '../../core/club/club-codes';
import type { ChallengeOffer, LoyaltyCommunication } from '../../core/club/communication';
import { currentTime } from '../../core/utilities/current-time';
import { DateUtils } from '../../core/utilities/date-utils';
import { groupsOf, isUnlimited, repeatedOf, stepsOf } from './challenge';

interface ChallengeLists {
  /** Still to be met, each in the order of the club. */
  readonly incompleted: readonly LoyaltyCommunication[];
  /** Met, or over. */
  readonly completed: readonly LoyaltyCommunication[];
}

/** A challenge of both forms stands in both lists while only one of them is met. */
export function challengeLists(all: readonly LoyaltyCommunication[]): ChallengeLists {
  return {
    incompleted: all.filter((one) => isRunning(one) === true && openForms(one).includes(true)),
    completed: all.filter((one) => isRunning(one) === false || openForms(one).includes(false)),
  };
}

/** Undefined where nobody knows the end. */
function isRunning({ end_time }: LoyaltyCommunication): boolean | undefined {
  const end = DateUtils.toDate(end_time);
  return end ? end >= currentTime() : undefined;
}

/** For the steps and for what is to be repeated, where there are such: whether anything is left to do. */
function openForms(challenge: LoyaltyCommunication): readonly boolean[] {
  const groups = groupsOf(challenge);
  const repeated = repeatedOf(challenge);
  return [
    ...(groups.length ? [groups.some(({ offers }) => offers?.some(isOpen))] : []),
    ...(repeated ? [isOpen(repeated)] : []),
  ];
}

const isOpen = (offer: ChallengeOffer) =>
  offer.accomplishment_quantity === LoyaltyConstant.notAccomplishment || isUnlimited(offer);

/** How often a challenge was met. */
interface ChallengeTimes {
  /** "3", or "0/2" of those that count. */
  readonly text: string;
  readonly isPlural: boolean;
}

export function timesOf(challenge: LoyaltyCommunication): ChallengeTimes {
  const repeated = repeatedOf(challenge);
  const offers = repeated ? [repeated] : (stepsOf(challenge)?.offers ?? []);
  const unlimited = offers.filter(isUnlimited);
  if (unlimited.length) {
    const times = sum(unlimited, 'accomplishment_quantity');
    return { text: String(times), isPlural: times > 1 };
  }
  const [times, most] = [
    sum(offers, 'accomplishment_quantity'),
    sum(offers, 'max_accomplishment_quantity'),
  ];
  return { text: `${times}/${most}`, isPlural: true };
}

const sum = (
  offers: readonly ChallengeOffer[],
  field: 'accomplishment_quantity' | 'max_accomplishment_quantity',
) => offers.reduce((total, offer) => total + (Number(offer[field]) || 0), 0);
