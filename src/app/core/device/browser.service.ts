import { inject, Service } from '@angular/core';
import { from, ignoreElements, map, Observable } from 'rxjs';
import { InAppBrowser, type OpenedBrowser, type PageEvent } from './in-app-browser';
import { SystemBrowser } from './system-browser';

export interface BrowserEvent {
  readonly event: PageEvent;
  /** The browser that reports, to run a script in it or to close it. */
  readonly card: OpenedBrowser;
}

/** Opens web pages over the app, at once and whoever listens. Anything but a web page is refused. */
@Service()
export class BrowserService {
  private readonly systemBrowser = inject(SystemBrowser);
  private readonly inAppBrowser = inject(InAppBrowser);

  /** Ends once the page is open; the app learns nothing more of it. */
  open(url: string): Observable<never> {
    return from(this.systemBrowser.open(webAddress(url))).pipe(ignoreElements());
  }

  /** Tells of every page that has loaded or failed to, and ends when the browser is closed. */
  onLoadstop(url: string): Observable<BrowserEvent> {
    const card = this.inAppBrowser.open(webAddress(url));
    return card.events$.pipe(map((event) => ({ event, card })));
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
