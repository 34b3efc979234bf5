/** What pays for each boarding with a card. */
export interface QuaylinePaymentMethod {
  readonly quaylinePaymentId: number;
  /** "CARD" for a bank card. */
  readonly paymentType: string;
  /** "VISA", "MASTERCARD", "MAESTRO", "PAYPAL" … */
  readonly paymentMethod: string;
  /** The bank card's last digits, or the e-mail address of who pays. To ask the company: digits as a text or a number? */
  readonly cardNumber: string;
  /** "MMYY" of a bank card. */
  readonly expiryDate: string;
}

/** A text also where it comes as a number, which has lost the zeros that it began with. */
export const cardNumberOf = (told: string | number | null | undefined): string =>
  told ? String(told).padStart(4, '0') : '';

/** What the card service can register. */
export type PaymentMethodKind = 'CARD' | 'PAYPAL';
