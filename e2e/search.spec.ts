/*
 * Follows a search for a crossing from the choice of a route and its days to the results, as a
 * guest and as a member. `findRoute` and `pickDays` do the steps that the tests share, and each
 * expects the page before it to have led there. Besides the screen, the tests look at the requests
 * the app has sent, to see which criteria went out and how often.
 */
import type { Page } from '@playwright/test';
import { asked, expect, test } from './app.ts';
import { signedIn } from './members.ts';
import { pressHastily } from './phone.ts';
import { openSearch } from './search.ts';

async function findRoute(page: Page, typed: string, route: RegExp): Promise<void> {
  await page.getByLabel('Search for port or city').fill(typed);
  // The same route can be listed twice, under the port as origin and as destination, so the first
  // match is taken.
  await page.getByRole('button', { name: route }).first().click();
}

/** Names of buttons as a screen reader tells them: "Sunday 28 February". */
async function pickDays(page: Page, ...days: string[]): Promise<void> {
  // One after the other, as the order has a meaning: the first day is the way out, the second the
  // way back.
  for (const day of days) await page.getByRole('button', { name: day }).click();
}

test('a guest finds a crossing over the end of a month', async ({ page, world }) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Search for port or city' }).click();
  await page.getByLabel('Search for port or city').fill('formen');
  await expect(page.getByRole('heading', { name: 'As destination: 3' })).toBeVisible();
  await expect(page.getByRole('heading', { name: 'As origin: 3' })).toBeVisible();
  await findRoute(page, 'formen', /Ibiza.*Formentera/);
  // February 2027 has 28 days, so the way back lies in the next month of the calendar, two days
  // later.
  await pickDays(page, 'Sunday 28 February', 'Tuesday 2 March');

  await expect(page).toHaveURL('/trip-resume/ida-vuelta');
  await expect(page.getByRole('button', { name: 'Sun 28 Feb - Tue 02 Mar' })).toBeVisible();
  await page.getByRole('button', { name: 'Search', exact: true }).click();
  await expect(page).toHaveURL('/accommodations');
  await expect(page.locator('corvenna-booking-data-travel')).toContainText('1 Passenger(s)');
  // The request may follow the change of page, so its arrival is polled for. Exactly one is
  // expected, which makes index 0 below sure to exist.
  await expect.poll(() => asked(world, 'planificacion')).toHaveLength(1);
  expect(asked(world, 'planificacion')[0].body).toMatchObject({
    codigoOrigen: 'NIB',
    codigoDestino: 'NFO',
    tipoViaje: 'ida-vuelta',
    adultos: '1',
    fechaIda: '28/02/2027',
    fechaVuelta: '02/03/2027',
  });
});

test('routes that did not come are asked for again', async ({ page, world }) => {
  // The status says success and the body says otherwise, so the app has to look at the body to
  // notice. It happens once, and the next attempt gets the routes.
  world.interruptions.push({ path: 'ruta', status: 200, body: { error: 'busy' }, times: 1 });
  await page.goto('/where-we-take-you');
  await page.getByRole('button', { name: 'Try again' }).click();
  await findRoute(page, 'denia', /Denia.*Ibiza/);
  // A double tap chooses the way out, and no way back on the same day.
  await page.getByRole('button', { name: 'Sunday 28 February' }).dblclick();
  await expect(page.getByRole('button', { name: 'Outward' })).toContainText('28 Feb');
  await expect(page).toHaveURL('/when-go');
});

test('another kind of trip asks for its days anew', async ({ page, world }) => {
  await page.goto('/where-we-take-you');
  await findRoute(page, 'denia', /Denia.*Ibiza/);
  // The focus moves to the new step's heading, so that a screen reader tells where the guest is
  // now.
  await expect(page.getByRole('heading', { name: 'When do you want to go?' })).toBeFocused();
  await page.getByRole('button', { name: 'Back' }).click();
  await findRoute(page, 'denia', /Denia.*Formentera/);
  await pickDays(page, 'Sunday 28 February', 'Wednesday 3 March');
  const search = page.getByRole('button', { name: 'Search', exact: true });
  await expect(search).toBeEnabled();

  // A hasty second tap doesn't close the list that the first one opens.
  await page.locator('corvenna-trip-resume ion-select').hover();
  await pressHastily(page, () => page.getByRole('radio', { name: 'Open return' }).waitFor());
  await expect(page.locator('#cancel')).toHaveText('Cancel'); // as the company's tools find it
  await page.getByRole('radio', { name: 'One way' }).click();
  // The two days chosen for a return trip don't count for one way, so there is nothing to search
  // for until a new day is picked.
  await expect(search).toBeDisabled();
  await page.getByRole('button', { name: 'Select dates' }).click();
  // The slash after "ida" matters: a path with "ida-vuelta" wouldn't contain this text.
  await expect.poll(() => asked(world, 'fechas').at(-1)?.path).toContain('/fechas/ida/');
});

test('other days are chosen where the former ones are marked', async ({ page }) => {
  await openSearch(page, 'DEN-IBZ/ida/17052027/vuelta/21052027');
  await page.locator('#datesDescription').click();
  const day = (name: string) => page.getByRole('button', { name });
  await expect(day('Monday 17 May')).toBeInViewport();
  await expect(day('Friday 21 May')).toHaveAttribute('aria-pressed', 'true');
  // A new way out replaces the 17th. That day is then no longer offered, as it lies before the
  // 18th, while the 21st stays marked as the way back.
  await day('Tuesday 18 May').click();
  await expect(day('Monday 17 May')).toHaveCount(0);
  await expect(page.locator('[aria-pressed=true]')).toHaveText(['18', '21']);
});

test('a search that is edited and closed comes back as it was', async ({ page, world }) => {
  await page.goto('/where-we-take-you');
  await findRoute(page, 'formen', /Ibiza.*Formentera/);
  await pickDays(page, 'Sunday 28 February', 'Tuesday 2 March');
  await page.getByRole('button', { name: 'Search', exact: true }).click();
  // Waits for the results, so that the first search is complete before it is edited.
  await expect(page.getByText('17:30').first()).toBeVisible();

  await page.getByRole('button', { name: 'Edit' }).click();
  await page.getByRole('button', { name: 'Ibiza - Formentera' }).click();
  await findRoute(page, 'palma', /Barcelona.*Palma/);
  await page.getByRole('button', { name: 'Select dates' }).click();
  await pickDays(page, 'Monday 1 March', 'Friday 5 March');
  await expect(page.getByRole('button', { name: 'Mon 01 Mar - Fri 05 Mar' })).toBeVisible();
  // Closed without pressing Search, so the new route and days must be dropped.
  await page.getByRole('button', { name: 'Close' }).click();

  await expect(page).toHaveURL('/accommodations');
  await expect(page.getByText('28 Feb - 02 Mar')).toBeVisible();
  await expect(page.getByText('17:30').first()).toBeVisible();
  // Still the one request from before: the results are shown again without asking for them a
  // second time.
  expect(asked(world, 'planificacion')).toHaveLength(1);
});

test.describe('a member', () => {
  test.use({ stored: signedIn('12345678Z', 'velero1') });

  test('has a favourite route one tap away', async ({ page }) => {
    await page.goto('/where-we-take-you');
    // The button sets both ports, so the days can be picked right away without typing a port.
    await page.getByRole('button', { name: 'Palma Barcelona' }).click();
    await pickDays(page, 'Sunday 28 February', 'Tuesday 2 March');
    await expect(
      page.getByRole('heading', { name: 'Ana, search for your next trip' }),
    ).toBeVisible();
    await expect(page.getByRole('button', { name: 'Palma - Barcelona' })).toBeVisible();
  });
});
