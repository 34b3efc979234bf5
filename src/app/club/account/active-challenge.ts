import { repeatedOf, stepsOf } from '../../club-view/challenges/challenge';
import type { LoyaltyCommunication } from '../../core/club/communication';

/** Whether the member hasn't met it once. */
export const isActiveChallenge = (challenge: LoyaltyCommunication): boolean =>
  [stepsOf(challenge), repeatedOf(challenge)].some((one) => one?.accomplishment_quantity === 0);
