/** A card of the card service as the server sends it: a person's or a vehicle's. */
export interface QuaylineCardRecord extends SharedFields {
  /** The document of the member who manages the card. */
  readonly memberDocNum: string;
  readonly residenceBonif: boolean;
  readonly residenceLocation: string;
  readonly residenceDocument: string;
  readonly residenceProvincia: string;
  readonly document: string;
  readonly docType: string;
  readonly expirationDoc: string;
  readonly promocode: string;
}

/** The card as the app's own screens name things. */
export interface QuaylineCard extends SharedFields {
  readonly bonusResidence: boolean;
  /** A municipality, or a province when no more is known. */
  readonly localResidence: string;
  /** Which certificate proves the residence. */
  readonly documentTypeResident: string;
  readonly documentNumber: string;
  /** "D" identity card, "P" passport, "N" foreigner's number. */
  readonly documentType: string;
  /** The first day of 1940 for a document that never runs out. */
  readonly docExpirationDate: string;
  readonly promoCode: string;
}

interface SharedFields {
  readonly quaylineId: number;
  readonly alias: string;
  readonly qrData: string;
  /** False for an invitation that has not been accepted yet. */
  readonly enabled: boolean;
  /** Who has blocked the card, or who invites to it; else empty. */
  readonly blockedUser: string;
  /** The member who manages the card. */
  readonly memberId: number;

  readonly quaylineUserId: number;
  readonly userType: string;
  readonly name: string;
  readonly lastName1: string;
  readonly lastName2: string;
  readonly birthdate: string;
  readonly gender: string;
  readonly nationality: string;
  readonly provinceResidence: string;
  readonly residenceLocalidad: string;
  readonly residenceValidated: boolean;
  readonly phone: string;
  readonly prefix: string;
  readonly email: string;

  readonly quaylinePaymentId: number;
  /** "CARD" for a bank card. */
  readonly paymentType: string;
  readonly paymentMethod: string;
  /** The card's last digits, or the e-mail address of who pays. */
  readonly cardNumber: string;
  readonly promoCodeDate: string;

  readonly inviteMail: string;
  readonly nameInvitation: string;

  /** 0 for a person's card. */
  readonly quaylineVehicleId: number;
  readonly vehicleType: string;
  readonly vehicleBrand: string;
  readonly vehicleModel: string;
  readonly vehicleLicense: string;
}
