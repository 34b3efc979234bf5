/*
 * Lists the kinds of payment method with their text key, icon and the activation flag each depends
 * on.
 */
import type { PaymentMethodKind } from '../../core/quayline/payment-method';
import type { QuaylineActivation } from '../../core/quayline/quayline-activation';
import type { IconName } from '../../ui-kit/icon/icon.component';

interface PaymentKind {
  readonly kind: PaymentMethodKind;
  readonly text: string;
  readonly icon: IconName;
  /** What offers it to the member. */
  readonly flag: keyof QuaylineActivation;
}

/**
 * `AddCardPage` takes each kind but 'PAYPAL' for 'CARD', so a third one needs a case there too.
 */
export const paymentKinds: readonly PaymentKind[] = [
  {
    kind: 'CARD',
    text: 'CHECKOUT.PAYMENT.CARD',
    icon: 'corvenna-card',
    flag: 'quaylineCardPaymentActive',
  },
  {
    kind: 'PAYPAL',
    text: 'CHECKOUT.PAYMENT.PAYPAL',
    icon: 'corvenna-wallet',
    flag: 'quaylinePayPalPaymentActive',
  },
];
