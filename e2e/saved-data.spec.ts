/*
 * Checks that what members keep in their profile is saved, shown again and offered where they
 * book: a favourite route, travel habits, companions and vehicles. The tests fill in dialogs, then
 * compare the page with `world.club.savedItems` and the member's record, which stand for what the
 * club has stored. Some change these items or add interruptions before a page is opened or a form
 * is saved, to start from unusual data or to lose an answer.
 */
import type { Page } from '@playwright/test';
import { asked, expect, test } from './app.ts';
import { signedIn } from './members.ts';
import { choose, pickDay, toCheckout } from './travellers.ts';

// The days in these tests depend on this one: the crossing at the checkout, on 17 May 2027, is a
// week ahead.
test.use({ today: new Date('2027-05-10T09:00:00Z') });

/**
 * A question can open above a form, and both are dialogs then. The last one is on top, so `press`
 * reaches the question first and the form again once that is closed.
 */
const dialog = (page: Page) => page.getByRole('dialog').last();
const press = (page: Page, name: string) =>
  dialog(page).getByRole('button', { name, exact: true }).click();

test.describe('a member who has kept nothing yet', () => {
  test.use({ stored: signedIn('41520964F', 'marina2') });

  test('chooses a favourite route, which the search offers at once', async ({ page }) => {
    await page.goto('/favorite-route');
    await page.getByRole('button', { name: 'Add favourite route' }).click();
    await page.getByLabel('Your favourite route').fill('alme');
    // Typed text isn't a choice yet: a route has to be picked from the list before it can be
    // saved.
    await expect(dialog(page).getByRole('button', { name: 'Save changes' })).toBeDisabled();
    await press(page, 'Almería Nador');
    await press(page, 'Save changes');
    await expect(page.locator('app-personal-data-route')).toContainText('Almería - Nador');

    await page.getByRole('button', { name: 'Back' }).click();
    await page.locator('app-next-trip .search button').first().click();
    await page.getByRole('button', { name: 'Almería Nador' }).click();
    // One tap on the favourite sets both ports, so the search goes straight on to the days.
    await expect(page).toHaveURL('/when-go');
  });

  test('tells how they like to travel @least-kind', async ({ page, world }) => {
    await page.goto('/favorite-route');
    await page.getByRole('button', { name: 'Complete details' }).click();
    await choose(page, '#language', 'Français');
    await choose(page, '#favAccommodation', 'Camarote');
    await choose(page, '#favFare', 'Flexible');
    await choose(page, '#travelReason', 'Vacaciones');
    await choose(page, '#withPets', 'Yes');
    // A copy, because the record itself may change with the save. It is compared at the end, where
    // `language` may be the one difference.
    const before = { ...world.members.list[1].record };

    // With `times: 1` the first save fails on the way and the second one passes, with the same
    // dialog still filled in.
    world.interruptions.push({ path: 'member-address', status: 500, times: 1 });
    await press(page, 'Save changes');
    await expect(page.getByText('An unexpected error has occurred.')).toBeVisible();
    await page.locator('app-error-modal button').first().click();
    await press(page, 'Save changes');

    const summary = page.locator('app-personal-data-travel');
    await expect(summary).toContainText(/by Vacaciones\s+and\s+with a pet/);
    // After a reload the summary can't come from what the page remembered. The `s` flag below lets
    // the dots match line breaks between the parts.
    await page.reload();
    await expect(summary).toContainText(/Français.*Camarote.*Flexible.*with a pet/s);
    await expect(summary.getByRole('button', { name: 'Complete details' })).toHaveCount(0);
    expect(world.members.list[1].record).toEqual({ ...before, language: 4 });
    // The first save was carried out but for the language.
    expect(world.club.savedItems.filter(({ form }) => form === 'Pet')).toHaveLength(1);
  });
});

test.describe('a member', () => {
  test.use({ stored: signedIn('12345678Z', 'velero1') });

  test('keeps companions, and the checkout knows them', async ({ page }) => {
    await page.goto('/travel-partners');
    await page.getByRole('button', { name: 'Add a companion' }).click();
    // Sent while empty, to make the form name what it lacks.
    await press(page, 'Add companion');
    await expect(dialog(page).getByText('Gender required')).toBeVisible();
    await page.locator('#sex-2').check();
    await page.locator('#name').fill('Ana');
    await page.locator('#last-name').fill('Roig');
    await choose(page, '#home', 'Spanish peninsula');
    // 12345678 leaves 14 when divided by 23, which stands for Z, so "a" is refused and "z"
    // accepted. The checkout later shows it in upper case.
    await page.locator('#document-id').fill('12345678a');
    await expect(dialog(page).getByText('Invalid ID')).toBeVisible();
    await page.locator('#document-id').fill('12345678z');
    await pickDay(page, '#birthDate', '07/03/1990');
    await pickDay(page, '#documentExpiration', '01/12/2030');
    await press(page, 'Add companion');
    const ana = page.locator('app-partner-data', { hasText: 'Ms. Ana' });
    await expect(ana).toContainText(/7 March 1990\s*Spanish peninsula/);

    await ana.getByRole('button', { name: 'Edit' }).click();
    // Changed but not saved when the removal is asked for and called off. The form underneath must
    // still hold the new name.
    await page.locator('#name').fill('Aina');
    await press(page, 'Remove companion');
    await press(page, 'Cancel');
    await expect(page.locator('#name')).toHaveValue('Aina');
    await press(page, 'Save changes');
    await expect(page.getByText('Ms. Aina')).toBeVisible();

    await toCheckout(page, 'BAR-PAL/ida/17052027/adultos/2');
    await page.getByRole('button', { name: 'Autocomplete with travel companions' }).click();
    await page.getByRole('button', { name: 'Aina Roig' }).click();
    await expect(page.locator('#document-id1')).toHaveValue('12345678Z');
    await expect(page.locator('#birthDate-1')).toHaveText('07/03/1990');

    await page.goto('/travel-partners');
    // `last` takes whatever is last at that moment, so the new companion has to be on the page
    // before it is used.
    await page.getByText('Ms. Aina').waitFor();
    await page.locator('app-partner-data').last().getByRole('button', { name: 'Edit' }).click();
    await press(page, 'Remove companion');
    await press(page, 'Yes I want to delete it');
    await expect(page.locator('app-partner-data')).toHaveCount(1);
  });

  test('can save a companion of the checkout again', async ({ page, world }) => {
    const [marc] = world.club.savedItems.filter(({ form }) => form === 'TravelCompanions');
    // Built from a companion already kept, with values that the form shows differently or not at
    // all: it leaves the expiry date of 1940 blank, and turns FR into France.
    const data = {
      ...marc.data,
      docexpiredate: '1940-01-01',
      resident: 'true',
      localty: '',
      nationality1: 'FR',
    };
    world.club.savedItems.push({ ...marc, id: 7999, data });
    await page.goto('/travel-partners');
    await page.locator('app-partner-data').last().getByRole('button', { name: 'Edit' }).click();
    await expect(page.locator('#documentExpiration')).toHaveText('');
    await expect(page.locator('#nationality')).toHaveText('France');
    await page.locator('#name').fill('Mark');
    await press(page, 'Save changes');
    // The dialog closes when the save is done. The next line reads `world` once, without trying
    // again, so it needs this wait.
    await expect(page.getByRole('dialog')).toHaveCount(0);
    // Apart from the first name, each value must come back as it was, even the date that the form
    // left blank.
    expect(world.club.savedItems.at(-1)?.data).toEqual({ ...data, firstname: 'Mark' });
  });

  test('keeps vehicles, and the search knows them', async ({ page, world }) => {
    await page.goto('/my-vehicles');
    await page.getByRole('button', { name: 'Add vehicle' }).click();
    await choose(page, '#type', 'Car or van');
    await page.locator('#brand').fill('ea');
    await press(page, 'SEAT');
    await page.locator('#model').fill('ib');
    await press(page, 'IBIZA');
    await page.locator('#registration').fill('AB');
    const save = dialog(page).getByRole('button', { name: 'Add new vehicle' });
    await expect(save).toBeDisabled();
    await page.locator('#registration').fill('4321BCD');

    // The vehicle is stored, but the app gets an error and can't know that. The form must stay
    // open with its entries for another attempt.
    const lostAnswer = { isCarriedOut: true, status: 504, times: 1 } as const;
    world.interruptions.push({ path: 'dataall', ...lostAnswer });
    await save.click();
    await page.locator('app-error-modal button').first().click();
    await expect(page.locator('#registration')).toHaveValue('4321BCD');
    await page.locator('#registration').fill('4321BCF');
    await save.dblclick();
    const cards = page.locator('app-vehicle-data-my-vehicles');
    await expect(cards).toHaveCount(5);
    await expect(cards.last()).toContainText(/Car height up to 1.9m.*SEAT IBIZA\s*4321BCF/s);
    // One request for the attempt whose answer was lost and one for the double click, so the
    // second click sent nothing.
    expect(asked(world, 'loyalty/user/member/dataall')).toHaveLength(2);

    await page.goto('/travel-with-vehicles');
    await expect(page.getByRole('radio', { name: 'SEAT IBIZA 4321BCF' })).toBeVisible();
  });

  test('corrects the plate of a moped, which stays one', async ({ page, world }) => {
    // The index is kept, because the edit is expected to change the item at its place in the list.
    const index = world.club.savedItems.findIndex(({ data }) => data['vehicle_type'] === 'M1');
    const moped = world.club.savedItems[index];
    // The page shows this type as "Scooter/moped" too. Saving a new plate must leave V1 as it is
    // and not turn it into M1.
    const data = { ...moped.data, vehicle_type: 'V1' };
    world.club.savedItems[index] = { ...moped, data };
    await page.goto('/my-vehicles');
    const card = page.locator('app-vehicle-data-my-vehicles', { hasText: 'Scooter/moped' });
    await card.getByRole('button', { name: 'Edit' }).click();
    await page.locator('#registration').fill('C1234BBB');
    await press(page, 'Save changes');
    await expect(card).toContainText('C1234BBB');
    expect(world.club.savedItems[index].data).toEqual({
      ...data,
      registration_number: 'C1234BBB',
    });
  });

  test('can ask again for what did not come', async ({ page, world }) => {
    world.interruptions.push({ path: 'members/data', status: 500, times: 1 });
    await page.goto('/travel-partners');
    await page.getByRole('button', { name: 'Try again' }).click();
    await expect(page.getByText('Mr. Marc')).toBeVisible();
  });
});
