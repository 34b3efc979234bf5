/*
 * Plays out what happens when two phones change the same thing in the sandbox, in a browser
 * against its `world`. A second phone comes from `otherPhone`, signed in as the payer Ana again or
 * as her guest Marta. The tests depend on order: one phone opens a form and leaves it unsaved, the
 * other finishes its own change, and then the first one saves what it holds. What counts is the
 * record left in `world`, compared with what it was before, and after that what both screens show.
 */
import type { Page } from '@playwright/test';
import { cardById, cardRecord } from '../sandbox/quayline/cards.ts';
import { expect, test } from './app.ts';
import { button, scanDocument } from './cards.ts';
import { givePoints, signedIn } from './members.ts';
import { enterCode } from './one-time-code.ts';
import { openLink } from './phone.ts';

const ana = signedIn('12345678Z', 'velero1');
const marta = signedIn('36925814G', 'llevant5');

/**
 * The last dialog in the document, as one opened on top of another comes later than it.
 */
const dialog = (page: Page) => page.getByRole('dialog').last();
const press = (page: Page, name: string) =>
  dialog(page).getByRole('button', { name, exact: true }).click();
/**
 * Found by its title instead of its place, so that a test fails if some other message is on top.
 */
const gone = (page: Page) => page.getByRole('dialog', { name: "This isn't there any more" });

test.use({ stored: ana });

test('a guest keeps the card that its payer names anew meanwhile', async ({
  page,
  otherPhone,
  world,
}) => {
  await page.goto('/quay-line/qr-card/edit/3006');
  await button(page, 'Modify: Card details').click();
  await page.getByRole('radio', { name: 'Customize alias' }).check();
  // The alias stays unsaved here. The payer's form was opened before the guest accepted, so it
  // knows nothing of the activation that follows.
  await page.getByRole('textbox', { name: 'Alias' }).fill('Martona');

  const guest = await otherPhone(marta);
  await guest.goto('/');
  await openLink(guest, 'corvenna://quaylineAddData/true/invitation/3006');
  await button(guest, 'Activate your card now').click();
  await guest.waitForURL('/quay-line/manage-card/info');
  await button(guest, 'Activate your card now').click();
  await scanDocument(guest, 'Marta');
  await button(guest, 'Continue').click();
  await button(guest, 'Confirm and continue').click();
  await button(guest, 'Continue').click();
  await button(guest, 'View my guest card').click();
  const accepted = cardRecord(world, cardById(world, '3006'));
  expect(accepted.enabled).toBe(true);

  await press(page, 'Confirm changes');
  await expect(page.getByRole('heading', { name: 'Martona' })).toBeVisible();
  // Saving the older form may change the alias and nothing else. If it sent back the whole card as
  // it was when opened, `enabled` and whatever else the activation wrote would be lost.
  expect(cardRecord(world, cardById(world, '3006'))).toEqual({ ...accepted, alias: 'Martona' });
  await guest.reload();
  await expect(guest.locator('corvenna-card:not([inert])')).toContainText('Marta Vidal Ros');
});

test('a companion changes by what was changed on each phone, and stays removed', async ({
  page,
  otherPhone,
  world,
}) => {
  // Opens the companion and types a name, but leaves saving to the test, which decides what
  // happens on the other phone first.
  const edit = async (phone: Page, name: string) => {
    await phone.goto('/travel-partners');
    await phone.getByRole('button', { name: 'Edit' }).click();
    await phone.locator('#name').fill(name);
  };
  // Looks the companion up anew at each call, as a removed one has to come out as undefined.
  const marc = () => world.club.savedItems.find(({ id }) => id === 7003)?.data;
  const before = marc();
  const tablet = await otherPhone(ana);
  await edit(page, 'Marc Antoni');
  await tablet.goto('/travel-partners');
  await tablet.getByRole('button', { name: 'Edit' }).click();
  await tablet.locator('#last-name').fill('Roig');
  await press(tablet, 'Save changes');
  // The closed dialog shows that the tablet is done. Without this wait the two saves could
  // overlap, and the test would no longer say which came second.
  await expect(tablet.getByRole('dialog')).toHaveCount(0);
  await press(page, 'Save changes');
  await expect(page.getByText('Marc Antoni')).toBeVisible();
  // The first name comes from the phone and the surname from the tablet, though neither form ever
  // held both. The other fields are as they were before.
  expect(marc()).toEqual({ ...before, firstname: 'Marc Antoni', surname1: 'Roig' });

  // The second round leaves a new name unsaved on the phone while the tablet removes the
  // companion.
  await edit(page, 'Marc');
  await tablet.reload();
  await tablet.getByRole('button', { name: 'Edit' }).click();
  await press(tablet, 'Remove companion');
  await press(tablet, 'Yes I want to delete it');
  await expect(tablet.getByRole('button', { name: 'Edit' })).toHaveCount(0);
  await press(page, 'Save changes');
  await expect(gone(page)).toBeVisible();
  await gone(page).getByRole('button').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Edit' })).toHaveCount(0);
  // The late save must not bring the companion back.
  expect(marc()).toBeUndefined();
});

test('a card that was deleted on another phone takes its page along', async ({
  page,
  otherPhone,
  world,
}) => {
  await page.goto('/quay-line/qr-card/edit/3004');
  await button(page, 'Modify: Passenger details').click();
  const tablet = await otherPhone(ana);
  await tablet.goto('/quay-line/qr-card/edit/3004');
  await button(tablet, 'Delete card').click();
  await press(tablet, 'Delete card');
  await expect(tablet).toHaveURL('/quay-line/manage-card/list');
  // A copy, since `world` goes on living: without it the comparison at the end would hold an
  // object against itself.
  const { cards, holders } = structuredClone(world.quayline);

  await page.getByRole('checkbox', { name: 'Permanent' }).check();
  await press(page, 'Save');
  await expect(gone(page)).toBeVisible();
  await gone(page).getByRole('button').click();
  await expect(page).toHaveURL('/quay-line/manage-card/list');
  // Lists have to agree in length here too, so a card or holder that the late save created again
  // would be noticed.
  expect(world.quayline).toMatchObject({ cards, holders });
});

test('points that are spent on a tablet are not taken for a purchase that was lost on the phone', async ({
  page,
  otherPhone,
  world,
}) => {
  givePoints(world, 1000);
  const tablet = await otherPhone(ana);
  // Both devices get as far as the code before either enters it, so both purchases start from the
  // same 1000 points.
  for (const [phone, product] of [
    [page, 'Coffee and a pastry on board'],
    [tablet, 'Your pet travels free'],
  ] as const) {
    await phone.goto('/tabs/shop');
    await phone.getByRole('button', { name: product }).click();
    await press(phone, 'Redeem');
  }
  const before = structuredClone(world.club);
  // Holds back the first exchange for 1.5 seconds and then fails it. With `times: 1` the next one,
  // from the tablet, goes through.
  world.interruptions.push({ path: 'exchanges/change', delay: 1500, status: 504, times: 1 });
  // Listening has to begin before the code is entered, or the request could be gone already.
  // Waiting for it below makes sure that the phone uses up the interruption, not the tablet.
  const sent = page.waitForRequest('**/exchanges/change');
  await enterCode(page);
  await sent;
  await enterCode(tablet);
  await expect(dialog(tablet)).toContainText(/Congratulations!\s*Your pet travels free/);
  await expect(dialog(page)).toContainText(/still there\s*Coffee and a pastry on board/);
  const { movements, coupons, ...others } = world.club;
  // Exactly one movement was added, the 350 points of the tablet. The phone has to tell that this
  // one is not its own purchase.
  expect(movements.slice(0, -1)).toEqual(before.movements);
  expect(movements.at(-1)).toMatchObject({ points: -350 });
  expect(coupons.slice(0, -1)).toEqual(before.coupons);
  // The two lists that were meant to grow are left out, and the rest of the club has to equal the
  // copy.
  expect(before).toMatchObject(others);
});
