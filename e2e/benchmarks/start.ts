// How soon the app stands after its icon was tapped, on a phone four times slower than this machine,
// and how long the screen is blank meanwhile. Run it by hand, on a machine that has nothing else to do:
//
//     npx node e2e/benchmarks/start.ts [rounds] [folder of another build]
import { measure, slowDown } from './measure.ts';

await measure(async (page) => {
  await slowDown(page);
  await page.goto('/', { waitUntil: 'commit' });
  await page.evaluate(async () => {
    const splash = 'corvenna-initial-splash';
    const uncovered = window
      .whenDrawn(splash)
      .then(() => window.whenDrawn(`ion-app:not(:has(${splash}))`));
    const ready = window.whenDrawn('app-next-trip h1:not(.ion-page-invisible *)');
    const [uncoveredAt, readyAt] = await Promise.all([uncovered, ready]);
    const paint = performance.getEntriesByName('first-contentful-paint')[0];
    performance.measure('first paint', { end: paint.startTime });
    performance.measure('home tab ready', { end: Math.max(uncoveredAt, readyAt) });
    performance.measure('blank screen', {
      start: Math.min(uncoveredAt, readyAt),
      end: readyAt,
    });
  });
});
