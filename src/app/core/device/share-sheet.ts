import { Share } from '@capacitor/share';
import { askOnPhoneSheet } from './phone-sheet';

/** Sends a link by whichever of the phone's other apps its owner chooses. */
export abstract class ShareSheet {
  /** Ends when the sheet is gone. Nobody tells whether the link was sent. */
  abstract share(url: string, title: string): Promise<void>;
}

export class PhoneShareSheet extends ShareSheet {
  async share(url: string, title: string): Promise<void> {
    // A closed sheet counts as a failure there.
    await Share.share({ url, title, dialogTitle: title }).catch(() => undefined);
  }
}

export class BrowserShareSheet extends ShareSheet {
  async share(url: string, title: string): Promise<void> {
    await askOnPhoneSheet({ title, text: url, confirm: 'Send', cancel: 'Close' });
  }
}
