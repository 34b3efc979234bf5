/*
 * Three tours of a guest, each a list of named steps with a function that drives the page. A step
 * goes on from what the one before left on screen, so taps rely on an open menu, dialog or form,
 * while steps that call page.goto begin at an address. Where the sandbox must answer in a special
 * way, the step changes the shared world before it acts.
 */
import { startOn } from '../phone.ts';
import { back, backAndTap, guest, start, tap, type Tours } from './tour.ts';

/** What anybody sees who opens the app, up to a member of the club. */
export const everybody: Tours = {
  start: {
    stored: guest,
    steps: [
      ['home', start('/')],
      ['menu', tap('app-next-trip app-header button')],
      ['settings', tap('app-menu .card:last-of-type button')],
      [
        'languages',
        async (page) => {
          // The settings must go first, as the button wanted next is in the menu below. It is the
          // second of its card, and tap would take the first.
          await tap('app-menu-back button')(page);
          await page.locator('app-menu .card:last-of-type button').nth(1).click();
        },
      ],
      ['terms', (page) => page.goto('/conditions')],
      ['privacy', (page) => page.goto('/privacy-policies')],
      [
        'introduction',
        async (page) => {
          await page.goto('/initial-intro');
          // Whoever touches the slides stops them.
          await page.locator('app-slides').dispatchEvent('pointerdown');
        },
      ],
      [
        'old version',
        (page, world) => {
          // Set before the address is opened, so that the starting app already meets it.
          world.switches.needUpdate = true;
          return page.goto('/');
        },
      ],
      [
        'no network',
        async (page) => {
          await startOn(page, { online: false });
          await page.goto('/');
          // The address may be reached before the dialog is up.
          await page.getByRole('dialog').waitFor();
        },
      ],
    ],
  },
  'sign in': {
    stored: guest,
    steps: [
      ['welcome', (page) => page.goto('/login')],
      ['sign in', tap('#access-account')],
      [
        'wrong entries',
        async (page) => {
          await page.locator('#document-id').fill('12');
          await page.locator('#password').fill('ab');
        },
      ],
      [
        'refused',
        async (page) => {
          // Well formed, unlike the entries before, so the refusal has to come from the answer to
          // the login.
          await page.locator('#document-id').fill('12345678Z');
          await page.locator('#password').fill('velero2');
          await tap('#login-button')(page);
        },
      ],
      ['forgotten', backAndTap('#remember-password')],
      [
        'sent',
        async (page) => {
          // The sign-in form has a field of the same id, hence the component in front.
          await page.locator('app-recover-password #document-id').fill('12345678Z');
          await tap('#send')(page);
        },
      ],
      [
        'servers away',
        async (page, world) => {
          // Nothing is filled in again: the tap relies on the sign-in form as it was left.
          await back(page);
          world.interruptions.push({ path: 'api', connection: 'lost' });
          await tap('#login-button')(page);
        },
      ],
    ],
  },
  'join the club': {
    stored: guest,
    steps: [
      ['document', (page) => page.goto('/login/signup')],
      ['kinds of documents', tap('#document-list')],
      [
        'wrong entries',
        async (page) => {
          await tap('app-select-document-modal input')(page);
          // The letter is wrong: 12345678 leaves 14 when divided by 23, which stands for Z.
          await page.locator('#document-id').fill('12345678A');
        },
      ],
      [
        'personal data',
        async (page) => {
          // A valid number, as remainder 0 gives T.
          await page.locator('#document-id').fill('00000000T');
          await page.locator('#password').fill('Abcd1!');
          await page.locator('#accept-conditions').check();
          await tap('#create-account')(page);
          await page.locator('#register').waitFor();
        },
      ],
      ['missing data', tap('#register')],
      ['welcome', (page) => page.goto('/login/signup-successful')],
    ],
  },
};
