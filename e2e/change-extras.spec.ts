/*
 * Drives the extras and pets of a booking through the browser and compares what the page tells
 * with what the sandbox has stored. `openMenu` books, goes to a menu and hands back the sandbox's
 * booking, which the tests read again after `payAndReturn` has carried a choice through payment.
 * Locators such as `more` search the page at each use, so they still work after the menu is
 * reopened. Routes that replace an answer are set before the menu is opened, as they catch just
 * the requests that come later.
 */
import type { Page } from '@playwright/test';
import type { BookingOrder } from '../sandbox/bookings/sample-booking.ts';
import type { World } from '../sandbox/world.ts';
import { expect, test } from './app.ts';
import { signedIn } from './members.ts';
import { pressBack } from './phone.ts';
import { openBooking, pay } from './stored-booking.ts';

test.use({ stored: signedIn('12345678Z', 'velero1') });

/** Opens one of the menus behind the changes of a new booking. */
async function openMenu(page: Page, world: World, menu: string, order: BookingOrder) {
  const booking = await openBooking(page, world, order);
  await reopenMenu(page, menu);
  return booking;
}

/**
 * Needs the page of the booking, where the Changes button is. `menu` is a selector, such as
 * `#manage-pets`.
 */
async function reopenMenu(page: Page, menu: string): Promise<void> {
  await page.getByRole('button', { name: 'Changes' }).click();
  await page.locator(menu).click();
}

/**
 * Starts on a page with a choice to confirm and ends on the booking. The last click waits for its
 * button, so the plain `expect` calls on the stored booking, which do not retry, run after the
 * payment.
 */
async function payAndReturn(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Confirm' }).click();
  await pay(page);
  await page.getByRole('button', { name: 'Go back to my booking' }).click();
}

/**
 * Tells what the change costs, not what the whole booking costs: it starts from zero although
 * extras are already booked.
 */
const price = (page: Page) => page.locator('app-change-page .foot strong');

test('parking comes to the booked menus, and can be extended @least-kind', async ({
  page,
  world,
}) => {
  // The two COMAM of the order are stored as one entry with two units, so the counter below starts
  // at 2.
  const order = { from: 'DEN', to: 'IBZ', inDays: 20, extras: 'COMAM COMAM' };
  const booking = await openMenu(page, world, '#extras-services', order);
  const cards = page.locator('app-edit-extra-services app-option-card strong');
  await expect(cards).toHaveText(['Add menus on board', 'Add Parking']);

  // Menus that are looked at and not paid are forgotten.
  await page.locator('#add-food').click();
  const menu = page.getByRole('button', { name: 'More: Sandwich combo' });
  const units = page.locator('app-counter', { has: menu }).locator('output');
  await expect(units).toHaveText('2');
  await menu.click();
  await expect(price(page)).toHaveText('9,00 €');
  await page.getByRole('button', { name: 'Confirm' }).click();
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect(units).toHaveText('2');
  await expect(price(page)).toHaveText('0,00 €');
  // Left by Cancel before Confirm, where the attempt above got as far as the step after it. Were
  // either kept, the extras compared after the parking is paid would show more than two menus.
  await menu.click();
  await page.getByRole('button', { name: 'Cancel' }).click();

  await page.locator('#add-parking').click();
  const more = page.getByRole('button', { name: 'More: Denia port parking' });
  // Three days at 10,00 € each make the 30,00 € expected below.
  for (let day = 0; day < 3; day++) await more.click();
  // Two characters are too few for a registration number, three are enough.
  await page.getByLabel('Registration number').fill('AB');
  await expect(page.getByRole('button', { name: 'Confirm' })).toBeDisabled();
  await page.getByLabel('Registration number').fill('ABC');
  await expect(price(page)).toHaveText('30,00 €');
  await payAndReturn(page);
  expect(booking.trip.legs[0].extras).toEqual([
    { clase: 'COMAM', units: 2 },
    { clase: 'PARKD', units: 3, registration: 'ABC' },
  ]);

  await reopenMenu(page, '#extras-services');
  await expect(cards).toHaveText(['Add menus on board', 'Change Parking']);
  await page.locator('#edit-parking').click();
  // The three days already paid for are the lower limit. Two more make five, and the price is that
  // of the added ones: 2 × 10,00 € = 20,00 €.
  await expect(page.getByRole('button', { name: 'Fewer: Denia port parking' })).toBeDisabled();
  await more.click();
  await more.click();
  await expect(price(page)).toHaveText('20,00 €');
  await payAndReturn(page);
  expect(booking.trip.legs[0].extras).toEqual([
    { clase: 'COMAM', units: 2 },
    { clase: 'PARKD', units: 5, registration: 'ABC' },
  ]);
});

test('a pet is added, and moves to a better place', async ({ page, world }) => {
  const order = { from: 'DEN', to: 'IBZ', inDays: 20 };
  const booking = await openMenu(page, world, '#manage-pets', order);
  await page.locator('#add-pet').click();
  const check = page.getByRole('button', { name: 'Check availability' });
  await expect(check).toBeDisabled();
  await page.getByRole('button', { name: /^More: Small pet/ }).click();
  await check.click();
  await expect(page.getByRole('radio')).toHaveCount(2);
  await page.getByRole('radio', { name: 'Small kennel' }).check();
  await expect(price(page)).toHaveText('12 €');
  await page.getByRole('button', { name: 'Confirm' }).click();
  // Going back from the payment clears the choice: the price falls from 12 € to 0 €, and the
  // kennel has to be ticked again before `payAndReturn` can confirm it.
  await pressBack(page);
  await expect(price(page)).toHaveText('0 €');
  await page.getByRole('radio', { name: 'Small kennel' }).check();
  await payAndReturn(page);
  expect(booking.trip.legs[0].extras).toEqual([{ clase: 'P', units: 1 }]);

  await reopenMenu(page, '#manage-pets');
  await page.locator('#change-pets-accommodation').click();
  await page.getByRole('button', { name: 'Modify' }).click();
  await page.getByRole('radio', { name: 'Seat with pet' }).check();
  // The 12 € paid for the kennel count towards the seat, so 3 € are left to pay. PA then takes the
  // place of P in the stored extras instead of joining it.
  await expect(price(page)).toHaveText('3 €');
  await payAndReturn(page);
  expect(booking.trip.legs[0].extras).toEqual([{ clase: 'PA', units: 1 }]);

  // Nothing is given back for a simpler one.
  await reopenMenu(page, '#manage-pets');
  await page.locator('#change-pets-accommodation').click();
  await page.getByRole('button', { name: 'Modify' }).click();
  await page.getByRole('radio', { name: 'Small kennel' }).check();
  await expect(price(page)).toHaveText('0 €');
});

test('pets that are two on each way, in the best place, stay as they are', async ({
  page,
  world,
}) => {
  const kennel = { categoria: 'Servicio Mascotas', clase: 'P', descripcion: 'Kennel', precio: '5' };
  await page.route('**/serviciosAdicionales**', (route) => route.fulfill({ json: [kennel] }));
  const order = { from: 'DEN', to: 'IBZ', inDays: 20, backAfter: 5 };
  await openMenu(page, world, '#manage-pets', { ...order, extras: 'P G', extrasBack: 'P G' });
  const dialog = page.getByRole('dialog');
  await page.locator('#add-pet').click();
  await expect(dialog).toContainText('You cannot add more than two pets.');
  await dialog.getByRole('button', { name: 'OK' }).click();

  await page.locator('#change-pets-accommodation').click();
  // Two pets on each of two ways make four.
  await expect(page.getByRole('button', { name: 'Cannot be modified' })).toHaveCount(4);
  await page.getByRole('button', { name: 'Cannot be modified' }).first().click();
  await expect(dialog).toContainText('You already have the best accommodation');
});

test('a change that no e-mail confirms leads back to the menu, for the next one', async ({
  page,
  world,
}) => {
  // Without an e-mail address the payment ends on a message with `Understood`, so `payAndReturn`
  // and its way back to the booking do not fit here.
  const contact = { email: '', prefix: '34', phone: '600200300' };
  const order = { from: 'DEN', to: 'IBZ', inDays: 20, contact, extras: 'P' };
  const booking = await openMenu(page, world, '#manage-pets', order);
  await page.locator('#change-pets-accommodation').click();
  await page.getByRole('button', { name: 'Modify' }).click();
  await page.getByRole('radio', { name: 'Seat with pet' }).check();
  await page.getByRole('button', { name: 'Confirm' }).click();
  await pay(page);
  await page.getByRole('button', { name: 'Understood' }).click();
  await expect(page.locator('app-change-pet-accommodation-item')).toHaveCount(0);
  expect(booking.trip.legs[0].extras).toEqual([{ clase: 'PA', units: 1 }]);
  await page.locator('#add-pet').click();
  // One pet is booked and two are allowed, so a second can still be chosen.
  await expect(page.getByRole('button', { name: /^More: Large pet/ })).toBeEnabled();
});

test('a page whose offer never arrives can be left', async ({ page, world }) => {
  // The handler neither answers the request nor passes it on, so it stays pending and the
  // placeholder stays in view.
  await page.route('**/serviciosAdicionales**', () => undefined);
  await openMenu(page, world, '#extras-services', { from: 'IBZ', to: 'DEN', inDays: 20 });
  const cards = page.locator('app-edit-extra-services app-option-card strong');
  // Waiting for exactly one card also matters to the click below, which fails on a locator that
  // matches several.
  await expect(cards).toHaveText(['Add menus on board']);
  await cards.click();
  await expect(page.locator('app-add-food-bonus app-placeholder')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Confirm' })).toBeDisabled();
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect(page.locator('app-add-food-bonus')).toHaveCount(0);
});
