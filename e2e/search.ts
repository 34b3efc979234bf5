import type { Page } from '@playwright/test';
import type { World } from '../sandbox/world.ts';
import type { PlanningRequest } from '../src/app/booking/search/planning-request.ts';
import { asked } from './app.ts';
import { openLink } from './phone.ts';

/** From the choice of a route to the search hub, two days included. */
export async function chooseTrip(page: Page, from: string, to: string): Promise<void> {
  await page.goto('/where-we-take-you');
  await chooseRoute(page, from, to);
}

export async function chooseRoute(page: Page, from: string, to: string): Promise<void> {
  await page.getByRole('searchbox').fill(to);
  await page
    .getByRole('button', { name: new RegExp(`^${from}\\s*${to}$`) })
    .first()
    .click();
  // The very first day may be today, of which a notice would remind.
  const days = page.locator('app-calendar-month').getByRole('button');
  await days.nth(1).click();
  await days.nth(3).click();
}

/** All criteria at once, as a link brings them: "DEN-IBZ/ida/05032027/adultos/2". */
export async function openSearch(page: Page, criteria: string): Promise<void> {
  await page.goto('/');
  await page.getByRole('tab').first().waitFor();
  await openLink(page, `corvenna://trayecto/${criteria}`);
  await page.waitForURL('/tabs/trip-resume');
}

export async function searchByLink(page: Page, criteria: string): Promise<void> {
  await openSearch(page, criteria);
  await page.locator('#search').click();
}

export async function enterPromotion(page: Page, code: string): Promise<void> {
  await page.getByRole('button', { name: 'I have a promotional code' }).click();
  await page.getByLabel('Enter promotional code').fill(code);
  await page.getByRole('button', { name: 'I understand' }).click();
}

/** What the company was asked to find, the last search at the end. */
export const searches = (world: World): PlanningRequest[] =>
  asked(world, 'planificacion').map(({ body }) => body as PlanningRequest);
