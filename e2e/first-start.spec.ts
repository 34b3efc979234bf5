/*
 * Plays the first start of the app, from the consent notice through the introduction to the home
 * page, the login or the page that a link asked for. Tests about timing replace the page's clock
 * and push it forward by hand, while those that follow a whole journey let real time pass. The
 * stored state holds just a language, which leaves the device new to the app.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './app.ts';
import { openLink, startOn } from './phone.ts';
import { chooseRoute } from './search.ts';

// Slides move by themselves only while the system has no wish for less motion, so that preference
// is set explicitly and overridden in the group further down.
test.use({
  stored: { lang: 'en' },
  today: null,
  contextOptions: { reducedMotion: 'no-preference' },
});

async function startToLastSlide(page: Page): Promise<void> {
  // The clock has to be in place before the page loads, or the app's timers would run in real
  // time.
  await page.clock.install();
  await page.goto('/');
  const consent = page.getByRole('button', { name: 'Refuse' });
  await expect(consent).toBeVisible();
  await expect(page.locator('app-initial-intro')).toBeVisible();
  // Five seconds pass under the open notice, more than two slides need. The first title must still
  // be in view afterwards, so the slides wait for the answer.
  await page.clock.fastForward(5000);
  await consent.tap();
  for (const title of ['Book from your phone', 'Join Corvenna Club', 'Board with your phone']) {
    await expect(page.getByRole('heading', { name: title })).toBeInViewport({ ratio: 1 });
    // Each slide stays for two seconds. The clock stands still after the last one, so that the
    // caller decides what happens there.
    if (!title.startsWith('Board')) await page.clock.fastForward(2000);
  }
}

test('a new device is introduced to the app, once @least-kind', async ({ page }) => {
  await startToLastSlide(page);
  await page.clock.fastForward(2000);
  await expect(page.getByRole('heading', { name: 'Where can we take you?' })).toBeVisible();
  await page.clock.fastForward(5000);
  await expect(page).toHaveURL('/login');

  // The second start goes straight home: no notice is answered, no introduction passes, and the
  // address lacks the initialIntro mark.
  await page.goto('/');
  await expect(page.getByRole('heading', { name: 'Where can we take you?' })).toBeVisible();
  await expect(page).toHaveURL('/tabs/next-trip');
});

test('a link that has led to the installation leads on after the introduction', async ({
  page,
  world,
}) => {
  // The phone hands it over while the app still starts.
  world.interruptions.push({ path: 'content', delay: 1000 });
  await page.goto('/');
  await openLink(page, 'corvenna://trayecto/IBZ-FOR/adultos/2');
  await page.getByRole('button', { name: 'Refuse' }).tap();
  await page.getByRole('button', { name: 'Skip intro' }).first().tap();
  // The link arrived before consent was given, so it must be kept until the introduction is over.
  // The two passengers show that its details were kept too.
  await expect(page).toHaveURL('/tabs/trip-resume');
  await expect(page.getByRole('button', { name: '2 Passenger(s)' })).toBeVisible();
});

test('whoever touches the introduction ends it when they like', async ({ page }) => {
  await startToLastSlide(page);
  const lastSlide = page.getByRole('heading', { name: 'Board with your phone' });
  // A touch stops the automatic movement. Five seconds would otherwise be enough to leave this
  // slide.
  await lastSlide.tap();
  await page.clock.fastForward(5000);
  await expect(lastSlide).toBeInViewport({ ratio: 1 });
  await page.getByRole('button', { name: 'Skip intro' }).last().tap();
  await expect(page).toHaveURL('/tabs/next-trip?initialIntro=true');
  await page.clock.fastForward(5000);
  await expect(page).toHaveURL('/login');
});

test.describe('on a phone that asks for less motion', () => {
  test.use({ contextOptions: { reducedMotion: 'reduce' } });

  test('the introduction moves only by hand', async ({ page }) => {
    await page.clock.install();
    await page.goto('/');
    await page.getByRole('button', { name: 'Refuse' }).tap();
    // Twenty seconds would carry a moving introduction through its three slides several times
    // over, yet the first one must still be there.
    await page.clock.fastForward(20_000);
    await expect(page.getByRole('heading', { name: 'Book from your phone' })).toBeInViewport();
    await page.getByRole('button', { name: 'Skip intro' }).first().tap();
    await expect(page).toHaveURL('/tabs/next-trip?initialIntro=true');
  });
});

// Without a notice in the row there is nothing to press, and the start has to go on without
// waiting for an answer.
for (const [consentAnswer, platform, notice] of [
  ['whole', 'Android', 'Agree'],
  ['part', 'iOS', 'Agree'],
  ['no law', 'Android', undefined],
  ['none', 'iOS', undefined],
] as const) {
  test(`a new ${platform} finds crossings and signs in where the consent service tells "${consentAnswer}"`, async ({
    page,
    world,
  }) => {
    // Set before the page opens, so that it already holds when the app starts.
    world.switches.consentAnswer = consentAnswer;
    await startOn(page, { platform });
    await page.goto('/');
    if (notice) await page.getByRole('button', { name: notice }).tap();
    // Nobody touches the introduction.
    await expect(page).toHaveURL('/tabs/next-trip?initialIntro=true', { timeout: 15_000 });
    await page.getByRole('button', { name: 'Search for port or city' }).click();
    await chooseRoute(page, 'Ibiza', 'Formentera');
    await page.getByRole('button', { name: 'Search', exact: true }).click();
    await expect(page.locator('app-booking-hour-price').first()).toBeVisible();

    await page.goto('/login');
    await page.getByRole('button', { name: 'Access with DNI (identity card)' }).click();
    await page.getByLabel('DNI, NIE, Passport').fill('12345678Z');
    await page.getByLabel('Password', { exact: true }).fill('velero1');
    await page.getByRole('button', { name: 'Log in' }).click();
    await page.getByRole('button', { name: 'No, I’ll use my usual login.' }).click();
    await expect(page.getByRole('tab', { name: 'Ana' })).toBeVisible();
  });
}
