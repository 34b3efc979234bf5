import { repeatedOf, stepsOf } from '../../club-view/challenges/challenge';
import type { LoyaltyCommunication } from '../../core/club/communication';

/** Where the club shows its challenges, among everything that it tells. */
const CHALLENGES = 9;

/** A challenge that the member hasn't met once. */
export function isActiveChallenge(communication: LoyaltyCommunication): boolean {
  const isNew = (one?: { readonly accomplishment_quantity: number }) =>
    one?.accomplishment_quantity === 0;
  return (
    communication.content.location?.id === CHALLENGES &&
    (isNew(stepsOf(communication)) || isNew(repeatedOf(communication)))
  );
}
