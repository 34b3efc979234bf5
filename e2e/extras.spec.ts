/*
 * Drives the optional parts of a booking in a browser, from insurance and meals to parking and
 * pets, and the sheet that explains the total. Where a price matters, a test reads the total in
 * cents first, makes its choice, and then polls until the total has moved by the expected amount,
 * so fares themselves are seldom fixed here. The imported crossing helpers bring the page as far
 * as the extras, and the small locators below then work on whatever page is open. A total read too
 * early spoils every comparison after it, so it is taken once the starting state has settled.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './app.ts';
import { chooseSeat, chooseSeats, leg, onwards, seat, total } from './crossings.ts';
import { pressBack, pressHastily } from './phone.ts';
import { searchByLink } from './search.ts';

// A Monday.
test.use({ today: new Date('2027-05-10T09:00:00Z') });

/** Of the page on screen, in cents: sums of euros don't add up exactly. */
async function cents(page: Page): Promise<number> {
  // The page before is seen until it has moved away.
  await expect(total(page)).toHaveCount(1);
  // The pattern takes digits and a decimal comma before the euro sign, and \s also matches a
  // no-break space. "66,00 €" gives "66,00", then 66, then 6600 cents.
  const [, amount] = /([\d,]+)\s€/.exec(await total(page).innerText())!;
  return Math.round(Number(amount.replace(',', '.')) * 100);
}
/**
 * Polls because the total follows a click with some delay. Callers may pass a product with a
 * fraction of a cent, so the expected value is rounded just as the amount on the page is.
 */
const showsCents = (page: Page, expected: number) =>
  expect.poll(() => cents(page)).toBe(Math.round(expected));
/**
 * The locator is evaluated anew at each use, so it can be kept while its block disappears and
 * comes back. A heading matches by part of its text, so the beginning of a long heading is enough.
 */
const block = (page: Page, heading: string) =>
  page
    .locator('corvenna-extra-block')
    .filter({ has: page.getByRole('heading', { name: heading }) });
const save = (page: Page) => page.getByRole('button', { name: 'Save and continue' });

test('an insurance waits for its conditions, and gives way to a fare that can be changed', async ({
  page,
}) => {
  await chooseSeats(page, 'BAR-PAL/ida/17052027');
  const before = await cents(page);
  const insurance = block(page, 'Add your cancellation insurance');
  await insurance.getByRole('radio', { name: /^Cancellation insurance/ }).click();
  // The insurance costs 3.87 percent of the booking: a total of 10000 cents would become 10387.
  await showsCents(page, before * 1.0387);
  // Choosing the insurance is not enough to go on. The conditions have to be ticked as well, and
  // until then the price is already shown but saving is blocked.
  await expect(save(page)).toBeDisabled();
  await insurance.getByRole('checkbox').click();
  await expect(save(page)).toBeEnabled();

  const fares = block(page, 'Cancel your booking without penalty');
  // Takes the first amount with a plus sign after "Full Fare", so the test follows the surplus
  // shown on the page and needs no fixed price.
  const [, surplus] = /Full Fare[^+]*\+([\d,]+)/.exec(await fares.innerText())!;
  await fares.getByRole('button', { name: /^Add.*Full Fare/ }).click();
  await expect(insurance).toHaveCount(0);
  // Counts from the total before the insurance: the fare takes its place, so the 3.87 percent must
  // be gone and only the surplus added.
  await showsCents(page, before + Number(surplus.replace(',', '.')) * 100);

  await fares.getByRole('button', { name: /^Delete.*Full Fare/ }).click();
  // Removing the fare brings the block back with the traveller marked as insured elsewhere. The
  // earlier insurance is not restored, so the total is the first one again and saving needs no
  // tick.
  await expect(insurance.getByRole('radio', { name: /already insured/ })).toBeChecked();
  await showsCents(page, before);
  await save(page).click();
  await expect(page).toHaveURL('/finalize-reservation');
});

test('a meal is added to both legs, for each traveller at most', async ({ page }) => {
  await chooseSeats(page, 'BAR-PAL/ida/17052027/vuelta/21052027/adultos/3');
  const before = await cents(page);
  await page.getByRole('button', { name: 'Find out more' }).click();
  const meal = page.locator('.swiper-slide').filter({ hasText: 'Sandwich combo' });
  await expect(meal.locator('s')).toHaveText(/10,00\s€/);
  await meal.getByRole('button', { name: /^Add/ }).click();
  // One press adds a meal on both legs, at 900 cents each instead of the 10,00 € struck out: 2 x
  // 900 = 1800.
  await showsCents(page, before + 1800);

  const more = meal.getByRole('button', { name: 'More: Outward journey' });
  await expect(meal.getByRole('button', { name: 'More: Return journey' })).toBeInViewport();
  // Two more presses bring the outward journey from one meal to three, one for each of the three
  // adults, and the button stops there. The return stays at one, so four meals cost 4 x 900 =
  // 3600.
  await more.click();
  await more.click();
  await expect(more).toBeDisabled();
  await showsCents(page, before + 3600);
  await meal.getByRole('button', { name: /^Delete/ }).click();
  await showsCents(page, before);
});

test('a car is parked for the days of the trip', async ({ page }) => {
  await chooseSeats(page, 'DEN-IBZ/ida/01082027/vuelta/08082027');
  const before = await cents(page);
  const parking = block(page, 'Leave your car in Dénia');
  const sheet = page.locator('ion-modal').filter({ hasText: 'Add parking to your booking' });
  const confirm = sheet.getByRole('button', { name: 'Confirm and add parking' });

  await parking.getByRole('button', { name: /^Add parking/ }).click();
  await sheet.getByLabel('Registration number').fill('1234 BCD');
  // From 1 to 8 August counts as 7 days, the difference between the dates and not the number of
  // dates touched.
  await expect(sheet.getByRole('status')).toHaveText('7');
  // It makes room for the keyboard, and is swiped away from there.
  const height = (modal: Element) =>
    (modal as Element & { getCurrentBreakpoint(): Promise<number> }).getCurrentBreakpoint();
  await expect.poll(() => sheet.evaluate(height)).toBe(1);
  // Drags the sheet down by its heading. The movement is split into steps so that the gesture sees
  // the pointer travel, and it ends one pixel above the lower edge to stay inside the page.
  await sheet.getByRole('heading').hover();
  await page.mouse.down();
  await page.mouse.move(180, page.viewportSize()!.height - 1, { steps: 8 });
  await page.mouse.up();
  await expect(sheet).toBeHidden();
  await showsCents(page, before);

  // The sheet is confirmed without typing again: the registration number must have outlived the
  // swipe, although the swipe itself added nothing to the total. The 7 days cost 1000 cents each.
  await parking.getByRole('button', { name: /^Add parking/ }).click();
  await confirm.click();
  await expect(parking).toContainText('1234 BCD, 7 Days');
  await showsCents(page, before + 7000);
});

test('searched pets have their kennels, whatever page the traveller comes from @least-kind', async ({
  page,
  world,
}) => {
  // Fails the requests for extras on the way, so the page opens without knowing what it can offer
  // for the pets.
  await page.route('**/serviciosAdicionales?*', (route) => route.abort());
  await chooseSeats(
    page,
    'DEN-IBZ/ida/17052027/vuelta/21052027/mascotasPequenas/1/mascotasGrandes/1',
  );
  const waiting = page.getByText('Your pets can only be booked once');
  await expect(waiting).toBeVisible();
  // Listens before the click, because a request sent at once would otherwise be missed.
  const askedAgain = page.waitForRequest('**/serviciosAdicionales?*');
  await save(page).click();
  // Until it has failed as well.
  await (await askedAgain).response();
  await expect(waiting).toBeVisible();
  await page.unroute('**/serviciosAdicionales?*');
  // Holds back the booking of the kennels by half a second, long enough to see that saving is
  // blocked meanwhile.
  world.interruptions.push({ path: 'serviciosAdicionales', method: 'POST', delay: 500 });
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(save(page)).toBeDisabled();
  const pets = block(page, "Select your pet's accommodation");
  const kennels = pets.locator('corvenna-extra-card').filter({ hasText: 'calm space' });
  const isAsSearched = async () => {
    // One small and one large pet on two legs make four counts of one. This also waits for the
    // cards, which the loop below needs because all() takes the buttons present at that moment
    // without waiting.
    await expect(kennels.getByRole('status')).toHaveText(Array(4).fill(/1/));
    for (const more of await kennels.getByRole('button', { name: /^More/ }).all()) {
      await expect(more).toBeDisabled();
    }
  };
  await isAsSearched();
  const before = await cents(page);

  // Going back and forward again must neither drop the kennels nor add them a second time, so
  // counts and total are compared once more.
  await pressBack(page);
  await expect(page).toHaveURL('/accommodations');
  await onwards(page).click();
  await isAsSearched();
  await showsCents(page, before);
});

test('a large dog moves from its kennel to a cabin, and gets no seat', async ({ page }) => {
  await chooseSeats(page, 'BAR-PAL/ida/17052027/mascotasGrandes/1');
  const pets = block(page, "Select your pet's accommodation");
  const add = (place: string) => pets.getByRole('button', { name: `More: ${place}` }).click();
  const question = page.getByRole('dialog', { name: 'Who is this place for?' });
  const answer = (pet: string) => question.getByRole('button', { name: pet });
  const before = await cents(page);
  await add('Inside cabin with pet');
  await answer('For the same pet').click();
  // The kennel is already part of the first total. Moving the same pet takes off its 1800 cents
  // and adds 4500 for the cabin.
  await showsCents(page, before - 1800 + 4500);
  await add('Pet friendly seat');
  await expect(question).toContainText('Large pets are not allowed in a seat.');
  // A large pet may not travel in a seat, so only the answer for another pet is left. That adds
  // 1500 and keeps the cabin, which makes 4200 more than at first.
  await expect(answer('For the same pet')).toHaveCount(0);
  await answer('For another pet').click();
  await showsCents(page, before - 1800 + 4500 + 1500);
});

test('a hasty second tap on the way to the extras skips none', async ({ page }) => {
  await searchByLink(page, 'DEN-IBZ/ida/17052027');
  await chooseSeat(page, leg(page, 'Outward'));
  // pressHastily is given no button, so the pointer has to rest on the right one beforehand.
  await onwards(page).hover();
  await pressHastily(page, () => page.waitForURL('/improve-experience'));
  await expect(page.getByRole('heading', { name: 'Cancel your booking' })).toBeVisible();
  await expect(page).toHaveURL('/improve-experience');
});

test('a crossing without extras leads straight to the checkout', async ({ page }) => {
  await searchByLink(page, 'IBZ-FOR/ida/17052027');
  await seat(leg(page, 'Outward'), '17:30').click();
  await onwards(page).click();
  await expect(page).toHaveURL('/finalize-reservation');
  // Called for its own checks: it fails unless the page shows exactly one total with an amount in
  // it.
  await cents(page);
  await pressBack(page);
  // Back must lead to the seats, not to the extras page that was passed over on the way here.
  await expect(page).toHaveURL('/accommodations');
});

test('the total opens to what it is made of', async ({ page }) => {
  const sheet = page.getByRole('dialog', { name: 'Your booking' });
  const open = () => total(page).click();
  const close = () => sheet.getByRole('button', { name: 'Close' }).click();
  await searchByLink(page, 'DEN-IBZ/ida/17052027/vuelta/21052027/adultos/2');
  await seat(leg(page, 'Outward'), '').first().waitFor();
  await open();
  await expect(sheet).toContainText('Your booking is empty');
  await close();

  await chooseSeat(page, leg(page, 'Outward'));
  await open();
  await expect(sheet).toContainText('Select the return trip to continue.');
  await close();

  await chooseSeat(page, leg(page, 'Return'));
  const before = await cents(page);
  await open();
  await sheet.getByRole('button', { name: /^Total one way price/ }).click();
  await expect(sheet).toContainText(/Adults , Mini Fare\s*2 x 66,00\s€/);
  // With the m flag, ^ and $ hold for each line, so only lines that consist of an amount count. "2
  // x 66,00 €" is left out, and its sum is not counted twice.
  const amounts = [...(await sheet.innerText()).matchAll(/^([\d,]+)\s€$/gm)].map(([, amount]) =>
    Math.round(Number(amount.replace(',', '.')) * 100),
  );
  // Both legs, the issuing fee, and their sum.
  expect(amounts).toHaveLength(4);
  expect(amounts[0] + amounts[1] + amounts[2]).toBe(amounts[3]);
  expect(amounts[3]).toBe(before);
  await close();
  await showsCents(page, before);
});
