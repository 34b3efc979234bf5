import { chromium, devices, type Page } from '@playwright/test';
import { type RunningSandbox, startServer } from '../../sandbox/server.ts';
import { findChromium } from '../../tools/chromium.mjs';
import buildWhenOld from '../../tools/fresh-build.ts';
import { usedBefore } from '../phone.ts';
import { type Lapse, lapsesIn, traced } from './trace.ts';

declare global {
  interface Window {
    /** The moment in which so many elements have been drawn. */
    whenDrawn(selector: string, count?: number): Promise<number>;
  }
}

const executablePath = await findChromium();

/**
 * Prints the median of what each round has measured with `performance.measure()`, over as many rounds
 * as the command asks for. Where it names the folder of another build, the two take turns, so that
 * whatever else the machine does slows both alike.
 */
export async function measure(
  round: (page: Page, server: RunningSandbox) => Promise<void>,
): Promise<void> {
  buildWhenOld();
  const [rounds = '5', other] = process.argv.slice(2);
  const builds = ['dist/browser', ...(other ? [other] : [])];
  const measured: Record<string, Lapse>[][] = builds.map(() => []);
  while (measured[0].length < Number(rounds)) {
    for (const [build, app] of builds.entries()) {
      const server = await startServer({ app });
      const browser = await chromium.launch({ executablePath });
      const context = await browser.newContext({
        ...devices['Pixel 7'],
        baseURL: server.url,
        reducedMotion: 'reduce',
      });
      await context.addInitScript((stored) => Object.assign(localStorage, stored), usedBefore);
      await context.addInitScript(tellWhenDrawn);
      const page = await context.newPage();
      await browser.startTracing(page, { categories: traced });
      await round(page, server);
      measured[build].push(lapsesIn(await browser.stopTracing()));
      await browser.close();
      server.close();
    }
  }
  const compare = (what: string, part: keyof Lapse) => {
    const [here, there] = measured.map((rounds) =>
      median(rounds.map((lapses) => lapses[what][part])),
    );
    return other ? `${here} : ${there} = ${(here / there).toFixed(2)}` : here;
  };
  const table = Object.keys(measured[0][0]).map((what) => [
    what,
    {
      time: compare(what, 'time'),
      work: compare(what, 'work'),
      'longest task': compare(what, 'longestTask'),
    },
  ]);
  console.table(Object.fromEntries(table));
}

function median(numbers: number[]): number {
  return Math.round(numbers.sort((a, b) => a - b)[numbers.length >> 1]);
}

/** As a phone that is four times slower than this machine. */
export async function slowDown(page: Page): Promise<void> {
  const phone = await page.context().newCDPSession(page);
  await phone.send('Emulation.setCPUThrottlingRate', { rate: 4 });
}

/** From the tap to the moment in which its effect is drawn. */
export async function timeTap(
  page: Page,
  what: string,
  button: string,
  effect: string,
): Promise<void> {
  await page.evaluate(
    async ([what, button, effect]) => {
      const start = performance.now();
      document.querySelector<HTMLElement>(button)!.click();
      performance.measure(what, { start, end: await window.whenDrawn(effect) });
    },
    [what, button, effect],
  );
}

function tellWhenDrawn(): void {
  const inNextFrame = window.requestAnimationFrame.bind(window);
  const afterwards = (tell: () => void) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = tell;
    port2.postMessage(null);
  };
  // What changes while a frame is prepared is drawn with it, all else with the next one.
  let isPreparing = false;
  window.requestAnimationFrame = (prepare) =>
    inNextFrame((time) => {
      isPreparing = true;
      afterwards(() => (isPreparing = false));
      prepare(time);
    });

  window.whenDrawn = (selector, count = 1) =>
    new Promise((resolve) => {
      const changes = new MutationObserver(look);
      changes.observe(document, { childList: true, subtree: true, attributeFilter: ['class'] });
      look();

      function look(): void {
        if (document.querySelectorAll(selector).length < count) return;
        changes.disconnect();
        const tell = () => resolve(performance.now());
        if (isPreparing) afterwards(tell);
        else inNextFrame(() => afterwards(tell));
      }
    });
}
