import { provideLocationMocks } from '@angular/common/testing';
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { addBooking } from '../../../sandbox/bookings/bookings.ts';
import type { BookingOrder } from '../../../sandbox/bookings/sample-booking.ts';
import { customers } from '../../../sandbox/members/seeded-members.ts';
import type { World } from '../../../sandbox/world.ts';
import { startCore } from '../../testing/core';
import { signIn } from '../../testing/members';
import { startSandbox } from '../../testing/sandbox';
import { outlineOfRow } from '../booking/bookings/trip-outline';
import { UserReservationsService } from '../booking/bookings/user-reservations.service';
import { instantOf } from '../core/utilities/company-time';
import { UserDataPersService } from '../core/member/user-data-pers.service';
import { DateUtils } from '../core/utilities/date-utils';
import { byMonth, periodOf } from './bookings/past-trips';
import { UpcomingTripsService } from './upcoming-trips.service';

/** Sold on the 28th of December. */
const trips: Readonly<Record<string, BookingOrder>> = {
  CARPET: {
    ...{ from: 'DEN', to: 'IBZ', inDays: 1, time: '08:00', backAfter: 2, backTime: '20:00' },
    ...{ vehicles: 'T1', extras: 'P', extrasBack: 'P' },
  },
  NIGHT: { from: 'PAL', to: 'BAR', inDays: 1, time: '23:30' },
  OPENED: { from: 'DEN', to: 'IBZ', inDays: 2, time: '08:00', backAfter: 'open' },
  NEWYEAR: {
    ...{ from: 'BAR', to: 'PAL', inDays: 2, time: '10:30', backAfter: 4, backTime: '11:45' },
  },
  ALLDAY: { from: 'IBZ', to: 'FOR', inDays: 3, time: '23:56', backAfter: 0, backTime: '23:56' },
  MORNING: { from: 'IBZ', to: 'FOR', inDays: 5, time: '09:30' },
  EVENING: { from: 'IBZ', to: 'FOR', inDays: 5, time: '20:30' },
  UNPAID: { from: 'DEN', to: 'IBZ', inDays: 1, backAfter: 'open', pending: 'all' },
  GIVENUP: { from: 'DEN', to: 'IBZ', inDays: 1, backAfter: 'open', isCancelled: true },
};

let world: World;
let upcoming: UpcomingTripsService;
const locators = () => upcoming.trips()?.map(({ locator }) => locator);

beforeEach(async () => {
  localStorage.clear();
  world = startSandbox().world;
  await startCore(provideTranslateService({ lang: 'en' }), provideLocationMocks());
  upcoming = TestBed.inject(UpcomingTripsService);
  // The page is there before its member.
  upcoming.refresh();

  world.stoppedAt = instantOf('2026-12-28', '10:00');
  world.bookings.length = 0;
  for (const [locator, order] of Object.entries(trips)) {
    addBooking(world, { ...order, locator, memberId: customers.ana });
  }
});

describe.each(['way out', 'last way'] as const)('a list that goes by the %s', (listsBookingsBy) => {
  it.each([
    ['2026-12-30 00:05', 'NIGHT CARPET OPENED NEWYEAR ALLDAY MORNING EVENING'],
    ['2027-01-02 12:00', 'MORNING CARPET EVENING NEWYEAR OPENED'],
    ['2027-01-03 15:00', 'NEWYEAR EVENING MORNING OPENED'],
    ['2027-01-05 12:00', 'OPENED'],
    ['2027-12-31 00:00', ''],
  ])('at %s tells of trips ahead, and all others are previous ones', async (moment, expected) => {
    const [day, time] = moment.split(' ');
    world.stoppedAt = instantOf(day, time);
    vi.useFakeTimers({ toFake: ['Date'], now: world.stoppedAt });
    onTestFinished(() => void vi.useRealTimers());
    world.switches.listsBookingsBy = listsBookingsBy;
    await signIn();
    await expect.poll(() => locators()?.join(' ')).toBe(expected);

    const bookings = TestBed.inject(UserReservationsService);
    const ofYear = async (year: string) => {
      const period = periodOf(year, null, DateUtils.today());
      const rows = await firstValueFrom(bookings.getUserReservations(period));
      return byMonth(rows.map(outlineOfRow));
    };
    const previous = [...(await ofYear('2026')), ...(await ofYear('2027'))]
      .flatMap((month) => month.trips)
      .map(({ locator }) => locator);
    const all = [...expected.split(' ').filter(Boolean), ...previous];
    expect(all.sort()).toEqual(Object.keys(trips).sort());
  });
});

it.each([
  [500, true],
  [403, false],
])(
  'the trips leave their member signed in after an answer %i: %s',
  async (status, isSignedIn) => {
    world.stoppedAt = null;
    addBooking(world, { from: 'DEN', to: 'IBZ', memberId: customers.ana });
    await signIn();
    await expect.poll(locators).not.toBeUndefined();
    world.interruptions.push({ path: 'reservasusuario', status });
    upcoming.refresh();
    // It is told after the last try.
    await expect.poll(upcoming.hasFailed, { timeout: 10_000 }).toBe(true);
    expect(TestBed.inject(UserDataPersService).isLogged).toBe(isSignedIn);
    expect(locators() !== undefined).toBe(isSignedIn);
  },
  15_000,
);
