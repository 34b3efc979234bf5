/** What of the card service is open to the signed-in member. */
export interface QuaylineActivation {
  /**
   * Unless this is exactly true, MemberCardsService counts the service as closed and does not
   * fetch the cards on its own.
   */
  readonly quaylineActive: boolean;
  readonly quaylineVehiclesActive: boolean;
  readonly quaylineOtherAdultsActive: boolean;
  readonly quaylineMenoresActive: boolean;
  readonly quaylinePromocodeActive: boolean;
  readonly quaylineCardPaymentActive: boolean;
  readonly quaylinePayPalPaymentActive: boolean;
  /** The most active cards a member may have. */
  readonly quaylineMaxQRs: number;
  /** For how long a downloaded QR code stays good. */
  readonly validationDaysQR: number;
  readonly quaylineHelpCenterCA: string;
  readonly quaylineHelpCenterEN: string;
  readonly quaylineHelpCenterES: string;
  readonly quaylineHelpCenterFR: string;
  readonly quaylineHelpCenterIT: string;
}

/**
 * Stands for a guest, who has no document number, and for a member whose activation request failed
 * and who is no tester.
 */
export const NO_QUAYLINE: QuaylineActivation = {
  quaylineActive: false,
  quaylineVehiclesActive: false,
  quaylineOtherAdultsActive: false,
  quaylineMenoresActive: false,
  quaylinePromocodeActive: false,
  quaylineCardPaymentActive: false,
  quaylinePayPalPaymentActive: false,
  quaylineMaxQRs: 0,
  validationDaysQR: 7,
  quaylineHelpCenterCA: '',
  quaylineHelpCenterEN: '',
  quaylineHelpCenterES: '',
  quaylineHelpCenterFR: '',
  quaylineHelpCenterIT: '',
};

/**
 * Given after a failed request to documents listed in quaylineTestDocuments. The spread has to
 * come first, since later keys win: the flags turn true and the maximum goes from 0 to 10, while
 * validationDaysQR stays 7 and the help centre texts stay empty.
 */
export const ALL_OF_QUAYLINE: QuaylineActivation = {
  ...NO_QUAYLINE,
  quaylineActive: true,
  quaylineVehiclesActive: true,
  quaylineOtherAdultsActive: true,
  quaylineMenoresActive: true,
  quaylinePromocodeActive: true,
  quaylineCardPaymentActive: true,
  quaylinePayPalPaymentActive: true,
  quaylineMaxQRs: 10,
};
