import type { QuaylinePaymentMethod } from './payment-method';

/** What the member has entered about who gets a new card. Each step adds what it asks for. */
export interface CardHolderData {
  readonly name?: string;
  readonly firstSurname?: string;
  readonly secondSurname?: string;
  /** "H" man, "M" woman, "O" other. */
  readonly gender?: string;
  /** "DNI", "PP" for a passport, "NIE". */
  readonly personalDocumentType?: string;
  readonly personalDocumentNumber?: string;
  /** "DD/MM/YYYY", as is the birthday: a moment would be another day in another time zone. */
  readonly expirationDocumentDate?: string;
  /** The document never runs out. */
  readonly permanent?: boolean;
  readonly nationality?: string;
  readonly birthday?: string;
  /** A province's code, or a municipality where the data come from the club. */
  readonly location?: string;
  /** They ask for the residents' discount. */
  readonly resident?: boolean;
  /** A municipality's code, and the kind of certificate, as typed in the form. */
  readonly locationResident?: string;
  readonly documentResidentType?: string;
  /** The proof of a first holder's or a minor's residence. */
  readonly bonusData?: ResidenceBonusData;
  readonly residentPlaceDescription?: Partial<ResidenceBonusData>;
  /** All of it was confirmed. */
  readonly checked?: boolean;
  /** The member who manages a holder that the card service knows already. */
  readonly memberId?: number;
  readonly paymentMethod?: QuaylinePaymentMethod;
  readonly aliasCard?: CardAlias;
  /** Where another adult's invitation goes, and where it went. */
  readonly email?: string;
  readonly inviteMail?: string;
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

export interface CardAlias {
  /** Of `AliasType`. */
  readonly id: string;
  readonly title: string;
  /** What the member has typed instead. */
  readonly data?: { readonly aliasDescription: string };
}

/** What the member has entered about a vehicle that gets a new card. */
export interface VehicleCardData {
  /** Of a vehicle that the card service knows already. */
  readonly id?: number;
  /** "1" car, "3" motorcycle, "6" moped, or the type of a known model, such as "T1". */
  readonly vehicleType?: string;
  readonly mark?: string;
  readonly model?: string;
  readonly carLicense?: string;
  readonly paymentMethod?: QuaylinePaymentMethod;
  readonly aliasCard?: CardAlias;
  readonly checked?: boolean;
}
