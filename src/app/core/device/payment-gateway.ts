import { inject } from '@angular/core';
import { BrowserDevice } from './browser-device';

/**
 * The client kit of the company's payment gateway, the plugin `CorvennaPaymentGateway` of the native
 * project.
 */
export abstract class PaymentGateway {
  /** With what the booking API has been given for this app. */
  abstract openSession(details: object): Promise<void>;
  /** What the gateway allows for one way to pay, such as 320 for Google Pay. */
  abstract getPaymentProduct(request: {
    readonly productId: number;
    readonly context: object;
  }): Promise<unknown>;
}

export class BrowserPaymentGateway extends PaymentGateway {
  private readonly device = inject(BrowserDevice);

  override openSession = this.device.recorded('paymentGateway.openSession');
  override getPaymentProduct = this.device.recorded<unknown>('paymentGateway.getPaymentProduct');
}
