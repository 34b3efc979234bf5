import { addBooking } from '../sandbox/bookings/bookings.ts';
import { comeBackAt, expect, test } from './app.ts';
import { signedIn } from './members.ts';

const nextMorning = new Date('2027-02-11T08:00:00Z');

test.describe('a member who left the app open overnight', () => {
  test.use({ stored: signedIn('12345678Z', 'velero1') });

  test('finds the next trip and the bookings of the new day', async ({ page, world }) => {
    world.bookings.length = 0;
    const trip = { from: 'IBZ', to: 'FOR' };
    const { locator: evening } = addBooking(world, { ...trip, inDays: 0, time: '20:30' });
    const { locator: later } = addBooking(world, { ...trip, inDays: 3 });
    await page.goto('/');
    const next = page.locator('app-member-trip');
    await expect(next).toContainText(evening);
    const list = { path: 'reservasusuario', delay: 1000 };
    world.interruptions.push(list);
    await comeBackAt(page, world, nextMorning);
    await expect(next).toContainText(later);
  });
});
