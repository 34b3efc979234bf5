import { askOnPhoneSheet } from './phone-sheet';

/** The iPhone's own place for tickets and passes. */
export abstract class PassWallet {
  /** Takes the pass as the address of its data. Its owner may still say no, which is no failure. */
  abstract addToWallet(pass: { readonly base64: string }): Promise<unknown>;
}

/** Asks on a small sheet. */
export class BrowserPassWallet extends PassWallet {
  addToWallet(): Promise<unknown> {
    return askOnPhoneSheet({ title: 'Wallet', confirm: 'Add', cancel: 'Cancel' });
  }
}
