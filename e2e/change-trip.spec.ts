import { expect, test } from './app.ts';
import { signedIn } from './members.ts';
import { pressBack } from './phone.ts';
import { openBooking } from './stored-booking.ts';

test.use({ stored: signedIn('12345678Z', 'velero1') });

test('the menu of changes leads back to the booking, once', async ({ page, world }) => {
  const { locator } = await openBooking(page, world, { from: 'BAR', to: 'PAL', inDays: 20 });
  const booking = page.locator('app-reservation-data');
  for (const leave of [
    () => pressBack(page),
    () => page.getByRole('button', { name: 'Back' }).click(),
  ]) {
    await page.getByRole('button', { name: 'Changes' }).click();
    await expect(page.locator('app-option-card')).toHaveCount(6);
    await leave();
    await expect(booking).toContainText(locator);
    await expect(page).toHaveURL('/reservation-data');
  }
});
