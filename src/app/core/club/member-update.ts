import type { MemberProfile } from '../member/user-data';
import { callingCode } from '../reference/phone-prefixes';
import { DateUtils } from '../utilities/date-utils';
import type {
  ClubFlag,
  LoyaltyMember,
  MemberAddress,
  MemberUpdateRequest,
  SentAddress,
} from './loyalty-member';

type MemberFields = MemberUpdateRequest['dataMember']['member'];

/** The fields that a page has changed, and no others. */
export type MemberChange = Partial<Omit<MemberFields, 'companyId'>>;

/** The club takes one address at a time: a stored one as it is, or another one in place of the last. */
export type AddressChoice = 'first' | 'last' | SentAddress;

/** The club overwrites the whole member, so all that nobody has changed goes back as it came. */
export function memberUpdate(
  member: LoyaltyMember,
  change: MemberChange,
  address: AddressChoice = 'last',
): MemberUpdateRequest {
  return {
    dataMember: {
      member: {
        companyId: 7,
        level: codeOf(member.level),
        firstname: member.firstname,
        surname1: member.surname1,
        surname2: member.surname2,
        doctype: member.doctype,
        docId: member.docId,
        docexpiredate: member.docexpiredate,
        nationality1: member.nationality1,
        resident: member.resident,
        residence_municipality: member.residence_municipality,
        gender: member.gender,
        birthdate: member.birthdate,
        emailVld: member.emailVld,
        phone_country_code: member.phone_country_code,
        phoneVld: member.phoneVld,
        nationality2: member.nationality2,
        parent_code: member.parent_code,
        profileImg: member.profileImg,
        paymentpreferences: member.paymentpreferences,
        personalwallet: isSet(member.personalwallet),
        businesswallet: member.businesswallet,
        bonus1: member.bonus1,
        bonus2: member.bonus2,
        coms: isSet(member.coms),
        legal: isSet(member.legal),
        coms_whatsapp: isSet(member.coms_whatsapp),
        whatsapp_country_code: member.whatsapp_country_code,
        whatsapp_phone: member.whatsapp_phone,
        language: codeOf(member.language),
        large_family: isSet(member.large_family),
        ...change,
      },
      address: sentAddresses(member.address ?? [], address),
    },
    normalize: true,
    additionalData: true,
  };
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
  postalCode: address.postalCode,
  number: address.number,
  addressType: address.addressType,
  localty: address.localty,
  alias: address.alias,
  mainAddress: address.mainAddress,
  stairs: address.stairs,
  door: address.door,
  generic: address.generic,
  portal: address.portal,
  floor: address.floor,
  country: address.country,
  addressName: address.addressName,
  additionalAddress: address.additionalAddress,
  province: address.province,
  actionDescriptor: 'U',
  idAddress: address.idAddress,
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
