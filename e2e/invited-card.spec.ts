import type { Page } from '@playwright/test';
import { cardById, cardRecord } from '../sandbox/quayline/cards.ts';
import { expect, test } from './app.ts';
import { signedIn } from './members.ts';
import { choose } from './travellers.ts';

const ana = signedIn('12345678Z', 'velero1');
const cardList = '/quay-line/manage-card/list';
const chooser = '/quay-line/manage-card/new-card';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const field = (page: Page, name: string) => page.getByLabel(name, { exact: true });
const card = (page: Page, alias: string) =>
  page.locator('app-card-rows button', { hasText: alias });
const failure = (page: Page) => page.getByText('An unexpected error has occurred.');

test.describe('a member with cards', () => {
  test.use({ stored: ana });

  test('invites another adult to a card', async ({ page, world }) => {
    await page.goto(`${chooser}/others/summary`);
    await expect(page).toHaveURL(`${chooser}/others/form`);
    await field(page, 'Name').fill('Marta');
    await field(page, 'First surname').fill('Vidal');
    await field(page, 'Document number').fill('1234567a');
    await field(page, 'Name').focus();
    await expect(page.getByText('Invalid DNI')).toBeVisible();
    await expect(button(page, 'Continue')).toBeDisabled();
    await choose(page, 'app-select button', 'Passport');
    await expect(page.getByText('Invalid DNI')).toHaveCount(0);
    await choose(page, 'app-select button', 'DNI');
    await field(page, 'Document number').fill('36925814g');
    await button(page, 'Continue').click();

    await button(page, 'Continue').click();
    await page.getByRole('radio', { name: 'Guest' }).check();
    await button(page, 'Continue').click();
    await expect(page.getByText('Invitation email to Marta')).toBeVisible();
    await field(page, 'Passenger email').fill('marta@example');
    await expect(button(page, 'Continue')).toBeDisabled();
    await field(page, 'Passenger email').fill('marta@example.com');
    await button(page, 'Continue').click();

    await button(page, 'Modify Card details').click();
    await page.getByRole('radio', { name: 'Customize alias' }).check();
    await field(page, 'Alias').fill('Marta G.');
    await button(page, 'Continue').click();
    await expect(page).toHaveURL(`${chooser}/others/summary`);
    await button(page, 'Modify Payment method').click();
    await button(page, 'Back').click();
    await expect(page.getByText('Marta G.')).toBeVisible();

    world.interruptions.push({ path: 'quayline/save', status: 500, times: 1 });
    await button(page, 'Create card and send invitation').click();
    await expect(failure(page)).toBeVisible();
    await page.locator('app-error-modal button').first().click();
    await button(page, 'Create card and send invitation').click();
    await expect(page.getByText('Pending activation by Marta')).toBeVisible();

    await page.goto(cardList);
    await page.getByRole('tab', { name: 'Other passengers' }).click();
    await expect(card(page, 'Marta G.')).toContainText('Pending activation by Marta Vidal');
    expect(cardRecord(world, cardById(world, '3012'))).toMatchObject({
      document: '36925814G',
      inviteMail: 'marta@example.com',
      nameInvitation: 'ANA FERRER SOLER',
      enabled: false,
    });
    expect(world.quayline.cards).toHaveLength(12);
  });
});
