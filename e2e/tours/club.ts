/*
 * Walks a member through the club: account, challenges and points, vouchers, the points shop,
 * personal data, and the routes, companions and vehicles kept for later. Pages are mostly opened
 * by address and explored by taps, with back or backAndTap closing a dialog before the next one is
 * opened. Where a code is asked for, enterCode comes between sending the request and waiting for
 * its result. Steps that make the simulated servers fail or empty their data stand towards the end
 * of their tours, since nothing there puts the world back.
 */
import { enterCode } from '../one-time-code.ts';
import { openLink } from '../phone.ts';
import { back, backAndTap, member, tap, type Tours } from './tour.ts';

/** A member's rooms at the club. */
export const club: Tours = {
  'club account': {
    stored: member,
    steps: [
      ['account', (page) => page.goto('/tabs/my-account')],
      ['club card', tap('app-member-account .button.text')],
      ['its code', tap('app-club-card-modal .code button')],
      [
        'levels',
        async (page) => {
          await back(page); // to the card
          // The card and its code lie over each other, so it takes a second step back, the one in
          // backAndTap, to reach the account.
          await backAndTap('app-member-card button')(page);
        },
      ],
      ['offers', (page) => page.goto('/club-offers')],
      ['an offer', tap('corvenna-offers-card button')],
      ['invite friends', (page) => page.goto('/invite-friends')],
      [
        'no answer',
        async (page, world) => {
          // Set before the page is loaded, so that the account meets the failure. It isn't taken
          // back, so the guest in the next step is seen with it in place.
          world.interruptions.push({ path: 'loyalty', status: 500 });
          await page.goto('/tabs/my-account');
        },
      ],
      [
        'guest',
        async (page) => {
          // The child selector takes the button that stands directly in the page and passes over
          // those inside its cards.
          await tap('app-member-account .page > .button')(page);
          await page.goto('/tabs/my-account');
        },
      ],
    ],
  },
  'challenges and points': {
    stored: member,
    steps: [
      ['challenges', (page) => page.goto('/challenges')],
      ['with steps', tap('app-incomplete-challenge-card:nth-of-type(2) button')],
      ['met', backAndTap('app-complete-challenge-card button')],
      ['movements', (page) => page.goto('/points-movement')],
      ['spent', tap('app-points-movement [role=tab]:last-of-type')],
      ['search', tap('app-points-movement .tabs .icon-button')],
      ['names', tap('#movement-name')],
      [
        'days',
        async (page) => {
          await tap('app-search-movements #movement-period input')(page);
          await page.locator('#movement-period input').last().click();
        },
      ],
      [
        'found',
        async (page) => {
          // Goes back from the last choice of the form, clicked in the step before, to the first,
          // and searches with that. The button is found by its form attribute, which holds the id
          // of the form it sends.
          await page.locator('#movement-period input').first().click();
          await tap('[form=movement-period]')(page);
        },
      ],
      ['transfer', (page) => page.goto('/transfer-points')],
      [
        'wrong entries',
        async (page) => {
          // Both entries are wrong. The letter of a Spanish identity number follows from its
          // digits modulo 23: 12345678 leaves 14, which calls for Z, not A. The points aren't a
          // whole number.
          await page.locator('#document-id').fill('12345678A');
          await page.locator('#points').fill('12.5');
        },
      ],
      [
        'transferred',
        async (page) => {
          // Here the letter fits: 41520964 leaves 7, which calls for F. Filling replaces the wrong
          // entries, so nothing has to be cleared first.
          await page.locator('#document-id').fill('41520964F');
          await page.locator('#points').fill('100');
          await tap('[form=transfer]')(page);
          await enterCode(page);
          await page.locator('app-transfer-points-ok').waitFor();
        },
      ],
      [
        'none yet',
        async (page, world) => {
          // An answer that succeeds with an empty list, unlike the failure in the next step, so
          // the two show different pages.
          world.interruptions.push({ path: 'customer-list', body: [] });
          await page.goto('/challenges');
        },
      ],
      [
        'servers away',
        async (page, world) => {
          world.interruptions.push({ path: 'loyalty', status: 500 });
          await page.goto('/points-movement');
        },
      ],
    ],
  },
  vouchers: {
    stored: member,
    steps: [
      ['vouchers', (page) => page.goto('/tabs/coupons')],
      ['on board', tap('corvenna-coupons-card button')],
      ['of a partner', backAndTap('corvenna-coupons-card:nth-child(2) button')],
      ['a promotion code', backAndTap('corvenna-coupons-card:nth-child(5) button')],
      ['a present', backAndTap('app-coupons-pending button')],
      ['activated', tap('app-modal-detail-activate .button')],
      ['old vouchers', backAndTap('app-coupons [aria-expanded]')],
    ],
  },
  'points shop': {
    stored: member,
    steps: [
      ['shop', (page) => page.goto('/tabs/shop')],
      ['how points work', tap('app-points-member button')],
      [
        'too few points',
        async (page) => {
          await back(page);
          await tap('app-shop [role=switch]')(page);
          // Relies on the last tile costing more than the member has. A product that can be bought
          // is opened in the next step without last().
          await page.locator('app-reward-tile button').last().click();
        },
      ],
      ['a product', backAndTap('app-reward-tile button')],
      ['code', tap('app-modal-detail-exchange .foot .button')],
      [
        'bought',
        async (page) => {
          await enterCode(page);
          await page.locator('app-exchanged').waitFor();
        },
      ],
    ],
  },
  'personal data': {
    stored: member,
    steps: [
      [
        'code',
        async (page) => {
          await page.goto('/tabs/my-account');
          // The card shows that the member's data has arrived; the link is opened only after that.
          await page.locator('app-member-card').waitFor();
          await openLink(page, 'corvenna://personal-data');
          await page.locator('#code0').waitFor();
        },
      ],
      [
        'personal data',
        async (page) => {
          await enterCode(page);
          await page.locator('app-personal-data-points').waitFor();
        },
      ],
      ['its challenge', tap('app-personal-data-points button')],
      ['address', backAndTap('app-personal-data-address .button')],
      ['leaving the club', backAndTap('app-personal-data .page > .button')],
      ['with a code', tap('app-modal-drop-out .button')],
      ['changes', backAndTap('app-personal-data-user-data .button')],
      ['photo', tap('app-change-user-data .row')],
      [
        'another phone',
        async (page) => {
          // Closes what the row for the photo opened, as the phone is a field of the form beneath.
          await back(page);
          await page.locator('app-change-user-data [type=tel]').fill('611222333');
          await tap('app-change-user-data .foot .button:not(.second)')(page);
        },
      ],
      [
        'phone to be proved',
        async (page, { club }) => {
          // This is the world's club, taken out of the parameter, and not the tours of the same
          // name. The phone has to be marked before the account is loaded, which is when it is
          // asked about.
          club.unconfirmedPhones.add(100001);
          await page.goto('/tabs/my-account');
          await page.locator('corvenna-verify-phone-number').waitFor();
        },
      ],
    ],
  },
  'what a member keeps': {
    stored: member,
    steps: [
      ['route and preferences', (page) => page.goto('/favorite-route')],
      ['favourite route', tap('app-personal-data-route button')],
      ['routes', (page) => page.locator('#favourite-route').fill('ib')],
      ['preferences', backAndTap('app-personal-data-travel button')],
      ['companions', (page) => page.goto('/travel-partners')],
      ['companion', tap('app-partner-data button')],
      ['remove them', tap('#remove')],
      [
        'new companion',
        async (page) => {
          // Two layers are left, the question about removing and the companion itself, before #add
          // can be reached.
          await back(page);
          await backAndTap('#add')(page);
        },
      ],
      ['missing data', tap('#save')],
      ['vehicles', (page) => page.goto('/my-vehicles')],
      ['vehicle', tap('app-vehicle-data-my-vehicles button')],
      ['make', (page) => page.locator('#brand').fill('ea')],
      [
        'nothing kept',
        async (page, world) => {
          // Empties the array in place, for the rest of the tour, so it comes after the steps that
          // open a kept companion or vehicle.
          world.club.savedItems.length = 0;
          await page.goto('/my-vehicles');
        },
      ],
      [
        'servers away',
        async (page, world) => {
          // Nothing is kept any more at this point, so the page has to tell a failed answer from
          // an empty one.
          world.interruptions.push({ path: 'members/data', status: 500 });
          await page.goto('/travel-partners');
        },
      ],
    ],
  },
};
