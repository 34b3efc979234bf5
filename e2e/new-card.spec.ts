import type { Page } from '@playwright/test';
import { expect, test } from './app.ts';
import { signedIn } from './members.ts';

const chooser = '/quay-line/manage-card/new-card';
const cardList = '/quay-line/manage-card/list';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const card = (page: Page, alias: string) =>
  page.locator('app-card-rows button', { hasText: alias });
const isChosen = (page: Page, name: string) =>
  expect(page.getByRole('radio', { name })).toBeChecked();

test.describe('a member with a card', () => {
  test.use({ stored: signedIn('12345678Z', 'velero1') });

  test('gets another one, paid and named in another way', async ({ page }) => {
    await page.goto(chooser);
    await button(page, 'For me').click();
    await expect(page.getByText('Choose a payment method')).toBeVisible();
    await isChosen(page, '****4242');
    await page.getByRole('radio', { name: 'Paypal' }).click();
    await button(page, 'Continue').click();

    await page.getByRole('radio', { name: 'Customize alias' }).click();
    await expect(button(page, 'Continue')).toBeDisabled();
    await page.getByLabel('Alias', { exact: true }).fill('Trabajo');
    await button(page, 'Back').click();
    await isChosen(page, 'Paypal');
    await button(page, 'Continue').click();
    await expect(page.getByLabel('Alias', { exact: true })).toHaveValue('Trabajo');
    await button(page, 'Continue').click();

    await expect(page.getByText('Residence in Formentera validated')).toBeVisible();
    await page.goto(cardList);
    await expect(card(page, 'Trabajo')).toContainText('ana.ferrer@example.com');
    await expect(card(page, 'Personal')).toContainText('****4242');
  });
});
