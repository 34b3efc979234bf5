import type { Route } from '@playwright/test';
import { addBooking } from '../sandbox/bookings/bookings.ts';
import { expect, test } from './app.ts';
import { signedIn } from './members.ts';
import { pressBack } from './phone.ts';
import { pay } from './stored-booking.ts';

test.use({
  stored: signedIn('12345678Z', 'velero1'),
  today: new Date('2027-05-19T09:00:00Z'),
});

test('two travellers check in, one with a seat, though somebody else was quicker at first', async ({
  page,
  world,
}) => {
  test.slow();
  const trip = { from: 'DEN', to: 'IBZ', inHours: 26, backAfter: 1 };
  const { locator } = addBooking(world, trip);
  await page.goto('/');
  await page.getByRole('button', { name: 'See booking' }).click();
  await page.getByRole('button', { name: 'Boarding passes' }).click();
  await expect(page.getByText(/^Check-in closes in \dh \d+m$/)).toBeVisible();

  const checkIn = page.getByRole('button', { name: 'Outward and return check-in' });
  const seatMap = page.frameLocator('iframe');
  await checkIn.click();
  await expect(seatMap.getByRole('heading', { name: 'Choose your seats' })).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).click();
  await checkIn.click();
  // Nobody wants a seat on the way back.
  await seatMap.getByRole('button', { name: /^8F/ }).first().click();
  await seatMap.getByRole('button', { name: 'Confirm' }).click();

  await expect(page.getByText('El asiento ya no está disponible')).toBeVisible();
  await page.getByRole('button', { name: 'Understood' }).click();
  await seatMap.getByRole('button', { name: /^1A/ }).click();
  await seatMap.getByRole('button', { name: 'Confirm' }).click();
  await expect(page.locator('#reservation-summary')).toContainText('7,00');
  const save = page.getByRole('button', { name: 'Save and continue' });
  await save.click();
  // Whoever doesn't wait for the answer isn't told that the places are gone.
  world.interruptions.push({ path: 'checkin/save', connection: 'silent', times: 1 });
  await pay(page);
  const error = page.locator('.error-modal').getByRole('button').last();
  await expect(async () => {
    await pressBack(page);
    await expect(error).toBeVisible({ timeout: 500 });
  }).toPass();
  await error.click();
  // The places are saved, but the answer is lost.
  const loseAnswer = async (route: Route) => {
    await route.fetch();
    await route.abort();
  };
  await page.route('**/checkin/save?*', loseAnswer, { times: 1 });
  await save.click();

  await expect(page).toHaveURL('/checkin/confirmation');
  expect(world.payments.charges.map(({ amount }) => amount)).toEqual([7]);
  const payment = page.locator('section').filter({ hasText: 'Payment details' });
  await expect(payment).toContainText(/1111\s*7,00\s€/);
  await payment.getByRole('button', { name: 'See breakdown' }).click();
  const breakdown = page.getByRole('dialog', { name: 'Your booking' });
  await breakdown.getByRole('button', { name: /7,00\s€/ }).click();
  await expect(breakdown).toContainText(/1A\s*7,00\s€.*Total\s*7,00\s€/s);
  await breakdown.getByRole('button', { name: 'Close' }).click();
  await page.getByRole('button', { name: 'Boarding pass' }).click();
  const state = page.getByRole('dialog');
  await expect(state.getByText('Check-in completed')).toHaveCount(2);
  await state.getByRole('button', { name: 'Boarding pass' }).first().click();
  await expect(page.getByText(`${locator}IP1`)).toBeInViewport();
});
