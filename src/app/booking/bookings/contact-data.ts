import type { PaymentMethodCode } from '../codes/booking-codes.ts';

/** How a booking was paid. */
export interface ContactData {
  readonly bookingId?: string;
  /** Masked by the payment service. */
  readonly cardNumber?: string;
  readonly importe?: number;
  readonly paymentMethod?: PaymentMethodCode | null;
}
