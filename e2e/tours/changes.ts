/*
 * Walks through the changes that a sold booking allows: its trip, extras, people and vehicles. The
 * common way in is toChanges, which hands an order to toBooking and then opens the menu of
 * changes, whose entries the steps tap by id. A tour that needs a different booking partway orders
 * a new one, and the steps after it work on that. In between, backAndTap leaves one page for the
 * next, so a step moved elsewhere would look for its button on the wrong page.
 */
import type { Page } from '@playwright/test';
import type { BookingOrder } from '../../sandbox/bookings/sample-booking.ts';
import type { World } from '../../sandbox/world.ts';
import { openLink } from '../phone.ts';
import { back, backAndTap, member, tap, toBooking, type Tours } from './tour.ts';

/** And the menu of its changes. */
const toChanges = (order: BookingOrder) => async (page: Page, world: World) => {
  await toBooking(order)(page, world);
  // The menu is the second button of the booking's actions; the boarding tour takes the main one
  // with :not(.second). With :enabled nothing matches while the button can't be used yet.
  await tap('app-booking-actions button.second:enabled')(page);
};

/** The changes of a stored booking. */
export const changes: Tours = {
  changes: {
    stored: member,
    steps: [
      ['what to change', toChanges({ from: 'PAL', to: 'BAR', inDays: 15, backAfter: 3 })],
      ['the trip', tap('#change-my-trip')],
      ['other ports', tap('#change-route')],
      ['another hour', backAndTap('#change-hour')],
      ['other days', backAndTap('#change-date')],
      [
        'dearer days',
        async (page) => {
          await tap('#date-go')(page);
          // Days are picked by position, counted from 0 over all the months drawn: 18 is the
          // nineteenth button and 70 lies 52 further on. A change in which days are drawn as
          // buttons would move both.
          const days = page.locator('app-calendar-month button');
          await days.nth(18).click();
          // A fixed half second, so that the second click doesn't follow while the calendar may
          // still be drawing the first day.
          await page.waitForTimeout(500);
          await days.nth(70).click(); // in August
          await tap('app-change-my-trip-dates .foot .button:not(.second)')(page);
        },
      ],
      ['to be paid', tap('app-update-date-confirm-modal .button')],
      ['a way back', (page) => openLink(page, 'corvenna://change-my-trip-lap')],
    ],
  },
  'changed extras': {
    stored: member,
    steps: [
      [
        'extras to add',
        async (page, world) => {
          const order = { from: 'DEN', to: 'IBZ', inDays: 20, backAfter: 5 };
          // The extras are parted by blanks: three on the way out, COMAM twice, and one on the way
          // back, so that the two directions differ.
          await toChanges({ ...order, extras: 'COMAM COMAM P', extrasBack: 'P' })(page, world);
          await tap('#extras-services')(page);
        },
      ],
      ['menus', tap('#add-food')],
      ['parking', backAndTap('#add-parking')],
      [
        'pets',
        async (page) => {
          // Two layers have to be left, the page for parking and what it was opened from: one
          // here, the other in backAndTap.
          await back(page);
          await backAndTap('#manage-pets')(page);
        },
      ],
      ['places of pets', tap('#change-pets-accommodation')],
      ['other places', tap('app-pet-place .button')],
      ['more pets', backAndTap('#add-pet')],
      [
        'places of new pets',
        async (page) => {
          // The new pet is counted before the search, as the places offered after it are for that
          // pet.
          await tap('#ida-more-large-pet')(page);
          await tap('#search-availability')(page);
          await tap('app-add-pet-accommodation-item app-pet-place input')(page);
        },
      ],
      [
        'more parking',
        async (page, world) => {
          // A new booking with parking of its own, since this page is about adding to what is
          // there.
          await toChanges({ from: 'DEN', to: 'IBZ', inDays: 30, extras: 'PARKD' })(page, world);
          await openLink(page, 'corvenna://edit-parking');
          await page.locator('app-edit-parking app-counter').waitFor();
        },
      ],
      ['vouchers', (page) => page.goto('/edit-food-bonus')],
      ['bus tickets', (page) => page.goto('/add-bus-ticket')],
      ['luggage', (page) => page.goto('/add-baggage')],
    ],
  },
  people: {
    stored: member,
    steps: [
      [
        'how to reach the holder',
        async (page, world) => {
          await toChanges({ from: 'BAR', to: 'PAL', inDays: 20 })(page, world);
          await tap('#data-contact')(page);
          await page.locator('app-change-data-contact #phone').waitFor();
        },
      ],
      [
        'what to change of travellers',
        async (page) => {
          // The component is named along with the id because #cancel also stands on the page for
          // special assistance.
          await tap('app-change-data-contact #cancel')(page);
          await tap('#change-data-passengers')(page);
        },
      ],
      [
        'who needs help',
        async (page) => {
          await tap('#special-assistance')(page);
          await tap('#special-assistance1')(page);
          await page.locator('#special-assistance-type1').waitFor();
        },
      ],
      [
        'another seat',
        async (page) => {
          await tap('app-change-data-special-assistance #cancel')(page);
          await tap('#change-accommodation')(page);
          // Opens the places of the way out. The next step taps the same id again, once a row is
          // picked.
          await tap('#modify-ida')(page);
          await tap('app-leg-accommodations .row:last-of-type input')(page);
        },
      ],
      ['chosen', tap('#modify-ida')],
      ['how to pay for it', tap('corvenna-change-data-accommodation #confirm')],
      [
        'who else travels',
        async (page, world) => {
          // The link goes straight to the page, so the menu isn't opened and toBooking is enough.
          // The wait for the enabled button stands in for the tap: the booking has to be there
          // before the link is.
          await toBooking({ from: 'BAR', to: 'PAL', inDays: 20 })(page, world);
          await page.locator('app-booking-actions button.second:enabled').waitFor();
          await openLink(page, 'corvenna://change-data-add-passengers');
          await tap('#more-adultos')(page);
          await tap('#more-bebes')(page);
        },
      ],
      ['room for them', tap('#search-availability')],
      ['their data', tap('app-change-data-add-passengers #confirm')],
      ['their price', tap('#reservation-summary')],
      ['in detail', tap('corvenna-going-return button')],
    ],
  },
  vehicles: {
    stored: member,
    steps: [
      [
        'what to change',
        async (page, world) => {
          await toChanges({ from: 'DEN', to: 'IBZ', inDays: 20, vehicles: 'T1' })(page, world);
          await tap('#manage-vehicle')(page);
        },
      ],
      ['registration', tap('#update-car-registration')],
      [
        'no registration',
        async (page) => {
          await page.locator('#vehicle-registration').fill('');
          await page.locator('#vehicle-registration').blur();
        },
      ],
      ['another vehicle', backAndTap('#update-car-change')],
      [
        'luggage and trailer',
        async (page) => {
          // Unlike a tap, check leaves a box ticked that already is.
          await page.locator('#baggage').check();
          await page.locator('#trailer').check();
        },
      ],
      ['kinds', tap('#select-vehicle')],
      [
        'motorcycles',
        async (page) => {
          await page.locator('#vehicle-2').click();
          await page.locator('#accept').click();
          // The count goes up twice, after #accept has closed the list of kinds.
          for (let count = 0; count < 2; count++) await page.locator('#vehicle-increment').click();
        },
      ],
      ['trailer', backAndTap('#update-car-trailer')],
      [
        'room for it',
        async (page) => {
          await page.locator('#trailer-r3').check();
          await page.locator('#trailer-brand').fill('COMANCHE');
          await page.locator('#trailer-registration').fill('R1234BCD');
          await page.locator('#search-availability').click();
          await page.locator('#modify').waitFor();
        },
      ],
      ['how to pay', tap('#save-button-2')],
      [
        'one more',
        async (page, world) => {
          // This order has no vehicle, unlike the tour's first, so one can be added.
          await toChanges({ from: 'IBZ', to: 'FOR', inDays: 20, time: '10:30' })(page, world);
          await tap('#manage-vehicle')(page);
          await tap('#update-car-add')(page);
        },
      ],
    ],
  },
};
