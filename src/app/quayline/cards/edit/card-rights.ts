import { CardUserType } from '../../../core/quayline/card-kinds';
import type { QuaylineCard } from '../../../core/quayline/quayline-card';
import { type CardMember, isHolder, isManager } from '../card-groups';

/** What a member may do about a card. */
export interface CardRights {
  /** They have made it. Whoever has accepted a card from another member boards with it, and pays nothing. */
  readonly isManager: boolean;
  /** Adults answer for their own data, and vehicles have a card of their own for each. */
  readonly mayCorrectHolder: boolean;
  readonly mayBlock: boolean;
}

export function cardRights(card: QuaylineCard, member: CardMember): CardRights {
  const { userType, enabled } = card;
  const isAdult = userType === CardUserType.other;
  return {
    isManager: isManager(member, card),
    mayCorrectHolder: userType !== CardUserType.vehicle && (!isAdult || isHolder(member, card)),
    mayBlock: isManager(member, card) && enabled && (isAdult || userType === CardUserType.minor),
  };
}
