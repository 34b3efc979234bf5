/*
 * Tests the sandbox over its addresses, as the app calls it: members and their tokens, points and
 * coupons, contact details and contents. Each test calls startSandbox first, after which plain
 * fetch reaches the sandbox, and changes its world directly where time or bookings matter.
 * Requests for a member carry the token that signIn fetches in two steps.
 */
import { priceOfTrip } from '../../sandbox/bookings/booking.ts';
import { addBooking } from '../../sandbox/bookings/bookings.ts';
import { daysAfter } from '../../sandbox/calendar.ts';
import { balanceOf } from '../../sandbox/club/points.ts';
import { configuration } from '../../sandbox/configuration.ts';
import { customers } from '../../sandbox/members/seeded-members.ts';
import type { Sandbox } from '../../sandbox/sandbox.ts';
import { purchaseOf } from '../app/core/club/exchange';
import { startSandbox } from './sandbox';

const ana = { document: '12345678Z', password: 'velero1' };

async function post(path: string, body: unknown, token?: string): Promise<Response> {
  return fetch(`/api/${path}`, {
    method: 'POST',
    headers: token ? { authorization: `Bearer ${token}` } : {},
    body: JSON.stringify(body),
  });
}

/**
 * First the app itself signs in; the token it gets is the bearer for the member's sign-in, which
 * carries document and password in Base64. The bare Response is handed back so that tests can look
 * at refusals too.
 */
async function signIn(document: string, password: string): Promise<Response> {
  const service = await post('auth/login', { username: 'corvenna-app', password: 'sandbox' });
  const { jwtRefreshToken } = await service.json();
  const pair = { data1: btoa(document), data2: btoa(password) };
  return post('loginclub?version=3.10.240', pair, jwtRefreshToken);
}

describe('the sandbox', () => {
  let sandbox: Sandbox;
  beforeEach(() => (sandbox = startSandbox()));

  it('locks an account after five wrong passwords until it is recovered', async () => {
    // One after the other, as each answer tells the count so far: 1 after the first, 5 after the
    // last. From then on even the right password gets 403.
    for (const attempts of [1, 2, 3, 4, 5]) {
      const refused = await signIn(ana.document, 'wrong');
      expect([refused.status, await refused.json()]).toEqual([403, { attempts, maxAttempts: 5 }]);
    }
    expect((await signIn(ana.document, ana.password)).status).toBe(403);
    expect(await (await fetch('/api/olvidopassword?documento=12345678Z')).json()).toBe('OK');
    expect((await signIn(ana.document, ana.password)).status).toBe(200);
  });

  it('answers a member only while their token is good', async () => {
    sandbox.world.stoppedAt = new Date('2026-07-01T10:00:00Z');
    const { customerId, token } = await (await signIn(ana.document, ana.password)).json();
    const profile = () =>
      fetch(`/api/club/datos?customerId=${customerId}&token=${token}`, {
        headers: { authorization: `Bearer ${token}` },
      });
    expect(await (await profile()).json()).toMatchObject({ nombre: 'ANA', prefijoTelefono: '34' });
    // One hour and one second after sign-in, with the same token.
    sandbox.world.stoppedAt = new Date('2026-07-01T11:00:01Z');
    expect((await profile()).status).toBe(401);
  });

  it('keeps passwords and tokens out of its log, but tells tokens apart', async () => {
    const { token } = await (await signIn(ana.document, ana.password)).json();
    await post('loyalty/user/member/balance', { tokenLoyalty: token }, token);
    const log = JSON.stringify(sandbox.world.requests);
    expect(log).not.toContain(token);
    expect(log).not.toContain(btoa(ana.password));
    // The last request is the balance above; its header is logged with a short label in place of
    // the token.
    expect(sandbox.world.requests.at(-1)?.headers['authorization']).toBe('Bearer 100001-1');
  });

  it('turns points into coupons until they are spent', async () => {
    const { customerId, token } = await (await signIn(ana.document, ana.password)).json();
    // The token goes along twice, in the body and as bearer.
    const ask = (path: string, more = {}) =>
      post(`loyalty/${path}`, { memberId: customerId, tokenLoyalty: token, ...more }, token);
    const points = async () => (await (await ask('user/member/balance')).json())[0].available;
    const buy = async () => {
      const purchase = purchaseOf('CVN000002', 2, 'ana.ferrer@example.com');
      return (await ask('user/member/exchanges/change', purchase)).status;
    };

    const before = await points();
    // The calls run in order. The second, equal purchase is turned down with 409 and costs
    // nothing: two units at 400 take 800 once.
    expect([await buy(), await buy()]).toEqual([200, 409]);
    expect(await points()).toBe(before - 800);
    const coupons: { what_cd: string }[] = await (
      await ask('user/members/get-assigns-codes')
    ).json();
    // One coupon for each of the two units, looked for at the end of the list because Ana may hold
    // older ones.
    expect(coupons.slice(-2).map((coupon) => coupon.what_cd)).toEqual(['CVN000002', 'CVN000002']);
  });

  it('has points for a paid trip, to be spent once it is over, and none for a cancelled one', () => {
    const { world } = sandbox;
    // Held at the world's own start, so that the trips ordered below are still ahead and their
    // points pending.
    world.stoppedAt = world.since;
    const points = () => balanceOf(world, customers.ana);
    const before = points();
    const order = { from: 'DEN', to: 'IBZ', inDays: 3, backAfter: 4, memberId: customers.ana };
    const [trip, other] = [addBooking(world, order), addBooking(world, order)];
    // Wholly unpaid, so it adds nothing: the sum below is 2 * earned and not 3 * earned.
    addBooking(world, { ...order, pending: 'all' });
    // Whole points only: a total of 145.90 would give 145.
    const earned = Math.floor(priceOfTrip(trip.trip).total);
    expect(points()).toEqual({ ...before, pending: before.pending + 2 * earned });

    other.isCancelled = true;
    expect(points()).toEqual({ ...before, pending: before.pending + earned });
    // Replaces all bookings by the one trip, in the same array, so that no other can have points
    // pending. Twelve days on, the departure after 3 days and the return 4 days later are both
    // past.
    world.bookings.splice(0, Infinity, trip);
    world.stoppedAt = daysAfter(world.since, 12);
    expect(points()).toMatchObject({ available: before.available + earned, pending: 0 });
  });

  it('refuses a phone number that another member has', async () => {
    const { customerId, token } = await (await signIn(ana.document, ana.password)).json();
    const change = (phoneVld: string) =>
      fetch('/api/loyalty/user/members/member-address', {
        method: 'PUT',
        headers: { authorization: `Bearer ${token}` },
        body: JSON.stringify({
          memberId: Number(customerId),
          tokenLoyalty: token,
          dataMember: { member: { companyId: 7, phoneVld, coms: false }, address: [] },
          ...{ normalize: true, additionalData: true },
        }),
      });
    // Read as text, since the refusal is a bare word and not JSON.
    expect(await (await change('600100002')).text()).toBe('PHONE_EXIST');
    // The answer holds more than was sent, such as the first name, and has coms as a string though
    // it went out as a boolean.
    expect(await (await change('600999999')).json()).toMatchObject({
      phoneVld: '600999999',
      coms: 'false',
      firstname: 'ANA',
    });
  });

  it('has every content and picture that the configuration names, for whoever has the credential', async () => {
    const { liferay, liferayBasicAuth, foodImages, servicesExtras, videos, noImage } =
      configuration;
    // Spreading lifts the nested ports and points to the same level; their objects are still among
    // the values and fall out with the typeof test.
    const contents = Object.values({ ...liferay, ...liferay.ports, ...liferay.points })
      .filter((path) => typeof path === 'string' && path.startsWith('structured-contents/'))
      // Nothing in the app shows this one.
      .filter((path) => path !== liferay.onBoarding)
      .map((path) => `/content/${path}`);
    // Promise.all keeps the order, so the result lists the failed addresses as they were asked
    // for.
    const missing = async (addresses: string[], init?: RequestInit) => {
      const answers = await Promise.all(addresses.map((address) => fetch(address, init)));
      return addresses.filter((_address, index) => !answers[index].ok);
    };
    const authorization = `Basic ${liferayBasicAuth}`;
    expect(await missing(contents, { headers: { authorization } })).toEqual([]);
    // Equal lists mean that without the credential not one content is given out.
    expect(await missing(contents)).toEqual(contents);

    const pictures = [
      ...Object.values({ ...foodImages, ...servicesExtras }),
      videos.homePoster,
      noImage,
    ];
    // Pictures are asked for without the credential and still have to be there.
    expect(await missing(pictures)).toEqual([]);
  });
});
