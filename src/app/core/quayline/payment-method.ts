/** What pays for each boarding with a card. */
export interface QuaylinePaymentMethod {
  readonly quaylinePaymentId: number;
  /** "CARD" for a bank card. */
  readonly paymentType: string;
  /** "VISA", "MASTERCARD", "MAESTRO", "PAYPAL" … */
  readonly paymentMethod: string;
  /** The bank card's last digits, or the e-mail address of who pays. */
  readonly cardNumber: string;
  /** "MMYY" of a bank card. */
  readonly expiryDate: string;
}

/** What the card service can register. */
export type PaymentMethodKind = 'CARD' | 'PAYPAL';
