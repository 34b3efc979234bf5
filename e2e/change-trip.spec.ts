/*
 * Moves booked trips to other days, hours and ports through the browser, or adds a way back, and
 * checks what is told, charged and stored. Dates follow from the fixed day of 10 May 2027, to
 * which `inDays` is added. Most tests go through `openTripChanges`, then pick crossings and save
 * them. What follows depends on the price: `pay` for a dearer trip, `acceptLoss` where money is
 * given up, or straight back to the booking. The sandbox's booking and its list of charges are
 * read at the end.
 */
import type { Page } from '@playwright/test';
import { amountOf, pendingOf, type Booking } from '../sandbox/bookings/booking.ts';
import { asked, expect, test } from './app.ts';
import { chooseSeat, leg, modify, total } from './crossings.ts';
import { signedIn } from './members.ts';
import { openLink, pressBack } from './phone.ts';
import { acceptLoss, euros, openBooking, pay } from './stored-booking.ts';

// A Monday.
test.use({ stored: signedIn('12345678Z', 'velero1'), today: new Date('2027-05-10T09:00:00Z') });

/**
 * A string matches any part of a name, so `Changes` would also fit `Changes to my journey`.
 * Patterns with `^` and `$` keep such names apart.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
/**
 * Reads the crossing of each way at the time of the call, in the order of the legs, the way out
 * first.
 */
const crossings = ({ trip }: Booking) => trip.legs.map(({ ticket }) => ticket.crossing);

/**
 * Starts on the page of the booking and ends on the menu of journey changes, from which the dates,
 * hours or route are chosen.
 */
async function openTripChanges(page: Page): Promise<void> {
  await button(page, /^Changes$/).click();
  await button(page, /^Changes to my journey/).click();
}

test('the menu of changes leads back to the booking, once', async ({ page, world }) => {
  const { locator } = await openBooking(page, world, { from: 'BAR', to: 'PAL', inDays: 20 });
  const booking = page.locator('app-reservation-data');
  // The menu is left once by the phone's back and once by the page's own button. The second round
  // also shows that the first left the booking usable.
  for (const leave of [() => pressBack(page), () => button(page, 'Back').click()]) {
    await button(page, /^Changes$/).click();
    await expect(page.locator('app-option-card')).toHaveCount(6);
    await leave();
    await expect(booking).toContainText(locator);
    await expect(page).toHaveURL('/reservation-data');
  }
});

test('a trip moves to a dearer day once the difference is paid', async ({ page, world }) => {
  // 15 days after 10 May is Tuesday 25 May, the date on the button that is clicked below.
  const trip = {
    from: 'BAR',
    to: 'PAL',
    inDays: 15,
    time: '10:30',
    extras: 'COMDE',
    insured: true,
  };
  const booking = await openBooking(page, world, trip);
  await openTripChanges(page);
  await button(page, /^Change dates/).click();
  await button(page, /Tue 25 May 2027$/).click();
  await button(page, 'Saturday 29 May').click();
  await button(page, 'Search for new dates').click();
  await expect(page.getByText("Great! It's possible to change your reservation!")).toBeVisible();
  await button(page, 'Confirm').last().click();

  const price = page.locator('.foot').filter({ visible: true });
  await expect(price).toContainText(/7,00\s€/);
  // A refused payment leaves the booking on 25 May. The message has to be closed before the
  // payment can be tried again, on the same page and without a new search.
  await pay(page, 'Refuse');
  const message = page.locator('corvenna-pop-message');
  await message.getByRole('button').click();
  expect(crossings(booking)).toMatchObject([{ day: '2027-05-25' }]);

  await pay(page);
  await expect(page.getByText('Changes made successfully')).toBeVisible();
  await button(page, 'Go back to my booking').click();
  await expect(page.locator('app-reservation-data')).toContainText('29 May 2027');
  expect(crossings(booking)).toMatchObject([{ day: '2027-05-29', time: '10:30' }]);
  // The extra bought for the old day goes along to the new one.
  expect(booking.trip.legs[0].extras).toMatchObject([{ clase: 'COMDE' }]);
  expect(pendingOf(booking)).toBe(0);
});

/**
 * Starts on the page of the booking and stops at the answer to the search, so that each test can
 * confirm the day, try other times or read the message first.
 */
async function searchDay(page: Page, day: string | RegExp): Promise<void> {
  await openTripChanges(page);
  await button(page, /^Change dates/).click();
  await page.locator('#date-go').click();
  await button(page, day).click();
  await button(page, 'Search for new dates').click();
}

test('what was bought with a promotion moves at the normal fare', async ({ page, world }) => {
  const trip = { from: 'VAL', to: 'PAL', inDays: 21, fare: 'VER' };
  const booking = await openBooking(page, world, trip);
  expect(amountOf(booking.trip)).toBe(99.6);
  await searchDay(page, 'Thursday 3 June');
  await button(page, 'Confirm').last().click();
  // The promotion does not carry over to the new day. The price rises from 99,60 € to 115,80 €,
  // and just the difference of 16,20 € is charged.
  await expect(page.locator('.foot').filter({ visible: true })).toContainText(/16,20\s€/);
  await pay(page);
  await button(page, 'Go back to my booking').click();
  expect(crossings(booking)).toMatchObject([{ day: '2027-06-03' }]);
  expect(world.payments.charges.map(({ amount }) => amount)).toEqual([16.2]);
  expect(amountOf(booking.trip)).toBe(115.8);
});

test('whoever was moved twice by the company moves for free', async ({ page, world }) => {
  const noticed = new Date('2027-05-07T09:00:00Z');
  const notice = { returning: false, kind: 'moved', reason: '', noticed } as const;
  const trip = { from: 'BAR', to: 'PAL', day: '2027-05-25', time: '10:30' };
  // Builds two notices for the same crossing that differ in `typeCode`. Together they are the two
  // moves by the company that make this change free.
  const reschedulings = ['MET', 'OPE'].map((typeCode) => ({ ...notice, ...trip, typeCode }));
  const booking = await openBooking(page, world, { ...trip, inDays: 15, reschedulings });
  // Another ship sails on the new day.
  await page.route('**/planificacion?*', async (route) => {
    // The real answer is fetched and altered, so the rest of the timetable stays as the sandbox
    // gives it. With the quotation marks in the search, whole values are replaced and a longer
    // name that contains the word is left alone.
    const answer = await (await route.fetch()).text();
    await route.fulfill({ body: answer.replaceAll('"FERRY"', '"FAST FERRY"') });
  });
  const before = amountOf(booking.trip);
  await searchDay(page, 'Saturday 29 May');
  await expect(page.getByText('without additional charges')).toBeVisible();
  await button(page, 'Confirm').last().click();
  await button(page, 'Go back to my booking').click();
  expect(crossings(booking)).toMatchObject([{ day: '2027-05-29' }]);
  // The same move from 25 to 29 May at 10:30 costs 7,00 € in an earlier test. Here the amount
  // stays as it was, and nothing is pending.
  expect([amountOf(booking.trip), pendingOf(booking)]).toEqual([before, 0]);
  expect(world.payments.charges).toEqual([]);
});

test('whoever moves to a cheaper crossing can go back to the dearer one', async ({
  page,
  world,
}) => {
  // A Saturday, whose last crossing is sold out by now.
  const trip = { from: 'IBZ', to: 'DEN', inDays: 19, time: '22:15' };
  // 19 days after 10 May is Saturday 29 May, the day the test returns to at the end.
  const booking = await openBooking(page, world, trip);
  expect(amountOf(booking.trip)).toBe(149.4);
  await searchDay(page, 'Tuesday 1 June');
  await button(page, 'I want to try other times').click();
  await chooseSeat(page, leg(page, 'Outward'), '11:00');
  // 149,40 € were paid and the new crossing costs 138,40 €, so 11,00 € are given up and
  // `acceptLoss` comes before the booking.
  await expect(total(page)).toContainText(/138,40\s€/);
  await saveCrossings(page);
  await acceptLoss(page);
  await button(page, 'Go back to my booking').click();
  expect(crossings(booking)).toMatchObject([{ day: '2027-06-01' }]);

  await searchDay(page, 'Saturday 29 May');
  // What was given up still counts: going back to the dearer day is not charged a second time, and
  // the list of charges stays empty through both moves.
  await expect(page.getByText('without additional charges')).toBeVisible();
  await button(page, 'Confirm').last().click();
  await button(page, 'Go back to my booking').click();
  expect(crossings(booking)).toMatchObject([{ day: '2027-05-29' }]);
  expect(world.payments.charges).toEqual([]);
});

test('a short crossing keeps its fare for two weeks', async ({ page, world }) => {
  const booking = await openBooking(page, world, {
    from: 'IBZ',
    to: 'FOR',
    inDays: 14,
    time: '17:30',
  });
  // Unlike `searchDay`, this also confirms the new day, so what comes next is either the booking
  // or the payment.
  const search = async (day: string) => {
    await openTripChanges(page);
    await button(page, /^Change dates/).click();
    await page.locator('#date-go').click();
    await button(page, day).click();
    await button(page, 'Search for new dates').click();
    await button(page, 'Confirm').last().click();
  };
  // The booking is for 24 May, 14 days after today. 4 June is 11 days later, within the two weeks,
  // so the payment service is not even asked.
  await search('Friday 4 June');
  await button(page, 'Go back to my booking').click();
  expect(crossings(booking)).toMatchObject([{ day: '2027-06-04' }]);
  expect(asked(world, 'paymenthub')).toEqual([]);

  // 25 June is 32 days after the first day and 21 after the second, so it is beyond two weeks from
  // either.
  await search('Friday 25 June');
  await pay(page);
  await button(page, 'Go back to my booking').click();
  expect(crossings(booking)).toMatchObject([{ day: '2027-06-25' }]);
  // The amount is sent as a text in cents: 376 stands for 3,76 €.
  expect(asked(world, 'paymenthub')[0].body).toMatchObject({ transactionAmount: '376' });
});

test('new days that are left behind are not saved with the next change', async ({
  page,
  world,
}) => {
  const trip = { from: 'PAL', to: 'BAR', inDays: 15, vehicles: 'T1', extras: 'COMDE' };
  const booking = await openBooking(page, world, trip);
  // Kept to be compared with the legs once another change has been saved.
  const [wayOut] = booking.trip.legs;
  await openTripChanges(page);
  await button(page, /^Change dates/).click();
  await button(page, /Tue 25 May 2027$/).click();
  await button(page, 'Saturday 29 May').click();
  // The new day is chosen but not yet searched for. Cancel has to forget it, or it would go out
  // with the registration number that is saved next.
  await expect(button(page, /Sat 29 May 2027$/)).toBeVisible();
  await button(page, 'Cancel').click();
  await expect(button(page, /^Change dates/)).toBeVisible();
  await button(page, 'Back').click();

  await button(page, /^Manage vehicles/).click();
  await button(page, /^Update registration number/).click();
  await page.getByLabel('Vehicle registration number').fill('9876XYZ');
  await button(page, 'Confirm').click();
  await expect(page.getByText('Changes made successfully')).toBeVisible();
  expect(booking.trip.vehicles).toMatchObject([{ registration: '9876XYZ' }]);
  // Comparing the whole leg covers its day, ticket and extras, and that no second one has
  // appeared.
  expect(booking.trip.legs).toEqual([wayOut]);
});

/** The crossings of a change are chosen as for a new booking. */
async function saveCrossings(page: Page): Promise<void> {
  // Ends where the price decides what comes next, so the caller goes on with `pay`, with
  // `acceptLoss` or straight to the booking.
  await button(page, 'Confirm changes').click();
  await button(page, 'Save and continue').click();
}

test('where other hours are sailed, the traveller chooses one', async ({ page, world }) => {
  const trip = { from: 'VAL', to: 'IBZ', inDays: 20, time: '16:30' };
  const booking = await openBooking(page, world, trip);
  await openTripChanges(page);
  await button(page, /^Change dates/).click();
  // Sunday 30 May is 20 days after 10 May. The booked 16:30 is not kept on the new day, where the
  // trip ends up at 15:30.
  await button(page, /Sun 30 May 2027$/).click();
  await button(page, /^Thursday 3 June/).click();
  await button(page, 'Search for new dates').click();
  await button(page, 'I want to try other times').click();
  await expect(page.getByRole('heading', { name: 'Return to my reservation' })).toBeVisible();
  // No hour is given here. The 15:30 expected below is what this choice leads to.
  await chooseSeat(page, leg(page, 'Outward'));
  await saveCrossings(page);
  await acceptLoss(page);
  await button(page, 'Go back to my booking').click();
  await expect(page.locator('app-reservation-data')).toContainText('15:30');
  expect(crossings(booking)).toMatchObject([{ day: '2027-06-03', time: '15:30' }]);
});

/**
 * Keeps the day and asks for other hours, which leads to the page where both ways of the booking
 * can be modified.
 */
async function openHours(page: Page): Promise<void> {
  await openTripChanges(page);
  await button(page, /^Change departure time/).click();
  await button(page, 'Search for new timetables').click();
}

test('another hour for one way leaves the other as it is booked @least-kind', async ({
  page,
  world,
}) => {
  // The way back gets an extra of its own, so that the comparison at the end would show if the
  // change to the way out had dropped it.
  const there = { from: 'BAR', to: 'PAL', inDays: 20, time: '22:30', extrasBack: 'COMAM' };
  const trip = { ...there, backAfter: 5, backTime: '22:00', accommodation: 'C4' };
  const booking = await openBooking(page, world, trip);
  const [, wayBack] = booking.trip.legs;
  await openHours(page);
  // Both ways start out as paid, and Confirm stays disabled for as long as neither differs from
  // the booking.
  await expect(page.getByText('Already paid for')).toHaveCount(2);
  await expect(button(page, 'Confirm changes')).toBeDisabled();
  await modify(leg(page, 'Outward')).click();
  await chooseSeat(page, leg(page, 'Outward'), '10:30');
  await expect(leg(page, 'Return')).toContainText('Already paid for');
  // The company has saved it, and nobody hears of it.
  world.interruptions.push({ path: 'crearReserva', isCarriedOut: true, status: 504, times: 1 });
  // The interruption strikes once: the change is stored, but the page gets a 504. After the
  // message is closed, saving again has to end in the same booking, with the loss accepted a
  // second time.
  await saveCrossings(page);
  await acceptLoss(page);
  await page.locator('corvenna-pop-message').getByRole('button').click();
  await button(page, 'Save and continue').click();
  await acceptLoss(page);
  await button(page, 'Go back to my booking').click();
  expect(crossings(booking)).toMatchObject([{ time: '10:30' }, { time: '22:00' }]);
  // The way back is compared as a whole, so its hour, seat and extra have to be untouched.
  expect(booking.trip.legs[1]).toEqual(wayBack);
});

test('a way back that was an offer costs its normal fare with a way out that is none', async ({
  page,
  world,
}) => {
  const trip = { from: 'BAR', to: 'PAL', inDays: 20, time: '23:45', backAfter: 5, fare: 'OFE' };
  const booking = await openBooking(page, world, { ...trip, backTime: '23:30' });
  const before = amountOf(booking.trip);
  await openHours(page);
  const paid = page.getByText('Already paid for');
  // Opens the way out again before choosing. Where it is already open, as after `Modify outbound`,
  // `chooseSeat` is called by itself.
  const moveTo = async (hour: string) => {
    await modify(leg(page, 'Outward')).click();
    await chooseSeat(page, leg(page, 'Outward'), hour);
  };
  // 10:30 is not on the offer that both ways were bought with, so the way back would rise to 98,00
  // €. The notice lets the traveller take that price or choose another way out.
  await moveTo('10:30');
  await expect(page.locator('app-new-price-code-modal')).toContainText(
    /Return price applied:\s*98,00\s€/,
  );
  await button(page, 'Modify outbound').click();
  // Refusing the new price restores the way back as paid. The way out is open for a choice again.
  await expect(leg(page, 'Return')).toContainText('Already paid for');

  await chooseSeat(page, leg(page, 'Outward'), '10:30');
  await button(page, 'Accept').click();
  // Once the price is accepted, neither way counts as paid: one has another hour, the other
  // another fare.
  await expect(paid).toHaveCount(0);
  // Whoever comes back to what is booked has paid for it, both ways.
  await moveTo('23:45');
  await expect(paid).toHaveCount(2);
  await expect(button(page, 'Confirm changes')).toBeDisabled();

  await moveTo('10:30');
  await button(page, 'Accept').click();
  // The way back keeps its hour of 23:30. Just its fare has changed.
  await expect(leg(page, 'Return')).toContainText('23:30');
  const told = euros(await total(page).innerText());
  await saveCrossings(page);
  await pay(page);
  await button(page, 'Go back to my booking').click();
  expect(crossings(booking)).toMatchObject([{ time: '10:30' }, { time: '23:30' }]);
  // The total on the page is that of the whole trip at its new fares, while the charge is what
  // remains after the amount already paid.
  expect(told).toBe(amountOf(booking.trip));
  expect(world.payments.charges[0].amount).toBeCloseTo(told - before, 2);
});

test('a trip moves to a port nearby', async ({ page, world }) => {
  const trip = { from: 'BAR', to: 'PAL', inDays: 15, time: '10:30', extras: 'COMDE' };
  const booking = await openBooking(page, world, trip);
  await openTripChanges(page);
  await button(page, /^Change route/).click();
  await button(page, /^Destination/).click();
  await page.getByRole('radio', { name: 'Alcudia' }).check();
  await button(page, 'Accept').click();
  await button(page, 'Check availability').click();
  // The day stays 25 May, as only the port was changed, and the new crossing leaves at 12:15
  // instead of 10:30.
  await chooseSeat(page, leg(page, 'Outward'), '12:15');
  await saveCrossings(page);
  // Neither a payment nor a loss stands between saving and the booking here.
  await button(page, 'Go back to my booking').click();
  expect(crossings(booking)).toMatchObject([{ to: 'ALC', day: '2027-05-25' }]);
  expect(booking.trip.legs[0].extras).toMatchObject([{ clase: 'COMDE' }]);
});

test('whoever moves a trip to Morocco reads who still needs a passport', async ({
  page,
  world,
}) => {
  // The two travellers differ in their document, D for the first and P for the second. The new
  // destination accepts just the latter.
  const travellers = [{ documentType: 'D' }, { documentType: 'P' }];
  const booking = await openBooking(page, world, {
    from: 'ALG',
    to: 'CEU',
    inDays: 15,
    travellers,
  });
  await openTripChanges(page);
  await button(page, /^Change route/).click();
  await button(page, /^Destination/).click();
  await page.getByRole('radio', { name: 'Tanger' }).check();
  await button(page, 'Accept').click();
  await button(page, 'Check availability').click();
  await chooseSeat(page, leg(page, 'Outward'), '11:00');
  await saveCrossings(page);
  const notice = page.getByRole('dialog', { name: 'Only a valid passport is good for this trip' });
  // The full stop right after the first name is part of the check: the traveller who has a
  // passport is not listed.
  await expect(notice).toContainText('last crossing: Ana Ferrer.');
  // The notice comes after saving and before the payment. It informs and does not stop the change.
  await notice.getByRole('button', { name: 'Continue' }).click();
  await pay(page);
  await button(page, 'Go back to my booking').click();
  expect(crossings(booking)).toMatchObject([{ to: 'TAN' }]);
});

test('a way back comes to a trip that was bought with a promotion, at normal fares', async ({
  page,
  world,
}) => {
  const trip = { from: 'BAR', to: 'PAL', inDays: 15, time: '10:30', fare: 'VER' };
  const booking = await openBooking(page, world, trip);
  const before = amountOf(booking.trip);
  // Waits until the booking is ready before the link is opened, since the link leads to a change
  // of that booking.
  await expect(button(page, 'Changes')).toBeEnabled();
  await openLink(page, 'corvenna://change-my-trip-lap');
  await button(page, 'Find a return date').click();
  await button(page, 'Saturday 29 May').click();
  await page.locator('#search').click();
  const wayOut = leg(page, 'Outward');
  // The way out counts as paid until a way back is chosen. That choice ends the promotion and sets
  // the way out at 91,00 €.
  await expect(wayOut).toContainText('Already paid for');
  await chooseSeat(page, leg(page, 'Return'), '11:45');
  await expect(page.locator('app-new-price-code-modal')).toContainText(
    /Outbound price applied:\s*91,00\s€/,
  );
  await button(page, 'Accept').click();
  await expect(wayOut).toContainText(/91,00\s€/);
  const told = euros(await total(page).innerText());
  await saveCrossings(page);
  await pay(page);
  await button(page, 'Go back to my booking').click();
  // The page tells the price of both ways at normal fares, and the booking ends up at that amount.
  // The charge leaves out what the promotional way out had already cost.
  expect(amountOf(booking.trip)).toBe(told);
  expect(world.payments.charges[0].amount).toBeCloseTo(told - before, 2);
});

test('a way back comes to a one-way booking, and only it is paid', async ({ page, world }) => {
  const trip = { from: 'BAR', to: 'PAL', inDays: 15, time: '10:30' };
  const booking = await openBooking(page, world, trip);
  const [wayOut] = booking.trip.legs;
  await expect(button(page, 'Changes')).toBeEnabled();
  await openLink(page, 'corvenna://change-my-trip-lap');
  await button(page, 'Find a return date').click();
  await button(page, 'Saturday 29 May').click();
  await page.locator('#search').click();
  await chooseSeat(page, leg(page, 'Return'), '11:45');
  await saveCrossings(page);
  // No promotion is lost here, so the way out keeps its price and the total is that of the way
  // back alone, unlike in the test above.
  await expect(total(page)).toContainText(/106,20\s€/);
  await pay(page);
  await button(page, 'Go back to my booking').click();
  await expect(page.locator('app-reservation-data')).toContainText('29 May 2027');
  // Tickets are compared and not whole legs: the way out keeps its crossing, seat and fare.
  expect(booking.trip.legs[0].ticket).toEqual(wayOut.ticket);
  expect(crossings(booking)[1]).toMatchObject({ from: 'PAL', day: '2027-05-29' });
  // 106,20 € is sent as 10620 cents, the same sum the page told.
  expect(asked(world, 'paymenthub')[0].body).toMatchObject({ transactionAmount: '10620' });
  expect(pendingOf(booking)).toBe(0);
});
