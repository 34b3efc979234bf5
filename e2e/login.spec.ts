/*
 * Covers the ways into the app: going on as a guest, signing in by document and password,
 * recovering a locked account, and signing in by fingerprint on Android. Most tests open the form
 * with openForm and then either fill it in themselves or use logIn, which leaves waiting for the
 * result to them. The sandbox counts failed attempts and records requests, so the tests can also
 * tell what was sent and what wasn't.
 */
import type { Page } from '@playwright/test';
import { asked, expect, test } from './app.ts';
import { pressBack, startOn } from './phone.ts';

const logInButton = (page: Page) => page.getByRole('button', { name: 'Log in' });
const password = (page: Page) => page.getByLabel('Password', { exact: true });

async function openForm(page: Page): Promise<void> {
  await page.goto('/login');
  await page.getByRole('button', { name: 'Access with DNI (identity card)' }).click();
}

/**
 * Expects the form to be open, and signs in as the same member each time with the given password.
 */
async function logIn(page: Page, typed: string): Promise<void> {
  // No thumb is as fast as this one: the spinner of the attempt before would take the focus from it.
  await expect(page.locator('ion-loading')).toHaveCount(0);
  await page.getByLabel('DNI, NIE, Passport').fill('12345678Z');
  await password(page).fill(typed);
  await logInButton(page).click();
}

test('a guest goes on without an account', async ({ page }) => {
  for (const wayOut of ['Continue as a guest', 'Close']) {
    await page.goto('/login');
    await expect(page.getByText('Already a Corvenna Club member?')).toBeVisible();
    await page.getByRole('button', { name: wayOut }).click();
    await expect(page).toHaveURL('/tabs/next-trip');
  }

  await openForm(page);
  await expect(page.getByText('Go to your account')).toBeVisible();
  // Each Back undoes one step: from the form to the choice of how to sign in, and from there to
  // the home page.
  for (const address of ['/login', '/tabs/next-trip']) {
    await pressBack(page);
    await expect(page).toHaveURL(address);
  }
});

test('a member signs in and stays so', async ({ page }) => {
  await openForm(page);
  // Spaces are dropped and the letter is made a capital while typing, so "12345678 z " becomes
  // 12345678Z.
  await page.getByLabel('DNI, NIE, Passport').pressSequentially('12345678 z ');
  await expect(page.getByLabel('DNI, NIE, Passport')).toHaveValue('12345678Z');
  await page.keyboard.press('Enter');
  // This types into whatever has the focus, so it only works if Enter has moved on to the
  // password. "veler" has five characters, one short of the minimum, and "o1" brings it to seven.
  await page.keyboard.type('veler');
  await expect(page.getByText('Min 6, Max 10')).toBeVisible();
  await expect(logInButton(page)).toBeDisabled();
  await page.keyboard.type('o1');
  await expect(logInButton(page)).toBeEnabled();
  await page.keyboard.press('Enter');

  await expect(page).toHaveURL('/tabs/next-trip');
  await expect(page.getByRole('tab', { name: 'Ana' })).toBeVisible();
  await page.reload();
  await expect(page.getByRole('tab', { name: 'Ana' })).toBeVisible();
});

test('a foreign number signs in with its dots, also who has joined with them', async ({
  page,
  world,
}) => {
  Object.assign(world.members.list[0].record, { docId: '12.345.678-9' });
  await openForm(page);
  await page.getByLabel('DNI, NIE, Passport').fill('12.345.678-9');
  await password(page).fill('velero1');
  await logInButton(page).click();
  await expect(page).toHaveURL('/tabs/next-trip');
  // The one failed attempt is noted under the number without its dots but with its dash. The
  // member still got in by that same press, so a refusal of this spelling doesn't end the sign-in.
  expect([...world.members.failedAttempts.keys()]).toEqual(['12345678-9']);
});

test('wrong passwords lock the account, and a recovery opens it @least-kind', async ({ page }) => {
  const notice = page.getByRole('dialog', { name: 'Log in' });
  const understood = page.getByRole('button', { name: 'Understood' });
  await openForm(page);
  // The order matters, since each wrong password uses up one of five attempts: four, three, two
  // and one remain, and the fifth locks the account.
  for (const answer of [
    'You have 4 out of 5 login attempts remaining',
    'You have 3 out of 5 login attempts remaining',
    'You have 2 out of 5 login attempts remaining',
    'You have 1 out of 5 login attempts remaining',
    'This user is locked',
  ]) {
    await logIn(page, 'velero2');
    await expect(notice).toContainText(answer);
    await understood.click();
    // The notice must be gone before the next round, or its text could be taken for the new
    // answer.
    await expect(notice).toHaveCount(0);
  }

  await page.getByRole('button', { name: 'Have you forgotten your password?' }).click();
  await page.getByLabel('Accreditation document').fill('12345678Z ');
  await page.getByRole('button', { name: 'Send' }).click();
  await expect(page.getByText('Password sent')).toBeVisible();
  await understood.click();

  // The password that was right all along works again, so the recovery has lifted the lock.
  await logIn(page, 'velero1');
  await expect(page).toHaveURL('/tabs/next-trip');
});

test('a recovery tells what became of it', async ({ page, world }) => {
  const link = page.getByRole('button', { name: 'Have you forgotten your password?' });
  const field = page.getByLabel('Accreditation document');
  const send = page.getByRole('button', { name: 'Send' });
  await openForm(page);
  await link.click();
  // The letter of a DNI is a check on its number: 12345678 divided by 23 leaves 14, which stands
  // for Z. With an A it is refused in the app, and no request for a recovery is made.
  await field.fill('12345678A');
  await send.click();
  await expect(page.getByText('Document error')).toBeVisible();
  await page.getByRole('button', { name: 'Understood' }).click();
  expect(asked(world, 'olvidopassword')).toHaveLength(0);

  // The connection stays lost from here on. The recovery may not claim that a password was sent,
  // and the number stays in the field for another try.
  world.interruptions.push({ path: 'api', connection: 'lost' });
  await link.click();
  await field.fill('12345678Z');
  await send.click();
  await expect(page.getByText('An unexpected error has occurred.')).toBeVisible();
  await expect(page.getByText('Password sent')).toHaveCount(0);
  await expect(field).toHaveValue('12345678Z');
});

test('servers that stop leave the form as it was', async ({ page, world }) => {
  await openForm(page);
  // The form makes a request of its own when it opens. The connection is cut only after that, so
  // that it is the sign-in that runs into the failure.
  await expect.poll(() => asked(world, 'login-config')).toHaveLength(1);
  world.interruptions.push({ path: 'api', connection: 'lost' });
  await logIn(page, 'velero1');
  await expect(page.getByText('An unexpected error has occurred.')).toBeVisible();
  await expect(page.getByLabel('DNI, NIE, Passport')).toHaveValue('12345678Z');
  await expect(password(page)).toHaveValue('velero1');
});

test('an Android phone signs its member in without typing @least-kind', async ({ page, world }) => {
  const prompt = page.getByRole('dialog', { name: 'Title Fingerprint' });
  const confirm = () => prompt.getByRole('button', { name: 'Confirm' }).click();
  /** The next start finds that the club has ended the session. */
  const signOut = async () => {
    // The refusal is used up by the reload, so the sign-in that follows can succeed.
    world.interruptions.push({ path: 'loginclub', status: 401, times: 1 });
    await page.reload();
    await expect(page).toHaveURL('/login');
  };

  const log: string[] = [];
  // Listening starts before the first page is opened, so that the check at the end covers the
  // console output of the whole test.
  page.on('console', (message) => log.push(message.text()));
  await startOn(page, { platform: 'Android' });
  await openForm(page);
  await logIn(page, 'velero1');
  await expect(page.getByRole('dialog', { name: 'Access via biometrics' })).toBeVisible();
  await page.getByRole('button', { name: 'Yes, I do!' }).click();
  await confirm();
  await expect(page).toHaveURL('/tabs/next-trip');

  await signOut();
  await openForm(page);
  // Confirming the fingerprint is all that is done here; neither the number nor the password is
  // typed.
  await confirm();
  await expect(page).toHaveURL('/tabs/next-trip');
  await expect(page.getByRole('tab', { name: 'Ana' })).toBeVisible();

  await signOut();
  // The answer counts one failed attempt out of five, which the page must turn into four
  // remaining.
  world.interruptions.push({
    path: 'loginclub',
    status: 403,
    body: { attempts: 1, maxAttempts: 5 },
    times: 1,
  });
  await openForm(page);
  await confirm();
  await expect(page.getByText('You have 4 out of 5 login attempts remaining')).toBeVisible();
  await openForm(page);
  // The form has been opened four times by now, with one such request each. Waiting for the fourth
  // keeps the next check from passing before the form had a chance to show the prompt.
  await expect.poll(() => asked(world, 'login-config')).toHaveLength(4);
  // Once the stored sign-in was refused, the fingerprint isn't asked for again. Signing in by
  // typing then brings up the offer to use biometrics as at first.
  await expect(prompt).toHaveCount(0);
  await logIn(page, 'velero1');
  await expect(page.getByRole('dialog', { name: 'Access via biometrics' })).toBeVisible();
  expect(log.join()).not.toContain('velero1');
});
