import { vehicleKindOfCard } from '../../booking/codes/vehicle-kinds';
import { CardUserType } from '../../core/quayline/card-kinds';
import type { QuaylineCard } from '../../core/quayline/quayline-card';
import type { CardHolderData } from '../../core/quayline/wizard-data';
import { StringUtils } from '../../core/utilities/string-utils';

type Named = Pick<QuaylineCard, 'name' | 'lastName1' | 'lastName2'>;

/** As entered for a new card. */
export const fullName = ({ name, firstSurname, secondSurname }: CardHolderData): string =>
  [name, firstSurname, secondSurname].filter(Boolean).map(StringUtils.personName).join(' ');

export const holderName = ({ name, lastName1, lastName2 }: Named): string =>
  fullName({ name, firstSurname: lastName1, secondSurname: lastName2 });

/** Who boards with the card. "Ana Ferrer Soler · 12345678Z" */
export const holderLine = (card: QuaylineCard): string =>
  [holderName(card), card.documentNumber].join(' · ');

/** Empty for persons, and for vehicles of which no more than the number plate is known. */
export const vehicleName = ({ vehicleBrand, vehicleModel }: QuaylineCard): string =>
  [vehicleBrand, vehicleModel].filter(Boolean).join(' ');

export function cardIcon({ userType, vehicleType }: QuaylineCard): string {
  if (userType === CardUserType.vehicle) return vehicleKindOfCard(vehicleType).icon;
  return userType === CardUserType.own ? 'corvenna-user' : 'corvenna-human';
}

const FORMENTERA = ['70244', 'formentera'];

/**
 * Whose discount a resident boards with. Some records have the code of the municipality, some its name,
 * most both.
 */
export function discountPlace({
  residenceLocalidad,
  localResidence,
}: Pick<QuaylineCard, 'residenceLocalidad' | 'localResidence'>): string {
  const places = [residenceLocalidad, localResidence.toLowerCase()];
  return FORMENTERA.some((name) => places.includes(name)) ? 'Formentera' : 'Baleares';
}

/** "****4242", or the address of a PayPal account. Empty where nothing pays. */
export function paymentNumber(cardNumber: string): string {
  if (!cardNumber) return '';
  return cardNumber.includes('@') ? StringUtils.breakableAddress(cardNumber) : `****${cardNumber}`;
}

/** "09/27" for "0927". */
export const expiryText = (expiryDate: string): string =>
  expiryDate && `${expiryDate.slice(0, 2)}/${expiryDate.slice(2)}`;
