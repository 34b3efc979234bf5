import { inject } from '@angular/core';
import { Browser } from '@capacitor/browser';
import { TranslateService } from '@ngx-translate/core';
import { BrowserFrame } from './browser-frame';

/** The phone's own view of outside pages, over the app. What happens in it stays unknown. */
export abstract class SystemBrowser {
  /** Ends as soon as the view is open. */
  abstract open(url: string): Promise<void>;
  abstract close(): Promise<void>;
}

export class PhoneSystemBrowser extends SystemBrowser {
  open(url: string): Promise<void> {
    return Browser.open({ url });
  }

  async close(): Promise<void> {
    // iOS minds when none is open.
    await Browser.close().catch(() => undefined);
  }
}

export class PageSystemBrowser extends SystemBrowser {
  private readonly translate = inject(TranslateService);
  private frame: BrowserFrame | undefined;

  async open(url: string): Promise<void> {
    this.frame = new BrowserFrame(url, this.translate.instant('COMMON.BUTTONS.CLOSE'));
  }

  async close(): Promise<void> {
    this.frame?.close();
  }
}
