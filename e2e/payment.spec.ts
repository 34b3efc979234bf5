/*
 * Takes a single crossing to its payment page before each test, then pays, refuses, leaves or
 * loses the answer, and checks that the traveller ends with one booking paid once. The outcome is
 * read on both sides: messages and addresses in the app, and bookings, charges and recorded
 * requests in the sandbox `world`. Switches and interruptions are set before the press they are
 * meant for. `payWith` goes as far as "Complete booking" and leaves the payment service to the
 * test, `payUnheard` ends with money taken that the app does not know of, and `expectOnePaid`
 * closes most of the flows.
 */
import type { Page } from '@playwright/test';
import { pendingOf } from '../sandbox/bookings/booking.ts';
import type { World } from '../sandbox/world.ts';
import { asked, expect, test } from './app.ts';
import { goToPayment, oneToFormentera, searchToPayment } from './checkout.ts';
import { leg, modify, onwards, seat } from './crossings.ts';
import { openLink, startOn } from './phone.ts';

test.beforeEach(async ({ page, world }) => {
  // The tests count the bookings and take the first one as theirs, so none may be there before.
  // The platform, too, is set before the first page is opened.
  world.bookings.length = 0;
  await startOn(page, { platform: 'Android' });
  await goToPayment(page);
});

const complete = (page: Page) => page.getByRole('button', { name: 'Complete booking' });
const conditions = (page: Page) => page.getByRole('checkbox', { name: /^I have read/ });
/** The page of a payment service, over the app. */
const outside = (page: Page) => page.frameLocator('iframe');
const tell = (page: Page) => page.locator('corvenna-pop-message');

async function payWith(page: Page, method: string): Promise<void> {
  await page.getByRole('radio', { name: method }).check();
  // A refused card or a closed wallet takes this tick away, so it is set anew with each call.
  await conditions(page).check();
  await complete(page).click();
}

/** One booking, paid once: whatever else was tried is given back. */
async function expectOnePaid(page: Page, { bookings, payments }: World): Promise<void> {
  await expect(page).toHaveURL('/confirmation');
  // A try that failed leaves a cancelled booking behind, which does not count. The list of one
  // zero then says two things: one booking is held, and nothing is left to pay on it.
  const held = bookings.filter(({ isCancelled }) => !isCancelled);
  expect(held.map(pendingOf)).toEqual([0]);
  expect(payments.charges).toHaveLength(1);
  await expect(page.locator('ion-loading')).toHaveCount(0);
}

for (const payMode of ['V3', 'V2'] as const) {
  test(`a card pays what the company asks, give or take two cents (${payMode})`, async ({
    page,
    world,
  }) => {
    // The page says 25.40 and the company asks 25.42. Two cents are let through without a
    // question, and the higher sum is what gets paid.
    Object.assign(world.switches, { payMode, priceDifference: 0.02 });
    await page.getByRole('radio', { name: 'Bank card' }).check();
    await conditions(page).check();
    // An impatient double press must still make one booking, which is counted below.
    await complete(page).dblclick({ delay: 20 });
    await expect(outside(page).getByText('25,42 €')).toBeVisible();
    await outside(page).getByRole('button', { name: 'Pay' }).click();
    await expectOnePaid(page, world);
    expect(asked(world, 'crearReserva')).toHaveLength(1);
    expect(asked(world, 'paymenthub')[0].body).toMatchObject({ transactionAmount: '2542' });
    // In V2 the app confirms the booking with a request of its own after the payment; in V3 no
    // such request is sent.
    expect(asked(world, 'confirmarreserva')).toHaveLength(payMode === 'V2' ? 1 : 0);
  });
}

test('another price is asked about before it is paid', async ({ page, world }) => {
  // One cent more than what passes unasked: 25.40 becomes 25.43, and the traveller has to agree.
  world.switches.priceDifference = 0.03;
  await payWith(page, 'Bank card');
  const question = page.getByRole('dialog', { name: 'Price change' });
  await expect(question).toContainText(/Previous price:\s*25,40\s€/);
  await expect(question).toContainText(/New price:\s*25,43\s€/);
  await question.getByRole('button', { name: 'Close' }).click();
  await expect(question).toHaveCount(0);
  await expect(complete(page)).toBeEnabled();
  // Closing the question leaves no trace at the payment service, as no transaction was begun
  // before the answer. The next press asks the same question again.
  expect(world.payments.transactions.size).toBe(0);

  await complete(page).click();
  await question.getByRole('button', { name: 'Purchase' }).click();
  await outside(page).getByRole('button', { name: 'Pay' }).click();
  await expect(page).toHaveURL('/confirmation');
  expect(world.payments.charges).toMatchObject([{ amount: 25.43 }]);
});

test('a refused card and a closed page cost nothing, and the next try is paid once @least-kind', async ({
  page,
  world,
}) => {
  await payWith(page, 'Bank card');
  await outside(page).getByRole('button', { name: 'Refuse' }).click();
  await expect(tell(page)).toContainText('Something went wrong with your booking');
  await tell(page).getByRole('button').click();
  await expect(conditions(page)).not.toBeChecked();
  // The booking is made before the card is charged, so a refusal has to cancel it, or the place
  // would stay held unpaid.
  expect(world.bookings.map(({ isCancelled }) => isCancelled)).toEqual([true]);

  await payWith(page, 'PayPal');
  await outside(page).getByRole('link', { name: 'Leave' }).click();
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(tell(page)).toContainText("We haven't received confirmation of your payment");
  await tell(page).getByRole('button').click();

  // After the page was left, the method and the tick are still there, so the button alone is
  // enough for the next try. After the refusal above they had to be set again.
  await complete(page).click();
  await outside(page).getByRole('button', { name: 'Pay' }).click();
  await expectOnePaid(page, world);
});

test('money that was taken is found again when its answer is lost', async ({ page, world }) => {
  // Both ways to learn of the payment are cut: its result, and the look at the booking. With one
  // of them open the app could still find out.
  for (const path of ['transactionresult', 'consultarReservas']) {
    world.interruptions.push({ path, connection: 'lost' });
  }
  await payWith(page, 'Bank card');
  await outside(page).getByRole('button', { name: 'Pay' }).click();
  await expect(tell(page)).toContainText("you won't be charged twice");
  await tell(page).getByRole('button').click();
  expect(world.payments.charges).toHaveLength(1);

  world.interruptions.length = 0;
  // The second press meets no payment page. The app finds the money that was taken and goes on to
  // the confirmation, with the one booking request from before.
  await complete(page).click();
  await expectOnePaid(page, world);
  expect(asked(world, 'crearReserva')).toHaveLength(1);
});

/** The money is taken, and no answer comes. */
async function payUnheard(page: Page, { interruptions, payments }: World): Promise<void> {
  for (const path of ['transactionresult', 'consultarReservas']) {
    interruptions.push({ path, connection: 'lost' });
  }
  await payWith(page, 'Bank card');
  await outside(page).getByRole('button', { name: 'Pay' }).click();
  await tell(page).getByRole('button').click();
  expect(payments.charges).toHaveLength(1);
  // The connection returns after the message is closed, so the payment is still unknown to the app
  // when the caller goes on.
  interruptions.length = 0;
}

test('what was paid is confirmed, whatever hour was chosen after it', async ({ page, world }) => {
  await payUnheard(page, world);
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page).toHaveURL('/accommodations');
  await modify(leg(page, 'Outward')).click();
  // The paid crossing is the one at 17:30. Another hour is now chosen on top of a payment that the
  // app has not heard of.
  await seat(leg(page, 'Outward'), '19:30').click();
  await onwards(page).click();
  await expect(page).toHaveURL('/finalize-reservation');
  await page.locator('#save-continue').click();

  // Nothing is paid outside this time: the press brings up the earlier payment, and the message
  // names its booking.
  await payWith(page, 'Bank card');
  await expectOnePaid(page, world);
  await expect(tell(page)).toContainText(`Your booking ${world.bookings[0].locator} is paid`);
  await tell(page).getByRole('button').click();
  // The confirmation shows the hour that was paid, not the 19:30 chosen later.
  await expect(page.getByRole('group', { name: /Ibiza/ })).toContainText('17:30');
  await expect(page.getByText('19:30')).toHaveCount(0);
});

test('whoever searches again for the trip that is paid comes to it', async ({ page, world }) => {
  await payUnheard(page, world);
  // A whole new search for the same trip, instead of the way back, must lead to the same paid
  // booking without a second request to make one.
  await openLink(page, `corvenna://trayecto/${oneToFormentera}`);
  await searchToPayment(page);
  await payWith(page, 'Bank card');
  await expect(tell(page)).toContainText(`Your booking ${world.bookings[0].locator} is paid`);
  await tell(page).getByRole('button').click();
  await expectOnePaid(page, world);
  expect(asked(world, 'crearReserva')).toHaveLength(1);
});

test('a payment is confirmed after the app was closed in the middle of it', async ({
  page,
  world,
}) => {
  world.switches.payMode = 'V2';
  // A silent connection gives neither an answer nor an error, so the app is still waiting when it
  // is closed. V2 matters here because its booking still needs the confirmation after the charge.
  world.interruptions.push({ path: 'transactionresult', connection: 'silent' });
  await payWith(page, 'Bank card');
  await outside(page).getByRole('button', { name: 'Pay' }).click();
  // The page can't tell that the money was taken, so the sandbox is asked until the charge is
  // there. Loading the app any sooner could cut the payment off.
  await expect.poll(() => world.payments.charges.length).toBe(1);
  world.interruptions.length = 0;
  const [{ locator }] = world.bookings;

  // A full load starts the app afresh, so what it knows of the payment must have outlasted the
  // page. The connection was restored before, for the start to find the answer.
  await page.goto('/');
  await expect(tell(page)).toContainText('We have received your payment');
  await expect(tell(page)).toContainText(locator);
  expect(world.bookings.map(pendingOf)).toEqual([0]);
});

test('wallets pay, or change their mind', async ({ page, world }) => {
  const wallet = page.getByRole('dialog', { name: 'Google Pay' });
  await payWith(page, 'Google Pay');
  await expect(wallet).toContainText('25.40 €');
  await wallet.getByRole('button', { name: 'Close' }).click();
  await expect(conditions(page)).not.toBeChecked();
  // Closing a wallet is a change of mind and no failure, so no message appears. A refusal by the
  // service further down does bring one.
  await expect(tell(page).getByRole('dialog')).toHaveCount(0);

  await payWith(page, 'Amazon Pay');
  await outside(page).getByRole('button', { name: 'Refuse' }).click();
  await expect(tell(page)).toContainText('There was an error with the payment of the booking');
  await tell(page).getByRole('button').click();

  await payWith(page, 'Amazon Pay');
  await outside(page).getByRole('button', { name: 'Pay' }).click();
  await expectOnePaid(page, world);
});

test('what costs nothing is confirmed without a payment, and with an invoice', async ({
  page,
  world,
}) => {
  await page.getByRole('checkbox', { name: /^I would like an invoice/ }).check();
  await page.getByRole('radio', { name: 'Google Pay' }).check();
  await conditions(page).check();
  // The method and the conditions are set, yet the button waits: an invoice was asked for, and its
  // number and code are missing.
  await expect(complete(page)).toBeDisabled();

  await page.getByRole('button', { name: 'I do not have a code' }).click();
  const dialog = page.getByRole('dialog', { name: 'Sign up to receive invoices' });
  await dialog.getByRole('tab', { name: 'Company' }).click();
  for (const [label, value] of [
    ['Company name', 'O2'],
    ['Email', 'facturas@example.com'],
    ['Telephone no.', '971100200'],
    ['CIF/Tax ID', 'A-58818501'],
    ['Postcode', '07800'],
    ['Town', 'Ibiza'],
    ['Address', 'Muelle 1'],
  ]) {
    await dialog.getByLabel(label).fill(value);
  }
  await dialog.getByRole('button', { name: /^Country/ }).click();
  await page.getByRole('radio', { name: 'Spain' }).dblclick();
  await dialog.getByRole('button', { name: 'Confirm registration' }).click();
  await expect(dialog).toContainText('You have registered successfully');
  await dialog.getByRole('button', { name: 'Understood' }).click();

  // The number is typed in another way than it was registered, in small letters and with dots. The
  // booking request at the end carries it as A58818501, without separators and with a capital.
  await page.getByLabel('CIF / NIF / Tax ID').fill('a-58.818.501');
  // The registration just made is the last in the list, and its code is read there.
  await page.getByLabel('Code', { exact: true }).fill(world.invoiceCustomers.at(-1)!.code);
  // 25.40 less 25.40 leaves zero. That is a change of price too, so the question comes first, and
  // "Purchase" then confirms the booking without a payment page or a charge.
  world.switches.priceDifference = -25.4;
  await complete(page).click();
  await page.getByRole('button', { name: 'Purchase' }).click();
  await expect(page).toHaveURL('/confirmation');
  expect(world.payments.charges).toEqual([]);
  expect(asked(world, 'confirmarreserva')).toHaveLength(1);
  expect(asked(world, 'crearReserva')[0].body).toMatchObject({
    crearReserva: { cifClienteFactura: 'A58818501' },
  });
});
