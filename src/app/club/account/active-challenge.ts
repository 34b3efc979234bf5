import { repeatedOf, stepsOf } from '../../club-view/challenges/challenge';
import { LoyaltyConstant } from '../../core/club/club-codes';
import type { LoyaltyCommunication } from '../../core/club/communication';

/** A challenge, among everything that the club tells, that the member hasn't met once. */
export const isActiveChallenge = (communication: LoyaltyCommunication): boolean =>
  communication.content.location?.id === LoyaltyConstant.locationId &&
  [stepsOf(communication), repeatedOf(communication)].some(
    (challenge) => challenge?.accomplishment_quantity === LoyaltyConstant.notAccomplishment,
  );
