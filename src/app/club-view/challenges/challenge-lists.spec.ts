/*
 * Checks how challenges are sorted into open and completed ones and how their count is worded.
 * Small builders make the two forms a challenge can have, and the clock is fixed so that an end
 * time is clearly ahead or past.
 */
import type { ChallengeOffer, LoyaltyCommunication } from '../../core/club/communication';
import { challengeLists, timesOf } from './challenge-lists';

const now = new Date('2027-02-10T09:00:00Z');
const [tomorrow, yesterday] = ['2027-02-11T09:00:00Z', '2027-02-09T09:00:00Z'];

/**
 * The limit is text while the count is a number, and '0' stands for no limit.
 */
const met = (accomplishment_quantity: number, max_accomplishment_quantity: string) =>
  ({ accomplishment_quantity, max_accomplishment_quantity }) as ChallengeOffer;
const repeated = (offer: ChallengeOffer) => ({ challenges: null, offers: [offer] });
const steps = (...offers: ChallengeOffer[]) => ({ challenges: [{ offers }], offers: null });

// Only Date is faked; timers keep running as usual.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now }));
afterEach(() => void vi.useRealTimers());

// Steps are added up: 1 of 1 and 0 of 1 give '1/2'. Without a limit the count stands alone, as
// '3'.
it.each([
  ['never met', repeated(met(0, '2')), tomorrow, 'incompleted', '0/2'],
  ['met as often as it counts', repeated(met(1, '1')), tomorrow, 'completed', '1/1'],
  ['without a limit', repeated(met(3, '0')), tomorrow, 'incompleted', '3'],
  ['with a step left', steps(met(1, '1'), met(0, '1')), tomorrow, 'incompleted', '1/2'],
  ['with all steps done', steps(met(1, '1'), met(1, '1')), tomorrow, 'completed', '2/2'],
  ['as one record', { challenges: { offers: [met(0, '1')] } }, tomorrow, 'incompleted', '0/1'],
  ['that is over', repeated(met(0, '0')), yesterday, 'completed', '0'],
])('a challenge %s is listed once', (_which, forms, end_time, list, times) => {
  const challenge = { ...forms, end_time } as unknown as LoyaltyCommunication;
  // The computed key replaces one of the empty lists, so the other must stay empty.
  expect(challengeLists([challenge])).toEqual({
    incompleted: [],
    completed: [],
    [list]: [challenge],
  });
  expect(timesOf(challenge).text).toBe(times);
});

it('names one time, and several', () => {
  const ofTimes = (times: number) =>
    timesOf(repeated(met(times, '0')) as unknown as LoyaltyCommunication).isPlural;
  expect([0, 1, 2].map(ofTimes)).toEqual([false, false, true]);
});
