import type { MemberProfile } from '../member/user-data';
import { callingCode } from '../reference/phone-prefixes';
import { DateUtils } from '../utilities/date-utils';
import {
  type ClubFlag,
  CLUBS_OWN,
  type LoyaltyMember,
  type MemberAddress,
  type MemberUpdateRequest,
  type SentAddress,
} from './loyalty-member';

type MemberFields = MemberUpdateRequest['dataMember']['member'];

/** The fields that a page has changed, and no others. */
export type MemberChange = Partial<Omit<MemberFields, 'companyId'>>;

/** The club takes one address at a time: a stored one as it is, or another one in place of the last. */
export type AddressChoice = 'first' | 'last' | SentAddress;

/** The club overwrites the whole member, so all that nobody has changed goes back as it came, new fields too. */
export function memberUpdate(
  member: LoyaltyMember,
  change: MemberChange,
  address: AddressChoice = 'last',
): MemberUpdateRequest {
  return {
    dataMember: {
      member: {
        ...withoutClubsOwn(member),
        companyId: 7,
        level: codeOf(member.level),
        language: codeOf(member.language),
        personalwallet: isSet(member.personalwallet),
        coms: isSet(member.coms),
        legal: isSet(member.legal),
        coms_whatsapp: isSet(member.coms_whatsapp),
        large_family: isSet(member.large_family),
        ...change,
      },
      address: sentAddresses(member.address ?? [], address),
    },
    normalize: true,
    additionalData: true,
  };
}

function withoutClubsOwn(member: LoyaltyMember): Omit<LoyaltyMember, (typeof CLUBS_OWN)[number]> {
  const sent: Partial<Record<keyof LoyaltyMember, unknown>> = { ...member };
  for (const field of CLUBS_OWN) delete sent[field];
  return sent as LoyaltyMember;
}

/** What the next sign-in would tell of the member, for pages that fill their forms from it. */
export function profileOf(member: LoyaltyMember): Partial<MemberProfile> {
  return {
    nombre: member.firstname,
    apellido1: member.surname1,
    apellido2: member.surname2,
    numDoc: member.docId,
    fechaCaducidadDocumento: DateUtils.dayFirst(member.docexpiredate),
    fechaNacimiento: DateUtils.dayFirst(member.birthdate),
    telefono: member.phoneVld,
    prefijoTelefono: callingCode(member.phone_country_code),
    nacionalidad: member.nationality1,
    residencia: member.resident,
    municipioResidencia: member.residence_municipality,
    familiaNumerosa: isSet(member.large_family),
    sexo: { 1: 'H', 2: 'M' }[member.gender] ?? 'O',
  };
}

const isSet = (flag: ClubFlag) => flag === 'true';

/** Some answers give a code together with its texts. */
export function codeOf<Code extends string | number>(value: Code | { readonly id: Code }): Code {
  return value !== null && typeof value === 'object' ? value.id : value;
}

function sentAddresses(
  stored: readonly MemberAddress[],
  choice: AddressChoice,
): readonly SentAddress[] {
  const address = choice === 'first' ? stored[0] : stored.at(-1);
  if (typeof choice === 'object') return [{ ...choice, idAddress: address?.idAddress }];
  return address ? [sentAddress(address)] : [];
}

export const sentAddress = (address: MemberAddress): SentAddress => ({
  ...address,
  actionDescriptor: 'U',
});

/** Of a member who has told none. */
export const newAddress: SentAddress = {
  postalCode: '',
  number: '',
  addressType: '',
  localty: '',
  alias: '',
  mainAddress: false,
  stairs: '',
  door: '',
  generic: false,
  portal: '',
  floor: '',
  country: '',
  addressName: '',
  additionalAddress: '',
  province: '',
  actionDescriptor: 'U',
};
