/*
 * Drives the personal data pages, the code question before them and the ways out of the club in a
 * browser, against a sandbox whose state the tests hold in their hands. A group starts from a
 * member's stored sign-in, acts through the page and then looks at both the page and that member's
 * record in `world`. Failures are arranged by pushing to `world.interruptions`, which has to
 * happen before the press that sends the request concerned. Most tests come in through
 * `openMyData`, which answers the code question, and go on from there with `edit` and `choose`.
 */
import type { Page } from '@playwright/test';
import { asked, expect, test } from './app.ts';
import { signedIn } from './members.ts';
import { enterCode } from './one-time-code.ts';
import { openLink } from './phone.ts';

/**
 * The tests find the records of these three by position in `world.members.list`: ana at 0, maria
 * at 1, pau at 2. A change of that order would make them check the wrong member.
 */
const ana = signedIn('12345678Z', 'velero1');
const maria = signedIn('41520964F', 'marina2');
const pau = signedIn('47250613B', 'puerto3');

/**
 * A string matches any part of the accessible name, whatever its case, and an action on several
 * matches throws. That is why callers add `.last()` where a dialog repeats a button of the page
 * below.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const dialog = (page: Page, name: string) => page.getByRole('dialog', { name });
const codeQuestion = (page: Page) => dialog(page, 'Verification code');
const myData = (page: Page) => page.locator('app-personal-data');

/**
 * `goto` loads the app anew, so a call in the middle of a test meets the code question again and
 * shows what was really saved, not what the page still remembered.
 */
async function openMyData(page: Page): Promise<void> {
  await page.goto('/personal-data');
  await enterCode(page);
  // Callers press Edit next, so the data must have arrived by then and not just the address.
  await expect(myData(page).getByText('Basic data')).toBeVisible();
}

const edit = (page: Page, card: string) =>
  myData(page).locator('.card', { hasText: card }).getByRole('button', { name: 'Edit' }).click();

/**
 * The dialog bears the name of the field that opens it. The option is matched exactly, as a longer
 * one may contain it, and the last Accept is taken because the form below can have its own, as the
 * one for leaving the club does.
 */
async function choose(page: Page, field: string, option: string): Promise<void> {
  await page.getByLabel(field).click();
  await dialog(page, field).getByText(option, { exact: true }).click();
  await button(page, 'Accept').last().click();
}

test.describe('a member whose phone is not proved', () => {
  test.use({ stored: pau });

  test('is led to a number of their own, which gets the next code', async ({ page, world }) => {
    // Starting from 0 makes the `language: 1` expected below something that the update wrote, not
    // something that was there already.
    Object.assign(world.members.list[2].record, { language: 0 });
    await page.goto('/tabs/my-account');
    await expect(page.getByText('We are improving the security of Corvenna Club')).toBeVisible();
    const number = page.getByLabel('Mobile number');
    // This is the number in Ana's record, so it is refused before any code is asked for.
    await number.fill('600100001');
    await button(page, 'Update').click();
    await expect(page.getByText('This phone number is already in use')).toBeVisible();

    // Typed with a slash and spaces, it has to arrive as digits only: 611/22 23 33 becomes
    // 611222333, with +34 before it in the question and the 34 in a field of its own in the
    // record.
    await number.fill('611/22 23 33');
    await button(page, 'Update').click();
    await expect(codeQuestion(page)).toContainText('Sent to phone +34611222333');
    await enterCode(page);
    await expect(page.getByText('your phone has been updated')).toBeVisible();
    await button(page, 'OK').click();
    expect(world.members.list[2].record).toMatchObject({
      ...{ phone_country_code: '34', phoneVld: '611222333' },
      ...{ firstname: 'PAU', language: 1, legal: 'true' },
    });

    // Has to be switched before the press that asks for the next code. The question then names the
    // number that was proved a moment ago.
    world.switches.codesBySms = true;
    await page.getByText('My personal data').click();
    await expect(codeQuestion(page)).toContainText('Sent to phone +34611222333');
  });

  test('is not held up by a late answer', async ({ page, world }) => {
    await page.goto('/tabs/next-trip');
    // Without `times` the delay holds for the whole test, so the app can't be rescued by a quicker
    // second answer.
    world.interruptions.push({ path: 'phone-updated', delay: 2000 });
    // Listening starts before the presses, or the event could be missed. It fires for a request
    // that got no answer at all, an error status doesn't count, so it shows that the app itself
    // stopped waiting.
    const givenUp = page.waitForEvent('requestfailed', (one) =>
      one.url().includes('phone-updated'),
    );
    await page.getByRole('tab', { name: 'Pau' }).click();
    await page.getByText('My personal data').click();
    await expect(codeQuestion(page)).toBeVisible();
    await givenUp;
    await enterCode(page);
    await expect(page).toHaveURL('/personal-data');
  });
});

test.describe('personal data', () => {
  // An hour behind the company, where midnight is still the day before.
  test.use({ stored: ana, timezoneId: 'Atlantic/Canary' });

  test('open with a code, however they are asked for', async ({ page, world }) => {
    await page.goto('/tabs/my-account');
    await page.getByText('My personal data').click();
    await expect(codeQuestion(page)).toContainText('You can request a new code in 04:59 s');
    await enterCode(page, '123450');
    await expect(codeQuestion(page)).toContainText('Code Incorrect');
    // Hits the next attempt, which has the right code: a failing server must be told apart from a
    // wrong code, and closing the question afterwards leads back to the account.
    world.interruptions.push({ path: 'verify-code', status: 500, times: 1 });
    await enterCode(page);
    await page.locator('app-error-modal button').click();
    await codeQuestion(page).getByRole('button', { name: 'Close' }).click();
    await expect(page).toHaveURL('/tabs/my-account');

    // Starts from another tab, so that arriving at the account after closing the question is a
    // move and not just staying where one was.
    await page.goto('/tabs/next-trip');
    await expect(page.getByRole('tab', { name: 'Ana' })).toBeVisible();
    // Functions and not promises, so that the second way is tried only after the first question is
    // closed. The link reaches the running app, while `goto` starts it anew on the form itself.
    for (const open of [
      () => openLink(page, 'corvenna://personal-data'),
      () => page.goto('/change-user-data'),
    ]) {
      await open();
      await codeQuestion(page).getByRole('button', { name: 'Close' }).click();
      await expect(page).toHaveURL('/tabs/my-account');
    }

    await openMyData(page);
    await expect(myData(page)).toContainText('Ms. Ana Ferrer Soler');
    await expect(myData(page)).toContainText('********er@example.com');
    // Six digits are hidden and the last three shown: 600100001 becomes ******001.
    await expect(myData(page)).toContainText('+34 ******001');
    await expect(myData(page)).toContainText('07012, Islas Baleares, PALMA, España');
    // Codes were requested several times above, so the count is compared with itself: going from
    // the open data to the form must not add one.
    const codes = asked(world, 'verify-code-request').length;
    await edit(page, 'Basic data');
    await expect(page).toHaveURL('/change-user-data');
    expect(asked(world, 'verify-code-request')).toHaveLength(codes);
  });

  test('are asked for again when a part of them could not be loaded', async ({ page, world }) => {
    // Fails once only, so that "Try again" succeeds, and the municipality in its field proves that
    // the missing part came with it.
    world.interruptions.push({ path: 'municipios', status: 503, times: 1 });
    await page.goto('/change-user-data');
    await enterCode(page);
    await button(page, 'Try again').click();
    await expect(page.getByLabel('Municipality')).toHaveText('Palma');
  });

  test('change without a code, but for the phone', async ({ page, world }) => {
    // This is the sandbox's own object and not a copy, so after a save it shows what the server
    // has written.
    const { record } = world.members.list[0];
    const save = button(page, 'Save changes');
    await openMyData(page);
    await edit(page, 'Basic data');
    await page.getByLabel('Name', { exact: true }).fill('Joana');
    await choose(page, 'Where do you live?', 'Spanish peninsula');
    // The municipality belongs to the islands' residents here, so the field goes with the choice,
    // and the save must clear the old value too.
    await expect(page.getByLabel('Municipality')).toHaveCount(0);
    await save.click();
    await expect(myData(page)).toContainText('Ms. Joana Ferrer Soler');
    await expect(myData(page)).toContainText('You reside in Spanish peninsula');
    // Besides the two edited fields this checks neighbours that the form sends or leaves alone:
    // the surname stays FERRER in the record although the page shows it as Ferrer.
    expect(record).toMatchObject({
      ...{ firstname: 'Joana', resident: '6', residence_municipality: '', coms: 'true' },
      ...{ surname1: 'FERRER', whatsapp_phone: '600100001', large_family: 'true' },
    });

    // Counts what would change something on the server. Closing the code question must leave the
    // count as it was and the typed number in its field, ready for another save.
    const writes = () => world.requests.filter(({ method }) => method === 'PUT').length;
    const before = writes();
    await edit(page, 'Basic data');
    await page.getByLabel('Telephone no.').fill('600100002');
    await save.click();
    await button(page, 'Close').last().click();
    await expect(page.getByLabel('Telephone no.')).toHaveValue('600100002');
    expect(writes()).toBe(before);
    await save.click();
    // Here the code comes first and the number is refused after it, so the corrected number needs
    // a code of its own.
    await enterCode(page);
    await expect(page.getByText('This phone number is already in use')).toBeVisible();
    await page.getByLabel('Telephone no.').fill('600100009');
    await save.click();
    await enterCode(page);
    await expect(myData(page)).toContainText('+34 ******009');
  });

  test('keep a document valid until a day, which no time zone moves', async ({ page, world }) => {
    const { record } = world.members.list[0];
    // Set before the page loads, so that the form opens with Permanent ticked. Once the tick is
    // gone a day is required, and saving stays disabled until one is chosen.
    record.docexpiredate = '9999-01-01';
    await openMyData(page);
    await edit(page, 'Basic data');
    const save = button(page, 'Save changes');
    await page.getByLabel('Permanent').uncheck();
    await expect(save).toBeDisabled();
    await page.getByLabel('Document expiry date').click();
    // Year, month and day are pressed in turn. Without `exact`, "2030" and "December" would also
    // match the days, whose names contain both.
    for (const part of ['2030', 'December', '30 December 2030']) {
      await page.getByRole('button', { name: part, exact: true }).click();
    }
    await save.click();
    await expect(myData(page)).toContainText('Expires on 30 December 2030');
    // Midnight of 30 December on the mainland is 23:00 of the 29th in this browser's zone. A day
    // that went through a moment in time could be saved as 2030-12-29.
    expect(record.docexpiredate).toBe('2030-12-30');
  });

  test('have a photo, which the club gets no larger than it shows it', async ({ page, world }) => {
    const { record } = world.members.list[0];
    // Begins at the overview, so whatever was done before has to end there. A successful upload
    // returns by itself, a failed one stays in the form and needs Cancel.
    const change = async (how: string) => {
      await edit(page, 'Basic data');
      await button(page, /photo/).click();
      await button(page, how).click();
    };
    await openMyData(page);
    // Draws a picture of 3000 by 2000 in the browser and keeps what follows the comma of the data
    // URL, which is the plain base64 that `Buffer.from` wants.
    const photo = await page.evaluate(() => {
      const canvas = Object.assign(document.createElement('canvas'), { width: 3000, height: 2000 });
      canvas.getContext('2d')!.fillRect(0, 0, 3000, 1000);
      return canvas.toDataURL().split(',')[1];
    });
    // Registered once and before the first press, it answers the file choosers of both uploads.
    page.on('filechooser', (chooser) =>
      chooser.setFiles({
        ...{ name: 'me.png', mimeType: 'image/png', buffer: Buffer.from(photo, 'base64') },
      }),
    );

    world.interruptions.push({ path: 'member-address', status: 503, times: 1 });
    await change('Upload new photo');
    await expect(page.getByText('An unexpected error has occurred.')).toBeVisible();
    await page.keyboard.press('Escape');
    await expect(page.locator('app-change-user-data img')).toHaveCount(0);
    await button(page, 'Cancel').click();

    await change('Upload new photo');
    const shown = myData(page).locator('app-avatar img');
    await expect(shown).toBeVisible();
    const size = await shown.evaluate((image: HTMLImageElement) => [
      ...[image.naturalWidth, image.naturalHeight],
    ]);
    // The sides are divided by 20, 3000 to 150 and 2000 to 100, so the picture keeps its
    // proportions.
    expect(size).toEqual([150, 100]);
    expect(record).toMatchObject({ coms: 'true', legal: 'true', personalwallet: 'false' });

    await change('Edit current photo');
    await dialog(page, 'Edit your profile picture')
      .getByRole('button', { name: 'Save changes' })
      .click();
    // Nothing on the page tells when the write has reached the sandbox, so the record is read
    // again until it has changed.
    await expect.poll(() => record.profileImg).toContain('image/png');
    await button(page, 'Cancel').click();
    await button(page, 'Back').click();
    await page.getByRole('tab', { name: 'Ana' }).click();
    await expect(page.locator('app-member-card img')).toBeVisible();

    await page.getByText('My personal data').click();
    await enterCode(page);
    await change('Delete current photo');
    await expect(shown).toHaveCount(0);
    expect(record.profileImg).toBe('');
  });

  test('are gone with who leaves the club @least-kind', async ({ page, world }) => {
    await openMyData(page);
    await button(page, 'Leave Corvenna Club').click();
    await choose(page, 'Select the reason for leaving', 'Other.');
    await page.getByLabel('Write the text').fill('I am moving inland');
    await button(page, 'Accept').click();
    await enterCode(page, '000000');
    await expect(page.getByText('Code Incorrect')).toBeVisible();

    // The answer says KO in its body and no error status is set here, yet it must count as a
    // failure and leave the member in place.
    world.interruptions.push({ path: 'bajaclub', body: 'KO', times: 1 });
    await enterCode(page);
    await expect(page.getByText('An unexpected error has occurred.')).toBeVisible();
    await page.keyboard.press('Escape');
    expect(world.members.list[0].record.firstname).toBe('ANA');

    // The second attempt asks for no new code, since the one just entered was right and only the
    // leaving failed.
    await button(page, 'Accept').click();
    await expect(dialog(page, 'Goodbye!')).toBeVisible();
    await expect(page).toHaveURL('/login');
    // The failed attempt was recorded as well, so the last request is the one to look at.
    expect(asked(world, 'bajaclub').at(-1)?.body).toMatchObject({
      ...{ cause: 5, otroMessage: 'I am moving inland' },
    });
    const kept = await page.evaluate(() => JSON.stringify(localStorage));
    // Ignores case, as the surname is kept in capitals in the record. Document, surname and
    // password must all be gone from the storage.
    expect(kept).not.toMatch(/12345678Z|ferrer|velero1/i);
  });
});

test.describe('a member who has left the club', () => {
  test.use({ stored: ana });

  test('reads the farewell also when the answer that says so was lost', async ({ page, world }) => {
    await openMyData(page);
    await button(page, 'Leave Corvenna Club').click();
    await button(page, 'Accept').click();
    // The sandbox carries the request out and only the answer is lost. The second Accept therefore
    // comes from somebody who is no longer a member, and has to end in the farewell instead of an
    // error.
    world.interruptions.push({ path: 'bajaclub', isCarriedOut: true, status: 504, times: 1 });
    await enterCode(page);
    await page.locator('app-error-modal button').click();
    await button(page, 'Accept').click();
    await expect(dialog(page, 'Goodbye!')).toContainText('You have left Corvenna Club');
    await expect(page).toHaveURL('/login');
    await expect(page.getByText('An unexpected error has occurred.')).toHaveCount(0);
  });
});

test.describe('a member without an address', () => {
  test.use({ stored: maria });

  test('completes it, and nothing else changes', async ({ page, world }) => {
    const { record } = world.members.list[1];
    // A real copy is needed, as `record` itself changes with the save and would be equal to
    // itself.
    const before = structuredClone(record);
    const save = button(page, 'Save changes');
    await openMyData(page);
    await button(page, 'Complete details').click();
    await choose(page, 'Country', 'Spain');
    await page.getByRole('textbox', { name: 'Address' }).fill('Carrer de la Mar 3');
    await page.getByLabel('Postcode').fill('07800');
    await choose(page, 'Province', 'Islas Baleares');
    await page.getByLabel('Municipality').fill('Eivissa');
    world.interruptions.push({ path: 'member-address', status: 503, times: 1 });
    await save.click();
    await expect(page.getByText('An unexpected error has occurred.')).toBeVisible();
    await page.keyboard.press('Escape');
    // The failed save must leave the form filled, because the next press sends it as it stands.
    await expect(page.getByLabel('Postcode')).toHaveValue('07800');
    await save.click();
    await expect(myData(page)).toContainText('Carrer de la Mar 3');

    await openMyData(page);
    await expect(myData(page)).toContainText('07800, Islas Baleares, Eivissa, España');
    // With the address list emptied again the record must equal the copy, so the save added an
    // address and touched nothing else.
    expect({ ...record, address: [] }).toEqual(before);

    await edit(page, 'Postal address');
    await choose(page, 'Country', 'United Kingdom');
    await expect(page.getByRole('button', { name: /^Province/ })).toHaveCount(0);
    await page.getByLabel('Postcode').fill('SW1A 1AA');
    await page.getByLabel('Municipality').fill('London');
    await save.click();
    await expect(myData(page)).toContainText('SW1A 1AA, London, Reino Unido');
    // The last entry is the address just saved. The province chosen for Spain must not linger in
    // it.
    expect(record.address?.at(-1)?.province).toBe('');
  });
});

test.describe('a code by SMS', () => {
  test.use({ stored: ana });

  test('fills its boxes by itself on Android, or is pasted', async ({ page, world }) => {
    world.switches.codesBySms = true;
    await page.goto('/personal-data');
    await expect(codeQuestion(page)).toContainText('Sent to phone +34600100001');
    // Waits until the SMS was requested, and requested once, before one is delivered.
    await expect.poll(() => asked(world, 'verify-sms-request')).toHaveLength(1);
    const last = page.getByLabel('Verification code 6');
    // If the app isn't listening the optional calls do nothing, and the empty box below gives it
    // away.
    await page.evaluate(() => window.corvennaDevice?.receiveSms?.('Corvenna: 123450\nFA+9qCX9VSu'));
    await expect(last).toHaveValue('0');

    await page.getByLabel('Verification code 1').focus();
    // Inserts all six digits at once without key presses, as pasting does. The last box turns from
    // 0 to 6, so the digits are spread over the boxes and replace those of the message.
    await page.keyboard.insertText('123456');
    await expect(last).toHaveValue('6');
    await button(page, 'Continue').click();
    await expect(myData(page)).toContainText('Basic data');
  });
});
