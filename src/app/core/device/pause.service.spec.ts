import { computed } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { DateUtils } from '../utilities/date-utils';
import { BrowserDevice } from './browser-device';
import { PauseService } from './pause.service';
import { provideDevice } from './provide-device';

const MINUTE = 60_000;
const noon = new Date('2027-03-01T11:00:00Z');
const beforeMidnight = new Date('2027-03-01T22:58:00Z');

let device: BrowserDevice;
let pauses: PauseService;
let ended: number;

function startAt(now: Date): void {
  vi.useFakeTimers({ now });
  onTestFinished(() => void vi.useRealTimers());
  TestBed.configureTestingModule({ providers: [provideDevice()] });
  device = TestBed.inject(BrowserDevice);
  pauses = TestBed.inject(PauseService);
  ended = 0;
  pauses.ended$.subscribe(() => ended++);
}

function beAway(minutes: number): void {
  device.leave();
  vi.advanceTimersByTime(minutes * MINUTE);
  device.resume();
}

it.each<[string, Date, number, number]>([
  ['a moment is none', noon, 4, 0],
  ['five minutes are one', noon, 5, 1],
  ['nor does a new day need more than a moment', beforeMidnight, 4, 1],
  ['a night is one, not two', beforeMidnight, 600, 1],
])('after a pause: %s', (_behaviour, now, minutes, expected) => {
  startAt(now);
  beAway(minutes);
  beAway(1);
  expect(ended).toBe(expected);
});

it.each([
  ['', beforeMidnight, '01/03/2027', '02/03/2027'],
  // Not on every phone.
  [' in which the clocks change', new Date('2027-03-27T22:58:00Z'), '27/03/2027', '28/03/2027'],
])(
  'a new day%s begins before the eyes of the traveller, and dates follow it',
  (_, now, day, next) => {
    startAt(now);
    const today = computed(() => DateUtils.today());
    expect(today()).toBe(day);
    vi.advanceTimersByTime(3 * MINUTE);
    expect([today(), ended]).toEqual([next, 1]);
  },
);

it('whoever pays in their bank’s app is not away', async () => {
  startAt(noon);
  let pay = () => {};
  pauses.noneDuring(new Promise<void>((paid) => (pay = paid)));
  beAway(20);
  expect(ended).toBe(0);
  pay();
  await vi.advanceTimersByTimeAsync(0);
  beAway(20);
  expect(ended).toBe(1);
});
