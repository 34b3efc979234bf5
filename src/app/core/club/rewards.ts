import type { ClubLanguages, ClubPicture, ClubTexts } from './texts.ts';

/** What the shop tells of a product and, later, of the coupon that it becomes. */
export interface RewardTexts {
  readonly item_sd: ClubTexts;
  readonly item_ld: ClubTexts;
  readonly instructions?: ClubLanguages<{ readonly email?: string }>;
  readonly multimedia?: { readonly mainImage: readonly ClubPicture[] };
}

/** A coupon of the member. */
export interface AssignedCoupon {
  readonly interaction_type_id: number;
  readonly interaction_id: number;
  /** None until a pending coupon is activated. */
  readonly exchange_id: number | null;
  readonly exchange_date?: string | null;
  readonly what_cd: string;
  readonly what_id: number;
  readonly what_type_code: string;
  readonly what_code_origin: string;
  readonly lcpInteractionId: number;
  /** Its branches in the club's catalogue. */
  readonly classificationData?:
    readonly { readonly id: number; readonly description?: ClubTexts | null }[] | null;
  readonly digital_codes?: readonly DigitalCode[] | null;
  readonly enjoyment_start_time?: string | null;
  readonly enjoyment_end_time?: string | null;
  readonly remaining_redemption_days: number | null;
  readonly reward_info: RewardTexts & { readonly link?: ClubTexts };
}

export interface DigitalCode {
  readonly codes: { readonly code: string; readonly pin: string } | null;
  readonly dates?: {
    readonly start_time: string;
    readonly end_time: string;
  };
  readonly available_uses: number;
}

/** A product of the points shop. */
export interface RewardProduct {
  readonly what_cd: string;
  readonly what_id: number;
  readonly classification: readonly number[] | null;
  readonly jwhat: {
    readonly treeId: number;
    /** Missing for what isn't to be listed. */
    readonly recommended?: boolean | null;
    readonly product_info: RewardTexts;
    readonly payments?: {
      readonly loyalty_units?: readonly {
        readonly loyalty_unit_id: number;
        readonly loyalty_unit_quantity: number;
        readonly loyalty_unit_quantity_min?: number | null;
      }[];
    };
  };
}

/** Turns points, or a pending coupon, into a coupon that can be used. */
export interface ExchangeRequest {
  readonly interaction: {
    readonly rewards: readonly [
      {
        readonly reward_quantity: number;
        readonly what_cd: string;
        readonly json_type_ld: 'JREWARDS_PO';
        readonly management: { readonly email: string };
        /** Only to activate a pending coupon. */
        readonly payments?: {
          readonly currency_id: number;
          readonly currency_quantity: number;
          readonly loyalty_units: readonly {
            readonly loyalty_unit_id: number;
            readonly loyalty_unit_quantity: number;
          }[];
        };
      },
    ];
    readonly where_cd: 'REWARDS_WHERE';
    readonly ticket_cd: '';
    readonly exchange_date: string;
    readonly operation: 'RewardOffer' | null;
    readonly interaction_id: number;
  };
  readonly exchange_confirmation: true;
}
