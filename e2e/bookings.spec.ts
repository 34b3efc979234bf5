import { expect, test } from './app.ts';
import { signedIn } from './members.ts';

test.describe('a member', () => {
  test.use({ stored: signedIn('12345678Z', 'velero1') });

  test('opens a booking from the list and from home, and comes back', async ({ page }) => {
    await page.goto('/');
    const next = page.locator('app-member-trip');
    await expect(next.getByRole('heading', { name: 'Your next trip' })).toBeVisible();
    await next.getByRole('button', { name: 'See booking' }).click();
    await expect(page).toHaveURL('/reservation-data');
    await expect(page.locator('app-reservation-data')).toContainText('CHECKIN');
    await page.getByRole('button', { name: 'Back' }).click();
    await expect(page).toHaveURL('/tabs/next-trip');

    await page.getByRole('tab', { name: 'Booking' }).click();
    const family = page.locator('app-next-trip-card', { hasText: 'FAMILY1' });
    await expect(family).toContainText('3 Passengers | 1 Pet | 2 Vehicles');
    await family.getByRole('button', { name: 'See booking' }).click();
    await expect(page.getByRole('button', { name: 'Changes' })).toBeEnabled();
    await page.getByRole('button', { name: 'Back' }).click();
    await expect(page).toHaveURL('/tabs/bookings');
  });
});
