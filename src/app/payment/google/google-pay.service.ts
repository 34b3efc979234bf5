import { inject, Service } from '@angular/core';
import { type Observable, switchMap } from 'rxjs';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { DeviceService } from '../../core/device/device.service';
import { GoogleWallet, type WalletAnswer, type WalletCards } from '../../core/device/google-wallet';
import { PaymentGateway } from '../../core/device/payment-gateway';
import { api, CommunicationService } from '../../core/http/communication.service';
import { optional } from '../../core/utilities/streams';
import type { GooglePayPaymentRequest } from './google-pay-request';

/** How the gateway calls Google Pay. */
const PRODUCT = 320;

/** Takes a card from the phone's wallet, and has the company charge it. */
@Service()
export class GooglePayService {
  private readonly wallet = inject(GoogleWallet);
  private readonly gateway = inject(PaymentGateway);
  private readonly communication = inject(CommunicationService);
  private readonly settings = inject(AppConfigurationService).get('googlePay');
  private readonly isInitialized = inject(DeviceService).isAndroid
    ? this.wallet.initialize({ environment: this.settings.environment })
    : undefined;

  constructor() {
    this.getSession()
      .pipe(
        switchMap((details) => this.gateway.openSession(details)),
        optional('the session of the payment gateway'),
      )
      .subscribe();
  }

  getSession(): Observable<object> {
    return this.communication.get(api`googlepay/session/create`);
  }

  getPaymentProduct(context: object): Promise<unknown> {
    return this.gateway.getPaymentProduct({ productId: PRODUCT, context });
  }

  /** Nothing where the phone has no wallet with a card. It fails when the owner closes the wallet. */
  async loadPaymentData(amount: number): Promise<WalletAnswer | undefined> {
    if (!(await this.isReady())) return undefined;
    return this.wallet.loadPaymentData({
      ...this.cards(),
      transactionInfo: {
        currencyCode: 'EUR',
        totalPriceStatus: 'FINAL',
        totalPrice: amount.toFixed(2),
      },
      merchantInfo: { merchantName: this.settings.merchantName },
    });
  }

  /** Any answer but a failure means that the card was charged. */
  createPayment(request: GooglePayPaymentRequest): Observable<unknown> {
    return this.communication.post(api`googlepay/payment/create`, request, 'text');
  }

  private async isReady(): Promise<boolean> {
    try {
      await this.isInitialized;
      return (await this.wallet.isReadyToPay(this.cards())).result;
    } catch {
      return false;
    }
  }

  private cards(): WalletCards {
    const { gateway, gatewayMerchantId } = this.settings;
    return {
      apiVersion: 2,
      apiVersionMinor: 0,
      allowedPaymentMethods: [
        {
          type: 'CARD',
          parameters: {
            allowedAuthMethods: ['PAN_ONLY', 'CRYPTOGRAM_3DS'],
            allowedCardNetworks: ['MASTERCARD', 'VISA'],
          },
          tokenizationSpecification: {
            type: 'PAYMENT_GATEWAY',
            parameters: { gateway, gatewayMerchantId },
          },
        },
      ],
    };
  }
}
