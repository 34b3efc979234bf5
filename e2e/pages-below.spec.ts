import type { Page } from '@playwright/test';
import { addBooking } from '../sandbox/bookings/bookings.ts';
import { asked, expect, test } from './app.ts';
import { goToPayment } from './checkout.ts';
import { givePoints, signedIn } from './members.ts';
import { enterCode, typeCode } from './one-time-code.ts';
import { openLink, passTunnel, pressBack } from './phone.ts';
import { findTrip, openBooking, pay } from './stored-booking.ts';

/** Pages stay alive under others: none of them takes part in what is done on top. */
test.use({ stored: signedIn('12345678Z', 'velero1') });

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

test('a meal is bought, though the booking’s page wanted to be loaded anew meanwhile', async ({
  page,
  world,
}) => {
  world.interruptions.push({ path: 'importe/pendiente', status: 500 });
  const booking = await openBooking(page, world, { from: 'BAR', to: 'PAL', inDays: 20 });
  const incomplete = page.locator('app-reservation-data app-load-failure');
  await expect(incomplete).toBeVisible();
  world.interruptions.length = 0;
  await page.getByRole('tab', { name: 'Improve your journey' }).click();
  const meal = page.locator('.swiper-slide').filter({ hasText: 'Sandwich combo' });
  await meal.getByRole('button', { name: /^Add/ }).click();
  await button(page, 'Confirm').click();
  await passTunnel(page);
  await pay(page);
  await expect(page.getByText('Changes made successfully')).toBeVisible();
  expect(booking.trip.legs[0].extras).toMatchObject([{ units: 1 }]);
});

test.describe('a member', () => {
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
    await typeCode(page);
    await page.getByRole('tab', { name: 'Ana' }).click();
    await send(page).click();
    await page.getByLabel('DNI/ID no. of the recipient').fill('41520964F');
    await page.getByLabel('Number of points.').fill('100');
    await send(page).click();
    await enterCode(page);
    await expect(page.getByRole('dialog')).toContainText('You have transferred 100 points');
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
  await pressBack(page);
  await expect(page).toHaveURL('/where-we-take-you');
  await pressBack(page);
  await expect(page).toHaveURL('/tabs/next-trip');
  await openLink(page, 'corvenna://finalize-reservation');
  await expect(page).toHaveURL('/tabs/next-trip');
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
  await openLink(page, 'corvenna://change-data-add-passengers');
  await button(page, /Adults$/)
    .last()
    .click();
  await button(page, 'Check availability').click();
  await button(page, 'Confirm').click();
  await expect(page.locator('#name0')).toHaveValue('');
  await pressBack(page);
  await expect(page).toHaveURL('/change-data-add-passengers');
  await pressBack(page);
  await expect(page).toHaveURL('/change-data-passenger');
});
