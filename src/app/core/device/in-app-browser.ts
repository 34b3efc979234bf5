import { inject } from '@angular/core';
import { AppLauncher } from '@capacitor/app-launcher';
import { TranslateService } from '@ngx-translate/core';
import { Observable, Subject } from 'rxjs';
import { isPage, readAppLink } from './app-link';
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
  addEventListener(type: string, listener: (event: PageEvent, load: Load) => void): void;
  executeScript(script: { code: string }, done: (results?: unknown[]) => void): void;
  close(): void;
}

/** Lets the browser go on, to this page. */
type Load = (url: string) => void;

/**
 * Every link asks first where it leads, or a bank's app could not be opened from its page. Android's full
 * screen would let the keyboard cover what is typed into.
 */
const OPTIONS = 'location=no,beforeload=get,fullscreen=no';

/** An iPhone's codes for a page that has led on before it was complete: it counts that as a failure. */
const LED_ON = [-999, 102];

export class PhoneInAppBrowser extends InAppBrowser {
  open(url: string): OpenedBrowser {
    const browser = cordova.InAppBrowser.open(url, '_blank', OPTIONS);
    const events$ = new Subject<PageEvent>();
    for (const type of ['loadstart', 'loadstop', 'loaderror']) {
      browser.addEventListener(type, (event) =>
        events$.next(LED_ON.includes(event.code!) ? { ...event, type: 'loadstop' } : event),
      );
    }
    browser.addEventListener('beforeload', ({ url: next }, load) => void follow(next, load));
    browser.addEventListener('exit', () => events$.complete());
    return {
      events$,
      run: (code) =>
        new Promise((done) => browser.executeScript({ code }, (results) => done(results ?? []))),
      close: () => browser.close(),
    };
  }
}

/** The page stays where it is when another app opens: the traveller comes back to it. */
async function follow(url: string, load: Load): Promise<void> {
  if (isPage(url)) return load(url);
  const app = readAppLink(url);
  const { completed } = await AppLauncher.openUrl({ url: app.url });
  if (!completed && app.page) load(app.page);
}

export class PageInAppBrowser extends InAppBrowser {
  private readonly translate = inject(TranslateService);

  open(url: string): OpenedBrowser {
    return new BrowserFrame(url, this.translate.instant('COMMON.BUTTONS.CLOSE'));
  }
}
