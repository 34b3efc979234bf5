import { filled } from '../utilities/filled';
import type { LoyaltyMember, MemberAddress } from './loyalty-member';

/**
 * Whoever joined long ago has told the club little. What is missing is empty, as every page expects;
 * only a change goes on top of the record as it came.
 */
export const completeMember = (member: LoyaltyMember): LoyaltyMember => ({
  ...filled(emptyMember, member),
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
  gender: '',
  birthdate: '',
  emailVld: '',
  phone_country_code: '',
  phoneVld: '',
  nationality1: '',
  nationality2: '',
  profileImg: '',
  language: 0,
} satisfies Partial<LoyaltyMember>;

const emptyAddress = {
  addressName: '',
  postalCode: '',
  localty: '',
  province: '',
  country: '',
} satisfies Partial<MemberAddress>;
