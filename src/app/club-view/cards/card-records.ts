import { CardDocumentCode, documentTypeFromCode } from '../../booking/codes/document-codes';
import { PermanentExpiry } from '../../booking/rules/permanent-document';
import type { MemberProfile } from '../../core/member/user-data';
import { dayOfMoment, momentOfDay } from '../../core/quayline/card-days';
import { CardUserType } from '../../core/quayline/card-kinds';
import type {
  QuaylineCardRequest,
  QuaylineHolder,
  QuaylineVehicle,
} from '../../core/quayline/card-requests';
import type { QuaylineCard } from '../../core/quayline/quayline-card';
import type { CardHolderData, VehicleCardData } from '../../core/quayline/wizard-data';
import { DateUtils } from '../../core/utilities/date-utils';
import { isSameDocument } from '../../core/validators/spanish-documents';

// What the card service is sent and what the app's forms hold, from one to the other.

/** As the forms keep it. */
export const NEVER = DateUtils.dayFirst(PermanentExpiry.others);

/** The province of everybody who has the discount. */
export const ISLANDS = 'IB';

/** Which holder a record is for, and whose: the same person has one for each card. */
type HolderRole = Pick<
  QuaylineHolder,
  'quaylineUserId' | 'memberId' | 'userType' | 'nameInvitation'
>;

export function holderRecord(person: CardHolderData, role: HolderRole): QuaylineHolder {
  const { personalDocumentType, location = '', bonusData: proof } = person;
  const isValidated = proof?.hasAuthorization === true;
  return {
    ...role,
    name: person.name ?? '',
    lastName1: person.firstSurname ?? '',
    lastName2: person.secondSurname ?? '',
    // Whoever is invited tells their own days later, and the server wants some until then.
    birthdate: momentOfDay(person.birthday || DateUtils.today()),
    expirationDoc: momentOfDay(person.expirationDocumentDate || DateUtils.today()),
    gender: person.gender ?? '',
    document: person.personalDocumentNumber ?? '',
    docType: CardDocumentCode[documentTypeFromCode(personalDocumentType ?? '')],
    nationality: person.nationality ?? '',
    residenceBonif: !!proof,
    residenceDocument: proof?.documentType ?? '',
    residenceLocalidad: proof?.location || location,
    residenceLocation: proof?.locationDescription || location,
    residenceProvincia: proof?.province || location,
    residenceValidated: isValidated,
    residenceValidatedResponse: isValidated,
  };
}

/** A vehicle's card is its owner's, and no discount of theirs goes with it. */
export const ownerRecord = (owner: CardHolderData, role: HolderRole): QuaylineHolder => ({
  ...holderRecord(owner, role),
  residenceBonif: false,
  residenceDocument: owner.personalDocumentNumber ?? '',
  residenceProvincia: '',
  residenceValidated: false,
  residenceValidatedResponse: false,
});

export function vehicleRecord(vehicle: VehicleCardData, memberId: number): QuaylineVehicle {
  return {
    quaylineVehicleId: null,
    memberId,
    vehicleBrand: vehicle.mark ?? '',
    vehicleModel: vehicle.model ?? '',
    vehicleLicense: vehicle.carLicense ?? '',
    vehicleType: vehicle.vehicleType ?? '',
  };
}

type CardChange = Partial<QuaylineCardRequest>;

/** A new card, or a stored one with everything that it has and what changes. */
export function cardRecord(stored: QuaylineCard | null, change: CardChange): QuaylineCardRequest {
  return {
    quaylineId: stored?.quaylineId ?? null,
    quaylineUserId: stored?.quaylineUserId ?? 0,
    quaylinePaymentId: stored?.quaylinePaymentId ?? null,
    quaylineVehicleId: stored?.quaylineVehicleId ?? 0,
    memberId: stored?.memberId ?? 0,
    alias: stored?.alias ?? '',
    enabled: stored?.enabled ?? true,
    promocode: stored?.promoCode ?? '',
    inviteMail: stored?.inviteMail ?? '',
    ...change,
  };
}

/** Who boards with a stored card, for a form or for another card of theirs. */
export function holderOfCard(card: QuaylineCard): CardHolderData {
  const { bonusResidence, localResidence } = card;
  const province = card.provinceResidence || (bonusResidence ? ISLANDS : localResidence);
  return {
    name: card.name,
    firstSurname: card.lastName1,
    secondSurname: card.lastName2,
    gender: card.gender,
    personalDocumentType: documentTypeFromCode(card.documentType),
    personalDocumentNumber: card.documentNumber,
    expirationDocumentDate: dayOfMoment(card.docExpirationDate),
    nationality: card.nationality,
    birthday: dayOfMoment(card.birthdate),
    location: province,
    resident: bonusResidence,
    bonusData: bonusResidence
      ? {
          documentType: card.documentTypeResident,
          hasAuthorization: card.residenceValidated,
          location: card.residenceLocalidad,
          locationDescription: localResidence || card.residenceLocalidad,
          province,
        }
      : undefined,
  };
}

/** The member as the club knows them. Their province it doesn't know, only whether it is an island. */
export function holderOfMember(member: MemberProfile): CardHolderData {
  const isResident = ['1', '2'].includes(member.residencia);
  return {
    name: member.nombre.trim(),
    firstSurname: member.apellido1.trim(),
    secondSurname: member.apellido2.trim(),
    gender: member.sexo,
    personalDocumentType: documentTypeFromCode(member.tipoDoc ?? ''),
    personalDocumentNumber: member.numDoc,
    expirationDocumentDate: member.fechaCaducidadDocumento || NEVER,
    nationality: member.nacionalidad.replace(/^(ESP|SPA)$/, 'ES'),
    birthday: member.fechaNacimiento,
    location: isResident ? ISLANDS : '',
    resident: isResident,
  };
}

/** Of a member's cards, one that they have made for themselves. */
export const isOwnCard = ({ enabled, userType }: QuaylineCard): boolean =>
  enabled && userType === CardUserType.own;

/** The card that tells who the member is: their own, or else one that they have accepted. */
export const ownCard = (
  cards: readonly QuaylineCard[],
  document: string,
): QuaylineCard | undefined =>
  cards.find(isOwnCard) ??
  cards.find(
    ({ enabled, userType, documentNumber }) =>
      enabled && userType === CardUserType.other && isSameDocument(documentNumber, document),
  );
