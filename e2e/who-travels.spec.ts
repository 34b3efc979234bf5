/*
 * Checks what a search says about who and what travels: passengers, discounts, vehicles and pets.
 * The tests choose a trip, open a row of its résumé, choose in dialogs and confirm, then look at
 * the row or at the request sent. Requests gather in `world`, and the last one counts. It is
 * polled for, since `search` waits only for the new address and not for the request.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './app.ts';
import { signedIn } from './members.ts';
import { chooseRoute, chooseTrip, searches } from './search.ts';

/**
 * Takes a pattern, as a row's name changes with the choice: /Passengers/ finds it before, /3
 * Passenger/ after.
 */
const row = (page: Page, name: RegExp) =>
  page.locator('corvenna-trip-resume').getByRole('button', { name });
/**
 * The last one, as several may be in the document at once and Playwright refuses to click where
 * more than one matches.
 */
const confirm = (page: Page) => page.getByRole('button', { name: 'Confirm' }).last();
const more = (page: Page, name: string) => page.getByRole('button', { name: `More: ${name}` });
const fewer = (page: Page, name: string) => page.getByRole('button', { name: `Fewer: ${name}` });
const choose = (page: Page, name: string) =>
  page.getByRole('radio', { name, exact: true }).last().click();

async function search(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Search', exact: true }).click();
  await expect(page).toHaveURL('/accommodations');
}

test('passengers are counted, and vehicles by them', async ({ page }) => {
  await chooseTrip(page, 'Ibiza', 'Formentera');
  await row(page, /Passengers/).click();
  // One adult is there from the start. With 16 more and a child that makes 18, and then no kind
  // can grow, not even infants.
  for (let count = 1; count < 17; count++) await more(page, 'Adults').click();
  await more(page, 'Children').click();
  for (const name of ['Adults', 'Children', 'Infants']) {
    await expect(more(page, name)).toBeDisabled();
  }
  // Takes away all 17 adults. Nobody touches the child, yet it is expected to be gone too: the
  // counts end at zero for each kind.
  for (let count = 17; count > 0; count--) await fewer(page, 'Adults').click();
  await expect(page.getByRole('status')).toHaveText(['0', '0', '0']);
  await expect(confirm(page)).toBeDisabled();
  await more(page, 'Adults').click();
  await more(page, 'Adults').click();
  await more(page, 'Children').click();
  await confirm(page).click();
  await expect(row(page, /3 Passenger/)).toBeVisible();

  await row(page, /vehicle/).click();
  // The most for the two adults and the child confirmed above. The quantity starts at one for each
  // kind, so three bicycles take two taps and two motorcycles a single one.
  for (const [kind, most] of [
    ['Bicycle', 3],
    ['Motorcycle', 2],
  ] as const) {
    await choose(page, kind);
    for (let count = 1; count < most; count++) await more(page, 'Quantity').click();
    await expect(page.getByRole('dialog').getByRole('status')).toHaveText(String(most));
    await expect(more(page, 'Quantity')).toBeDisabled();
    await confirm(page).click();
  }
  // The confirmation in the loop is for the kind and its quantity. This one takes the vehicle over
  // into the trip, whose row shows it next.
  await confirm(page).click();
  await expect(row(page, /2 Motorcycle/)).toBeVisible();
});

test('a discount is chosen at once, and kept by another tap on it', async ({ page, world }) => {
  await chooseTrip(page, 'Denia', 'Ibiza');
  await row(page, /Passengers/).click();
  await page.getByRole('button', { name: 'Do you have any discounts?' }).click();
  await choose(page, 'Over 60 years of age');
  // The discount was taken without confirming, so its name is now on the button that opens the
  // choice again.
  await page.getByRole('button', { name: 'Over 60 years of age' }).click();
  await expect(page.getByRole('radio', { checked: true })).toHaveCount(1);
  // A second tap on the chosen one closes the dialog without clearing it, which the `bonusCode` of
  // the search proves.
  await choose(page, 'Over 60 years of age');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.getByRole('button', { name: 'Back' }).click();
  await search(page);
  await expect.poll(() => searches(world).at(-1)).toMatchObject({ bonusCode: 'J' });
});

test('a car keeps all that was said about it from search to search', async ({ page, world }) => {
  await chooseTrip(page, 'Denia', 'Ibiza');
  await row(page, /vehicle/).click();
  await choose(page, 'Car or van');
  await page.getByLabel('Make').fill('sea');
  await page.getByRole('button', { name: 'SEAT' }).click();
  await page.getByLabel('model').fill('ibi');
  await page.getByRole('button', { name: 'IBIZA' }).click();
  await page.getByRole('switch', { name: /luggage/ }).click();
  // Luggage on the roof or not, the switch asks for a height, and there is no confirming until one
  // is chosen.
  await expect(confirm(page)).toBeDisabled();
  await choose(page, 'Between 1.9 and 2.8 metres tall');
  await page.getByRole('switch', { name: /trailer/ }).click();
  await choose(page, 'Between 2.5-7m long and < 2m high');
  await confirm(page).click();
  await confirm(page).click();
  await expect(row(page, /1 Car\(s\) or van\(s\)/)).toBeVisible();
  await search(page);
  // Waits for the request first, because the next line reads it just once, to compare it with the
  // second search.
  await expect.poll(() => searches(world).at(-1)).toBeDefined();
  const asked = searches(world).at(-1);
  expect(asked).toMatchObject({ vehiculo: 'T2', numVehiculos: 1, remolque: 'R3' });

  await page.getByRole('button', { name: 'Edit' }).click();
  await row(page, /Car/).click();
  await confirm(page).click();
  // Without this, the poll below could meet the first request, which equals itself, and pass
  // before the second search was sent.
  world.requests.length = 0;
  await search(page);
  await expect.poll(() => searches(world).at(-1)).toEqual(asked);
});

test('an electric car stays behind where it has no fare', async ({ page, world }) => {
  await chooseTrip(page, 'Ibiza', 'Formentera');
  await row(page, /vehicle/).click();
  await choose(page, 'Electric cars and vans');
  await page.getByRole('button', { name: 'Understood' }).click();
  await expect(page.getByRole('dialog', { name: 'Electric cars and vans' })).toBeVisible();
  await confirm(page).click();
  await confirm(page).click();
  // The row that bears the route's name opens the choice of another one, while the car is still
  // part of the trip.
  await row(page, /Ibiza - Formentera/).click();
  await chooseRoute(page, 'Barcelona', 'Palma');
  await expect(row(page, /Add vehicle/)).toBeVisible();
  await search(page);
  await expect.poll(() => searches(world).at(-1)).toMatchObject({ vehiculo: '', numVehiculos: 0 });
});

test('two pets are the most, and none sails from Motril to Melilla', async ({ page, world }) => {
  await chooseTrip(page, 'Denia', 'Ibiza');
  await row(page, /pet/).click();
  await page.getByRole('button', { name: 'Add: Small pet' }).click();
  await page.getByRole('button', { name: 'Add: Large pet' }).click();
  // One of each kind is enough to block both, so the limit of two holds for small and large pets
  // together.
  await expect(more(page, 'Small pet')).toBeDisabled();
  await expect(more(page, 'Large pet')).toBeDisabled();
  await confirm(page).click();
  await expect(row(page, /2 Pet/)).toBeVisible();
  await search(page);
  await expect
    .poll(() => searches(world).at(-1))
    .toMatchObject({ mascotasPequenas: '1', mascotasGrandes: '1' });

  await chooseTrip(page, 'Motril', 'Melilla');
  // Has to come before the check for pets: a count of zero would also be met while the résumé
  // isn't there yet.
  await expect(row(page, /vehicle/)).toBeVisible();
  await expect(row(page, /pet/i)).toHaveCount(0);
});

test('the partner operator takes ten people, and vehicles by their length', async ({
  page,
  world,
}) => {
  await chooseTrip(page, 'Huelva', 'Gran Canaria');
  await row(page, /Passengers/).click();
  // Nine young people join the adult who is there from the start, which makes ten. So adults can't
  // be added either.
  for (let count = 1; count < 10; count++) await more(page, 'Young people').click();
  await expect(more(page, 'Adults')).toBeDisabled();
  await confirm(page).click();
  await row(page, /vehicle/).click();
  await choose(page, 'Large Vehicle');
  // A length of 3 is refused and 4.5 is taken. The request holds a hundred times the number typed
  // in: 4.5 becomes '450'.
  await page.getByLabel('Total length').fill('3');
  await expect(confirm(page)).toBeDisabled();
  await page.getByLabel('Total length').fill('4.5');
  await confirm(page).click();
  await confirm(page).click();
  await search(page);
  await expect
    .poll(() => searches(world).at(-1))
    .toMatchObject({
      adultos: '1',
      jovenes: '9',
      vehiculo: 'X1',
      longitudVehiculo: '450',
    });
});

test.describe('a member', () => {
  test.use({ stored: signedIn('12345678Z', 'velero1') });

  test('takes a saved vehicle, once that is confirmed', async ({ page, world }) => {
    await chooseTrip(page, 'Denia', 'Ibiza');
    await row(page, /vehicle/).click();
    await expect(page.getByRole('tab', { name: 'Another vehicle' })).toBeVisible();
    // A locator looks its element up at each use, so this one still serves after the page was left
    // and opened again.
    const saved = page.getByRole('radio', { name: 'SEAT IBIZA 1234ABC' });
    await saved.click();
    await confirm(page).click();
    await expect(saved).toBeChecked();
    // Leaves after the first of two confirmations. The trip therefore still offers to add a
    // vehicle, and "No vehicle" is checked on return.
    await page.getByRole('button', { name: 'Back' }).click();
    await row(page, /Add vehicle/).click();
    await expect(page.getByRole('radio', { name: 'No vehicle' })).toBeChecked();

    await page.getByText('Another vehicle').click();
    await choose(page, 'Bicycle');
    await confirm(page).click();
    await page.getByText('Saved Vehicles').click();
    // The bicycle confirmed under the other tab doesn't count here: among the saved vehicles one
    // has to be chosen first.
    await expect(confirm(page)).toBeDisabled();

    await saved.click();
    // Confirms the saved vehicle, then the whole choice. Only now does the search carry its model
    // and its `dataId`.
    await confirm(page).click();
    await confirm(page).click();
    await search(page);
    await expect
      .poll(() => searches(world).at(-1))
      .toMatchObject({
        vehiculo: 'T1',
        modelo: 'IBIZA',
        dataId: '7002',
      });
  });
});
