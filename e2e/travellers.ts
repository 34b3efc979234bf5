import type { Page } from '@playwright/test';
import { chooseSeats } from './crossings.ts';

interface Passenger {
  readonly name?: string;
  readonly sex?: 'H' | 'M';
  /** A valid DNI unless the form says otherwise. */
  readonly documentId?: string;
  /** `DD/MM/YYYY` */
  readonly birthDate?: string;
}

const known: readonly Required<Passenger>[] = [
  { name: 'Ana', sex: 'M', documentId: '12345678Z', birthDate: '15/07/1985' },
  { name: 'Pau', sex: 'H', documentId: '47250613B', birthDate: '02/11/1987' },
  { name: 'Nil', sex: 'H', documentId: '41520964F', birthDate: '03/09/2026' },
];

/** Opens the dialog of a field and picks a day there. */
export async function pickDay(page: Page, field: string, date: string): Promise<void> {
  const [day, month, year] = date.split('/');
  const choices = page.getByRole('dialog').last().locator('.choices');
  await page.locator(field).click();
  await choices.getByRole('button', { name: year, exact: true }).click();
  for (const number of [month, day]) {
    await choices
      .getByRole('button')
      .nth(Number(number) - 1)
      .click();
  }
}

/** Opens the list of a field and chooses from it. */
export async function choose(page: Page, field: string, option: string): Promise<void> {
  await page.locator(field).click();
  const dialog = page.getByRole('dialog').last();
  await dialog.getByRole('radio', { name: option, exact: true }).click();
  await dialog.getByRole('button', { name: 'Accept' }).click();
}

/** What everybody is asked for on a trip within Spain. */
export async function fillPassenger(
  page: Page,
  index: number,
  passenger: Passenger = {},
): Promise<void> {
  const { name, sex, documentId, birthDate } = { ...known[index], ...passenger };
  await page.locator(`#${sex}${index}`).check();
  await page.locator(`#name${index}`).fill(name);
  await page.locator(`#last-name${index}`).fill("O'Neill");
  await page.locator(`#second-last-name${index}`).fill('Güell');
  await page.locator(`#document-id${index}`).fill(documentId);
  await pickDay(page, `#birthDate-${index}`, birthDate);
}

export async function fillContact(page: Page): Promise<void> {
  await page.locator('#email0').fill('ana@example.com');
  await page.locator('#phone0').fill('612345678');
}

/** Two adults and a baby at most, saved: what follows on the page is open then. */
export async function savePassengers(page: Page, count = 1): Promise<void> {
  for (let index = 0; index < count; index++) await fillPassenger(page, index);
  await fillContact(page);
  await page.locator('#save-continue').click();
}

/** From the extras on to who travels. */
export async function leaveExtras(page: Page): Promise<void> {
  await page.locator('corvenna-improve-experience #next-extras').click();
  await page.locator('#save-continue').waitFor();
}

/** The first seats for a search, nothing added, and on to who travels. */
export async function toCheckout(page: Page, criteria: string): Promise<void> {
  await chooseSeats(page, criteria);
  await leaveExtras(page);
}
