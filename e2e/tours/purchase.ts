/*
 * Leads from a search to a paid booking in five tours, each of which starts on its own. The first
 * fills in the search form by hand; the others mostly enter by a link whose criteria name ports,
 * days, people, pets and vehicles. Within a tour a step needs the page or dialog that the last one
 * left open, which is why many begin by going back. Delays, failures and a changed price are put
 * into the shared world right before the action that meets them.
 */
import type { Page } from '@playwright/test';
import { openLink, pressBack } from '../phone.ts';
import { openSearch, searchByLink } from '../search.ts';
import { savePassengers } from '../travellers.ts';
import { back, backAndTap, guest, member, pay, search, tap, type Tours } from './tour.ts';

/**
 * Prices that cannot be chosen are disabled. As tap takes the first match, this finds the first
 * seat still to be had.
 */
const seat = 'app-booking-card-type-price button:enabled';

/** One way with the first seat, and nothing better. */
async function chooseSeat(page: Page, criteria: string): Promise<void> {
  await searchByLink(page, criteria);
  await tap(seat)(page);
  // Opens the offer of better seats. The last text button in it declines, so the seat tapped above
  // stays.
  await tap('app-booking-item-card .choice > .button')(page);
  await page.locator('app-select-cabin-seat-2 .button.text').last().click();
}

/** From a search to a booking. */
export const purchase: Tours = {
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
          // Closes the list of trip kinds, which would otherwise cover the button for the
          // promotion.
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
          // Two layers have to go: back closes the discounts, and the confirm button closes the
          // travellers. Only then can the pets be reached.
          await back(page);
          await tap('#confirm')(page);
          await tap('#petsDescription')(page);
          await tap('corvenna-pets button')(page);
        },
      ],
      [
        'vehicles',
        async (page) => {
          // More than one element may carry this id while dialogs come and go. The last in the
          // document is meant, where tap would take the first.
          await page.locator('#confirm').last().click();
          await tap('#vehiclesDescription')(page);
        },
      ],
      [
        'car',
        async (page) => {
          // The kinds of vehicle are found by place: the last segment, then the first button in
          // the last group of cards. The caravan further down is the third button of that same
          // group.
          await page.locator('ion-segment-button').last().click();
          await page.locator('app-vehicle-cards').last().locator('button').first().click();
        },
      ],
      [
        'makes',
        async (page) => {
          await page.locator('#toggle-baggage').click();
          // Part of a name is typed and nothing is picked, so the step ends with the makes on
          // show. The next one leaves them by going back.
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
          // Confirms the vehicles and returns to the search form, where the dates can be tapped.
          await page.locator('app-travel-with-vehicles footer button').click();
          // Has to be in place before the tap, since opening the dates is what asks for them.
          // Going back afterwards uncovers the form with the failure behind it.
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
          // Holds up one answer for eight seconds, so that the waiting can be seen. With times at
          // 1 the delay is used up here, and the next step gets the same search answered at once.
          world.interruptions.push({ path: 'planificacion', delay: 8000, times: 1 });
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
          // Declines the better seat. The wait makes sure that the choice has arrived on the page,
          // because the next step looks for a cabin there.
          await page.locator('app-select-cabin-seat-2 .button.text').last().click();
          await page.locator('corvenna-hour-price-selected').waitFor();
        },
      ],
      ['cabins', tap('[id^=normal][id$=corvenna-bed]')],
      ['abandon', backAndTap('corvenna-accommodations app-header button')],
    ],
  },
  'special crossings': {
    stored: guest,
    steps: [
      ['week', search('BAR-MAH/ida/19052027/vuelta/26052027/adultos/1')],
      [
        'cabin for a group',
        async (page) => {
          // Four adults travel together, and the tap opens what the first available price stands
          // for.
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
          // Only opens the form with these criteria. The kind of trip has to be changed before the
          // search is run, which the last line of this step does.
          await openSearch(page, 'DEN-IBZ/ida/17052027');
          await tap('app-trip-type-select ion-select')(page);
          await tap('#vuelta-abierta')(page);
          await tap('#datesDescription')(page);
          // One day is enough, as the return stays open. The plain return in the first tour needs
          // two taps, on the tenth and the thirteenth button.
          await page.locator('app-calendar-month button').nth(9).click();
          await page.locator('#search').last().click();
        },
      ],
      ['about open returns', tap('app-back-open-message button')],
      ['nothing found', search('VAL-MOS/ida/17052027')],
      [
        'failed',
        async (page, world) => {
          // No number of times is given, unlike for the delay above. As this is the last step, no
          // later search of the tour can run into it.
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
          // The tap returns before the extras are there, and the next step needs them.
          await page.locator('corvenna-extra-block').first().waitFor();
        },
      ],
      ['total', tap('corvenna-improve-experience #reservation-summary')],
      ['parking', backAndTap('corvenna-parking .button')],
      ['meals', backAndTap('corvenna-recommendations .button')],
      [
        'packs',
        async (page) => {
          // The dialog with the meals has to be closed before the link opens the packs over the
          // same page.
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
          // The pet and the vehicle in the criteria are what later brings up their two forms.
          // Without them the checkout would go from the passengers straight to the payment.
          await chooseSeat(page, 'DEN-IBZ/ida/17052027/vehicle/T1/mascotasPequenas/1');
          await tap('#next-extras')(page);
          await page.locator('corvenna-extra-block').first().waitFor();
          // The page of the crossings has a button with this id too, tapped two lines above. The
          // last one belongs to the extras.
          await page.locator('#next-extras').last().click();
        },
      ],
      ['joining the club with it', tap('#join-club')],
      [
        'missing details',
        async (page) => {
          // The second tap takes back the wish to join, so that saving the empty form shows just
          // what is missing for the purchase.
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
          // The form of the pet appears only once the passengers are saved.
          await savePassengers(page);
          await tap('#pet-type0')(page);
        },
      ],
      [
        'vehicle',
        async (page) => {
          // The list of kinds was left open by the step before. The first one is taken, and saving
          // the pet brings up the vehicle, which the wait confirms.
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
          // Must be set before paying, because the dialog about the new price comes up in answer
          // to that. The invoice dialog is closed first, as it lies over the payment.
          world.switches.priceDifference = 3;
          await backAndTap('#isInvoice')(page);
          await pay(page);
          await page.locator('corvenna-change-final-price-modal').waitFor();
        },
      ],
      [
        'confirmation',
        async (page) => {
          // Agreeing to the new price lets the payment go on. It is completed by the first button
          // inside a frame, which needs a frame locator, and the price on the confirmation shows
          // that it went through.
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
};
