/*
 * Takes two travellers from a search link through seats, extras, passenger data and payment, and
 * then reads the newest booking in `world` to compare it with what was chosen on the pages. The
 * steps follow the order of the app's own pages, since each one opens the next. The loop at the
 * end makes one test for each kind of second vehicle.
 */
import { pendingOf } from '../sandbox/bookings/booking.ts';
import { asked, expect, test } from './app.ts';
import { chooseSeat, chooseSeats, leg, total } from './crossings.ts';
import { searchByLink } from './search.ts';
import { pay } from './stored-booking.ts';
import { leaveExtras, savePassengers } from './travellers.ts';

test('two travellers get from the search to a paid booking, and add to cleaner fuel @least-kind', async ({
  page,
  world,
}) => {
  await searchByLink(page, 'BAR-PAL/ida/01032027/vuelta/05032027/adultos/2');
  await chooseSeat(page, leg(page, 'Outward'), '22:30');
  await chooseSeat(page, leg(page, 'Return'));
  await page.getByRole('button', { name: 'Continue to extras' }).click();
  await leaveExtras(page);
  await savePassengers(page, 2);

  // Kept before the contribution is chosen, as the proof is that the total changes by it.
  const price = await total(page).innerText();
  await page.getByRole('button', { name: '5 €' }).click();
  await expect(total(page)).not.toHaveText(price, { useInnerText: true });
  await page.getByRole('radio', { name: 'Bank card' }).check();
  await page.getByRole('checkbox', { name: /^I have read/ }).check();
  await page.getByRole('button', { name: 'Complete booking' }).click();

  // Takes the bare amount out of the total, so `Total 90,50 €` would give `90,50 €`. `\s` also
  // accepts a non-breaking space. The payment service must ask for this same amount.
  const shown = (await total(page).innerText()).match(/[\d,]+\s€/)![0];
  const payment = page.frameLocator('iframe');
  await expect(payment.getByRole('heading', { name: shown })).toBeVisible();
  await payment.getByRole('button', { name: 'Pay' }).click();
  await expect(page).toHaveURL('/confirmation');
  expect(asked(world, 'crearReserva')).toHaveLength(1);
  expect(pendingOf(world.bookings.at(-1)!)).toBe(0);
});

for (const [vehicles, fields] of [
  ['M1/numVeh/2', ['#vehicle-registration0', '#vehicle-registration1']],
  ['T1/remolque/R3', ['#vehicle-registration0', '#trailer-registration0']],
] as const) {
  test(`what is the second of a trip is booked as such: ${vehicles}, and a menu on the way back`, async ({
    page,
    world,
  }) => {
    await chooseSeats(page, `DEN-IBZ/ida/01032027/vuelta/05032027/adultos/2/vehicle/${vehicles}`);
    await page.getByRole('button', { name: 'Find out more' }).click();
    const menu = page.locator('.swiper-slide').filter({ hasText: 'Sandwich combo' });
    await menu.getByRole('button', { name: /^Add/ }).click();
    // `Add` puts the menu on both journeys, and one fewer on the outward one leaves it on the
    // return alone, hence `[0, 1]` below.
    await menu.getByRole('button', { name: 'Fewer: Outward journey' }).click();
    await leaveExtras(page);
    await savePassengers(page, 2);
    // The index makes each registration different, `0BCD` and `1BCD`, so swapped or doubled
    // vehicles would show in the booking.
    for (const [index, field] of fields.entries()) await page.locator(field).fill(`${index}BCD`);
    if (vehicles.includes('remolque')) await page.locator('#trailer-brand0').fill('Comanche');
    await page.locator('#save-vehicle').click();
    await pay(page);
    await expect(page).toHaveURL('/confirmation');
    const { trip } = world.bookings.at(-1)!;
    expect(trip.vehicles.map(({ registration }) => registration)).toEqual(['0BCD', '1BCD']);
    expect(trip.legs.map(({ extras }) => extras.length)).toEqual([0, 1]);
  });
}
