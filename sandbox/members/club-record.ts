/** A member as the club keeps them. Flags are the texts "true" and "false", days "YYYY-MM-DD". */
export interface ClubRecord {
  readonly memberId: number;
  /** Shown to friends as an invitation code. */
  readonly public_code: string;
  readonly creation_time: string;
  firstname: string;
  surname1: string;
  surname2: string;
  /** "D" DNI, "T" NIE, "P" passport, "I" foreign identity card. */
  doctype: string;
  docId: string;
  /** "9999-01-01" for a document that never expires. */
  docexpiredate: string;
  /** "1" man, "2" woman, "0" other. */
  gender: string;
  birthdate: string;
  emailVld: string;
  phoneVld: string;
  phone_country_code: string;
  whatsapp_country_code: string;
  whatsapp_phone: string;
  nationality1: string;
  nationality2: string;
  /** Where the member lives: "1" the Balearic Islands, "2" Formentera … "7" abroad. */
  resident: string;
  /** Only kept for the Balearic Islands. */
  residence_municipality: string;
  large_family: string;
  profileImg: string;
  language: number;
  legal: string;
  coms: string;
  coms_whatsapp: string;
  coms_bounce: string;
  personalwallet: string;
  businesswallet: string;
  paymentpreferences: string;
  bonus1: string;
  bonus2: string;
  parent_code: string;
  private_code: string;
  profile: string;
  residentByActivity: string;
  timezone: string;
  nick: string;
  address: ClubAddress[];
}

export interface ClubAddress {
  readonly idAddress: number;
  alias: string;
  addressType: string;
  addressName: string;
  additionalAddress: string;
  number: string;
  portal: string;
  stairs: string;
  floor: string;
  door: string;
  postalCode: string;
  localty: string;
  municipality: string;
  province: string;
  country: string;
  mainAddress: boolean;
  billingAddress: boolean;
}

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
