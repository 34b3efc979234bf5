// How soon the extras of a trip stand once the company has offered them, how soon the form of nine people,
// and what a tap on "Add +" and a typed letter take there, on a phone four times slower than this
// machine. Run it by hand:
//
//     npx node e2e/benchmarks/checkout.ts [rounds] [folder of another build]
import { chooseSeat, leg, onwards } from '../crossings.ts';
import { searchByLink } from '../search.ts';
import { measure, slowDown, timeTap } from './measure.ts';

await measure(async (page, { world }) => {
  const day = new Date(Date.now() + 10 * 86_400_000).toLocaleDateString('en-GB');
  await searchByLink(page, `DEN-IBZ/ida/${day.replaceAll('/', '')}/adultos/9`);
  await chooseSeat(page, leg(page, 'Outward'));
  // Time for the page itself to be there before the answer.
  world.interruptions.push({ path: 'serviciosAdicionales', delay: 1500 });
  await slowDown(page);
  await onwards(page).click();

  await page.evaluate(async () => {
    const blocks = ['corvenna-recommendations', 'corvenna-travel-insurance'];
    const [inSight, whole] = await Promise.all(blocks.map((block) => window.whenDrawn(block)));
    const requests = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    const answer = requests.filter(({ name }) => name.includes('serviciosAdic'))[0].responseEnd;
    performance.measure('extras in sight', { start: answer, end: inSight });
    performance.measure('all extras', { start: answer, end: whole });
  });
  await page.waitForTimeout(1000);
  const add = 'corvenna-food-on-board .swiper-slide button:not(.icon-button)';
  await timeTap(page, 'tap on Add +', add, 'corvenna-leg-units');

  // Who reads what is on offer leaves the phone the time to load the next page.
  await page.waitForTimeout(5000);
  await page.evaluate(async () => {
    const start = performance.now();
    document.querySelector<HTMLElement>('corvenna-improve-experience #next-extras')!.click();
    const first = await window.whenDrawn('app-passenger-form');
    performance.measure('first of nine forms', { start, end: first });
    // Until nothing has been added to the page for a while.
    const end = await new Promise<number>((resolve) => {
      let last = first;
      new MutationObserver(() => (last = performance.now())).observe(document, {
        childList: true,
        subtree: true,
      });
      const wait = setInterval(() => {
        if (performance.now() - last < 1000) return;
        clearInterval(wait);
        resolve(last);
      }, 100);
    });
    performance.measure('page of nine at rest', { start, end });
  });
  await page.waitForTimeout(1000);
  await page.evaluate(async () => {
    const field = document.querySelector<HTMLInputElement>('#name0')!;
    const start = performance.now();
    field.value = 'A';
    field.dispatchEvent(new InputEvent('input', { bubbles: true }));
    performance.measure('typed letter', { start, end: await window.whenDrawn('#name0') });
  });
});
