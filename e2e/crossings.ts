import type { Locator, Page } from '@playwright/test';
import { expect } from './app.ts';
import { searchByLink } from './search.ts';

export const leg = (page: Page, name: 'Outward' | 'Return') =>
  page.locator('app-leg-crossings').filter({ has: page.getByRole('heading', { name }) });
export const crossing = (from: Locator, departure: string) =>
  from.locator('app-booking-hour-price').filter({ hasText: departure });
export const seat = (from: Locator, departure: string) =>
  crossing(from, departure).getByRole('button', { name: /^Seat/ });
export const modify = (from: Locator | Page) => from.getByRole('button', { name: 'Modify' });
/** Of the page on screen: those under it have theirs too. */
export const total = (page: Page) => page.locator('#reservation-summary').filter({ visible: true });
export const onwards = (page: Page) => page.getByRole('button', { name: 'Continue to extras' });

/** The first seat on offer, and nothing better. */
export async function chooseSeat(page: Page, from: Locator, departure = ''): Promise<void> {
  await seat(from, departure).first().click();
  await page.getByRole('button', { name: 'I want this one' }).first().click();
  await page.getByRole('button', { name: /^No thanks/ }).click();
}

/** The first seats for a search such as "DEN-IBZ/ida/01032027/vuelta/05032027", and on to the extras. */
export async function chooseSeats(page: Page, criteria: string): Promise<void> {
  await searchByLink(page, criteria);
  await chooseSeat(page, leg(page, 'Outward'));
  if (criteria.includes('/vuelta/')) await chooseSeat(page, leg(page, 'Return'));
  await onwards(page).click();
  await expect(page).toHaveURL('/improve-experience');
}
