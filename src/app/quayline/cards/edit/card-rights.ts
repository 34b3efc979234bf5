import type { MemberProfile } from '../../../core/member/user-data';
import { CardUserType } from '../../../core/quayline/card-kinds';
import type { QuaylineCard } from '../../../core/quayline/quayline-card';

interface Member {
  readonly customerId: string;
  readonly userData: Pick<MemberProfile, 'numDoc'>;
}

/** What a member may do about a card. */
export interface CardRights {
  /** They have made it. Whoever has accepted a card from another member boards with it, and pays nothing. */
  readonly isManager: boolean;
  /** Adults answer for their own data, and vehicles have a card of their own for each. */
  readonly mayCorrectHolder: boolean;
  readonly mayBlock: boolean;
}

export function cardRights(card: QuaylineCard, { customerId, userData }: Member): CardRights {
  const { userType, enabled } = card;
  const isManager = String(card.memberId) === customerId;
  const isAdult = userType === CardUserType.other;
  const isHolder = card.documentNumber === userData.numDoc;
  return {
    isManager,
    mayCorrectHolder: userType !== CardUserType.vehicle && (!isAdult || isHolder),
    mayBlock: isManager && enabled && (isAdult || userType === CardUserType.minor),
  };
}
