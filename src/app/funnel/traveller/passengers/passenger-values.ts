import type { CheckoutPassenger } from '../../../booking/reservation/reservation';
import type { MemberProfile } from '../../../core/member/user-data';
import { PhonePrefixList } from '../../../core/reference/phone-prefixes';
import { DateUtils } from '../../../core/utilities/date-utils';

/** What a traveller's form holds. Dates are `DD/MM/YYYY`. */
export interface PassengerValues {
  readonly sex: string;
  readonly name: string;
  readonly lastName: string;
  readonly secondLastName: string;
  readonly email: string;
  readonly prefix: string;
  readonly phone: string;
  readonly nationality: string;
  readonly document: string;
  readonly documentId: string;
  readonly birthDate: string;
  readonly documentExpiration: string;
  /** Chosen by who joins the club while booking; the booking itself never keeps it. */
  readonly password: string;
  readonly largeFamilyTitle: string;
  readonly location: string;
  readonly supportingDocument: string;
  readonly tim: string;
  /** Place of residence: never asked for, only passed on. */
  readonly home: string;
  readonly isSpecialAssistance: boolean;
  readonly specialAssistance: string;
  readonly specialAssitancesPregnant: string;
  readonly affiliationNumber: string;
  /** The member wants to find them again among their companions. */
  readonly addPassenger: boolean;
}

const [defaultPrefix] = PhonePrefixList;

export const newPassenger: PassengerValues = {
  sex: '',
  name: '',
  lastName: '',
  secondLastName: '',
  email: '',
  prefix: defaultPrefix,
  phone: '',
  nationality: 'ES',
  document: 'D',
  documentId: '',
  birthDate: '',
  documentExpiration: '',
  password: '',
  largeFamilyTitle: '',
  location: '',
  supportingDocument: '',
  tim: '',
  home: '',
  isSpecialAssistance: false,
  specialAssistance: '',
  specialAssitancesPregnant: '',
  affiliationNumber: '',
  addPassenger: false,
};

/** Their nationality follows: the club has codes of its own for it. */
export function memberPassenger(member: MemberProfile): PassengerValues {
  return {
    ...newPassenger,
    sex: member.sexo,
    name: member.nombre,
    lastName: member.apellido1,
    secondLastName: member.apellido2,
    email: member.email,
    prefix: knownPrefix(member.prefijoTelefono),
    phone: member.telefono,
    document: member.tipoDoc || newPassenger.document,
    documentId: member.numDoc,
    birthDate: member.fechaNacimiento,
    documentExpiration: stillValid(member.fechaCaducidadDocumento),
    home: member.residencia,
  };
}

export function storedPassenger(passenger: CheckoutPassenger): PassengerValues {
  return {
    sex: passenger.sex,
    name: passenger.name,
    lastName: passenger.lastName,
    secondLastName: passenger.secondLastName,
    email: passenger.email,
    prefix: knownPrefix(passenger.prefixPhone),
    phone: passenger.phone,
    nationality: passenger.nationality,
    document: passenger.documentType,
    documentId: passenger.documentId,
    birthDate: passenger.birthday === unknownBirthday ? '' : passenger.birthday,
    documentExpiration: stillValid(passenger.documentExpiration),
    password: '',
    largeFamilyTitle: passenger.largeFamilyTitle ?? '',
    location: passenger.location ?? '',
    supportingDocument: passenger.supportingDocument ?? '',
    tim: passenger.tim ?? '',
    home: passenger.home ?? '',
    isSpecialAssistance: passenger.isSpecialAssistance ?? false,
    specialAssistance: passenger.specialAssistance ?? '',
    specialAssitancesPregnant: passenger.specialAssitancesPregnant ?? '',
    affiliationNumber: passenger.affiliationNumber ?? '',
    addPassenger: passenger.addPassenger ?? false,
  };
}

/** The server wants a birthday of everybody, also of those who weren't asked for it. */
export const unknownBirthday = '01/01/1940';

const knownPrefix = (prefix: string) => (PhonePrefixList.includes(prefix) ? prefix : defaultPrefix);

/** Who has a new document by now has to tell until when. */
export function stillValid(expiry: string): string {
  const date = DateUtils.toDateFromESP(expiry);
  const today = DateUtils.toDateFromESP(DateUtils.today());
  return date && today && date >= today ? expiry : '';
}
