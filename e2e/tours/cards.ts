/*
 * Walks through the Quayline cards: the wallet with its codes, the list, changes to one card, new
 * cards for an adult, a vehicle, a child or the member, an invitation, and the ways to pay. A tour
 * runs on one page from a stored session, and many steps need the form or dialog that the one
 * before left open. Steps that need a special state set it in the world first and load the page
 * afterwards, so that the app asks anew. The helpers pickFirst and scanDocument cover the two
 * entries made in several places: a choice from a list and a document before the camera.
 */
import type { Page } from '@playwright/test';
import { customers } from '../../sandbox/members/seeded-members.ts';
import { addFailedCharge } from '../../sandbox/quayline/quayline.ts';
import { signedIn } from '../members.ts';
import { openLink } from '../phone.ts';
import { back, backAndTap, member, start, tap, type Tours } from './tour.ts';

/** The first entry of the list that a field opens. */
const pickFirst = (field: string) => async (page: Page) => {
  // A choice takes three taps: open the field, take a radio button in its dialog, confirm with
  // #accept. No entry is named, so the step doesn't depend on what the list holds, just on its not
  // being empty.
  await tap(field)(page);
  await tap('[role=dialog] input[type=radio]')(page);
  await tap('#accept')(page);
};

/** Lays one of the browser's samples before the camera. */
async function scanDocument(page: Page, document: string): Promise<void> {
  // The page that asks for the document has to be on the screen, which is why callers go back
  // first after an earlier scan. The name must be the sample's whole text, capitals included,
  // because of exact.
  await tap('corvenna-create-by-dni .row')(page);
  await page.locator('.phone-sheet').getByText(document, { exact: true }).click();
}

/** The Quayline cards. */
export const cards: Tours = {
  wallet: {
    stored: member,
    steps: [
      ['codes', start('/quay-line/qr-card')],
      ['take it along', tap('corvenna-card-qr .glass')],
      [
        'a code, large',
        async (page) => {
          // Leaves what 'take it along' opened, as the code to be tapped belongs to the card
          // beneath.
          await back(page);
          await tap('corvenna-card .code')(page);
        },
      ],
      ['a code for clients', backAndTap('corvenna-card .foot-line .button')],
      ['for several cards', tap('corvenna-modal-promo [type=checkbox]')],
      ['vehicles', backAndTap('corvenna-card-qr [role=tab]:nth-child(2)')],
      ['another code', tap('corvenna-card .foot-line .button')],
      ['blocked', backAndTap('corvenna-card-qr [role=tab]:nth-child(3)')],
      ['space for a vehicle', (page) => page.goto('/quay-line/qr-card/dispo?card=3007')],
      ['a place for sure', tap('corvenna-dispo-vehicle .foot .button')],
      [
        'to be paid',
        async (page, world) => {
          // The charge is added before the page is loaded, so that the wallet finds it when it
          // opens.
          addFailedCharge(world, customers.ana, 1250);
          await page.goto('/quay-line/qr-card');
          await tap('corvenna-unpaid-modal footer .button')(page);
        },
      ],
    ],
  },
  cards: {
    stored: member,
    steps: [
      [
        'awaited',
        async (page, world) => {
          // The limit of 3 is set before the first load, though the step that is about it, 'as
          // many as there may be', comes much later.
          world.quayline.terms.set(customers.ana, { quaylineMaxQRs: 3 });
          // The long delay keeps the placeholder on the screen for this step. With times at 1 it
          // is used up by the first request, so the reload in the next step gets its cards without
          // the wait.
          world.interruptions.push({ path: 'quayline/cards', delay: 8000, times: 1 });
          await page.goto('/quay-line/manage-card/list');
          await page.locator('app-placeholder').waitFor();
        },
      ],
      [
        'own cards',
        async (page) => {
          await page.reload();
          await page.locator('app-card-rows').waitFor();
        },
      ],
      ['what they offer', tap('corvenna-card-list corvenna-info-modal .button')],
      ['of other people', backAndTap('corvenna-card-list [role=tab]:nth-of-type(2)')],
      ['of vehicles', tap('corvenna-card-list [role=tab]:last-of-type')],
      ['as many as there may be', tap('corvenna-manage-card app-header .end button')],
      [
        'servers away',
        async (page, world) => {
          // Without times the failure isn't limited to one request. It stands last because the
          // other steps need the cards.
          world.interruptions.push({ path: 'quayline/cards', status: 500 });
          await page.reload();
          await page.locator('app-load-failure').waitFor();
        },
      ],
    ],
  },
  'a card to change': {
    stored: member,
    steps: [
      ['own', start('/quay-line/qr-card/edit/3001')],
      ['what to call it', tap('app-details-card button')],
      ['how to pay', backAndTap('app-details-card:nth-of-type(2) button')],
      ['who boards with it', backAndTap('app-details-card:nth-of-type(3) button')],
      ['to be deleted', backAndTap('corvenna-edit-card .row:last-of-type')],
      ['from another member', (page) => page.goto('/quay-line/qr-card/edit/3002')],
      ['blocked', (page) => page.goto('/quay-line/qr-card/edit/3003')],
      ['to be used again', tap('corvenna-edit-card .row')],
      ['of a guest', (page) => page.goto('/quay-line/qr-card/edit/3006')],
      ['invited again', tap('corvenna-edit-card .invitation .button')],
      ['invitation sent', tap('corvenna-invitation-manage-email .button')],
      ['of a vehicle', (page) => page.goto('/quay-line/qr-card/edit/3007')],
      ['not there', (page) => page.goto('/quay-line/qr-card/edit/1')],
    ],
  },
  'a card for another adult': {
    stored: member,
    steps: [
      ['who it is', start('/quay-line/manage-card/new-card/others')],
      [
        'wrong entries',
        async (page) => {
          const fields = page.locator('corvenna-new-adult-card input');
          // The texts go in by position: index 0 gets 'Marta', 1 'Vidal', 2 stays empty and 3 gets
          // '1234567A', with seven digits where a full number has eight. Just the last one is
          // wrong, as the next step corrects that field alone and goes on with the third still
          // empty.
          for (const [index, text] of ['Marta', 'Vidal', '', '1234567A'].entries()) {
            await fields.nth(index).fill(text);
            // Each field is left after it is filled, the last one too, which would otherwise keep
            // the focus and might not show its error yet.
            await fields.nth(index).blur();
          }
        },
      ],
      [
        'where to invite them',
        async (page) => {
          await page.locator('corvenna-new-adult-card input').last().fill('36925814G');
          await tap('corvenna-new-adult-card .foot .button')(page);
          // Nothing is picked on the page of payment methods, so this relies on one being chosen
          // when it opens.
          await tap('corvenna-payment-methods-list .foot .button')(page);
          await tap('corvenna-alias input')(page);
          await tap('corvenna-alias .foot .button')(page);
        },
      ],
      [
        'to be confirmed',
        async (page) => {
          await page.locator('corvenna-invitation-email input').fill('marta@example.com');
          await tap('corvenna-invitation-email .foot .button')(page);
        },
      ],
      [
        'invited',
        async (page) => {
          await tap('corvenna-adult-summary .foot .button')(page);
          // The tap ends before the answer is there. Waiting for the ring makes sure that the step
          // ends on the result.
          await page.locator('corvenna-success .ring').waitFor();
        },
      ],
    ],
  },
  'an invitation to a card': {
    stored: signedIn('36925814G', 'llevant5'),
    steps: [
      [
        'at home',
        async (page) => {
          // The app has to be running before the link is opened, since openLink works on the page
          // that is already there.
          await start('/')(page);
          await openLink(page, 'corvenna://quaylineAddData/true/invitation/3006');
          await page.locator('corvenna-banner-info-quay-line').waitFor();
        },
      ],
      ['what it is', tap('#get-your-cards')],
      [
        'favourite route',
        async (page) => {
          // Passes in one go through pages that are mostly steps of their own in 'a first card',
          // and stops at the first one that is new.
          await tap('corvenna-info-card .foot .button')(page);
          await tap('corvenna-create-by-dni .button.text')(page);
          await tap('[role=dialog] .button:not(.second)')(page);
          await pickFirst('app-residence-fields app-field:nth-of-type(1) button')(page);
          await pickFirst('app-residence-fields app-field:nth-of-type(2) button')(page);
          await tap('corvenna-bonus-resident [type=checkbox]')(page);
          await tap('corvenna-bonus-resident .foot .button')(page);
          await tap('corvenna-check-bonus .button')(page);
          await page.locator('corvenna-personalize').waitFor();
        },
      ],
      [
        'accepted',
        async (page) => {
          await pickFirst('#origin')(page);
          await pickFirst('#destination')(page);
          await tap('corvenna-personalize .foot .button')(page);
          await page.locator('app-guest-card').waitFor();
        },
      ],
    ],
  },
  'a card for a vehicle': {
    stored: member,
    steps: [
      ['for whom', start('/quay-line/manage-card/new-card')],
      ['which one', tap('corvenna-new-card .row:nth-of-type(4)')],
      ['saved ones', tap('app-fill-list button')],
      [
        'a car',
        async (page) => {
          await tap('app-fill-list button:nth-of-type(2)')(page);
          // The saved vehicle has filled the form, so emptying the model leaves one mistake, and
          // the next step has just this field to put right.
          await page.locator('#model').fill('');
          await page.locator('#model').blur();
        },
      ],
      [
        'what pays for it',
        async (page) => {
          await page.locator('#model').fill('CLIO');
          await tap('corvenna-add-vehicle .foot .button')(page);
        },
      ],
      ['what to call it', tap('corvenna-payment-methods-list .foot .button')],
      [
        'made',
        async (page) => {
          await tap('corvenna-alias input')(page);
          await tap('corvenna-alias .foot .button')(page);
          await page.locator('corvenna-success .ring').waitFor();
        },
      ],
    ],
  },
  'a first card': {
    stored: signedIn('36925814G', 'llevant5'),
    steps: [
      ['what it offers', start('/quay-line/manage-card/info')],
      ['who gets it', tap('corvenna-info-card .foot .button')],
      ['typed', tap('corvenna-create-by-dni .button.text')],
      ['to be interrupted', tap('corvenna-add-data-modal header button')],
      [
        'scanned',
        async (page) => {
          // The question whether to interrupt is answered twice: the header's button raised it in
          // the step before, and going back raises it again. After that the footer's second button
          // leads from typing to scanning.
          await tap('corvenna-interruption-proccess .button')(page);
          await back(page);
          await tap('corvenna-interruption-proccess .button')(page);
          await tap('corvenna-add-data-modal footer .second')(page);
          // This sample bears the number that the tour is signed in with, so the card is the
          // member's own.
          await scanDocument(page, 'Marta (36925814G)');
        },
      ],
      ['what was read', tap('corvenna-create-by-dni .foot .button')],
      ['no resident', tap('corvenna-summary .foot .button')],
      [
        'a resident',
        async (page) => {
          // The notice came because the foot button was tapped with the box empty. It is closed
          // and the box ticked, so the same button leads to the proof of residence in the next
          // step.
          await tap('corvenna-no-selected-resident header button')(page);
          await tap('corvenna-summary [type=checkbox]')(page);
        },
      ],
      ['proof of residence', tap('corvenna-summary .foot .button')],
      [
        'proved',
        async (page) => {
          await pickFirst('app-residence-fields app-select button')(page);
          await pickFirst('app-residence-fields app-field:nth-of-type(2) button')(page);
          await tap('corvenna-bonus-resident [type=checkbox]')(page);
          await tap('corvenna-bonus-resident .foot .button')(page);
        },
      ],
      ['made', tap('corvenna-check-bonus .button')],
      ['one for others too', tap('corvenna-success .foot .button')],
    ],
  },
  'a card for a child': {
    stored: member,
    steps: [
      ['whose document', start('/quay-line/manage-card/new-card/children')],
      ['an adult', (page) => scanDocument(page, 'Who turns 18 today')],
      [
        'nothing to be read',
        async (page) => {
          // Closes what the adult's document brought up, so that the row for scanning can be
          // reached again.
          await back(page);
          await scanDocument(page, 'A document without a number');
        },
      ],
      [
        'what was read',
        async (page) => {
          await back(page);
          await scanDocument(page, "A child's passport");
          await tap('corvenna-create-by-dni .foot .button')(page);
        },
      ],
      [
        'no proof with a passport',
        async (page) => {
          await tap('corvenna-summary [type=checkbox]')(page);
          await tap('corvenna-summary .foot .button')(page);
        },
      ],
      [
        'what pays for it',
        async (page) => {
          await back(page);
          // The box was ticked in the step before, so this tap clears it. The foot button then
          // brings the notice for those who aren't residents, and its own button goes on to the
          // payment, where 'a first card' closes the notice instead.
          await tap('corvenna-summary [type=checkbox]')(page);
          await tap('corvenna-summary .foot .button')(page);
          await tap('corvenna-no-selected-resident .button')(page);
        },
      ],
      [
        'its name',
        async (page) => {
          await tap('corvenna-payment-methods-list .foot .button')(page);
          // Takes a name other than the one already chosen. Without :not(:checked) the tap could
          // land on the chosen one and change nothing.
          await tap('corvenna-alias [type=radio]:not(:checked)')(page);
        },
      ],
      ['made', tap('corvenna-alias .foot .button')],
    ],
  },
  'what pays for cards': {
    stored: member,
    steps: [
      ['stored', (page) => page.goto('/quay-line/payment-methods/list')],
      ['to be deleted', tap('corvenna-payments-list .button.small')],
      [
        'none',
        async (page, world) => {
          // Empties the array in place, so that whatever else holds it sees the change too. All
          // stored methods go, which is why the step that needs one to delete comes earlier.
          world.quayline.methods.length = 0;
          await page.reload();
        },
      ],
      ['which kind', tap('corvenna-payments-list .button')],
      [
        'added',
        async (page) => {
          await tap('corvenna-select-payment-method .row')(page);
          // The first button of the frame accepts and the last one, in the next step, refuses. The
          // ring appears for both, so waiting for it shows that an answer came but not which one.
          await page.frameLocator('iframe').getByRole('button').first().click();
          await page.locator('corvenna-add-card .ring').waitFor();
        },
      ],
      [
        'refused',
        async (page) => {
          await tap('corvenna-add-card .button')(page);
          // The list now holds the method just added, and with it a small button to delete it. The
          // plain .button of 'which kind' would match that as well, so the link is asked for.
          await tap('corvenna-payments-list a.button')(page);
          await tap('corvenna-select-payment-method .row')(page);
          await page.frameLocator('iframe').getByRole('button').last().click();
          await page.locator('corvenna-add-card .ring').waitFor();
        },
      ],
    ],
  },
};
