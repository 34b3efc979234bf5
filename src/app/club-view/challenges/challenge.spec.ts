/*
 * Checks that progressOf counts alike whether the club sends a record or a list, and that it falls
 * back to the repeated offer when there is no group.
 */
import type { LoyaltyCommunication } from '../../core/club/communication';
import { progressOf } from './challenge';

describe('a challenge', () => {
  // Only an accomplishment of 1 counts as done, so the group below gives 2 of 3.
  const step = (accomplishment: number) => ({ accomplishment });
  const group = { offers: [step(1), step(0), step(1)] };
  const repeated = { accomplishment_progress: 2, interaction_quantity: 5 };

  it.each([
    ['a list of groups', { challenges: [group], offers: null }, 2, 3],
    ['one group', { challenges: group }, 2, 3],
    ['one thing to repeat', { challenges: null, offers: repeated }, 2, 5],
    ['a list with it', { challenges: [], offers: [repeated] }, 2, 5],
    ['nothing to count', { challenges: null, offers: null }, 0, 0],
  ])('as %s tells what is done and what there is to do', (_form, challenge, done, total) => {
    expect(progressOf(challenge as unknown as LoyaltyCommunication)).toEqual({ done, total });
  });
});
