/*
 * Leads a guest and a club member through the account tab and the pages behind it, against the
 * sandbox company that the fixtures of app.ts start for each test. `stored` decides who is signed
 * in, and `world` what the company knows or fails to answer. The checks go by what the page shows,
 * by the requests that `world` has recorded and, once the session is closed, by what the browser
 * still keeps.
 */
import type { Page } from '@playwright/test';
import { customers } from '../sandbox/members/seeded-members.ts';
import { asked, expect, test } from './app.ts';
import { givePoints, signedIn } from './members.ts';
import { openLink, pressBack } from './phone.ts';
import { scan } from './scan.ts';

const account = (page: Page) => page.locator('app-my-account');

test('a guest is invited, and the club is asked nothing', async ({ page, world }) => {
  await page.goto('/tabs/my-account');
  await account(page).locator('#go-login').click();
  await expect(page).toHaveURL('/login');
  expect(asked(world, 'loyalty')).toEqual([]);

  await page.goto('/transfer-points');
  await expect(page).toHaveURL('/tabs/next-trip');
});

test.describe('a member', () => {
  test.use({ stored: signedIn('12345678Z', 'velero1') });

  test('sees level and points, and what is missing for the next level', async ({ page, world }) => {
    // Half of the way: 350 points held and 350 missing make 700, hence the 50 of the progress bar.
    givePoints(world, 350);
    world.club.expiries.set(customers.ana, { points: 150, day: '2030-12-31' });
    await page.goto('/tabs/my-account');
    await expect(account(page)).toContainText('Your level is Basic');
    await expect(account(page)).toContainText('You need 350 points to get to Premium');
    await expect(account(page)).toContainText('150 points expire on 31/12/2030');
    await expect(account(page).getByRole('progressbar')).toHaveAttribute('aria-valuenow', '50');

    await account(page).getByRole('button', { name: 'Your level is Basic' }).click();
    const levels = page.locator('app-corvenna-levels');
    await expect(levels).toContainText('Get 350 points to move up to the next level.');
    // After a reload nothing is left in memory from the account tab, so the page has to find the
    // number by itself.
    await page.reload();
    await expect(levels).toContainText('Get 350 points to move up to the next level.');
    const cards = levels.locator('article');
    await expect(cards.filter({ hasText: 'This is your level' })).toHaveCount(1);
    await expect(cards.first()).toContainText('This is your level');
    await expect(cards.first().getByRole('listitem')).toHaveCount(4);
    await expect(cards.last().getByRole('listitem')).toHaveCount(7);
  });

  test('takes the club card along, and shows it large', async ({ page }) => {
    await page.goto('/tabs/my-account');
    await account(page)
      .getByRole('button', { name: 'Add your card to your mobile' })
      .first()
      .click();
    const pass = page.frameLocator('iframe');
    await expect(pass.getByRole('heading')).toHaveText('Your club card is ready for your wallet');
    // Names match by part unless they are exact, and "Close session" on the account tab contains
    // this one too.
    await page.getByRole('button', { name: 'Close', exact: true }).click();

    await account(page).getByRole('button', { name: 'Open club card' }).click();
    await expect(page.getByRole('dialog')).toContainText('ANA FERRER SOLER');
    await page.getByRole('dialog').getByRole('button', { name: 'QR code' }).click();
    const minimise = page.getByRole('button', { name: 'Minimise' });
    await minimise.waitFor();
    // The code may not be drawn yet when the button is there, so the scan is repeated until it
    // reads the number that the member signed in with.
    await expect
      .poll(() => scan(page.getByRole('dialog').locator('app-qr-code')))
      .toBe('12345678Z');
    await minimise.click();
    await expect(page.getByRole('dialog')).toContainText('ANA FERRER SOLER');
  });

  test('reads the offers of the club in whichever language they were written', async ({ page }) => {
    await page.goto('/tabs/my-account');
    await account(page).getByRole('button', { name: 'My offers' }).click();
    const offer = (title: string) => page.locator('corvenna-offers-card', { hasText: title });
    await expect(offer('Take your car to Menorca')).toContainText('Disappears in 1 days');
    await expect(offer('Breakfast on board')).toContainText('Disappears in 0 days');
    await offer('Excursión a Tabarca').getByRole('button').click();
    await expect(page.getByRole('dialog')).toContainText('Con salida desde Santa Pola');
  });

  test('invites friends by a link of their own', async ({ page, world, baseURL }) => {
    // Only the first answer is cut down to a first name, which the page reports as an error. The
    // second try gets the ordinary answer and leads to the link.
    world.interruptions.push({ path: 'member-by-id', body: { firstname: 'ANA' }, times: 1 });
    await page.goto('/invite-friends');
    await page.getByRole('button', { name: 'Share link' }).click();
    await expect(page.getByText('An unexpected error has occurred.')).toBeVisible();
    await page.keyboard.press('Escape');
    await page.getByRole('button', { name: 'Share link' }).click();
    const sheet = page.getByRole('dialog', { name: 'Share our app' });
    const joining = `${baseURL}/site/es/club-corvenna/registro?enrolerCode=CORV100001`;
    await expect(sheet).toContainText(joining);
    expect((await page.request.get(joining)).ok()).toBe(true);
  });

  test('hears once that the club does not answer, and uses the page', async ({ page, world }) => {
    world.interruptions.push({ path: 'loyalty', status: 500 });
    await page.goto('/tabs/my-account');
    await expect(account(page)).toContainText('Ana');
    await expect(account(page).locator('app-load-failure')).toHaveCount(1);
    // Looked for after the notice has appeared, since a count of 0 would pass at once on a page
    // that is still loading.
    await expect(page.locator('.error-modal')).toHaveCount(0);

    world.interruptions.length = 0;
    await account(page).locator('app-load-failure').getByRole('button').click();
    await expect(account(page)).toContainText('points expire on');
    await expect(account(page).locator('app-load-failure')).toHaveCount(0);
  });

  test('leaves nothing behind when they close the session', async ({ page, world }) => {
    const criteria = 'corvenna://trayecto/DEN-IBZ/ida/17052027/adultos/1';
    const vehicles = page.getByRole('button', { name: /Add vehicle/ });
    const saved = page.getByRole('radio', { name: 'SEAT IBIZA 1234ABC' });
    await page.goto('/tabs/my-account');
    await page.evaluate(() => localStorage.setItem('bookingList', '[{"bookingId":"MENUS05"}]'));
    await account(page).getByRole('heading', { name: 'Ana' }).waitFor();
    await openLink(page, criteria);
    await vehicles.click();
    // Shows that the vehicle is offered while the session lasts; otherwise its absence at the end
    // would say nothing.
    await expect(saved).toBeVisible();
    await pressBack(page);

    await page.getByRole('tab', { name: 'Ana' }).click();
    await account(page).getByRole('button', { name: 'Close session' }).click();
    await expect(page).toHaveURL('/login');
    const told = world.requests
      .filter(({ method, path }) => method === 'GET' && path.startsWith('/api/'))
      .map(({ path, query }) => `${path}?${new URLSearchParams(query)}`);
    // With an empty list the next check would pass without having looked at anything.
    expect(told.length).toBeGreaterThan(5);
    // Playwright sends the function to the page as source, so it can use only its argument and
    // what the browser itself provides.
    expect(await page.evaluate(findCached, told)).toEqual([]);
    const kept = await page.evaluate(() => Object.keys(localStorage).sort());
    // `journey` is the mark that prepare() sets in app.ts: were it gone, the next load of a page
    // would store the member's session again.
    expect(kept).toEqual([
      'FIRSTTIME',
      'N_QUAYLINE_TOOLTIP_SHOWN',
      'VERSION_APP',
      'journey',
      'lang',
    ]);

    await openLink(page, 'corvenna://accommodations');
    await expect(page).toHaveURL('/tabs/next-trip');
    await openLink(page, criteria);
    await vehicles.click();
    // Waited for first, because the vehicle also counts as hidden while the choices aren't there
    // at all.
    await expect(page.getByRole('radio', { name: 'No vehicle' })).toBeVisible();
    await expect(saved).toBeHidden();
  });
});

/** Runs in the page: which of these answers the browser has kept. */
async function findCached(addresses: readonly string[]): Promise<readonly string[]> {
  // A request without a query was written down as `/path?`, so a bare question mark at the end is
  // cut off to get the address without it. With `only-if-cached`, which is allowed for the same
  // origin only, a miss rejects instead of asking the network. It becomes an empty list, so that
  // Promise.all() doesn't fail and flat() leaves just the addresses that were kept.
  const cached = addresses.map((address) =>
    fetch(address.replace(/\?$/, ''), { cache: 'only-if-cached', mode: 'same-origin' }).then(
      () => [address],
      () => [],
    ),
  );
  return (await Promise.all(cached)).flat();
}
