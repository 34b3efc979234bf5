import { Browser } from '@capacitor/browser';

/** The phone's own view of outside pages, over the app. What happens in it stays unknown. */
export abstract class SystemBrowser {
  /** Ends as soon as the view is open. */
  abstract open(url: string): Promise<void>;
}

export class PhoneSystemBrowser extends SystemBrowser {
  open(url: string): Promise<void> {
    return Browser.open({ url });
  }
}

export class PageSystemBrowser extends SystemBrowser {
  async open(url: string): Promise<void> {
    window.open(url, '_blank', 'noopener');
  }
}
