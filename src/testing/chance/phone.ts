import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { of, delay } from 'rxjs';
import { createSandbox } from '../../../sandbox/sandbox.ts';
import { BrowserStorage, DeviceStorage, SecureStorage } from '../../app/core/device/device-storage';
import { InAppBrowser } from '../../app/core/device/in-app-browser';
import { PopMessageService } from '../../app/core/messages/pop-message.service';
import type { ModalBase } from '../../app/ui-kit/dialog/modal-base';
import { ModalService, type ModalShowOptions } from '../../app/ui-kit/dialog/modal.service';
import { PayAgainComponent } from '../../app/payment/pay-again.component';
import { GeneralErrorService } from '../../app/ui-kit/errors/general-error.service';
import { startCore } from '../core';
import { aborted, fetchFile } from '../sandbox';
import { courseOf, type Mishap } from './mishaps';
import { type Choice, openPaymentPage } from './payment-page';

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

const { port1, port2 } = new MessageChannel();
const turns: (() => void)[] = [];
port1.onmessage = () => turns.shift()!();
const turn = () =>
  new Promise<void>((done) => {
    turns.push(done);
    port2.postMessage(null);
  });

const never = () => new Promise<never>(() => undefined);

/**
 * One phone, on which the app may end at any moment and be started again, and the company. Time goes on only when
 * both have nothing left to do, so that everything happens in the same order however busy the machine is.
 */
export class Phone {
  private readonly sandbox = createSandbox();
  readonly world = this.sandbox.world;
  /** All that has happened, for whoever wants to know why something went wrong. */
  readonly log: string[] = [];
  /** Keys of what the app has told by itself, the last at the end. */
  readonly told: string[] = [];
  /** What others do meanwhile. */
  others: Readonly<Record<string, () => void>> = {};
  /** Payment pages since the last button was pressed. */
  pages = 0;
  /** The traveller has paid, and was told that nobody can say so: only the company can help them. */
  isLeftToCompany = false;

  private app = { hasEnded: true };
  private mishaps: readonly Mishap[] = [];
  private requests = 0;
  private choice: Choice = 'closes';
  /** On a page, whatever the app knows of it. */
  private hasPaid = false;
  /** What the browser is doing beside the clock. */
  private underWay = 0;

  constructor() {
    vi.stubGlobal('fetch', (input: RequestInfo | URL, init?: RequestInit) =>
      this.fetch(
        new Request(input instanceof Request ? input : new URL(input, location.href), init),
      ),
    );
  }

  get hasEnded(): boolean {
    return this.app.hasEnded;
  }

  async start(): Promise<void> {
    this.endApp();
    const app = (this.app = { hasEnded: false });
    const kept = new BrowserStorage();
    // An app that has ended keeps nothing any more.
    const storage: DeviceStorage = {
      get: (key) => (app.hasEnded ? never() : kept.get(key)),
      set: (key, value) => (app.hasEnded ? never() : kept.set(key, value)),
      remove: (key) => (app.hasEnded ? never() : kept.remove(key)),
    };
    await this.until(
      startCore(
        provideIonicAngular({ animated: false }),
        { provide: DeviceStorage, useValue: storage },
        { provide: SecureStorage, useValue: storage },
        { provide: InAppBrowser, useValue: { open: (url: string) => this.open(url) } },
        { provide: ModalService, useValue: { removeModal: () => undefined, show: this.show } },
        {
          provide: GeneralErrorService,
          useValue: { show: async () => this.tell('general error') },
        },
      ),
    );
    const messages = TestBed.inject(PopMessageService);
    messages.title$.subscribe((title) => {
      if (!title) return;
      this.tell([title, messages.messageActual].join(' '));
      setTimeout(() => messages.close(), 3000);
    });
  }

  endApp(): void {
    if (!this.hasEnded) this.log.push('    (the app ends)');
    this.app.hasEnded = true;
  }

  letOther(by: string): void {
    this.log.push(`    (somebody else: ${by})`);
    this.others[by]();
  }

  /** What happens to the next requests, and on the next payment page. */
  prepare(mishaps: readonly Mishap[] = [], choice: Choice = 'pays, goes back'): void {
    Object.assign(this, { mishaps, choice, requests: 0, pages: 0 });
  }

  /** Nothing comes of what fails, or of what the app has ended upon. */
  async until<T>(ending: Promise<T>): Promise<T | undefined> {
    const { app } = this;
    const end: { value?: T; isThere?: true } = {};
    const patience = Date.now() + HOUR;
    ending.then(
      (value) => Object.assign(end, { value, isThere: true }),
      (error: unknown) => {
        this.tell(`failure ${(error as { status?: number }).status ?? String(error)}`);
        end.isThere = true;
      },
    );
    await this.letPass(() => {
      if (Date.now() > patience) throw new Error('never ends');
      return end.isThere || app.hasEnded;
    });
    return end.value;
  }

  async wait(time: number): Promise<void> {
    let isOver = false;
    setTimeout(() => (isOver = true), time);
    await this.letPass(() => isOver);
  }

  private async letPass(isOver: () => boolean | undefined): Promise<void> {
    for (;;) {
      do await turn();
      while (this.underWay);
      if (isOver()) return;
      try {
        vi.advanceTimersToNextTimer();
      } catch (error) {
        // The app hears of a failure that nobody deals with as of any other error.
        this.tell(`general error: ${String(error)}`);
      }
    }
  }

  /** The clock stands still until it is over. */
  private async inNoTime<T>(work: () => Promise<T>): Promise<T> {
    this.underWay++;
    try {
      return await work();
    } finally {
      this.underWay--;
    }
  }

  private async fetch(request: Request): Promise<Response> {
    const { pathname } = new URL(request.url);
    if (pathname.startsWith('/assets/')) return this.inNoTime(() => fileOf(request));
    const { app } = this;
    if (app.hasEnded) return never();
    const at = this.requests++;
    const { what, by = '' } = this.mishaps.find((one) => one.at === at) ?? {};
    this.log.push(`    ${at} ${pathname.replace('/api/', '')} ${what ? `[${what} ${by}]` : ''}`);
    const carryOut = () => this.inNoTime(() => this.sandbox.fetch(request));
    const answer = what ? courseOf(what)(carryOut, request, this, by) : carryOut();
    const heard = await Promise.race([answer, aborted(request)]);
    return app.hasEnded ? never() : this.inNoTime(() => readable(heard));
  }

  private open(url: string) {
    this.log.push(`    (payment page: ${this.choice})`);
    const { choice } = this;
    this.choice = 'closes';
    this.pages++;
    this.hasPaid ||= choice.includes('pays');
    return openPaymentPage(url, choice, {
      endApp: () => this.endApp(),
      load: (page, method) =>
        this.inNoTime(async () => {
          const answer = await this.sandbox.fetch(new Request(page, { method })).catch(() => null);
          return answer?.text() ?? '';
        }),
    });
  }

  /** Whoever is asked agrees, but doesn't pay again for what they have paid. */
  private readonly show = (
    _theme: string,
    { childComponent, selector = childComponent.name }: ModalShowOptions<ModalBase>,
  ) => {
    this.tell(`<${selector}>`);
    const isAgain = childComponent === PayAgainComponent && this.hasPaid;
    this.isLeftToCompany ||= isAgain;
    return of({ accepted: !isAgain }).pipe(delay(2000));
  };

  private tell(what: string): void {
    if (this.hasEnded) return;
    this.told.push(what);
    this.log.push(`    told: ${what}`);
  }
}

const files = new Map<string, Promise<Response>>();

function fileOf(request: Request): Promise<Response> {
  const { pathname } = new URL(request.url);
  const file = files.get(pathname) ?? fetchFile(request).then(readable);
  files.set(pathname, file);
  return file;
}

/**
 * As far as the app reads it. A browser takes its time to hand out what a real one holds: all of it is there before
 * the clock goes on.
 */
async function readable(answer: Response): Promise<Response> {
  const { status, statusText, headers } = answer;
  const bytes = new Uint8Array(await answer.arrayBuffer());
  const getReader = () => {
    const chunks = [bytes];
    const read = async () => ({ value: chunks[0], done: !chunks.shift() });
    return { read, cancel: async () => undefined };
  };
  const body = { getReader, cancel: async () => undefined };
  return { status, statusText, headers, body } as unknown as Response;
}
