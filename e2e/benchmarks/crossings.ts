// How fast the crossings stand, and what a tap on them does, on a phone four times slower than this
// machine. Run it by hand, on a machine that has nothing else to do:
//
//     npm run build && node e2e/benchmarks/crossings.ts [rounds]
import { chromium, devices, type Page } from '@playwright/test';
import { startServer } from '../../sandbox/server.ts';
import { findChromium } from '../../tools/chromium.mjs';
import { usedBefore } from '../phone.ts';
import { searchByLink } from '../search.ts';

const rounds = Number(process.argv[2] ?? 5);
const executablePath = await findChromium();

/** Milliseconds until the effect is drawn, by the page's own clock. */
type Times = Record<string, number>;

async function measure(): Promise<Times> {
  const server = await startServer({ app: 'dist/browser' });
  const browser = await chromium.launch({ executablePath });
  const context = await browser.newContext({
    ...devices['Pixel 7'],
    baseURL: server.url,
    reducedMotion: 'reduce',
  });
  const page = await context.newPage();
  await page.addInitScript((stored) => Object.assign(localStorage, stored), usedBefore);
  await page.addInitScript(prepare);
  const phone = await context.newCDPSession(page);

  // Twenty crossings each way, and time for the page itself to be there before the answer.
  server.world.interruptions.push({ path: 'planificacion', delay: 1500 });
  const day = (days: number) =>
    new Date(Date.now() + days * 86_400_000).toLocaleDateString('en-GB').replaceAll('/', '');
  await searchByLink(page, `ALG-CEU/ida/${day(10)}/vuelta/${day(14)}/adultos/2`);
  await phone.send('Emulation.setCPUThrottlingRate', { rate: 4 });

  const card = 'app-booking-hour-price';
  const lists = await page.evaluate(async (card) => {
    const [inSight, whole] = await Promise.all([1, 40].map((n) => window.whenDrawn(card, n)));
    const requests = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    const answer = requests.filter(({ name }) => name.includes('planificacion'))[0].responseEnd;
    return { 'crossings in sight': inSight - answer, 'both lists whole': whole - answer };
  }, card);

  const taps: Times = {};
  const tap = async (what: string, button: string, effect: string) => {
    await page.waitForTimeout(1000);
    taps[what] = await timeTap(page, button, effect);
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
  await tap('tap on Modify', 'corvenna-hour-price-selected button', '.awaited');

  await browser.close();
  server.close();
  return { ...lists, ...taps };
}

function timeTap(page: Page, button: string, effect: string): Promise<number> {
  return page.evaluate(
    async ([button, effect]) => {
      const start = performance.now();
      document.querySelector<HTMLElement>(button)!.click();
      return (await window.whenDrawn(effect)) - start;
    },
    [button, effect],
  );
}

declare global {
  interface Window {
    /** The moment in which so many elements have been drawn. */
    whenDrawn(selector: string, count?: number): Promise<number>;
  }
}

function prepare(): void {
  window.whenDrawn = (selector, count = 1) =>
    new Promise((resolve) => {
      const changes = new MutationObserver(look);
      changes.observe(document, { childList: true, subtree: true });
      look();

      function look(): void {
        if (document.querySelectorAll(selector).length < count) return;
        changes.disconnect();
        // The frame is drawn between the two.
        requestAnimationFrame(() => {
          const { port1, port2 } = new MessageChannel();
          port1.onmessage = () => resolve(performance.now());
          port2.postMessage(null);
        });
      }
    });
}

const measured: Times[] = [];
for (let round = 0; round < rounds; round++) measured.push(await measure());
for (const what of Object.keys(measured[0])) {
  const times = measured.map((one) => Math.round(one[what])).sort((a, b) => a - b);
  console.log(`${what.padEnd(20)} ${times[rounds >> 1]} ms   (${times.join(', ')})`);
}
