import type { Page } from '@playwright/test';
import { expect, test } from './app.ts';
import { goToPayment } from './checkout.ts';
import { signedIn } from './members.ts';
import { openBooking, pay } from './stored-booking.ts';
import { choose } from './travellers.ts';

test.use({ stored: signedIn('12345678Z', 'velero1'), today: new Date('2027-02-10T09:00:00Z') });

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

test('the holder is reached by another address and a French number', async ({ page, world }) => {
  await openBooking(page, world, { from: 'BAR', to: 'PAL', inDays: 20 });
  await button(page, 'Changes').click();
  await button(page, /^Contact details/).click();

  const confirm = button(page, 'Confirm');
  const email = page.getByLabel('Email address');
  const former = await email.inputValue();
  await email.fill('eva@example.com');
  await expect(confirm).toBeEnabled();
  await email.fill(former);
  await expect(confirm).toBeDisabled();

  await email.fill('eva@example.com');
  await choose(page, '#prefix', '+33 - France');
  await page.locator('#phone').fill('06123');
  await expect(confirm).toBeDisabled();
  await page.locator('#phone').fill('0612345678');
  await confirm.click();
  await button(page, 'Go back to my booking').click();
  await expect(page.locator('corvenna-contact-data')).toContainText('eva@example.com');
  await expect(page.locator('corvenna-contact-data')).toContainText('+33 612345678');
});

test('a purchase gets another contact from its confirmation', async ({ page, world }) => {
  const before = world.bookings.length;
  await goToPayment(page);
  await page.getByRole('radio', { name: 'Bank card' }).check();
  await pay(page);
  await button(page, 'Modify').click();
  await page.locator('#email').fill('eva@example.com');
  await button(page, 'Confirm').click();
  await button(page, 'Go back to my booking').click();
  await expect(page.locator('app-reservation-data')).toContainText('eva@example.com');
  expect(world.bookings).toHaveLength(before + 1);
  expect(world.bookings.at(-1)!.trip.contact.email).toBe('eva@example.com');
});

test('help for a traveller is booked, and all else stays as it was', async ({ page, world }) => {
  const travellers = [{ largeFamilyTitle: 'ABC123' }];
  const booking = await openBooking(page, world, {
    from: 'BAR',
    to: 'PAL',
    inDays: 20,
    travellers,
  });
  const open = async () => {
    await button(page, 'Changes').click();
    await button(page, /^Manage passengers/).click();
    await button(page, /^Add special assistance/).click();
  };
  await open();
  const save = button(page, 'Save and continue');
  await expect(save).toBeEnabled();
  await page.getByRole('checkbox', { name: /^MARC/ }).check();
  await expect(save).toBeDisabled();
  await choose(page, '#special-assistance-type1', 'Disabled wheelchair user');
  await expect(save).toBeDisabled();
  await page.getByLabel('Affiliation number').fill('AF-1234');
  await save.click();
  await button(page, 'Go back to my booking').click();

  expect(booking.trip.travellers).toMatchObject([
    { assistance: '', largeFamilyTitle: 'ABC123' },
    { assistance: 'discapacitado_sillaDeRuedas', assistanceDetail: 'AF-1234' },
  ]);
  await open();
  await expect(page.getByLabel('Affiliation number')).toHaveValue('AF-1234');
});
