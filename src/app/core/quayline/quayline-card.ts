import type { CardUserType } from './card-kinds.ts';
import { cardNumberOf } from './payment-method.ts';

/** A card of the card service as the server sends it: a person's or a vehicle's. */
export interface QuaylineCardRecord extends SharedFields, Partial<Nullable<OptionalTexts>> {
  /** The document of the member who manages the card. */
  readonly memberDocNum: string;
  readonly residenceBonif: boolean;
  readonly residenceLocation?: string | null;
  readonly residenceDocument?: string | null;
  readonly residenceProvincia?: string | null;
  readonly document: string;
  readonly docType?: string | null;
  readonly expirationDoc?: string | null;
  readonly promocode?: string | null;
}

/** The card as the app's own screens name things. A text that the server doesn't know is empty. */
export interface QuaylineCard extends SharedFields, OptionalTexts {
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
  /** A client's code, or a promotion's on a vehicle's card. */
  readonly promoCode: string;
}

interface SharedFields {
  readonly quaylineId: number;
  readonly alias: string;
  readonly qrData: string;
  /** False for an invitation that has not been accepted yet. */
  readonly enabled: boolean;
  /** The member who manages the card. */
  readonly memberId: number;

  readonly quaylineUserId: number;
  readonly userType: CardUserType;
  readonly residenceValidated: boolean;

  /** Null while nothing pays for the card. */
  readonly quaylinePaymentId: number | null;

  /** 0 for a person's card. */
  readonly quaylineVehicleId: number;
}

interface OptionalTexts {
  /** Who has blocked the card, or who invites to it. */
  readonly blockedUser: string;
  readonly name: string;
  readonly lastName1: string;
  readonly lastName2: string;
  readonly birthdate: string;
  readonly gender: string;
  readonly nationality: string;
  readonly provinceResidence: string;
  /** The code of a municipality. */
  readonly residenceLocalidad: string;
  readonly phone: string;
  readonly prefix: string;
  readonly email: string;

  /** "CARD" for a bank card. */
  readonly paymentType: string;
  readonly paymentMethod: string;
  /** The bank card's last digits, or the e-mail address of who pays. */
  readonly cardNumber: string;
  /** "DD/MM/YYYY" */
  readonly promoCodeDate: string;

  readonly inviteMail: string;
  readonly nameInvitation: string;

  readonly vehicleType: string;
  readonly vehicleBrand: string;
  readonly vehicleModel: string;
  readonly vehicleLicense: string;
}

type Nullable<Fields> = { readonly [Name in keyof Fields]: Fields[Name] | null };

export function cardOf(record: QuaylineCardRecord): QuaylineCard {
  return {
    quaylineId: record.quaylineId,
    alias: record.alias,
    qrData: record.qrData,
    enabled: record.enabled,
    blockedUser: record.blockedUser ?? '',
    memberId: record.memberId,

    quaylineUserId: record.quaylineUserId,
    userType: record.userType,
    name: record.name ?? '',
    lastName1: record.lastName1 ?? '',
    lastName2: record.lastName2 ?? '',
    birthdate: record.birthdate ?? '',
    gender: record.gender ?? '',
    nationality: record.nationality ?? '',
    documentNumber: record.document,
    documentType: record.docType ?? '',
    docExpirationDate: record.expirationDoc ?? '',
    phone: record.phone ?? '',
    prefix: record.prefix ?? '',
    email: record.email ?? '',

    bonusResidence: record.residenceBonif,
    localResidence: record.residenceLocation ?? '',
    documentTypeResident: record.residenceDocument ?? '',
    provinceResidence: record.provinceResidence || (record.residenceProvincia ?? ''),
    residenceLocalidad: record.residenceLocalidad ?? '',
    residenceValidated: record.residenceValidated,

    quaylinePaymentId: record.quaylinePaymentId,
    paymentType: record.paymentType ?? '',
    paymentMethod: record.paymentMethod ?? '',
    cardNumber: cardNumberOf(record.cardNumber),
    promoCode: record.promocode ?? '',
    promoCodeDate: record.promoCodeDate ?? '',

    inviteMail: record.inviteMail ?? '',
    nameInvitation: record.nameInvitation ?? '',

    quaylineVehicleId: record.quaylineVehicleId,
    vehicleType: record.vehicleType ?? '',
    vehicleBrand: record.vehicleBrand ?? '',
    vehicleModel: record.vehicleModel ?? '',
    vehicleLicense: record.vehicleLicense ?? '',
  };
}
