import type { ClubLanguages, ClubPicture, ClubTexts } from './texts.ts';

/** Asks for challenges, offers or advantages; null asks for all. */
export interface CommunicationQuery {
  readonly communicationId: number | null;
  readonly channelId: number | null;
  readonly dateFrom: string | null;
  readonly dateTo: string | null;
  readonly identityVdl: string | null;
  readonly location: number | null;
  readonly show: string | null;
  readonly testMode: boolean | null;
  readonly type: string | null;
}

/** All that the club has for a member. */
export const EVERYTHING: CommunicationQuery = {
  communicationId: null,
  channelId: null,
  dateFrom: null,
  dateTo: null,
  identityVdl: null,
  location: null,
  show: null,
  testMode: false,
  type: null,
};

/** Challenges in which the app itself can help. */
export const ChallengeId = { shareFriends: 321, completeData: 434, travel: 801 } as const;

/** A challenge, an offer or a partner's advantage. */
export interface LoyaltyCommunication {
  readonly communication_id: number;
  readonly start_time: string;
  readonly end_time?: string;
  readonly content: {
    readonly item_ld: ClubTexts;
    readonly instructions?: ClubLanguages<{ readonly mobile?: string; readonly web?: string }>;
    readonly clickLink?: ClubTexts;
    /** Some records spell it so. */
    readonly clikLink?: ClubTexts;
    readonly images?: { readonly web?: ClubLanguages<readonly ClubPicture[]> };
    readonly location?: { readonly id?: number; readonly sd?: ClubTexts };
    readonly externalId?: string;
    readonly data?: ClubTexts;
  };
  readonly challenges?: Challenge | readonly Challenge[] | null;
  readonly offers?: ChallengeOffer | readonly ChallengeOffer[] | null;
}

export interface Challenge {
  readonly accomplishment_quantity: number;
  readonly max_accomplishment_quantity: string;
  readonly offers: readonly ChallengeOffer[];
}

export interface ChallengeOffer {
  /** 1 once it is accomplished. */
  readonly accomplishment: number;
  readonly accomplishment_quantity: number;
  /** "0" for as often as one likes. */
  readonly max_accomplishment_quantity: string;
  readonly accomplishment_progress: number;
  readonly interaction_quantity: number;
  readonly accomplishment_history: readonly string[];
  readonly offer_sd: ClubTexts;
}
