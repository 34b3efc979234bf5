import { Subject } from 'rxjs';
import type { OpenedBrowser, PageEvent } from './in-app-browser';

/**
 * Shows a web page over the app where there is no phone to do it. A page of another origin could
 * neither be watched nor always be shown in a frame: it gets a link.
 */
export class BrowserFrame implements OpenedBrowser {
  readonly events$ = new Subject<PageEvent>();

  private readonly dialog = document.createElement('dialog');
  private readonly page = document.createElement('iframe');
  private started: string;

  constructor(url: string, closeLabel: string) {
    this.started = url;
    const address = document.createElement('a');
    Object.assign(address, { href: url, target: '_blank', rel: 'noopener', textContent: url });
    const close = document.createElement('button');
    Object.assign(close, { type: 'button', className: 'button second small' });
    close.textContent = closeLabel;
    close.addEventListener('click', () => this.close());

    this.dialog.className = 'browser-frame';
    this.dialog.ariaLabel = url;
    this.dialog.append(address, close);
    if (new URL(url).origin === location.origin) {
      this.page.title = url;
      this.page.src = url;
      this.page.addEventListener('load', () => this.report());
      this.dialog.append(this.page);
    }
    // Also the way of the back key.
    this.dialog.addEventListener('cancel', () => this.close());
    document.body.append(this.dialog);
    this.dialog.showModal();
  }

  async run(script: string): Promise<readonly unknown[]> {
    const page = this.page.contentWindow as (Window & { eval(code: string): unknown }) | null;
    const result = page?.eval(script);
    return result === undefined ? [] : [result];
  }

  close(): void {
    this.dialog.close(); // by itself, so that the focus goes back to where it was
    this.dialog.remove();
    this.events$.complete();
  }

  private report(): void {
    // The browser puts an error page of its own, which nobody may read, in place of a failed one.
    const address = this.page.contentDocument?.location.href;
    if (address) this.watchWayOn();
    this.events$.next(
      address
        ? { type: 'loadstop', url: address }
        : { type: 'loaderror', url: this.started, message: 'The page could not be loaded' },
    );
  }

  private watchWayOn(): void {
    this.page.contentWindow?.navigation?.addEventListener('navigate', ({ destination }) => {
      if (destination.sameDocument) return;
      this.started = destination.url;
      this.events$.next({ type: 'loadstart', url: destination.url });
    });
  }
}
