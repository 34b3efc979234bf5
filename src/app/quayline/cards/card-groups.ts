import type { MemberProfile } from '../../core/member/user-data';
import { CardUserType } from '../../core/quayline/card-kinds';
import type { QuaylineActivation } from '../../core/quayline/quayline-activation';
import type { QuaylineCard } from '../../core/quayline/quayline-card';

/** A member's cards as the tabs of the wallet and of the card list show them, in the server's order. */
export interface CardLists {
  readonly mine: readonly QuaylineCard[];
  readonly otherUser: readonly QuaylineCard[];
  readonly vehicle: readonly QuaylineCard[];
}

interface CardHolder {
  readonly customerId: string;
  readonly userData: Pick<MemberProfile, 'numDoc'>;
}

export function cardLists(
  cards: readonly QuaylineCard[],
  { customerId, userData }: CardHolder,
  flags: Partial<QuaylineActivation>,
): CardLists {
  const isOwn = ({ enabled, userType, memberId, documentNumber }: QuaylineCard) =>
    enabled &&
    (userType === CardUserType.own
      ? String(memberId) === customerId
      : // Another member has made it for this one, who has accepted it.
        userType === CardUserType.other && documentNumber === userData.numDoc);
  const isOfOther = ({ userType, documentNumber }: QuaylineCard) =>
    documentNumber !== userData.numDoc &&
    ((userType === CardUserType.minor && flags.quaylineMenoresActive) ||
      (userType === CardUserType.other && flags.quaylineOtherAdultsActive));
  return {
    mine: cards.filter(isOwn),
    otherUser: cards.filter(isOfOther),
    vehicle: cards.filter(
      ({ userType }) => flags.quaylineVehiclesActive && userType === CardUserType.vehicle,
    ),
  };
}

/** Pending until whoever was invited accepts the card. */
export type CardState = 'active' | 'blocked' | 'pending';

export function cardState({ enabled, blockedUser }: QuaylineCard): CardState {
  if (!enabled) return 'pending';
  return blockedUser ? 'blocked' : 'active';
}

export const isActiveCard = (card: QuaylineCard): boolean => cardState(card) === 'active';
