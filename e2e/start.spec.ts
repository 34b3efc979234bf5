import { expect, test } from './app.ts';

test('the empty address opens the home tab', async ({ page }) => {
  await page.goto('/');
  await expect(page).toHaveURL('/tabs/next-trip');
  await expect(page.getByRole('tab', { name: 'Home' })).toHaveAttribute('aria-selected', 'true');
});
