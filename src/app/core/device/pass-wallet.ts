import { askOnPhoneSheet } from './phone-sheet';

/** The iPhone's own place for tickets and passes. */
export abstract class PassWallet {
  /** Takes the pass as the address of its data. */
  abstract addToWallet(pass: { readonly base64: string }): Promise<unknown>;
}

/** Asks on a small sheet. */
export class BrowserPassWallet extends PassWallet {
  addToWallet(): Promise<unknown> {
    return askOnPhoneSheet({ title: 'Wallet', confirm: 'Add', cancel: 'Cancel' });
  }
}
