/*
 * Changes Quayline cards on their own page and in the wallet, and compares the sandbox's records
 * before and after. The tests open a card by its number or from the list, press a button of the
 * page and then answer the dialog that it opens. `stored` reads the card's record, so that a test
 * can show that nothing but the intended field has changed, or nothing at all after a failure. The
 * members differ by group: one who manages cards, a guest on one of them, and one in another time
 * zone.
 */
import type { Page } from '@playwright/test';
import { cardById, cardRecord, changeCard } from '../sandbox/quayline/cards.ts';
import { customers } from '../sandbox/members/seeded-members.ts';
import type { World } from '../sandbox/world.ts';
import { asked, expect, test } from './app.ts';
import { button, card } from './cards.ts';
import { signedIn } from './members.ts';
import { pressBack } from './phone.ts';

const cardList = '/quay-line/manage-card/list';
const cardPage = (id: number) => `/quay-line/qr-card/edit/${id}`;

/**
 * cardById looks for the number as text, as it would stand in an address, hence the conversion.
 */
const stored = (world: World, id: number) => cardRecord(world, cardById(world, String(id)));

/** Also under a dialog, out of reach. */
const part = (page: Page, heading: string) =>
  page.locator('app-details-card', { hasText: heading });
/**
 * Page and dialog have buttons of the same name, such as "Delete card": the first asks and the
 * second does it. Looking inside the dialog tells them apart.
 */
const answer = (page: Page, name: string) =>
  page.getByRole('dialog').getByRole('button', { name, exact: true });
const failure = (page: Page) => page.getByText('An unexpected error has occurred.');

test.describe('a member with cards', () => {
  test.use({ stored: signedIn('12345678Z', 'velero1') });

  const openFromList = async (page: Page, tab: string, alias: string) => {
    await page.getByRole('tab', { name: tab }).click();
    await card(page, alias).click();
  };

  for (const [whose, id, alias] of [
    ['of their own', 3001, ''],
    ['from another member', 3002, 'Familia'],
  ] as const) {
    test(`names a card ${whose} anew, and changes nothing else`, async ({ page, world }) => {
      const before = stored(world, id);
      await page.goto(cardPage(id));
      await button(page, 'Modify: Card details').click();
      await page.getByRole('radio', { name: 'Customize alias' }).check();
      const text = page.getByRole('textbox', { name: 'Alias' });
      await expect(text).toHaveValue(alias);
      // A blank alone is no alias and can't be confirmed.
      await text.fill(' ');
      await expect(answer(page, 'Confirm changes')).toBeDisabled();
      // These characters mean something in HTML. They have to be shown and stored as typed: taken
      // as markup, "<b>" would vanish from the heading.
      await text.fill('A & <b>');
      await answer(page, 'Confirm changes').click();
      await expect(page.getByRole('heading', { name: 'A & <b>' })).toBeVisible();
      expect(stored(world, id)).toEqual({ ...before, alias: 'A & <b>' });
    });
  }

  test('blocks the card of a child until it is needed again', async ({ page, world }) => {
    await page.goto(cardList);
    await openFromList(page, 'Other passengers', 'Nora');
    await button(page, 'Temporarily block the card').click();
    // "Close" gives the question up, so the card's page stays. Only the second time is the card
    // blocked, which leads back to the list.
    await answer(page, 'Close').click();
    await expect(page).toHaveURL(cardPage(3004));
    await button(page, 'Temporarily block the card').click();
    await answer(page, 'Block card').click();
    await expect(page).toHaveURL(cardList);
    const nora = card(page, 'Nora');
    await expect(nora).toContainText('Temporarily blocked by Ana');

    // Sets the limit while the card is blocked; the reload makes the app read it. The refusal now
    // and the success after one deletion fit five active cards without this one: four are left,
    // and it becomes the fifth again.
    world.quayline.terms.set(customers.ana, { quaylineMaxQRs: 5 });
    await page.reload();
    await page.getByRole('tab', { name: 'Other passengers' }).click();
    await nora.click();
    await button(page, 'Unblock card').click();
    await expect(page.getByRole('dialog', { name: 'Maximum active cards' })).toBeVisible();
    // The first press closes the notice, the second leaves the card for the list.
    await pressBack(page);
    await pressBack(page);

    await openFromList(page, 'Vehicles', 'Moto');
    await button(page, 'Delete card').click();
    await answer(page, 'Delete card').click();
    await expect(page).toHaveURL(cardList);
    // Given as a list, the pattern also checks the number: exactly one vehicle card is left.
    await expect(page.locator('app-card-rows button')).toHaveText([/Coche/]);
    await openFromList(page, 'Other passengers', 'Nora');
    await button(page, 'Unblock card').click();
    await answer(page, 'Unblock card').click();
    await expect(page).toHaveURL(cardList);
    await expect(nora).toBeVisible();
    await expect(nora).not.toContainText('blocked');
  });

  test('blocks a card of the wallet, which is grey from then on', async ({ page }) => {
    // Cards outside the view are inert, so this finds the one in front, whichever it is at the
    // moment of use.
    const inView = page.locator('corvenna-card:not([inert])');
    const code = inView.getByRole('button', { name: 'Enlarge the code' });
    await page.goto(cardPage(3004));
    await button(page, 'Open card').click();
    await expect(inView).toContainText('Nora');
    await expect(code).toBeVisible();

    const settings = inView.getByRole('button', { name: 'Configure Quayline card' });
    await settings.click();
    await expect(page).toHaveURL(cardPage(3004));
    await button(page, 'Back').click();
    // Coming back from the settings has to show the same card again, not the first of the wallet.
    await expect(inView).toContainText('Nora');
    await settings.click();
    await button(page, 'Temporarily block the card').click();
    await answer(page, 'Block card').click();
    // Blocking leads back to where the settings were opened: the wallet here, the list in the test
    // before.
    await expect(page).toHaveURL('/quay-line/qr-card');
    await expect(inView).toContainText('Temporarily blocked by Ana');
    await expect(inView).toContainText('Nora');
    await expect(code).toHaveCount(0);
  });

  test("corrects a child's data, and not their own", async ({ page, world }) => {
    const before = stored(world, 3004);
    // The sandbox changes these objects in place, so a copy is needed. Without it, a wrong change
    // would show up on both sides of the comparison.
    const others = structuredClone(world.quayline.holders.filter(({ name }) => name !== 'NORA'));
    await page.goto(cardPage(3004));
    await expect(part(page, 'Passenger details')).toContainText('Residence in Baleares validated');
    await button(page, 'Modify: Passenger details').click();
    const form = page.getByRole('dialog', { name: 'Edit personal data' });
    await expect(form.getByLabel('Name', { exact: true })).toBeDisabled();
    await form.getByRole('checkbox', { name: 'Permanent' }).check();
    await form.getByRole('checkbox', { name: 'Resident with a right to the discount' }).uncheck();
    await answer(page, 'Save').click();
    await expect(part(page, 'Passenger details')).toContainText('53109284F, Permanent');
    await expect(part(page, 'Passenger details')).not.toContainText('validated');
    const { birthdate, expirationDoc, residenceBonif } = stored(world, 3004);
    // Compares the days without the time of day. A permanent document is stored with 1940-01-01 as
    // its expiry, and the birthday has to survive the saving untouched.
    expect([birthdate?.slice(0, 10), expirationDoc?.slice(0, 10), residenceBonif]).toEqual([
      before.birthdate?.slice(0, 10),
      '1940-01-01',
      false,
    ]);
    expect(world.quayline.holders.filter(({ name }) => name !== 'NORA')).toEqual(others);
  });

  test('has a method registered that pays for a card without one', async ({ page, world }) => {
    const before = stored(world, 3005);
    await page.goto(cardPage(3005));
    await expect(part(page, 'Payment method')).not.toContainText('****');
    await button(page, 'Choose a payment method').click();
    await expect(answer(page, 'Confirm changes')).toBeDisabled();
    await answer(page, 'Add another payment method').click();
    await page.getByRole('link', { name: 'Bank card' }).click();
    await page.frameLocator('iframe').getByRole('button', { name: 'Register' }).click();
    await button(page, 'Understood').click();

    await expect(page.getByRole('dialog').getByRole('radio')).toHaveCount(4);
    // The method just registered is listed but not chosen by itself. The member has to pick it,
    // and it is the last of the four.
    await expect(page.getByRole('dialog').getByRole('radio', { checked: true })).toHaveCount(0);
    await page.getByRole('dialog').getByRole('radio').last().check();
    await answer(page, 'Confirm changes').click();
    await expect(part(page, 'Payment method')).toContainText('****4242');
    expect(stored(world, 3005)).toEqual({
      ...before,
      quaylinePaymentId: 3205,
      paymentType: 'CARD',
      paymentMethod: 'VISA',
      cardNumber: '4242',
    });
    // One step back has to reach the list, not the pages of the registration in between.
    await pressBack(page);
    await expect(page).toHaveURL(cardList);
  });

  test('reminds a guest of their invitation', async ({ page, world }) => {
    // Fails the first sending only, so that the same card shows both the error and, on the second
    // attempt, the success.
    world.interruptions.push({ path: 'send-invitation', status: 500, times: 1 });
    await page.goto(cardPage(3006));
    await expect(page.getByText('Invitation sent to marta.vidal@example.com')).toBeVisible();
    const sent = page.getByText('Your invitation has been sent successfully.');
    await button(page, 'Resend the invitation').click();
    await answer(page, 'Resend the invitation').click();
    await expect(failure(page)).toBeVisible();
    await expect(sent).toHaveCount(0);

    await pressBack(page);
    await button(page, 'Resend the invitation').click();
    await answer(page, 'Resend the invitation').click();
    await expect(sent).toBeVisible();
    await answer(page, 'Continue').click();
    await expect(page).toHaveURL(cardPage(3006));
  });

  // Each entry gives the word for the title, the request that is to fail and the steps that lead
  // to it. Renaming and paying otherwise save through the same path.
  for (const [change, path, go] of [
    [
      'renamed',
      'quayline/save',
      async (page: Page) => {
        await button(page, 'Modify: Card details').click();
        await page.getByRole('radio', { name: 'Minor' }).check();
        await answer(page, 'Confirm changes').click();
      },
    ],
    [
      'blocked',
      'quayline/blocked',
      async (page: Page) => {
        await button(page, 'Temporarily block the card').click();
        await answer(page, 'Block card').click();
      },
    ],
    [
      'corrected',
      'quaylineuser/save',
      async (page: Page) => {
        await button(page, 'Modify: Passenger details').click();
        await page.getByRole('checkbox', { name: 'Permanent' }).check();
        await answer(page, 'Save').click();
      },
    ],
    [
      'deleted',
      'quayline/remove',
      async (page: Page) => {
        await button(page, 'Delete card').click();
        await answer(page, 'Delete card').click();
      },
    ],
    [
      'paid otherwise',
      'quayline/save',
      async (page: Page) => {
        await button(page, 'Modify: Payment method').click();
        await page.getByRole('dialog').getByRole('radio').last().check();
        await answer(page, 'Confirm changes').click();
      },
    ],
  ] as const) {
    test(`is told when a card can't be ${change}`, async ({ page, world }) => {
      const before = stored(world, 3004);
      // Without a number of times the failure lasts, so a silent second attempt by the app
      // wouldn't succeed either.
      world.interruptions.push({ path, status: 500 });
      await page.goto(cardPage(3004));
      await go(page);
      await expect(failure(page)).toBeVisible();
      await expect(page).toHaveURL(cardPage(3004));
      // What was asked may lie under it.
      await expect(async () => {
        // The error and the question beneath it may each need an Escape, so the key is pressed
        // until the card's part is found. The short timeout lets the next press follow soon.
        await page.keyboard.press('Escape');
        await expect(part(page, 'Payment method')).toContainText('****0055', { timeout: 500 });
      }).toPass();
      expect(stored(world, 3004)).toEqual(before);
    });
  }
});

test.describe('a guest', () => {
  test.use({ stored: signedIn('36925814G', 'llevant5') });

  test('sees who manages the card that they have accepted', async ({ page, world }) => {
    // Puts the card into the state of an accepted invitation before the page is opened.
    changeCard(world, cardById(world, '3006'), { enabled: true, blockedUser: '' });
    await page.goto(cardPage(3006));
    await expect(part(page, 'Payment method')).toContainText('Managed by Ana Ferrer Soler');
    await expect(part(page, 'Payment method').getByRole('button')).toHaveCount(0);
    await expect(button(page, 'Temporarily block the card')).toHaveCount(0);

    world.interruptions.push({ path: 'quayline/cards/100001', status: 403 });
    await page.reload();
    await expect(part(page, 'Passenger details')).toContainText('Marta Vidal Ros');
    // Waits for the second request, the first being from before the reload. The two checks that
    // follow are for things that are absent, and would pass too early if the refusal hadn't been
    // met yet.
    await expect.poll(() => asked(world, 'quayline/cards/100001').length).toBe(2);
    await expect(part(page, 'Payment method')).not.toContainText('Managed');
    // A guest who may not see the manager's cards just doesn't get the name; this is no error to
    // report.
    await expect(failure(page)).toHaveCount(0);
  });
});

test.describe('a member on the Canary Islands', () => {
  test.use({ stored: signedIn('41520964F', 'marina2'), timezoneId: 'Atlantic/Canary' });

  test('reads the same days as everywhere', async ({ page, world }) => {
    // The oldest records were written at midnight in the company's offices.
    const holder = world.quayline.holders.find(({ quaylineUserId }) => quaylineUserId === 3108)!;
    // 23:00 UTC on 23 November is midnight of the 24th in mainland Spain, but still the 23rd on
    // the Canary Islands. Formatted in the browser's time zone, the birthday would be a day early.
    Object.assign(holder, { birthdate: '1961-11-23T23:00:00.000Z' });
    await page.goto(cardPage(3009));
    await expect(part(page, 'Passenger details')).toContainText('Born on 24 November 1961');
    await expect(part(page, 'Passenger details')).toContainText('41520964F, Permanent');
  });
});
