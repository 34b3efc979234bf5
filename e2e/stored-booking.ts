import { expect, type Locator, type Page } from '@playwright/test';
import type { BookingOrder } from '../sandbox/bookings/sample-booking.ts';
import { addBooking } from '../sandbox/bookings/bookings.ts';
import type { World } from '../sandbox/world.ts';

/** One of the member's list, which is drawn as it is read. */
export async function findTrip(page: Page, locator: string): Promise<Locator> {
  const cards = page.locator('app-bookings app-next-trip-card');
  const card = cards.filter({ hasText: locator });
  await expect(async () => {
    await cards.last().scrollIntoViewIfNeeded();
    await card.waitFor({ state: 'attached', timeout: 300 });
  }).toPass();
  // It asks for its booking once it is seen.
  await card.scrollIntoViewIfNeeded();
  return card;
}

/** Sells a trip to Ana, who has to be signed in, and stands on its page. */
export async function openBooking(page: Page, world: World, order: BookingOrder) {
  const booking = addBooking(world, order);
  await page.goto('/');
  await page.getByRole('tab', { name: 'Booking' }).click();
  const card = await findTrip(page, booking.locator);
  await card.getByRole('button', { name: 'See booking' }).click();
  return booking;
}

/** For a new booking as for a change. */
export async function pay(
  page: Page,
  choice: 'Pay' | 'Refuse' = 'Pay',
  method = 'Bank card',
): Promise<void> {
  await page.getByRole('radio', { name: method }).check();
  await page.getByRole('checkbox', { name: /^I have read/ }).check();
  await page.getByRole('button', { name: 'Complete booking' }).click();
  await page.frameLocator('iframe').getByRole('button', { name: choice }).click();
}

/** Of a change that makes the trip cheaper. */
export async function acceptLoss(page: Page): Promise<void> {
  const notice = page.getByRole('dialog').filter({ hasText: "The difference isn't refunded." });
  await notice.getByRole('button', { name: 'Confirm' }).click();
}

/** A price as the app writes it. */
export const euros = (price: string) => Number(price.replace(',', '.').replace(/[^\d.]/g, ''));
