import { inject, Injector, Service } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import type { WalletAnswer } from '../../core/device/google-wallet';
import {
  isRefusedRequest,
  note,
  type Payment,
  type PaymentEnd,
  type PaymentRoad,
  type Transaction,
} from '../payment';
import { failedPayment, unused } from '../payment-messages';
import { PaymentConstants, PaymentOverlayService } from '../payment-overlay.service';
import { GooglePayService } from './google-pay.service';

/** The traveller pays from the phone's wallet. */
@Service()
export class GoogleRoad implements PaymentRoad {
  private readonly injector = inject(Injector);
  private readonly overlay = inject(PaymentOverlayService);

  async ask(payment: Payment): Promise<Transaction> {
    let end: PaymentEnd | undefined;
    return {
      open: async () => {
        end = await this.charge(payment);
        return end !== undefined;
      },
      read: async () => end ?? unused,
    };
  }

  /** Nothing when nobody has said whether the card was charged. */
  private async charge({ localizador, importe }: Payment): Promise<PaymentEnd | undefined> {
    // It prepares the wallet, which only those want who pay with it.
    const google = this.injector.get(GooglePayService);
    let card: WalletAnswer | undefined;
    try {
      card = await google.loadPaymentData(importe);
    } catch {
      return { state: 'refused' };
    }
    if (!card) return { state: 'refused', message: failedPayment };

    const { description, tokenizationData } = card.paymentMethodData;
    this.overlay.show(PaymentConstants.confirming);
    const request = google.createPayment({
      order: {
        amountOfMoney: { amount: importe },
        references: { merchantReference: localizador },
      },
      mobilePaymentMethodSpecificInput: {
        paymentProductId: 320,
        encryptedPaymentData: tokenizationData.token,
      },
    });
    try {
      await firstValueFrom(request);
      return { state: 'paid', cardNumber: description };
    } catch (error) {
      note(error);
      return isRefusedRequest(error) ? { state: 'refused', message: failedPayment } : undefined;
    }
  }
}
