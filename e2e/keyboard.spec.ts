import type { Page } from '@playwright/test';
import { expect, test } from './app.ts';
import { leg, modify, seat } from './crossings.ts';
import { signedIn } from './members.ts';
import { searchByLink } from './search.ts';

const focused = (page: Page) => page.locator(':focus');

test('the focus goes along with the page, and back with it', async ({ page }) => {
  await page.goto('/');
  const menu = page.getByRole('button', { name: 'Menu' });
  await menu.press('Enter');
  await page.getByRole('button', { name: 'Offers' }).waitFor();
  await page.keyboard.press('Escape');
  await expect(menu).toBeFocused();

  await searchByLink(page, 'DEN-IBZ/ida/01032027/vuelta/05032027');
  await expect(focused(page)).toHaveText('Select time and accommodation');
  await page.getByRole('button', { name: 'Edit' }).press('Enter');
  await expect(focused(page)).toHaveText('Search for your next trip');
  await page.getByRole('button', { name: /Passenger/ }).press('Enter');
  await expect(focused(page)).toHaveText('How many of you will be travelling?');
  await page.getByRole('button', { name: 'Back' }).press('Enter');
  await expect(focused(page)).toHaveText(/Passenger/);
});

test('a crossing is chosen without a finger', async ({ page }) => {
  await searchByLink(page, 'DEN-IBZ/ida/01032027/vuelta/05032027');
  const [out, back] = [leg(page, 'Outward'), leg(page, 'Return')];
  await expect(out.getByRole('status')).toHaveText('Crossings: 4');
  const price = page
    .getByRole('group', { name: '08:00 Denia – 10:00 Ibiza' })
    .getByRole('button', { name: /^Seat/ });
  const chooser = page.getByRole('dialog', { name: 'Select seat' });
  await price.press('Enter');
  await expect(chooser).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(chooser).toHaveCount(0);
  await expect(price).toBeFocused();

  await price.press('Enter');
  await chooser.getByRole('button', { name: 'I want this one' }).first().press('Enter');
  await page.getByRole('button', { name: /^No thanks/ }).press('Enter');
  await expect(out).toBeFocused();
  await expect(back).toBeInViewport();
  await expect(seat(back, '11:00')).toBeInViewport({ ratio: 1 });

  await modify(out).press('Enter');
  await expect(price).toBeInViewport({ ratio: 1 });
});

test.describe('a member', () => {
  test.use({ stored: signedIn('12345678Z', 'velero1') });

  test('is led to what comes in place of a step, and to a page that came under a dialog', async ({
    page,
  }) => {
    await page.goto('/quay-line/manage-card/new-card');
    await page.getByRole('button', { name: 'For a vehicle' }).press('Enter');
    await expect(focused(page)).toHaveText('What vehicle is the card for?');

    await page.goto('/tabs/shop');
    await page.getByRole('button', { name: /^Coffee and a pastry/ }).press('Enter');
    await page.getByRole('dialog').getByRole('button', { name: 'Redeem' }).press('Enter');
    await expect(focused(page)).toHaveText('Verification code');
  });

  test('comes back to what they pressed, however long it took', async ({ page }) => {
    await page.goto('/tabs/my-account');
    const offers = page.getByRole('button', { name: 'My offers' });
    await offers.press('Enter');
    await expect(focused(page)).toHaveText('Club offers');
    await page.getByRole('button', { name: 'Back' }).press('Enter');
    await expect(offers).toBeFocused();

    const data = page.getByRole('button', { name: 'My personal data' });
    await data.press('Enter');
    await expect(page.getByRole('dialog', { name: 'Verification code' })).toBeFocused();
    await page.keyboard.press('Escape');
    await expect(data).toBeFocused();
  });
});
