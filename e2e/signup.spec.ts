/*
 * Covers joining the club in three ways: from the login page, from a confirmed booking and from
 * the passenger form while booking. The forms are filled in with mistakes first, so that each
 * message is seen to appear and then to go once its cause is mended. What was finally sent is read
 * from the requests recorded in the world, and a club that fails must not stop a booking. The last
 * test uses the same passenger form to see that a member's new travel companion is kept once, even
 * when the payment needs a second attempt.
 */
import type { Page } from '@playwright/test';
import { asked, expect, test } from './app.ts';
import { goToPayment } from './checkout.ts';
import { signedIn } from './members.ts';
import { pay } from './stored-booking.ts';
import { choose, fillContact, fillPassenger, pickDay, toCheckout } from './travellers.ts';

/**
 * Both steps of joining end in a button of this name, and an earlier page may still be in the
 * document, so the last one is taken.
 */
const create = (page: Page) => page.getByRole('button', { name: 'Create account' }).last();

async function chooseDocument(page: Page, documentId: string): Promise<void> {
  await page.locator('#document-list').click();
  await page.getByRole('radio', { name: 'DNI' }).click();
  await page.locator('#document-id').fill(documentId);
}

test('a visitor joins the club and signs in at once', async ({ page, world }) => {
  await page.goto('/login/signup');
  // The letter of a DNI follows from its number modulo 23. 12345678 leaves 14, which stands for Z,
  // so A is refused; 0 stands for T, so the next number is valid even with a hyphen and a small
  // letter.
  await chooseDocument(page, '12345678A');
  await expect(page.getByText('Invalid ID')).toBeVisible();
  await page.locator('#document-id').fill('00000000-t');
  await page.locator('#accept-conditions').check();
  await page.locator('#password').fill('Abcd1!€');
  await expect(page.getByText('"€" can\'t be used here')).toBeVisible();
  await expect(create(page)).toBeDisabled();
  await page.locator('#password').fill('Abcd1!');
  await create(page).click();

  await expect(page).toHaveURL('/login/signup-next');
  // The space at the end must be gone from the name that is sent.
  await page.locator('#name').fill('Ana ');
  await page.locator('#name').press('Enter');
  await expect(page.locator('#last-name')).toBeFocused();
  await expect(page.locator('app-signup-next .field-error')).toHaveCount(0);
  // Typed at the keyboard without naming a field, so the text lands wherever Enter has moved the
  // focus.
  await page.keyboard.type('Li');
  await choose(page, '#gender', 'Female');
  await page.locator('#email').fill('ana@example.com');
  await choose(page, '#nationality', 'Spain');
  await choose(page, '#home', 'Balearic Islands');
  await pickDay(page, '#birthDate', '31/01/1990');
  await page.locator('#permanent').check();
  await choose(page, '#origin', 'Denia');
  await choose(page, '#destination', 'Ibiza');
  // Both phone fields share one country code: choosing it in either must change the other. The
  // last round leaves +34 in place for the Spanish numbers below.
  for (const [field, other, code] of [
    ['#select-cou', '#select-cou-copy', '+33 - France'],
    ['#select-cou-copy', '#select-cou', '+34 - Spain'],
  ]) {
    await choose(page, field, code);
    await expect(page.locator(other)).toHaveText(code.slice(0, 3));
  }
  await page.locator('#phone-number').fill('600000001');
  await page.locator('#phone-copy').fill('600000002');
  await page.locator('#phone-copy').press('Enter');
  // Enter in this field just leaves it. It must not submit the form, which would already bring up
  // the messages about missing fields.
  await expect(page.locator('#phone-copy')).not.toBeFocused();
  await expect(page.getByText('Municipality required.')).toHaveCount(0);
  // Submitting the unfinished form brings up all three complaints together: the second surname,
  // the municipality and two phones that differ in their last digit.
  await create(page).click();
  for (const missing of ['Surname required', 'Municipality required.', 'The phones do not match']) {
    await expect(page.getByText(missing)).toBeVisible();
  }

  await page.locator('#second-last-name').fill('Güell');
  await choose(page, '#municipality', 'Palma');
  const [known] = world.members.list;
  // The number belongs to a member who exists already. The form itself is in order now, so the
  // refusal has to come from the club.
  await page.locator('#phone-number').fill(known.record.phoneVld);
  await page.locator('#phone-copy').fill(known.record.phoneVld);
  await create(page).click();
  await expect(page.getByText('This phone number is already in use')).toBeVisible();
  // Changing one of the two fields brings the mismatch back, and changing the other to the same
  // number clears it.
  await page.locator('#phone-copy').fill('611222333');
  await expect(page.getByText('The phones do not match')).toBeVisible();
  await page.locator('#phone-number').fill('611222333');
  await expect(page.getByText('The phones do not match')).toHaveCount(0);
  await create(page).click();

  await expect(page.getByText('Welcome to Corvenna Club, Ana')).toBeVisible();
  await expect(page).toHaveURL('/login');
  // The last request is taken because the attempt with the used phone came before it. Fields not
  // listed here are ignored. The day picked as 31/01/1990 travels as 1990-01-31.
  expect(asked(world, 'altaclub').at(-1)?.body).toMatchObject({
    nombre: 'Ana',
    nacionalidad: 'ESP',
    fechaNacimiento: '1990-01-31',
    fechaExpiracion: '',
    enrolador: 'app-corvenna',
    origen: 'DEN',
    residencia: 1,
  });
  await page.getByRole('button', { name: 'Understood' }).click();
  await page.getByRole('button', { name: 'Access with DNI (identity card)' }).click();
  // The same document as at signup, now written with dots, must open the account.
  await page.getByLabel('DNI, NIE, Passport').fill('00.000.000-T');
  // The signup page has a password field with the same id and may still be in the document.
  await page.locator('#password').last().fill('Abcd1€');
  await expect(page.getByText('"€" can\'t be used here')).toBeVisible();
  await page.locator('#password').last().fill('Abcd1!');
  await page.getByRole('button', { name: 'Log in' }).click();
  await page.getByRole('tab', { name: 'Ana' }).click();
  await expect(page.locator('app-member-account')).toContainText('50');
  await page.goto('/favorite-route');
  // The ports chosen at signup must have been kept as the favourite route.
  await expect(page.locator('app-personal-data-route')).toContainText('Denia - Ibiza');
});

test('the number of a document is put into order by its kind, whichever is told first', async ({
  page,
}) => {
  const number = page.locator('#document-id');
  await page.goto('/login/signup');
  // The number is typed before any kind is chosen, so tidying has to happen when the kind becomes
  // known.
  await number.fill('12345678-z');
  // Passport comes first because it keeps the hyphen and only raises the letter. DNI then removes
  // the hyphen, after which the opposite order would have nothing left to show.
  for (const [kind, tidied] of [
    ['Passport', '12345678-Z'],
    ['DNI', '12345678Z'],
  ]) {
    await page.locator('#document-list').click();
    await page.getByRole('radio', { name: kind }).click();
    await expect(number).toHaveValue(tidied);
  }
  await page.locator('#document-list').click();
  await page.getByRole('radio', { name: 'Passport' }).click();
  // Here the kind is known first, and the spaces go as soon as the number is filled in.
  await number.fill('AB 123 456');
  await expect(number).toHaveValue('AB123456');
});

test('who comes from a confirmed booking gets back to it', async ({ page }) => {
  test.slow();
  await goToPayment(page);
  await pay(page);
  await page.getByRole('button', { name: 'Create an account now' }).click();
  await chooseDocument(page, '00000000T');
  await page.locator('#password').fill('Abcd1!');
  await page.locator('#accept-conditions').check();
  await create(page).click();
  // Joining has two steps, so the way out is back to the first one and then closing it. That must
  // end at the booking, not at the login page.
  await page.locator('app-signup-next').getByRole('button', { name: 'Back' }).click();
  await page.locator('app-signup').getByRole('button', { name: 'Close' }).click();
  await expect(page).toHaveURL('/confirmation');
});

test.describe('while booking', () => {
  // Age is counted up to this day. Someone born on 11 May 2009 is still 17, though already 18 when
  // the ship sails on 17 May 2027; someone born on 10 May 2009 turns 18 today.
  test.use({ today: new Date('2027-05-10T09:00:00Z') });
  test.slow();

  const payment = (page: Page) => page.getByRole('heading', { name: /Payment details/ });

  test('a guest of age joins the club with their booking', async ({ page, world }) => {
    await toCheckout(page, 'ALG-CEU/ida/17052027/adultos/1');
    await page.getByRole('checkbox', { name: /residents of Ceuta/ }).click();
    await choose(page, '#support-document0', 'Senador o Diputado');
    await fillPassenger(page, 0, { documentId: '00000000T', birthDate: '11/05/2009' });
    await fillContact(page);
    await pickDay(page, '#documentExpiration-0', '10/05/2030');
    // A plain click, because check() fails when the box does not stay ticked, and here the app is
    // expected to untick it.
    await page.locator('#join-club').click();
    await expect(page.getByText('you must be over 18 years old')).toBeVisible();
    await page.getByRole('button', { name: 'Understood' }).click();
    await expect(page.locator('#join-club')).not.toBeChecked();

    await page.locator('#birthDate-0').click();
    await page.getByRole('button', { name: '10 May 2009' }).click();
    await page.locator('#join-club').click();
    await page.locator('#password').fill('Abc12');
    await expect(page.getByText('Invalid Password')).toBeVisible();
    await page.locator('#password').fill('Abc12!x');
    // A phone that is already in use is something the traveller can mend, so the form stays open
    // and no payment page appears.
    await page.locator('#phone0').fill(world.members.list[0].record.phoneVld);
    await page.locator('#save-continue').click();
    await expect(page.getByText('This phone number is already in use')).toBeVisible();
    await expect(payment(page)).toHaveCount(0);

    // The trip is booked without the club when its servers are away.
    world.interruptions.push({ path: 'altaclub', status: 503, times: 1 });
    await page.locator('#phone0').fill('611222333');
    await page.locator('#save-continue').click();
    await expect(page.getByText('Your booking goes on without it')).toBeVisible();
    await page.getByRole('button', { name: 'Understood' }).click();
    await expect(payment(page)).toBeVisible();

    // The interruption was good for one request, so going back and continuing tries the club
    // again, and this time it answers.
    await page.locator('#modify').click();
    await page.locator('#save-continue').click();
    await expect(payment(page)).toBeVisible();
    // The birth date must be the one picked the second time, and the residence must follow from
    // the discount for Ceuta.
    expect(asked(world, 'altaclub').at(-1)?.body).toMatchObject({
      nacionalidad: 'ESP',
      residencia: 3,
      municipioResidencia: '',
      enrolador: 'app-funnel',
      fechaNacimiento: '2009-05-10',
    });
    // Back at the form, the traveller must see that the joining has succeeded.
    await page.locator('#modify').click();
    await expect(page.getByText('user already registered')).toBeVisible();
  });

  test.describe('a member', () => {
    test.use({ stored: signedIn('12345678Z', 'velero1') });

    test('takes companions along, and keeps new ones', async ({ page, world }) => {
      const companions = () =>
        world.club.savedItems.filter(({ form }) => form === 'TravelCompanions');
      // The one companion known beforehand is remembered here, while the function reads the list
      // anew at each call.
      const [marc] = companions();
      await toCheckout(page, 'BAR-PAL/ida/17052027/adultos/3');
      const lists = page.getByRole('button', { name: 'Autocomplete with travel companions' });
      // Three adults but two lists: the member's own form offers none.
      await expect(lists).toHaveCount(2);
      await lists.first().click();
      await page.getByRole('button', { name: 'MARC FERRER SOLER' }).click();
      await expect(page.locator('#document-id1')).toHaveValue('87654321X');
      await expect(page.locator('#birthDate-1')).toHaveText('12/10/1991');
      // A companion taken from the list is kept already, so there is no box for adding him.
      await expect(page.locator('#add-passenger1')).toHaveCount(0);

      await fillPassenger(page, 2, { documentId: '00000000T', birthDate: '31/01/1990' });
      await page.locator('#add-passenger2').check();
      await page.getByRole('button', { name: 'Understood' }).click();
      await page.locator('#save-continue').click();
      await page.locator('#modify').click();
      // The wish to keep the companion must survive the way to the payment and back.
      await expect(page.locator('#add-passenger2')).toBeChecked();
      await page.locator('#save-continue').click();
      // The first payment is refused and the form submitted again, which must not save the new
      // companion twice.
      await pay(page, 'Refuse');
      await page.getByRole('button', { name: 'Understood' }).click();
      await page.locator('#modify').click();
      await page.locator('#save-continue').click();
      await pay(page);
      await expect(page).toHaveURL('/confirmation');
      // Saving may end after the confirmation page has appeared, so the list is polled until it
      // holds two.
      await expect.poll(() => companions().length).toBe(2);
      expect(companions()).toEqual([
        marc,
        expect.objectContaining({ data: expect.objectContaining({ docId: '00000000T' }) }),
      ]);
    });
  });
});
