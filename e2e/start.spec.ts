/*
 * Starts the app under good and bad conditions and checks what a guest or a member meets first.
 * The stored login, the switches, the interruptions and flight mode are set before the page is
 * opened, since the start itself is what they are to affect. Where a failure passes, the tests go
 * on to see that the app recovers without losing the login. The last tests turn to outside
 * services, which must wait for consent or for a tap.
 */
import type { World } from '../sandbox/world.ts';
import { asked, expect, test } from './app.ts';
import { signedIn } from './members.ts';
import { enterFlightMode, pressBack } from './phone.ts';

test('a guest meets the home tab, and closed doors lead back to it', async ({ page }) => {
  await page.goto('/');
  await expect(page).toHaveURL('/tabs/next-trip');
  await expect(page.getByRole('tab', { name: 'Home' })).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByRole('tab', { name: 'My account' })).toBeVisible();
  // Where a screen reader begins.
  const heading = page.getByRole('heading', { name: 'Where can we take you?' });
  await expect(heading).toBeFocused();

  // Each of these addresses must end at the home tab with no spinner left over and with the focus
  // on the heading again.
  for (const closed of ['/accommodations', '/quay-line', '/club-offers', '/no-such-page']) {
    await page.goto(closed);
    await expect(page).toHaveURL('/tabs/next-trip');
    await expect(page.locator('ion-loading')).toHaveCount(0);
    await expect(heading).toBeFocused();
  }
});

test.describe('a member', () => {
  test.use({ stored: signedIn('41520964F', 'marina2') });

  test('is signed in again at the start, once', async ({ page, world }) => {
    await page.goto('/');
    await expect(page.getByRole('tab', { name: 'Maria 2 new offers' })).toBeVisible();
    // One request of each kind: the start must not sign in twice, even if several parts of the app
    // need the member.
    expect(asked(world, 'auth/login')).toHaveLength(1);
    expect(asked(world, 'loginclub')).toHaveLength(1);
    expect(asked(world, 'club/datos')).toHaveLength(1);
  });

  test('stays signed in after a start without a network', async ({ page, world }) => {
    // Flight mode begins before the page is opened, and the function that comes back ends it.
    const leaveFlightMode = await enterFlightMode(page, world);
    await page.goto('/');
    await expect(page.getByRole('dialog')).toContainText('connection error');
    await expect(page.getByRole('heading', { name: 'No internet connection' })).toBeVisible();

    await leaveFlightMode();
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await expect(page.getByRole('tab', { name: 'Maria' })).toBeVisible();

    // A second page in the same context shares its localStorage, so it shows that the failed start
    // has not thrown the login away.
    const nextStart = await page.context().newPage();
    await nextStart.goto('/');
    await expect(nextStart.getByRole('tab', { name: 'Maria' })).toBeVisible();
  });

  test('is signed out for good when the servers refuse the password', async ({ page, world }) => {
    // A refusal by the server, unlike a missing network, must end the stored login.
    world.interruptions.push({ path: 'loginclub', status: 401, body: {} });
    await page.goto('/');
    await expect(page).toHaveURL('/login');
    // Runs in the browser and returns the keys that still hold something, so a failure names what
    // was left behind.
    const left = await page.evaluate(() =>
      ['AUTHDATA', 'LOGINUSERDATA', 'LOGINDATA'].filter((key) => localStorage.getItem(key)),
    );
    expect(left).toEqual([]);
  });
});

test('a version that may no longer be used shows nothing but its notice', async ({
  page,
  world,
}) => {
  world.switches.needUpdate = true;
  await page.goto('/');
  const notice = page.getByRole('dialog', { name: 'Notice' });
  await expect(notice.getByRole('button', { name: 'Update it from here' })).toBeVisible();
  // The back button must not be a way round the notice.
  await pressBack(page);
  await expect(notice).toBeVisible();
  await expect(page.getByRole('tab')).toHaveCount(0);
});

test('such a version ends with the first change of page after a flight', async ({
  page,
  world,
}) => {
  world.switches.needUpdate = true;
  // Without a network the start cannot learn that the version is out of use, so the app opens as
  // usual. The notice is due at the first change of page once the network is back.
  const leaveFlightMode = await enterFlightMode(page, world);
  await page.goto('/');
  await expect(page.getByRole('heading', { name: 'No internet connection' })).toBeVisible();
  await leaveFlightMode();
  await page.getByRole('tab', { name: 'Booking' }).click();
  await expect(page.getByRole('dialog', { name: 'Notice' })).toBeVisible();
});

/**
 * Each row pairs the end of a test's title with the interruption to stage. The type is taken from
 * push itself, so a row that it would not accept fails to compile. The second row is a success by
 * its status, but its body is not JSON.
 */
const brokenStarts: [string, Parameters<World['interruptions']['push']>[0]][] = [
  ['the version check fails', { path: 'need-update', status: 500 }],
  ['the servers answer rubbish', { path: 'api', status: 200, body: '<html>Bad gateway' }],
  ['the connection breaks', { path: 'api', connection: 'lost' }],
];
// One test is registered for each row, so the descriptions must differ: Playwright rejects equal
// titles.
for (const [what, interruption] of brokenStarts) {
  test(`a guest can use the app when ${what}`, async ({ page, world }) => {
    world.interruptions.push(interruption);
    await page.goto('/');
    await expect(page.getByRole('tab', { name: 'My account' })).toBeVisible();
  });
}

test('what the phone keeps may be broken', async ({ page }) => {
  // Runs before the app's own scripts at each load. The stored values are JSON cut off in the
  // middle, which throws when parsed.
  await page.addInitScript(() => {
    for (const key of ['AUTHDATA', 'LOGINUSERDATA', 'LOGINDATA']) {
      localStorage.setItem(key, '{"token": "no token');
    }
    // An unknown language must fall back to Spanish, hence the Spanish name of the tab below.
    localStorage.setItem('lang', 'xx');
  });
  await page.goto('/');
  await expect(page.getByRole('tab', { name: 'Mi cuenta' })).toBeVisible();
});

for (const [what, answer] of [
  ['missing', { status: 404 }],
  ['broken', { contentType: 'application/json', body: '{ "apiDomain": "/ap' }],
] as const) {
  test(`a configuration that is ${what} can be asked for again`, async ({ page }) => {
    // Only the first request gets the bad answer, so trying again reaches the usual configuration.
    await page.route('**/configuration*.json', (route) => route.fulfill(answer), { times: 1 });
    await page.goto('/');
    await page.getByRole('button', { name: 'Close' }).click();
    await page.getByRole('button', { name: 'Try again' }).click();
    await expect(page.getByRole('tab', { name: 'My account' })).toBeVisible();
  });
}

test('what the traveller agrees to is measured, and no other', async ({ page, world }) => {
  const heard = () =>
    world.requests
      .filter(({ method, path }) => method === 'POST' && path === '/outside/analytics')
      .map(({ body }) => (body as { screen_name?: string }).screen_name);
  // With this key gone, the app is expected to ask for consent.
  await page.addInitScript(() => localStorage.removeItem('VERSION_APP'));
  await page.goto('/');
  await page.getByRole('button', { name: 'Agree' }).click();
  await page.getByRole('button', { name: 'Search for port or city' }).click();
  // Measurements may arrive late, so the list is read again until the page opened by the last tap
  // is among them.
  await expect.poll(heard).toContain('/where-we-take-you');
});

test('the chat comes with the first tap on it', async ({ page, world }) => {
  const scripts = () => world.requests.filter(({ path }) => path === '/outside/web-chat.js');
  await page.goto('/');
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
  // Counted once the home tab is visible, so that a script loaded during the start would be
  // noticed.
  expect(scripts()).toHaveLength(0);
  await page.getByRole('button', { name: 'Chat' }).click();
  await expect(page.getByRole('dialog', { name: 'Chat' })).toContainText('How can we help you?');
  expect(scripts()).toHaveLength(1);
});

test('a chat that does not come is given up by a tap beside the spinner', async ({
  page,
  world,
}) => {
  // The script neither arrives nor fails, so the spinner stays until the traveller gives up.
  world.interruptions.push({ path: 'web-chat.js', connection: 'silent' });
  await page.goto('/');
  // The second tap of a double tap may land on the new overlay and must not close it at once.
  await page.getByRole('button', { name: 'Chat' }).dblclick();
  const overlay = page.locator('ion-loading');
  await expect(overlay).toBeVisible();
  // Later than the second tap of a double tap.
  await page.waitForTimeout(300);
  // The position is near the corner, away from the spinner in the middle.
  await overlay.click({ position: { x: 40, y: 40 } });
  await expect(overlay).toHaveCount(0);
  await page.getByRole('button', { name: 'Search for port or city' }).click();
  await expect(page.getByRole('searchbox')).toBeVisible();
});
