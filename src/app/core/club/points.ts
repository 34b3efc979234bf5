import type { ClubTexts } from './texts.ts';

/** The first entry of the answer is the member's balance. */
export interface MemberBalance {
  readonly available: number;
  /** Earned, but not yet to be spent. */
  readonly blocked: number | null;
  readonly expired: number;
  readonly spend: number;
  readonly earn: number;
}

/** The points that run out next. */
export interface BalanceExpiration {
  readonly quantity: number;
  readonly date: string;
}

export interface NextLevelRequirements {
  readonly level: LevelName;
  readonly next_level?: LevelName | null;
  /** Points that are missing. */
  readonly to_next_level: number | null;
}

interface LevelName {
  /** "0" basic, "1" premium, "2" exclusive. */
  readonly id: string | number;
  readonly value: ClubTexts;
}

/** A movement of points. */
export interface LoyaltyActivity {
  /** The first entry tells the amount: above 0 received, below 0 given up. */
  readonly loyalty_unit: readonly {
    readonly loyalty_unit_id: number;
    readonly loyalty_unit_sd: string;
    readonly loyalty_unit_quantity: number | string;
  }[];
  readonly description: ClubTexts;
  readonly offer_sd: string | null;
  readonly activity_date_string: string;
  readonly activity_type: string;
  readonly where_ld: string;
  readonly ticket_cd: string | null;
}

/** Some come as text. */
export const pointsOf = ({ loyalty_unit }: LoyaltyActivity): number =>
  Number(loyalty_unit[0]?.loyalty_unit_quantity) || 0;

/** Points that became a voucher. */
export const isExchange = ({ activity_type }: LoyaltyActivity): boolean =>
  activity_type === 'EXCHANGE';
