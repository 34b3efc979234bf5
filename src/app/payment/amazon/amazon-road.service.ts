import { inject, Service } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { BrowserService } from '../../core/device/browser.service';
import { DeviceService } from '../../core/device/device.service';
import type { PageEvent } from '../../core/device/in-app-browser';
import { type Payment, type PaymentRoad, type Transaction } from '../payment';
import { failedPayment, unconfirmed, unused } from '../payment-messages';
import { PaymentConstants, PaymentOverlayService } from '../payment-overlay.service';
import { AmazonPayService } from './amazon-pay.service';

/** The traveller pays on Amazon's pages, and comes back by way of a page of the company. */
@Service()
export class AmazonRoad implements PaymentRoad {
  private readonly amazon = inject(AmazonPayService);
  private readonly browser = inject(BrowserService);
  private readonly device = inject(DeviceService);
  private readonly configuration = inject(AppConfigurationService);
  private readonly overlay = inject(PaymentOverlayService);

  async ask(payment: Payment): Promise<Transaction> {
    const { localizador, importe: amount, cardTrips } = payment;
    const sistema = cardTrips ? this.quaylineChannel() : this.device.deviceType;
    const built = await firstValueFrom(this.amazon.getPayload({ localizador, amount, sistema }));
    const page = built.url;
    if (!page) throw new Error('There is no page on which to pay with Amazon');

    let end: AmazonEnd | undefined;
    let isDoubted = false;
    return {
      get canReopen() {
        return end === undefined;
      },
      get completedAt() {
        return end === 'failed' ? undefined : end?.completedAt;
      },
      open: async () => {
        end = await this.browser.visit(page, (event) => this.endOn(event));
        return end !== undefined;
      },
      read: async () => {
        if (end === 'failed') return { state: 'refused', message: failedPayment };
        if (!end) return unused;
        this.overlay.show(PaymentConstants.confirming);
        if (await this.isConfirmed(end.completedAt)) return { state: 'paid', cardNumber: '' };
        if (isDoubted) return unused;
        isDoubted = true;
        return unconfirmed;
      },
    };
  }

  /** A payment of an earlier run of the app, which had come to an end on this page. */
  find(payment: Payment, completedAt: string): Transaction {
    return {
      completedAt,
      open: async () => false,
      read: async () =>
        (await this.isConfirmed(completedAt)) ? { state: 'paid', cardNumber: '' } : unused,
    };
  }

  private async isConfirmed(completedAt: string): Promise<boolean> {
    const answer = await firstValueFrom(this.amazon.confirmReservation(completedAt));
    return answer === 'OK';
  }

  private endOn({ type, url }: PageEvent): AmazonEnd | undefined {
    // The query may hold the address to return to.
    const [address] = url.split('?');
    if (address.includes('amazonpay/checkout/complete')) return { completedAt: url };
    if (address.includes('amazonpay/checkout/cancel')) return 'failed';
    const isAmazons = address.includes(this.configuration.get('amazonPayDomain'));
    return type === 'loaderror' && isAmazons ? 'failed' : undefined;
  }

  private quaylineChannel(): 'QUAYA' | 'QUAYI' {
    return this.device.isIOS ? 'QUAYI' : 'QUAYA';
  }
}

/** Cancelled, or their site has failed: either way nothing was charged. */
type AmazonEnd = 'failed' | { readonly completedAt: string };
