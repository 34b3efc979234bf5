import { type Page } from '@playwright/test';
import { addBooking } from '../sandbox/bookings/bookings.ts';
import type { BookingOrder } from '../sandbox/bookings/sample-booking.ts';
import { customers } from '../sandbox/members/seeded-members.ts';
import { addFailedCharge } from '../sandbox/quayline/quayline.ts';
import type { World } from '../sandbox/world.ts';
import { signedIn } from './members.ts';
import { enterCode } from './one-time-code.ts';
import { enterFlightMode, openLink, pressBack, startOn, usedBefore } from './phone.ts';
import { openSearch, searchByLink } from './search.ts';
import { savePassengers } from './travellers.ts';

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

/** A Monday. All tours take place on it. */
export const today = new Date('2027-05-10T09:00:00Z');

const guest = usedBefore;
const member = signedIn('12345678Z', 'velero1');

const tap = (selector: string) => (page: Page) => page.locator(selector).first().click();
/** The first entry of the list that a field opens. */
const pickFirst = (field: string) => async (page: Page) => {
  await tap(field)(page);
  await tap('[role=dialog] input[type=radio]')(page);
  await tap('#accept')(page);
};
/** Closes the dialog on top, then taps. */
const backAndTap = (selector: string) => async (page: Page) => {
  await back(page);
  await tap(selector)(page);
};
const search = (criteria: string) => (page: Page) => searchByLink(page, criteria);

async function back(page: Page): Promise<void> {
  await pressBack(page);
  await page.waitForTimeout(400); // what leaves still covers the page
}

/** Starts the app at an address, and waits until the splash has left. */
const start = (address: string) => async (page: Page) => {
  await page.goto(address);
  await page.locator('corvenna-initial-splash').waitFor({ state: 'detached' });
};

const seat = 'app-booking-card-type-price button:enabled';

/** One way with the first seat, and nothing better. */
async function chooseSeat(page: Page, criteria: string): Promise<void> {
  await searchByLink(page, criteria);
  await tap(seat)(page);
  await tap('app-booking-item-card .choice > .button')(page);
  await page.locator('app-select-cabin-seat-2 .button.text').last().click();
}

/** Lays one of the browser's samples before the camera. */
async function scanDocument(page: Page, document: string): Promise<void> {
  await tap('corvenna-create-by-dni .row')(page);
  await page.locator('.phone-sheet').getByText(document, { exact: true }).click();
}

async function chooseFirst(page: Page, field: string): Promise<void> {
  await tap(`${field} button`)(page);
  await tap('[role=dialog] [type=radio]')(page);
  await tap('[role=dialog] footer .button')(page);
}

/** By the first method that there is. */
async function pay(page: Page): Promise<void> {
  await tap('corvenna-payment-form [type=radio]')(page);
  await tap('corvenna-payment-form .conditions [type=checkbox]')(page);
  await tap('corvenna-payment-form .button')(page);
}

/** Sells a trip to the member and opens its page. */
const toBooking = (order: BookingOrder) => async (page: Page, world: World) => {
  const { locator } = addBooking(world, order);
  await page.goto('/tabs/bookings');
  const card = page.locator('app-next-trip-card', { hasText: locator });
  await card.getByRole('button').last().click();
};

const attach = (locator: string) => async (page: Page) => {
  const fields = page.locator('app-new-reservations input');
  await fields.first().fill('45678901G');
  await fields.last().fill(locator);
  await page.locator('app-new-reservations form .button').click();
};

/** And the menu of its changes. */
const toChanges = (order: BookingOrder) => async (page: Page, world: World) => {
  await toBooking(order)(page, world);
  await tap('app-booking-actions button.second:enabled')(page);
};

/**
 * The ways through the app on which every page, dialog and sheet is seen. The check for accessibility
 * and the contact sheets take them: what is new joins both with one line.
 */
export const tours: Readonly<Record<string, Tour>> = {
  start: {
    stored: guest,
    steps: [
      ['home', start('/')],
      ['menu', tap('app-next-trip app-header button')],
      ['settings', tap('app-menu .card:last-of-type button')],
      [
        'languages',
        async (page) => {
          await tap('app-menu-back button')(page);
          await page.locator('app-menu .card:last-of-type button').nth(1).click();
        },
      ],
      ['terms', (page) => page.goto('/conditions')],
      ['privacy', (page) => page.goto('/privacy-policies')],
      [
        'introduction',
        async (page) => {
          await page.goto('/initial-intro');
          // Whoever touches the slides stops them.
          await page.locator('app-slides').dispatchEvent('pointerdown');
        },
      ],
      [
        'old version',
        (page, world) => {
          world.switches.needUpdate = true;
          return page.goto('/');
        },
      ],
      [
        'no network',
        async (page) => {
          await startOn(page, { online: false });
          await page.goto('/');
          await page.getByRole('dialog').waitFor();
        },
      ],
    ],
  },
  'sign in': {
    stored: guest,
    steps: [
      ['welcome', (page) => page.goto('/login')],
      ['sign in', tap('#access-account')],
      [
        'wrong entries',
        async (page) => {
          await page.locator('#document-id').fill('12');
          await page.locator('#password').fill('ab');
        },
      ],
      [
        'refused',
        async (page) => {
          await page.locator('#document-id').fill('12345678Z');
          await page.locator('#password').fill('velero2');
          await tap('#login-button')(page);
        },
      ],
      ['forgotten', backAndTap('#remember-password')],
      [
        'sent',
        async (page) => {
          await page.locator('app-recover-password #document-id').fill('12345678Z');
          await tap('#send')(page);
        },
      ],
      [
        'servers away',
        async (page, world) => {
          await back(page);
          world.interruptions.push({ path: 'api', connection: 'lost' });
          await tap('#login-button')(page);
        },
      ],
    ],
  },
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
          await backAndTap('app-member-card button')(page);
        },
      ],
      ['offers', (page) => page.goto('/club-offers')],
      ['an offer', tap('corvenna-offers-card button')],
      ['invite friends', (page) => page.goto('/invite-friends')],
      [
        'no answer',
        async (page, world) => {
          world.interruptions.push({ path: 'loyalty', status: 500 });
          await page.goto('/tabs/my-account');
        },
      ],
      [
        'guest',
        async (page) => {
          await tap('app-member-account .page > .button')(page);
          await page.goto('/tabs/my-account');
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
  wallet: {
    stored: member,
    steps: [
      ['codes', start('/quay-line/qr-card')],
      ['take it along', tap('corvenna-card-qr .glass')],
      [
        'a code, large',
        async (page) => {
          await back(page);
          await tap('corvenna-card .code')(page);
        },
      ],
      ['a code for clients', backAndTap('corvenna-card .foot-line .button')],
      ['for several cards', tap('corvenna-modal-promo [type=checkbox]')],
      ['vehicles', backAndTap('corvenna-card-qr [role=tab]:nth-child(2)')],
      ['another code', tap('corvenna-card .foot-line .button')],
      ['blocked', backAndTap('corvenna-card-qr [role=tab]:nth-child(3)')],
      ['space for a vehicle', (page) => page.goto('/quay-line/qr-card/dispo?card=3007')],
      ['a place for sure', tap('corvenna-dispo-vehicle .foot .button')],
      [
        'to be paid',
        async (page, world) => {
          addFailedCharge(world, customers.ana, 1250);
          await page.goto('/quay-line/qr-card');
          await tap('corvenna-unpaid-modal footer .button')(page);
        },
      ],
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
  'join the club': {
    stored: guest,
    steps: [
      ['document', (page) => page.goto('/login/signup')],
      ['kinds of documents', tap('#document-list')],
      [
        'wrong entries',
        async (page) => {
          await tap('app-select-document-modal input')(page);
          await page.locator('#document-id').fill('12345678A');
        },
      ],
      [
        'personal data',
        async (page) => {
          await page.locator('#document-id').fill('00000000T');
          await page.locator('#password').fill('Abcd1!');
          await page.locator('#accept-conditions').check();
          await tap('#create-account')(page);
          await page.locator('#register').waitFor();
        },
      ],
      ['missing data', tap('#register')],
      ['welcome', (page) => page.goto('/login/signup-successful')],
    ],
  },
  search: {
    stored: member,
    steps: [
      ['home of a member', (page) => page.goto('/')],
      ['where to', tap('app-next-trip .search button')],
      ['routes', (page) => page.locator('#search-travel').fill('ibiza')],
      ['days', tap('app-booking-list-route .row')],
      ['day of return', (page) => page.locator('app-calendar-month button').nth(9).click()],
      ['search', (page) => page.locator('app-calendar-month button').nth(12).click()],
      ['kind of trip', tap('app-trip-type-select ion-select')],
      [
        'promotion',
        async (page) => {
          await pressBack(page);
          await tap('#promo')(page);
        },
      ],
      [
        'refused promotion',
        async (page) => {
          await page.locator('#promoCode').fill('INVIERNO');
          await tap('#accept')(page);
        },
      ],
      ['travellers', backAndTap('#passengersDescription')],
      ['discounts', tap('#bonus')],
      [
        'pets',
        async (page) => {
          await back(page);
          await tap('#confirm')(page);
          await tap('#petsDescription')(page);
          await tap('corvenna-pets button')(page);
        },
      ],
      [
        'vehicles',
        async (page) => {
          await page.locator('#confirm').last().click();
          await tap('#vehiclesDescription')(page);
        },
      ],
      [
        'car',
        async (page) => {
          await page.locator('ion-segment-button').last().click();
          await page.locator('app-vehicle-cards').last().locator('button').first().click();
        },
      ],
      [
        'makes',
        async (page) => {
          await page.locator('#toggle-baggage').click();
          await page.locator('#brand').fill('se');
        },
      ],
      [
        'caravan',
        async (page) => {
          await back(page);
          await page.locator('app-vehicle-cards').last().locator('button').nth(2).click();
        },
      ],
      [
        'dates that fail',
        async (page, world) => {
          await back(page);
          await page.locator('app-travel-with-vehicles footer button').click();
          world.interruptions.push({ path: 'fechas', status: 500 });
          await tap('#datesDescription')(page);
          await back(page);
        },
      ],
    ],
  },
  crossings: {
    stored: guest,
    steps: [
      [
        'awaited',
        async (page, world) => {
          world.interruptions.push({ path: 'planificacion', delay: 20_000, times: 1 });
          await search('DEN-IBZ/ida/17052027/vuelta/21052027/adultos/2/vehicle/T1')(page);
        },
      ],
      ['crossings', search('DEN-IBZ/ida/17052027/vuelta/21052027/adultos/2/vehicle/T1')],
      ['resident', tap('#is-resident')],
      ['seats', backAndTap(seat)],
      ['a seat', tap('app-accommodation-description .icon-button')],
      ['conditions', backAndTap('app-conditions-link button')],
      ['ship', backAndTap('app-select-cabin-seat .trip button')],
      ['better seat', backAndTap('app-booking-item-card .choice > .button')],
      [
        'chosen',
        async (page) => {
          await page.locator('app-select-cabin-seat-2 .button.text').last().click();
          await page.locator('corvenna-hour-price-selected').waitFor();
        },
      ],
      ['cabins', tap('[id^=normal][id$=corvenna-bed]')],
      ['abandon', backAndTap('corvenna-accommodations app-header button')],
    ],
  },
  'changed extras': {
    stored: member,
    steps: [
      [
        'extras to add',
        async (page, world) => {
          const order = { from: 'DEN', to: 'IBZ', inDays: 20, backAfter: 5 };
          await toChanges({ ...order, extras: 'COMAM COMAM P', extrasBack: 'P' })(page, world);
          await tap('#extras-services')(page);
        },
      ],
      ['menus', tap('#add-food')],
      ['parking', backAndTap('#add-parking')],
      [
        'pets',
        async (page) => {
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
          await tap('#ida-more-large-pet')(page);
          await tap('#search-availability')(page);
          await tap('app-add-pet-accommodation-item app-pet-place input')(page);
        },
      ],
      [
        'more parking',
        async (page, world) => {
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
  'personal data': {
    stored: member,
    steps: [
      [
        'code',
        async (page) => {
          await page.goto('/tabs/my-account');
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
          await back(page);
          await page.locator('app-change-user-data [type=tel]').fill('611222333');
          await tap('app-change-user-data .foot .button:not(.second)')(page);
        },
      ],
      [
        'phone to be proved',
        async (page, { club }) => {
          club.unconfirmedPhones.add(100001);
          await page.goto('/tabs/my-account');
          await page.locator('corvenna-verify-phone-number').waitFor();
        },
      ],
    ],
  },
  'special crossings': {
    stored: guest,
    steps: [
      ['week', search('BAR-MAH/ida/19052027/vuelta/26052027/adultos/1')],
      [
        'cabin for a group',
        async (page) => {
          await search('BAR-PAL/ida/17052027/adultos/4')(page);
          await tap(seat)(page);
        },
      ],
      ['all-day ticket', search('IBZ-FOR/ida/17052027/adultos/2')],
      ['about all-day tickets', tap('.open-ticket')],
      ['timetable', tap('app-open-schedule-modal .button.second')],
      ['leave for a car', search('IBZ-FOR/ida/05072027/vehicle/T1')],
      ['change of ship', search('BAR-FOR/ida/17052027')],
      [
        'stop',
        async (page) => {
          await search('DEN-FOR/ida/17052027')(page);
          await tap('app-stopover-link button')(page);
        },
      ],
      [
        'open return',
        async (page) => {
          await openSearch(page, 'DEN-IBZ/ida/17052027');
          await tap('app-trip-type-select ion-select')(page);
          await tap('#vuelta-abierta')(page);
          await tap('#datesDescription')(page);
          await page.locator('app-calendar-month button').nth(9).click();
          await page.locator('#search').last().click();
        },
      ],
      ['about open returns', tap('app-back-open-message button')],
      ['nothing found', search('VAL-MOS/ida/17052027')],
      [
        'failed',
        async (page, world) => {
          world.interruptions.push({ path: 'planificacion', status: 503 });
          await search('DEN-IBZ/ida/17052027')(page);
        },
      ],
    ],
  },
  extras: {
    stored: guest,
    steps: [
      [
        'extras',
        async (page) => {
          await chooseSeat(page, 'DEN-IBZ/ida/17052027/adultos/2/mascotasPequenas/1');
          await tap('#next-extras')(page);
          await page.locator('corvenna-extra-block').first().waitFor();
        },
      ],
      ['total', tap('corvenna-improve-experience #reservation-summary')],
      ['parking', backAndTap('corvenna-parking .button')],
      ['meals', backAndTap('corvenna-recommendations .button')],
      [
        'packs',
        async (page) => {
          await back(page);
          await openLink(page, 'corvenna://packs-selection');
          await page.locator('app-packs-selection .pack').waitFor();
        },
      ],
      ['a pack', tap('app-packs-selection .name button')],
    ],
  },
  checkout: {
    stored: guest,
    steps: [
      [
        'details',
        async (page) => {
          await chooseSeat(page, 'DEN-IBZ/ida/17052027/vehicle/T1/mascotasPequenas/1');
          await tap('#next-extras')(page);
          await page.locator('corvenna-extra-block').first().waitFor();
          await page.locator('#next-extras').last().click();
        },
      ],
      ['joining the club with it', tap('#join-club')],
      [
        'missing details',
        async (page) => {
          await tap('#join-club')(page);
          await tap('#save-continue')(page);
        },
      ],
      ['nationality', tap('#nationality0')],
      ['birthday', backAndTap('#birthDate-0')],
      ['how residents are checked', backAndTap('app-resident-boxes .icon-button')],
      [
        'pet',
        async (page) => {
          await back(page);
          await savePassengers(page);
          await tap('#pet-type0')(page);
        },
      ],
      [
        'vehicle',
        async (page) => {
          await tap('app-choice .option')(page);
          await tap('#ok')(page);
          await tap('#submit-pet')(page);
          await page.locator('#vehicle-registration0').waitFor();
        },
      ],
      [
        'how to pay',
        async (page) => {
          await page.locator('#vehicle-registration0').fill('1234 BCD');
          await tap('#save-vehicle')(page);
        },
      ],
      ['invoice', tap('#isInvoice')],
      ['invoices for the self-employed', tap('corvenna-modal-invoice .button.text')],
      ['for a company', tap('[role=dialog] [role=tab]:last-of-type')],
      [
        'another price',
        async (page, world) => {
          world.switches.priceDifference = 3;
          await backAndTap('#isInvoice')(page);
          await pay(page);
          await page.locator('corvenna-change-final-price-modal').waitFor();
        },
      ],
      [
        'confirmation',
        async (page) => {
          await tap('corvenna-change-final-price-modal .button')(page);
          await page.frameLocator('iframe').locator('button').first().click();
          await page.locator('corvenna-contact-data .price').waitFor();
        },
      ],
      ['details of a leg', tap('app-travel-routes .button')],
      ['its conditions', tap('app-notification-phonee button.row')],
      ['another address', backAndTap('app-confirmation-personal-data .icon-button')],
      ['address changed', tap('app-change-email .button')],
      ['notices by WhatsApp', backAndTap('app-notification-whatsapp .button')],
      ['price of a purchase', backAndTap('corvenna-contact-data section:last-child .button')],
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
          await page.locator('#movement-period input').first().click();
          await tap('[form=movement-period]')(page);
        },
      ],
      ['transfer', (page) => page.goto('/transfer-points')],
      [
        'wrong entries',
        async (page) => {
          await page.locator('#document-id').fill('12345678A');
          await page.locator('#points').fill('12.5');
        },
      ],
      [
        'transferred',
        async (page) => {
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
          const days = page.locator('app-calendar-month button');
          await days.nth(18).click();
          await page.waitForTimeout(500);
          await days.nth(70).click(); // in August
          await tap('app-change-my-trip-dates .foot .button:not(.second)')(page);
        },
      ],
      ['to be paid', tap('app-update-date-confirm-modal .button')],
      ['a way back', (page) => openLink(page, 'corvenna://change-my-trip-lap')],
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
          await tap('#modify-ida')(page);
          await tap('app-leg-accommodations .row:last-of-type input')(page);
        },
      ],
      ['chosen', tap('#modify-ida')],
      ['how to pay for it', tap('corvenna-change-data-accommodation #confirm')],
      [
        'who else travels',
        async (page, world) => {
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
          await toChanges({ from: 'IBZ', to: 'FOR', inDays: 20, time: '10:30' })(page, world);
          await tap('#manage-vehicle')(page);
          await tap('#update-car-add')(page);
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
          world.club.savedItems.length = 0;
          await page.goto('/my-vehicles');
        },
      ],
      [
        'servers away',
        async (page, world) => {
          world.interruptions.push({ path: 'members/data', status: 500 });
          await page.goto('/travel-partners');
        },
      ],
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
          await enterFlightMode(page, world);
          await page.goto('/');
          await tap('corvenna-pop-message .button')(page);
          await page.locator('app-kept-trips .button').first().waitFor();
        },
      ],
      ['and its bookings', (page) => page.getByRole('tab').nth(1).click()],
    ],
  },
  cards: {
    stored: member,
    steps: [
      [
        'awaited',
        async (page, world) => {
          world.quayline.terms.set(customers.ana, { quaylineMaxQRs: 3 });
          world.interruptions.push({ path: 'quayline/cards', delay: 20_000, times: 1 });
          await page.goto('/quay-line/manage-card/list');
          await page.locator('app-placeholder').waitFor();
        },
      ],
      [
        'own cards',
        async (page) => {
          await page.reload();
          await page.locator('app-card-rows').waitFor();
        },
      ],
      ['what they offer', tap('corvenna-card-list corvenna-info-modal .button')],
      ['of other people', backAndTap('corvenna-card-list [role=tab]:nth-of-type(2)')],
      ['of vehicles', tap('corvenna-card-list [role=tab]:last-of-type')],
      ['as many as there may be', tap('corvenna-manage-card app-header .end button')],
      [
        'servers away',
        async (page, world) => {
          world.interruptions.push({ path: 'quayline/cards', status: 500 });
          await page.reload();
          await page.locator('app-load-failure').waitFor();
        },
      ],
    ],
  },
  'a card to change': {
    stored: member,
    steps: [
      ['own', start('/quay-line/qr-card/edit/3001')],
      ['what to call it', tap('app-details-card button')],
      ['how to pay', backAndTap('app-details-card:nth-of-type(2) button')],
      ['who boards with it', backAndTap('app-details-card:nth-of-type(3) button')],
      ['to be deleted', backAndTap('corvenna-edit-card .row:last-of-type')],
      ['from another member', (page) => page.goto('/quay-line/qr-card/edit/3002')],
      ['blocked', (page) => page.goto('/quay-line/qr-card/edit/3003')],
      ['to be used again', tap('corvenna-edit-card .row')],
      ['of a guest', (page) => page.goto('/quay-line/qr-card/edit/3006')],
      ['invited again', tap('corvenna-edit-card .invitation .button')],
      ['invitation sent', tap('corvenna-invitation-manage-email .button')],
      ['of a vehicle', (page) => page.goto('/quay-line/qr-card/edit/3007')],
      ['not there', (page) => page.goto('/quay-line/qr-card/edit/1')],
    ],
  },
  'a card for another adult': {
    stored: member,
    steps: [
      ['who it is', start('/quay-line/manage-card/new-card/others')],
      [
        'wrong entries',
        async (page) => {
          const fields = page.locator('corvenna-new-adult-card input');
          for (const [index, text] of ['Marta', 'Vidal', '', '1234567A'].entries()) {
            await fields.nth(index).fill(text);
            await fields.nth(index).blur();
          }
        },
      ],
      [
        'where to invite them',
        async (page) => {
          await page.locator('corvenna-new-adult-card input').last().fill('36925814G');
          await tap('corvenna-new-adult-card .foot .button')(page);
          await tap('corvenna-payment-methods-list .foot .button')(page);
          await tap('corvenna-alias input')(page);
          await tap('corvenna-alias .foot .button')(page);
        },
      ],
      [
        'to be confirmed',
        async (page) => {
          await page.locator('corvenna-invitation-email input').fill('marta@example.com');
          await tap('corvenna-invitation-email .foot .button')(page);
        },
      ],
      [
        'invited',
        async (page) => {
          await tap('corvenna-adult-summary .foot .button')(page);
          await page.locator('corvenna-success .ring').waitFor();
        },
      ],
    ],
  },
  'an invitation to a card': {
    stored: signedIn('36925814G', 'llevant5'),
    steps: [
      [
        'at home',
        async (page) => {
          await start('/')(page);
          await openLink(page, 'corvenna://quaylineAddData/true/invitation/3006');
          await page.locator('corvenna-banner-info-quay-line').waitFor();
        },
      ],
      ['what it is', tap('#get-your-cards')],
      [
        'favourite route',
        async (page) => {
          await tap('corvenna-info-card .foot .button')(page);
          await tap('corvenna-create-by-dni .button.text')(page);
          await tap('[role=dialog] .button:not(.second)')(page);
          await pickFirst('app-residence-fields app-field:nth-of-type(1) button')(page);
          await pickFirst('app-residence-fields app-field:nth-of-type(2) button')(page);
          await tap('corvenna-bonus-resident [type=checkbox]')(page);
          await tap('corvenna-bonus-resident .foot .button')(page);
          await tap('corvenna-check-bonus .button')(page);
          await page.locator('corvenna-personalize').waitFor();
        },
      ],
      [
        'accepted',
        async (page) => {
          await pickFirst('#origin')(page);
          await pickFirst('#destination')(page);
          await tap('corvenna-personalize .foot .button')(page);
          await page.locator('app-guest-card').waitFor();
        },
      ],
    ],
  },
  'a card for a vehicle': {
    stored: member,
    steps: [
      ['for whom', start('/quay-line/manage-card/new-card')],
      ['which one', tap('corvenna-new-card .row:nth-of-type(4)')],
      ['saved ones', tap('app-fill-list button')],
      [
        'a car',
        async (page) => {
          await tap('app-fill-list button:nth-of-type(2)')(page);
          await page.locator('#model').fill('');
          await page.locator('#model').blur();
        },
      ],
      [
        'what pays for it',
        async (page) => {
          await page.locator('#model').fill('CLIO');
          await tap('corvenna-add-vehicle .foot .button')(page);
        },
      ],
      ['what to call it', tap('corvenna-payment-methods-list .foot .button')],
      [
        'made',
        async (page) => {
          await tap('corvenna-alias input')(page);
          await tap('corvenna-alias .foot .button')(page);
          await page.locator('corvenna-success .ring').waitFor();
        },
      ],
    ],
  },
  'a first card': {
    stored: signedIn('36925814G', 'llevant5'),
    steps: [
      ['what it offers', start('/quay-line/manage-card/info')],
      ['who gets it', tap('corvenna-info-card .foot .button')],
      ['typed', tap('corvenna-create-by-dni .button.text')],
      ['to be interrupted', tap('corvenna-add-data-modal header button')],
      [
        'scanned',
        async (page) => {
          await tap('corvenna-interruption-proccess .button')(page);
          await back(page);
          await tap('corvenna-interruption-proccess .button')(page);
          await tap('corvenna-add-data-modal footer .second')(page);
          await scanDocument(page, 'Marta (36925814G)');
        },
      ],
      ['what was read', tap('corvenna-create-by-dni .foot .button')],
      ['no resident', tap('corvenna-summary .foot .button')],
      [
        'a resident',
        async (page) => {
          await tap('corvenna-no-selected-resident header button')(page);
          await tap('corvenna-summary [type=checkbox]')(page);
        },
      ],
      ['proof of residence', tap('corvenna-summary .foot .button')],
      [
        'proved',
        async (page) => {
          await chooseFirst(page, 'app-residence-fields app-select');
          await chooseFirst(page, 'app-residence-fields app-field:nth-of-type(2) app-select');
          await tap('corvenna-bonus-resident [type=checkbox]')(page);
          await tap('corvenna-bonus-resident .foot .button')(page);
        },
      ],
      ['made', tap('corvenna-check-bonus .button')],
      ['one for others too', tap('corvenna-success .foot .button')],
    ],
  },
  'a card for a child': {
    stored: member,
    steps: [
      ['whose document', start('/quay-line/manage-card/new-card/children')],
      ['an adult', (page) => scanDocument(page, 'Who turns 18 today')],
      [
        'nothing to be read',
        async (page) => {
          await back(page);
          await scanDocument(page, 'A document without a number');
        },
      ],
      [
        'what was read',
        async (page) => {
          await back(page);
          await scanDocument(page, "A child's passport");
          await tap('corvenna-create-by-dni .foot .button')(page);
        },
      ],
      [
        'no proof with a passport',
        async (page) => {
          await tap('corvenna-summary [type=checkbox]')(page);
          await tap('corvenna-summary .foot .button')(page);
        },
      ],
      [
        'what pays for it',
        async (page) => {
          await back(page);
          await tap('corvenna-summary [type=checkbox]')(page);
          await tap('corvenna-summary .foot .button')(page);
          await tap('corvenna-no-selected-resident .button')(page);
        },
      ],
      [
        'its name',
        async (page) => {
          await tap('corvenna-payment-methods-list .foot .button')(page);
          await tap('corvenna-alias [type=radio]:not(:checked)')(page);
        },
      ],
      ['made', tap('corvenna-alias .foot .button')],
    ],
  },
  'what pays for cards': {
    stored: member,
    steps: [
      ['stored', (page) => page.goto('/quay-line/payment-methods/list')],
      ['to be deleted', tap('corvenna-payments-list .button.small')],
      [
        'none',
        async (page, world) => {
          world.quayline.methods.length = 0;
          await page.reload();
        },
      ],
      ['which kind', tap('corvenna-payments-list .button')],
      [
        'added',
        async (page) => {
          await tap('corvenna-select-payment-method .row')(page);
          await page.frameLocator('iframe').getByRole('button').first().click();
          await page.locator('corvenna-add-card .ring').waitFor();
        },
      ],
      [
        'refused',
        async (page) => {
          await tap('corvenna-add-card .button')(page);
          await tap('corvenna-payments-list a.button')(page);
          await tap('corvenna-select-payment-method .row')(page);
          await page.frameLocator('iframe').getByRole('button').last().click();
          await page.locator('corvenna-add-card .ring').waitFor();
        },
      ],
    ],
  },
};
