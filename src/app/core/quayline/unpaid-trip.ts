/** A trip with a card whose charge has failed. */
export interface UnpaidTrip {
  /** Under which the trip was recorded. */
  readonly locator: string;
  /** Cents. */
  readonly amount: number;
  readonly paymentResponseId: number;
  readonly quaylinePayRegistryId: number;
}
