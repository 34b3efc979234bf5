/*
 * Walks through what is booked: a member's own bookings, answers that never come, the bookings of
 * a guest, what a booking owes, and boarding up to the passes kept without a network. Every tour
 * pairs a stored session with a list of named steps, each a function of the page and, where it
 * needs it, the simulated world. Steps run on from one another, many of them tapping what the one
 * before left on the screen, so they can't be reordered freely. Those that go to an address or
 * call toBooking bring their own starting point.
 */
import type { Page } from '@playwright/test';
import { enterFlightMode } from '../phone.ts';
import { back, backAndTap, guest, member, pay, start, tap, toBooking, type Tours } from './tour.ts';

/**
 * Gives back a step, so the locator is fixed in the list and the page comes later. The document
 * number is the same each time; just the locator decides the answer. The two fields are found by
 * position, so another input before or after them would get the wrong text.
 */
const attach = (locator: string) => async (page: Page) => {
  const fields = page.locator('app-new-reservations input');
  await fields.first().fill('45678901G');
  await fields.last().fill(locator);
  await page.locator('app-new-reservations form .button').click();
};

/** What is booked, up to the boarding pass. */
export const bookings: Tours = {
  'own bookings': {
    stored: member,
    steps: [
      ['next trip', start('/')],
      ['bookings', (page) => page.goto('/tabs/bookings')],
      ['previous ones', tap('app-bookings [role=tab]:last-of-type')],
      ['a booking that was', tap('app-past-trip-card .icon-button')],
      ['its passes', toBooking({ from: 'DEN', to: 'IBZ', inDays: 20, movedDaysAgo: 3 })],
      ['what was moved', tap('app-reservation-data button.notice')],
      ['from port to port', backAndTap('app-reservation-data [role=tab]:last-of-type')],
      ['cancelled', toBooking({ from: 'DEN', to: 'IBZ', inDays: 9, cancelledDaysAgo: 1 })],
    ],
  },
  'answers that take long': {
    stored: member,
    steps: [
      [
        'home',
        async (page, world) => {
          // One content only: a browser keeps no more than six connections open.
          world.interruptions.push(
            { path: 'structured-contents', connection: 'silent', times: 1 },
            { path: 'reservasusuario', connection: 'silent' },
          );
          // The interruptions have to be in place before this loads the app. The second has no
          // times, so the bookings stay unanswered in the next steps too.
          await start('/')(page);
        },
      ],
      ['bookings', tap('#booking')],
      ['previous ones', tap('app-bookings [role=tab]:last-of-type')],
    ],
  },
  'bookings of a guest': {
    stored: guest,
    steps: [
      ['none', (page) => page.goto('/tabs/bookings')],
      ['looked for', tap('app-login-club-corvenna .button.text')],
      ['not found', attach('NOBODY1')],
      ['on a web page only', attach('WEBONLY')],
      [
        'found',
        async (page) => {
          // Leaves the answer to WEBONLY first. The answer to NOBODY1 needed no such step: the
          // form is filled again right after it.
          await back(page);
          await attach('OFFICE1')(page);
        },
      ],
      [
        'at the ticket office',
        (page) => page.locator('app-ticket-office').scrollIntoViewIfNeeded(),
      ],
    ],
  },
  'what a booking owes': {
    stored: member,
    steps: [
      ['owed', toBooking({ from: 'DEN', to: 'IBZ', inDays: 20, extras: 'COMDE P', pending: 25.4 })],
      [
        'more extras',
        async (page) => {
          await tap('app-reservation-data app-tab-strip button')(page);
          await page.locator('corvenna-extra-block').first().waitFor();
        },
      ],
      ['to be paid', tap('app-booking-actions .button')],
      ['how to pay', tap('app-footer-update-extras .button')],
    ],
  },
  boarding: {
    stored: member,
    steps: [
      [
        'check-in',
        async (page) => {
          await page.goto('/');
          await tap('app-next-trip-card .button:not(.second):enabled')(page);
          await page.locator('corvenna-checkin-summary-card').first().waitFor();
        },
      ],
      [
        'extras of the check-in',
        async (page) => {
          await tap('corvenna-checkin-summary .foot .button')(page);
          const seats = page.frameLocator('iframe');
          // The sign € narrows the buttons to those with a price, so that something is left to pay
          // in the next step.
          await seats.locator('button:enabled', { hasText: '€' }).first().click();
          await seats.locator('button').last().click();
          await page.locator('#next-extras').waitFor();
        },
      ],
      [
        'checked in',
        async (page) => {
          await tap('#next-extras')(page);
          await pay(page);
          // After the payment one more frame has to be answered before the confirmation comes.
          await page.frameLocator('iframe').locator('button').first().click();
          await page.locator('app-confirmation-personal-data').waitFor();
        },
      ],
      [
        'check-in to come',
        async (page, world) => {
          await toBooking({ from: 'DEN', to: 'IBZ', inDays: 5, backAfter: 3 })(page, world);
          await tap('app-booking-actions .button:not(.second):enabled')(page);
        },
      ],
      [
        'boarding passes',
        async (page, world) => {
          // The vehicle is there for the next step, which presses the second name: nth(1) counts
          // from 0.
          await toBooking({
            from: 'DEN',
            to: 'IBZ',
            inHours: 18,
            vehicles: 'T1',
            extras: 'COMDE P',
          })(page, world);
          await tap('app-booking-actions .button:not(.second):enabled')(page);
          await page.locator('app-boarding-pass').first().waitFor();
        },
      ],
      ['of a vehicle', (page) => page.locator('app-boarding-card .names button').nth(1).click()],
      ['large', tap('app-boarding-card .swiper-slide-active .qr')],
      ['shared', tap('app-boarding-card .swiper-slide-active > .button')],
      [
        'without a network',
        async (page, world) => {
          // The network goes before the page is loaded again, so what appears is what the app
          // kept.
          await enterFlightMode(page, world);
          await page.goto('/');
          await tap('corvenna-pop-message .button')(page);
          await page.locator('app-kept-trips .button').first().waitFor();
        },
      ],
      ['and its bookings', (page) => page.getByRole('tab').nth(1).click()],
    ],
  },
};
