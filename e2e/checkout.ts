import type { Page } from '@playwright/test';
import { expect } from './app.ts';
import { leg, seat } from './crossings.ts';
import { searchByLink } from './search.ts';

/** One adult to Formentera, who has to tell the least, up to the choice of how to pay. */
export async function goToPayment(page: Page): Promise<void> {
  await searchByLink(page, 'IBZ-FOR/ida/01032027/adultos/1');
  await seat(leg(page, 'Outward'), '17:30').click();
  await page.getByRole('button', { name: 'Continue to extras' }).click();
  // There are no extras on so short a way.
  await expect(page).toHaveURL('/finalize-reservation');
  const form = page.locator('app-passenger-form');
  await form.getByRole('radio').first().check();
  await form.getByLabel('Name').first().fill('Ana');
  await form.getByLabel('Email').fill('ana@example.com');
  await form.locator('#phone0').fill('600100200');
  await page.locator('app-passenger-data #save-continue').click();
  await page.locator('corvenna-payment-data').waitFor();
}
