import type { Page } from '@playwright/test';
import { asked, expect, test } from './app.ts';
import { choose, pickDay } from './travellers.ts';

const create = (page: Page) => page.getByRole('button', { name: 'Create account' }).last();

async function chooseDocument(page: Page, documentId: string): Promise<void> {
  await page.locator('#document-list').click();
  await page.getByRole('radio', { name: 'DNI' }).click();
  await page.locator('#document-id').fill(documentId);
}

test('a visitor joins the club and signs in at once', async ({ page, world }) => {
  await page.goto('/login/signup');
  await chooseDocument(page, '12345678A');
  await expect(page.getByText('Invalid ID')).toBeVisible();
  await page.locator('#document-id').fill('00000000t');
  await page.locator('#password').fill('Abcd1!');
  await expect(create(page)).toBeDisabled();
  await page.locator('#accept-conditions').check();
  await create(page).click();

  await expect(page).toHaveURL('/login/signup-next');
  await page.locator('#name').fill('Ana');
  await page.locator('#last-name').fill('Roig');
  await choose(page, '#gender', 'Mujer');
  await page.locator('#email').fill('ana@example.com');
  await choose(page, '#nationality', 'Spain');
  await choose(page, '#home', 'Balearic Islands');
  await pickDay(page, '#birthDate', '31/01/1990');
  await page.locator('#permanent').check();
  await choose(page, '#origin', 'Denia');
  await choose(page, '#destination', 'Ibiza');
  await page.locator('#phone-number').fill('600000001');
  await page.locator('#phone-copy').fill('600000002');
  await create(page).click();
  for (const missing of ['Surname required', 'Municipality required.', 'The phones do not match']) {
    await expect(page.getByText(missing)).toBeVisible();
  }

  await page.locator('#second-last-name').fill('Güell');
  await choose(page, '#municipality', 'Palma');
  const [known] = world.members.list;
  await page.locator('#phone-number').fill(known.record.phoneVld);
  await page.locator('#phone-copy').fill(known.record.phoneVld);
  await create(page).click();
  await expect(page.getByText('This phone number is already in use')).toBeVisible();
  await page.locator('#phone-copy').fill('611222333');
  await expect(page.getByText('The phones do not match')).toBeVisible();
  await page.locator('#phone-number').fill('611222333');
  await expect(page.getByText('The phones do not match')).toHaveCount(0);
  await create(page).click();

  await expect(page.getByText('Welcome to Corvenna Club, Ana')).toBeVisible();
  await expect(page).toHaveURL('/login');
  expect(asked(world, 'altaclub').at(-1)?.body).toMatchObject({
    nacionalidad: 'ESP',
    fechaNacimiento: '1990-01-31',
    fechaExpiracion: '',
    enrolador: 'app-corvenna',
    origen: 'DEN',
    residencia: 1,
  });
  await page.getByRole('button', { name: 'Understood' }).click();
  await page.getByRole('button', { name: 'Access with DNI (identity card)' }).click();
  await page.getByLabel('DNI, NIE, Passport').fill('00000000T');
  await page.locator('#password').last().fill('Abcd1!');
  await page.getByRole('button', { name: 'Log in' }).click();
  await expect(page.getByRole('tab', { name: 'Ana' })).toBeVisible();
});
