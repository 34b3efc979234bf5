import type { QuaylinePaymentMethod } from '../../core/quayline/payment-method';
import { expiryText, paymentNumber } from '../cards/card-texts';
import type { SelectionListItem } from '../cards/selection-list.component';

const names: Readonly<Record<string, string>> = { PAYPAL: 'Paypal' };

/** What a stored payment method is called: a bank card by its number, anything else by its kind. */
export function paymentRow(
  method: QuaylinePaymentMethod,
): SelectionListItem<QuaylinePaymentMethod> {
  const { quaylinePaymentId: id, paymentType, cardNumber, expiryDate } = method;
  const number = paymentNumber(cardNumber);
  return paymentType === 'CARD'
    ? { id, title: number, description: expiryText(expiryDate), data: method }
    : { id, title: names[paymentType] ?? paymentType, description: number, data: method };
}
