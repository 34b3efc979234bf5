// How soon a member's twenty bookings stand once the company has told them, and how soon one of them
// that was seen before, on a phone four times slower than this machine. Run it by hand:
//
//     npx node e2e/benchmarks/bookings.ts [rounds] [folder of another build]
import { addBooking } from '../../sandbox/bookings/bookings.ts';
import { signedIn } from '../members.ts';
import { measure, slowDown } from './measure.ts';

await measure(async (page, { world }) => {
  for (let inDays = 1; inDays <= 13; inDays++)
    addBooking(world, { from: 'DEN', to: 'IBZ', inDays });
  // Time for the page itself to be there before the answer.
  world.interruptions.push({ path: 'reservasusuario', delay: 1500 });
  const member = signedIn('12345678Z', 'velero1');
  await page.addInitScript((stored) => Object.assign(localStorage, stored), member);
  await page.goto('/tabs/bookings');
  await slowDown(page);

  const list = await page.evaluate(async () => {
    const card = 'app-next-trip-card';
    const [inSight, below] = await Promise.all([1, 6].map((n) => window.whenDrawn(card, n)));
    const requests = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    const answer = requests.filter(({ name }) => name.includes('reservasusuario'))[0].responseEnd;
    return { 'bookings in sight': inSight - answer, 'bookings below': below - answer };
  });

  const open = async () => {
    await page.waitForTimeout(1500);
    return page.evaluate(async () => {
      const start = performance.now();
      document.querySelector<HTMLElement>('app-next-trip-card .button.second')!.click();
      return (await window.whenDrawn('app-reservation-data app-travel-routes')) - start;
    });
  };
  const first = await open();
  await page.getByRole('button', { name: 'Back' }).click();
  world.interruptions.push({ path: 'consultarReservas', delay: 5000 });
  return { ...list, 'first booking': first, 'booking seen before': await open() };
});
