/*
 * Turns calls in Playwright's manner into WebDriver commands. A locator holds no element but a
 * list of steps, which functions of `in-page.ts` follow anew in the page at each attempt. These
 * answer null when all went well, or else a text that says what hinders them. `insist` repeats an
 * attempt until null comes or the time is up, and puts the last hindrance into its error.
 */
import type { Page } from '@playwright/test';
import { notOnTop } from '../on-top.ts';
import type { Command } from './browser.ts';
import * as inPage from './in-page.ts';

/** How the app's elements come by the roles that tours ask for. */
const roles: Readonly<Record<string, string>> = {
  button: 'button, [role=button]',
  dialog: 'dialog, [role=dialog]',
  tab: '[role=tab]',
};
const patience = 60_000;
const pause = (duration: number) => new Promise((resolve) => setTimeout(resolve, duration));

/**
 * A page of WebKit, with as much of Playwright's page as tours use. Playwright itself drives none but a WebKit
 * of its own, which comes from a place that many networks don't reach.
 */
export class WebKitPage {
  private readonly command: Command;
  private readonly baseURL: string;
  private readonly scripts: string[] = [];
  private readonly runFirst: (scripts: readonly string[]) => void;

  /** What is to run before the app, `runFirst` puts into the page. */
  constructor(command: Command, baseURL: string, runFirst: (scripts: readonly string[]) => void) {
    this.command = command;
    this.baseURL = baseURL;
    this.runFirst = runFirst;
  }

  /** For whatever is written for Playwright's. */
  get asPage(): Page {
    // Only the type changes: a method of Playwright's that this class lacks still compiles, and
    // fails once a tour calls it.
    return this as unknown as Page;
  }

  async addInitScript<Given>(script: (given: Given) => unknown, given: Given): Promise<void> {
    // The function goes as source text, so it can't use variables from around it, and `given` has
    // to survive JSON. With `{ a: 1 }` the script ends in `({"a":1});`.
    this.scripts.push(`(${script})(${JSON.stringify(given)});`);
    // Hands over the whole list each time, not just the new script, so the receiver can replace
    // what it wrote before.
    this.runFirst(this.scripts);
  }

  goto(address: string): Promise<void> {
    return this.command('POST', '/url', { url: new URL(address, this.baseURL).href });
  }

  reload(): Promise<void> {
    return this.command('POST', '/refresh', {});
  }

  evaluate<T, Given>(work: (given: Given) => T, given?: Given): Promise<T> {
    return this.run(`(${work})`, [given]);
  }

  waitForFunction<Given>(work: (given: Given) => unknown, given?: Given): Promise<void> {
    // Turns a truthy result into null, which is what `insist` takes for success.
    return this.insist(`see that ${work}`, async () =>
      (await this.evaluate(work, given)) ? null : 'it is not so',
    );
  }

  waitForURL(address: string): Promise<void> {
    const { href } = new URL(address, this.baseURL);
    return this.insist(`come to ${address}`, async () => {
      const now = await this.command<string>('GET', '/url');
      return now === href ? null : now;
    });
  }

  waitForTimeout = pause;

  readonly keyboard = {
    insertText: (text: string) =>
      this.evaluate((text) => document.execCommand('insertText', false, text), text),
  };

  async screenshot(): Promise<Buffer> {
    return Buffer.from(await this.command<string>('GET', '/screenshot'), 'base64');
  }

  locator = (css: string) => new WebKitLocator(this, [{ css, without: notOnTop }]);
  getByRole = (role: string) => this.locator(roles[role]);
  /**
   * Has to stand after `locator`, whose value it copies. A frame needs nothing more, as `find`
   * goes on within its `contentDocument` at the next step with `css`.
   */
  frameLocator = this.locator;

  /**
   * Counts from the corner of the viewport, as `middleOf` does.
   */
  async tap(x: number, y: number): Promise<void> {
    const actions = [
      { type: 'pointerMove', duration: 0, x, y },
      { type: 'pointerDown', button: 0 },
      { type: 'pointerUp', button: 0 },
    ];
    await this.command('POST', '/actions', {
      actions: [{ type: 'pointer', id: 'finger', actions }],
    });
  }

  /** Until the page rests. */
  rest = () => this.run<void>('rest', [], 'async');

  /** Calls a function of `in-page.ts`. */
  call<Name extends keyof typeof inPage>(
    name: Name,
    ...given: Parameters<(typeof inPage)[Name]>
  ): Promise<ReturnType<(typeof inPage)[Name]>> {
    return this.run(name, given);
  }

  /** Tries until nothing hinders it any more. */
  async insist(what: string, tried: () => Promise<unknown>, timeout = patience): Promise<void> {
    const end = Date.now() + timeout;
    for (;;) {
      // A page that is left meanwhile answers nothing.
      const hindrance = await tried().catch((error) => error);
      // Only null ends it. A text or a caught error leads to another try, and since the time is
      // checked after a try, there is at least one.
      if (hindrance === null) return;
      if (Date.now() > end) throw new Error(`Waited in vain to ${what}: ${hindrance}`);
      await pause(60);
    }
  }

  private run<T>(called: string, args: readonly unknown[], kind = 'sync'): Promise<T> {
    // All functions go along with each call, since they use one another: `placeOf` needs `find`,
    // which needs `findIn`. The last line then reads `return placeOf(...arguments);`. For the kind
    // `async`, the driver adds a callback after `args`; `rest` passes none, so it gets that
    // callback as `goOn`.
    const script = `${Object.values(inPage).join('\n')}\nreturn ${called}(...arguments);`;
    return this.command('POST', `/execute/${kind}`, { script, args });
  }
}

class WebKitLocator {
  private readonly page: WebKitPage;
  private readonly way: readonly inPage.Step[];

  constructor(page: WebKitPage, way: readonly inPage.Step[]) {
    this.page = page;
    this.way = way;
  }

  locator = (css: string, { hasText }: { hasText?: string } = {}) =>
    this.further({ css, name: hasText });
  getByRole = (role: string, name?: { name: string; exact?: boolean }) =>
    this.further({ css: roles[role], ...name });
  getByText = (name: string) => this.further({ css: '*', name, exact: true });
  filter = ({ hasText }: { hasText: string }) => this.further({ name: hasText });
  nth = (nth: number) => this.further({ nth });
  first = () => this.nth(0);
  last = () => this.nth(-1);

  click(): Promise<void> {
    // The place at the last try, as text. It starts empty, so the first try finds, say, "195,422"
    // and reports a move; the next one taps if the place is still "195,422". An element that is
    // sliding in is thus not tapped until it stands still.
    let before = '';
    return this.page.insist(`tap ${this}`, async () => {
      const place = await this.page.call('placeOf', this.way);
      if (!Array.isArray(place)) return place;
      if (before !== (before = String(place))) return 'it moves';
      // `placeOf` has removed the old `data-tapped` and set a listener that notes the next click.
      // If the note doesn't show within a second, `waitFor` throws, and `insist` begins again with
      // a fresh look at the place.
      await this.page.tap(...place);
      // Something may have come in its way, or let no hasty taps through.
      const isTapped = this.page.locator('body[data-tapped]').waitFor({ timeout: 1000 });
      return isTapped.then(() => null);
    });
  }

  async check(): Promise<void> {
    await this.waitFor();
    // Leaves alone what is checked already, as a tap would uncheck a checkbox.
    if (await this.page.call('hindrance', this.way, 'checked')) await this.click();
    await this.waitFor({ state: 'checked' });
  }

  fill(text: string): Promise<void> {
    return this.page.insist(`fill ${this}`, () => this.page.call('fill', this.way, text));
  }

  waitFor({ state = 'visible', timeout }: Wait = {}): Promise<void> {
    const hindrance = () => this.page.call('hindrance', this.way, state);
    return this.page.insist(`see ${this} ${state}`, hindrance, timeout);
  }

  focus = () => this.have('focus');
  blur = () => this.have('blur');
  scrollIntoViewIfNeeded = () => this.have('scrollIntoView');

  dispatchEvent(name: string): Promise<void> {
    return this.page.insist(`find ${this}`, () => this.page.call('dispatch', this.way, name));
  }

  toString(): string {
    // Leaves `without` out of messages, and JSON drops what is undefined:
    // `[{"css":"button","name":"Back"}]`.
    return JSON.stringify(this.way.map(({ without: _onTop, ...step }) => step));
  }

  private have(act: 'focus' | 'blur' | 'scrollIntoView'): Promise<void> {
    return this.page.insist(`find ${this}`, () => this.page.call('act', this.way, act));
  }

  private further(step: inPage.Step): WebKitLocator {
    // Copies the way, so the locator it starts from stays as it was and can be used again.
    return new WebKitLocator(this.page, [...this.way, step]);
  }
}

interface Wait {
  readonly state?: inPage.State;
  readonly timeout?: number;
}
