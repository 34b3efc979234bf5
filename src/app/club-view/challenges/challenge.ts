import type {
  Challenge,
  ChallengeOffer,
  LoyaltyCommunication,
} from '../../core/club/communication';

/** The club sends one record or a list of them. */
const firstOf = <Value>(value: Value | readonly Value[] | null | undefined): Value | undefined =>
  ([] as readonly Value[]).concat(value ?? [])[0];

/** The group of steps, each to be done once, that the challenge consists of. */
export const stepsOf = (challenge: LoyaltyCommunication): Challenge | undefined =>
  firstOf<Challenge>(challenge.challenges);

/** The one thing that has to be done several times. */
export const repeatedOf = (challenge: LoyaltyCommunication): ChallengeOffer | undefined =>
  firstOf<ChallengeOffer>(challenge.offers);

export interface ChallengeProgress {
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
