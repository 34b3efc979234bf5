import type { PaymentMethodCode } from '../../booking/codes/booking-codes';

/** The payment hub speaks two protocols. In the newer one it confirms the booking by itself. */
export type PayMode = 'V2' | 'V3';

/** By which a payment can be gone on with, and the hub be asked what became of it. */
export interface HubTransaction {
  readonly transactionId: string;
  readonly type: PayMode;
  /** On which to pay. */
  readonly page: string;
  /** Where the page has led: to the end of a payment that was made, or refused. Unset when nobody saw it. */
  readonly hasSucceeded?: boolean;
}

export interface PaymentTransactionRequest {
  /** Under which the payment service knows it. */
  readonly merchantTransactionId: string;
  /** Euros. */
  readonly transactionAmount: number;
  readonly localizador: string;
  readonly type: PayMode;
  readonly paymentMethodValue: PaymentMethodCode | null;
  /** Document of the first traveller. */
  readonly nifUser: string | null;
  readonly isQuayline?: boolean;
  readonly isVeldrun?: boolean;
}

/** The page on which to pay stands in `url`, in the older protocol in a list of pages. */
export interface PaymentTransaction {
  readonly transactionId: string;
  readonly url?: string;
  readonly paymentTypesResponse?: {
    readonly paymentTypes: readonly { readonly name: string; readonly url: string }[];
  };
}

/** Of the older protocol. */
export interface TransactionResultV2 {
  readonly resultCode: string;
  readonly ecomBankCardResultInfo?: {
    readonly cardNumber?: string;
    readonly ncError?: string;
    readonly ncErrorPlus?: string;
  };
}

/**
 * A code refuses, but in an answer only: an error with one may come from any server in trouble. To ask the
 * company: does a refusal ever come as an error?
 */
export interface TransactionResultV3 {
  readonly cardNumber?: string | null;
  readonly error?: string | null;
  readonly errorCode?: string | null;
}
