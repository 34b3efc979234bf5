import { inject, Service } from '@angular/core';
import {
  delayWhen,
  endWith,
  filter,
  finalize,
  firstValueFrom,
  from,
  ignoreElements,
  map,
  Observable,
  race,
  take,
  timer,
} from 'rxjs';
import { InAppBrowser, type OpenedBrowser, type PageEvent } from './in-app-browser';
import { SystemBrowser } from './system-browser';

interface BrowserEvent {
  readonly event: PageEvent;
  /** The browser that reports, to run a script in it or to close it. */
  readonly card: OpenedBrowser;
}

/** Milliseconds for a page that is wanted to load before it is closed. */
const LOADING_TIME = 5000;
/** The phone's browser ignores being closed while it reports. */
const MOMENT = 100;

/** Opens web pages over the app, at once and whoever listens. Anything but a web page is refused. */
@Service()
export class BrowserService {
  private readonly systemBrowser = inject(SystemBrowser);
  private readonly inAppBrowser = inject(InAppBrowser);

  /** Ends once the page is open; the app learns nothing more of it. */
  open(url: string): Observable<never> {
    return from(this.systemBrowser.open(webAddress(url))).pipe(ignoreElements());
  }

  /**
   * Tells of every page that has loaded or failed to, and ends when the browser is closed: by the
   * traveller, or with whoever listens.
   */
  onLoadstop(url: string): Observable<BrowserEvent> {
    const card = this.inAppBrowser.open(webAddress(url));
    return card.events$.pipe(
      filter(({ type }) => type !== 'loadstart'),
      map((event) => ({ event, card })),
      finalize(() => card.close()),
    );
  }

  /**
   * Shows a page until `endOf` finds that what it was opened for has come to an end, or until the
   * traveller closes it, which gives nothing. Phones may keep quiet about a page that has loaded, or
   * call a redirect a failure: `endOf` is asked about pages that begin to load as well.
   */
  async visit<End>(
    url: string,
    endOf: (event: PageEvent) => End | undefined,
  ): Promise<End | undefined> {
    const card = this.inAppBrowser.open(webAddress(url));
    const loaded$ = card.events$.pipe(
      filter(({ type }) => type !== 'loadstart'),
      endWith(null),
    );
    const end = await firstValueFrom(
      card.events$.pipe(
        map((event) => ({ event, end: endOf(event) })),
        filter((seen) => seen.end !== undefined),
        take(1),
        delayWhen(({ event }) =>
          event.type === 'loadstart' ? race(loaded$, timer(LOADING_TIME)) : timer(0),
        ),
        delayWhen(() => timer(MOMENT)),
      ),
      { defaultValue: undefined },
    );
    if (end) card.close();
    return end?.end;
  }

  async executeScript<T>(card: OpenedBrowser, script: string): Promise<T> {
    const results = await card.run(script);
    if (results.length === 0) throw new Error('No result returned from script execution');
    return results[0] as T;
  }
}

/** Addresses come from content and from servers: one of another kind could run code or open a file. */
function webAddress(text: string): string {
  const url = new URL(text, document.baseURI);
  if (!/^https?:$/.test(url.protocol)) throw new Error(`Not a web page: ${url.protocol}`);
  return url.href;
}
