/*
 * Drives changes to the vehicles of a stored booking through the browser and compares the outcome
 * with the sandbox's own record. Each test starts in openVehicles and keeps the booking object it
 * returns; the app's saves show up in that object, so its trip is read again after the page has
 * finished. A change that needs room in the hold goes through check, then confirm, then payment,
 * while a mere correction of the registration goes straight to confirm. Some tests replace
 * booking.trip between two page steps, which stands for a change made at the office while the page
 * is open.
 */
import type { Page } from '@playwright/test';
import { amountOf, pendingOf } from '../sandbox/bookings/booking.ts';
import { payBooking } from '../sandbox/bookings/bookings.ts';
import type { BookingOrder } from '../sandbox/bookings/sample-booking.ts';
import type { World } from '../sandbox/world.ts';
import { asked, expect, test } from './app.ts';
import { signedIn } from './members.ts';
import { pressBack } from './phone.ts';
import { openBooking, pay } from './stored-booking.ts';
import { choose } from './travellers.ts';

test.use({ stored: signedIn('12345678Z', 'velero1') });

/**
 * Read the trip through the returned booking at the moment it is needed. Some tests assign a new
 * object to booking.trip, so a trip taken out earlier still shows the old state.
 */
async function openVehicles(page: Page, world: World, order: BookingOrder) {
  const booking = await openBooking(page, world, order);
  await page.getByRole('button', { name: 'Changes' }).click();
  await page.locator('#manage-vehicle').click();
  return booking;
}

/**
 * This only clicks and doesn't wait for the answer. Playwright holds the click back until the
 * button is enabled, so it can follow the last field directly, but the caller has to wait for the
 * result itself.
 */
const check = (page: Page) => page.getByRole('button', { name: 'Check availability' }).click();
const confirm = (page: Page) => page.getByRole('button', { name: 'Confirm' }).click();

test('a car is exchanged for a larger one, at the price of the car alone', async ({
  page,
  world,
}) => {
  const order = { from: 'DEN', to: 'IBZ', inDays: 20, vehicles: 'T1' };
  const booking = await openVehicles(page, world, order);
  // An array in toHaveText fixes the number and the order of the cards as well as their texts.
  // With one car and no trailer there are three; a booking without a vehicle shows one.
  await expect(page.locator('app-manage-vehicle app-option-card strong')).toHaveText([
    'Update registration number',
    'Change vehicle',
    'Add a trailer',
  ]);
  // Taken as a number now, because the trip will carry the new car by the time the two amounts are
  // compared.
  const before = amountOf(booking.trip);

  await page.locator('#update-car-change').click();
  // An untouched form offers Confirm. Once the car differs, the button is Check availability,
  // which stays disabled below until a height is chosen for the luggage on top.
  await expect(page.getByRole('button', { name: 'Confirm' })).toBeEnabled();
  await page.getByLabel('Make', { exact: true }).fill('vol');
  // A locator is resolved at each use, so this one serves for the makes first and for the models
  // afterwards. Typing "vol" leaves two makes, and the last is VOLVO.
  const suggestions = page.locator('corvenna-suggest-field li');
  await expect(suggestions).toHaveText(['VOLKSWAGEN', 'VOLVO']);
  await suggestions.last().click();
  await page.getByLabel('Model', { exact: true }).fill('xc60');
  await suggestions.first().click();
  await page.getByRole('switch', { name: /luggage on top/ }).check();
  await expect(page.getByRole('button', { name: 'Check availability' })).toBeDisabled();
  await page.getByRole('radio', { name: 'Between 1.9 and 2.8 metres tall' }).check();
  await check(page);

  await expect(page.getByText('There is space available in the hold')).toBeVisible();
  // The body of the latest request shows that space was sought for the new type T4 and not for the
  // booked T1.
  expect(asked(world, 'planificacion').at(-1)?.body).toMatchObject({ vehiculo: 'T4' });
  // Read before confirming, since the quoted price belongs to a page that is left afterwards.
  const price = await page.locator('app-change-page .foot strong').textContent();
  await confirm(page);
  await pay(page);
  await page.getByRole('button', { name: 'Go back to my booking' }).click();
  // The assertions on the booking below look once and don't retry, so the page has to be back and
  // settled first.
  await expect(page.getByRole('button', { name: 'Changes' })).toBeEnabled();
  expect(booking.trip.vehicles).toMatchObject([{ type: 'T4', make: 'VOLVO', model: 'XC60' }]);
  const risen = (amountOf(booking.trip) - before).toFixed(2);
  // A rise of 45.5 becomes "45.50", and a page text of "45,50 €" becomes "45.50 €", which contains
  // it. If no text was found, the optional chaining yields undefined and the assertion fails.
  expect(price?.replace(',', '.')).toContain(risen);
});

test('what was only looked at is not booked with a corrected registration', async ({
  page,
  world,
}) => {
  const order = { from: 'IBZ', to: 'FOR', inDays: 20, time: '08:00', vehicles: 'T1' };
  const booking = await openVehicles(page, world, order);
  // The whole car is kept, so that the end of the test can show that nothing but its registration
  // differs.
  const [car] = booking.trip.vehicles;
  await page.locator('#update-car-change').click();
  await choose(page, '#select-vehicle', 'Caravan / Motorhome');
  await page.getByRole('radio', { name: 'Less than 7.5m' }).check();
  await page.getByLabel('Registration number').fill('1111AAA');
  await check(page);
  // Here the check ends in a notice instead of an offer. Closing it has to lead back to the form
  // with the typed registration still in place.
  await page.getByRole('button', { name: 'Understood' }).click();
  await expect(page.getByLabel('Registration number')).toHaveValue('1111AAA');
  await page.getByRole('button', { name: 'Cancel' }).click();

  await page.locator('#update-car-registration').click();
  const field = page.getByLabel('Vehicle registration number');
  await field.fill('');
  await field.blur();
  await expect(page.getByText('You must enter a registration number')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Confirm' })).toBeDisabled();
  await field.fill('9876 xyz');
  await confirm(page);
  const made = page.getByRole('dialog', { name: 'Changes made successfully' });
  await expect(made.locator('strong')).toHaveText('ana.ferrer@example.com');
  // toEqual compares the complete vehicle, so a type or length left over from the cancelled
  // caravan would fail. The registration is stored as typed, with its space and its small letters.
  expect(booking.trip.vehicles).toEqual([{ ...car, registration: '9876 xyz' }]);
});

test('a motorhome keeps the luggage on its roof when its registration is corrected', async ({
  page,
  world,
}) => {
  // No vehicles are ordered here, so the motorhome comes into the booking through the app, luggage
  // included.
  const order = { from: 'DEN', to: 'IBZ', inDays: 20 };
  const booking = await openVehicles(page, world, order);
  await page.locator('#update-car-add').click();
  await choose(page, '#select-vehicle', 'Caravan / Motorhome');
  await page.getByRole('radio', { name: 'Less than 7.5m' }).check();
  await page.getByLabel('Registration number').fill('1111AAA');
  await page.getByRole('switch', { name: /luggage on top/ }).check();
  await page.getByRole('radio', { name: 'Between 1.9 and 2.8 metres tall' }).check();
  await check(page);
  await confirm(page);
  await pay(page);
  await page.getByRole('button', { name: 'Go back to my booking' }).click();

  await page.getByRole('button', { name: 'Changes' }).click();
  await page.locator('#manage-vehicle').click();
  await page.locator('#update-car-change').click();
  // The form is now filled from the saved booking. If the switch or the height were lost here, the
  // next save would drop them although only the registration was touched.
  await expect(page.getByRole('switch', { name: /luggage on top/ })).toBeChecked();
  await expect(page.getByRole('radio', { name: 'Between 1.9 and 2.8 metres tall' })).toBeChecked();
  await page.getByLabel('Registration number').fill('9876XYZ');
  // Only the registration differs, so Confirm is there at once, without a check for space or a
  // payment.
  await confirm(page);
  await page.getByRole('button', { name: 'Go back to my booking' }).click();
  // The height chosen above is stored as S and has to survive the correction.
  expect(booking.trip.vehicles).toMatchObject([{ height: 'S', registration: '9876XYZ' }]);
  // The one charge is for adding the motorhome; the correction adds none.
  expect(world.payments.charges).toHaveLength(1);
});

test('a vehicle is added, step by step and back', async ({ page, world }) => {
  const order = { from: 'IBZ', to: 'FOR', inDays: 20, time: '10:30', backAfter: 2 };
  const booking = await openVehicles(page, world, { ...order, backTime: '11:30' });
  await expect(page.locator('app-manage-vehicle app-option-card')).toHaveCount(1);
  await page.locator('#update-car-add').click();
  await page.locator('#select-vehicle').click();
  await expect(page.getByRole('dialog').getByRole('radio')).toHaveCount(7);
  // Closes the list of vehicle types and not the page beneath it, as the next step opens the same
  // list again.
  await pressBack(page);
  await choose(page, '#select-vehicle', 'Motorcycle');
  const more = page.locator('#vehicle-increment');
  await more.click();
  await more.click();
  // Two clicks reach the limit, and each of the two motorcycles gets a registration field of its
  // own.
  await expect(more).toBeDisabled();
  await page.getByLabel('Vehicle registration number 1').fill('1111AAA');
  await page.getByLabel('Vehicle registration number 2').fill('2222BBB');
  await check(page);
  const found = page.getByText('There is space available in the hold');
  await expect(found).toBeVisible();
  await confirm(page);
  await expect(page.getByRole('button', { name: 'Complete booking' })).toBeVisible();

  // Going back passes the same steps in reverse: from the payment to the space that was found,
  // then to the form. The form has to keep its fields, and the availability is asked for again
  // from there.
  await pressBack(page);
  await expect(found).toBeVisible();
  await pressBack(page);
  await expect(page.getByLabel('Vehicle registration number 2')).toHaveValue('2222BBB');
  await check(page);
  await confirm(page);
  await pay(page);
  await page.getByRole('button', { name: 'Go back to my booking' }).click();
  // The comparison is exact, so a motorcycle booked again by the second pass would show up as a
  // surplus entry.
  expect(booking.trip.vehicles.map(({ registration }) => registration)).toEqual([
    '1111AAA',
    '2222BBB',
  ]);
});

test('a trailer whose first payment is refused is booked once', async ({ page, world }) => {
  const order = { from: 'DEN', to: 'IBZ', inDays: 20, backAfter: 5, vehicles: 'T1' };
  const booking = await openVehicles(page, world, order);
  const before = amountOf(booking.trip);
  await page.locator('#update-car-trailer').click();
  await page.locator('#trailer-r3').check();
  await page.getByLabel('Make and model').fill('COMANCHE');
  await page.getByLabel('Trailer registration number').fill('R1234BCD');
  await check(page);
  const price = page.locator('app-change-page .foot strong');
  // innerText doesn't wait for a price, so this line does. The anchor matters: "10,00" also
  // contains "0,00" but doesn't begin with it.
  await expect(price).not.toHaveText(/^0,00/);
  const quoted = await price.innerText();
  await confirm(page);
  await pay(page, 'Refuse');
  await page.locator('corvenna-pop-message').getByRole('button').click();
  // The second attempt starts on the same payment page, without going through the vehicle form
  // again.
  await pay(page);
  await expect(page.getByText('Changes made successfully')).toBeVisible();
  // A trailer booked by the refused attempt as well would make this list three long.
  expect(booking.trip.vehicles.map(({ type }) => type)).toEqual(['T1', 'R3']);
  // Here the number is brought to the page's notation, so a rise of 31.5 is looked for as "31,50".
  const risen = (amountOf(booking.trip) - before).toFixed(2).replace('.', ',');
  expect(quoted).toContain(risen);
});

test('a trailer that the office has booked meanwhile is not replaced', async ({ page, world }) => {
  const order = { from: 'DEN', to: 'IBZ', inDays: 20, vehicles: 'T1' };
  const booking = await openVehicles(page, world, order);
  await page.locator('#update-car-trailer').click();
  await page.locator('#trailer-r3').check();
  await page.getByLabel('Make and model').fill('COMANCHE');
  await page.getByLabel('Trailer registration number').fill('R1234BCD');
  await check(page);
  const { trip } = booking;
  const trailer = { ...trip.vehicles[0], type: 'R1', registration: 'R9999OFF' };
  // The other trailer arrives after the space was found and before the customer confirms. It has
  // to be in the trip before payBooking is called, because pendingOf is given the booking as it
  // then stands, and the payment settles that amount.
  booking.trip = { ...trip, vehicles: [...trip.vehicles, trailer] };
  payBooking(booking, { reference: 'at the office', amount: pendingOf(booking), card: '' });
  await confirm(page);
  await page.getByRole('radio', { name: 'Bank card' }).check();
  await page.getByRole('checkbox', { name: /^I have read/ }).check();
  // The steps are done one by one because this click has to end in a notice, not in a payment.
  await page.getByRole('button', { name: 'Complete booking' }).click();
  await page.getByRole('button', { name: 'Understood' }).click();
  // The missing third card shows that the page has read the booking again: with the office's
  // trailer in it, no other can be added.
  await expect(page.locator('app-manage-vehicle app-option-card strong')).toHaveText([
    'Update registration number',
    'Change vehicle',
  ]);
  await pressBack(page);
  await expect(page.locator('app-change-reservation')).toBeVisible();
  expect(booking.trip.vehicles.map(({ registration }) => registration)).toContain('R9999OFF');
});

test('what the office has changed meanwhile is never overwritten', async ({ page, world }) => {
  const order = { from: 'DEN', to: 'IBZ', inDays: 20, vehicles: 'T1' };
  const booking = await openVehicles(page, world, order);
  await page.locator('#update-car-registration').click();
  const { trip } = booking;
  const legs = [{ ...trip.legs[0], extras: [{ clase: 'COMAM', units: 2 }] }];
  // The registration page is already open and still knows the earlier trip. A save built from that
  // copy would wipe out the extras and the phone number.
  booking.trip = { ...trip, legs, contact: { ...trip.contact, phone: '699100200' } };
  payBooking(booking, { reference: 'at the office', amount: pendingOf(booking), card: '' });

  const field = page.getByLabel('Vehicle registration number');
  await field.fill('9876XYZ');
  await confirm(page);
  await page.getByRole('button', { name: 'Go back to my booking' }).click();
  expect(booking.trip).toMatchObject({
    legs: [{ extras: [{ clase: 'COMAM', units: 2 }] }],
    contact: { phone: '699100200' },
    vehicles: [{ registration: '9876XYZ' }],
  });

  await page.getByRole('button', { name: 'Changes' }).click();
  await page.locator('#manage-vehicle').click();
  await page.locator('#update-car-registration').click();
  // This time the office changes the very value that is being corrected, so the two changes can't
  // simply be joined.
  booking.trip = {
    ...booking.trip,
    vehicles: [{ ...booking.trip.vehicles[0], registration: '1111OFF' }],
  };
  // Earlier saves are in the list too, so the test compares with their number instead of expecting
  // none.
  const saves = asked(world, 'crearReserva').length;
  await field.fill('2222APP');
  await confirm(page);
  const notice = page.getByRole('dialog', { name: 'There are changes to your booking' });
  await notice.getByRole('button', { name: 'Understood' }).click();
  // On the page that takes the place of this one.
  await expect(field.last()).toHaveValue('1111OFF');
  expect(asked(world, 'crearReserva')).toHaveLength(saves);

  // Now that the customer has seen the office's value, the same correction is accepted.
  await field.fill('2222APP');
  await confirm(page);
  await expect(page.getByText('Changes made successfully')).toBeVisible();
  expect(booking.trip.vehicles).toMatchObject([{ registration: '2222APP' }]);
});

test('a correction that costs something is made when that is paid', async ({ page, world }) => {
  const order = { from: 'DEN', to: 'IBZ', inDays: 20, vehicles: 'T1' };
  const booking = await openVehicles(page, world, order);
  const [{ registration }] = booking.trip.vehicles;
  await page.locator('#update-car-registration').click();
  await page.getByLabel('Vehicle registration number').fill('9876XYZ');
  // Set only after the page has opened, so the difference turns up on confirming. The dialog then
  // has to show both prices, 0,00 and 5,00.
  world.switches.priceDifference = 5;
  await confirm(page);
  const prices = page.getByRole('dialog', { name: 'Price change' });
  await expect(prices).toContainText(/0,00\s€.*5,00\s€/s);
  await prices.getByRole('button', { name: 'Close' }).click();
  const isSaved = page.getByText('Changes made successfully');
  // The enabled button shows that the attempt is over. Without this wait, the count of zero below
  // could pass while a save was still under way.
  await expect(page.getByRole('button', { name: 'Confirm' })).toBeEnabled();
  await expect(isSaved).toHaveCount(0);
  expect(booking.trip.vehicles).toMatchObject([{ registration }]);

  await confirm(page);
  await prices.getByRole('button', { name: 'Purchase' }).click();
  // Purchase in the price dialog opens the payment window directly, so there is no payment page to
  // fill in first.
  await page.frameLocator('iframe').getByRole('button', { name: 'Pay' }).click();
  await expect(isSaved).toBeVisible();
  expect(booking.trip.vehicles).toMatchObject([{ registration: '9876XYZ' }]);
});
