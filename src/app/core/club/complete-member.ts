import { filled } from '../utilities/filled';
import type { LoyaltyMember, MemberAddress } from './loyalty-member';
import { codeOf } from './member-update';

/**
 * Whoever joined long ago has told the club little, and some of it in other words. Here it is as every
 * page expects, with what is missing empty; only a change goes on top of the record as it came.
 */
export const completeMember = (member: LoyaltyMember): LoyaltyMember => ({
  ...filled(emptyMember, member),
  language: codeOf(member.language) ?? 0,
  gender: { H: '1', M: '2' }[member.gender] ?? member.gender ?? '',
  address: (member.address ?? []).map((address) => filled(emptyAddress, address)),
});

const emptyMember = {
  firstname: '',
  surname1: '',
  surname2: '',
  doctype: '',
  docId: '',
  docexpiredate: '',
  resident: '',
  residence_municipality: '',
  birthdate: '',
  emailVld: '',
  phone_country_code: '',
  phoneVld: '',
  nationality1: '',
  nationality2: '',
  profileImg: '',
} satisfies Partial<LoyaltyMember>;

const emptyAddress = {
  addressName: '',
  postalCode: '',
  localty: '',
  province: '',
  country: '',
} satisfies Partial<MemberAddress>;
