import { type BrowserContext, expect, type Page, test as base } from '@playwright/test';
import { type RunningSandbox, startServer } from '../sandbox/server.ts';
import type { RecordedRequest } from '../sandbox/traffic.ts';
import type { World } from '../sandbox/world.ts';
import { stayOnTop } from './on-top.ts';
import { usedBefore } from './phone.ts';

export interface Journey {
  /** What the phone keeps from earlier starts, by key. */
  readonly stored: Readonly<Record<string, string>>;
  /** The moment at which phone and company stand still, so that a journey passes on any day. Null: time goes by. */
  readonly today: Date | null;
  /** The company answers in the form that is the hardest to take, where it has left one open. */
  readonly isLeastKind: boolean;
  /** The folder of the built app. */
  readonly app: string;
  readonly server: RunningSandbox;
  /** The company that this journey talks to: its memory, its switches and what it was asked. */
  readonly world: World;
  /** Another phone of the same company's, which keeps this from earlier starts. */
  readonly otherPhone: (stored: Readonly<Record<string, string>>) => Promise<Page>;
}

/** The built app on a phone that has run it before. Each journey has servers of its own. */
export const test = base.extend<Journey>({
  stored: [usedBefore, { option: true }],
  // The middle of a month: its last day and the first of the next are both on sale.
  today: [new Date('2027-02-10T09:00:00Z'), { option: true }],

  isLeastKind: [Boolean(process.env['LEAST_KIND']), { option: true }],

  app: ['dist/browser', { option: true }],

  server: async ({ app, today, isLeastKind }, use) => {
    const server = await startServer({ app, stoppedAt: today });
    Object.assign(server.world.switches, { isLeastKind });
    await use(server);
    server.close();
  },
  baseURL: ({ server }, use) => use(server.url),
  world: ({ server }, use) => use(server.world),

  page: async ({ page }, use) => {
    const blocked: string[] = [];
    page.on('console', (line) => {
      if (line.text().includes('Content Security Policy')) blocked.push(line.text());
    });
    stayOnTop(page);
    await use(page);
    expect(blocked).toEqual([]);
  },

  context: async ({ context, stored, today }, use) => {
    await prepare(context, stored, today);
    await use(context);
  },

  otherPhone: async ({ browser, today }, use) => {
    const contexts: BrowserContext[] = [];
    await use(async (stored) => {
      const context = await browser.newContext();
      contexts.push(context);
      await prepare(context, stored, today);
      const page = await context.newPage();
      stayOnTop(page);
      return page;
    });
    for (const context of contexts) await context.close();
  },
});

export async function prepare(
  context: Pick<BrowserContext, 'addInitScript'>,
  stored: Journey['stored'],
  today: Date | null,
): Promise<void> {
  if (today) await context.addInitScript(stopDate, today.getTime());
  await context.addInitScript((entries) => {
    // Once: what the app changes later has to outlive a reload.
    if (localStorage.getItem('journey')) return;
    localStorage.setItem('journey', 'started');
    for (const [key, value] of Object.entries(entries)) localStorage.setItem(key, value);
  }, stored);
}

/** Nothing but the date: under Playwright's own clock the app never hears of unhandled failures. */
function stopDate(now: number): void {
  window.Date = class extends Date {
    constructor(...parts: []) {
      super(...(parts.length ? parts : ([now] as unknown as [])));
    }

    static override now = () => now;
  } as DateConstructor;
}

/** Time goes by while the page is open. */
export async function waitUntil(page: Page, world: World, moment: Date): Promise<void> {
  world.stoppedAt = moment;
  await page.evaluate(stopDate, moment.getTime());
}

/** The phone lies aside with the app open, until its owner comes back at that moment. */
export async function comeBackAt(page: Page, world: World, moment: Date): Promise<void> {
  await page.evaluate(() => window.corvennaDevice?.leave?.());
  await waitUntil(page, world, moment);
  await page.evaluate(() => window.corvennaDevice?.resume?.());
}

/** What the company was asked for at an address of its API, the last request at the end. */
export const asked = (world: World, path: string): RecordedRequest[] =>
  world.requests.filter((request) => request.path.startsWith(`/api/${path}`));

export { expect };
