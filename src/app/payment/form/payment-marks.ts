import { PaymentMethodCode } from '../../booking/codes/booking-codes';

/** Marks by which people know a method. A card is told in words. */
export const paymentMarks: Partial<
  Record<PaymentMethodCode, { readonly file: string; readonly name: string }>
> = {
  [PaymentMethodCode.paypal]: { file: 'paypal', name: 'PayPal' },
  [PaymentMethodCode.applePay]: { file: 'apple-pay', name: 'Apple Pay' },
  [PaymentMethodCode.googlePay]: { file: 'google-pay', name: 'Google Pay' },
  [PaymentMethodCode.amazonPay]: { file: 'amazon-pay', name: 'Amazon Pay' },
};
