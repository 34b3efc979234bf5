/*
 * Walks through the app as different members who each want a new card, for themselves, a vehicle
 * or a child, and checks the screens as well as what the simulated company in `world` has
 * recorded. Each group signs in through `stored`, and its expectations lean on what that member
 * already has: cards, ways to pay, saved vehicles. The paths share their steps, from details and
 * residence to payment and alias, and many tests go back and forth between them to see that
 * entries survive. Records are read with `at(-1)`, so a check must follow the creation it is
 * about.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './app.ts';
import { button, card, field, proveResidence, scanDocument } from './cards.ts';
import { signedIn } from './members.ts';
import { choose, pickDay } from './travellers.ts';

/**
 * Here a member says whom the card is for. Steps such as `/vehicle` and `/children` lie below this
 * address.
 */
const chooser = '/quay-line/manage-card/new-card';
const cardList = '/quay-line/manage-card/list';

/**
 * The returned promise must be awaited, as the check retries until the radio is set. The name
 * matches as a part of the label, so '****4242' is enough for a longer one.
 */
const isChosen = (page: Page, name: string) =>
  expect(page.getByRole('radio', { name })).toBeChecked();

test.describe('a member with a card', () => {
  // The phone holds this login and a token that has run out, so the tests begin at inner pages
  // without typing a password.
  test.use({ stored: signedIn('12345678Z', 'velero1') });

  test('gets another one, paid and named in another way', async ({ page }) => {
    await page.goto(chooser);
    await button(page, 'For me').click();
    await expect(page.getByText('Choose a payment method')).toBeVisible();
    // Nobody who has a card proves again who they are.
    await page.reload();
    // The reload has brought back the choice of whom the card is for, so it is made again.
    await button(page, 'For me').click();
    // Nothing was clicked at this step: the way to pay that the member already has must be
    // preselected.
    await isChosen(page, '****4242');
    await page.getByRole('radio', { name: 'Paypal' }).click();
    await button(page, 'Continue').click();

    await page.getByRole('radio', { name: 'Customize alias' }).click();
    // Choosing an alias of one's own without typing it isn't enough to go on.
    await expect(button(page, 'Continue')).toBeDisabled();
    await page.getByLabel('Alias', { exact: true }).fill('Trabajo');
    await button(page, 'Back').click();
    // Going back must find Paypal and not the preselected bank card, and going forward again must
    // find the typed alias.
    await isChosen(page, 'Paypal');
    await button(page, 'Continue').click();
    await expect(page.getByLabel('Alias', { exact: true })).toHaveValue('Trabajo');
    await button(page, 'Continue').click();

    await expect(page.getByText('Residence in Formentera validated')).toBeVisible();
    await page.goto(cardList);
    // The new card shows the account that pays for it, and the older one still has its bank card,
    // so the order for one didn't touch the other.
    await expect(card(page, 'Trabajo')).toContainText('ana.ferrer@example.com');
    await expect(card(page, 'Personal')).toContainText('****4242');
  });

  test('gets one for a car, then one for a motorcycle', async ({ page, world }) => {
    // This is a function because the list grows during the test: the first call finds the car, the
    // second the motorcycle.
    const vehicle = () => world.quayline.vehicles.at(-1);
    await page.goto(chooser);
    await button(page, 'For a vehicle').click();
    await choose(page, '#vehicle-type', 'Car or van');
    // Only the beginnings are typed. Clicking a suggestion completes the field, which is why the
    // model reads IBIZA later on.
    await page.getByLabel('Make').fill('sea');
    await button(page, 'SEAT').click();
    await page.getByLabel('Model').fill('ib');
    await button(page, 'IBIZA').click();
    // Make and model are there, but the plate is still missing.
    await expect(button(page, 'Continue')).toBeDisabled();
    await page.getByLabel('License plate').fill('1234ABC');
    await button(page, 'Continue').click();

    await isChosen(page, '****4242');
    await button(page, 'Back').click();
    await expect(page.getByLabel('Model')).toHaveValue('IBIZA');
    // The first click leaves the vehicle's details and the second the payment step, where the
    // preselected card is accepted.
    await button(page, 'Continue').click();
    await button(page, 'Continue').click();
    await page.getByRole('radio', { name: 'Car' }).check();
    await button(page, 'Continue').click();
    await expect(page.getByText('SEAT IBIZA')).toBeVisible();
    // A car picked from the suggestions is recorded with type 'T1', whereas the one typed by hand
    // in a later test gets '1'.
    expect(vehicle()).toMatchObject({ vehicleType: 'T1', vehicleLicense: '1234ABC' });

    await page.goto(chooser);
    await button(page, 'For a vehicle').click();
    await page.getByRole('button', { name: 'Fill in from my saved vehicles' }).click();
    await button(page, 'Motorcycle · 9012GHJ').click();
    // A motorcycle has no fields for make and model, hence the empty brand and model in the record
    // at the end.
    await expect(page.getByLabel('Make')).toHaveCount(0);
    await button(page, 'Continue').click();
    await button(page, 'Continue').click();
    await page.getByRole('radio', { name: 'Customize alias' }).check();
    await page.getByLabel('Alias', { exact: true }).fill('Vespa');
    await button(page, 'Continue').click();
    await button(page, 'View new quayline card').click();
    // Other cards may be on the page too, but are inert. Without this condition the locator could
    // match several elements, and Playwright would refuse to choose.
    const shown = page.locator('corvenna-card:not([inert])');
    await expect(shown).toContainText('9012GHJ');
    await expect(shown.locator('use[href="#corvenna-motorcycle"]')).toBeVisible();
    expect(vehicle()).toMatchObject({ vehicleType: '3', vehicleBrand: '', vehicleModel: '' });
  });

  test('gets one for a car that no catalogue knows', async ({ page, world }) => {
    await page.goto(`${chooser}/vehicle`);
    await choose(page, '#vehicle-type', 'Car or van');
    await page.getByLabel('Make').fill('Pegaso');
    // A single space must count as no model at all, so the message appears and the step stays
    // closed.
    await page.getByLabel('Model').fill(' ');
    await page.getByLabel('License plate').fill('PM-1234-B');
    await expect(page.getByText('The model is required')).toBeVisible();
    await expect(button(page, 'Continue')).toBeDisabled();
    await page.getByLabel('Model').fill('Z-102');
    await button(page, 'Continue').click();
    await button(page, 'Continue').click();
    await page.getByRole('radio', { name: 'Car' }).check();
    await button(page, 'Continue').click();
    await expect(page.getByText('Pegaso Z-102')).toBeVisible();
    expect(world.quayline.vehicles.at(-1)).toMatchObject({ vehicleType: '1' });
  });
});

test.describe('a member without cards for vehicles', () => {
  test.use({ stored: signedIn('47250613B', 'puerto3') });

  test('is offered none, and led to none by a link', async ({ page }) => {
    await page.goto(`${chooser}/vehicle`);
    // Waiting for this button first shows that the choices are drawn. Otherwise the count of zero
    // below could pass on a page that is still empty.
    await expect(button(page, 'For a minor')).toBeVisible();
    await expect(page).toHaveURL(chooser);
    await expect(button(page, 'For a vehicle')).toHaveCount(0);
  });
});

test.describe('a member without a card', () => {
  test.use({ stored: signedIn('36925814G', 'llevant5') });

  /** By the invitation on the home page. */
  const begin = async (page: Page) => {
    await page.goto('/');
    await button(page, 'Discover how it works').click();
    await button(page, 'Get your card now').click();
  };
  // Registers a bank card in the frame of the payment page. It doesn't select the card, which is
  // left to the caller to do or to check.
  const registerCard = async (page: Page) => {
    await button(page, 'Add another payment method').click();
    await page.getByRole('link', { name: 'Bank card' }).click();
    await page.frameLocator('iframe').getByRole('button', { name: 'Register' }).click();
    await button(page, 'Understood').click();
  };

  test('has one at once after their document was read', async ({ page, world }) => {
    await begin(page);
    // A stranger's document can be read and continued with; the mismatch comes up only on
    // confirming the summary.
    await scanDocument(page, 'A stranger');
    await button(page, 'Continue').click();
    await button(page, 'Confirm and continue').click();
    await expect(page.getByText('does not match the scanned document')).toBeVisible();
    await button(page, 'Review details').click();
    await expect(page).toHaveURL(/summary$/);
    // The message left the member on the summary, so one step back leads to scanning again.
    await button(page, 'Back').click();

    await scanDocument(page, 'Marta');
    await button(page, 'Continue').click();
    await expect(page.getByText('Marta Vidal Ros')).toBeVisible();
    await page.getByRole('checkbox', { name: 'Resident with a right to the discount' }).check();
    await button(page, 'Confirm and continue').click();
    await proveResidence(page);
    await expect(page.getByText('Residence in Formentera validated')).toBeVisible();

    // The company refuses the card at first: nothing is lost, and nothing there twice.
    world.interruptions.push({ path: 'quayline/save', status: 500, times: 1 });
    await button(page, 'Continue').click();
    await page.locator('app-error-modal button').first().click();
    // After the refusal the consent is still given, but the residence has to be validated again
    // before the card can be ordered. The interruption was for one time, so the second attempt
    // gets through.
    await expect(page.getByRole('checkbox', { name: 'I authorize' })).toBeChecked();
    await button(page, 'Validate resident status').click();
    await button(page, 'Continue').click();

    await expect(page.getByText('Quayline card created successfully')).toBeVisible();
    // No way to pay was chosen, so nothing may be said about charges. The success message above
    // proves that the page is there, which makes the zero count meaningful.
    await expect(page.getByText('Each trip will be charged')).toHaveCount(0);
    await button(page, 'Continue').click();
    await expect(page.getByText('card for another passenger or for your vehicle?')).toBeVisible();
    await page.goto(cardList);
    // The refused attempt must not have left a second card behind.
    await expect(page.locator('app-card-rows button')).toHaveCount(1);
    await expect(card(page, 'Personal')).toContainText('Resident Formentera');
    await expect(card(page, 'Personal')).toContainText('No payment method');
    await page.goto('/quay-line/qr-card');
    await expect(page.getByRole('img', { name: /QR/ }).first()).toBeVisible();
  });

  // Two tests come from this loop. They differ in where the missing payment is noticed: right
  // after the card was made, or later when it is opened for use.
  for (const where of ['as soon as it is there', 'at the gate']) {
    test(`says ${where} what pays for a card that was scanned`, async ({ page, world }) => {
      await begin(page);
      await scanDocument(page, 'Marta');
      await button(page, 'Continue').click();
      await button(page, 'Confirm and continue').click();
      await button(page, 'Continue').click();
      await expect(page.getByText('Quayline card created successfully')).toBeVisible();
      if (where === 'at the gate') {
        await button(page, 'Continue').click();
        await button(page, "No, thanks, I'll do it later").click();
        await button(page, 'Open Quayline card').click();
      }
      // A locator is looked up anew at each use, so the same one serves to see the notice and, at
      // the end, to see it gone.
      const missing = page.getByText('No payment method');
      await expect(missing).toBeVisible();
      await button(page, 'Choose a payment method').click();
      await registerCard(page);
      await page.getByRole('dialog').getByRole('radio', { name: '****4242' }).check();
      await button(page, 'Confirm changes').click();
      await expect(page.getByRole('dialog')).toHaveCount(0);
      await expect(missing).toHaveCount(0);
      // The screen alone could be wrong, so the company's record must name a way to pay as well.
      expect(world.quayline.cards.at(-1)!.quaylinePaymentId).toBeTruthy();
    });
  }

  test('types their own data after another document was read', async ({ page }) => {
    await begin(page);
    await scanDocument(page, 'A stranger');
    await button(page, 'Enter details manually').click();
    // The form must hold the member's own number and birthday, and nothing from the stranger's
    // document that was read before.
    await expect(page.getByLabel('Document number')).toHaveValue('36925814G');
    await expect(page.locator(field('Date of birth'))).toHaveText('15/03/1990');
  });

  test('types who they are when they live abroad, too', async ({ page, world }) => {
    // The record is changed in place and before the app is opened, so the simulated company itself
    // takes the member for a foreigner.
    const { record } = world.members.list.find((one) => one.record.docId === '36925814G')!;
    const abroad = { doctype: 'P', nationality1: 'IRL', resident: '7', residence_municipality: '' };
    Object.assign(record, abroad);
    await begin(page);
    await button(page, 'Enter details manually').click();
    await button(page, 'Save').click();
    // They are no resident.
    await button(page, 'Continue').click();
    // Payment comes without any proof of residence in between.
    await registerCard(page);
    await button(page, 'Continue').click();
    await expect(page.getByText('Quayline card created successfully')).toBeVisible();
    expect(world.quayline.holders.at(-1)).toMatchObject({ residenceProvincia: '' });
  });

  test('tells what could not be read off their document', async ({ page, world }) => {
    await page.goto('/quay-line/manage-card/info');
    await button(page, 'Get your card now').click();
    // The birthday is missing from this document, so confirming leads into the form, and saving is
    // refused until a day is picked.
    await scanDocument(page, 'A worn document');
    await button(page, 'Continue').click();
    await button(page, 'Confirm and continue').click();
    await button(page, 'Save').click();
    await expect(page.getByText('Date of birth required')).toBeVisible();
    await page.getByRole('checkbox', { name: 'Permanent' }).check();
    await pickDay(page, field('Date of birth'), '15/03/1990');
    await button(page, 'Save').click();
    await button(page, 'Confirm and continue').click();
    await button(page, 'Continue').click();
    await expect(page.getByText('Quayline card created successfully')).toBeVisible();
    // Days are recorded at noon UTC, so 15/03/1990 becomes 1990-03-15T12:00. A permanent document
    // is recorded with an expiry of 1940-01-01, so that past date doesn't mean that it has
    // expired.
    expect(world.quayline.holders.at(-1)).toMatchObject({
      birthdate: '1990-03-15T12:00:00.000Z',
      expirationDoc: '1940-01-01T12:00:00.000Z',
    });
  });

  test.describe('on the Canary Islands', () => {
    // These islands are an hour behind the mainland: midnight of 15 March in Madrid is still 14
    // March there. The birthday must be recorded and shown as the 15th all the same.
    test.use({ timezoneId: 'Atlantic/Canary' });

    test('types who they are, and says what pays for the card', async ({ page, world }) => {
      await begin(page);
      await button(page, 'Enter details manually').click();
      await expect(
        page.getByRole('checkbox', { name: 'Resident with a right to the discount' }),
      ).toBeChecked();
      await page.getByRole('checkbox', { name: 'Permanent' }).check();
      await button(page, 'Save').click();
      await proveResidence(page);
      await button(page, 'Continue').click();

      await expect(page.getByText('Choose a payment method')).toBeVisible();
      // This member has no way to pay yet, so nothing is preselected and the step can't be left.
      await expect(button(page, 'Continue')).toBeDisabled();
      await button(page, 'Back').click();
      // Two steps back, the consent and the permanent document must still be ticked. On the way
      // forward the residence is validated once more.
      await expect(page.getByRole('checkbox', { name: 'I authorize' })).toBeChecked();
      await button(page, 'Back').click();
      await expect(page.getByRole('checkbox', { name: 'Permanent' })).toBeChecked();
      await button(page, 'Save').click();
      await button(page, 'Validate resident status').click();
      await button(page, 'Continue').click();
      await registerCard(page);
      // The card that was just registered must be selected without a click.
      await isChosen(page, '****4242');
      await button(page, 'Continue').click();

      await expect(page.getByText('Quayline card created successfully')).toBeVisible();
      await expect(page.getByText('Each trip will be charged')).toBeVisible();
      expect(world.quayline.holders.at(-1)).toMatchObject({
        birthdate: '1990-03-15T12:00:00.000Z',
        expirationDoc: '1940-01-01T12:00:00.000Z',
        residenceLocation: 'Formentera',
      });
      await page.goto(`/quay-line/qr-card/edit/${world.quayline.cards.at(-1)!.quaylineId}`);
      await expect(page.getByText('15 March 1990')).toBeVisible();
      await expect(page.getByText('Permanent')).toBeVisible();
    });
  });
});

test.describe('a parent', () => {
  test.use({ stored: signedIn('12345678Z', 'velero1') });

  test('gets a card for a child, and proves the residence of that child alone', async ({
    page,
  }) => {
    await page.goto(chooser);
    await button(page, 'For a minor').click();
    // The limit is tested from both sides: whoever turns 18 today is no longer a minor, and
    // whoever does so tomorrow still is. The refused document leaves nothing to continue with.
    await scanDocument(page, 'Who turns 18 today');
    await expect(page.getByText('does not belong to a minor')).toBeVisible();
    await button(page, 'Understood').click();
    await expect(button(page, 'Continue')).toBeDisabled();

    await scanDocument(page, 'Who turns 18 tomorrow');
    await button(page, 'Continue').click();
    await page.getByRole('checkbox', { name: 'Resident with a right to the discount' }).check();
    await button(page, 'Confirm and continue').click();
    // Eivissa is chosen but not yet validated. Two steps back and forth again, both the tick for
    // the discount and this location must remain.
    await choose(page, field('Location'), 'Eivissa');
    await button(page, 'Back').click();
    await button(page, 'Back').click();
    await button(page, 'Continue').click();
    await expect(
      page.getByRole('checkbox', { name: 'Resident with a right to the discount' }),
    ).toBeChecked();
    await button(page, 'Confirm and continue').click();
    await expect(page.getByRole('button', { name: 'Location: Eivissa' })).toBeVisible();
    await proveResidence(page);
    await button(page, 'Continue').click();
    await page.getByRole('radio', { name: '****0055' }).click();
    await button(page, 'Continue').click();
    await page.getByRole('radio', { name: 'Minor' }).click();

    // The steps are walked in reverse. Waiting for each address keeps the next click from falling
    // on the step before, and `$` ties the name to the end of the address.
    for (const step of ['payment-method', 'bonus-resident', 'summary', 'children']) {
      await button(page, 'Back').click();
      await expect(page).toHaveURL(new RegExp(`${step}$`));
    }
    await scanDocument(page, "A child's passport");
    await button(page, 'Continue').click();
    // Another document means another child, so the discount is asked for anew. A passport can't
    // prove residence, and the tick has to go before the order moves on.
    await page.getByRole('checkbox', { name: 'Resident with a right to the discount' }).check();
    await button(page, 'Confirm and continue').click();
    await expect(page.getByText('confirm resident status using the passport')).toBeVisible();
    await button(page, 'Understood').click();
    await page.getByRole('checkbox', { name: 'Resident with a right to the discount' }).uncheck();
    await button(page, 'Confirm and continue').click();
    await button(page, 'Continue').click();
    // Payment and alias were chosen before the document was replaced, and must outlast that
    // change.
    await isChosen(page, '****0055');
    await button(page, 'Continue').click();
    await isChosen(page, 'Minor');
    await button(page, 'Continue').click();
    await expect(page.getByText('Biel Ferrer Pons')).toBeVisible();

    await page.goto(cardList);
    await page.getByRole('tab', { name: 'Other passengers' }).click();
    await expect(card(page, 'Minor')).toContainText('****0055');
    // The discount was given up for this child, so the card must not carry it.
    await expect(card(page, 'Minor')).not.toContainText('Resident');
  });

  test('types the data of a child without a camera', async ({ page, world }) => {
    await page.goto(`${chooser}/children`);
    await scanDocument(page, 'The camera fails');
    await expect(page.getByText("We couldn't read the document")).toBeVisible();
    await button(page, 'Understood').click();
    await button(page, 'Enter details manually').click();
    await page.getByRole('radio', { name: 'Female' }).check();
    // A DNI has eight digits and a letter. This one has seven digits and is refused, while the
    // corrected number passes with a small letter and is recorded with a capital one.
    await page.getByLabel('Document number').fill('5310928F');
    await page.getByLabel('Name', { exact: true }).fill('Nora');
    await expect(page.getByText('Invalid DNI')).toBeVisible();
    await page.getByLabel('Document number').fill('53109284f');

    // What was entered waits for whoever is interrupted.
    await button(page, 'Close').click();
    await button(page, 'Exit and continue at another time').click();
    await expect(page).toHaveURL(chooser);
    await button(page, 'For a minor').click();
    // No document has been read, so scanning offers no way on. What was typed waits behind the
    // manual entry.
    await expect(button(page, 'Continue')).toBeDisabled();
    await button(page, 'Enter details manually').click();
    await expect(page.getByLabel('Name', { exact: true })).toHaveValue('Nora');
    await page.getByLabel('First surname').fill('Riera');
    await page.getByLabel('Second surname').fill('Ferrer');
    // For a child no permanent document is on offer, so an expiry date has to be picked.
    await expect(page.getByRole('checkbox', { name: 'Permanent' })).toBeHidden();
    await pickDay(page, field('Document expiry date'), '31/01/2029');
    const home = field('Province');
    await choose(page, home, 'Islas Baleares');
    await page.getByRole('checkbox', { name: 'Resident with a right to the discount' }).check();
    await button(page, 'Save').click();
    await expect(page.getByText('Date of birth required')).toBeVisible();
    await pickDay(page, field('Date of birth'), '28/02/2015');
    await button(page, 'Save').click();
    // The register of residents doesn't know her.
    await proveResidence(page);
    // The order can go on without the proof, yet going back from the payment must allow another
    // try at validating.
    await button(page, 'Continue without the discount').click();
    await expect(page.getByText('Choose a payment method')).toBeVisible();
    await button(page, 'Back').click();
    await page.getByRole('checkbox', { name: 'I authorize' }).check();
    await button(page, 'Validate resident status').click();
    await button(page, 'Review details').click();
    await expect(page.getByLabel('Name', { exact: true })).toHaveValue('Nora');
    // A home in Madrid ends the claim to the discount: the next steps ask for no proof, and the
    // record at the end has `residenceBonif` false.
    await choose(page, home, 'Madrid');
    await button(page, 'Save').click();
    await button(page, 'Continue').click();

    await expect(page.getByText('Choose a payment method')).toBeVisible();
    await button(page, 'Back').click();
    await expect(page.getByText('Nora Riera Ferrer')).toBeVisible();
    await button(page, 'Continue').click();
    await button(page, 'Continue').click();
    await button(page, 'Continue').click();
    await page.getByRole('radio', { name: 'Minor' }).click();
    // The company has made the card, and nobody hears of it.
    world.interruptions.push({ path: 'quayline/save', isCarriedOut: true, status: 504, times: 1 });
    await button(page, 'Continue').click();
    // The app sees a failure although the card exists, and the member tries again. The second
    // attempt must end in success without making another card, which is why exactly one with this
    // alias is expected.
    await page.locator('app-error-modal button').first().click();
    await button(page, 'Continue').click();
    await expect(page.getByText('Quayline card created successfully')).toBeVisible();
    expect(world.quayline.cards.filter(({ alias }) => alias === 'Minor')).toHaveLength(1);
    expect(world.quayline.holders.at(-1)).toMatchObject({
      document: '53109284F',
      birthdate: '2015-02-28T12:00:00.000Z',
      residenceBonif: false,
    });
  });
});
