/*
 * Changes the people of a booking through the browser: the holder's contact details, assistance,
 * seats and added passengers. The prices told on the page are turned into numbers and held against
 * the sandbox, where `amountOf` is read before and after a change because the booking object
 * itself changes. A dearer choice goes through `pay`, a cheaper one through `acceptLoss`. Each
 * test ends by reading what was stored or by opening the form again.
 */
import type { Page } from '@playwright/test';
import { amountOf, pendingOf } from '../sandbox/bookings/booking.ts';
import { expect, test } from './app.ts';
import { goToPayment } from './checkout.ts';
import { signedIn } from './members.ts';
import { openLink, pressBack } from './phone.ts';
import { acceptLoss, euros, openBooking, pay } from './stored-booking.ts';
import { choose, fillPassenger } from './travellers.ts';

test.use({ stored: signedIn('12345678Z', 'velero1') });

/**
 * A string matches any part of the name, whatever its case. A pattern with `^` or `$` is used
 * where the start or end of the name has to fit.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const seat = (page: Page, name: string | RegExp) => page.getByRole('radio', { name });

test('the holder is reached by another address and a French number', async ({ page, world }) => {
  await openBooking(page, world, { from: 'BAR', to: 'PAL', inDays: 20 });
  // The form can be reached from the booking's own data and from the menu of changes. The first
  // way is just opened and left, the second is used for the change.
  await page.locator('app-reservation-data').getByRole('button', { name: 'Modify' }).click();
  await expect(page).toHaveURL('/data-contact');
  await pressBack(page);
  await button(page, 'Changes').click();
  await button(page, /^Contact details/).click();

  const confirm = button(page, 'Confirm');
  const email = page.getByLabel('Email address');
  // Confirm depends on a difference from the saved address, not on the field having been touched:
  // typing the former value again disables it.
  const former = await email.inputValue();
  await email.fill('eva@example.com');
  await expect(confirm).toBeEnabled();
  await email.fill(former);
  await expect(confirm).toBeDisabled();

  await email.fill('eva@example.com');
  await choose(page, '#prefix', '+33 - France');
  await page.locator('#phone').fill('06123');
  await expect(confirm).toBeDisabled();
  // The leading 0 is for calls within France. It is accepted here and dropped when stored, so the
  // booking shows +33 612345678.
  await page.locator('#phone').fill('0612345678');
  await confirm.click();
  await button(page, 'Go back to my booking').click();
  await expect(page.locator('corvenna-contact-data')).toContainText('eva@example.com');
  await expect(page.locator('corvenna-contact-data')).toContainText('+33 612345678');
});

test('a purchase gets another contact from its confirmation', async ({ page, world }) => {
  const before = world.bookings.length;
  await goToPayment(page);
  await pay(page);
  await page.locator('app-confirmation').getByRole('button', { name: 'Modify' }).click();
  await page.locator('#email').fill('eva@example.com');
  await button(page, 'Confirm').click();
  await button(page, 'Go back to my booking').click();
  await expect(page.locator('app-reservation-data')).toContainText('eva@example.com');
  // One more booking than before: changing the contact alters the purchase and does not add a
  // second one.
  expect(world.bookings).toHaveLength(before + 1);
  expect(world.bookings.at(-1)!.trip.contact.email).toBe('eva@example.com');

  await page.locator('app-reservation-data').getByRole('button', { name: 'Modify' }).click();
  await page.locator('#email').fill('eva@example.org');
  await expect(button(page, 'Confirm')).toBeEnabled();
  // The form compares with the address saved a moment ago, not with the one given at the purchase,
  // so typing that address again leaves nothing to confirm.
  await page.locator('#email').fill('eva@example.com');
  await expect(button(page, 'Confirm')).toBeDisabled();
});

test('help for a traveller is booked, and all else stays as it was', async ({ page, world }) => {
  // Entries go to the travellers by position. This one gives the first a title that has to survive
  // a change made to the second.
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
  // Each answer asks for the next: ticking a traveller requires a kind of assistance, and the
  // wheelchair kind requires a number. Save stays disabled until the chain is complete.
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
  // The number has to come from the stored booking now, as nothing is typed this time.
  await open();
  await expect(page.getByLabel('Affiliation number')).toHaveValue('AF-1234');
});

test('a better seat is paid for, and a simpler one taken at once', async ({ page, world }) => {
  const trip = { from: 'BAR', to: 'PAL', inDays: 20, backAfter: 5, extras: 'COMDE P' };
  const booking = await openBooking(page, world, trip);
  const open = async () => {
    await button(page, 'Changes').click();
    await button(page, /^Manage passengers/).click();
    await button(page, /^Change accommodation/).click();
    await button(page, 'Modify: Return').click();
  };
  // A function, so that each call reads the seats as they are stored at that moment.
  const seats = () => booking.trip.legs.map(({ ticket }) => ticket.accommodation);
  const price = page.locator('corvenna-change-data-accommodation .foot strong');
  const confirm = button(page, 'Confirm');
  const before = amountOf(booking.trip);

  await open();
  await expect(price).toHaveText(/^0,00/);
  await seat(page, 'Butaca Orbelle').check();
  await expect(price).not.toHaveText(/^0,00/);
  // Choosing the seat that is already booked is no change, so Confirm is disabled until another is
  // ticked.
  await seat(page, 'Butaca Calmira Original selection').check();
  await expect(confirm).toBeDisabled();
  await seat(page, 'Butaca Orbelle').check();
  await expect(price).not.toHaveText(/^0,00/);
  // Read before Confirm, which leaves the page that shows the price.
  const told = euros(await price.innerText());
  await confirm.click();
  // Unlike a choice that is cancelled, the seat is still ticked after coming back from the
  // payment, and can be confirmed again.
  await button(page, 'Back').click();
  await expect(seat(page, 'Butaca Orbelle')).toBeChecked();
  await confirm.click();
  await pay(page);
  await button(page, 'Go back to my booking').click();
  expect(seats()).toEqual(['CALMIRA', 'ORBELLE']);
  expect(amountOf(booking.trip) - before).toBeCloseTo(told, 2);
  expect(pendingOf(booking)).toBe(0);

  await open();
  // The digit right after the name tells this seat from the `Original selection`, whose name
  // starts the same way.
  await seat(page, /^Butaca Calmira \d/).check();
  await expect(price).toHaveText(/^0,00/);
  await confirm.click();
  // A cheaper seat costs 0,00 and gives nothing back, so the loss is accepted where the payment
  // would otherwise come.
  await acceptLoss(page);
  await button(page, 'Go back to my booking').click();
  expect(seats()).toEqual(['CALMIRA', 'CALMIRA']);
});

test('a seat that is on no offer costs that of both ways, as told', async ({ page, world }) => {
  const trip = { from: 'DEN', to: 'IBZ', inDays: 20, time: '21:00', fare: 'OFE' };
  const booking = await openBooking(page, world, { ...trip, backAfter: 5, backTime: '20:00' });
  const before = amountOf(booking.trip);
  await button(page, 'Changes').click();
  await button(page, /^Manage passengers/).click();
  await button(page, /^Change accommodation/).click();
  await button(page, 'Modify: Outward').click();
  await seat(page, 'Butaca Orbelle').check();
  // Taking the way out off its offer raises the way back too, to 143,00 €. In the pattern, `\s`
  // also accepts a no-break space before the euro sign.
  await expect(page.getByRole('status').filter({ hasText: 'return offer' })).toContainText(
    /Return price applied:\s*143,00\s€/,
  );
  const price = page.locator('corvenna-change-data-accommodation .foot strong');
  await expect(price).not.toHaveText(/^0,00/);
  const told = euros(await price.innerText());
  await button(page, 'Confirm').click();
  await pay(page);
  await button(page, 'Go back to my booking').click();
  // One charge covers both rises, that of the changed seat and that of the way back.
  expect(world.payments.charges.map(({ amount }) => amount)).toEqual([told]);
  expect(amountOf(booking.trip) - before).toBeCloseTo(told, 2);
});

test('others join those who are booked', async ({ page, world }) => {
  // Its promotion was for those who bought with it.
  const terms = { fare: 'VER', vehicles: 'T1', extras: 'COMDE' };
  const booking = await openBooking(page, world, { from: 'BAR', to: 'PAL', inDays: 20, ...terms });
  const before = amountOf(booking.trip);
  await expect(button(page, 'Changes')).toBeEnabled();
  await openLink(page, 'corvenna://change-data-add-passengers');
  await button(page, /Adults$/)
    .last()
    .click();
  await button(page, 'Check availability').click();
  await expect(page.getByText('We have room for them to travel.')).toBeVisible();
  const price = await page.locator('app-change-data-add-passengers .foot strong').innerText();
  await button(page, 'Confirm').click();

  await expect(page.locator('corvenna-total-next .total')).toHaveText(price);
  // The newcomer is not asked for an address, and the holder's contact is compared further down.
  await expect(page.locator('#email0')).toBeHidden();
  // One newcomer is in the form, so the repeated number is that of someone already booked.
  await fillPassenger(page, 0, { name: 'Pau', documentId: '12345678Z' });
  await expect(page.getByText('There are repeated Document Numbers')).toBeVisible();
  await page.locator('#document-id0').fill('47250613B');
  // What was typed for the newcomer survives a step back and a second Confirm.
  await pressBack(page);
  await button(page, 'Confirm').click();
  await expect(page.locator('#name0')).toHaveValue('Pau');
  await page.locator('#save-continue').click();
  await pay(page);
  await button(page, 'Understood').click();

  const { travellers, contact, vehicles, legs } = booking.trip;
  expect(travellers.map(({ name }) => name)).toEqual(['ANA', 'MARC', 'Pau']);
  expect(contact.email).toBe('ana.ferrer@example.com');
  // The vehicle and the extra stay single: adding a passenger neither drops nor doubles them.
  expect([vehicles.length, legs[0].extras.length]).toEqual([1, 1]);
  expect(euros(price)).toBeCloseTo(amountOf(booking.trip) - before, 2);
  expect(pendingOf(booking)).toBe(0);
});
