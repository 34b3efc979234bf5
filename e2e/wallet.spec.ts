/*
 * Checks the wallet of Quayline cards: the codes held up at the gate, client codes, unpaid trips
 * and ships with space for a vehicle. Codes are judged by decoding the picture with `scan` or
 * `readCode`, so a test fails if what is drawn cannot be read. Failed charges and interruptions
 * are put into `world` before the step that should meet them. At the end a test looks at the
 * screen, at the state of `world`, or at the requests that `asked` finds there.
 */
import { readFile } from 'node:fs/promises';
import type { Page } from '@playwright/test';
import { customers } from '../sandbox/members/seeded-members.ts';
import { addFailedCharge } from '../sandbox/quayline/quayline.ts';
import type { World } from '../sandbox/world.ts';
import { asked, expect, test } from './app.ts';
import { signedIn } from './members.ts';
import { pressBack } from './phone.ts';
import { readCode, scan } from './scan.ts';

/**
 * A name matches as a part, so 'Vehicles' also finds 'Vehicles (2)'.
 */
const tab = (page: Page, name: string) => page.getByRole('tab', { name });
/** Its neighbours are seen at the edges, out of reach. */
const card = (page: Page) => page.locator('corvenna-card:not([inert])');
/**
 * Looks within the card in reach. A count of 0 therefore means that this card offers no code,
 * whatever its neighbours do.
 */
const code = (page: Page) => card(page).getByRole('button', { name: 'Enlarge the code' });
const tooltip = (page: Page) => page.getByText('Access your Quayline card!');

test.describe('a member with cards', () => {
  test.use({ stored: signedIn('12345678Z', 'velero1') });

  test('holds up the code of a card at the gate @least-kind', async ({ page }) => {
    await page.goto('/');
    await page.getByRole('button', { name: 'Open Quayline card' }).click();
    for (const name of ['My cards (2)', 'Vehicles (2)', 'Other passengers (4)']) {
      await expect(tab(page, name)).toBeVisible();
    }
    await expect(card(page)).toContainText('Valid until 17/02/2027 10:00:00');
    // The code joins the number of the card with the document of its holder. For a vehicle the
    // number plate takes that place, as in QUAYLINE-3007-4321BCD below.
    expect(await scan(code(page))).toBe('QUAYLINE-3001-12345678Z');

    await code(page).click();
    const large = page.getByRole('dialog', { name: 'Ana Ferrer Soler' });
    await expect(large).toBeVisible();
    expect(await scan(large)).toBe('QUAYLINE-3001-12345678Z');
    // Going back first closes the enlarged code and keeps the wallet open. The next time, with
    // nothing on top, it leaves the wallet.
    await pressBack(page);
    await expect(large).toBeHidden();

    await tab(page, 'Vehicles').click();
    await expect(card(page)).toContainText('SEAT IBIZA');
    expect(await scan(code(page))).toBe('QUAYLINE-3007-4321BCD');
    await pressBack(page);
    await expect(page).toHaveURL('/tabs/next-trip');
  });

  test('takes a card along as a picture', async ({ page }) => {
    await page.goto('/quay-line/qr-card');
    await page.getByRole('button', { name: 'Download card' }).click();
    await expect(page.getByText('Card validity period: 7 days')).toBeVisible();
    // Waiting has to start before the click, or a quick download would be missed.
    const opened = page.waitForEvent('download');
    await page.getByRole('button', { name: 'Download image' }).click();
    const picture = await readFile(await (await opened).path());
    // Reads the saved file itself, not the screen. The card on the page must still be readable
    // afterwards.
    expect(await readCode(page, picture)).toBe('QUAYLINE-3001-12345678Z');
    expect(await scan(code(page))).toBe('QUAYLINE-3001-12345678Z');
  });

  test('puts a client code on several cards, and takes it off', async ({ page, world }) => {
    // One string for all cards in their order, in which a card without a code leaves just its
    // space. Five spaces in a row thus mean four cards without a code between two that have one.
    const codes = () =>
      world.quayline.cards
        .map(({ promocode }) => promocode)
        .join(' ')
        .trim();
    const dialog = page.locator('corvenna-dialog').and(page.getByRole('dialog'));
    const typed = dialog.getByLabel('Enter client code');
    await page.goto('/quay-line/qr-card');
    await card(page).getByRole('button', { name: 'Client code' }).click();
    await typed.fill('AUTUMN');
    await dialog.getByRole('button', { name: 'Apply code' }).click();
    await expect(dialog.getByText('El código no es válido')).toBeVisible();
    // The refused code stays in the field to be corrected.
    await expect(typed).toHaveValue('AUTUMN');

    // The space at the end is deliberate. It must not be stored, or there would be two spaces
    // after the first SUMMER10 in the comparison below.
    await typed.fill('SUMMER10 ');
    await dialog.getByLabel('I want to apply it also to other cards').check();
    // The card that the dialog was opened from is chosen already. Together with Familia that makes
    // the two cards of the message.
    await expect(dialog.getByLabel('Personal')).toBeChecked();
    // A card that can not take a code explains why when pressed, and is not counted below.
    await dialog.getByRole('button', { name: 'Leo' }).click();
    await expect(dialog.getByText('You can only add client codes to')).toBeVisible();
    await dialog.getByRole('button', { name: 'Understood' }).click();
    await dialog.getByLabel('Familia').check();
    await dialog.getByRole('button', { name: 'Apply code to several cards' }).click();
    const applied = 'applied your client code to 2 of your Quayline Cards.';
    await expect(dialog.filter({ hasText: applied })).toBeVisible();
    await dialog.getByRole('button', { name: 'Understood' }).click();
    expect(codes()).toBe('SUMMER10 SUMMER10     SAVINA');

    // The button now bears the code as its name, and pressing it leads to the removal.
    await card(page).getByRole('button', { name: 'SUMMER10' }).click();
    await dialog.getByRole('button', { name: 'Yes, I want to delete it' }).click();
    await expect(dialog.filter({ hasText: 'Code deleted successfully!' })).toBeVisible();
    await dialog.getByRole('button', { name: 'Understood' }).click();
    await expect(card(page)).not.toContainText('SUMMER10');
    // Five spaces are left, so the first of the two cards lost its code. Had the second lost it,
    // there would be six.
    expect(codes()).toBe('SUMMER10     SAVINA');
  });

  test('reaches each of them by keys alone', async ({ page }) => {
    // Moves on by one press and checks where the focus landed. A stop too many or too few on the
    // way fails the test.
    const next = async (name: string | RegExp) => {
      await page.keyboard.press('Tab');
      await expect(page.locator(':focus')).toHaveAccessibleName(name);
    };
    await page.goto('/');
    await page.getByRole('button', { name: 'Open Quayline card' }).press('Enter');
    await expect(card(page)).toContainText('Personal');
    // A fixed place to count the steps from.
    await page.getByRole('button', { name: 'Close' }).focus();
    for (const name of [/^My cards/, /^Vehicles/, /^Other passengers/]) await next(name);
    await page.keyboard.press('Enter');
    await expect(card(page)).toContainText('Leo');
    for (const name of ['Leo · Leo Riera Ferrer', 'Nora · Nora Riera Ferrer']) await next(name);
    // A card that is reached by keys has to scroll wholly into view, not just take the focus.
    await expect(page.locator(':focus')).toBeInViewport({ ratio: 1 });
    await page.keyboard.press('Enter');
    await expect(card(page)).toContainText('Nora');
    // From Nora the way leads past the remaining cards to the code. Moving the focus alone does
    // not change the card, so the code is still hers.
    for (const name of [/^Jonas/, /^Marta/, 'Enlarge the code']) await next(name);
    expect(await scan(code(page))).toBe('QUAYLINE-3004-53109284F');
  });

  test('sees why a card can not be used', async ({ page }) => {
    await page.goto('/quay-line/qr-card');
    await tab(page, 'Other passengers').click();
    await expect(page.getByText('Temporarily blocked by Ana')).toBeVisible();
    await expect(page.getByText('Pending activation by Marta')).toBeVisible();
    // A missing button is not enough: the scan of the whole card below must find no readable code
    // in the picture either.
    await expect(code(page)).toHaveCount(0);
    await expect(page.getByRole('button', { name: 'Download' })).toHaveCount(0);
    expect(await scan(card(page))).toBeUndefined();
  });

  test('sees a code that came onto a card though nobody said so', async ({ page, world }) => {
    await page.goto('/quay-line/qr-card');
    await card(page).getByRole('button', { name: 'Client code' }).click();
    await page.getByLabel('Enter client code').fill('SUMMER10');
    // The change is carried out in the sandbox, but its answer is a 504. The app can not know from
    // the answer that the code was stored.
    const lost = { isCarriedOut: true, status: 504, times: 1 } as const;
    world.interruptions.push({ path: 'quayline/update-promocode', ...lost });
    await page.getByRole('button', { name: 'Apply code' }).click();
    // Two things are closed in turn: the error, then the dialog for the code beneath it.
    await page.locator('app-error-modal button').first().click();
    await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
    // The card has to show what is stored, not what the failed answer suggested.
    await expect(card(page)).toContainText('SUMMER10');
  });

  test('is told three times where the cards are', async ({ page }) => {
    // Three loads of the app use up the three times. Changing tabs and loading once more must not
    // bring the hint back.
    for (const address of ['/', '/tabs/my-account', '/']) {
      await page.goto(address);
      await expect(tooltip(page)).toBeVisible();
    }
    await page.getByRole('tab', { name: 'Vouchers' }).click();
    await page.getByRole('tab', { name: 'Home' }).click();
    // Waits for the button that the hint belongs to. Before it is there the hint would be hidden
    // anyway, and the check would prove nothing.
    await expect(page.getByRole('button', { name: 'Open Quayline card' })).toBeVisible();
    await expect(tooltip(page)).toBeHidden();
    await page.reload();
    await expect(page.getByRole('button', { name: 'Open Quayline card' })).toBeVisible();
    await expect(tooltip(page)).toBeHidden();
  });

  test('has the codes also where the quay has no network', async ({ page, world }) => {
    await page.goto('/');
    const open = page.getByRole('button', { name: 'Open Quayline card' });
    // The start has to be over before the network goes, since the codes shown later come from what
    // was loaded until then.
    await expect(open).toBeVisible();
    world.interruptions.push({ path: 'quayline', connection: 'lost' });
    await open.click();
    // After the last try.
    await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible({ timeout: 15_000 });
    // Waits until the question about unpaid trips has been put, so that the missing dialog below
    // is not merely one that is still to come.
    await expect.poll(() => asked(world, 'quaylinepayment/error-payment/').length).toBe(1);
    await expect(page.getByRole('dialog')).toHaveCount(0);
    expect(await scan(code(page))).toBe('QUAYLINE-3001-12345678Z');
  });
});

test.describe('a member with trips that could not be charged', () => {
  test.use({ stored: signedIn('12345678Z', 'velero1') });

  test('pays for all of them at once, and boards again', async ({ page, world }) => {
    // The amounts are in cents: 1250 and 830 make the 20,80 € that the dialog asks for.
    addFailedCharge(world, customers.ana, 1250);
    addFailedCharge(world, customers.ana, 830);
    await page.goto('/quay-line/qr-card');
    const unpaid = page.getByRole('dialog', { name: 'You have a pending payment amount.' });
    await expect(unpaid).toContainText(/20,80\s€/);
    // No code is offered as long as something is owed.
    await expect(code(page)).toHaveCount(0);
    // Acts as if the app came back to the front while the dialog is open. A second dialog of that
    // name would make the clicks below ambiguous and fail them.
    await page.evaluate(() => window.corvennaDevice?.resume?.());

    const outside = page.frameLocator('iframe');
    const payNow = unpaid.getByRole('button', { name: 'Pay now' });
    await payNow.click();
    await unpaid.getByRole('checkbox').check();
    await payNow.click();
    // The first attempt is refused on the payment page, and the debt has to remain payable from
    // the same dialog.
    await outside.getByRole('button', { name: 'Refuse' }).click();
    await page.locator('corvenna-pop-message').getByRole('button').click();

    // The payment succeeds but the report of it to the card service fails. The member is told of
    // success all the same and gets the code back.
    world.interruptions.push({ path: 'update-error-payment', status: 500 });
    await payNow.click();
    await outside.getByRole('button', { name: 'Pay' }).click();
    await expect(page.getByRole('dialog', { name: 'Changes made successfully' })).toBeVisible();
    await pressBack(page);
    expect(await scan(code(page))).toBe('QUAYLINE-3001-12345678Z');

    // The card service hears of it late, which is nothing to the member, though the list of trips is lost, too.
    world.interruptions.push({ path: 'error-payment-data', status: 504 });
    // In the first round the interruptions are still in force, so both charges stay unsettled in
    // the sandbox. In the second they are gone, and the app has to deliver its report after the
    // reload.
    for (const isSettled of [false, true]) {
      if (isSettled) world.interruptions.length = 0;
      // Counted before the reload, as the number goes on growing. Exactly one more question may be
      // asked at each start.
      const before = asked(world, 'quaylinepayment/error-payment/').length;
      await page.reload();
      await expect(code(page)).toBeVisible();
      await expect
        .poll(() => asked(world, 'quaylinepayment/error-payment/').length)
        .toBe(before + 1);
      await expect(page.getByRole('dialog')).toHaveCount(0);
      const settled = world.quayline.failedCharges.map((charge) => charge.isSettled);
      // Both charges were paid together, so they change together: first false and false, then true
      // and true.
      expect(settled).toEqual([isSettled, isSettled]);
    }
    // One payment over the whole test, in spite of the refusal, the failed report and two reloads.
    expect(world.payments.charges.map(({ amount }) => amount)).toEqual([20.8]);
  });

  test('does not pay for what they have paid on another phone', async ({ page, world }) => {
    addFailedCharge(world, customers.ana, 1250);
    await page.goto('/quay-line/qr-card');
    const payNow = page.getByRole('button', { name: 'Pay now' });
    await payNow.click();
    await page.getByRole('checkbox').check();
    // Settled behind the app's back, between the opening of the dialog and the last press.
    world.quayline.failedCharges[0].isSettled = true;
    await payNow.click();
    await expect(page.getByRole('dialog', { name: 'Changes made successfully' })).toBeVisible();
    // The app has to ask again before it pays: not even a payment that was broken off may be found
    // here.
    expect(world.payments.transactions.size).toBe(0);
  });

  test('is not kept from boarding when nothing turns out to be due', async ({ page, world }) => {
    // The service claims that something is owed, but the details fail twice. After that the
    // sandbox answers from its own state, where no charge was added.
    world.interruptions.push(
      { path: 'error-payment', body: { hasPaymentError: true } },
      { path: 'error-payment-data', status: 504, times: 2 },
    );
    await page.goto('/quay-line/qr-card');
    await page.getByRole('button', { name: 'Try again' }).click();
    await expect(page.getByRole('dialog')).toHaveCount(0);
    expect(await scan(code(page))).toBe('QUAYLINE-3001-12345678Z');
  });

  test('leaves the wallet when they do not want to pay', async ({ page, world }) => {
    addFailedCharge(world, customers.ana, 1250);
    await page.goto('/quay-line/qr-card');
    await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
    // Closing the dialog does not uncover the cards but leads out of the wallet.
    await expect(page).toHaveURL('/tabs/next-trip');
  });
});

test.describe('a member on Formentera with a vehicle', () => {
  test.use({
    stored: signedIn('12345678Z', 'velero1'),
    geolocation: { latitude: 38.7, longitude: 1.43 },
    permissions: ['geolocation'],
  });

  // The times of the first group alone; a list compared with them has to agree in number and
  // order.
  const hours = (page: Page) => page.locator('corvenna-crossing-times > :first-child .figure');
  const day = (page: Page) => page.getByRole('button', { name: /^Date:/ });

  test('sees how likely it finds space on the ships of a day', async ({ page, world }) => {
    await page.goto('/quay-line/qr-card');
    await tab(page, 'Vehicles').click();
    await expect(page.getByText('Formentera - Ibiza')).toBeVisible();
    await expect(page.getByText('Boarding: 10:15')).toBeVisible();

    await page.getByRole('button', { name: 'View schedules and vehicle availability' }).click();
    await expect(tab(page, 'Formentera-Ibiza')).toHaveAttribute('aria-selected', 'true');
    // What is left of today. The ships of 07:45 and 09:00 have gone, and they come back below when
    // another day is chosen.
    const left = ['10:15', '11:30', '13:00', '15:30', '16:00', '18:30', '19:45', '21:15'];
    await expect(hours(page)).toHaveText(left);

    // What was asked before is answered last.
    world.interruptions.push({ path: 'quaylinevehicle/dispo', delay: 1500, times: 1 });
    // This first question is the one held back for 1.5 seconds. The direction and the day are
    // changed before its answer arrives.
    await tab(page, 'Ibiza-Formentera').click();
    await tab(page, 'Formentera-Ibiza').click();
    await day(page).click();
    await page.getByRole('dialog').getByRole('button', { name: /11/ }).first().click();
    await expect(hours(page)).toHaveText(['07:45', '09:00', ...left]);
    // Slightly longer than the delay, so the late answer has come in by now. The times are
    // compared again because it must not replace the newer ones.
    await page.waitForTimeout(1600);
    await expect(hours(page)).toHaveText(['07:45', '09:00', ...left]);

    await page.getByRole('button', { name: 'Back' }).click();
    await expect(card(page)).toContainText('SEAT IBIZA');
  });

  const reserve = async (page: Page) => {
    await page.getByRole('button', { name: 'I want to reserve my spot' }).click();
  };
  // Closes the notice, checks what is already filled in, and starts the search. It returns the
  // body of the first request for crossings, so a test can see what was really asked for.
  const search = async (page: Page, world: World, ...texts: string[]) => {
    await page.getByRole('dialog').getByRole('button', { name: 'Understood' }).click();
    for (const text of texts) await expect(page.getByText(text, { exact: true })).toBeVisible();
    await page.getByRole('button', { name: 'Search', exact: true }).click();
    // The request follows the click at some distance, and reading the first entry too early would
    // find none.
    await expect.poll(() => asked(world, 'planificacion').length).toBeGreaterThan(0);
    return asked(world, 'planificacion')[0].body;
  };

  test('books a place for their car', async ({ page, world }) => {
    await page.goto('/quay-line/qr-card');
    await tab(page, 'Vehicles').click();
    await reserve(page);
    const texts = ['Formentera - Ibiza', 'Wed 10 Feb', '1 SEAT - IBIZA - 4321BCD'];
    const car = { vehiculo: 'T1', marca: 'SEAT', modelo: 'IBIZA', numVehiculos: 1 };
    expect(await search(page, world, ...texts)).toMatchObject({ tipoViaje: 'ida', ...car });
  });

  test('books a place on the ship that they were told of, from wherever', async ({
    page,
    context,
  }) => {
    // Now the phone is on Ibiza, set before the app starts. The booking must still take the
    // direction that the wallet showed, Formentera to Ibiza.
    await context.setGeolocation({ latitude: 38.91, longitude: 1.44 });
    await page.goto('/');
    await page.getByRole('button', { name: 'Open Quayline card' }).click();
    await tab(page, 'Vehicles').click();
    await expect(page.getByText('Formentera - Ibiza')).toBeVisible();
    await reserve(page);
    await page.getByRole('dialog').getByRole('button', { name: 'Understood' }).click();
    await expect(page.getByText('Formentera - Ibiza', { exact: true })).toBeVisible();

    // Whoever comes for a card later comes for their own.
    await page.getByRole('button', { name: 'Close' }).click();
    await page.getByRole('button', { name: 'Open Quayline card' }).click();
    // The vehicle that was booked for is not remembered: the wallet opens at the member's own card
    // again.
    await expect(card(page)).toContainText('Personal');
  });

  test('books a place for their motorcycle', async ({ page, world }) => {
    // The card comes from the address, so this also covers opening the schedule without passing
    // through the wallet.
    await page.goto('/quay-line/qr-card/dispo?card=3008');
    await reserve(page);
    const motorcycle = { vehiculo: 'M1', numVehiculos: 1 };
    // For a motorcycle the form names the number and the plate, without make and model as with the
    // car.
    expect(await search(page, world, '1 8765FGH')).toMatchObject(motorcycle);
  });
});
