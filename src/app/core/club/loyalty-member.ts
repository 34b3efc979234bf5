import type { ClubTexts } from './texts.ts';

/** The flags of a member travel as texts. */
export type ClubFlag = 'true' | 'false' | '';

/** The member as the club keeps them. A change always sends the whole record back. */
export interface LoyaltyMember {
  readonly firstname: string;
  readonly surname1: string;
  readonly surname2: string;
  /** "D" DNI, "T" NIE, "P" passport, "I" foreign identity card. */
  readonly doctype: string;
  readonly docId: string;
  /** "YYYY-MM-DD"; "9999-01-01" never runs out. */
  readonly docexpiredate: string;
  /** The number of the place of residence. */
  readonly resident: string;
  /** "1" man, "2" woman, "0" other; older records say "H" and "M". */
  readonly gender: string;
  /** "YYYY-MM-DD" */
  readonly birthdate: string;
  readonly emailVld: string;
  readonly phoneVld: string;
  /** The club's code or the country's; the same for the first nationality. */
  readonly nationality2: string;
  readonly nationality1: string;
  /** A data URL, or empty. */
  readonly profileImg: string;
  readonly paymentpreferences: string;
  readonly personalwallet: ClubFlag;
  readonly businesswallet: string;
  readonly bonus1: string;
  /** 0 for none. */
  readonly language: number;
  readonly legal: ClubFlag;
  readonly coms: ClubFlag;
  readonly profile: string;
  readonly bonus2: string;
  readonly level: string;
  readonly residentByActivity: string | null;
  readonly timezone: string;
  readonly nick: string;
  readonly memberId: number;
  /** The last one is the one that counts. */
  readonly address: readonly MemberAddress[] | null;
  readonly additional_info: Readonly<
    Record<string, { readonly id: string; readonly value: ClubTexts }>
  > | null;
  readonly residence_municipality: string;
  readonly phone_country_code: string;
  readonly parent_code: string;
  readonly whatsapp_country_code: string;
  readonly whatsapp_phone: string;
  readonly large_family: ClubFlag;
  readonly coms_bounce: string;
  readonly coms_whatsapp: ClubFlag;
  readonly private_code: string | null;
  /** When the member joined. */
  readonly creation_time: string;
  /** Goes into invitations. */
  readonly public_code?: string;
}

export interface MemberAddress {
  readonly idAddress: number;
  /** In a change: "U" change, "D" delete, "C" add. */
  readonly actionDescriptor?: string;
  readonly alias: string;
  readonly addressType: string;
  readonly addressName: string;
  readonly additionalAddress: string;
  readonly number: string;
  readonly portal: string;
  readonly stairs: string;
  readonly floor: string;
  readonly door: string;
  readonly postalCode: string;
  readonly localty: string;
  readonly municipality: string;
  readonly province: string;
  readonly country: string;
  readonly mainAddress: boolean;
  readonly billingAddress: boolean;
  readonly generic?: boolean;
}

/** An address goes back as it came, with what was changed. */
export type SentAddress = Omit<MemberAddress, NotTold | 'actionDescriptor'> &
  Partial<Pick<MemberAddress, NotTold>> & { readonly actionDescriptor: 'U' };

/** Without an id the address is a new one. Members tell nothing of the others. */
type NotTold = 'idAddress' | 'municipality' | 'billingAddress';

/** What the club gives by itself, and has no place for in a change. */
export const CLUBS_OWN = [
  'memberId',
  'creation_time',
  'public_code',
  'private_code',
  'additional_info',
  // It has a place of its own.
  'address',
] as const satisfies readonly (keyof LoyaltyMember)[];

type Flags = 'personalwallet' | 'coms' | 'legal' | 'coms_whatsapp' | 'large_family';

export interface MemberUpdateRequest {
  readonly dataMember: {
    /** All that the member's record holds. To ask the company: does it empty what is left out, or does that stay? */
    readonly member: Omit<LoyaltyMember, Flags | (typeof CLUBS_OWN)[number]> &
      Readonly<Record<Flags, boolean | ClubFlag>> & {
        readonly companyId: 7;
        readonly confirmed_phone_date?: string | null;
      };
    readonly address: readonly SentAddress[];
  };
  readonly normalize: true;
  readonly additionalData: true;
}
