import type { QuaylinePaymentMethod } from './payment-method';

/** What is asked for every new card. */
export interface CardChoices {
  readonly paymentMethod?: QuaylinePaymentMethod;
  /** What it is called: one of the app's own names in the member's language, or what they have typed. */
  readonly aliasCard?: string;
}

/** What the member has entered about who gets a new card. Each step adds what it asks for. */
export interface CardHolderData extends CardChoices {
  /** It was read off their document, not typed. Unset while neither has come to an end. */
  readonly scanned?: boolean;
  readonly name?: string;
  readonly firstSurname?: string;
  readonly secondSurname?: string;
  /** "H" man, "M" woman, "O" other. */
  readonly gender?: string;
  /** "DNI", "PP" for a passport, "NIE". */
  readonly personalDocumentType?: string;
  readonly personalDocumentNumber?: string;
  /**
   * "DD/MM/YYYY", as is the birthday: a moment would be another day in another time zone. In 1940 for
   * a document that never runs out.
   */
  readonly expirationDocumentDate?: string;
  /** Two letters. */
  readonly nationality?: string;
  readonly birthday?: string;
  /** The code of the province in which they live. */
  readonly location?: string;
  /** They ask for the residents' discount. */
  readonly resident?: boolean;
  /** The municipality and the certificate, as entered: that alone proves nothing. */
  readonly locationResident?: string;
  readonly documentResidentType?: string;
  /**
   * The proof of their residence. Without one there is no discount. Null where the register hasn't confirmed
   * it, and the member goes on all the same.
   */
  readonly bonusData?: ResidenceBonusData | null;
  /** All of it was confirmed. */
  readonly checked?: boolean;
  /** Where another adult's invitation goes. */
  readonly email?: string;
}

export interface ResidenceBonusData {
  /** The code of the certificate. */
  readonly documentType: string;
  /** The holder agrees that their residence is looked up. */
  readonly hasAuthorization: boolean;
  /** The code of the municipality, and its name. */
  readonly location: string;
  readonly locationDescription: string;
  readonly province: string;
}

/** What the member has entered about a vehicle that gets a new card. */
export interface VehicleCardData extends CardChoices {
  /** "1" car, "3" motorcycle, "6" moped, or the type of a known model, such as "T1". */
  readonly vehicleType?: string;
  readonly mark?: string;
  readonly model?: string;
  readonly carLicense?: string;
}
