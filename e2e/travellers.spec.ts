/*
 * Checks the forms for passengers, pets and vehicles between the extras and the payment, and what
 * the answers do to the price and the booking. A test usually gets to the checkout by a search
 * link, fills in the forms with shared helpers and reads the result off the page. Where the page
 * cannot tell, it looks into the sandbox's world: at the searches sent, the body of a reservation
 * or the booking stored. Several tests go back and choose again, to see which answers stay and
 * which must not.
 */
import type { Page } from '@playwright/test';
import { asked, expect, test } from './app.ts';
import { chooseSeat, chooseSeats, crossing, leg, modify, onwards, seat } from './crossings.ts';
import { signedIn } from './members.ts';
import { pressBack, pressHastily } from './phone.ts';
import { searchByLink, searches } from './search.ts';
import { pay } from './stored-booking.ts';
import {
  choose,
  fillContact,
  fillPassenger,
  leaveExtras,
  pickDay,
  savePassengers,
  toCheckout,
} from './travellers.ts';

// A Monday.
test.use({ today: new Date('2027-05-10T09:00:00Z') });

/** The page before has a total too, and is seen until it has moved away. */
const total = (page: Page) => page.locator('app-reservations #reservation-summary');
/**
 * An exact name is needed, since a role is otherwise matched by any part of its name.
 */
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

/**
 * Declares the travellers residents, then gives the first count of them a place and a document.
 * Forms are numbered from 0, so a count of 2 fills in #location0 and #location1. There must be at
 * least that many forms, and the residents' box must still be unticked, as the click would
 * otherwise clear it.
 */
async function liveInPalma(page: Page, count = 1): Promise<void> {
  await page.getByRole('checkbox', { name: /residents of the Balearic/ }).click();
  for (let index = 0; index < count; index++) {
    await choose(page, `#location${index}`, 'Palma');
    await choose(page, `#support-document${index}`, 'Senador o Diputado');
  }
}

/**
 * Goes from the checkout over the extras to the crossings. Each address is awaited before the next
 * press, so that the second press cannot fall on a page that is still leaving.
 */
async function backToCrossings(page: Page): Promise<void> {
  await pressBack(page);
  await expect(page).toHaveURL('/improve-experience');
  await pressBack(page);
  await expect(page).toHaveURL('/accommodations');
}

test('passengers, pet and vehicle are asked for one after the other', async ({ page }) => {
  // Two adults and a baby make three passenger forms, numbered 0 to 2. The pet and the vehicle add
  // a section each, which makes the payment number 4.
  const trip = 'adultos/2/babys/1/mascotasPequenas/1/vehicle/T1';
  await toCheckout(page, `BAR-PAL/ida/17052027/${trip}`);
  await expect(heading(page, '2 · Pet details')).toBeVisible();
  await expect(heading(page, '3 · Vehicle details')).toBeVisible();
  // The later sections show their headings from the start, but their fields are created only when
  // their turn comes.
  await expect(page.locator('#pet-type0, #vehicle-registration0')).toHaveCount(0);

  await page.locator('#save-continue').click();
  // Saving an empty form has to scroll up to the first mistake, not just mark it.
  await expect(page.getByText('Name required').first()).toBeInViewport();
  await expect(heading(page, 'Passenger 1')).toBeInViewport();

  await fillPassenger(page, 0);
  await fillPassenger(page, 1);
  // The same number as another passenger's, written with dots, a hyphen and a small letter. It
  // must still count as repeated.
  await fillPassenger(page, 2, { documentId: '12.345.678-z' });
  await fillContact(page);
  await expect(page.getByText('There are repeated Document Numbers')).toHaveCount(3);
  // No longer a repetition, but the letter is wrong: 12345678 divided by 23 leaves 14, which calls
  // for Z. That is reported on saving, and the focus goes to the field at fault.
  await page.locator('#document-id2').fill('12345678A');
  await expect(page.getByText('There are repeated Document Numbers')).toHaveCount(0);
  await page.locator('#save-continue').click();
  await expect(page.getByText('Invalid ID')).toBeInViewport();
  await expect(page.locator('#document-id2')).toBeFocused();
  // With this kind of document the wrong number no longer stands in the way of saving.
  await choose(page, '#document2', 'MINOR WITHOUT DNI');
  await choose(page, '#nationality1', 'France');
  await choose(page, '#document1', 'PASSPORT');
  await page.locator('#save-continue').click();
  await expect(page.getByText("Pau O'Neill Güell: Adult, France, PASSPORT")).toBeVisible();

  // This field did not exist until the passengers were saved. The vehicle below waits for the pet
  // in the same way.
  await choose(page, '#pet-type0', 'Dog');
  await page.locator('#name0').fill('Rex');
  await page.locator('#submit-pet').click();
  await expect(page.getByText('Rex: Dog')).toBeVisible();
  await page.locator('#vehicle-registration0').fill('1234 BCD');
  await page.locator('#save-vehicle').click();
  await expect(page.getByText('1234 BCD')).toBeVisible();
  await expect(page.getByRole('heading', { name: '4 · Payment details' })).toBeVisible();

  // Nothing is asked twice.
  await page.locator('#modify').click();
  await expect(page.locator('#nationality1')).toHaveText('France');
  // Typed but not saved, so the following lines show that even a draft survives leaving the
  // checkout and coming back.
  await page.locator('#name1').fill('Pol');
  await page.getByRole('button', { name: 'Back' }).click();
  await leaveExtras(page);
  await expect(page.locator('#name1')).toHaveValue('Pol');
  await expect(page.locator('#nationality1')).toHaveText('France');
  // One save leads straight to the payment: the pet and the vehicle count as done.
  await page.locator('#save-continue').click();
  await expect(page.getByRole('heading', { name: '4 · Payment details' })).toBeVisible();
});

test('travellers who are described stay for another day', async ({ page }) => {
  await toCheckout(page, 'DEN-IBZ/ida/17052027/adultos/2');
  await savePassengers(page, 2);
  await expect(heading(page, '2 · Payment details')).toBeVisible();
  // Two steps back pass the extras and reach the crossings, where the search can be edited.
  await pressBack(page);
  await pressBack(page);
  await page.getByRole('button', { name: 'Edit' }).click();
  await page.locator('#datesDescription').click();
  // Two days later than before. The new search needs a new seat, while the passengers must be
  // kept.
  await page.getByRole('button', { name: 'Wednesday 19 May' }).click();
  await page.locator('#search').click();
  await chooseSeat(page, leg(page, 'Outward'));
  await onwards(page).click();
  await leaveExtras(page);
  await expect(page.locator('#name0')).toHaveValue('Ana');
  // The second traveller is checked too, as keeping only the first would not do.
  await expect(page.locator('#document-id1')).toHaveValue('47250613B');
  await page.locator('#save-continue').click();
  await expect(heading(page, '2 · Payment details')).toBeVisible();
});

test('nine travellers get their forms on the way to the last one', async ({ page }) => {
  await chooseSeats(page, 'DEN-IBZ/ida/17052027/adultos/9');
  await page.locator('corvenna-improve-experience #next-extras').click();
  // Ticked before the country is chosen, so that the choice made for the first passenger passes to
  // the others.
  await page.locator('#same-nationality0').check();
  await choose(page, '#nationality0', 'France');
  const forms = page.locator('app-passenger-form');
  // Scrolling to the last form may bring up further ones, so one scroll is not enough. The round
  // is repeated until the save button shows. Its short timeout of 100 ms matters: with the usual
  // one, each round would wait for long before scrolling on.
  await expect(async () => {
    await forms.last().scrollIntoViewIfNeeded();
    await expect(page.locator('#save-continue')).toBeVisible({ timeout: 100 });
  }).toPass();
  await expect(forms).toHaveCount(9);
  // Index 8 is the ninth passenger, whose form comes last and must have the country as well.
  await expect(page.locator('#nationality8')).toHaveText('France');
});

test('a passport and its expiry are all that counts in Nador', async ({ page }) => {
  await toCheckout(page, 'ALM-NAD/ida/17052027/adultos/2');
  for (const index of [0, 1]) {
    await expect(page.locator(`#document${index}`)).toHaveText('Passport');
    // There is nothing to choose on this route, so the kind of document is given and locked.
    await expect(page.locator(`#document${index}`)).toBeDisabled();
  }
  await page.locator('#save-continue').click();
  const mistakes = page.getByText('Expiry date required');
  const warning = page.getByText('This passport expires before your last crossing.');
  await expect(mistakes).toHaveCount(2);
  // The day before the crossing on 17 May. The date is no longer missing, which leaves one mistake
  // for the other passenger, but it is too early and brings the warning.
  await pickDay(page, '#documentExpiration-0', '16/05/2027');
  await expect(mistakes).toHaveCount(1);
  await expect(warning).toBeVisible();
});

test('a hasty second tap on the way to the payment chooses nothing there', async ({ page }) => {
  await toCheckout(page, 'DEN-IBZ/ida/17052027');
  await fillPassenger(page, 0);
  await fillContact(page);
  const save = page.locator('#save-continue');
  await save.scrollIntoViewIfNeeded();
  // Where a link of the conditions comes to stand.
  await save.hover({ position: { x: 100, y: 10 } });
  const payment = heading(page, '2 · Payment details');
  // No element is named here: the presses fall where the pointer was left by the hover. The
  // callback tells when the payment has appeared.
  await pressHastily(page, () => payment.waitFor());
  // Neither a way to pay nor the conditions may have been ticked, and no payment frame may have
  // opened.
  await expect(page.locator('app-reservations input:checked')).toHaveCount(0);
  await expect(page.locator('iframe')).toHaveCount(0);

  // With the keyboard the focus must move to the heading of the section that opens, in both
  // directions. The button that was pressed goes away, and the focus would be lost with it.
  await page.locator('#modify').press('Enter');
  await expect(heading(page, '1 · Passenger details')).toBeFocused();
  await save.press('Enter');
  await expect(payment).toBeFocused();
});

test('people on foot to Formentera hardly tell who they are', async ({ page }) => {
  await searchByLink(page, 'IBZ-FOR/ida/17052027/adultos/2');
  await seat(leg(page, 'Outward'), '17:30').click();
  await onwards(page).click();
  for (const [index, name] of ['Ana', 'Pau'].entries()) {
    await page.locator(`#M${index}`).check();
    await page.locator(`#name${index}`).fill(name);
  }
  // Two names, one phone number and one email address: 2 + 1 + 1 = 4. No documents are asked for.
  await expect(page.locator('app-passenger-form').getByRole('textbox')).toHaveCount(4);
  // Typed key by key, as a person would. The +48 has to move to the prefix, and the spaces have to
  // go.
  await page.locator('#phone0').pressSequentially('+48 512 345 678');
  await expect(page.locator('#prefix0')).toHaveText('+48');
  await expect(page.locator('#phone0')).toHaveValue('512345678');
  await choose(page, '#prefix0', '+34 - Spain');
  // A number belongs to its prefix, so choosing another country empties it.
  await expect(page.locator('#phone0')).toHaveValue('');
  await fillContact(page);
  // Has no ending such as .com and is refused. The plus sign and the capitals are fine, as the
  // corrected address is shown with both.
  await page.locator('#email0').fill('Ana+Sea@Example');
  await expect(page.getByText('Email address incorrect')).toBeVisible();
  await page.locator('#email0').fill('Ana+Sea@Example.com');
  await page.locator('#save-continue').click();
  await expect(page.getByText('Ana: Adult, Ana+Sea@Example.com, +34 612345678')).toBeVisible();
  await expect(heading(page, '2 · Payment details')).toBeVisible();
});

test('residents have their trip priced anew, and prove where they live', async ({
  page,
  world,
}) => {
  await toCheckout(page, 'BAR-PAL/ida/17052027/adultos/2');
  const box = page.getByRole('checkbox', { name: /residents of the Balearic Islands/ });
  const points = page.locator('app-join-club .head');
  await expect(total(page)).toContainText('99,20');
  await expect(points).toContainText('get 99 points!');
  // Forgets the searches made so far, so that the counts below start with the click.
  world.requests.length = 0;
  await box.click();
  await expect(total(page)).toContainText('30,96');
  // Points are whole euros, with cents dropped: 99,20 gave 99 and 30,96 gives 30.
  await expect(points).toContainText('get 30 points!');
  // Comparing the whole list also proves that one click led to exactly one search.
  expect(searches(world).map(({ residencia }) => residencia)).toEqual(['R']);
  await expect(page.locator('#location0, #location1')).toHaveCount(2);
  await choose(page, '#location0', 'Palma');
  await choose(page, '#support-document0', 'Senador o Diputado');
  await expect(page.locator('#support-document0')).toHaveText('Senador o Diputado');

  // The click is meant to give up the discount, but the search for the new price fails. Box and
  // price must then both stay as they were, or the page would show one fare and sell another.
  world.interruptions.push({ path: 'planificacion', status: 500 });
  await box.click();
  // The click does not wait for the search. Two is the count since the list was emptied.
  await expect.poll(() => searches(world).length).toBe(2);
  // A notice of the failure may lie over the page.
  await expect(page.locator('#resident')).toBeChecked();
  await expect(total(page)).toContainText('30,96');
});

test('an authorised parking card makes a vehicle cheaper', async ({ page, world }) => {
  await toCheckout(page, 'PAL-IBZ/ida/18052027/adultos/1/vehicle/T1');
  await liveInPalma(page);
  // The parking card is offered to passengers who need assistance, so that is declared before they
  // are saved.
  await page.getByRole('checkbox', { name: /special assistance/ }).click();
  await choose(page, '#special-assistance-type0', 'Disabled wheelchair user');
  await page.locator('#affiliation-number0').fill('07/1234');
  await savePassengers(page);

  // A locator is looked up again at each use, so this one still works after the vehicle form has
  // been closed and reopened.
  const card = page.getByRole('checkbox', { name: /Authorized Parking Card/ });
  const before = await total(page).innerText();
  await card.click();
  await expect(total(page)).not.toContainText(before);
  // The discount for the card is asked for through the promotion code of a new search.
  expect(searches(world).at(-1)).toMatchObject({ promoCode: '#TEA' });
  await page.locator('#vehicle-registration0').fill('1234 BCD');
  await page.locator('#save-vehicle').click();
  await page.locator('#update-vehicle').click();
  await expect(card).toBeChecked();
  await card.click();
  // The old price has to return exactly. It is polled because it changes only when the new search
  // is answered.
  await expect.poll(() => total(page).innerText()).toBe(before);

  // A crossing that is chosen anew is priced with the card as well.
  await card.click();
  await page.locator('#save-vehicle').click();
  // Waits for the reduced price before the next line reads it, which would otherwise catch the old
  // one.
  await expect(total(page)).not.toContainText(before);
  const withCard = await total(page).innerText();
  await backToCrossings(page);
  await modify(page).first().click();
  await chooseSeat(page, leg(page, 'Outward'));
  await onwards(page).click();
  await page.locator('corvenna-improve-experience #next-extras').click();
  // The expected text was read with innerText, so the comparison must use it too. The default,
  // textContent, can differ in spaces and hidden text.
  await expect(total(page)).toHaveText(withCard, { useInnerText: true });
});

test('residents tell nothing more of a discount that they have given up', async ({
  page,
  world,
}) => {
  await toCheckout(page, 'BAR-PAL/ida/17052027/bonus/1');
  await liveInPalma(page);
  // Asked for because of the bonus in the link. The number serves as a trace to look for at the
  // end.
  await page.locator('#large-family0').fill('0712345');
  await savePassengers(page);

  await backToCrossings(page);
  await page.getByRole('button', { name: 'Edit' }).click();
  await page.getByRole('button', { name: /^Passengers and bonuses/ }).click();
  await page.locator('#bonus').click();
  await page.getByText('No rebate').click();
  await page.locator('#confirm').click();
  await page.locator('#search').click();
  await chooseSeat(page, leg(page, 'Outward'));
  await onwards(page).click();
  await page.locator('corvenna-improve-experience #next-extras').click();
  await pay(page);
  await expect(page).toHaveURL('/confirmation');
  // Forms keep their answers when a trip is changed, so this one could travel along unseen.
  // Turning the whole body into text finds it at whatever depth it might be.
  expect(JSON.stringify(asked(world, 'crearReserva')[0].body)).not.toContain('0712345');
});

test('a woman who chose a shared cabin for men reads of the one that she gets', async ({
  page,
  world,
}) => {
  await searchByLink(page, 'BAR-PAL/ida/17052027');
  const night = crossing(leg(page, 'Outward'), '22:30');
  await night.getByRole('button', { name: /^Cabin/ }).click();
  await page.getByRole('button', { name: 'I want this one' }).first().click();
  await onwards(page).click();
  await leaveExtras(page);
  // A function, because the summary is opened twice: before and after the passenger is known.
  const openTotal = () => total(page).click();
  const summary = page.getByRole('dialog', { name: 'Your booking' });
  await openTotal();
  await expect(summary).toContainText(/compartido hombres/i);
  await summary.getByRole('button', { name: 'Close' }).click();
  // Saving tells the passenger's sex, and the cabin in the summary has to follow it.
  await savePassengers(page);
  await openTotal();
  await expect(summary).toContainText(/compartido mujeres/i);
  await summary.getByRole('button', { name: 'Close' }).click();
  await pay(page);
  await expect(page).toHaveURL('/confirmation');
  await page.getByRole('group').filter({ hasText: 'Outward' }).getByRole('button').click();
  const details = page.getByRole('dialog', { name: /^Travel details.*Outward$/ });
  await expect(details).toContainText(/compartido mujeres/i);
  // The page could show the right words and still sell the wrong cabin, so the stored booking is
  // checked as well.
  expect(world.bookings.at(-1)?.trip.legs[0].ticket.accommodation).toBe('C4M');
});

test('a couple of residents gets no bed in a cabin for men afterwards', async ({ page }) => {
  await toCheckout(page, 'BAR-PAL/ida/17052027/adultos/2');
  // Both travellers need a place and a document here, or the form could not be saved.
  await liveInPalma(page, 2);
  await savePassengers(page, 2);

  await backToCrossings(page);
  await modify(page).first().click();
  const night = crossing(leg(page, 'Outward'), '22:30');
  await night.getByRole('button', { name: /^Cabin/ }).click();
  await page.getByRole('button', { name: 'I want this one' }).first().click();
  await onwards(page).click();
  await leaveExtras(page);
  // The passengers were accepted before this cabin was chosen. Saving them unchanged must check
  // them again, now against the shared cabin.
  await page.locator('#save-continue').click();
  await expect(page.getByText('Passengers of different sexes are not permitted')).toBeVisible();
});

test.describe('a member', () => {
  test.use({ stored: signedIn('12345678Z', 'velero1') });

  test('finds the first form filled in, and saved vehicles one tap away', async ({ page }) => {
    await toCheckout(page, 'DEN-IBZ/ida/17052027/adultos/1/vehicle/T1');
    await expect(page.locator('#name0')).toHaveValue('ANA');
    await expect(page.locator('#nationality0')).toHaveText('Spain');
    // Nothing has been typed: the details of the account must be enough to get past the first
    // form.
    await page.locator('#save-continue').click();
    await page.getByRole('button', { name: 'SEAT 1234ABC' }).click();
    await expect(page.locator('#vehicle-registration0')).toHaveValue('1234ABC');
  });
});

test.describe('in New York', () => {
  // At 22:00 UTC it is 18:00 on 1 June in New York, but already midnight in Spain, where 2 June
  // begins. An age worked out in the phone's own time zone could thus be a day off.
  test.use({ timezoneId: 'America/New_York', today: new Date('2025-06-01T22:00:00Z') });

  test('children are as old as in Spain', async ({ page }) => {
    await toCheckout(page, 'BAR-PAL/ida/10062025/adultos/1/menores/1');
    await page.locator('#birthDate-1').click();
    const choices = page.locator('.choices').getByRole('button');
    // Fourteen years, from 2024 down to 2024 - 13 = 2011.
    await expect(choices).toHaveText(Array.from({ length: 14 }, (_, index) => `${2024 - index}`));
    await choices.last().click();
    // The same locator now finds the months, then the days. Counting from 0, 5 is June, 10 is the
    // 11th, which is closed, and 11 is the 12th, which can be taken.
    await choices.nth(5).click();
    await expect(choices.nth(10)).toBeDisabled();
    await choices.nth(11).click();
    await expect(page.locator('#birthDate-1')).toHaveText('12/06/2011');
  });
});
