/*
 * Drives the app in a browser against a sandbox, the `world`, and checks that boarding passes
 * open, enlarge and download, and that they stay within reach in flight mode or when answers are
 * late, lost or failing. Each test adds its own booking to `world` before the first `page.goto`,
 * so that the first answers already hold it. A pass is then recognised by its printed number: the
 * locator, `I` or `V`, and a mark such as `P1`. Trouble is staged by pushing entries to
 * `world.interruptions`. An entry stays in force until the test removes or replaces it, or until
 * its `times` are used up.
 */
import { readFile } from 'node:fs/promises';
import { addBooking } from '../sandbox/bookings/bookings.ts';
import { asked, expect, test } from './app.ts';
import { signedIn } from './members.ts';
import { enterFlightMode, pressBack, usedBefore } from './phone.ts';

test.use({ stored: signedIn('12345678Z', 'velero1') });

test('boarding passes are enlarged and downloaded', async ({ page, world }) => {
  const { locator } = addBooking(world, { from: 'DEN', to: 'IBZ', inHours: 18, vehicles: 'T1' });
  await page.goto('/');
  await page.getByRole('button', { name: 'See booking' }).click();
  await page.getByRole('button', { name: 'Boarding passes' }).click();

  // `I` stands in the numbers of the outward journey and `V` in those of the way back, so
  // `number('P2')` looks for the locator followed by `IP2`.
  const number = (mark: string) => page.getByText(`${locator}I${mark}`);
  await expect(number('P1')).toBeInViewport();
  // Names match by substring, so without `exact` a button such as `Add to Wallet: Marc` could
  // match as well.
  await page.getByRole('button', { name: 'Marc', exact: true }).click();
  await expect(number('P2')).toBeInViewport();
  // A locator is resolved anew at each use, so `card` means whichever slide is active at that
  // moment, here the one of Marc.
  const card = page.locator('app-boarding-card .cards .swiper-slide-active');
  await card.getByRole('button', { name: 'Enlarge the code' }).click();
  await expect(card.getByRole('button', { name: 'Minimise' })).toBeVisible();
  // The key of the phone must undo just the enlargement. The passes have to stay open, because the
  // next steps use the same card.
  await pressBack(page);
  await expect(card.getByRole('button', { name: 'Minimise' })).toBeHidden();

  await card.getByRole('button', { name: 'Enlarge the code' }).click();
  await card.getByRole('button', { name: 'Share or download' }).click();
  // The wait starts before the click and is awaited after it. Started later, it could miss a
  // download that begins at once.
  const download = page.waitForEvent('download');
  await page.getByRole('button', { name: 'Download PDF' }).click();
  // `latin1` turns each byte into one character, so the binary rest of the file does no harm to
  // the check of its first bytes.
  expect(await readFile(await (await download).path(), 'latin1')).toMatch(/^%PDF-/);
  await page.getByRole('button', { name: 'Add to Wallet: Marc' }).click();
  await expect.poll(() => asked(world, 'tarjetas-embarque/tte').length).toBe(1);

  // What was opened on top closes, and the slide of Marc is still the active one. A jump back to
  // `P1` would fail here.
  await pressBack(page);
  await expect(number('P2')).toBeInViewport();

  world.interruptions.push({ path: 'api', connection: 'lost' });
  await page.getByRole('button', { name: 'Close' }).click();
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  await expect(tryAgain).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // Without `times` the entry would stay in force, and the new try would fail like the last one.
  world.interruptions.length = 0;
  await tryAgain.click();
  await expect(tryAgain).toHaveCount(0);
});

test('boarding passes open in flight mode, also after a new start', async ({ page, world }) => {
  const { locator } = addBooking(world, { from: 'DEN', to: 'IBZ', inHours: 18 });
  await page.goto('/');
  // An enabled button shows that the pass has arrived. Going into flight mode earlier could leave
  // the phone with nothing to show.
  await expect(page.getByRole('button', { name: 'Boarding pass' })).toBeEnabled();

  const leaveFlightMode = await enterFlightMode(page, world);
  // A full page load is the new start: what the app held in memory alone is gone, and the pass has
  // to come from storage.
  await page.goto('/');
  await page.getByRole('button', { name: 'Understood' }).click();
  const pass = page.getByRole('button', { name: 'Boarding pass' });
  // With `ratio: 1` the whole button must be in view without scrolling; the default is content
  // with any part of it.
  await expect(pass).toBeInViewport({ ratio: 1 });
  await page.getByRole('tab', { name: 'Booking' }).click();
  await page.locator('app-bookings').getByRole('button', { name: 'Boarding pass' }).click();
  await expect(page.getByText(`${locator}IP1`)).toBeInViewport();
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(page).toHaveURL('/tabs/bookings');

  await leaveFlightMode();
  await expect(page.getByRole('heading', { name: 'Your trips' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Try again' })).toHaveCount(0);

  await page.getByRole('tab', { name: 'Home' }).click();
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('button', { name: 'Exit' }).click();
  await expect(page).toHaveURL('/login');
  // Signing out must also remove the stored passes. `getItem` gives null for a key that does not
  // exist, so an empty list left behind would fail.
  expect(await page.evaluate(() => localStorage.getItem('BOARDING_PASSES'))).toBeNull();
});

test('a pass that the phone keeps opens before the company has answered', async ({
  page,
  world,
}) => {
  // It has left, so home waits for more than the list.
  const trip = { from: 'DEN', to: 'IBZ', inDays: 0, time: '08:00' };
  const { locator } = addBooking(world, trip);
  const pass = page.getByRole('button', { name: 'Boarding pass' });
  // `from` names the component to look in, as home and the list each have a button of this name.
  // Closing at the end lets the next call start from the same page.
  const openPass = async (from: string) => {
    await page.locator(from).getByRole('button', { name: 'Boarding pass' }).click();
    await expect(page.getByText(`${locator}IP1`)).toBeInViewport();
    await page.getByRole('button', { name: 'Close' }).click();
  };
  await page.goto('/');
  await expect(pass).toBeEnabled();

  world.interruptions.push({ path: 'reservasusuario', connection: 'silent' });
  await page.goto('/');
  await expect(page.getByRole('tab', { name: 'Ana' })).toBeVisible();
  await openPass('app-next-trip');
  await expect(page.getByRole('button', { name: 'Open Quayline card' })).toBeVisible();
  await page.getByRole('tab', { name: 'Booking' }).click();
  await openPass('app-bookings');

  // Assigning to index 0 replaces the silent entry, so the list is answered again, and now the
  // details fail after a second.
  world.interruptions[0] = { path: 'consultarReservas', status: 503, delay: 1000 };
  await page.goto('/');
  await expect(page.getByRole('tab', { name: 'Ana' })).toBeVisible();
  await expect(pass).toBeEnabled();
  await expect(page.getByRole('button', { name: 'See booking' })).toBeVisible();
  await openPass('app-next-trip');
});

test('one lost answer of each kind costs a member neither their pass nor their card', async ({
  page,
  world,
}) => {
  const { locator } = addBooking(world, { from: 'DEN', to: 'IBZ', inHours: 18 });
  for (const path of [
    ...['loginclub', 'quayline/active', 'quayline/cards'],
    ...['reservasusuario', 'consultarReservas', 'checkin/status'],
  ]) {
    world.interruptions.push({ path, status: 503, times: 1 });
  }
  await page.goto('/');
  const card = page.getByRole('button', { name: 'Open Quayline card' });
  await expect(card).toBeVisible({ timeout: 15_000 });
  await page.getByRole('button', { name: 'Boarding pass' }).click({ timeout: 15_000 });
  await expect(page.getByText(`${locator}IP1`)).toBeInViewport();
  // An entry leaves the array once its single failure is spent. An empty array proves that all six
  // requests were made and met their failure.
  expect(world.interruptions).toEqual([]);
});

test('on the island the passes of the way back come first, also in flight mode', async ({
  page,
  world,
}) => {
  // Four days ago plus `backAfter: 4` is today, so the outward journey is over and the return at
  // 20:00 is the next crossing.
  const { locator } = addBooking(world, {
    ...{ from: 'DEN', to: 'IBZ', inDays: -4, backAfter: 4, backTime: '20:00' },
    ...{ vehicles: 'T1', extras: 'P', extrasBack: 'P' },
  });
  const openPasses = async () => {
    const next = page.locator('app-next-trip .card', { hasText: locator });
    await next.getByRole('button', { name: 'Boarding pass' }).click();
    await expect(page.getByText(`${locator}VP1`)).toBeInViewport();
    // An array compares number and order too: exactly six tabs, with the three of the return in
    // front.
    await expect(page.locator('app-boarding-card .tab')).toHaveText([
      ...['Ana Return', 'Car(s) or van(s) Return', 'Marc Return'],
      ...['Ana Outward', 'Car(s) or van(s) Outward', 'Marc Outward'],
    ]);
  };
  await page.goto('/');
  await openPasses();
  await enterFlightMode(page, world);
  await page.goto('/');
  await page.getByRole('button', { name: 'Understood' }).click();
  await openPasses();
});

test.describe('a guest', () => {
  test.use({ stored: usedBefore });

  test('keeps the passes of a booking from the moment it is added', async ({ page, world }) => {
    const { locator } = addBooking(world, { from: 'DEN', to: 'IBZ', inHours: 18 });
    // This has no `times` and holds to the end of the test, so the passes must be kept without any
    // answer from that path.
    world.interruptions.push({ path: 'consultarReservas', connection: 'lost' });
    await page.goto('/new-reservation');
    await page.getByLabel('Supporting document').fill('12345678Z');
    await page.getByLabel('Locator').fill(locator);
    await page.getByRole('button', { name: 'Access my booking' }).click();
    await expect(page.getByRole('heading', { name: 'Your imported trips' })).toBeVisible();

    await enterFlightMode(page, world);
    await page.goto('/');
    await page.getByRole('button', { name: 'Understood' }).click();
    await page.getByRole('button', { name: 'Boarding pass' }).click();
    await expect(page.getByText(`${locator}IP1`)).toBeInViewport();
  });
});
