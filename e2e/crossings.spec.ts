/*
 * Chooses crossings and seats for searches opened by link, and checks when the traveller may go on
 * and at what price. Each leg is a part of the page of its own, found with leg; seat, modify and
 * chooseSeat then work within it. The button to the extras stays disabled until every leg has its
 * choice, so it serves as the sign that a trip is complete. The expected price comes from the
 * sandbox's own calculation, and `world` also counts the searches and makes them fail or wait.
 */
import { priceOf } from '../sandbox/fleet/booking-price.ts';
import type { Flexibility, Party } from '../sandbox/fleet/prices.ts';
import { findCrossing } from '../sandbox/fleet/timetable.ts';
import { expect, test } from './app.ts';
import { chooseSeat, crossing, leg, modify, onwards, seat, total } from './crossings.ts';
import { pressBack, pressHastily } from './phone.ts';
import { searchByLink, searches } from './search.ts';

/**
 * Days are written as day, month and year: 01032027 is 1 March 2027, the same day that
 * findCrossing takes as 2027-03-01.
 */
const there = '/ida/01032027';
const thereAndBack = `${there}/vuelta/05032027`;

test('a trip is chosen leg by leg, for what the company asks', async ({ page, world }) => {
  await searchByLink(page, `DEN-IBZ${thereAndBack}/adultos/2`);
  const [out, back] = [leg(page, 'Outward'), leg(page, 'Return')];
  await expect(page.getByRole('heading', { name: 'Select time and accommodation' })).toBeVisible();
  await expect(crossing(out, '08:00')).toBeVisible();
  await expect(crossing(back, '11:00')).toBeVisible();

  await chooseSeat(page, out, '08:00');
  await expect(onwards(page)).toBeDisabled();
  await chooseSeat(page, back, '11:00');
  const ticket = (from: string, to: string, day: string, time: string) => ({
    crossing: findCrossing(from, to, day, time)!,
    accommodation: 'CALMIRA',
    flexibility: 'F2' as Flexibility,
    codTarifa: 'NOR',
  });
  const party: Party = {
    ...{ adults: 2, minors: 0, babies: 0, vehicles: [], smallPets: 0, bigPets: 0 },
    ...{ residence: 'P', benefit: 'N', parkingCard: false, voucher: 0 },
  };
  // Calculated for the very tickets chosen on the page: two adults, 08:00 out and 11:00 back.
  // Another crossing or fare above needs the same change here.
  const price = priceOf({
    trip: 'ida-vuelta',
    party,
    legs: [
      { ticket: ticket('DEN', 'IBZ', '2027-03-01', '08:00'), extras: [] },
      { ticket: ticket('IBZ', 'DEN', '2027-03-05', '11:00'), extras: [] },
    ],
    insured: false,
  });
  // Written the way the page does it, with two decimals and a comma: 84.5 becomes "84,50 €".
  const amount = `${price.total.toFixed(2).replace('.', ',')} €`;
  await expect(total(page)).toContainText(amount);

  await onwards(page).click();
  await expect(page).toHaveURL('/improve-experience');
  await page.goBack();
  await expect(modify(back)).toBeVisible();
  // The step back must bring up the earlier choice with one summary on screen. The single search
  // counted below shows that the crossings weren't asked for again.
  await expect(total(page)).toHaveCount(1);
  await expect(total(page)).toContainText(amount);
  expect(searches(world)).toHaveLength(1);

  // Opens the outward leg alone. The return keeps its seat, yet the way on is closed until both
  // legs are chosen again.
  await modify(out).click();
  await expect(crossing(out, '08:00')).toBeVisible();
  await expect(modify(back)).toBeVisible();
  await expect(onwards(page)).toBeDisabled();
});

test('an offer goes with another offer only', async ({ page }) => {
  await searchByLink(page, `DEN-IBZ${thereAndBack}/adultos/2`);
  const [out, back] = [leg(page, 'Outward'), leg(page, 'Return')];
  await chooseSeat(page, out, '21:00');
  await expect(out).toContainText('Offer applied');
  // Kept as innerText, and therefore compared as innerText later. Refusing the new price has to
  // leave this total exactly as it was.
  const offer = await total(page).innerText();

  await chooseSeat(page, back, '11:00');
  const notice = page.getByRole('dialog', { name: 'New outbound price' });
  await notice.getByRole('button', { name: 'Modify return' }).click();
  await expect(out).toContainText('Offer applied');
  await expect(total(page)).toHaveText(offer, { useInnerText: true });

  await chooseSeat(page, back, '11:00');
  // Takes the amount from the notice itself, a text that is nothing but digits, a comma and the
  // euro sign. After "Accept" the outward leg has to show that same amount.
  const normal = await notice.getByText(/^[\d,]+\s€$/).innerText();
  await notice.getByRole('button', { name: 'Accept' }).click();
  await expect(out).not.toContainText('Offer applied');
  await expect(out).toContainText(normal);
  await expect(onwards(page)).toBeEnabled();
});

test('nobody sails back before they have arrived', async ({ page }) => {
  await searchByLink(page, 'DEN-IBZ/ida/01032027/vuelta/01032027/adultos/2');
  await chooseSeat(page, leg(page, 'Outward'), '11:30');
  // Clicks the seat directly, because the refusal comes before any choice of fare, for which
  // chooseSeat would wait. Leaving at 11:00 can't follow an outward trip that starts at 11:30 on
  // the same day.
  await seat(leg(page, 'Return'), '11:00').click();
  const notice = page.getByRole('dialog', { name: 'Invalid route selection' });
  await notice.getByRole('button', { name: 'Understood' }).click();
  await chooseSeat(page, leg(page, 'Return'), '16:00');
  await expect(onwards(page)).toBeEnabled();
});

test('a ticket to Formentera holds all day, or for one ship', async ({ page }) => {
  await searchByLink(page, `IBZ-FOR${thereAndBack}/adultos/2`);
  const out = leg(page, 'Outward');
  const first = out.locator('app-booking-hour-price').first();
  await expect(first).toContainText('Open schedule');
  // The ticket for the whole day has no hour of its own, so none just after midnight, such as
  // 00:00, may appear in its place.
  await expect(first).not.toContainText('00:0');
  await expect(out).toContainText('Or choose a specific time below');
  await first.getByRole('button', { name: 'Open schedule' }).click();
  await page.getByRole('button', { name: 'See timetable' }).click();
  await expect(page.getByRole('dialog', { name: 'Route timetables' })).toContainText('17:30');
  await pressBack(page);

  await seat(out, '17:30').click();
  await expect(modify(out)).toBeVisible();
  await expect(out).toContainText('17:30');

  await modify(out).click();
  // The second tap isn't for the way back, which has moved under the finger meanwhile.
  await seat(out, '07:00').hover();
  await pressHastily(page, () => modify(out).waitFor());
  // Counts over both legs: one button means that only the outward leg was chosen. Had the second
  // tap reached the return, there would be two.
  await expect(modify(page)).toHaveCount(1);

  await modify(out).click();
  await first.getByRole('button', { name: /^Seat/ }).click();
  await expect(modify(out)).toBeVisible();
  await expect(out).not.toContainText('00:0');
  // Any way back goes with a ticket for the whole day.
  await seat(leg(page, 'Return'), '07:45').click();
  await expect(onwards(page)).toBeEnabled();
});

test('a seat may be turned into a better one, and four people into a cabin', async ({ page }) => {
  await searchByLink(page, `BAR-PAL${there}/adultos/4`);
  const out = leg(page, 'Outward');
  const offer = page.getByRole('dialog', { name: /^You are 4 passengers/ });
  await seat(out, '22:30').hover();
  // The second tap presses nothing in the dialog.
  await pressHastily(page, () => offer.waitFor());
  await offer.getByRole('button', { name: /I prefer a seat/ }).click();
  // Looked up anew at each use, so it also finds the button when the fares are opened a second
  // time.
  const wanted = page.getByRole('button', { name: 'I want this one' }).first();
  await wanted.click();
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await expect(out).toContainText('Butaca Calmira');
  await expect(out).not.toContainText('Plus');
  const plain = await total(page).innerText();

  await modify(out).click();
  await seat(out, '22:30').click();
  await offer.getByRole('button', { name: 'See cabins' }).click();
  await expect(page.getByRole('dialog', { name: 'Select cabin' })).toBeVisible();
  await pressBack(page);
  // The fares are within reach at once here, as the question about cabins has just been answered.
  // After "Modify" further down, it is asked again.
  await seat(out, '22:30').click();
  await wanted.click();
  await page.getByRole('button', { name: /^Select Butaca/ }).click();
  await expect(out).toContainText('Butaca Calmira Plus');
  await expect(total(page)).not.toHaveText(plain, { useInnerText: true });

  await modify(out).click();
  await seat(out, '22:30').click();
  await expect(offer).toBeVisible();
  // Unlike pressBack, which closed only the cabins above, the browser's way back leaves the page,
  // and the dialog has to go with it.
  await page.goBack();
  await expect(page).toHaveURL('/tabs/trip-resume');
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('where ships are few, the days around are shown', async ({ page }) => {
  await searchByLink(page, `BAR-MAH/ida/03032027/vuelta/10032027/adultos/1`);
  const days = leg(page, 'Outward').locator('app-booking-prices-date').getByRole('button');
  await expect(days).toHaveCount(7);
  // The day searched for is the fourth of seven, with three days on either side.
  await expect(days.nth(3)).toHaveAttribute('aria-pressed', 'true');
  await expect(days.filter({ hasText: 'Not available' }).first()).toBeDisabled();
  const other = days.filter({ hasText: '€' }).first();
  // Takes the number and the word after it, such as "4 March", before the click. The day is then
  // looked for in the trip's data and in the row.
  const [day] = /\d+ \w+/.exec(await other.innerText())!;
  await other.click();
  await expect(days.nth(3)).toHaveAttribute('aria-pressed', 'false');
  await expect(page.locator('corvenna-booking-data-travel')).toContainText(day);
  await chooseSeat(page, leg(page, 'Outward'));
  await modify(leg(page, 'Outward')).click();
  // A click only moves the mark within the row. Once a seat is chosen and the leg opened again,
  // the row is centred on the new day, which is now the fourth.
  await expect(days.nth(3)).toContainText(day);
  await expect(days.nth(3)).toHaveAttribute('aria-pressed', 'true');
  await expect(crossing(leg(page, 'Outward'), '22:00')).toBeVisible();
});

test('whoever finds nothing knows why, and goes on', async ({ page, world }) => {
  world.interruptions.push({ path: 'planificacion', status: 503, times: 1 });
  await searchByLink(page, `VAL-MOS${there}/adultos/1`);
  await expect(page.getByText("We couldn't load the crossings")).toBeVisible();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByText('There are no journeys available')).toBeVisible();

  await page.getByRole('button', { name: 'I want to try other dates' }).click();
  await expect(page).toHaveURL(/trip-resume/);
  // Holds the answer back long enough for the search to be seen running and to be given up.
  // Without a number of times, it goes on applying to later requests as well.
  world.interruptions.push({ path: 'planificacion', delay: 20_000 });
  await page.getByRole('button', { name: 'Search', exact: true }).click();
  await expect(page.getByText('Looking for crossings').first()).toBeAttached();
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('button', { name: 'I want to stop' }).click();
  await expect(page).toHaveURL('/tabs/next-trip');
});
