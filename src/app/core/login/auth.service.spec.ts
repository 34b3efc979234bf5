/*
 * Runs the sign-in of club members against a sandbox server, from a stored login at the start to
 * the renewal or refusal of a token later on. Tests prepare the device's storage, push
 * interruptions that spoil certain requests, and start the app. They then judge by the member in
 * use, by the requests that the sandbox has recorded and by what is left in storage. Storage and
 * sandbox are new for each test, so both must be prepared before the step that they are meant to
 * affect.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { firstValueFrom, forkJoin, lastValueFrom, Observable } from 'rxjs';
import { customers } from '../../../../sandbox/members/seeded-members.ts';
import { issueToken } from '../../../../sandbox/members/tokens.ts';
import type { Sandbox } from '../../../../sandbox/sandbox.ts';
import type { Interruption } from '../../../../sandbox/traffic.ts';
import { startCore } from '../../../testing/core';
import { startSandbox } from '../../../testing/sandbox';
import { LoyaltyService } from '../club/loyalty.service';
import { SecureStorage } from '../device/device-storage';
import { CommunicationService } from '../http/communication.service';
import { TIME_LIMIT } from '../http/time-limit';
import { createEmptyUserData } from '../member/user-data';
import { type ClubAccess, UserDataPersService } from '../member/user-data-pers.service';
import type { QuaylineCardRequest } from '../quayline/card-requests';
import { UserCardsService } from '../quayline/user-cards.service';
import { AuthService } from './auth.service';

const ANA = { user: '12345678Z', password: 'velero1' };

let sandbox: Sandbox;

beforeEach(() => {
  localStorage.clear();
  sandbox = startSandbox();
});

/** What an earlier run of the app has left on the device. */
function seedDevice(kept: Record<string, unknown> = {}): void {
  // Issued by the sandbox itself, so its server knows the token.
  const token = issueToken(sandbox.world, customers.ana);
  // What a test passes in replaces the defaults of the same key. Texts are stored as they are,
  // which lets a test leave broken JSON behind; other values are written as JSON.
  for (const [key, value] of Object.entries({ AUTHDATA: { token }, LOGINDATA: ANA, ...kept })) {
    localStorage.setItem(key, typeof value === 'string' ? value : JSON.stringify(value));
  }
}

async function startApp() {
  // Requests are given 300 ms here instead of 15 seconds. Delays in the tests are chosen around
  // this: 500 runs into the limit, 100 or 200 doesn't.
  await startCore({ provide: TIME_LIMIT, useValue: 300 });
  return {
    auth: TestBed.inject(AuthService),
    users: TestBed.inject(UserDataPersService),
    router: TestBed.inject(Router),
  };
}

function asked(path: string) {
  return sandbox.world.requests.filter((request) => request.path === `/api/${path}`);
}

function settings(): Observable<unknown> {
  // The call brings an outdated token in its query, so a current one in the recorded request must
  // have been put there on the way.
  return TestBed.inject(CommunicationService).get('/api/login-config', { token: 'an old one' });
}

describe('a member who comes back', () => {
  it('is signed in once, whoever asks', async () => {
    seedDevice();
    const { auth, users } = await startApp();
    // Both ask before either has an answer; one request of each kind below shows that they share
    // the same login.
    const [member, signedIn] = await Promise.all([
      firstValueFrom(auth.refreshUserData()),
      auth.validateClubToken(),
    ]);
    expect(signedIn).toBe(true);
    expect(member.userData.nombre).toBe('ANA');
    expect(users.user.loginData.customerId).toBe(String(customers.ana));
    const logins = ['auth/login', 'loginclub', 'club/datos'].map((path) => asked(path).length);
    expect(logins).toEqual([1, 1, 1]);
  });

  it('is no guest when the phone fails to store who they are', async () => {
    const { auth, users } = await startApp();
    vi.spyOn(TestBed.inject(SecureStorage), 'set').mockRejectedValue(new Error('osError'));
    await firstValueFrom(auth.signIn(ANA));
    expect(await auth.validateClubToken()).toBe(true);
    // Leaves the failed write time to do harm before the member is looked at again.
    await new Promise((resolve) => setTimeout(resolve, 20));
    expect(users.userData.userData.nombre).toBe('ANA');
  });

  it('stays signed in when a start without network comes between', async () => {
    seedDevice();
    sandbox.world.interruptions.push({ path: 'api', connection: 'silent' });
    expect(await (await startApp()).auth.validateClubToken()).toBe(false);

    // Emptying the list mends the network for the second start, which finds the storage as the
    // failed one has left it.
    sandbox.world.interruptions.length = 0;
    expect(await (await startApp()).auth.validateClubToken()).toBe(true);
  });

  it('is signed in although the first answer takes too long', async () => {
    seedDevice();
    // The answer would come after 500 ms, past the limit of 300. The interruption counts for one
    // request, so a second try gets through.
    sandbox.world.interruptions.push({ path: 'loginclub', delay: 500, times: 1 });
    expect(await (await startApp()).auth.validateClubToken()).toBe(true);
  });

  it.each(['loginclub', 'club/datos'])(
    'stays signed in when the phone falls asleep before its request for %s',
    async (path) => {
      seedDevice();
      sandbox.world.interruptions.push({ path, delay: 100, times: 1 });
      const { auth } = await startApp();
      const signedIn = auth.validateClubToken();
      // The clock may jump only once the request is on its way; earlier, the app would simply
      // start at the later time.
      await vi.waitFor(() => expect(asked(path)).toHaveLength(1));
      onTestFinished(() => void vi.useRealTimers());
      // Without fake timers this moves the date alone: the delay of 100 ms still passes in real
      // time while five hours seem to go by.
      vi.setSystemTime(Date.now() + 5 * 3_600_000);
      expect(await signedIn).toBe(true);
    },
  );

  it('is signed in as soon as the network is back', async () => {
    seedDevice();
    sandbox.world.interruptions.push({ path: 'api', connection: 'silent' });
    const { auth } = await startApp();
    expect(await auth.validateClubToken()).toBe(false);

    // The same running app is asked again, so the earlier failure must not be remembered as its
    // answer.
    sandbox.world.interruptions.length = 0;
    expect(await auth.validateClubToken()).toBe(true);
  });
});

it.each([
  ['a guest', null],
  ['another member', { user: '41520964F', password: 'marina2' }],
])('%s stays who they are when a sign-in gets no profile', async (_who, before) => {
  const { auth, users } = await startApp();
  if (before) await firstValueFrom(auth.signIn(before));
  const earlier = { token: auth.authData, member: users.userData };
  // Added after the first sign-in, which needs the profile too. Ana's login itself succeeds and
  // only her profile fails, so a token taken over too early would show up in the comparison below.
  sandbox.world.interruptions.push({ path: 'club/datos', status: 500 });

  await expect(firstValueFrom(auth.signIn(ANA))).rejects.toMatchObject({ status: 500 });
  expect({ token: auth.authData, member: users.userData }).toEqual(earlier);
  expect(await firstValueFrom(auth.loggedInClub$)).toBe(before !== null);
});

describe('whoever signs in by hand', () => {
  const MARIA = { user: '41520964F', password: 'marina2' };

  it('stays, whatever login of another member was still on its way', async () => {
    seedDevice();
    // Holds up Ana's login alone: it is used up by the time Maria signs in.
    sandbox.world.interruptions.push({ path: 'loginclub', delay: 100, times: 1 });
    const { auth, users } = await startApp();
    // The overtaken login may end without a value, for which lastValueFrom would reject if it had
    // no default.
    const earlier = lastValueFrom(auth.refreshUserData(), { defaultValue: null });
    await vi.waitFor(() => expect(asked('loginclub')).toHaveLength(1));
    await firstValueFrom(auth.signIn(MARIA));
    await earlier;
    // Outlasts the 100 ms of the delayed answer, which would have replaced the member by now.
    await new Promise((resolve) => setTimeout(resolve, 150));

    expect(users.userData.customerId).toBe(String(customers.mariaDelMar));
    expect(sandbox.world.tokens.get(auth.authData?.token ?? '')?.holder).toBe(
      customers.mariaDelMar,
    );
  });

  it('needs no name, no route and nothing else that the club can do without', async () => {
    const { auth, users } = await startApp();
    const body = { numDoc: MARIA.user, nombre: null, rutaFavorita: null, puntos: null };
    sandbox.world.interruptions.push({ path: 'club/datos', status: 200, body });
    await firstValueFrom(auth.signIn(MARIA));
    // Fields that came as null have the values of an empty member, not null.
    expect(users.userData.userData).toEqual({
      ...createEmptyUserData().userData,
      numDoc: MARIA.user,
    });
  });
});

describe('a token that has run out', () => {
  // Signs in first and then moves the clock two hours on, past the life of the token. The list of
  // requests is emptied last, so the tests count from the renewal on.
  beforeEach(async () => {
    seedDevice();
    await firstValueFrom((await startApp()).auth.refreshUserData());
    vi.setSystemTime(Date.now() + 2 * 3_600_000);
    sandbox.world.requests.length = 0;
  });

  afterEach(() => vi.useRealTimers());

  it('is renewed once for all the calls that wait for it', async () => {
    await firstValueFrom(forkJoin([settings(), settings()]));

    expect(asked('loginclub')).toHaveLength(1);
    const renewed = TestBed.inject(AuthService).authData?.token ?? '';
    // Recorded requests show a token by the name that the sandbox gives it, hence the lookup.
    const name = sandbox.world.tokens.get(renewed)?.name;
    const carried = asked('login-config').map(({ headers, query }) => [
      headers['authorization'],
      query['token'],
    ]);
    expect(carried).toEqual([
      [`Bearer ${name}`, name],
      [`Bearer ${name}`, name],
    ]);
  });

  it('brings what the member has changed on another phone, for which no call waits', async () => {
    const { record } = sandbox.world.members.list[0];
    Object.assign(record, { phoneVld: '600100009', firstname: 'JOANA' });
    // Keeps the profile back for 200 ms, so the call below is answered while the old one is still
    // in use.
    sandbox.world.interruptions.push({ path: 'club/datos', delay: 200 });
    await firstValueFrom(settings());
    const users = TestBed.inject(UserDataPersService);
    expect(users.userData.userData.telefono).toBe('600100001');
    // A change made on this phone while the profile is on its way. The answer says JOANA, yet AINA
    // has to stay, while the new telephone number is taken over.
    users.changeProfile({ nombre: 'AINA' });
    await vi.waitFor(() =>
      expect(users.userData.userData).toMatchObject({
        ...{ telefono: '600100009', nombre: 'AINA', apellido1: 'FERRER' },
      }),
    );
  });

  it('is renewed in an address that holds it', async () => {
    const cards = TestBed.inject(UserCardsService);
    // Whether the card is saved doesn't matter here, only what the request carried.
    await firstValueFrom(cards.saveDataCard({ alias: 'Ana' } as QuaylineCardRequest)).catch(
      () => 0,
    );
    const { headers, query } = asked('quayline/save')[0];
    expect(headers['authorization']).toBe(`Bearer ${query['token']}`);
  });

  it('is renewed in what the calls of the club carry, now and later', async () => {
    const askForOffers = () => firstValueFrom(TestBed.inject(LoyaltyService).getClubOffers());
    await askForOffers();
    // The second call finds the token renewed already. Both must carry the same one, in the header
    // as well as in the body, where an old copy could linger.
    await askForOffers();
    const carried = asked('loyalty/communications/offers').map(({ headers, body }) => [
      headers['authorization'],
      `Bearer ${(body as ClubAccess).tokenLoyalty}`,
    ]);
    const token = `Bearer ${customers.ana}-3`;
    expect(carried).toEqual([
      [token, token],
      [token, token],
    ]);
  });

  // A refusal is known by a status of 401 or 403, or by a count of attempts in the body, be it
  // number or text and whatever the status, even 200.
  it.each<[string, Interruption]>([
    ['the password has changed', { path: 'loginclub', status: 403, body: { attempts: 1 } }],
    ['the server refuses the login', { path: 'loginclub', status: 401 }],
    [
      'the password has changed, and the refusal has a status of its own',
      { path: 'loginclub', status: 500, body: { attempts: '1', maxAttempts: '5' } },
    ],
    [
      'the password has changed, and the refusal comes as any answer',
      { path: 'loginclub', status: 200, body: { attempts: 1, maxAttempts: 5 } },
    ],
  ])('leads to the login when %s, and nothing of the member stays', async (_cause, refusal) => {
    sandbox.world.interruptions.push(refusal);
    // Both calls wait for the one renewal and both fail; allSettled keeps the first failure from
    // ending the test.
    const calls = await Promise.allSettled([settings(), settings()].map((c) => firstValueFrom(c)));

    expect(calls.map(({ status }) => status)).toEqual(['rejected', 'rejected']);
    // Neither call was sent on with the old token.
    expect(asked('login-config')).toEqual([]);
    // The way to the login and the clearing of the storage may still be under way when the calls
    // fail.
    await vi.waitFor(() => {
      expect(TestBed.inject(Router).url).toBe('/login');
      expect(localStorage).toHaveLength(0);
    });
    expect(TestBed.inject(UserDataPersService).isLogged).toBe(false);
  });

  it('takes the login that the phone keeps for a finger along when the password has changed', async () => {
    localStorage.setItem('BIOMETRIC-DATA', JSON.stringify({ user: ANA.user }));
    localStorage.setItem('biometrics', JSON.stringify(ANA));
    const body = { attempts: 1, maxAttempts: 5 };
    // Has the status of a plain refusal, but the body counts attempts, which tells of a wrong
    // password.
    sandbox.world.interruptions.push({ path: 'loginclub', status: 401, body });
    await firstValueFrom(settings()).catch(() => undefined);
    await vi.waitFor(() => expect(localStorage).toHaveLength(0));
  });

  it('keeps the member while the servers cannot be reached', async () => {
    // One lost request makes the renewal fail with status 0. The second call renews with the login
    // that was kept, which a refusal would have deleted.
    sandbox.world.interruptions.push({ path: 'api', connection: 'lost', times: 1 });
    await expect(firstValueFrom(settings())).rejects.toMatchObject({ status: 0 });
    await expect(firstValueFrom(settings())).resolves.toBeTruthy();
  });

  it.each([
    ['reads the farewell once the club has let them go', true, 'left the club'],
    ['reads none as long as they are a member', false, 'refused'],
  ])(
    'of who asked to leave while the connection was lost, %s',
    async (_behaviour, isCarriedOut, expected) => {
      const auth = TestBed.inject(AuthService);
      // Subscribed before anything happens, so the end of the session can't be missed.
      const ended = firstValueFrom(auth.sessionEnded$);
      // Renews the token first, so that the request to leave goes out with a valid one.
      await firstValueFrom(settings());
      const lost: Interruption = { path: 'bajaclub', status: 504, times: 1 };
      // Either way the app sees a 504; with isCarriedOut the server has let the member go all the
      // same.
      sandbox.world.interruptions.push(isCarriedOut ? { ...lost, isCarriedOut } : lost);
      await firstValueFrom(auth.dropOut(1, '')).catch(() => undefined);
      // The renewal above accounts for one request for the profile. A further one shows that the
      // app has asked whether the member is still there.
      await vi.waitFor(() => expect(asked('club/datos').length).toBeGreaterThan(1));
      await new Promise((resolve) => setTimeout(resolve, 50));

      sandbox.world.interruptions.push({ path: 'loginclub', status: 403 });
      // The token runs out again and its renewal is refused. That refusal is the same in both
      // cases, so the reason given must come from what the app learnt before.
      vi.setSystemTime(Date.now() + 2 * 3_600_000);
      await firstValueFrom(settings()).catch(() => undefined);
      expect(await ended).toBe(expected);
    },
  );

  it('is not renewed for a member who signs out meanwhile', async () => {
    sandbox.world.interruptions.push({ path: 'loginclub', delay: 50 });
    const call = firstValueFrom(settings());
    // Signs out while the renewal is on its way, not before it has begun.
    await vi.waitFor(() => expect(asked('loginclub')).toHaveLength(1));
    const auth = TestBed.inject(AuthService);
    auth.logout();

    await expect(call).rejects.toThrow();
    // The renewed token would arrive after 50 ms; by now it would have been stored again.
    await new Promise((resolve) => setTimeout(resolve, 100));
    expect(auth.authData).toBeNull();
    expect(localStorage).toHaveLength(0);
  });
});

// Each row names what the device has kept in place of the defaults and what goes wrong on the way.
it.each<[string, Record<string, unknown>, Interruption[]]>([
  ['a server that answers rubbish', {}, [{ path: 'api', status: 200, body: '<html>' }]],
  ['a server that answers an empty record', {}, [{ path: 'api', status: 200, body: {} }]],
  ['a server that never answers', {}, [{ path: 'api', connection: 'silent' }]],
  [
    'a login without a readable token',
    {},
    [{ path: 'loginclub', status: 200, body: { customerId: '1', token: 'x' } }],
  ],
  ['a profile that is none', {}, [{ path: 'club/datos', status: 200, body: 'null' }]],
  ['a stored token that is none, and no password', { AUTHDATA: { token: 'x' }, LOGINDATA: '' }, []],
  ['a stored token that is broken', { AUTHDATA: '{"token' }, []],
  ['a stored password that is broken', { LOGINDATA: '{"user' }, []],
])('%s gives a guest the app', async (_cause, kept, interruptions) => {
  seedDevice(kept);
  sandbox.world.interruptions.push(...interruptions);
  const { auth, users } = await startApp();
  // The answer has to be false: a rejection or an endless wait would fail here too.
  expect(await auth.validateClubToken()).toBe(false);
  expect(users.isLogged).toBe(false);
});
