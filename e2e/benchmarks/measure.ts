import { chromium, devices, type Page } from '@playwright/test';
import { type RunningSandbox, startServer } from '../../sandbox/server.ts';
import { findChromium } from '../../tools/chromium.mjs';
import buildWhenOld from '../../tools/fresh-build.ts';
import { usedBefore } from '../phone.ts';

/** Milliseconds until something is seen, by the page's own clock. */
export type Times = Record<string, number>;

declare global {
  interface Window {
    /** The moment in which so many elements have been drawn. */
    whenDrawn(selector: string, count?: number): Promise<number>;
  }
}

const executablePath = await findChromium();

/**
 * Prints the median of each time, over as many rounds as the command asks for. Where it names the folder
 * of another build, the two take turns, so that whatever else the machine does slows both alike.
 */
export async function measure(
  round: (page: Page, server: RunningSandbox) => Promise<Times>,
): Promise<void> {
  buildWhenOld();
  const [rounds = '5', other] = process.argv.slice(2);
  const builds = ['dist/browser', ...(other ? [other] : [])];
  const measured: Times[][] = builds.map(() => []);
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
      measured[build].push(await round(await context.newPage(), server));
      await browser.close();
      server.close();
    }
  }
  for (const what of Object.keys(measured[0][0])) {
    const [time, otherTime] = measured.map((rounds) => median(rounds.map((one) => one[what])));
    const compared = other ? `${otherTime} ms there: ${(time / otherTime).toFixed(2)}` : '';
    console.log(`${what.padEnd(20)} ${time} ms   ${compared}`);
  }
}

function median(times: number[]): number {
  return Math.round(times.sort((a, b) => a - b)[times.length >> 1]);
}

/** As a phone that is four times slower than this machine. */
export async function slowDown(page: Page): Promise<void> {
  const phone = await page.context().newCDPSession(page);
  await phone.send('Emulation.setCPUThrottlingRate', { rate: 4 });
}

/** From the tap to the moment in which its effect is drawn. */
export function timeTap(page: Page, button: string, effect: string): Promise<number> {
  return page.evaluate(
    async ([button, effect]) => {
      const start = performance.now();
      document.querySelector<HTMLElement>(button)!.click();
      return (await window.whenDrawn(effect)) - start;
    },
    [button, effect],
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
