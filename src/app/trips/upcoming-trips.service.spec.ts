import { provideLocationMocks } from '@angular/common/testing';
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { addBooking } from '../../../sandbox/bookings/bookings.ts';
import { customers } from '../../../sandbox/members/seeded-members.ts';
import type { World } from '../../../sandbox/world.ts';
import { startCore } from '../../testing/core';
import { signIn } from '../../testing/members';
import { startSandbox } from '../../testing/sandbox';
import { UserDataPersService } from '../core/member/user-data-pers.service';
import { UpcomingTripsService } from './upcoming-trips.service';

describe('the trips of a member', () => {
  let world: World;
  let upcoming: UpcomingTripsService;
  const locators = () => upcoming.trips()?.map(({ locator }) => locator);

  beforeEach(async () => {
    localStorage.clear();
    world = startSandbox().world;
    world.bookings.length = 0;
    await startCore(provideTranslateService({ lang: 'en' }), provideLocationMocks());
    upcoming = TestBed.inject(UpcomingTripsService);
    // The page is there before its member.
    upcoming.refresh();
    for (const [locator, inDays, pending] of [
      ['B', 9, 0],
      ['C', 5, 'all'],
      ['A', 20, 0],
    ] as const) {
      addBooking(world, {
        from: 'DEN',
        to: 'IBZ',
        locator,
        inDays,
        pending,
        memberId: customers.ana,
      });
    }
  });

  it('begin with the next one; the first that is paid stands on the home page', async () => {
    await signIn();
    await expect.poll(locators).toEqual(['C', 'B', 'A']);
    expect(upcoming.nextTrip()?.locator).toBe('B');
  });

  it.each([
    [500, true],
    [403, false],
  ])('leave them signed in after an answer %i: %s', async (status, staysSignedIn) => {
    await signIn();
    await expect.poll(locators).toHaveLength(3);
    world.interruptions.push({ path: 'reservasusuario', status });
    upcoming.refresh();
    await expect.poll(upcoming.hasFailed).toBe(true);
    expect(TestBed.inject(UserDataPersService).isLogged).toBe(staysSignedIn);
    expect(locators()?.length).toBe(staysSignedIn ? 3 : undefined);
  });
});
