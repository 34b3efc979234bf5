// How fast the crossings stand, and what a tap on them does, on a phone four times slower than this
// machine. Run it by hand, on a machine that has nothing else to do:
//
//     npx node e2e/benchmarks/crossings.ts [rounds] [folder of another build]
import { searchByLink } from '../search.ts';
import { measure, slowDown, timeTap } from './measure.ts';

await measure(async (page, server) => {
  // Twenty crossings each way, and time for the page itself to be there before the answer.
  server.world.interruptions.push({ path: 'planificacion', delay: 1500 });
  const day = (days: number) =>
    new Date(Date.now() + days * 86_400_000).toLocaleDateString('en-GB').replaceAll('/', '');
  await searchByLink(page, `ALG-CEU/ida/${day(10)}/vuelta/${day(14)}/adultos/2`);
  await slowDown(page);

  const card = 'app-booking-hour-price:not(.awaited)';
  await page.evaluate(async (card) => {
    const [inSight, whole] = await Promise.all([1, 40].map((n) => window.whenDrawn(card, n)));
    const requests = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    const answer = requests.filter(({ name }) => name.includes('planificacion'))[0].responseEnd;
    performance.measure('crossings in sight', { start: answer, end: inSight });
    performance.measure('both lists whole', { start: answer, end: whole });
  }, card);

  const tap = async (what: string, button: string, effect: string) => {
    await page.waitForTimeout(1000);
    await timeTap(page, what, button, effect);
  };
  const price = `${card}:nth-of-type(5) button`;
  await tap('first tap on a price', price, 'app-select-cabin-seat');
  await page.getByRole('button', { name: 'Close' }).click();
  await tap('next tap on a price', price, 'app-select-cabin-seat');
  await tap(
    'tap on a seat',
    'app-booking-item-card:last-of-type .button:not(.text)',
    'corvenna-hour-price-selected',
  );
  await tap('tap on Modify', 'corvenna-hour-price-selected button', 'ion-loading');
});
