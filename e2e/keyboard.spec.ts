/*
 * Follows the keyboard focus through the app: where it goes when a page or dialog opens, and where
 * it returns when that closes. Controls are operated with press, which focuses an element before
 * sending the key, so the starting point of each move is known. The tests then read the text of
 * whatever has the focus, or check a certain element for it. One group imitates a phone on which a
 * tap focuses nothing but editable fields, to see that no field takes the focus back by itself.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './app.ts';
import { goToPayment } from './checkout.ts';
import { leg, modify, onwards, seat } from './crossings.ts';
import { signedIn } from './members.ts';
import { searchByLink } from './search.ts';
import { fillContact, fillPassenger, pickDay, toCheckout } from './travellers.ts';

/**
 * The locator is resolved anew at each check, so an expectation on it waits until the focus has
 * arrived.
 */
const focused = (page: Page) => page.locator(':focus');

test('the focus goes along with the page, and back with it', async ({ page }) => {
  await page.goto('/');
  const menu = page.getByRole('button', { name: 'Menu' });
  await menu.press('Enter');
  // Escape has nothing to close until the menu is open, so one of its buttons is awaited first.
  await page.getByRole('button', { name: 'Offers' }).waitFor();
  await page.keyboard.press('Escape');
  await expect(menu).toBeFocused();

  await searchByLink(page, 'DEN-IBZ/ida/01032027/vuelta/05032027');
  await expect(focused(page)).toHaveText('Select time and accommodation');
  await page.getByRole('button', { name: 'Edit' }).press('Enter');
  await expect(focused(page)).toHaveText('Search for your next trip');
  await page.getByRole('button', { name: /Passenger/ }).press('Enter');
  await expect(focused(page)).toHaveText('How many of you will be travelling?');
  // Going back returns the focus to the button that had opened the passengers page, not to the top
  // of the search.
  await page.getByRole('button', { name: 'Back' }).press('Enter');
  await expect(focused(page)).toHaveText(/Passenger/);
});

test('a crossing is chosen without a finger', async ({ page }) => {
  await searchByLink(page, 'DEN-IBZ/ida/01032027/vuelta/05032027');
  const [out, back] = [leg(page, 'Outward'), leg(page, 'Return')];
  // The number of crossings is in a status element, which screen readers announce without the
  // focus moving there.
  await expect(out.getByRole('status')).toHaveText('Outward. Crossings: 4');
  const price = page
    .getByRole('group', { name: '08:00 Denia – 10:00 Ibiza' })
    .getByRole('button', { name: /^Seat/ });
  const chooser = page.getByRole('dialog', { name: 'Select seat' });
  await price.press('Enter');
  await expect(chooser).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(chooser).toHaveCount(0);
  // Closing the seat dialog without a choice gives the focus back to the price that opened it.
  await expect(price).toBeFocused();

  await price.press('Enter');
  await chooser.getByRole('button', { name: 'I want this one' }).first().press('Enter');
  await page.getByRole('button', { name: /^No thanks/ }).press('Enter');
  // With the outward crossing chosen, the focus moves on to the return. A ratio of 1 asks for the
  // whole 11:00 button to be in view, not just an edge of it.
  await expect(focused(page)).toHaveText(/^Return/);
  await expect(seat(back, '11:00')).toBeInViewport({ ratio: 1 });
  await seat(back, '11:00').press('Enter');
  await chooser.getByRole('button', { name: 'I want this one' }).first().press('Enter');
  await page.getByRole('button', { name: /^No thanks/ }).press('Enter');
  // Both legs are chosen now, so the focus goes to the button that leads on.
  await expect(onwards(page)).toBeFocused();

  await modify(out).press('Enter');
  await expect(price).toBeInViewport({ ratio: 1 });
});

test('whoever says where they live hears whose prices are shown', async ({ page }) => {
  await searchByLink(page, 'DEN-IBZ/ida/01032027');
  await page.getByRole('button', { name: 'Are you a resident?' }).press('Enter');
  await page.getByRole('radio', { name: /^Resident in the Balearic/ }).press('Space');
  await expect(focused(page)).toHaveText('Resident in the Balearic Islands');
});

test('whoever has left a field of somebody out hears whose it is', async ({ page }) => {
  await toCheckout(page, 'DEN-IBZ/ida/01032027/adultos/2');
  // The link asks for two adults and only the one with index 0 is filled in. Indexes start at 0
  // and headings at 1, so the gap is in the group "Passenger 2", and the focus must land inside
  // it.
  await fillPassenger(page, 0);
  await fillContact(page);
  await page.locator('#save-continue').press('Enter');
  const second = page.getByRole('group', { name: 'Passenger 2' });
  await expect(second.locator(':focus')).toBeVisible();
});

test('after a refused payment the next try begins with how to pay', async ({ page }) => {
  await goToPayment(page);
  await page.getByRole('radio', { name: 'Bank card' }).press('Space');
  await page.getByRole('checkbox', { name: /^I have read/ }).press('Space');
  await page.getByRole('button', { name: 'Complete booking' }).press('Enter');
  await page.frameLocator('iframe').getByRole('button', { name: 'Refuse' }).press('Enter');
  await page.getByRole('button', { name: 'Understood' }).press('Enter');
  // The focus goes to the heading of the payment step, so the next Tab leads to the ways to pay.
  await expect(focused(page)).toHaveText('2 · Payment details');
});

test.describe('on an iPhone, where only what is typed in gets the focus by a tap', () => {
  // An init script runs in each new document before the scripts of the page, so the behaviour also
  // holds after the goto calls below.
  test.beforeEach(({ page }) =>
    page.addInitScript(() => {
      const tap = (event: Event) => {
        // Editable fields keep their usual focus by a tap. A read-only input doesn't match
        // read-write and is treated like a button.
        if ((event.target as Element).closest('input:read-write, textarea')) return;
        // Preventing the default of mousedown stops the browser from moving the focus, and the
        // blur takes it from the element that had it. Listening in the capture phase puts this
        // ahead of handlers on the elements themselves.
        event.preventDefault();
        (document.activeElement as HTMLElement).blur();
      };
      addEventListener('mousedown', tap, { capture: true });
    }),
  );

  test('no keyboard comes back by itself after a choice or a refusal', async ({ page }) => {
    const typedIn = page.locator('input:focus:read-write');
    await toCheckout(page, 'DEN-IBZ/ida/01032027');
    await page.locator('#name0').click();
    await expect(typedIn).toHaveCount(1);
    await pickDay(page, '#birthDate-0', '15/07/1985');
    // After a day is picked the focus belongs to the birth date, and not to the name field that
    // was tapped before.
    await expect(page.locator('#birthDate-0')).toBeFocused();

    await page.goto('/login');
    await page.getByRole('button', { name: 'Access with DNI (identity card)' }).click();
    await page.getByLabel('DNI, NIE, Passport').fill('12345678Z');
    await page.getByLabel('Password', { exact: true }).fill('gavina7');
    await page.getByRole('button', { name: 'Log in' }).click();
    await page.getByRole('button', { name: 'Understood' }).click();
    // The dialog has to be gone before the focus is read, as it may hold the focus until then.
    await expect(page.getByRole('button', { name: 'Understood' })).toHaveCount(0);
    // The tap gave the button no focus, yet the focus is expected there after the refusal. In the
    // password field it would bring the keyboard up again.
    await expect(page.locator(':focus')).toHaveText('Log in');

    // This attempt is sent from within the password field, so there is no pressed button to return
    // to. The focus goes to the heading rather than to the field.
    await page.getByLabel('Password', { exact: true }).press('Enter');
    await page.getByRole('button', { name: 'Understood' }).click();
    await expect(page.getByRole('button', { name: 'Understood' })).toHaveCount(0);
    await expect(page.locator(':focus')).toHaveText('Go to your account');
  });
});

test.describe('a member', () => {
  test.use({ stored: signedIn('12345678Z', 'velero1') });

  test('is led to what comes in place of a step, and to a page that came under a dialog', async ({
    page,
  }) => {
    await page.goto('/quay-line/manage-card/new-card');
    await page.getByRole('button', { name: 'For a vehicle' }).press('Enter');
    await expect(focused(page)).toHaveText('What vehicle is the card for?');

    await page.goto('/tabs/shop');
    await page.getByRole('button', { name: /^Coffee and a pastry/ }).press('Enter');
    await page.getByRole('dialog').getByRole('button', { name: 'Redeem' }).press('Enter');
    // The dialog closes while a new page opens beneath it. The focus must go to that page and not
    // back to the button that had opened the dialog.
    await expect(focused(page)).toHaveText('Verification code');
  });

  test('comes back to what they pressed, however long it took', async ({ page }) => {
    await page.goto('/tabs/my-account');
    const offers = page.getByRole('button', { name: 'My offers' });
    await offers.press('Enter');
    await expect(focused(page)).toHaveText('Club offers');
    await page.getByRole('button', { name: 'Back' }).press('Enter');
    await expect(offers).toBeFocused();

    const data = page.getByRole('button', { name: 'My personal data' });
    await data.press('Enter');
    // This button is answered by a dialog instead of a page. The dialog itself takes the focus,
    // and Escape returns it to the button as Back did above.
    await expect(page.getByRole('dialog', { name: 'Verification code' })).toBeFocused();
    await page.keyboard.press('Escape');
    await expect(data).toBeFocused();
  });
});
