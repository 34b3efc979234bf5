/*
 * Checks the home page as visitors and members see it, together with the menu and the language,
 * and how it copes with contents that are late, incomplete or absent. Tests prepare the servers'
 * answers in world.interruptions before the step that asks for them, then look at what the page
 * makes of them. Several checks are about something not appearing, so they first wait for a sign
 * that the page has got that far.
 */
import type { Page } from '@playwright/test';
import { configuration } from '../sandbox/configuration.ts';
import { expect, test } from './app.ts';
import { signedIn } from './members.ts';
import { pressBack } from './phone.ts';
import { searchByLink } from './search.ts';

/**
 * A link in the app's own scheme, which a slide can carry just like a path of the website.
 */
const searchLink = 'corvenna://trayecto/DEN-IBZ/adultos/2';

/**
 * Ionic scrolls an element inside ion-content and not the window, so the offset has to be set on
 * that element.
 */
const scrollTo = (page: Page, offset: number) =>
  page
    .locator('app-next-trip ion-content .inner-scroll')
    .evaluate((content, top) => content.scrollTo({ top }), offset);

test('a visitor finds the way to a search, the club and practical answers', async ({ page }) => {
  await page.goto('/');
  const hero = page.getByText('The sea begins when you cast off.');
  await expect(hero).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Travelling with us pays off' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'When to be at the port' })).toBeVisible();

  const header = page.locator('app-next-trip app-header');
  // One pixel on either side of 300: beyond it the header gets its colour and the headline is
  // hidden, before it the header is transparent. Scrolling down first also shows that the change
  // is undone on the way back.
  for (const [offset, colour] of [
    [301, 'rgb(0, 91, 104)'],
    [299, 'rgba(0, 0, 0, 0)'],
  ] as const) {
    await scrollTo(page, offset);
    await expect(header).toHaveCSS('background-color', colour);
    await expect(hero).toBeVisible({ visible: offset < 300 });
  }

  await page.getByRole('button', { name: 'Search for port or city' }).click();
  await expect(page).toHaveURL('/where-we-take-you');
});

test('what editors have written by half is left out, and every link leads on', async ({
  page,
  world,
}) => {
  // The paths come from the configuration of the sandbox, so they need no second copy here.
  const { images, clubAdvantatges, practicalInformationContent } = configuration.liferay;
  const slide = (titulo: string, url?: string) => ({ titulo, texto: '…', textoBoton: 'Go', url });
  // The club's advantages arrive as an object without content, so their section is left out. Of
  // four slides the empty one is dropped, and "Soon" stays without a button because it has no
  // address: three slides, two buttons. Of the practical entries only "Fleet" has a link that
  // leads somewhere.
  world.interruptions.push(
    { path: clubAdvantatges, body: {} },
    {
      path: images,
      body: [slide('Offers', '/ofertas'), slide('To Ibiza', searchLink), slide('Soon'), {}],
    },
    {
      path: practicalInformationContent,
      body: [{ title: 'Lost' }, { title: 'Later', link: '99' }, { title: 'Fleet', link: 'flota' }],
    },
  );
  await page.goto('/');
  const slides = page.locator('app-home-slides article');
  await expect(slides).toHaveCount(3);
  await expect(slides.getByRole('button')).toHaveCount(2);
  await expect(page.locator('app-club-advantages')).toHaveCount(0);
  await expect(page.locator('app-practical-information').getByRole('button')).toHaveText([
    'Fleet',
    'Go to the Help Centre',
  ]);

  for (const [name, title] of [
    ['Fleet', 'flota'],
    ['Go', 'ofertas'],
  ]) {
    // The exact name keeps "Go" from matching "Go to the Help Centre". Two slides have such a
    // button, and the first is the one with the offers.
    await page.getByRole('button', { name, exact: true }).first().click();
    await page.getByRole('dialog', { name: title }).getByRole('button', { name: 'Close' }).click();
  }
  // Comes last because this link leaves the home page, while the dialogs before it only cover it.
  await slides.filter({ hasText: 'To Ibiza' }).getByRole('button').click();
  await expect(page.getByRole('button', { name: 'DENIA - IBIZA' })).toBeVisible();
});

test.describe('a member', () => {
  test.use({ stored: signedIn('41520964F', 'marina2') });

  test('is greeted by name, asked to join nothing, and finds the way out', async ({ page }) => {
    await page.goto('/');
    const greeting = page.getByRole('heading', { name: 'Maria Del Mar, where can we take you?' });
    await expect(greeting).toBeVisible();
    await expect(page.getByRole('heading', { name: 'Practical information' })).toBeVisible();
    await expect(page.getByRole('button', { name: 'Create an account' })).toHaveCount(0);

    await page.getByRole('button', { name: 'Menu' }).click();
    await page.getByRole('button', { name: 'Exit' }).click();
    await expect(page).toHaveURL('/login');
    // The menu itself must have closed as well, not just the page beneath it changed.
    await expect(page.getByRole('button', { name: 'Exit' })).toBeHidden();
  });

  test('without trips gets the picture late, and nothing moves for whoever reads on', async ({
    page,
    world,
  }) => {
    // An empty list of trips that takes 1.5 seconds leaves time to see the low form of the
    // picture, before the page knows that there is no trip to show.
    world.interruptions.push({ path: 'reservasusuario', status: 200, body: [], delay: 1500 });
    const headline = page.getByText('The sea begins when you cast off.');
    await page.goto('/');
    await expect(page.locator('app-home-hero.low')).toBeVisible();
    await expect(headline).toBeInViewport();

    await page.reload();
    await expect(page.locator('app-home-hero.low')).toBeVisible();
    await scrollTo(page, 60);
    const search = page.getByRole('button', { name: 'Search for port or city' });
    // The position is measured from the top of the visible area. When the picture above grows, the
    // button keeps its place only if the scroll offset grows with it. Rounding ignores fractions
    // of a pixel.
    const top = async () => Math.round((await search.boundingBox())!.y);
    const before = await top();
    // The comparison means something only once the picture has reached its full height.
    await expect(page.locator('app-home-hero:not(.low)')).toBeVisible();
    await expect.poll(top).toBe(before);
  });

  test('needs neither a name nor a favourite route', async ({ page, world }) => {
    // Without a name the general greeting is used, but the member must not be taken for a visitor
    // and invited to create an account. Without a favourite route the search begins with an empty
    // choice of port.
    const body = { numDoc: '41520964F', nombre: null, rutaFavorita: null };
    world.interruptions.push({ path: 'club/datos', status: 200, body });
    await page.goto('/');
    await expect(page.getByRole('heading', { name: 'Where can we take you?' })).toBeVisible();
    await expect(page.getByRole('button', { name: 'Create an account' })).toHaveCount(0);
    await page.getByRole('button', { name: 'Search for port or city' }).click();
    await expect(page.getByRole('searchbox')).toBeVisible();
  });

  test('reads why a booking can not go on when the session ends', async ({ page, world }) => {
    await searchByLink(page, 'DEN-IBZ/ida/05032027');
    const seat = page.getByRole('button', { name: /^Seat/ }).first();
    await expect(seat).toBeVisible();
    // Added only after the seats are visible, so the first search succeeds. Choosing a residence
    // then sends the next one, which meets the ended session.
    world.interruptions.push({ path: 'planificacion', status: 401 });
    await page.getByRole('button', { name: 'Are you a resident?' }).click();
    await page.getByRole('radio').last().click();

    const notice = page.getByRole('dialog', { name: 'Your session has ended' });
    await expect(notice).toContainText('you will have to start it again');
    await expect(page).toHaveURL('/login');
    await notice.getByRole('button', { name: 'Understood' }).click();
    // One notice is enough: no second dialog may be left underneath once it has been answered.
    await expect(page.getByRole('dialog')).toHaveCount(0);
  });
});

test('a language chosen in the menu holds for the app, its contents and the next start', async ({
  page,
  world,
}) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('button', { name: 'English' }).click();
  const french = page.getByRole('button', { name: 'French' });
  await expect(french).toBeVisible();
  // Back closes the list of languages and leaves the menu open, which is why the language button
  // can be pressed again right away.
  await pressBack(page);
  await expect(french).toBeHidden();
  await page.getByRole('button', { name: 'English' }).click();
  await french.click();

  const greeting = page.getByRole('heading', { name: 'Où vous emmenons-nous ?' });
  await expect(greeting).toBeVisible();
  await expect(page.getByText('La mer commence quand on largue les amarres.')).toBeVisible();
  const contents = world.requests.filter(({ path }) => path.startsWith('/content/'));
  // Earlier requests were still made in English, so the latest one tells whether the contents are
  // fetched in the new language.
  expect(contents.at(-1)?.headers['accept-language']).toBe('fr-FR');
  const menu = page.getByRole('button', { name: 'Menu' });
  // The focus returns to the button that opened the menu, so a keyboard user does not start again
  // from the top.
  await expect(menu).toBeFocused();
  await menu.click();
  await expect(page.getByRole('button', { name: 'Lignes et horaires' })).toBeVisible();

  // A reload starts the app afresh, and the greeting stays French only if the choice was stored.
  await page.reload();
  await expect(greeting).toBeVisible();
});

for (const connection of ['lost', 'silent'] as const) {
  test(`the home page stands on its own while the content servers are ${connection}`, async ({
    page,
    world,
  }) => {
    // Both sources are cut, so what is visible afterwards has to come from the app itself.
    world.interruptions.push({ path: 'content', connection }, { path: 'site', connection });
    await page.goto('/');
    await expect(page.getByText('Good company on every crossing.')).toBeVisible();
    await expect(page.getByRole('button', { name: 'Go to the Help Centre' })).toBeVisible();
    // Contents that fail to arrive are no reason to disturb the visitor, so no error may open.
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await page.getByRole('button', { name: 'Search for port or city' }).click();
    await expect(page).toHaveURL('/where-we-take-you');
  });
}
