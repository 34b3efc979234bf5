import type { Page } from '@playwright/test';
import { addBooking } from '../../sandbox/bookings/bookings.ts';
import type { BookingOrder } from '../../sandbox/bookings/sample-booking.ts';
import type { World } from '../../sandbox/world.ts';
import { signedIn } from '../members.ts';
import { pressBack, usedBefore } from '../phone.ts';
import { searchByLink } from '../search.ts';
import { findTrip } from '../stored-booking.ts';

/**
 * What is seen next, and how to get there from the step before. Tours are taken in every language:
 * they find things by id, by component or by place.
 */
type Step = readonly [name: string, go: (page: Page, world: World) => Promise<unknown>];

interface Tour {
  /** What the phone keeps of earlier starts. */
  readonly stored: Readonly<Record<string, string>>;
  readonly steps: readonly Step[];
}

export type Tours = Readonly<Record<string, Tour>>;

/** A Monday. All tours take place on it. */
export const today = new Date('2027-05-10T09:00:00Z');

export const guest = usedBefore;
export const member = signedIn('12345678Z', 'velero1');

export const tap = (selector: string) => (page: Page) => page.locator(selector).first().click();

/** Closes the dialog on top, then taps. */
export const backAndTap = (selector: string) => async (page: Page) => {
  await back(page);
  await tap(selector)(page);
};

export const search = (criteria: string) => (page: Page) => searchByLink(page, criteria);

export async function back(page: Page): Promise<void> {
  await pressBack(page);
  await page.waitForTimeout(400); // what leaves still covers the page
}

/** Starts the app at an address, and waits until the splash has left. */
export const start = (address: string) => async (page: Page) => {
  await page.goto(address);
  await page.locator('corvenna-initial-splash').waitFor({ state: 'detached' });
};

/** By the first method that there is. */
export async function pay(page: Page): Promise<void> {
  await tap('corvenna-payment-form [type=radio]')(page);
  await tap('corvenna-payment-form .conditions [type=checkbox]')(page);
  await tap('corvenna-payment-form .button')(page);
}

/** Sells a trip to the member and opens its page. */
export const toBooking = (order: BookingOrder) => async (page: Page, world: World) => {
  const { locator } = addBooking(world, order);
  await page.goto('/tabs/bookings');
  const card = await findTrip(page, locator);
  await card.getByRole('button').last().click();
};
