/*
 * Changes and pays for bookings that exist already, signed in as their owner. Each test opens a
 * booking placed in the world, works through its page and the payment, and then compares the page
 * with that same booking object, which the simulated servers update. A change must reach the
 * booking only once it is paid.
 */
import type { Page } from '@playwright/test';
import { pendingOf } from '../sandbox/bookings/booking.ts';
import { asked, expect, test } from './app.ts';
import { chooseSeat, leg } from './crossings.ts';
import { signedIn } from './members.ts';
import { openBooking, pay } from './stored-booking.ts';

test.use({ stored: signedIn('12345678Z', 'velero1') });

test('what a booking still owes is paid on its page', async ({ page, world }) => {
  // The one amount appears in three forms: 25.4 here, 25,40 € on the page and '2540' in cents in
  // the payment request.
  const trip = { from: 'BAR', to: 'PAL', inDays: 20, pending: 25.4 };
  const booking = await openBooking(page, world, trip);
  await page.getByRole('button', { name: 'Pay now' }).click();
  // \s also matches the no-break space that currency formatting puts before the sign.
  await expect(page.locator('app-footer-update-extras')).toContainText(/25,40\s€/);
  await page.getByRole('button', { name: 'Confirm' }).click();
  await expect(page.getByRole('button', { name: 'Complete booking' })).toBeDisabled();
  await pay(page);

  await page.getByRole('button', { name: 'Go back to my booking' }).click();
  await expect(page.getByRole('button', { name: 'Changes' })).toBeEnabled();
  // Earlier pages can stay hidden in the document, so only visible text counts.
  const owes = page.getByText('You have a pending payment amount.').filter({ visible: true });
  await expect(owes).toHaveCount(0);
  await expect(page.locator('app-footer-update-extras')).toHaveCount(0);
  expect(asked(world, 'paymenthub')[0].body).toMatchObject({ transactionAmount: '2540' });
  // Nothing is owed any more, and the payment has not created a new booking.
  expect([pendingOf(booking), asked(world, 'crearReserva').length]).toEqual([0, 0]);
  await page.getByRole('button', { name: 'Back' }).click();
  const card = page.locator('app-next-trip-card', { hasText: booking.locator });
  await expect(card.getByRole('button', { name: 'Boarding pass' })).toBeVisible();
});

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

async function addMeal(page: Page): Promise<void> {
  await page.getByRole('tab', { name: 'Improve your journey' }).click();
  // Narrowed to the slide of this meal, since other extras may have an Add button too.
  const meal = page.locator('.swiper-slide').filter({ hasText: 'Sandwich combo' });
  await meal.getByRole('button', { name: /^Add/ }).click();
}

test('a meal comes to a booking once it is paid', async ({ page, world }) => {
  const trip = { from: 'BAR', to: 'PAL', inDays: 20, pending: 5 };
  const booking = await openBooking(page, world, trip);
  // Only the first request for the extras fails, so trying again brings them.
  world.interruptions.push({ path: 'serviciosAdicionales', status: 500, times: 1 });
  await page.getByRole('tab', { name: 'Improve your journey' }).click();
  await page.getByRole('button', { name: 'Try again' }).click();
  await addMeal(page);
  const footer = page.locator('app-footer-update-extras');
  // 9 € for the meal.
  await expect(footer).toContainText(/14,00\s€/);

  await page.getByRole('button', { name: 'Confirm' }).click();
  await pay(page, 'Refuse');
  const message = page.locator('corvenna-pop-message');
  await expect(message).toContainText('(2-Authorization declined)');
  await message.getByRole('button').click();
  // A refused payment must leave the booking as it was.
  expect(booking.trip.legs[0].extras).toEqual([]);

  // The meal is still chosen after the refusal, so confirming again is enough.
  await footer.getByRole('button', { name: 'Confirm' }).click();
  await pay(page);
  await page.getByRole('button', { name: 'Go back to my booking' }).click();
  await expect(page.getByRole('tab', { name: 'Details' })).toHaveAttribute('aria-selected', 'true');
  await page.getByText('Food', { exact: true }).click();
  await expect(page.getByText('Sandwich combo')).toBeVisible();
  await expect(footer).toHaveCount(0);
  expect(booking.trip.legs[0].extras).toMatchObject([{ units: 1 }]);
  expect(pendingOf(booking)).toBe(0);
});

test('a change that was left halfway has no part in the next one', async ({ page, world }) => {
  const trip = { from: 'BAR', to: 'PAL', inDays: 20, time: '10:30' };
  const booking = await openBooking(page, world, trip);
  await button(page, 'Changes').click();
  await button(page, /^Changes to my journey/).click();
  await button(page, /^Change departure time/).click();
  await button(page, 'Search for new timetables').click();
  // A new time is picked and then given up, so neither the time nor its price may slip into the
  // payment for the meal.
  await chooseSeat(page, leg(page, 'Outward'), '22:30');
  await button(page, 'Back').click();
  await button(page, 'I want to stop').click();

  await addMeal(page);
  await button(page, 'Confirm').click();
  await pay(page);
  await expect(page.getByText('Changes made successfully')).toBeVisible();
  // The lists must match in length as well: one leg, still at 10:30, with one extra.
  expect(booking.trip.legs).toMatchObject([
    { ticket: { crossing: { time: '10:30' } }, extras: [{ units: 1 }] },
  ]);
});
