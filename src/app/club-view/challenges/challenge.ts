import type {
  Challenge,
  ChallengeOffer,
  LoyaltyCommunication,
} from '../../core/club/communication';
import type { ClubTexts } from '../../core/club/texts';
import { DateUtils } from '../../core/utilities/date-utils';

/** The club sends one record or a list of them. */
const listOf = <Value>(value: Value | readonly Value[] | null | undefined): readonly Value[] =>
  ([] as readonly Value[]).concat(value ?? []);

/** The groups of steps, each to be done once, that the challenge consists of: hardly ever more than one. */
export const groupsOf = (challenge: LoyaltyCommunication): readonly Challenge[] =>
  listOf<Challenge>(challenge.challenges);

export const stepsOf = (challenge: LoyaltyCommunication): Challenge | undefined =>
  groupsOf(challenge)[0];

/** The one thing that has to be done several times. */
export const repeatedOf = (challenge: LoyaltyCommunication): ChallengeOffer | undefined =>
  listOf<ChallengeOffer>(challenge.offers)[0];

/** May be met as often as one likes. */
export const isUnlimited = (offer: ChallengeOffer): boolean =>
  offer.max_accomplishment_quantity === '0';

interface ChallengeStep {
  readonly name: ClubTexts;
  readonly isDone: boolean;
  /** The moment at which it was done. */
  readonly doneAt?: string;
}

/** What is done and what is to do, one by one. */
export function stepListOf(challenge: LoyaltyCommunication): readonly ChallengeStep[] {
  const steps = (stepsOf(challenge)?.offers ?? []).map((step) => ({
    name: step.offer_sd,
    isDone: step.accomplishment === 1,
    doneAt: step.accomplishment_history?.[0],
  }));
  const repeated = repeatedOf(challenge);
  const done = repeated?.accomplishment_progress ?? 0;
  const times = Math.max(done, repeated?.interaction_quantity ?? 0);
  return [
    ...steps,
    ...Array.from({ length: times }, (_, time) => ({
      name: repeated!.offer_sd,
      isDone: time < done,
      doneAt: repeated!.accomplishment_history?.[time],
    })),
  ];
}

/** Whole days, none once it has ended. */
export const daysLeft = ({ end_time }: LoyaltyCommunication): number =>
  end_time ? Math.max(0, DateUtils.daysFromToday(end_time)) : 0;

interface ChallengeProgress {
  readonly done: number;
  /** 0 for a challenge that counts nothing. */
  readonly total: number;
}

export function progressOf(challenge: LoyaltyCommunication): ChallengeProgress {
  const steps = stepsOf(challenge)?.offers;
  if (steps) {
    const done = steps.filter(({ accomplishment }) => accomplishment === 1);
    return { done: done.length, total: steps.length };
  }
  const repeated = repeatedOf(challenge);
  return {
    done: repeated?.accomplishment_progress ?? 0,
    total: repeated?.interaction_quantity ?? 0,
  };
}
