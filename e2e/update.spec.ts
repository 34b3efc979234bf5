/*
 * Starts the app in a simulated web view with the data that an earlier version left on the phone,
 * and checks what becomes of it. The kept data has a plain part and a secure one, which the page
 * can read back from `localStorage` under `plain` and `secure`. `startOver` puts them in place
 * before the first page opens; a later `reload` then starts from whatever the app itself has
 * stored.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './app.ts';
import { phoneOrigin } from './app-files.ts';
import { signedIn } from './members.ts';
import { type Kept, startInWebView } from './native-side.ts';

const { AUTHDATA, LOGINDATA } = signedIn('12345678Z', 'velero1');
/** What the version before this app leaves of everybody who has used it. */
const used = { VERSION_APP: '3.9.0', FIRSTTIME: 'true' };
/**
 * Somebody signed in: the session lies among the plain data, the login among the secure data under
 * a prefixed key.
 */
const member = {
  plain: { ...used, AUTHDATA },
  secure: { 'capacitor-storage_LOGINDATA': LOGINDATA },
};

// `stored` holds just the language, so a member who appears signed in can owe it to the kept data
// alone.
test.use({
  stored: { lang: 'en' },
  baseURL: phoneOrigin,
  permissions: ['local-network-access'],
});

/** What lies on the phone for everybody who gets hold of its files. */
const plain = (page: Page) => page.evaluate(() => localStorage.getItem('plain'));

/**
 * The web view has to be prepared before `goto`, because the app reads what was kept when it
 * starts.
 */
async function startOver(page: Page, company: string, kept: Kept): Promise<void> {
  await startInWebView(page, company, kept);
  await page.goto('/');
}

test('a member stays signed in through the update', async ({ page, server }) => {
  await startOver(page, server.url, member);
  await page.getByRole('button', { name: 'Refuse' }).click();
  await expect(page.getByRole('tab', { name: 'Ana' })).toBeVisible();
  // The session has left the plain data. The reload below then shows that the member stays signed
  // in without it.
  expect(await plain(page)).toContain('"AUTHDATA":null');
  await page.reload();
  await expect(page.getByRole('tab', { name: 'Ana' })).toBeVisible();
});

test('a member stays so when the first start has no network', async ({ page, server, world }) => {
  // Without `times` the network stays away until the list is emptied further down.
  world.interruptions.push({ path: 'api', connection: 'lost' });
  await startOver(page, server.url, member);
  await page.getByRole('button', { name: 'Refuse' }).click();
  // The tab bears its general title because the name could not be fetched, yet the old session is
  // already taken out of the plain data. The next start has to manage with what the app moved
  // elsewhere.
  await expect(page.getByRole('tab', { name: 'My account' })).toBeVisible();
  expect(await plain(page)).toContain('"AUTHDATA":null');
  world.interruptions.length = 0;
  await page.reload();
  await expect(page.getByRole('tab', { name: 'Ana' })).toBeVisible();
});

test('a finger that signed its owner in still does', async ({ page, server }) => {
  // There is no `AUTHDATA` here, so this person starts signed out and the finger has to do the
  // login.
  await startOver(page, server.url, {
    plain: used,
    secure: { 'capacitor-storage_BIOMETRIC-DATA': LOGINDATA },
  });
  await page.getByRole('button', { name: 'Refuse' }).click();
  await page.getByRole('button', { name: 'Log in' }).click();
  await page.getByRole('button', { name: 'Access with DNI (identity card)' }).click();
  await expect(page.getByRole('tab', { name: 'Ana' })).toBeVisible();
  const kept = await page.evaluate(() => JSON.parse(localStorage.getItem('secure')!));
  // After the login the entry holds the user and nothing more. It is a string of JSON inside the
  // JSON of the secure data, hence the comparison with text.
  expect(kept['capacitor-storage_BIOMETRIC-DATA']).toBe('{"user":"12345678Z"}');
});

test('a guest is not introduced again, and finds how a booking was paid', async ({
  page,
  server,
}) => {
  const paid = { bookingId: 'CHECKIN', cardNumber: '', importe: 100, paymentMethod: '2' };
  // The list of bookings is itself a string within the kept data. Its `bookingId` is the locator
  // that is typed in below, which is how the payment finds its booking.
  await startOver(page, server.url, { plain: { ...used, bookingList: JSON.stringify([paid]) } });
  await page.getByRole('button', { name: 'Refuse' }).click();
  await expect(page.getByRole('heading', { name: 'Where can we take you?' })).toBeVisible();
  await page.goto('/new-reservation');
  await page.getByLabel('Supporting document').fill('12345678Z');
  await page.getByLabel('Locator').fill('CHECKIN');
  await page.getByRole('button', { name: 'Access my booking' }).click();
  await page.getByRole('button', { name: 'See booking' }).click();
  await expect(page.getByRole('img', { name: 'PayPal' })).toBeVisible();
});
