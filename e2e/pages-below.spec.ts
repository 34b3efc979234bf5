/*
 * Leaves pages lying open under the one on top, mostly by following an app link in the middle of a
 * flow, and checks that what is shown, saved or sent comes from the page on top. The sandbox
 * `world` is shared by the app and the test: entries in `world.interruptions` make requests fail
 * until the list is emptied, and the recorded requests and the booking objects tell what reached
 * the company. The helpers take a flow up to a certain step and stop there, so that a test can
 * lose the network, open another page or go back at that point.
 */
import type { Page } from '@playwright/test';
import type { Booking } from '../sandbox/bookings/booking.ts';
import { addBooking } from '../sandbox/bookings/bookings.ts';
import type { World } from '../sandbox/world.ts';
import { asked, expect, test } from './app.ts';
import { goToPayment } from './checkout.ts';
import { leg, seat } from './crossings.ts';
import { givePoints, signedIn } from './members.ts';
import { enterCode, typeCode } from './one-time-code.ts';
import { openLink, passTunnel, pressBack } from './phone.ts';
import { searchByLink, searches } from './search.ts';
import { findTrip, openBooking, pay } from './stored-booking.ts';
import { fillPassenger } from './travellers.ts';

/** Pages stay alive under others: none of them takes part in what is done on top. */
test.use({ stored: signedIn('12345678Z', 'velero1') });

/**
 * A string matches any part of a name, whatever its case, so the expressions are there where the
 * start or the end of the name matters.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

test.describe('a booking that was not loaded whole, and wants to be when the network returns', () => {
  async function openIncomplete(page: Page, world: World): Promise<Booking> {
    world.interruptions.push({ path: 'importe/pendiente', status: 500 });
    const booking = await openBooking(page, world, { from: 'BAR', to: 'PAL', inDays: 20 });
    // The failure must be seen before the list is emptied. Otherwise the request might still get
    // through, and the booking would be whole after all.
    await expect(page.locator('app-reservation-data app-load-failure')).toBeVisible();
    world.interruptions.length = 0;
    return booking;
  }

  test('gets a meal that is added to it meanwhile', async ({ page, world }) => {
    const booking = await openIncomplete(page, world);
    // The meal is chosen before the network returns, so the loading that follows finds a choice
    // that is not saved yet and must not drop it.
    await addMeal(page);
    await passTunnel(page);
    await pay(page);
    await expect(page.getByText('Changes made successfully')).toBeVisible();
    // Arrays are compared at their full length here, so this also says that there is one extra and
    // no second one.
    expect(booking.trip.legs[0].extras).toMatchObject([{ units: 1 }]);
  });

  test('keeps its travellers when others join them', async ({ page, world }) => {
    const booking = await openIncomplete(page, world);
    await addAdult(page);
    await passTunnel(page);
    await fillPassenger(page, 0, { name: 'Pau', documentId: '47250613B' });
    await page.locator('#save-continue').click();
    await pay(page);
    await expect(page.getByText('Changes made successfully')).toBeVisible();
    // The order counts: the two who were in the booking stay in front, and the new one follows as
    // typed into form 0.
    expect(booking.trip.travellers.map(({ name }) => name)).toEqual(['ANA', 'MARC', 'Pau']);
  });
});

/** As far as the choice of how to pay. */
async function addMeal(page: Page): Promise<void> {
  await page.getByRole('tab', { name: 'Improve your journey' }).click();
  const meal = page.locator('.swiper-slide').filter({ hasText: 'Sandwich combo' });
  await meal.getByRole('button', { name: /^Add/ }).click();
  await button(page, 'Confirm').click();
}

/** As far as the question who joins the booking that is open. */
async function addAdult(page: Page): Promise<void> {
  await openLink(page, 'corvenna://change-data-add-passengers');
  await button(page, /Adults$/)
    .last()
    .click();
  await button(page, 'Check availability').click();
  await button(page, 'Confirm').click();
}

test('the crossings of a search are those of its day, though another one was looked at', async ({
  page,
  world,
}) => {
  // Without this answer the page of crossings has nothing to show, and still has to load when the
  // network returns.
  world.interruptions.push({ path: 'planificacion', connection: 'lost' });
  await searchByLink(page, 'IBZ-FOR/ida/20022027/adultos/1');
  await expect(page.locator('app-leg-crossings app-load-failure')).toBeVisible();
  world.interruptions.length = 0;
  await button(page, 'Edit').click();
  await button(page, /20 Feb/).click();
  await page.locator('app-calendar-month').getByRole('button').nth(15).click();
  // With no button left that reads 20 Feb, the form on top really holds another day than the page
  // below it.
  await expect(button(page, /20 Feb/)).toHaveCount(0);
  // The network returns while the changed form is still open. The page below must then search with
  // its own day, not with the one in the form, which is closed without a search.
  await passTunnel(page);
  await button(page, 'Close').click();
  await expect(seat(leg(page, 'Outward'), '17:30')).toBeVisible();
  // A set leaves the number of searches open: however often it was tried, the day asked for was
  // the one of the link, 20022027.
  expect(new Set(searches(world).map(({ fechaIda }) => fechaIda))).toEqual(new Set(['20/02/2027']));
});

test('whatever could not be loaded waits until somebody stands before it again', async ({
  page,
  world,
}) => {
  await openBooking(page, world, { from: 'BAR', to: 'PAL', inDays: 20, vehicles: 'T1' });
  await expect(button(page, 'Changes')).toBeEnabled();
  const failed = ['challenges', 'my-vehicles', 'corvenna-levels', 'points-movement'];
  const forms = ['data-contact', 'manage-vehicle', 'change-my-trip-dates', 'new-reservation'];
  world.interruptions.push({ path: 'loyalty', connection: 'lost' });
  for (const link of failed) {
    await openLink(page, `corvenna://${link}`);
    await expect(page.locator('app-load-failure').first()).toBeVisible();
  }
  // All four pages have failed by now and lie below. From here on their requests would succeed, so
  // one that is sent shows up in the log.
  world.interruptions.length = 0;
  for (const link of forms) {
    await openLink(page, `corvenna://${link}`);
    await expect(page).toHaveURL(`/${link}`);
    await page.waitForLoadState('networkidle');
    // The form's own requests have ended, so the log is emptied for what the return of the network
    // sets off. The second wait gives a page below the time to ask, which would fail the test.
    world.requests.length = 0;
    await passTunnel(page);
    await page.waitForLoadState('networkidle');
    expect(world.requests).toEqual([]);
    await expect(page).toHaveURL(`/${link}`);
  }
});

test.describe('a member', () => {
  // The same name is on the button that opens the form and on the one that sends it, hence one
  // locator for both.
  const send = (page: Page) => button(page, 'Transfer points');

  test.beforeEach(({ world }) => givePoints(world, 1300));

  /** As far as the code that the reward wants. */
  async function redeem(page: Page): Promise<void> {
    await page.goto('/tabs/shop');
    await page.locator('app-shop app-reward-tile', { hasText: 'Coffee' }).click();
    await page.getByRole('dialog').getByRole('button', { name: 'Redeem' }).click();
    await expect(page).toHaveURL('/tabs/shop/code-validate');
  }

  test('transfers points, and does not buy the reward whose code they never sent', async ({
    page,
    world,
  }) => {
    await redeem(page);
    // The digits are put in but not sent, so a complete code waits on the page below. The transfer
    // asks for its code in a box with the same id, and sending that one must not send the other.
    await typeCode(page);
    await page.getByRole('tab', { name: 'Ana' }).click();
    await send(page).click();
    await page.getByLabel('DNI/ID no. of the recipient').fill('41520964F');
    await page.getByLabel('Number of points.').fill('100');
    await send(page).click();
    await enterCode(page);
    await expect(page.locator('app-transfer-points-ok')).toContainText('transferred 100 points');
    expect(asked(world, 'loyalty/user/member/exchanges')).toEqual([]);
  });
});

test('a search that a link leads to ends the purchase, and goes back to where it began', async ({
  page,
}) => {
  await goToPayment(page);
  await openLink(page, 'corvenna://where-we-take-you');
  await page.getByRole('searchbox').fill('Palma');
  await button(page, /Palma/).first().click();
  await expect(page).toHaveURL('/when-go');
  // Going back passes from the search to the page the link opened, and then to the tab. The
  // payment page that was open before does not turn up between them.
  await pressBack(page);
  await expect(page).toHaveURL('/where-we-take-you');
  await pressBack(page);
  await expect(page).toHaveURL('/tabs/next-trip');
  // The purchase is over, so a link into its middle ends at the tab too.
  await openLink(page, 'corvenna://finalize-reservation');
  await expect(page).toHaveURL('/tabs/next-trip');
});

test('a booking keeps what it gives for cleaner fuel, though a checkout was left halfway', async ({
  page,
  world,
}) => {
  const order = { from: 'BAR', to: 'PAL', inDays: 20, time: '22:30' };
  // Three times the same code makes one extra of three units, which has to be there unchanged
  // beside the meal at the end.
  const booking = addBooking(world, { ...order, extras: 'CVGNL CVGNL CVGNL' });
  await goToPayment(page);
  await openLink(page, 'corvenna://bookings');
  const card = await findTrip(page, booking.locator);
  await card.getByRole('button', { name: 'See booking' }).click();
  await addMeal(page);
  await pay(page);
  await expect(page.getByText('Changes made successfully')).toBeVisible();
  expect(booking.trip.legs[0].extras).toMatchObject([{ clase: 'CVGNL', units: 3 }, { units: 1 }]);
});

test('who joins a booking is asked for, though another checkout was left halfway', async ({
  page,
  world,
}) => {
  const booking = addBooking(world, { from: 'BAR', to: 'PAL', inDays: 20 });
  await goToPayment(page);
  await openLink(page, 'corvenna://bookings');
  await (
    await findTrip(page, booking.locator)
  )
    .getByRole('button', { name: 'See booking' })
    .click();
  await expect(button(page, 'Changes')).toBeEnabled();
  await addAdult(page);
  // An empty name shows that the form is a new one, and not that of the checkout left at its
  // payment.
  await expect(page.locator('#name0')).toHaveValue('');
  await pressBack(page);
  await expect(page).toHaveURL('/change-data-add-passengers');
  await pressBack(page);
  await expect(page).toHaveURL('/change-data-passenger');
});
