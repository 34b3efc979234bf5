export interface GooglePayPaymentRequest {
  readonly order: {
    /** Euros. */
    readonly amountOfMoney: { readonly amount: number };
    readonly references: { readonly merchantReference: string };
  };
  readonly mobilePaymentMethodSpecificInput: {
    readonly paymentProductId: 320;
    readonly encryptedPaymentData: string;
  };
}
