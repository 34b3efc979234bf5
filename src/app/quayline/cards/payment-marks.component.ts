/*
 * Shows the marks for a payment method given as a string: PayPal as an image, the rest as icons
 * looked up in `brands`.
 */
import { Component, computed, input } from '@angular/core';
import { IconComponent, type IconName } from '../../ui-kit/icon/icon.component';

/**
 * Keys are matched exactly: `MAESTRO` gives the Mastercard mark, while `visa` in small letters is
 * not found and gets both marks. `PAYPAL` needs no entry, as the template branches off before it
 * reads the icons.
 */
const brands: Readonly<Record<string, readonly IconName[]>> = {
  VISA: ['corvenna-visa'],
  MASTERCARD: ['corvenna-mastercard'],
  MAESTRO: ['corvenna-mastercard'],
};

/** The marks by which people know what pays: `<app-payment-marks [method]="card.paymentMethod" />`. */
@Component({
  selector: 'app-payment-marks',
  imports: [IconComponent],
  template: `
    @if (method() === 'PAYPAL') {
      <img src="assets/images/paypal.svg" alt="PayPal" />
    } @else {
      @for (icon of icons(); track icon) {
        <corvenna-icon [name]="icon" />
      }
    }
  `,
  styles: `
    :host {
      display: inline-flex;
      flex: none;
      gap: 4px;
      align-items: center;
    }

    img {
      block-size: 18px;
    }
  `,
})
export class PaymentMarksComponent {
  readonly method = input.required<string>();

  /** A card of an unknown brand. */
  protected readonly icons = computed(
    () => brands[this.method()] ?? ['corvenna-visa', 'corvenna-mastercard'],
  );
}
