/*
 * Plays through the life of a shared card in the browser: a member invites another adult, and the
 * guest opens the link and activates the card. The tests act on the page and then compare it with
 * the sandbox world, whose cards and holders they also change directly to set up a case. Who is
 * signed in decides what the link does: it waits for a login, leads a guest without a card through
 * proving who they are, or activates the card at once for a member who has one. Trouble is staged
 * by entries in world.interruptions, pushed before the step whose request they should hit.
 */
import type { Page } from '@playwright/test';
import { cardById, cardRecord, changeCard, removeCards } from '../sandbox/quayline/cards.ts';
import type { World } from '../sandbox/world.ts';
import { asked, expect, test } from './app.ts';
import { button, card, proveResidence, scanDocument } from './cards.ts';
import { signedIn } from './members.ts';
import { openLink } from './phone.ts';
import { choose } from './travellers.ts';

const cardList = '/quay-line/manage-card/list';
const chooser = '/quay-line/manage-card/new-card';

/**
 * The match has to be exact, because a loose one ignores case and accepts parts of a label: "Name"
 * would then also find "First surname".
 */
const field = (page: Page, name: string) => page.getByLabel(name, { exact: true });
const failure = (page: Page) => page.getByText('An unexpected error has occurred.');

test.describe('a member with cards', () => {
  test.use({ stored: signedIn('12345678Z', 'velero1') });

  test('invites another adult to a card', async ({ page, world }) => {
    // Going straight to the summary with nothing filled in lands on the form, so the last step
    // can't be reached before the first.
    await page.goto(`${chooser}/others/summary`);
    await expect(page).toHaveURL(`${chooser}/others/form`);
    await field(page, 'Name').fill('Marta');
    await field(page, 'First surname').fill('Vidal');
    await field(page, 'Document number').fill('1234567a');
    // Focusing another field takes the focus out of the document number, and the message is
    // expected after that. The number has seven digits, where a DNI has eight and a letter.
    await field(page, 'Name').focus();
    await expect(page.getByText('Invalid DNI')).toBeVisible();
    await expect(button(page, 'Continue')).toBeDisabled();
    // The kind of document decides how the number is judged: as a passport the same text is no
    // longer an invalid DNI.
    await choose(page, 'app-select button', 'Passport');
    await expect(page.getByText('Invalid DNI')).toHaveCount(0);
    await choose(page, 'app-select button', 'DNI');
    // Dots, a dash and a small letter are allowed while typing. The form shows this number as
    // 36925814G when it is opened again below, and the record holds it in that form too.
    await field(page, 'Document number').fill('36.925.814-g');
    await button(page, 'Continue').click();

    // The first Continue left the form, and this one leaves the payment method as it was already
    // chosen. The Guest option after it belongs to the alias step.
    await button(page, 'Continue').click();
    await page.getByRole('radio', { name: 'Guest' }).check();
    await button(page, 'Continue').click();
    await expect(page.getByText('Invitation email to Marta')).toBeVisible();
    // An address whose domain has no dot keeps Continue disabled, and adding ".example" to it is
    // enough to go on.
    await field(page, 'Passenger email').fill('Marta+Ferry@example');
    await expect(button(page, 'Continue')).toBeDisabled();
    await field(page, 'Passenger email').fill('Marta+Ferry@club.example');
    // The double click must count as one step. The first Back below has to arrive at the email
    // step, which fails if the summary was entered twice.
    await button(page, 'Continue').dblclick();

    // Walks from the summary back to the form and then forward again through the same steps. The
    // address is awaited after each click because the buttons have the same names on every step,
    // and a click made too early would hit the page that is being left.
    for (const step of ['email', 'alias', 'payment-method', 'form']) {
      await button(page, 'Back').click();
      await expect(page).toHaveURL(`${chooser}/others/${step}`);
    }
    for (const step of ['payment-method', 'alias', 'email', 'summary']) {
      await button(page, 'Continue').click();
      await expect(page).toHaveURL(`${chooser}/others/${step}`);
    }
    await button(page, 'Modify: Card details').click();
    await page.getByRole('radio', { name: 'Customize alias' }).check();
    // Back drops a choice that wasn't confirmed: "Customize alias" was checked, yet the summary
    // still says Guest.
    await button(page, 'Back').click();
    await expect(page.getByText('Guest', { exact: true })).toBeVisible();
    await button(page, 'Modify: Card details').click();
    await page.getByRole('radio', { name: 'Customize alias' }).check();
    await field(page, 'Alias').fill('Marta G.');
    // A step opened from the summary returns there directly. On the first way through, Continue on
    // the alias step led to the email instead, so the same button depends on where the step was
    // entered from.
    await button(page, 'Continue').dblclick();
    await expect(page).toHaveURL(`${chooser}/others/summary`);
    await button(page, 'Modify: Payment method').click();
    // Registering a bank card is a detour through a frame in the middle of the invitation. The
    // answers given so far have to outlive it, which the document number and the alias checked
    // afterwards show.
    await button(page, 'Add another payment method').click();
    await page.getByRole('link', { name: 'Bank card' }).click();
    await page.frameLocator('iframe').getByRole('button', { name: 'Register' }).click();
    await button(page, 'Understood').click();
    await page.getByRole('radio').last().check();
    await button(page, 'Continue').click();
    await button(page, 'Modify: Passenger details').click();
    await expect(field(page, 'Document number')).toHaveValue('36925814G');
    await button(page, 'Back').click();
    await expect(page.getByText('Marta G.')).toBeVisible();
    await button(page, 'Modify: Card details').click();
    // Switching to Guest and back again may not empty the alias confirmed earlier, even though
    // Back leaves the step without saving.
    await page.getByRole('radio', { name: 'Guest' }).check();
    await page.getByRole('radio', { name: 'Customize alias' }).check();
    await button(page, 'Back').click();
    await expect(page.getByText('Marta G.')).toBeVisible();

    // Only the first save fails, so pressing the same button again after closing the error must
    // get through without anything being filled in anew.
    world.interruptions.push({ path: 'quayline/save', status: 500, times: 1 });
    await button(page, 'Create card and send invitation').click();
    await expect(failure(page)).toBeVisible();
    await page.locator('app-error-modal button').first().click();
    await button(page, 'Create card and send invitation').click();
    await expect(page.getByText('Pending activation by Marta')).toBeVisible();

    await page.goto(cardList);
    await page.getByRole('tab', { name: 'Other passengers' }).click();
    await expect(card(page, 'Marta G.')).toContainText('Pending activation by Marta Vidal');
    // The card exists from now on but stays disabled until the guest accepts it. The email keeps
    // the capitals it was typed with, while the document number was brought into one form.
    expect(cardRecord(world, cardById(world, '3012'))).toMatchObject({
      document: '36925814G',
      inviteMail: 'Marta+Ferry@club.example',
      nameInvitation: 'ANA FERRER SOLER',
      quaylinePaymentId: 3205,
      enabled: false,
    });
    // The total would be higher if a double click or the failed save had made a card of its own.
    expect(world.quayline.cards).toHaveLength(12);
  });
});

/** Ana has made this card for Marta, and pays for it. */
const invitation = 'corvenna://quaylineAddData/true/invitation/3006';
/**
 * Looks the card up at each call, so a test can read it before and after a request.
 */
const invited = (world: World) => cardRecord(world, cardById(world, '3006'));
const banner = (page: Page) => page.getByRole('heading', { name: 'Activate now the guest card' });
/**
 * The app keeps the link in local storage until it is done with it, and getItem gives null once
 * the entry is gone. The check polls because the removal may come later than the change seen on
 * the page.
 */
const isForgotten = (page: Page) =>
  expect.poll(() => page.evaluate(() => localStorage.getItem('deepLinkData'))).toBeNull();

test('an invitation waits until the guest who opens it has signed in', async ({ page, world }) => {
  await page.goto('/');
  await openLink(page, invitation);
  await expect(button(page, 'Create an account')).toBeVisible();
  // Nobody is signed in yet, so the link may not cause a request for the card.
  expect(asked(world, 'quayline/card')).toEqual([]);

  // This is a full page load, so the invitation has to survive outside the memory of the page to
  // be there after the login.
  await page.goto('/login');
  await page.locator('#access-account').click();
  await page.locator('#document-id').fill('36925814G');
  await page.locator('#password').fill('llevant5');
  await page.locator('#login-button').click();
  await expect(banner(page)).toHaveText('Activate now the guest card that Ana sent you!');
});

test.describe('a member without a card', () => {
  test.use({ stored: signedIn('36925814G', 'llevant5') });

  // Goes from the banner to the page of the invitation. Both have a button with the same name, so
  // the heading is awaited here: a caller that pressed again too early would hit the banner a
  // second time.
  const openInvitation = async (page: Page) => {
    await button(page, 'Activate your card now').click();
    const title = 'Activate the Quayline card shared with you by Ana';
    await expect(page.getByRole('heading', { name: title })).toBeVisible();
  };
  // Brings the guest to the point where they show who they are. Callers go on either by scanning a
  // document or by typing the details in.
  const follow = async (page: Page) => {
    await page.goto('/');
    await openLink(page, invitation);
    await expect(banner(page)).toBeVisible();
    await openInvitation(page);
    await button(page, 'Activate your card now').click();
  };
  const success = (page: Page) => page.getByText('Quayline guest card activated successfully');

  test('is led to an invitation as long as it holds', async ({ page, world }) => {
    await page.goto('/');
    await expect(button(page, 'Discover how it works')).toBeVisible();
    await page.locator('app-practical-information').scrollIntoViewIfNeeded();
    // The page has been scrolled down and the answer about the card comes late. The usual offer
    // must give way and the banner come into view without the guest scrolling back.
    world.interruptions.push({ path: 'quayline/card', delay: 1000, times: 1 });
    await openLink(page, invitation);
    await expect(button(page, 'Discover how it works')).toHaveCount(0);
    await expect(banner(page)).toBeInViewport();
    await openInvitation(page);
    // Looking at an invitation doesn't use it up: after a reload the banner is there again.
    await page.reload();
    await expect(banner(page)).toBeVisible();

    await openInvitation(page);
    // The card disappears while its page is open. Going back has to notice that, so the banner
    // goes and the home page offers the way to a card of one's own again.
    removeCards(world, ({ quaylineId }) => quaylineId === 3006);
    await button(page, 'Back').click();
    await expect(banner(page)).toHaveCount(0);
    await button(page, 'Discover how it works').click();
    await expect(button(page, 'Get your card now')).toBeVisible();
  });

  test('accepts one by their document, and pays nothing', async ({ page, world }) => {
    await follow(page);
    await scanDocument(page, 'Marta');
    await button(page, 'Continue').click();
    await button(page, 'Confirm and continue').click();
    await button(page, 'Continue').click();
    await expect(success(page)).toBeVisible();
    await expect(page.getByText('the payment method Ana Ferrer Soler has set up')).toBeVisible();
    // Accepting ties the card to the guest's member id and empties blockedUser, which held the
    // name of the sender. The birthdate is stored as noon UTC, which is still 15 March in a time
    // zone eleven hours ahead or twelve behind.
    expect(invited(world)).toMatchObject({
      enabled: true,
      blockedUser: '',
      birthdate: '1990-03-15T12:00:00.000Z',
      quaylinePaymentId: 3203,
      memberId: 100001,
    });
    await isForgotten(page);
    await button(page, 'View my guest card').click();
    await expect(page.locator('corvenna-card:not([inert])')).toContainText('Marta Vidal Ros');
  });

  test('has the card also when the answer that says so is lost', async ({ page, world }) => {
    await follow(page);
    await scanDocument(page, 'Marta');
    await button(page, 'Continue').click();
    await button(page, 'Confirm and continue').click();
    // With isCarriedOut the save takes effect although its answer is a 500. The guest sees an
    // error while the card is already theirs, so the way back home has to find the card rather
    // than go by the failed answer.
    world.interruptions.push({ path: 'quayline/save', status: 500, isCarriedOut: true, times: 1 });
    await button(page, 'Continue').click();
    await page.locator('app-error-modal button').first().click();
    await button(page, 'Back').click();
    await expect(button(page, 'Scan document')).toBeVisible();
    await button(page, 'Back').click();
    await expect(button(page, 'Open Quayline card')).toBeVisible();
  });

  test('accepts one by typing, and only then is told so', async ({ page, world }) => {
    await follow(page);
    await button(page, 'Enter details manually').click();
    await button(page, 'Save').click();
    await proveResidence(page);
    await page.getByRole('dialog').getByRole('button', { name: 'Continue' }).click();

    // Continue stays disabled until the route is chosen.
    await expect(button(page, 'Continue')).toBeDisabled();
    await choose(page, '#origin', 'Ibiza');
    await choose(page, '#destination', 'Formentera');
    // Unlike the lost answer in the test before, this save isn't carried out. The record must
    // still be disabled afterwards, and the page may not speak of success.
    world.interruptions.push({ path: 'quayline/save', status: 500, times: 1 });
    await button(page, 'Continue').click();
    await expect(failure(page)).toBeVisible();
    await expect(success(page)).toHaveCount(0);
    expect(invited(world).enabled).toBe(false);

    await page.locator('app-error-modal button').first().click();
    await button(page, 'Continue').click();
    await expect(success(page)).toBeVisible();
    expect(invited(world)).toMatchObject({ enabled: true, residenceLocation: 'Formentera' });
    await button(page, 'Return to Home').click();
    // The route chosen during the activation is also kept as the favourite route of the member.
    await page.goto('/favorite-route');
    await expect(page.locator('app-personal-data-route')).toContainText('Ibiza - Formentera');
  });
});

test.describe('a member with a card', () => {
  test.use({ stored: signedIn('47250613B', 'puerto3') });

  const claim = (page: Page) =>
    page.getByRole('heading', { name: 'You have a new Quayline card shared by' });
  /** The card of the invitation is for this member. */
  const invite = (world: World) => {
    // The document of the holder decides whom the invitation is for. It is changed to that of the
    // signed-in member, which has to happen before the link is opened; without it, card 3006
    // counts as somebody else's and the link is forgotten, as the last tests here show.
    const holder = world.quayline.holders.find(({ quaylineUserId }) => quaylineUserId === 3106)!;
    Object.assign(holder, { name: 'PAU', document: '47250613B' });
  };

  test('accepts another one by its link alone', async ({ page, world }) => {
    invite(world);
    await page.goto('/');
    await openLink(page, invitation);
    // No button was pressed between the link and this heading: a member who has a card already
    // isn't asked for a document again.
    await expect(claim(page)).toBeVisible();
    expect(invited(world)).toMatchObject({ enabled: true, memberId: 100001, name: 'PAU' });
    await isForgotten(page);
    await button(page, 'View my guest card').click();
    await expect(page.locator('corvenna-card:not([inert])')).toContainText('Ana Ferrer Soler');
  });

  test('is told of no card that the company refuses, and can try again', async ({
    page,
    world,
  }) => {
    invite(world);
    // The sender's name gets angle brackets, which the headings below must show as plain text
    // instead of turning them into markup.
    changeCard(world, cardById(world, '3006'), { blockedUser: 'ANA <B>' });
    // Without times this failure holds for each save until the list is emptied further down.
    world.interruptions.push({ path: 'quayline/save', status: 500 });

    await page.goto('/');
    await openLink(page, invitation);
    await expect(failure(page)).toBeVisible();
    await page.locator('app-error-modal button').first().click();
    // When the activation by the link fails, the member is left on the page of the invitation,
    // from where they can try again by its button.
    await expect(page.getByRole('heading', { name: 'shared with you by Ana <b>' })).toBeVisible();
    await expect(claim(page)).toHaveCount(0);

    // Whoever has had enough isn't led there again by the home page.
    await button(page, 'Back').click();
    await expect(button(page, 'Open Quayline card')).toBeVisible();
    await expect(page).toHaveURL('/tabs/next-trip');
    // Opening the link again is a new attempt, even after the member has turned away from the
    // invitation.
    await openLink(page, invitation);
    await expect(failure(page)).toBeVisible();
    await page.locator('app-error-modal button').first().click();

    world.interruptions.length = 0;
    await button(page, 'Activate your card now').click();
    await expect(claim(page)).toHaveText('You have a new Quayline card shared by Ana <b>');
    expect(invited(world).enabled).toBe(true);
  });

  // Each pair makes a test of its own. Card 3006 is for somebody else here because invite isn't
  // called, and x isn't even a number.
  for (const [what, id] of [
    ['for somebody else', '3006'],
    ['that was accepted', '3011'],
    ['that is gone', '9999'],
    ['without a card', 'x'],
  ]) {
    test(`forgets an invitation ${what}`, async ({ page }) => {
      await page.goto('/');
      await openLink(page, `corvenna://quaylineAddData/true/invitation/${id}`);
      // Waiting for the link to be dropped comes first, since the checks for an absent banner and
      // error could otherwise pass before the app has looked at the card.
      await isForgotten(page);
      await expect(page).toHaveURL('/tabs/next-trip');
      await expect(banner(page)).toHaveCount(0);
      await expect(failure(page)).toHaveCount(0);
    });
  }
});
