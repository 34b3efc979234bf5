/*
 * Shows the marks of a payment method beside its number, which paymentNumber turns from '4242'
 * into '****4242'. A text too long for the row ends in an ellipsis.
 */
import { Component, input } from '@angular/core';
import type { QuaylinePaymentMethod } from '../../core/quayline/payment-method';
import { paymentNumber } from './card-texts';
import { PaymentMarksComponent } from './payment-marks.component';

/** What pays for a card: `<app-card-payment [method]="card" />`. */
@Component({
  selector: 'app-card-payment',
  imports: [PaymentMarksComponent],
  template: `
    <app-payment-marks [method]="method().paymentMethod" />
    <span>{{ paymentNumber(method().cardNumber) }}</span>
  `,
  styles: `
    :host {
      display: flex;
      gap: 8px;
      align-items: center;
      min-inline-size: 0;
      max-inline-size: 100%;
    }

    span {
      overflow: hidden;
      text-overflow: ellipsis;
    }
  `,
})
export class CardPaymentComponent {
  readonly method = input.required<Pick<QuaylinePaymentMethod, 'paymentMethod' | 'cardNumber'>>();

  /**
   * A template reaches only members of its class, so the imported function is handed on here.
   */
  protected readonly paymentNumber = paymentNumber;
}
