/*
 * Buys trips against the sandbox and checks what the confirmation page shows, what it sends and
 * where it leads. The tests get to the payment through goToPayment, or through toCheckout where a
 * vehicle or a pet comes along; buy then pays and waits for the page. `world` is the sandbox's
 * side of the story: it is read for what was booked and asked, and changed between steps so that a
 * request fails or a booking differs. What analytics was told is read from the page itself.
 */
import type { Page } from '@playwright/test';
import { addBooking } from '../sandbox/bookings/bookings.ts';
import { asked, comeBackAt, expect, test } from './app.ts';
import { goToPayment } from './checkout.ts';
import { openLink, pressBack, startOn, usedBefore } from './phone.ts';
import { chooseRoute, searches } from './search.ts';
import { pay } from './stored-booking.ts';
import { choose, leaveExtras, savePassengers, toCheckout } from './travellers.ts';

test.use({ stored: { ...usedBefore, 'consent-service': 'agreed' } });

test.beforeEach(({ page }) => startOn(page, { platform: 'Android' }));

/**
 * Waits for the address as well, so that the caller can read the newest booking straight
 * afterwards. A refused payment doesn't lead there, so the test for it calls pay directly.
 */
async function buy(page: Page): Promise<void> {
  await pay(page);
  await expect(page).toHaveURL('/confirmation');
}

/** As the analytics service is told. */
const purchases = (page: Page) =>
  page.evaluate(() => {
    // This runs in the browser and can use nothing from the test's own scope. A page without a
    // dataLayer counts as one without purchases instead of throwing.
    const { dataLayer = [] } = window as { dataLayer?: { event?: string }[] };
    return dataLayer.filter(({ event }) => event === 'funnel_purchase');
  });

test('a trip with a car is told from port to port', async ({ page }) => {
  await toCheckout(page, 'DEN-IBZ/ida/01032027/vuelta/05032027/adultos/1/vehicle/T1');
  await savePassengers(page);
  await page.locator('#vehicle-registration0').fill('1234 BCD');
  await page.locator('#save-vehicle').click();
  await buy(page);

  await expect(page.getByRole('heading', { name: /Ibiza is confirmed!$/ })).toBeVisible();
  await expect(page.getByText('Be at the port 90 minutes before the departure.')).toBeVisible();
  // Each journey has to show the port it leaves from: Denia on the way out, Ibiza on the way back.
  // The pattern fits the start of the query only, so "?q=38.84" may go on with more decimals.
  for (const [way, port, place] of [
    ['Outward', 'Denia', '38.84'],
    ['Return', 'Ibiza', '38.9'],
  ]) {
    await page.getByRole('button', { name: `${way} journey Port of ${port}` }).click();
    await expect(page.locator('iframe')).toHaveAttribute('src', new RegExp(`\\?q=${place}`));
    await page.getByRole('button', { name: 'Close' }).last().click();
  }

  await page.getByRole('group').filter({ hasText: 'Return' }).getByRole('button').click();
  const details = page.getByRole('dialog', { name: 'Travel details: Return' });
  await details.getByRole('button', { name: 'Mini Fare One change only' }).click();
  await expect(page.getByRole('dialog', { name: /conditions/i })).toBeVisible();
  // Closes the conditions in front, so that the vehicle line can be pressed next.
  await pressBack(page);

  await page.getByText('1 Vehicle').click();
  await expect(page.getByText('1234 BCD')).toBeVisible();
});

test('the page of a purchase tells what the company has changed since', async ({ page, world }) => {
  await goToPayment(page);
  await buy(page);
  const sold = world.bookings.at(-1)!;
  const { crossing } = sold.trip.legs[0].ticket;
  const routes = page.locator('app-travel-routes');
  await expect(routes).toContainText(crossing.time);
  // Locator and ports are taken from the sale before it is removed. The cancelled booking that
  // replaces it has the same locator, so the page finds it as its own purchase.
  const { locator } = sold;
  const { from, to } = crossing;
  world.bookings.pop();
  addBooking(world, { locator, from, to, inDays: 20, cancelledDaysAgo: 0 });
  await comeBackAt(page, world, new Date('2027-02-11T08:00:00Z'));
  await expect(routes).toContainText('Your trip has been cancelled.');
  await expect(page.getByRole('heading', { name: /is confirmed!$/ })).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'See boarding pass' })).toHaveCount(0);
});

test('what was given up before paying is neither booked nor told', async ({ page, world }) => {
  await toCheckout(page, 'BAR-PAL/ida/01032027/mascotasPequenas/1');
  await savePassengers(page);
  await choose(page, '#pet-type0', 'Dog');
  await page.locator('#submit-pet').click();
  await page.getByRole('checkbox', { name: /^I would like an invoice/ }).check();
  await page.getByLabel('CIF / NIF / Tax ID').fill('B12345674');
  await page.getByLabel('Code', { exact: true }).fill('CF1000');
  await page.getByRole('button', { name: 'Back' }).click();
  // A click needs exactly one match. Leaving out the disabled buttons finds the one counter that
  // can still go down, which is that of the pet.
  await page.getByRole('button', { name: /^Fewer/, disabled: false }).click();
  await leaveExtras(page);
  await page.locator('#save-continue').click();
  await buy(page);

  await expect(page.getByText('1 Passenger', { exact: true })).toBeVisible();
  await expect(page.getByText('1 Pet')).toHaveCount(0);
  // Compares the two invoice fields alone and ignores the rest of the request. Both had been
  // filled in before the step back.
  expect(asked(world, 'crearReserva')[0].body).toMatchObject({
    crearReserva: { cifClienteFactura: '', codigoClienteFactura: '' },
  });
});

test('no link confirms a booking that was refused', async ({ page }) => {
  await goToPayment(page);
  await pay(page, 'Refuse');
  await page.getByRole('button', { name: 'Understood' }).click();
  await openLink(page, 'corvenna://confirmation');
  await expect(page).toHaveURL('/tabs/next-trip');
  // Read only after the app has settled on the next trip, so a purchase told while the link was
  // being opened would be seen too.
  expect(await purchases(page)).toEqual([]);
});

test('the confirmation goes to another address once the company has sent it', async ({
  page,
  world,
}) => {
  await goToPayment(page);
  // Set up after the way to the payment, so that no earlier request can use it up. It fails one
  // request: the page first shows the paid booking without its details, and "Try again" then gets
  // them.
  world.interruptions.push({ path: 'consultarReservas', status: 500, times: 1 });
  await buy(page);
  await expect(page.getByText("Your booking is paid, but we couldn't load")).toBeVisible();
  await expect(page.getByText(world.bookings.at(-1)!.locator)).toBeVisible();
  await page.getByRole('button', { name: 'Try again' }).click();

  await page.getByRole('button', { name: 'Update email address' }).click();
  const dialog = page.getByRole('dialog', { name: 'Update email address' });
  await dialog.getByLabel('Email address').fill('ana+ferry@example.org');
  // The first sending fails and the second succeeds. In between, the dialog must stay open and
  // must not claim that anything was sent.
  world.interruptions.push({ path: 'emailreserva', status: 500, times: 1 });
  await dialog.getByRole('button', { name: 'Resend confirmation' }).click();
  await page.locator('.error-modal').getByRole('button').last().click();
  await expect(dialog).not.toContainText('Confirmation sent');
  await dialog.getByRole('button', { name: 'Resend confirmation' }).click();
  await expect(dialog).toContainText('Confirmation sent');
  await dialog.getByRole('button', { name: 'I understand' }).click();
  await expect(page.getByText('ana+ferry@example.org')).toHaveCount(2);
  // The page alone could show the new address without the booking having it, so the sandbox's
  // record is checked as well.
  expect(world.bookings.at(-1)!.trip.contact.email).toBe('ana+ferry@example.org');
});

test('a phone number corrected right after buying is that of the same booking', async ({
  page,
  world,
}) => {
  // Empties the sandbox's own array in place instead of replacing it. From here on the purchase is
  // the only booking, which the comparison of the whole list of phone numbers relies on.
  world.bookings.length = 0;
  await goToPayment(page);
  await buy(page);
  await page.getByRole('button', { name: 'Modify' }).click();
  await page.locator('app-change-data-contact #phone').fill('699887766');
  await page.getByRole('button', { name: 'Confirm' }).click();
  await page.getByRole('button', { name: 'Go back to my booking' }).click();
  await expect(page).toHaveURL('/reservation-data');
  expect(world.bookings.map(({ trip }) => trip.contact.phone)).toEqual(['699887766']);

  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page).toHaveURL('/confirmation');
  await expect(page.getByText('+34 699887766')).toBeVisible();
});

// The name of each way out goes into the test's title, which has to be unique. "as const" keeps
// the pairs as tuples, so that `leave` stays a function for the compiler.
for (const [way, leave] of [
  ['the close button', (page: Page) => page.getByRole('button', { name: 'Close' }).click()],
  ["the browser's way back", (page: Page) => page.goBack()],
] as const) {
  test(`a purchase is told once, and over after ${way}`, async ({ page, world }) => {
    await goToPayment(page);
    await buy(page);
    await page.getByRole('button', { name: 'See booking' }).click();
    await expect(page).toHaveURL('/reservation-data');
    await page.getByRole('button', { name: 'Back' }).click();
    await expect(page.getByText('Formentera is confirmed!')).toBeVisible();
    // Counted after a visit to the booking and back, since showing the page again must not tell
    // the purchase again. As one text, the event can be searched for personal data in whatever
    // field it may hide.
    const told = JSON.stringify(await purchases(page));
    expect(JSON.parse(told)).toHaveLength(1);
    expect(told).not.toMatch(/Ana|Neill|12345678Z|612345678|example\.com/i);

    // The phone's back key is pressed by mistake, which would cost a guest their booking.
    await pressBack(page);
    await expect(page).toHaveURL('/confirmation');
    await leave(page);
    await expect(page).toHaveURL('/tabs/next-trip');
    await page.locator('app-next-trip .search button').first().click();
    await chooseRoute(page, 'Denia', 'Ibiza');
    await page.locator('#search').click();
    // The request may arrive a little after the click, hence the polling. The trip just bought was
    // one way from IBZ, so "ida-vuelta" from DEN shows that the new search doesn't go on from the
    // old one.
    await expect
      .poll(() => searches(world).at(-1))
      .toMatchObject({ codigoOrigen: 'DEN', tipoViaje: 'ida-vuelta', adultos: '1' });
  });
}
