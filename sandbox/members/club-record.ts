import type { LoyaltyMember, MemberAddress } from '../../src/app/core/club/loyalty-member.ts';

/** A member as the club keeps them. The level isn't kept: it follows from the points. */
export type ClubRecord = {
  -readonly [
    Field in keyof Omit<LoyaltyMember, 'level' | 'additional_info' | 'address'>
  ]: LoyaltyMember[Field];
} & { address: MemberAddress[] };

/** A record with what the club fills in by itself. */
export function clubRecord(
  given: Pick<ClubRecord, 'memberId' | 'creation_time' | 'docId'> & Partial<ClubRecord>,
): ClubRecord {
  return {
    public_code: `CORV${given.memberId}`,
    firstname: '',
    surname1: '',
    surname2: '',
    doctype: 'D',
    docexpiredate: '9999-01-01',
    gender: '0',
    birthdate: '',
    emailVld: '',
    phoneVld: '',
    phone_country_code: '+34',
    whatsapp_country_code: '',
    whatsapp_phone: '',
    nationality1: 'ESP',
    nationality2: '',
    resident: '6',
    residence_municipality: '',
    large_family: 'false',
    profileImg: '',
    language: 1,
    legal: 'true',
    coms: 'false',
    coms_whatsapp: 'false',
    coms_bounce: '',
    personalwallet: 'false',
    businesswallet: '',
    paymentpreferences: '',
    bonus1: '',
    bonus2: '',
    parent_code: '',
    private_code: '',
    profile: '',
    residentByActivity: '',
    timezone: '',
    nick: '',
    address: [],
    ...given,
  };
}
