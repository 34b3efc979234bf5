import type { Page } from '@playwright/test';
import { expect } from './app.ts';
import { leg, seat } from './crossings.ts';
import { openSearch } from './search.ts';
import { fillContact } from './travellers.ts';

/** One adult to Formentera, who has the least to tell, up to the choice of how to pay. */
export async function goToPayment(page: Page): Promise<void> {
  await openSearch(page, oneToFormentera);
  await searchToPayment(page);
}

export const oneToFormentera = 'IBZ-FOR/ida/01032027/adultos/1';

/** From the filled search on. */
export async function searchToPayment(page: Page): Promise<void> {
  await page.locator('#search').click();
  await seat(leg(page, 'Outward'), '17:30').click();
  await page.getByRole('button', { name: 'Continue to extras' }).click();
  // There are none on so short a way.
  await expect(page).toHaveURL('/finalize-reservation');
  await page.locator('#M0').check();
  await page.locator('#name0').fill('Ana');
  await fillContact(page);
  await page.locator('#save-continue').click();
}
