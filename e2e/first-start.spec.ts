import type { Page } from '@playwright/test';
import { expect, test } from './app.ts';
import { openLink } from './phone.ts';

test.use({ stored: { lang: 'en' }, today: null });

async function startToLastSlide(page: Page): Promise<void> {
  await page.clock.install();
  await page.goto('/');
  const consent = page.getByRole('button', { name: 'Refuse' });
  await expect(consent).toBeVisible();
  await expect(page.locator('app-initial-intro')).toBeVisible();
  await page.clock.fastForward(5000);
  await consent.tap();
  for (const title of ['Book from your phone', 'Join Corvenna Club', 'Board with your phone']) {
    await expect(page.getByRole('heading', { name: title })).toBeInViewport({ ratio: 1 });
    if (!title.startsWith('Board')) await page.clock.fastForward(2000);
  }
}

test('a new device is introduced to the app, once', async ({ page }) => {
  await startToLastSlide(page);
  await page.clock.fastForward(2000);
  await expect(page.getByRole('heading', { name: 'Where can we take you?' })).toBeVisible();
  await page.clock.fastForward(5000);
  await expect(page).toHaveURL('/login');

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
  await expect(page).toHaveURL('/tabs/trip-resume');
  await expect(page.getByRole('button', { name: '2 Passenger(s)' })).toBeVisible();
});

test('whoever touches the introduction ends it when they like', async ({ page }) => {
  await startToLastSlide(page);
  const lastSlide = page.getByRole('heading', { name: 'Board with your phone' });
  await lastSlide.tap();
  await page.clock.fastForward(5000);
  await expect(lastSlide).toBeInViewport({ ratio: 1 });
  await page.getByRole('button', { name: 'Skip intro' }).last().tap();
  await expect(page).toHaveURL('/tabs/next-trip?initialIntro=true');
  await page.clock.fastForward(5000);
  await expect(page).toHaveURL('/login');
});
