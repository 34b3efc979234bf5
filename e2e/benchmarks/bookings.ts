// How soon a member's twenty bookings stand once the company has told them, and how soon one of them
// that was seen before, on a phone four times slower than this machine. Run it by hand:
//
//     npx node e2e/benchmarks/bookings.ts [rounds] [folder of another build]
import { addBooking } from '../../sandbox/bookings/bookings.ts';
import { signedIn } from '../members.ts';
import { measure, slowDown, timeTap } from './measure.ts';

await measure(async (page, { world }) => {
  for (let inDays = 1; inDays <= 13; inDays++)
    addBooking(world, { from: 'DEN', to: 'IBZ', inDays });
  // Time for the page itself to be there before the answer.
  world.interruptions.push({ path: 'reservasusuario', delay: 1500 });
  const member = signedIn('12345678Z', 'velero1');
  await page.addInitScript((stored) => Object.assign(localStorage, stored), member);
  await page.goto('/tabs/bookings');
  await slowDown(page);

  await page.evaluate(async () => {
    const card = 'app-next-trip-card';
    const [inSight, below] = await Promise.all([1, 6].map((n) => window.whenDrawn(card, n)));
    const requests = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    const answer = requests.filter(({ name }) => name.includes('reservasusuario'))[0].responseEnd;
    performance.measure('bookings in sight', { start: answer, end: inSight });
    performance.measure('bookings below', { start: answer, end: below });
  });

  const open = async (what: string) => {
    await page.waitForTimeout(1500);
    const details = 'app-next-trip-card .button.second';
    await timeTap(page, what, details, 'app-reservation-data app-travel-routes');
  };
  await open('first booking');
  await page.getByRole('button', { name: 'Back' }).click();
  world.interruptions.push({ path: 'consultarReservas', delay: 5000 });
  await open('booking seen before');
});
