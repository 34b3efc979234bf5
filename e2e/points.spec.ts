/*
 * Drives the club's pages in a browser as one signed-in member: challenges, the history of points
 * and transfers to others. A test first changes `world`, the sandbox behind the app, then opens a
 * page, acts on it and checks the screen. Changes to `world.club` or `world.interruptions` have to
 * come before the request that should meet them, so the order of lines matters. `asked` shows what
 * the app has sent, for what the screen can't tell.
 */
import type { Page } from '@playwright/test';
import { customers } from '../sandbox/members/seeded-members.ts';
import { texts } from '../sandbox/languages.ts';
import { asked, expect, test } from './app.ts';
import { givePoints, signedIn } from './members.ts';
import { enterCode } from './one-time-code.ts';
import { pressBack } from './phone.ts';

const ana = signedIn('12345678Z', 'velero1');

test.use({ stored: ana });

test.describe('challenges', () => {
  // Locators look anew at each use, so `profile` below still finds its card after other pages have
  // been opened and left.
  const challenge = (page: Page, text: string) =>
    page.locator('app-incomplete-challenge-card', { hasText: text });

  test('show how far a member has come, and help with the rest', async ({
    page,
    world,
    context,
  }) => {
    // The page is read with `readText` further down, which a browser can refuse without this
    // permission.
    await context.grantPermissions(['clipboard-read', 'clipboard-write']);
    // Emptied before the page is opened, so that items saved beforehand don't count towards the
    // 1/4 expected below.
    world.club.savedItems.length = 0;
    await page.goto('/tabs/my-account');
    await page.locator('app-member-account').getByRole('button', { name: 'Challenges' }).click();
    const profile = challenge(page, 'Complete your details');
    await expect(profile).toContainText('1/4');
    // Measures the drawn bar, not its label: one step of four should fill a quarter of the width.
    // With one digit of precision, a share between 0.20 and 0.30 passes, which leaves room for
    // rounded pixels.
    const filled = await profile.getByRole('progressbar').evaluate((bar) => {
      return bar.firstElementChild!.clientWidth / bar.clientWidth;
    });
    expect(filled).toBeCloseTo(0.25, 1);

    await challenge(page, 'Invite 3 friends').click();
    const steps = page.locator('app-challenge-steps li');
    // An array asks for exactly three items in this order. The first ends with a year, as that
    // friend has a date; the other two end right after "invited".
    await expect(steps).toHaveText([/invited.*2027$/, /invited$/, /invited$/]);
    await page.getByRole('button', { name: 'Invite friends now' }).click();
    // The changed label tells that the copying is over. Reading the clipboard earlier could find
    // it still empty.
    await expect(page.getByRole('button', { name: 'Copied the link' })).toBeVisible();
    const copied = await page.evaluate(() => navigator.clipboard.readText());
    expect(copied).toMatch(/enrolerCode=CORV100001$/);
    await pressBack(page);

    await page.locator('app-complete-challenge-card').click();
    await page.getByRole('dialog').getByRole('button', { name: 'See voucher' }).click();
    await expect(page.frameLocator('iframe').getByRole('heading')).toHaveText('cupones');
    await page.getByRole('button', { name: 'Close', exact: true }).last().click();
    await pressBack(page);

    await profile.click();
    await page.getByRole('button', { name: 'Go to complete my data' }).click();
    await enterCode(page);
    await expect(page).toHaveURL('/personal-data');
    await pressBack(page);

    await challenge(page, 'Make 3 trips').click();
    await page.getByRole('button', { name: 'Book now' }).click();
    await expect(page).toHaveURL('/where-we-take-you');
  });

  test('keep the formatting of the club, and no script', async ({ page, world }) => {
    // Mixes what must survive, the bold text and its colour, with what must not: a link that runs
    // code and, added below, a script. The card is found by "Sail away", the text without its
    // tags.
    const title = '<b style="color: red">Sail</b> <a href="javascript:alert(1)">away</a>';
    const body = [
      {
        communication_id: 1,
        end_time: '2028-01-01',
        content: { item_ld: { en: `${title}<script>alert(2)</script>` } },
        offers: [{ accomplishment_quantity: 0 }],
      },
    ];
    world.interruptions.push({ path: 'customer-list', body });
    await page.goto('/challenges');
    // The computed colour proves that the style attribute was kept, not just the tag. This check
    // also has to come before the next one, since a card that isn't there yet would have no script
    // or link either.
    await expect(challenge(page, 'Sail away').locator('b')).toHaveCSS('color', 'rgb(255, 0, 0)');
    await expect(challenge(page, 'Sail away').locator('script, a[href]')).toHaveCount(0);
  });
});

test.describe('the history of points', () => {
  test('lists this year before the last, and what was earned and spent', async ({
    page,
    world,
  }) => {
    const { movements } = world.club;
    const gift = texts('Regalo', 'Regal', 'Present', 'Cadeau', 'Regalo');
    const shared = { memberId: customers.ana, description: gift };
    // Both new movements are of 2027, so the heading for 2026 comes from what the club held
    // before.
    movements.push(
      { ...shared, at: new Date('2027-01-20T10:00:00Z'), points: 120, kind: 'OFFER' },
      { ...shared, at: new Date('2027-02-01T10:00:00Z'), points: -50, kind: 'EXCHANGE' },
    );
    await page.goto('/tabs/my-account');
    await page.getByRole('button', { name: 'Point movements' }).click();
    const history = page.locator('app-points-movement');
    await expect(history.getByRole('heading', { level: 2 })).toHaveText(['2027', '2026']);
    await expect(history).toContainText('+120 pts');
    await expect(history).toContainText('-50 pts');
    await expect(history).toContainText('You joined the club on');

    await history.getByRole('tab', { name: 'Earned' }).click();
    await expect(history).toContainText('+120 pts');
    // The check is repeated until no negative amount, such as "-50 pts", is left. The one above it
    // makes sure that the list hasn't simply become empty.
    await expect(history).not.toContainText(/-\d+ pts/);
    await pressBack(page);
    await expect(page).toHaveURL('/tabs/my-account');
  });

  test('grows as it is read, and begins anew with another tab', async ({ page, world }) => {
    const { movements } = world.club;
    // Copied before the list is emptied, and dated now. It needs a movement with a ticket among
    // those at hand.
    const trip = { ...movements.find(({ ticket }) => ticket)!, at: world.now() };
    movements.length = 0;
    for (let n = 0; n < 60; n++) movements.push(trip);
    await page.goto('/points-movement');
    const rows = page.locator('app-movement-list').getByRole('listitem');
    await expect(rows.first()).toBeVisible();
    // `count` doesn't wait, hence the wait for the first row. Fewer than 60 rows show that the
    // list is drawn in parts.
    expect(await rows.count()).toBeLessThan(60);
    // Each round scrolls to the row that is last by then, which lets more rows follow. The timeout
    // of 100 ms makes a round fail soon, so that the next one scrolls again instead of waiting at
    // the same place.
    await expect(async () => {
      await rows.last().scrollIntoViewIfNeeded();
      await expect(rows).toHaveCount(60, { timeout: 100 });
    }).toPass();
    await page.getByRole('tab', { name: 'Earned' }).click();
    // All 60 movements are alike, so this tab has either all of them or none. A first row in view
    // and a count below 60 thus mean that the list is back at its top and drawn in parts again,
    // not that it was filtered.
    await expect(rows.first()).toBeInViewport();
    expect(await rows.count()).toBeLessThan(60);
  });

  test.describe('in Spanish', () => {
    test.use({ stored: { ...ana, lang: 'es' } });

    test('is searched by name and days', async ({ page, world }) => {
      await page.goto('/points-movement');
      await page.getByRole('button', { name: 'Buscar movimiento' }).click();
      await page.getByLabel('Buscar por nombre').fill('viaje');
      await page.getByRole('button', { name: 'Puntos viaje' }).click();
      await page.getByRole('radio', { name: 'Últimos 6 meses' }).check();
      await page.getByRole('button', { name: 'Buscar', exact: true }).click();

      const found = page.locator('app-movement-list').getByRole('listitem');
      await expect(found).toHaveText([/^Puntos viaje/, /^Puntos viaje/]);
      // The last request is the one of the search, as opening the page may have asked for
      // movements too. Six months back from 10 February 2027 is 10 August 2026, so these dates
      // depend on the day set for the test.
      expect(asked(world, 'loyalty/user/members/activities').at(-1)?.body).toMatchObject({
        dateFrom: '2026-08-10',
        dateTo: '2027-02-10',
      });
      await page.getByRole('button', { name: 'Borrar búsqueda' }).click();
      await expect(page.getByRole('tab')).toHaveText(['Todos', 'Ganados', 'Gastados']);
    });
  });

  test('says when it cannot be loaded', async ({ page, world }) => {
    world.interruptions.push({ path: 'activities', status: 500 });
    await page.goto('/points-movement');
    await expect(page.getByRole('alert')).toContainText("We couldn't load your point movements.");
    // The interruption has no `times`, so it would hit the second attempt as well if it weren't
    // removed first.
    world.interruptions.length = 0;
    await page.getByRole('button', { name: 'Try again' }).click();
    // There can be several lists, so this asks for at least one of them.
    await expect(page.locator('app-movement-list')).not.toHaveCount(0);
  });
});

test.describe('a transfer of points', () => {
  const transfer = (page: Page) => page.locator('app-transfer-points');
  // Sought within the transfer page, because the account page has a button of the same name.
  const send = (page: Page) => transfer(page).getByRole('button', { name: 'Transfer points' });
  const figure = (page: Page) => transfer(page).locator('.figure');
  const done = 'You have transferred 100 points to 41520964F.';
  /** The code's page and the overlay of the call may still be leaving. */
  const told = (page: Page, hasText: string) => page.locator('corvenna-dialog', { hasText });

  async function fillIn(page: Page, document: string, points: string): Promise<void> {
    await page.getByLabel('DNI/ID no. of the recipient').fill(document);
    await page.getByLabel('Number of points.').fill(points);
    // Leaving the field lets the form judge what was typed, as it would when a member moves on.
    await page.getByLabel('Number of points.').blur();
  }

  test.beforeEach(async ({ page, world }) => {
    givePoints(world, 1300);
    await page.goto('/tabs/my-account');
    await page.getByRole('button', { name: 'Transfer points' }).click();
    // Waits for the balance before a test types anything. The dot separates thousands.
    await expect(figure(page)).toHaveText('1.300');
  });

  test('reaches another member once its code is right', async ({ page }) => {
    // Both fields are wrong: 12345678 leaves 14 when divided by 23, which calls for the letter Z,
    // and 12.5 isn't a whole number. For 41520964 the rest is 7, which gives F; it is typed in
    // lower case and told in upper case.
    await fillIn(page, '12345678a', '12.5');
    await expect(transfer(page)).toContainText('Invalid ID');
    await expect(transfer(page)).toContainText('Incorrect format');
    await expect(send(page)).toBeDisabled();

    await fillIn(page, '41520964f', '100');
    await send(page).click();
    await enterCode(page, '654321');
    await expect(page.getByText('Code Incorrect')).toBeVisible();
    await enterCode(page);
    await expect(told(page, done)).toBeVisible();
    await page.getByRole('button', { name: 'See movement' }).click();
    await expect(page.locator('app-movement-list').first()).toContainText('-100 pts');
    await pressBack(page);
    await expect(page).toHaveURL('/transfer-points');
    // 1300 less 100. The account page is checked as well, since it was opened with the old
    // balance.
    await expect(figure(page)).toHaveText('1.200');
    await pressBack(page);
    await expect(page.locator('app-member-card')).toContainText('1.200');
  });

  test('reaches who has joined with the dots of their number @least-kind', async ({
    page,
    world,
  }) => {
    // Changes the record of the second member in place, so that the number typed with dots has an
    // owner. The message has to keep the dots.
    Object.assign(world.members.list[1].record, { docId: '12.345.678-9' });
    await fillIn(page, '12.345.678-9', '100');
    await send(page).click();
    await enterCode(page);
    await expect(told(page, 'You have transferred 100 points to 12.345.678-9.')).toBeVisible();
  });

  test('needs a code, and what the club asks for @least-kind', async ({ page, world }) => {
    await fillIn(page, '41520964F', '5000');
    await send(page).click();
    await page.locator('#code0').waitFor();
    await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
    await expect(send(page)).toBeVisible();
    // Closing the code's dialog must not have sent anything. The form stays filled in, so the next
    // press sends the same 5000, more than the 1300 at hand.
    expect(asked(world, 'loyalty/nsg')).toEqual([]);

    await send(page).click();
    await enterCode(page);
    await expect(told(page, 'You do not meet the conditions to transfer points')).toBeVisible();
    await page.getByRole('button', { name: 'Understood' }).click();
    await expect(figure(page)).toHaveText('1.300');
  });

  test('is told as the club has it in its books when its answer is lost', async ({
    page,
    world,
  }) => {
    const { interruptions } = world;
    const unclear = page.locator('app-unclear-points');
    await fillIn(page, '41520964F', '100');
    interruptions.push({ path: 'loyalty-units', status: 504 });
    await send(page).click();
    await enterCode(page);
    const kept = told(page, 'Your points are still there');
    await expect(kept).toContainText('100 points to 41520964F');
    await kept.getByRole('button', { name: 'Understood' }).click();

    // Takes the place of the first interruption: the answer is a 504 again, but this time the
    // transfer is carried out. The app can't tell the two cases apart by the answer alone.
    interruptions.splice(0, 1, { path: 'loyalty-units', isCarriedOut: true, status: 504 });
    // Listening starts before the click, or a quick request could be missed.
    const sent = page.waitForRequest('**/loyalty-units');
    await send(page).click();
    await enterCode(page);
    await sent;
    // Added once the transfer is on its way, so the balance fails just when the app could learn
    // from it what became of the points. Until it knows, another transfer stays blocked.
    interruptions.push({ path: 'member/balance', status: 500 });
    await expect(unclear).toContainText('were used (100 points to 41520964F)');
    await expect(send(page)).toBeDisabled();

    // Another page, with another receiver, has the same to say.
    await pressBack(page);
    await page.getByRole('button', { name: 'Transfer points' }).click();
    await expect(unclear).toContainText('were used (100 points to 41520964F)');
    interruptions.length = 0;
    await unclear.getByRole('button', { name: 'Try again' }).click();
    await expect(told(page, done)).toBeVisible();
    await pressBack(page);
    // Of the two transfers sent, one was carried out: 1300 less 100.
    await expect(figure(page)).toHaveText('1.200');
    await fillIn(page, '47250613B', '50');
    await expect(send(page)).toBeEnabled();
  });
});
