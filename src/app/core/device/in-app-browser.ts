import { inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { Observable, Subject } from 'rxjs';
import { BrowserFrame } from './browser-frame';

/** A page begins to load, has loaded, or could not be. */
export interface PageEvent {
  readonly type: 'loadstart' | 'loadstop' | 'loaderror';
  readonly url: string;
  readonly code?: number;
  readonly message?: string;
}

export interface OpenedBrowser {
  /** Ends when the browser is closed, by whomever. */
  readonly events$: Observable<PageEvent>;
  /** Runs a script in the page and gives the list of its results. */
  run(script: string): Promise<readonly unknown[]>;
  close(): void;
}

/** Shows a web page over the app and tells what becomes of it. */
export abstract class InAppBrowser {
  abstract open(url: string): OpenedBrowser;
}

/** The part of the plugin that is used; it adds itself to the page under this name. */
declare const cordova: {
  readonly InAppBrowser: { open(url: string, target: string, options: string): PluginBrowser };
};
interface PluginBrowser {
  addEventListener(type: string, listener: (event: PageEvent) => void): void;
  executeScript(script: { code: string }, done: (results?: unknown[]) => void): void;
  close(): void;
}

/** An iPhone's codes for a page that has led on before it was complete: it counts that as a failure. */
const LED_ON = [-999, 102];

export class PhoneInAppBrowser extends InAppBrowser {
  open(url: string): OpenedBrowser {
    const browser = cordova.InAppBrowser.open(url, '_blank', 'location=no');
    const events$ = new Subject<PageEvent>();
    for (const type of ['loadstart', 'loadstop', 'loaderror']) {
      browser.addEventListener(type, (event) =>
        events$.next(LED_ON.includes(event.code!) ? { ...event, type: 'loadstop' } : event),
      );
    }
    browser.addEventListener('exit', () => events$.complete());
    return {
      events$,
      run: (code) =>
        new Promise((done) => browser.executeScript({ code }, (results) => done(results ?? []))),
      close: () => browser.close(),
    };
  }
}

export class PageInAppBrowser extends InAppBrowser {
  private readonly translate = inject(TranslateService);

  open(url: string): OpenedBrowser {
    return new BrowserFrame(url, this.translate.instant('COMMON.BUTTONS.CLOSE'));
  }
}
