/*
 * Takes travellers from home through the seat map and the payment of a seat to the confirmed
 * check-in, and disturbs them on the way. A booking is put into the sandbox before the app opens;
 * openSeatMap and chooseSeat then bring the page to the point where a test begins to differ. The
 * seat map and the payment window are inside an iframe, the rest is in the page itself. The shared
 * world delays or spoils answers, changes prices and records requests and charges, which shows
 * whether a seat was paid for once or not at all.
 */
import type { FrameLocator, Page, Route } from '@playwright/test';
import { addBooking } from '../sandbox/bookings/bookings.ts';
import { sampleBooking } from '../sandbox/bookings/sample-booking.ts';
import { asked, expect, test } from './app.ts';
import { signedIn } from './members.ts';
import { openLink, pressBackAtOnce } from './phone.ts';
import { pay } from './stored-booking.ts';

// The bookings are placed relative to this day: a departure in 26 hours falls on 20 May at 11:00
// UTC, within the time for check-in. Moving the date also affects the fixed times used further
// down.
test.use({
  stored: signedIn('12345678Z', 'velero1'),
  today: new Date('2027-05-19T09:00:00Z'),
});

/**
 * It leads to the search for an unrelated trip, and its day, 1 June 2027, has to stay ahead of the
 * date set above.
 */
const searchLink = 'corvenna://trayecto/BAR-PAL/ida/01062027/adultos/1';

test('two travellers check in, one with a seat, though somebody else was quicker at first @least-kind', async ({
  page,
  world,
}) => {
  // Triples the time limit, as this one test goes through several failed attempts before it
  // succeeds.
  test.slow();
  const trip = { from: 'DEN', to: 'IBZ', inHours: 26, backAfter: 1 };
  const { locator } = addBooking(world, trip);
  await page.goto('/');
  await page.getByRole('button', { name: 'See booking' }).click();
  await page.getByRole('button', { name: 'Boarding passes' }).click();
  await expect(page.getByText(/^Check-in closes in [\d hmin]+$/).first()).toBeVisible();

  const checkIn = page.getByRole('button', { name: 'Outward and return check-in' });
  const seatMap = page.frameLocator('iframe');
  await checkIn.click();
  await expect(seatMap.getByRole('heading', { name: 'Choose your seats' })).toBeVisible();
  // Closing the map without a choice must leave the check-in usable, so it is opened a second
  // time.
  await page.getByRole('button', { name: 'Close' }).click();
  await checkIn.click();
  // Nobody wants a seat on the way back.
  await seatMap.getByRole('button', { name: /^8F/ }).first().click();
  await seatMap.getByRole('button', { name: 'Confirm' }).click();

  await expect(page.getByText('The seat is no longer available')).toBeVisible();
  await page.getByRole('button', { name: 'Understood' }).click();
  await seatMap.getByRole('button', { name: /^1A/ }).click();
  await seatMap.getByRole('button', { name: 'Confirm' }).click();
  await expect(page.locator('#reservation-summary')).toContainText('7,00');
  const save = page.getByRole('button', { name: 'Save and continue' });
  await save.click();
  // Whoever doesn't wait for the answer isn't told that the places are gone.
  world.interruptions.push({ path: 'checkin/save', connection: 'silent', times: 1 });
  await pay(page);
  // The request leaves the page at some moment after the payment, and asked only reports what has
  // arrived so far, hence the polling. Going back any earlier would interrupt the payment instead
  // of the saving.
  await expect.poll(() => asked(world, 'checkin/save').length).toBe(1);
  const overlay = page.locator('ion-loading');
  await expect(overlay).toBeVisible();
  // A single press may come too early to have an effect. Each round presses back and allows half a
  // second for the overlay to go; toPass repeats the round until it does.
  await expect(async () => {
    await pressBackAtOnce(page);
    await expect(overlay).toHaveCount(0, { timeout: 500 });
  }).toPass();
  await expect(page.getByText(/We have received 7,00\s€ for the seats/)).toBeVisible();
  await page.getByRole('button', { name: 'Understood' }).click();
  // The places are saved, but the answer is lost.
  const loseAnswer = async (route: Route) => {
    // The order matters: fetch lets the sandbox carry out the save, and abort then makes it look
    // like a broken connection to the page. With abort alone nothing would be saved.
    await route.fetch();
    await route.abort();
  };
  await page.route('**/checkin/save?*', loseAnswer, { times: 1 });
  // The seat is already paid for, so saving again has to lead to the confirmation and not to
  // another payment.
  await save.click();

  await expect(page).toHaveURL('/checkin/confirmation');
  // One charge of 7 after a save without an answer and another whose answer was lost.
  expect(world.payments.charges.map(({ amount }) => amount)).toEqual([7]);
  const payment = page.locator('section').filter({ hasText: 'Payment details' });
  await expect(payment).toContainText(/1111\s*7,00\s€/);
  await payment.getByRole('button', { name: 'See breakdown' }).click();
  const breakdown = page.getByRole('dialog', { name: 'Your booking' });
  await breakdown.getByRole('button', { name: /7,00\s€/ }).click();
  // The s flag lets the dot match line breaks, so the seat and the total can be on different lines
  // of the dialog.
  await expect(breakdown).toContainText(/1A\s*7,00\s€.*Total\s*7,00\s€/s);
  await breakdown.getByRole('button', { name: 'Close' }).click();
  await page.getByRole('button', { name: 'Boarding pass' }).click();
  const state = page.getByRole('dialog');
  await expect(state.getByText('Check-in completed')).toHaveCount(2);
  await state.getByRole('button', { name: 'Boarding pass' }).first().click();
  await expect(page.getByText(`${locator}IP1`)).toBeInViewport();
});

/** From home to the seats of the way out. */
async function openSeatMap(page: Page): Promise<FrameLocator> {
  await page.goto('/');
  // The names follow the path through the app: each click brings up the page on which the next
  // button is found.
  for (const name of ['See booking', 'Boarding passes', 'Outward check-in']) {
    await page.getByRole('button', { name }).click();
  }
  // The locator is returned before the map has loaded; the first action on it does the waiting.
  return page.frameLocator('iframe');
}

/** From home to the payment of a seat. */
async function chooseSeat(page: Page): Promise<void> {
  const seatMap = await openSeatMap(page);
  await seatMap.getByRole('button', { name: /^1A/ }).click();
  await seatMap.getByRole('button', { name: 'Confirm' }).click();
  // Stops at the payment page with nothing paid, so each test can choose how the payment goes or
  // what happens before it.
  await page.getByRole('button', { name: 'Save and continue' }).click();
}

for (const [state, path] of [
  ['paid', 'paymenthub/v3/transactionresult'],
  ['saved', 'checkin/save'],
]) {
  test(`whoever turns to another trip while their seats are ${state} learns it there`, async ({
    page,
    world,
  }) => {
    const { locator } = addBooking(world, { from: 'DEN', to: 'IBZ', inHours: 26 });
    // The two seconds keep the answer on its way long enough for the link to open in between. The
    // path decides whether that happens during the payment or during the save.
    world.interruptions.push({ path, delay: 2000 });
    await chooseSeat(page);
    await pay(page);
    // Without this wait the link could overtake the request, and the test would then show somebody
    // leaving before they had paid.
    await expect.poll(() => asked(world, path)).toHaveLength(1);
    await openLink(page, searchLink);
    await expect(page.getByText(`Your booking ${locator} is checked in.`)).toBeVisible();
    await expect(page).toHaveURL('/tabs/trip-resume');
    expect(world.payments.charges).toHaveLength(1);
  });
}

test('a seat paid with Amazon Pay ends the check-in, once another one is found for it', async ({
  page,
  world,
}) => {
  addBooking(world, { from: 'DEN', to: 'IBZ', inHours: 26 });
  await chooseSeat(page);
  // The payment goes through, but the first save is answered with a refusal. It happens once only,
  // so the same seat 1A can be taken on the second try.
  world.interruptions.push({ path: 'checkin/save', body: { estado: 'KO' }, times: 1 });
  await pay(page, 'Pay', 'Amazon Pay');
  await expect(page.getByText('The seat is no longer available')).toBeVisible();
  await page.getByRole('button', { name: 'Understood' }).click();
  const seatMap = page.frameLocator('iframe');
  await seatMap.getByRole('button', { name: /^1A/ }).click();
  await seatMap.getByRole('button', { name: 'Confirm' }).click();
  // From here the way leads straight to the confirmation, because the 7 already paid cover the new
  // choice. The single charge below proves it.
  await page.getByRole('button', { name: 'Save and continue' }).click();
  await expect(page).toHaveURL('/checkin/confirmation');
  expect(world.payments.charges.map(({ amount }) => amount)).toEqual([7]);
});

test('a link to another trip closes the seat map', async ({ page, world }) => {
  addBooking(world, { from: 'DEN', to: 'IBZ', inHours: 26 });
  const seatMap = await openSeatMap(page);
  await seatMap.getByRole('button', { name: /^1A/ }).click();
  await openLink(page, searchLink);
  // The click only gets through if the map no longer covers the page, and the new URL shows that
  // the search works as usual.
  await page.getByRole('button', { name: 'Search', exact: true }).click();
  await expect(page).toHaveURL('/accommodations');
});

test('whoever turns to another trip before they pay for a seat hears no more of it', async ({
  page,
  world,
}) => {
  addBooking(world, { from: 'DEN', to: 'IBZ', inHours: 26 });
  await chooseSeat(page);
  await page.getByRole('checkbox', { name: /^I have read/ }).check();
  // The seat is free when the link is on its way, and its price known when it has arrived.
  world.interruptions.push(
    { path: 'checkin/consulta-dispo', delay: 300 },
    { path: 'need-update', delay: 900 },
    { path: 'serviciosAdicionales', delay: 1500 },
  );
  // The wait is set up before the click, since a response that came earlier would be missed. This
  // answer is the slowest of the three, at 1500 ms, so it arrives after the link has opened.
  const priced = page.waitForResponse('**/serviciosAdicionales?*');
  await page.getByRole('button', { name: 'Complete booking' }).click();
  await openLink(page, searchLink);
  // Only when the late price is in can the rest show that the abandoned check-in does nothing with
  // it.
  await priced;
  await page.getByRole('button', { name: 'Search', exact: true }).click();
  await page.getByRole('button', { name: /^Seat/ }).first().click();
  // The locator must match exactly one dialog, so a late message from the check-in beside this one
  // would fail the test too.
  await expect(page.getByRole('dialog')).toBeVisible();
  expect(asked(world, 'crearReserva')).toEqual([]);
});

test('a check-in whose trip has moved begins again, and nobody pays for a seat', async ({
  page,
  world,
}) => {
  const trip = { from: 'DEN', to: 'IBZ' };
  const booking = addBooking(world, { ...trip, inHours: 26 });
  await chooseSeat(page);
  // Only the legs of this sample are used. They depart in nine days, too early for a check-in,
  // while the page still believes in the departure in 26 hours.
  const { legs } = sampleBooking(world.now(), { ...trip, inDays: 9, locator: '' }).trip;
  booking.trip = { ...booking.trip, legs };
  await page.getByRole('checkbox', { name: /^I have read/ }).check();
  // The booking is looked at again before any payment window opens, so the click ends in a notice
  // and no charge is made.
  await page.getByRole('button', { name: 'Complete booking' }).click();
  await page.getByRole('button', { name: 'Understood' }).click();
  await expect(page.getByText('Journeys not available for check-in')).toBeVisible();
  expect(world.payments.charges).toEqual([]);
});

test('a check-in opens with what home has read, and begins with what the company says now', async ({
  page,
  world,
}) => {
  addBooking(world, { from: 'DEN', to: 'IBZ', inHours: 26 });
  await page.goto('/');
  const pass = page.getByRole('button', { name: 'Boarding pass' });
  // Home has to finish reading first. If the failure below were set up earlier, home's own request
  // could use it up, as it happens only once.
  await expect(pass).toBeEnabled();
  world.interruptions.push({ path: 'checkin/status', status: 500, delay: 1000, times: 1 });
  await pass.click();
  const begin = page.getByRole('button', { name: 'Outward check-in' });
  // The button is already there, from what home has read, but it can't be used until the current
  // status is known. Try again succeeds because the failure is spent.
  await expect(begin).toBeDisabled();
  await page.getByRole('button', { name: 'Try again' }).click();
  await begin.click();
  await expect(page.frameLocator('iframe').getByRole('button', { name: /^1A/ })).toBeVisible();
});

test('on the island only the way back is checked in, and extras are sold for no other ship', async ({
  page,
  world,
}) => {
  // The way out was yesterday, 18 May, and the way back is two days after it, on 20 May at 20:00.
  // So one leg is over and the other is open for check-in.
  const trip = { from: 'DEN', to: 'IBZ', inDays: -1, backAfter: 2, backTime: '20:00' };
  // Empties the list in place, which leaves the booking added next as the only one.
  world.bookings.length = 0;
  addBooking(world, { ...trip, extras: 'COMAM' });
  await page.goto('/');
  await page.getByRole('button', { name: 'Boarding pass' }).click();
  await page.getByRole('button', { name: 'Return check-in' }).click();
  await page.frameLocator('iframe').getByRole('button', { name: 'Confirm' }).click();
  await expect(page.getByText("Select your pet's accommodation")).toBeVisible();
  // The heading awaited above shows that the extras have loaded; on an empty page this count of
  // zero would prove nothing.
  await expect(page.getByText(/Outward journey|Parking/)).toHaveCount(0);
  await page.getByRole('button', { name: 'Save and continue' }).click();

  const details = async (way: string) => {
    // Both legs have the same button, so the group is picked by the heading it contains.
    const leg = page.getByRole('group').filter({ has: page.getByRole('heading', { name: way }) });
    await leg.getByRole('button', { name: 'See details' }).click();
    return page.getByRole('dialog');
  };
  const wayOut = await details('Outward');
  await expect(wayOut).toContainText('Ship');
  // Checked after the ship has appeared, because a dialog that is still empty would pass as well.
  await expect(wayOut).not.toContainText('Checked in');
  // details returns a locator for whichever dialog is open, so the first has to be closed before
  // the second is asked for.
  await wayOut.getByRole('button', { name: 'Close' }).click();
  await expect(await details('Return')).toContainText('Checked in');
});

test('a seat whose payment was refused is paid for, and booked, once', async ({ page, world }) => {
  const booking = addBooking(world, { from: 'DEN', to: 'IBZ', inHours: 26 });
  await chooseSeat(page);
  await pay(page, 'Refuse');
  await page.getByRole('button', { name: 'Understood' }).click();
  await pay(page);
  await expect(page).toHaveURL('/checkin/confirmation');
  expect(world.payments.charges.map(({ amount }) => amount)).toEqual([7]);
  // One extra with one unit: the refused attempt has left no second seat in the booking.
  expect(booking.trip.legs[0].extras.map(({ units }) => units)).toEqual([1]);
});

test('a seat that has become dearer is told at the price that was accepted', async ({
  page,
  world,
}) => {
  addBooking(world, { from: 'DEN', to: 'IBZ', inHours: 26 });
  await chooseSeat(page);
  // Raised after the seat was chosen at 7, so the new price comes up only on completing: 7 + 3 =
  // 10, the amount the confirmation has to show.
  world.switches.priceDifference = 3;
  await page.getByRole('checkbox', { name: /^I have read/ }).check();
  await page.getByRole('button', { name: 'Complete booking' }).click();
  const prices = page.getByRole('dialog', { name: 'Price change' });
  await prices.getByRole('button', { name: 'Purchase' }).click();
  await page.frameLocator('iframe').getByRole('button', { name: 'Pay' }).click();
  await expect(page).toHaveURL('/checkin/confirmation');
  const payment = page.locator('section').filter({ hasText: 'Payment details' });
  await expect(payment).toContainText(/1111\s*10,00\s€/);
});

test.describe('who is too late with their seat', () => {
  const order = { from: 'DEN', to: 'IBZ', inHours: 26 };

  /** Without a seat, which costs nothing. */
  async function checkInOn(phone: Page): Promise<void> {
    await (await openSeatMap(phone)).getByRole('button', { name: 'Confirm' }).click();
    await phone.getByRole('button', { name: 'Save and continue' }).click();
    await expect(phone).toHaveURL('/checkin/confirmation');
  }

  // Ends before the payment window is used, which gives a test the chance to change something
  // between asking to pay and paying.
  async function askToPay(page: Page): Promise<void> {
    await page.getByRole('checkbox', { name: /^I have read/ }).check();
    await page.getByRole('button', { name: 'Complete booking' }).click();
  }

  test('pays nothing', async ({ page, otherPhone, stored, world }) => {
    const booking = addBooking(world, order);
    await chooseSeat(page);
    // The second device starts from the same stored session, so both are at the payment of the
    // same booking.
    const tablet = await otherPhone(stored);
    await chooseSeat(tablet);
    await pay(tablet);
    await expect(tablet).toHaveURL('/checkin/confirmation');
    // A deep copy, since later changes made inside the booking would otherwise show in the
    // snapshot too and the comparison at the end would always hold.
    const { trip } = structuredClone(booking);
    await askToPay(page);
    await expect(page.getByText(`${booking.locator} is already checked in`)).toBeVisible();
    await page.getByRole('button', { name: 'Understood' }).click();
    await expect(page).toHaveURL('/checkin/summary');
    await expect(page.getByRole('button', { name: 'Boarding pass' })).toBeVisible();
    // The one charge is the tablet's.
    expect(world.payments.charges).toHaveLength(1);
    expect(booking.trip).toEqual(trip);
  });

  // With as const the events stay literal types, so the compiler can notice a misspelt name in the
  // comparison below.
  for (const [event, told] of [
    ['somebody else was quicker', /was checked in on another phone.*You have paid 7,00\s€/],
    ['the check-in closed', /closed while.*You have paid 7,00\s€.*at the ticket office/],
  ] as const) {
    test(`reads what they have paid when ${event} meanwhile`, async ({
      page,
      otherPhone,
      stored,
      world,
    }) => {
      addBooking(world, order);
      await chooseSeat(page);
      await askToPay(page);
      const payButton = page.frameLocator('iframe').getByRole('button', { name: 'Pay' });
      // Once this button is there, the look at the booking before payment is over. An event that
      // came earlier would stop the payment, as in the test above, and there would be no 7,00 to
      // report.
      await payButton.waitFor();
      // Three hours after the start, 23 of the 26 hours are left, and the check-in counts as
      // closed. In the other case a second phone completes it without a seat.
      if (event === 'the check-in closed') world.stoppedAt = new Date('2027-05-19T12:00:00Z');
      else await checkInOn(await otherPhone(stored));
      await payButton.click();
      await expect(page.getByText(told)).toBeVisible();
      await page.getByRole('button', { name: 'Understood' }).click();
      await expect(page).toHaveURL('/checkin/summary');
    });
  }
});
