/*
 * Checks payment methods and cards in the app: adding a method through the frame of the payment
 * service, deleting one together with the cards it pays for, and keeping the data of one member
 * from the next. Most tests compare what the pages show with what the sandbox has done, and
 * `asked` tells which requests were really made. Interruptions set up refusals and answers that
 * get lost on the way. Since they apply from the moment they are pushed, their place among the
 * steps is part of each test.
 */
import type { Page } from '@playwright/test';
import { removeCards } from '../sandbox/quayline/cards.ts';
import { asked, expect, test } from './app.ts';
import { card } from './cards.ts';
import { signedIn } from './members.ts';
import { pressBack } from './phone.ts';

const ana = signedIn('12345678Z', 'velero1');
const cardList = '/quay-line/manage-card/list';
const methods = '/quay-line/payment-methods/list';

const tab = (page: Page, name: string) => page.getByRole('tab', { name });
/**
 * Methods are found by a part of their text, such as the last digits `****4242`, as these are
 * shown to the member too.
 */
const method = (page: Page, name: string) =>
  page.locator('corvenna-radio-button-list .card', { hasText: name });
const understood = (page: Page) => page.getByRole('button', { name: 'Understood' });

/** As far as the page of the payment service. */
async function addMethod(page: Page, kind = 'Bank card') {
  await page.getByRole('link', { name: 'Add another payment method' }).click();
  await page.getByRole('link', { name: kind }).click();
  return page.frameLocator('iframe');
}

test.describe('a member whom nothing pays for', () => {
  test.use({ stored: signedIn('36925814G', 'llevant5') });

  test('registers a bank card with the payment service', async ({ page }) => {
    await page.goto('/tabs/my-account');
    await page.getByRole('button', { name: 'My payment methods' }).click();
    await expect(page.getByText('You have no payment method added')).toBeVisible();

    // Three outcomes are tried in turn: refused, closed halfway and registered. The first two must
    // leave the list empty, so that the third starts from the same state.
    await (await addMethod(page)).getByRole('button', { name: 'Fail' }).click();
    const failure = 'An error occurred while adding the new payment method.';
    await expect(page.getByText(failure)).toBeVisible();
    await understood(page).click();
    await expect(page.getByText('You have no payment method added')).toBeVisible();

    const gateway = await addMethod(page);
    await expect(gateway.getByRole('button', { name: 'Fail' })).toBeVisible();
    // Closing must take the frame away and lead back to the list, without a method that was never
    // completed.
    await page.getByRole('button', { name: 'Close' }).click();
    await expect(page).toHaveURL(methods);
    await expect(page.locator('iframe')).toHaveCount(0);
    await expect(page.getByText('You have no payment method added')).toBeVisible();

    await (await addMethod(page)).getByRole('button', { name: 'Register' }).click();
    await expect(page.getByText('The new payment method has been added')).toBeVisible();
    await understood(page).click();
    await expect(method(page, '****4242')).toContainText('09/27');
  });

  test('enters no card on a page that others could read', async ({ page, world }) => {
    // The address itself is plain `http`, and an `https` one stands in its query. The app must
    // judge the scheme of the page it would open, not find `https` somewhere in the text.
    const insecure = 'http://pay.example/?back=https://corvenna.example/quaylinepayment/return';
    world.interruptions.push({ path: 'quaylinepayment/create', body: insecure });
    // As the company's own page would be.
    world.interruptions.push({ path: 'quaylinepayment/return', body: '<html>Thank you' });
    await page.goto(methods);
    await page.getByRole('link', { name: 'Add another payment method' }).click();
    await page.getByRole('link', { name: 'Bank card' }).click();
    await expect(page.getByText('An error occurred while adding')).toBeVisible();
    // The message alone would not do: the frame must not have been opened beside it.
    await expect(page.locator('iframe')).toHaveCount(0);

    // `shift` removes the first entry, the insecure address. The plain page for the return stays
    // in force, so the app must recognise a success even when that page says nothing but thanks.
    world.interruptions.shift();
    await understood(page).click();
    await (await addMethod(page, 'Paypal')).getByRole('button', { name: 'Register' }).click();
    await expect(page.getByText('The new payment method has been added')).toBeVisible();
  });
});

test.describe('a member with cards', () => {
  test.use({ stored: ana });

  test('finds them by whose they are and how they stand', async ({ page, world }) => {
    // One failure is enough to show the message, and `times: 1` lets the new try succeed.
    world.interruptions.push({ path: 'quayline/cards', status: 500, times: 1 });
    await page.goto(cardList);
    await expect(page.getByText("We couldn't load your cards.")).toBeVisible();
    await page.getByRole('button', { name: 'Try again' }).click();
    await expect(card(page, 'Personal')).toContainText('Resident Formentera');
    await expect(card(page, 'Familia')).toBeVisible();
    await expect(page.locator('app-card-rows button')).toHaveCount(2);

    await tab(page, 'Other passengers').click();
    await expect(card(page, 'Leo')).toContainText('Temporarily blocked by Ana');
    await expect(card(page, 'Leo')).toContainText('Resident Formentera');
    await expect(card(page, 'Marta')).toContainText('Pending activation by Marta Vidal Ros');
    // Anchored at both ends, so that nothing more may stand on this card, such as a notice that it
    // is blocked. The `\s*` parts absorb the blanks of the layout.
    await expect(card(page, 'Jonas')).toHaveText(/^\s*Jonas\s*Jonas Weber\s*No payment method\s*$/);

    await tab(page, 'Vehicles').click();
    await expect(page.locator('app-card-rows button')).toHaveCount(2);
  });

  test('loses those that a deleted payment method has paid for', async ({ page, world }) => {
    await page.goto('/tabs/my-account');
    await page.getByRole('button', { name: 'My payment methods' }).click();
    const deletion = page.getByRole('dialog', { name: 'Are you sure you want to delete' });
    // Cancel comes first, as it must change nothing: the method is still there once after it and
    // gone after the second answer. In the other order there would be nothing left to cancel.
    for (const answer of ['Cancel', 'Yes, I want to delete it']) {
      await method(page, '****4242').getByRole('button', { name: 'Delete' }).click();
      await expect(deletion).toContainText('All the cards linked to this payment method');
      await deletion.getByRole('button', { name: answer }).click();
      await expect(deletion).toHaveCount(0);
      await expect(method(page, '****4242')).toHaveCount(answer === 'Cancel' ? 1 : 0);
    }

    // Nor does the wallet hold up their codes while it asks for the cards anew.
    await expect.poll(() => asked(world, 'quayline/cards').length).toBe(2);
    // Pushed after the second request has been counted, so that one is still answered normally.
    // Later ones fail, and the wallet has to draw the card that is left from what the app already
    // has.
    world.interruptions.push({ path: 'quayline/cards', status: 500 });
    await pressBack(page);
    await page.getByRole('button', { name: 'Open Quayline card' }).click();
    await expect(page.locator('corvenna-card', { hasText: 'Familia' })).toBeVisible();
    await expect(page.locator('corvenna-card', { hasText: 'Personal' })).toHaveCount(0);
    // The list below is loaded anew and needs a real answer, to prove that the sandbox has removed
    // the cards too.
    world.interruptions.length = 0;

    await page.goto(cardList);
    await expect(card(page, 'Familia')).toBeVisible();
    await expect(card(page, 'Personal')).toHaveCount(0);
    await tab(page, 'Vehicles').click();
    await expect(card(page, 'Moto')).toBeVisible();
    await expect(card(page, 'Coche')).toHaveCount(0);
  });

  test('sees what is left when nobody has answered a deletion', async ({ page, world }) => {
    // With `isCarriedOut` the sandbox does delete the method, but the app receives a 504. It
    // cannot know the outcome from that answer.
    world.interruptions.push({
      path: 'quaylinepayment/remove',
      isCarriedOut: true,
      status: 504,
      times: 1,
    });
    await page.goto(methods);
    await method(page, '****0055').getByRole('button', { name: 'Delete' }).click();
    await page.getByRole('button', { name: 'Yes, I want to delete it' }).click();
    await expect(page.getByText('An unexpected error has occurred.')).toBeVisible();
    // The app must fetch the list again after the error. Keeping the old one would show a method
    // that no longer exists.
    await expect(method(page, '****0055')).toHaveCount(0);
  });

  test('gets back by the button and by the key of the phone', async ({ page }) => {
    // The same walk is done twice, once for each way of going back, and both must pass through the
    // same addresses.
    for (const back of [
      () => pressBack(page),
      () => page.getByRole('button', { name: 'Back' }).click(),
    ]) {
      await page.goto('/tabs/my-account');
      await page.getByRole('button', { name: 'My payment methods' }).click();
      await page.getByRole('link', { name: 'Add another payment method' }).click();
      await expect(page.getByText('How would you like to pay?')).toBeVisible();
      // One step back for each address: from the choice of a method to the list of methods, and
      // from there to the account.
      for (const address of [methods, '/tabs/my-account']) {
        await back();
        await expect(page).toHaveURL(address);
      }
      await page.goto(cardList);
      await expect(card(page, 'Personal')).toBeVisible();
      await page.getByRole('button', { name: 'Quayline benefits' }).click();
      await expect(page.getByText('Board without a booking')).toBeVisible();
      // The benefits lie on top of the list, so the key must close them and leave the address as
      // it is. The step after that leaves the list.
      await pressBack(page);
      await expect(page.getByText('Board without a booking')).toHaveCount(0);
      await expect(page).toHaveURL(cardList);
      await back();
      await expect(page).toHaveURL('/tabs/next-trip');
    }
  });

  test('leaves nothing of them to the next one', async ({ page, world }) => {
    await page.goto(cardList);
    await expect(card(page, 'Personal')).toContainText('Ana Ferrer Soler');
    await page.getByRole('button', { name: 'Back' }).click();
    await page.getByRole('tab', { name: 'Ana' }).click();
    // From here to the end no page is loaded anew, so whatever the app holds in memory has to be
    // dropped by the sign-out itself.
    await page.getByRole('button', { name: 'Close session' }).click();
    await page.getByRole('button', { name: 'Access with DNI (identity card)' }).click();
    await page.getByLabel('DNI, NIE, Passport').fill('36925814G');
    await page.getByLabel('Password', { exact: true }).fill('llevant5');
    await page.getByRole('button', { name: 'Log in' }).click();
    await page.getByRole('tab', { name: 'Marta' }).click();
    await page.getByRole('button', { name: 'My payment methods' }).click();
    await expect(page.getByText('You have no payment method added')).toBeVisible();
    // The request is checked as well as the page, because an empty list alone would not tell for
    // whom the app has asked.
    expect(asked(world, 'quaylinepayment/payments').at(-1)?.path).toMatch(/100005$/);
  });
});

test.describe('a member with as many cards as there may be', () => {
  test.use({ stored: signedIn('41520964F', 'marina2') });

  test('is told so before they begin another', async ({ page, world }) => {
    await page.goto(cardList);
    // `exact` keeps longer names that contain `Add` from matching.
    await page.getByRole('button', { name: 'Add', exact: true }).click();
    const notice = page.getByRole('dialog', { name: 'Maximum active cards' });
    await expect(notice).toBeVisible();
    await notice.getByRole('button', { name: 'Close' }).click();

    // The card is removed in the sandbox while the page stays open. The second press must
    // therefore ask for the current cards instead of relying on those from the first load.
    removeCards(world, ({ alias }) => alias === 'Familia');
    await page.getByRole('button', { name: 'Add', exact: true }).click();
    await expect(page).toHaveURL('/quay-line/manage-card/new-card');
  });
});
