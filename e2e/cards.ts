import type { Page } from '@playwright/test';
import { choose } from './travellers.ts';

export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** In the list of cards. */
export const card = (page: Page, alias: string) =>
  page.locator('app-card-rows button', { hasText: alias });

/** Lays a document before the camera that the browser plays. */
export async function scanDocument(page: Page, document: string) {
  await button(page, 'Scan document').click();
  await page.getByRole('button', { name: document }).click();
}

/** The button that opens the choices of a field. */
export const field = (label: string) => `role=button[name=/^${label}:/]`;

export async function proveResidence(page: Page, certificate = 'Cfdo. de Residencia del Ayto') {
  await choose(page, field('Location'), 'Formentera');
  await choose(page, field('Type of supporting document'), certificate);
  await page.getByRole('checkbox', { name: 'I authorize' }).check();
  await button(page, 'Validate resident status').click();
}
