/*
 * Opens links in the running app and checks where they lead: to a search, to a page of the company
 * shown over the app, or to the card service. Links arrive from outside through openLink or are
 * clicked in a text that the sandbox serves. The tests open them in awkward moments, with a dialog
 * in the way or no network, and check that what was open before gives way.
 */
import { expect, test } from './app.ts';
import { signedIn } from './members.ts';
import { openLink, startOn } from './phone.ts';
import { openSearch, searchByLink } from './search.ts';

/**
 * The path holds the route and then pairs of a name and a value: IBZ-FOR becomes "IBIZA -
 * FORMENTERA" and adultos/2 becomes "2 Passenger(s)".
 */
const searchLink = 'corvenna://trayecto/IBZ-FOR/adultos/2';

test('a link with a search opens it, once', async ({ page }) => {
  await page.goto('/');
  // The company's pages have such links.
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('button', { name: 'Offers' }).click();
  await expect(page.getByRole('dialog', { name: 'ofertas' })).toBeVisible();
  await openLink(page, searchLink);
  await expect(page).toHaveURL('/tabs/trip-resume');
  await expect(page.getByRole('button', { name: 'IBIZA - FORMENTERA' })).toBeVisible();
  await expect(page.getByRole('button', { name: '2 Passenger(s)' })).toBeVisible();

  await page.reload();
  // After a reload the link must not be followed again. The Search button is awaited first,
  // because on a page still loading the passenger button would be hidden anyway.
  await expect(page.getByRole('button', { name: 'Search', exact: true })).toBeVisible();
  await expect(page.getByRole('button', { name: '2 Passenger(s)' })).toBeHidden();
});

test('a link closes what was open about another trip', async ({ page }) => {
  await searchByLink(page, 'DEN-IBZ/ida/05032027');
  const seat = page.getByRole('button', { name: /^Seat/ }).first();
  await seat.click();
  await expect(page.getByRole('dialog')).toBeVisible();

  await openLink(page, `corvenna://trayecto/MEL-MAL/ida/05032027`);
  await expect(page.getByRole('button', { name: 'MELILLA - MALAGA' })).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.locator('#search').click();
  // The locator is resolved again and now finds a seat of the new trip. The dialog of the old one
  // may not come back with the new results.
  await expect(seat).toBeEnabled();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a link in a text of the company opens over the app, or in it', async ({ page, world }) => {
  const search = 'corvenna://trayecto/MEL-MAL';
  const body = `<p>Read the <a href="es/ofertas">conditions</a>, or <a href="${search}">go</a></p>`;
  // With status 200 the entry doesn't cause a failure but replaces the answer, here by a text with
  // one link to a page of the company and one to a search.
  world.interruptions.push({ path: 'promotion/conditions', status: 200, body });
  await openSearch(page, 'DEN-IBZ/ida/05032027');
  await page.getByRole('button', { name: 'I have a promotional code' }).click();
  await page.getByRole('textbox').fill('INVIERNO');
  await page.getByRole('button', { name: 'I understand' }).click();
  await page.getByRole('link', { name: 'conditions' }).click();
  const offers = page.getByRole('dialog', { name: 'ofertas' });
  await expect(offers).toBeVisible();
  // The offers lie over the app, so its address stays the same and closing them leads back to the
  // search.
  await expect(page).toHaveURL('/tabs/trip-resume');

  await offers.getByRole('button', { name: 'Close' }).click();
  await page.getByRole('link', { name: 'go' }).click();
  await expect(page.getByRole('button', { name: 'MELILLA - MALAGA' })).toBeVisible();
});

test('a link that comes without a network leads to its search too', async ({ page }) => {
  await startOn(page, { online: false });
  await page.goto('/');
  await expect(page.getByRole('dialog')).toContainText('connection error');
  // The link arrives while the connection error is still open, and has to be kept until the dialog
  // is dismissed.
  await openLink(page, searchLink);

  await page.getByRole('button', { name: 'Understood' }).click();
  await expect(page).toHaveURL('/tabs/trip-resume');
  await expect(page.getByRole('button', { name: '2 Passenger(s)' })).toBeVisible();
});

test.describe('a member with the card service', () => {
  test.use({ stored: signedIn('12345678Z', 'velero1') });

  test('gets no sample data by a link that was tampered with', async ({ page }) => {
    await page.goto('/');
    await expect(page.getByRole('tab', { name: 'Ana' })).toBeVisible();
    await openLink(page, 'javascript:document.title = "tampered"');
    await openLink(page, 'corvenna://quay-line?mock=true');
    // Reaching this address shows that the second link was handled. It is awaited first because
    // the checks of the open pages and of local storage look only once.
    await expect(page).toHaveURL('/quay-line/manage-card/list');
    await expect(page).not.toHaveTitle('tampered');
    expect(page.context().pages()).toHaveLength(1);
    // Local storage holds text, so the value is the word false and not a boolean. The mock=true in
    // the link must not have changed it.
    expect(await page.evaluate(() => localStorage.getItem('MOCK_MODE'))).toBe('false');
  });
});
