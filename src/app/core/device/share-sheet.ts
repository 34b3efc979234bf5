import { Share } from '@capacitor/share';
import { askOnPhoneSheet } from './phone-sheet';

/** Sends a link or a text by whichever of the phone's other apps its owner chooses. */
export abstract class ShareSheet {
  /** Ends when the sheet is gone. Nobody tells whether anything was sent. */
  abstract share(url: string, title: string): Promise<void>;
  abstract shareText(text: string, title: string): Promise<void>;
}

export class PhoneShareSheet extends ShareSheet {
  share(url: string, title: string): Promise<void> {
    return this.open({ url, title });
  }

  shareText(text: string, title: string): Promise<void> {
    return this.open({ text, title });
  }

  private async open(content: { url?: string; text?: string; title: string }): Promise<void> {
    // A closed sheet counts as a failure there.
    await Share.share({ ...content, dialogTitle: content.title }).catch(() => undefined);
  }
}

export class BrowserShareSheet extends ShareSheet {
  share(url: string, title: string): Promise<void> {
    // The sandbox's addresses are those of this page's server.
    return this.shareText(new URL(url, document.baseURI).href, title);
  }

  async shareText(text: string, title: string): Promise<void> {
    await askOnPhoneSheet({ title, text, confirm: 'Send', cancel: 'Close' });
  }
}
