/*
 * Moves the clock on under an open app and checks that trips, passes, points, vouchers and
 * crossings fit the new hour. A test opens a page, often changes the sandbox `world` or cuts a
 * connection, and then calls `comeBackAt` for a return to the app or `waitUntil` for time that
 * passes before the next press. Changes to `world` come before the return, as that is when the app
 * is to find them. Moments are written in UTC, while crossings have the local hour, which is one
 * ahead in winter: 16:30Z is 17:30 at the port.
 */
import { addBooking } from '../sandbox/bookings/bookings.ts';
import { asked, comeBackAt, expect, test, waitUntil } from './app.ts';
import { goToPayment } from './checkout.ts';
import { leg, modify as modifyLeg, seat, total } from './crossings.ts';
import { givePoints, signedIn } from './members.ts';
import { searches, searchByLink } from './search.ts';

test.describe('a member who left the app open overnight', () => {
  test.use({ stored: signedIn('12345678Z', 'velero1') });

  // Nine in the morning at the port. A booking made with `inDays: 1` leaves on this day, so at
  // 21:00 it is still twelve hours ahead.
  const nextMorning = new Date('2027-02-11T08:00:00Z');

  test('finds the trips of the new day, and those of the evening until then', async ({
    page,
    world,
  }) => {
    // Whatever the sandbox held before is taken out, so that the two trips below are the only ones
    // that can come next.
    world.bookings.length = 0;
    const trip = { from: 'IBZ', to: 'FOR' };
    const { locator: evening } = addBooking(world, { ...trip, inDays: 0, time: '20:30' });
    const { locator: later } = addBooking(world, { ...trip, inDays: 3 });
    await page.goto('/');
    const next = page.locator('app-member-trip');
    await expect(next).toContainText(evening);
    // It is 18:00 at the port and the ship leaves at 20:30. With the answer a second late, the
    // trip has to stay in view while the app asks again.
    const late = { path: 'reservasusuario', delay: 1000 };
    world.interruptions.push(late);
    await comeBackAt(page, world, new Date('2027-02-10T17:00:00Z'));
    await expect(next).toContainText(evening);
    // The phone knows since the evening when that one arrived.
    world.interruptions.push({ path: 'consultarReservas', connection: 'lost' });
    await comeBackAt(page, world, nextMorning);
    await expect(next).toContainText(later);

    await page.getByRole('tab', { name: 'Booking' }).click();
    const cards = page.locator('app-bookings app-next-trip-card');
    // The list has dropped the evening trip as well, and keeps the one three days after it.
    await expect(cards).toHaveCount(1);
  });

  test('finds a booking as the company holds it by now', async ({ page, world }) => {
    world.bookings.length = 0;
    addBooking(world, { from: 'DEN', to: 'IBZ', inDays: 3 });
    await page.goto('/');
    await page.getByRole('button', { name: 'See booking' }).click();
    const changes = page.getByRole('button', { name: 'Changes' });
    // The button has to be there first, or its absence after the pause would prove nothing.
    await expect(changes).toBeEnabled();
    await page.getByRole('tab', { name: 'Travel guide' }).click();
    // Three days on is the day of departure itself, when changes are over. The booking is brought
    // up to date without moving the reader from the tab they had open.
    await comeBackAt(page, world, new Date('2027-02-13T08:00:00Z'));
    await expect(changes).toHaveCount(0);
    await expect(page.getByRole('tab', { name: 'Travel guide' })).toHaveAttribute(
      'aria-selected',
      'true',
    );
  });

  test('reads of a cancelled crossing when they close what lay over its booking', async ({
    page,
    world,
  }) => {
    world.bookings.length = 0;
    // The locator is fixed so that the booking can be replaced by another under the same one: to
    // the app it is the same booking with other news.
    const trip = { locator: 'AAA1111', from: 'DEN', to: 'IBZ', inDays: 3 };
    addBooking(world, { ...trip, movedDaysAgo: 0 });
    await page.goto('/');
    await page.getByRole('button', { name: 'See booking' }).click();
    await page.getByRole('button', { name: /View details/ }).click();
    const notice = page.getByRole('dialog', { name: 'Notice about your reservation' });
    await expect(notice).toContainText('Your new departure');
    world.bookings.length = 0;
    addBooking(world, { ...trip, inDays: 2, cancelledDaysAgo: 0 });
    await comeBackAt(page, world, nextMorning);
    // The old notice outlasts the return and is still closed by hand. What lies under it must have
    // the cancellation by then.
    await notice.getByRole('button', { name: 'I understand' }).click();
    await expect(page.locator('app-travel-routes')).toContainText('cancelled');
  });

  // Each row has the place, the buttons to press after "Changes" to get there, and a text that
  // proves the arrival. The first place is the menu itself, so it needs no more buttons. `as
  // const` keeps the rows as tuples, so that each of the three parts has its own type.
  for (const [where, ways, shown] of [
    ['in a menu', [], 'Manage passengers'],
    [
      'among the crossings',
      [/^Changes to my journey/, /^Change departure time/, /^Search/],
      'Already paid',
    ],
  ] as const) {
    test(`changes no trip once its day has come: ${where}`, async ({ page, world }) => {
      world.bookings.length = 0;
      addBooking(world, { from: 'DEN', to: 'IBZ', inDays: 1, time: '21:00', backAfter: 3 });
      await page.goto('/');
      await page.getByRole('button', { name: 'See booking' }).click();
      // One press opens what holds the next button, so they go in order. The first name is closed
      // at both ends because "Changes to my journey" begins with the same word.
      for (const name of [/^Changes$/, ...ways]) await page.getByRole('button', { name }).click();
      await expect(page.getByText(shown).first()).toBeVisible();
      // The ship leaves at 21:00 and it is 09:00: the day decides, not the hours that are left.
      // The notice comes with the return, without another press.
      await comeBackAt(page, world, nextMorning);
      const notice = page.getByRole('dialog', { name: "It can't be changed any more" });
      await notice.getByRole('button', { name: 'Understood' }).click();
      await expect(page).toHaveURL('/reservation-data');
      await expect(page.getByRole('button', { name: 'Boarding passes' })).toBeEnabled();
      await expect(page.getByRole('button', { name: 'Changes', exact: true })).toHaveCount(0);
    });
  }

  test('pays for no better seat in a form that was left open until its day', async ({
    page,
    world,
  }) => {
    world.bookings.length = 0;
    addBooking(world, { from: 'DEN', to: 'IBZ', inDays: 1, time: '21:00', backAfter: 3 });
    await page.goto('/');
    await page.getByRole('button', { name: 'See booking' }).click();
    // The seat is for the return, three days after the outward crossing. It can't be changed
    // either once the day of the first crossing has come.
    for (const name of [/^Changes$/, /^Manage passengers/, /^Change accomm/, 'Modify: Return']) {
      await page.getByRole('button', { name }).click();
    }
    await page.getByRole('radio', { name: 'Butaca Orbelle' }).check();
    // The choice was made the day before, and the form can still be filled in to its end. The
    // refusal comes at "Complete booking", before a booking request is sent.
    await comeBackAt(page, world, nextMorning);
    await page.getByRole('button', { name: 'Confirm' }).click();
    await page.getByRole('checkbox', { name: /^I have read/ }).check();
    await page.getByRole('button', { name: 'Complete booking' }).click();
    const notice = page.getByRole('dialog', { name: "It can't be changed any more" });
    await notice.getByRole('button', { name: 'Understood' }).click();
    await expect(page).toHaveURL('/reservation-data');
    expect(asked(world, 'crearReserva')).toEqual([]);
  });

  test('buys no meal on a ship that has left meanwhile', async ({ page, world }) => {
    world.bookings.length = 0;
    addBooking(world, { from: 'DEN', to: 'IBZ', inDays: 1 });
    await page.goto('/');
    await page.getByRole('button', { name: 'See booking' }).click();
    await page.getByRole('tab', { name: 'Improve your journey' }).click();
    await page.getByRole('button', { name: /^Add/ }).first().click();
    const confirm = page.getByRole('button', { name: 'Confirm' });
    await expect(confirm).toBeVisible();
    // The ship left on the 11th and this is the 12th. The open choice of meals goes away by
    // itself, and the booking returns to its first tab.
    await comeBackAt(page, world, new Date('2027-02-12T08:00:00Z'));
    await expect(confirm).toHaveCount(0);
    await expect(page.getByRole('tab', { name: 'Details' })).toHaveAttribute(
      'aria-selected',
      'true',
    );
  });

  test('holds up the boarding pass of the next way', async ({ page, world }) => {
    world.bookings.length = 0;
    addBooking(world, { from: 'IBZ', to: 'FOR', inDays: 0, time: '17:30', backAfter: 2 });
    await page.goto('/');
    await page.getByRole('button', { name: 'Boarding pass' }).click();
    // The locator is looked up anew each time, so after the pause it finds whichever slide is
    // active then.
    const pass = page.locator('app-boarding-card .swiper-slide-active').first();
    await expect(pass).toContainText('Outward');
    // The outward crossing was on the 10th and the return is on this day, so the return has become
    // the pass to show.
    await comeBackAt(page, world, new Date('2027-02-12T05:00:00Z'));
    await expect(pass).toContainText('Return');
  });

  test('reads on the page of passes that their crossing is cancelled', async ({ page, world }) => {
    world.bookings.length = 0;
    const trip = { locator: 'AAA1111', from: 'DEN', to: 'IBZ' };
    addBooking(world, { ...trip, inDays: 0, time: '17:00' });
    await page.goto('/');
    await page.getByRole('button', { name: 'Boarding pass' }).click();
    await expect(page.getByText('AAA1111IP1')).toBeInViewport();
    world.bookings.length = 0;
    addBooking(world, { ...trip, inDays: 0, time: '17:00', cancelledDaysAgo: 0 });
    // It is 15:00 at the port, two hours before departure. The pass therefore goes because of the
    // cancellation, not because the ship has left.
    await comeBackAt(page, world, new Date('2027-02-10T14:00:00Z'));
    await expect(page.getByText('Your trip has been cancelled.')).toBeVisible();
    await expect(page.getByText('An unexpected error')).toHaveCount(0);
    await page.getByRole('button', { name: 'See booking' }).click();
    await expect(page.getByRole('button', { name: 'Go to the help centre' })).toBeVisible();
  });

  test('finds the check-in open, and then their pass, that weren’t there when they opened the booking', async ({
    page,
    world,
  }) => {
    world.bookings.length = 0;
    addBooking(world, { from: 'DEN', to: 'IBZ', inDays: 5 });
    await page.goto('/');
    await page.getByRole('button', { name: 'See booking' }).click();
    const passes = page.getByRole('button', { name: 'Boarding passes' });
    await expect(passes).toBeEnabled();
    // The crossing is on the 15th, so this is two days before. The booking stays open from here to
    // the end, and the same button has to give another answer as the hour moves on.
    await waitUntil(page, world, new Date('2027-02-13T08:00:00Z'));
    await passes.click();
    await expect(page.getByRole('button', { name: 'Outward check-in' })).toBeVisible();

    // At the port it is over, the passes are there, and only half of the answers get through.
    await page.getByRole('button', { name: 'Close' }).click();
    await waitUntil(page, world, new Date('2027-02-15T06:00:00Z'));
    world.interruptions.push({ path: 'checkin/status', connection: 'lost' });
    await passes.click();
    await page.getByRole('dialog').getByRole('button', { name: 'Boarding pass' }).click();
    await expect(page.locator('app-boarding-card')).toContainText('Be at the port by 07:00.');
  });

  test('finds the points that came since in the account, with the level that they are good for', async ({
    page,
    world,
  }) => {
    givePoints(world, 1350);
    await page.goto('/tabs/my-account');
    const account = page.locator('app-member-account');
    await expect(account).toContainText('750 points');
    // The account stays alive behind the other tab while the points change, so it is an old page
    // that has to catch up.
    await page.getByRole('tab', { name: 'Home' }).click();
    givePoints(world, 2300);
    await comeBackAt(page, world, nextMorning);
    await page.getByRole('tab', { name: 'Ana' }).click();
    await expect(account).toContainText('2.300');
    await expect(account).toContainText('Exclusive');
    // That text belonged to the 1350 points. Were it still there, a part of the page would have
    // kept the old reckoning beside the new total.
    await expect(account).not.toContainText('750 points');
  });

  test('is offered no voucher that has ended, although the club is out of reach', async ({
    page,
    world,
  }) => {
    // One that was exchanged and can still be used serves as the model. Its copy gets an end at
    // midnight local time, so it is good in the evening and over by the morning.
    const [coupon] = world.club.coupons.filter(
      ({ exchangedAt, usesLeft }) => exchangedAt && usesLeft,
    );
    world.club.coupons.length = 0;
    world.club.coupons.push({ ...coupon, endsAt: new Date('2027-02-10T23:00:00Z') });
    await page.goto('/tabs/coupons');
    const vouchers = page.locator('app-coupons-to-use-now corvenna-coupons-card');
    // Partners offer two things, too.
    await expect(vouchers).toHaveCount(3);
    // The club can't tell that the voucher has ended, so the app has to go by the end date it
    // already has. Three become two, and those of the partners stay.
    world.interruptions.push({ path: 'loyalty', connection: 'lost' });
    await comeBackAt(page, world, nextMorning);
    await expect(vouchers).toHaveCount(2);
  });
});

test.describe('a ship that leaves', () => {
  test.use({ today: new Date('2027-03-01T15:00:00Z') });

  const missed = { name: 'This ship has already left' };

  test('while its booking is filled in is not sold any more', async ({ page, world }) => {
    await goToPayment(page);
    await page.getByRole('radio', { name: 'Bank card' }).check();
    await page.getByRole('checkbox', { name: /^I have read/ }).check();
    await waitUntil(page, world, new Date('2027-03-01T16:30:00Z'));
    await page.getByRole('button', { name: 'Complete booking' }).click();
    await page.getByRole('dialog', missed).getByRole('button', { name: 'Understood' }).click();
    await expect(page).toHaveURL('/accommodations');
    // The way back leads to the crossings, where the later ship of the same day is still for sale.
    await expect(seat(leg(page, 'Outward'), '20:30')).toBeVisible();
    expect(asked(world, 'crearReserva')).toEqual([]);
  });

  test('takes nothing along that was chosen, unless it is that itself', async ({ page, world }) => {
    await searchByLink(page, 'IBZ-FOR/ida/01032027/vuelta/03032027/adultos/1');
    await seat(leg(page, 'Outward'), '20:30').click();
    await seat(leg(page, 'Return'), '21:15').click();
    const modify = leg(page, 'Outward').getByRole('button', { name: 'Modify' });
    const before = await total(page).innerText();
    // At 17:40 the 17:30 ship has gone and the chosen one of 20:30 has not. The crossings are
    // searched a second time, and neither the choice nor the price may change with it.
    await comeBackAt(page, world, new Date('2027-03-01T16:40:00Z'));
    // The new search is awaited first. Otherwise the next checks could pass on the page as it was
    // before.
    await expect.poll(() => searches(world).length).toBe(2);
    await expect(modify).toBeVisible();
    await expect.poll(() => total(page).innerText()).toBe(before);

    // A cancelled booking on that ship takes the crossing off sale. The return is at 19:10, ahead
    // of its departure, so the notice is about the sale and not about a ship that left.
    addBooking(world, { from: 'IBZ', to: 'FOR', inDays: 0, time: '20:30', cancelledDaysAgo: 0 });
    await comeBackAt(page, world, new Date('2027-03-01T18:10:00Z'));
    const notice = page.getByRole('dialog', { name: 'What you had chosen is no longer on sale' });
    await notice.getByRole('button', { name: 'Understood' }).click();
    await expect(modify).toHaveCount(0);
    // Just the outward choice is lost; the return crossing stays chosen.
    await expect(leg(page, 'Return')).toContainText('21:15');

    await modifyLeg(leg(page, 'Return')).click();
    await seat(leg(page, 'Return'), '19:45').click();
    // It is 20:00 on the day of the return: after 19:45, the hour just chosen, and before 21:15,
    // the one chosen earlier. The notice thus follows the latest choice.
    await comeBackAt(page, world, new Date('2027-03-03T19:00:00Z'));
    await expect(page.getByRole('dialog', missed)).toBeVisible();
  });

  test('is not chosen, and has the crossings searched anew after a pause', async ({
    page,
    world,
  }) => {
    await searchByLink(page, 'IBZ-FOR/ida/01032027/adultos/1');
    await expect(seat(leg(page, 'Outward'), '17:30')).toBeVisible();
    await waitUntil(page, world, new Date('2027-03-01T16:30:00Z'));
    // The page still offers the ship at the very minute of its departure, which already counts as
    // left. Pressing it brings the notice and the second search.
    await seat(leg(page, 'Outward'), '17:30').click();
    await page.getByRole('dialog', missed).getByRole('button', { name: 'Understood' }).click();
    await expect.poll(() => searches(world).length).toBe(2);

    // By 20:40 the 20:30 ship has left too, but it is still the day that was searched, so the app
    // searches a third time.
    await comeBackAt(page, world, new Date('2027-03-01T19:40:00Z'));
    await expect.poll(() => searches(world).length).toBe(3);
    // On the next day the date of the search is past. Instead of a new search, the form loses its
    // date and can't be sent until another is chosen.
    await comeBackAt(page, world, new Date('2027-03-02T08:00:00Z'));
    await expect(page.getByRole('button', { name: 'Search', exact: true })).toBeDisabled();
    await expect(page.locator('#datesDescription')).not.toContainText('2027');
  });
});
