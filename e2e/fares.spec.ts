/*
 * Checks what a search turns into under different conditions: residence, promotion codes, a car on
 * board, and the details that a crossing opens. Tests begin with a link, either straight to the
 * results or to the form when a code has to be typed first. Where the request matters as much as
 * the page, the searches that the sandbox has recorded are read back from world, in the order in
 * which they were sent.
 */
import { expect, test } from './app.ts';
import { chooseSeat, leg } from './crossings.ts';
import { usedBefore } from './phone.ts';
import { enterPromotion, openSearch, searchByLink, searches } from './search.ts';

// A Monday: all crossings below sail on days that follow from it.
test.use({ today: new Date('2027-05-10T09:00:00Z') });

test('residents pay less for the crossings that they have chosen', async ({ page, world }) => {
  await searchByLink(page, 'MEL-MAL/ida/17052027/vuelta/21052027');
  await chooseSeat(page, leg(page, 'Outward'));
  await chooseSeat(page, leg(page, 'Return'));
  await expect(page.getByText('97,10 €')).toBeVisible();

  // The residence is chosen after both seats. Prices must fall from 97,10 € to 28,48 € while the
  // chosen days stay, so the new search may not throw the selection away.
  await page.getByRole('button', { name: 'Are you a resident?' }).click();
  await page.getByRole('radio', { name: 'Resident in Melilla' }).click();
  await expect(page.getByRole('button', { name: 'Resident in Melilla' })).toBeVisible();
  await expect(page.getByText('28,48 €')).toBeVisible();
  await expect(page.getByText('17 May', { exact: true })).toBeVisible();
  await expect(page.getByText('21 May', { exact: true })).toBeVisible();
  await expect(page.getByText('Subsidised public-interest shipping line.')).toBeVisible();

  await page.getByRole('button', { name: 'Edit' }).click();
  await page.locator('#search').last().click();
  await expect(page.getByRole('button', { name: 'Resident in Melilla' })).toBeVisible();
  // One search came from the link, one from choosing the residence and one from the edited form.
  // The last must still carry R, or editing would lose the discount.
  await expect
    .poll(() => searches(world).map(({ residencia }) => residencia))
    .toEqual(['P', 'R', 'R']);
});

test('a keyboard reaches every residence', async ({ page }) => {
  await searchByLink(page, 'IBZ-FOR/ida/17052027');
  await page.locator('#is-resident').click();
  const third = page.getByRole('radio').nth(2);
  // Starts from the first option, so two arrow presses end on the third. The arrows move the
  // focus, and Space makes the choice that closes the dialog.
  await page.getByRole('radio').first().focus();
  await page.keyboard.press('ArrowDown');
  await page.keyboard.press('ArrowDown');
  await expect(third).toBeFocused();
  await page.keyboard.press('Space');
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test.describe('in Catalan', () => {
  // The language comes after the spread, so it wins over one that usedBefore may hold.
  test.use({ stored: { ...usedBefore, lang: 'ca' } });

  test('the residences are those of the route, whatever its name', async ({ page }) => {
    await searchByLink(page, 'IBZ-FOR/ida/17052027');
    await page.locator('#is-resident').click();
    await expect(page.getByRole('radio')).toHaveCount(4);

    await searchByLink(page, 'VAL-MOS/ida/17052027');
    // Waits for the trip to be shown. Without this, the count of zero would also pass on a page
    // that has not loaded yet.
    await expect(page.locator('corvenna-booking-trip-summary').first()).toBeVisible();
    await expect(page.locator('#is-resident')).toHaveCount(0);
  });
});

test('a car needs leave to drive on Formentera, in summer only', async ({ page }) => {
  const notice = page.getByText('From 1 June to 30 September');
  // 5 July lies within the restricted months and 17 May outside, with the same route and vehicle,
  // so only the date can make the difference.
  await searchByLink(page, 'IBZ-FOR/ida/05072027/vehicle/T1');
  await expect(notice).toBeVisible();
  await searchByLink(page, 'IBZ-FOR/ida/17052027/vehicle/T1');
  // The seats have to be there first, as a notice is also hidden while the results are still
  // loading.
  await expect(page.getByRole('button', { name: /^Seat.*€/ }).first()).toBeVisible();
  await expect(notice).toBeHidden();
});

test.describe('a promotion code', () => {
  test('goes with the search once it is accepted', async ({ page, world }) => {
    await openSearch(page, 'DEN-IBZ/ida/17052027');
    await enterPromotion(page, 'verano');
    await expect(page.getByRole('button', { name: 'VERANO' })).toBeVisible();
    await expect(page.getByRole('button', { name: 'Clear' })).toBeVisible();
    await page.locator('#search').click();
    await expect(page.getByText('Offer available').first()).toBeVisible();
    // The code is typed in small letters and shown in capitals. The request carries it twice, once
    // as the identifier and once as the word itself.
    expect(searches(world)[0]).toMatchObject({
      promoCode: 'PRM01VERANO',
      promoCodeValue: 'VERANO',
    });
  });

  test('that is refused tells its conditions', async ({ page, world }) => {
    await openSearch(page, 'DEN-IBZ/ida/17052027');
    await enterPromotion(page, 'invierno');
    const notice = page.getByRole('dialog', { name: /does not meet the conditions/ });
    await expect(notice).toContainText('Mínimo dos adultos');
    // Going on without the code starts the search by itself, so the search button is not pressed
    // here. The very first search is already without a code, which shows that the refused one was
    // never sent along.
    await notice.getByRole('button', { name: 'Continue without code' }).click();
    await expect(page.getByRole('button', { name: /^Seat.*€/ }).first()).toBeVisible();
    expect(searches(world)[0]).toMatchObject({ promoCode: '', promoCodeValue: '' });
  });

  test('that finds nothing is left out, other discounts stay', async ({ page, world }) => {
    await openSearch(page, 'DEN-IBZ/ida/17052027/bonus/1');
    await enterPromotion(page, 'agotado');
    await page.locator('#search').click();
    await expect(page.getByText('Invalid promo code')).toBeVisible();
    await page.getByRole('button', { name: 'Continue without promo code' }).click();
    await expect(page.getByRole('button', { name: /^Seat.*€/ }).first()).toBeVisible();
    // Looks at the latest search, because an earlier one went out with the code and found nothing.
    // Only the promotion is emptied, and the bonus from the link has to stay.
    expect(searches(world).at(-1)).toMatchObject({ promoCode: '', bonus: '1' });
  });
});

test('a crossing tells of its fare, its stop and its ship', async ({ page, world }) => {
  await searchByLink(page, 'DEN-FOR/ida/17052027/vuelta/21052027');
  const out = page.locator('app-leg-crossings').first();
  await out.getByRole('button', { name: '1 stopover' }).click();
  const stop = page.getByRole('dialog', { name: 'Stopover details' });
  await expect(stop).toContainText('Wait 30 min');
  await expect(stop).toContainText('Same Boat');
  await stop.getByRole('button', { name: 'Close' }).click();

  const conditions = page.getByRole('dialog', { name: 'Conditions' });
  // The number is the position of the seat button on the page, and the name leg hides the imported
  // function inside this loop.
  for (const [leg, terms] of [
    [0, ['Return fare - Limited', 'Cancellation allowed', 'No refund on the day of travel']],
    [1, ['Return fare - Mini', 'Cancellation not allowed', 'Improve the conditions!']],
  ] as const) {
    await page.getByRole('button', { name: /^Seat/ }).nth(leg).click();
    await page.getByRole('button', { name: 'Conditions' }).first().click();
    for (const term of terms) await expect(conditions).toContainText(term);
    await conditions.getByRole('button', { name: 'Close' }).click();
    // What the first seat button opened has to be closed before the second can be pressed. After
    // the second leg it is left as it is.
    if (leg === 0) await page.getByRole('button', { name: 'Close' }).click();
  }

  const ship = page.getByRole('dialog', { name: 'SALINERA' });
  // The order matters: the first pass may load the ship's details, and the second cuts both
  // content sources and expects the same facts and picture again.
  for (const network of ['with', 'without']) {
    if (network === 'without') {
      for (const path of ['content', 'site']) {
        world.interruptions.push({ path, connection: 'lost' });
      }
    }
    await page.getByRole('button', { name: 'See ship' }).click();
    await expect(ship).toContainText('38 knots');
    await expect(ship).toContainText('Café and restaurant');
    // An image that has not loaded has a natural width of 0, so this proves more than that the
    // element exists.
    await expect(ship.locator('img').first()).not.toHaveJSProperty('naturalWidth', 0);
    await ship.getByRole('button', { name: 'Close' }).click();
  }
});
