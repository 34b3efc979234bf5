/*
 * Checks how bookings are listed, opened, paid, filtered by year and added by locator, for members
 * and for guests. Tests shape `world.bookings` first, load a page, and then read the cards and the
 * detail page; some change `world` again and reload to see the app follow. Failures come from
 * `world.interruptions` or an intercepted route, and the clock from `today` or `comeBackAt`.
 * Members start with the bookings of the sandbox, so a test that counts on a single trip empties
 * that array before it adds its own.
 */
import type { Locator, Page } from '@playwright/test';
import { addBooking } from '../sandbox/bookings/bookings.ts';
import { type Line, lines } from '../sandbox/fleet/lines.ts';
import { type Port, ports } from '../sandbox/fleet/ports.ts';
import { asked, comeBackAt, expect, test } from './app.ts';
import { signedIn } from './members.ts';
import { openLink, pressBack } from './phone.ts';
import { findTrip } from './stored-booking.ts';

/**
 * Home draws the same card component, so the search is narrowed to the list; otherwise one locator
 * could match two cards.
 */
const cardOf = (page: Page, locator: string) =>
  page.locator('app-bookings app-next-trip-card', { hasText: locator });
/**
 * A long list is not drawn at once, so the card is looked up with `findTrip` before its button is
 * pressed.
 */
const seeBooking = async (page: Page, locator: string) =>
  (await findTrip(page, locator)).getByRole('button', { name: 'See booking' }).click();
const detail = (page: Page) => page.locator('app-reservation-data');

test.describe('a member', () => {
  test.use({ stored: signedIn('12345678Z', 'velero1') });

  test('opens a booking from the list and from home, and comes back', async ({ page }) => {
    await page.goto('/');
    const next = page.locator('app-member-trip');
    await expect(next.getByRole('heading', { name: 'Your next trip' })).toBeVisible();
    await next.getByRole('button', { name: 'See booking' }).click();
    await expect(detail(page)).toContainText('CHECKIN');
    await page.getByRole('button', { name: 'Back' }).click();
    // Back leads to where the booking was opened: home here, and the list in the second half of
    // this test.
    await expect(page).toHaveURL('/tabs/next-trip');

    await page.getByRole('tab', { name: 'Booking' }).click();
    const unpaid = cardOf(page, 'UNPAID1');
    await expect(unpaid).toContainText('You have a pending payment amount.');
    // An array with one entry also demands that there is just one button, so an unpaid booking
    // must not offer a boarding pass.
    await expect(unpaid.getByRole('button')).toHaveText(['See booking']);
    await findTrip(page, 'FAMILY1');
    await expect(cardOf(page, 'FAMILY1')).toContainText('3 Passengers | 1 Pet | 2 Vehicles');
    await seeBooking(page, 'FAMILY1');
    await expect(page.getByRole('button', { name: 'Changes' })).toBeEnabled();
    await page.getByRole('button', { name: 'Back' }).click();
    await expect(page).toHaveURL('/tabs/bookings');
  });

  test('finds a trip of their own once, also when it was added by its locator', async ({
    page,
    world,
  }) => {
    // Emptied so that the count of 1 at the end can mean nothing but the trip added here.
    world.bookings.length = 0;
    const { locator } = addBooking(world, { from: 'DEN', to: 'IBZ' });
    await page.goto('/new-reservation');
    await page.getByLabel('Supporting document').fill('12345678Z');
    await page.getByLabel('Locator').fill(locator);
    await page.getByRole('button', { name: 'Access my booking' }).click();
    await expect(page.getByRole('heading', { name: 'Your trips' })).toBeVisible();
    // The app now knows this trip twice, from the account and from the locator, and has to show
    // one card for it.
    await expect(page.getByRole('button', { name: 'See booking' })).toHaveCount(1);
  });

  test('sees the other bookings when the company tells nothing of one', async ({ page }) => {
    await page.route('**/reservasusuario?*', async (route) => {
      const response = await route.fetch();
      // The genuine answer is kept and gets an empty object in front and a null behind it. The app
      // must pass over both and still draw the rows between them.
      const rows = (await response.json()) as unknown[];
      await route.fulfill({ response, json: [{}, ...rows, null] });
    });
    await page.goto('/');
    const next = page.locator('app-member-trip');
    await expect(next.getByRole('button', { name: 'See booking' })).toBeVisible();
    await page.getByRole('tab', { name: 'Booking' }).click();
    await findTrip(page, 'FAMILY1');
    // Seven is what this member has in the sandbox. A card drawn for one of the broken rows would
    // make it more.
    await expect(page.locator('app-bookings app-next-trip-card')).toHaveCount(7);
  });

  test('reads a long list to its end, which is drawn on the way', async ({ page, world }) => {
    // Thirteen more and the seven of the sandbox make the 20 cards expected at the end.
    for (let inDays = 1; inDays <= 13; inDays++) {
      addBooking(world, { from: 'DEN', to: 'IBZ', inDays });
    }
    await page.goto('/tabs/bookings');
    const cards = page.locator('app-bookings app-next-trip-card');
    await expect(cards.nth(5)).toBeAttached();
    // `count()` does not wait or try again, so it tells how many cards are drawn at this moment.
    // With all 20 there at once, the list would not be drawn on the way.
    expect(await cards.count()).toBeLessThan(20);
    // Scrolling to the last card makes the list draw more, which gives it a new last card, so the
    // step is repeated until all are there. The short timeout inside keeps each round brief.
    await expect(async () => {
      await cards.last().scrollIntoViewIfNeeded();
      await expect(cards).toHaveCount(20, { timeout: 100 });
    }).toPass();
  });

  test('reads what the company has changed, and what to do from port to port', async ({
    page,
    world,
  }) => {
    const { locator: toMahon } = addBooking(world, { from: 'BAR', to: 'MAH', inDays: 3 });
    await page.goto('/tabs/bookings');
    await seeBooking(page, 'STOPPED');
    await page.getByRole('button', { name: 'View details' }).click();
    const notice = page.getByRole('dialog', { name: 'Notice about your reservation' });
    await expect(notice).toContainText('Your departure Denia-Ibiza on');
    await expect(notice).toContainText('Your trip has been cancelled.');
    await notice.getByRole('button', { name: 'I understand' }).click();

    await page.getByRole('button', { name: 'Back' }).click();
    await seeBooking(page, 'CHECKIN');
    await page.getByRole('tab', { name: 'Travel guide' }).click();
    await expect(page.getByRole('heading', { name: /^Your travel plan/ })).toHaveCount(2);
    await expect(page.getByText('Be at the port 90 minutes before the departure.')).toHaveCount(2);
    await expect(page.getByText('All passengers must carry their ID cards')).toHaveCount(2);

    await page.getByRole('button', { name: 'Back' }).click();
    await seeBooking(page, toMahon);
    await page.getByRole('tab', { name: 'Travel guide' }).click();
    await expect(page.getByRole('heading', { name: 'Welcome to Menorca' })).toBeVisible();
  });

  test('reads the name of a port that is newer than the app', async ({ page, world }) => {
    // There is no English name, so the English pages have to fall back on the Spanish one instead
    // of showing the code `CTG`.
    const names = { es: 'Cartagena' };
    // `ports` and `lines` are arrays of their modules, shared by whatever imports them in this
    // process. The casts allow the additions that their own types do not.
    (ports as Port[]).push({ code: 'CTG', latitude: 37.6, longitude: -0.98, names });
    // The new line copies all but the ports from an existing one, so that a booking between the
    // two ports can be made.
    (lines as Line[]).push({ ...lines[1], ports: ['CTG', 'IBZ'] });
    try {
      const { locator } = addBooking(world, { from: 'CTG', to: 'IBZ', inDays: 3 });
      await page.goto('/tabs/bookings');
      await expect(await findTrip(page, locator)).toContainText('Cartagena');
      await seeBooking(page, locator);
      await expect(detail(page)).not.toContainText('CTG');
      // The link names the ports in the opposite direction to the booking, and the button must
      // turn both codes into names.
      await openLink(page, 'corvenna://trayecto/IBZ-CTG');
      await expect(page.getByRole('button', { name: 'Ibiza - Cartagena' })).toBeVisible();

      // From here on the routes cannot be fetched, and after a new load the card must name the
      // port all the same.
      world.interruptions.push({ path: 'ruta', connection: 'lost' });
      await page.goto('/tabs/bookings');
      await expect(await findTrip(page, locator)).toContainText('Cartagena');
    } finally {
      // Runs after a failure too. The arrays outlive this test, and a port left behind would turn
      // up in later ones. `pop` takes off the last entry, so nothing else may be added in between.
      (ports as Port[]).pop();
      (lines as Line[]).pop();
    }
  });

  test('learns everywhere that a crossing is cancelled, and that the other one sails', async ({
    page,
    world,
  }) => {
    // Two different times make the crossings easy to tell apart: 08:00 is the cancelled outward
    // journey, 20:00 the return that still sails.
    const order = { from: 'DEN', to: 'IBZ', time: '08:00', backTime: '20:00' };
    world.bookings.length = 0;
    const { locator } = addBooking(world, {
      ...order,
      inDays: 1,
      backAfter: 2,
      cancelledDaysAgo: 0,
    });
    // Pages that were left can remain in the document, hidden. Without the filter their notices
    // would be counted as well.
    const cancelled = page.getByText('Your trip has been cancelled.').filter({ visible: true });
    // Home and the list must tell the same: the notice for the outward journey and the time of the
    // return, without the time that no longer applies.
    const isToldOn = async (card: Locator) => {
      await expect(card).toContainText('Outward: Your trip has been cancelled.');
      await expect(card).toContainText('20:00');
      await expect(card).not.toContainText('08:00');
    };
    await page.goto('/');
    await isToldOn(page.locator('app-member-trip app-next-trip-card'));
    await page.getByRole('tab', { name: 'Booking' }).click();
    await isToldOn(cardOf(page, locator));

    await seeBooking(page, locator);
    // Above its buttons, and on the card of the crossing.
    await expect(cancelled).toHaveCount(2);
    await expect(page.getByRole('button', { name: 'Changes', exact: true })).toBeEnabled();
    await expect(page.getByRole('button', { name: 'Go to the help centre' })).toBeVisible();
    await expect(detail(page)).toContainText('20:00');
    await expect(detail(page)).not.toContainText('08:00');
    await page.getByRole('tab', { name: 'Travel guide' }).click();
    await expect(cancelled).toHaveCount(2);
    // Instructions for the port are given for the return alone, as there is no ship to be on time
    // for on the way out.
    await expect(detail(page).getByText('Be at the port')).toHaveCount(1);
  });

  test.describe('in January', () => {
    // Five days into 2027 the latest trips lie in December 2026, so the filter has to open on the
    // year before the current one.
    test.use({ today: new Date('2027-01-05T09:00:00Z') });

    test('finds the previous trips of the last year', async ({ page }) => {
      await page.goto('/tabs/bookings');
      await page.getByRole('tab', { name: 'Previous bookings' }).click();
      await expect(page.getByRole('heading', { name: 'December 2026' })).toBeVisible();
      await expect(page.getByRole('button', { name: /^YEAR/ })).toContainText('2026');
    });
  });

  test.describe('in the evening', () => {
    // In February Spain is an hour ahead of UTC, so the clock there shows 18:30: after the ship of
    // 09:30 and before the one of 20:30.
    test.use({ today: new Date('2027-02-10T17:30:00Z') });

    test('finds the next ship at home, not the one that has arrived', async ({ page, world }) => {
      world.bookings.length = 0;
      const trip = { from: 'IBZ', to: 'FOR', inDays: 0 };
      // Both crossings are on the same day, so comparing dates alone would not be enough to choose
      // the evening one.
      const { locator: morning } = addBooking(world, { ...trip, time: '09:30' });
      const { locator: evening } = addBooking(world, { ...trip, time: '20:30' });
      await page.goto('/');
      const next = page.locator('app-member-trip');
      await expect(next).toContainText(evening);
      await expect(next).not.toContainText(morning);
      // Still at sea.
      const { locator: late } = addBooking(world, {
        from: 'DEN',
        to: 'IBZ',
        inDays: 0,
        time: '17:00',
      });
      // The new booking exists in the sandbox alone until the page is loaded again. It left before
      // the evening ship and takes its place on home.
      await page.reload();
      await expect(next).toContainText(late);
    });
  });

  test('pays a rest before they queue for boarding passes, and queues on the day', async ({
    page,
    world,
  }) => {
    // Home stays in the document behind the detail page, so counting visible texts keeps each
    // check to the page in front.
    const office = page.getByText('You have to go to the ticket office').filter({ visible: true });
    const trip = { from: 'DEN', to: 'IBZ', pending: 25.4 };
    world.bookings.length = 0;
    addBooking(world, { ...trip, inDays: 2 });
    await page.goto('/');
    const next = page.locator('app-member-trip');
    await expect(next).toContainText('You have a pending payment amount.');
    // Two days ahead the traveller can still pay in the app, so the ticket office is not mentioned
    // yet.
    await expect(office).toHaveCount(0);

    // The same debt on the day of departure. The first booking has to go, or home would have two
    // trips to choose from.
    world.bookings.length = 0;
    addBooking(world, { ...trip, inDays: 0, time: '17:00' });
    await page.reload();
    await expect(office).toHaveCount(1);
    // 25.4 is shown as `25,40`, with two decimals and a comma. `\s` before the sign also matches a
    // non-breaking space.
    await expect(next).toContainText(/You have a pending payment amount\.\s*25,40\s€/);
    await next.getByRole('button', { name: 'See booking' }).click();
    await expect(detail(page)).toContainText(/You have a pending payment amount\.\s*25,40\s€/);
    await expect(office).toHaveCount(1);
    await expect(page.getByRole('button', { name: 'Boarding passes' })).toHaveCount(0);
  });

  test('finds previous trips by year and month', async ({ page, world }) => {
    // The years go back to it.
    addBooking(world, { from: 'DEN', to: 'IBZ', inDays: -5 * 365 });
    await page.goto('/tabs/bookings');
    await page.getByRole('tab', { name: 'Previous bookings' }).click();
    const trips = page.locator('app-past-trip-card article');
    await expect(trips.first()).toContainText('Journey completed');
    await trips.first().getByRole('button').click();
    await expect(detail(page)).toContainText('Barcelona');
    await page.getByRole('button', { name: 'Back' }).click();

    // The name of the button goes on with the chosen value, such as the year, so it is matched by
    // its beginning.
    const choose = async (field: string, option: string) => {
      await page.getByRole('button', { name: new RegExp(`^${field}`) }).click();
      await page.getByRole('radio', { name: option }).click();
      await page.getByRole('button', { name: 'Accept' }).click();
    };
    // The answer for the first year comes after the one for the second.
    const year = world.now().getFullYear();
    // `times: 1` slows down the first choice alone. In 2027 the answer for 2024 arrives after the
    // one for 2023 and must not replace it on the page.
    world.interruptions.push({ path: 'reservasusuario', delay: 1500, times: 1 });
    await choose('YEAR', String(year - 3));
    await choose('YEAR', String(year - 4));
    await expect(page.getByText("You don't have any previous bookings")).toBeVisible();
    // The range runs from the first to the last day of the chosen year, so 2023 is asked for as
    // 01/01/2023 to 31/12/2023.
    expect(asked(world, 'reservasusuario').at(-1)?.query).toMatchObject({
      fechaInicio: `01/01/${year - 4}`,
      fechaFin: `31/12/${year - 4}`,
    });
    await page.getByRole('button', { name: 'Search now' }).click();
    // A new search, and no change of the booking that was open.
    await expect(page.locator('app-trip-type-select')).toBeVisible();
  });

  test('stays signed in while the servers are in trouble, and sees what can be seen', async ({
    page,
    world,
  }) => {
    const hasFailed = page.getByText("We couldn't load your bookings.");
    const tryAgain = page.getByRole('button', { name: 'Try again' });
    // The session cannot be renewed, but that is no refusal: the member must not be treated as a
    // guest, who would be offered an account.
    world.interruptions.push({ path: 'loginclub', status: 500 });
    await page.goto('/tabs/bookings');
    // After the last try.
    await expect(hasFailed).toBeVisible({ timeout: 15_000 });
    await page.getByRole('tab', { name: 'Home' }).click();
    await expect(page.getByRole('heading', { name: 'Practical information' })).toBeVisible();
    await expect(page.getByRole('button', { name: 'Create an account' })).toHaveCount(0);
    await page.getByRole('tab', { name: 'Booking' }).click();
    // The sign-in works again, so the name appears, but the list answers with status 200 and a
    // body that is not JSON. That must count as a failure and not as an empty list.
    world.interruptions[0] = { path: 'reservasusuario', status: 200, body: '<html>' };
    await tryAgain.click();
    await expect(page.getByRole('tab', { name: 'Ana' })).toBeVisible();
    await expect(hasFailed).toBeVisible();
    // Now the list is fine and one answer about the details is empty. All seven cards must still
    // be drawn, without an error dialog.
    world.interruptions[0] = { path: 'consultarReservas', status: 200, body: {}, times: 1 };
    await tryAgain.click();
    await findTrip(page, 'FAMILY1');
    await expect(page.locator('app-bookings app-next-trip-card')).toHaveCount(7);
    await cardOf(page, 'MOVED03').scrollIntoViewIfNeeded();
    await expect(cardOf(page, 'MOVED03')).toContainText('2 Passengers');
    await expect(page.getByRole('dialog')).toHaveCount(0);

    await seeBooking(page, 'MENUS05');
    await expect(page.getByRole('button', { name: 'Changes' })).toBeEnabled();
    await page.getByRole('button', { name: 'Back' }).click();
    // The booking has been opened once with all its data. Opened again with the connection lost,
    // it must say that something is missing and still show the route.
    world.interruptions.push({ path: 'api', connection: 'lost' });
    await seeBooking(page, 'MENUS05');
    await expect(detail(page).getByText("We couldn't load everything about")).toBeVisible();
    await expect(detail(page)).toContainText('Denia');
  });
});

test('a guest adds bookings, which are not for everybody to change', async ({ page, world }) => {
  const partner = world.bookings.find(({ locator }) => locator === 'PARTNER')!;
  // Takes the first traveller apart from the rest, so that the document can be changed on a copy
  // while the others stay as they are.
  const [holder, ...others] = partner.trip.travellers;
  // A desk has typed it with blanks.
  const travellers = [{ ...holder, document: 'C01X 00T 47' }, ...others] as const;
  partner.trip = { ...partner.trip, travellers };
  // The default document has dots, a hyphen and a small letter, and the locators below are typed
  // in small letters. The form must find the booking in spite of that.
  const attach = async (locator: string, document = '45.678.901-g') => {
    await page.getByLabel('Supporting document').fill(document);
    await page.getByLabel('Locator').fill(locator);
    await page.getByRole('button', { name: 'Access my booking' }).click();
  };
  await page.goto('/tabs/next-trip');
  await page.getByRole('tab', { name: 'Booking' }).click();
  await pressBack(page);
  await expect(page).not.toHaveURL('/new-reservation');

  await page.goto('/tabs/bookings');
  await page.getByRole('button', { name: 'Access your booking with your locator' }).click();
  await attach('nobody1');
  await expect(page.getByText('Booking could not be found')).toBeVisible();
  await attach('groupmv');
  await expect(page.getByRole('heading', { name: 'Your imported trips' })).toBeVisible();
  await expect(page.getByText('this booking will disappear from the app')).toBeVisible();
  await page.getByRole('button', { name: 'Add' }).click();
  // The form has to open empty for the second booking. Waiting for it also keeps the next input
  // from going into the form that is just being left.
  await expect(page.getByLabel('Locator')).toHaveValue('');
  // The blanks stand in the same places as in the stored document, and only the case of the
  // letters differs.
  await attach('partner', 'c01x 00t 47');

  await seeBooking(page, 'GROUPMV');
  await expect(page.getByRole('button', { name: 'Boarding passes' })).toBeEnabled();
  await expect(page.getByRole('button', { name: 'Changes' })).toHaveCount(0);
  // Hiding the button is not enough: a link straight to the changes must also end on the page of
  // the booking.
  await openLink(page, 'corvenna://change-reservation');
  await expect(page).toHaveURL('/reservation-data');
  await page.getByRole('button', { name: 'Back' }).click();
  await seeBooking(page, 'PARTNER');
  await expect(page.getByText('Our partner Veldrun will have sent you an email')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Boarding passes' })).toHaveCount(0);
});

test('a guest keeps their trip until its end, also when the app was closed without a network', async ({
  page,
  world,
}) => {
  world.bookings.length = 0;
  // `memberId: null` ties the booking to no member, so the locator and the document are the only
  // way to it.
  const order = { locator: 'AAA1111', from: 'DEN', to: 'IBZ', inDays: 1, memberId: null };
  const { trip } = addBooking(world, order);
  const card = cardOf(page, 'AAA1111');
  await page.goto('/new-reservation');
  await page.getByLabel('Supporting document').fill(trip.travellers[0].document);
  await page.getByLabel('Locator').fill('aaa1111');
  await page.getByRole('button', { name: 'Access my booking' }).click();
  await expect(card).toContainText('Denia');

  // `as const` keeps `'lost'` as a literal type instead of a plain string, so the object can be
  // pushed as an interruption. Its path is used again for counting requests.
  const lost = { path: 'reserva/documento', connection: 'lost' } as const;
  world.interruptions.push(lost);
  await page.reload();
  await expect(page.getByText("We couldn't load your bookings.")).toBeVisible({ timeout: 15_000 });
  world.interruptions.length = 0;
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(card).toContainText('Denia');

  // On a quay an answer may never come, but the traveller does again.
  world.interruptions.push({ ...lost, connection: 'silent' });
  // Counted before the reload, so that a higher number proves a new request has been sent and is
  // now hanging. Clearing the interruptions before that would let it be answered, and nothing
  // would be tested.
  const before = asked(world, lost.path).length;
  await page.reload();
  await expect.poll(() => asked(world, lost.path).length).toBeGreaterThan(before);
  world.interruptions.length = 0;
  // Leaving the tab and coming back must start a new request, although the first one is still
  // without an answer.
  for (const name of ['Home', 'Booking']) await page.getByRole('tab', { name }).click();
  await expect(card).toContainText('Denia');

  // A date after the crossing. The card has to disappear when the app is taken up again, before
  // any reload.
  await comeBackAt(page, world, new Date('2027-02-12T20:00:00Z'));
  await expect(card).toHaveCount(0);
  await page.reload();
  await expect(page.getByRole('button', { name: /^Access your booking/ })).toBeVisible();
  // The finished trip must be gone from the storage as well, not just hidden from the list, and
  // what remains is an empty array.
  expect(await page.evaluate(() => localStorage.getItem('ATTACHED_BOOKINGS'))).toBe('[]');
});
