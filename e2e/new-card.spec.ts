import type { Page } from '@playwright/test';
import { expect, test } from './app.ts';
import { signedIn } from './members.ts';
import { choose } from './travellers.ts';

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

  test('gets one for a car, then one for a motorcycle', async ({ page, world }) => {
    const vehicle = () => world.quayline.vehicles.at(-1);
    await page.goto(chooser);
    await button(page, 'For a vehicle').click();
    await choose(page, '#vehicle-type', 'Car or van');
    await page.getByLabel('Make').fill('sea');
    await button(page, 'SEAT').click();
    await page.getByLabel('Model').fill('ib');
    await button(page, 'IBIZA').click();
    await expect(button(page, 'Continue')).toBeDisabled();
    await page.getByLabel('License plate').fill('1234ABC');
    await button(page, 'Continue').click();

    await isChosen(page, '****4242');
    await button(page, 'Back').click();
    await expect(page.getByLabel('Model')).toHaveValue('IBIZA');
    await button(page, 'Continue').click();
    await button(page, 'Continue').click();
    await page.getByRole('radio', { name: 'Car' }).check();
    await button(page, 'Continue').click();
    await expect(page.getByText('SEAT IBIZA')).toBeVisible();
    expect(vehicle()).toMatchObject({ vehicleType: 'T1', vehicleLicense: '1234ABC' });

    await page.goto(chooser);
    await button(page, 'For a vehicle').click();
    await page.getByRole('button', { name: 'Autorrellenar' }).click();
    await button(page, 'Motorcycle · 9012GHJ').click();
    await expect(page.getByLabel('Make')).toHaveCount(0);
    await button(page, 'Continue').click();
    await button(page, 'Continue').click();
    await page.getByRole('radio', { name: 'Customize alias' }).check();
    await page.getByLabel('Alias', { exact: true }).fill('Vespa');
    await button(page, 'Continue').click();
    await button(page, 'View new quayline card').click();
    const shown = page.locator('corvenna-card:not([inert])');
    await expect(shown).toContainText('9012GHJ');
    await expect(shown.locator('use[href="#corvenna-motorcycle"]')).toBeVisible();
    expect(vehicle()).toMatchObject({ vehicleType: '3', vehicleBrand: '', vehicleModel: '' });
  });

  test('gets one for a car that no catalogue knows', async ({ page, world }) => {
    await page.goto(`${chooser}/vehicle`);
    await choose(page, '#vehicle-type', 'Car or van');
    await page.getByLabel('Make').fill('Pegaso');
    await page.getByLabel('Model').fill(' ');
    await page.getByLabel('License plate').fill('PM-1234-B');
    await expect(page.getByText('wrong or empty model')).toBeVisible();
    await expect(button(page, 'Continue')).toBeDisabled();
    await page.getByLabel('Model').fill('Z-102');
    await button(page, 'Continue').click();
    await button(page, 'Continue').click();
    await page.getByRole('radio', { name: 'Car' }).check();
    await button(page, 'Continue').click();
    await expect(page.getByText('Pegaso Z-102')).toBeVisible();
    expect(world.quayline.vehicles.at(-1)).toMatchObject({ vehicleType: '1' });
  });
});

/** Lays a document before the camera that the browser plays. */
async function scan(page: Page, document: string) {
  await button(page, 'Scan document').click();
  await page.getByRole('button', { name: document }).click();
}

/** The button that opens the choices of a field. */
const field = (label: string) => `role=button[name=/^${label}:/]`;

async function proveResidence(page: Page, certificate = 'Cfdo. de Residencia del Ayto') {
  await choose(page, field('Location'), 'Formentera');
  await choose(page, field('Type of supporting document'), certificate);
  await page.getByRole('checkbox', { name: 'I authorize' }).check();
  await button(page, 'Validate resident status').click();
}

test.describe('a member without a card', () => {
  test.use({ stored: signedIn('36925814G', 'llevant5') });

  test('has one at once after their document was read', async ({ page }) => {
    await page.goto('/quay-line/manage-card/info');
    await page.getByRole('link', { name: 'Get your card now' }).click();
    await scan(page, 'Marta');
    await button(page, 'Continue').click();
    await expect(page.getByText('Marta Vidal Ros')).toBeVisible();
    await page.getByRole('checkbox', { name: 'I am a resident' }).check();
    await button(page, 'Confirm and continue').click();
    await proveResidence(page);
    await expect(page.getByText('Residence in Formentera validated')).toBeVisible();
    await button(page, 'Continue').click();

    await expect(page.getByText('Quayline card created successfully')).toBeVisible();
    await expect(page.getByText('Each trip will be charged')).toHaveCount(0);
    await button(page, 'Continue').click();
    await expect(
      page.getByText('Do you want to create a card for another passenger or'),
    ).toBeVisible();
    await page.goto(cardList);
    await expect(card(page, 'Personal')).toContainText('Resident Formentera');
  });
});
