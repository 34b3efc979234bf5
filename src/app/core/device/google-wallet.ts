import { inject } from '@angular/core';
import { BrowserDevice } from './browser-device';
import { askOnPhoneSheet } from './phone-sheet';

/** The requests and answers of the Google Pay API, as far as the app uses them. */
export interface WalletCards {
  readonly apiVersion: 2;
  readonly apiVersionMinor: 0;
  readonly allowedPaymentMethods: readonly object[];
}

interface WalletPayment extends WalletCards {
  readonly transactionInfo: {
    readonly currencyCode: 'EUR';
    readonly totalPriceStatus: 'FINAL';
    /** "12.50" */
    readonly totalPrice: string;
  };
  readonly merchantInfo: { readonly merchantName: string };
}

export interface WalletAnswer {
  readonly paymentMethodData: {
    /** The card, as people recognise it. */
    readonly description: string;
    /** Encrypted for the company's payment gateway. */
    readonly tokenizationData: { readonly token: string };
  };
}

/** The phone's Google Pay. */
export abstract class GoogleWallet {
  abstract initialize(settings: { environment: 'TEST' | 'PRODUCTION' }): Promise<void>;
  abstract isReadyToPay(cards: WalletCards): Promise<{ readonly result: boolean }>;
  /** Fails when the owner closes the sheet. */
  abstract loadPaymentData(payment: WalletPayment): Promise<WalletAnswer>;
}

/** Asks on a small sheet. */
export class BrowserGoogleWallet extends GoogleWallet {
  private readonly device = inject(BrowserDevice);

  async initialize(): Promise<void> {
    // There is nothing to prepare.
  }

  async isReadyToPay(): Promise<{ readonly result: boolean }> {
    return { result: this.device.hasGoogleWallet };
  }

  async loadPaymentData({ transactionInfo }: WalletPayment): Promise<WalletAnswer> {
    const isPaying = await askOnPhoneSheet({
      title: 'Google Pay',
      text: `${transactionInfo.totalPrice} €`,
      confirm: 'Pay',
      cancel: 'Close',
    });
    if (!isPaying) throw new Error('The owner has closed the wallet');
    return {
      paymentMethodData: {
        description: 'Visa •••• 1111',
        tokenizationData: { token: `sandbox-${Date.now()}` },
      },
    };
  }
}
