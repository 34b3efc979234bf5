import { DateUtils } from '../../core/utilities/date-utils';
import { CardUserType } from '../../core/quayline/card-kinds';
import type { QuaylineCard } from '../../core/quayline/quayline-card';
import type { CardLists, CardTab } from '../cards/card-groups';

/** In the order in which they stand. */
export const cardTabs = [
  { id: 'mine', text: 'CARD_QR.MY_CARDS' },
  { id: 'vehicle', text: 'CARD_QR.VEHICLES' },
  { id: 'otherUser', text: 'CARD_QR.OTHER_USER' },
] as const satisfies readonly { readonly id: CardTab; readonly text: string }[];

/** The card in view. */
export interface Place {
  readonly tab: CardTab;
  readonly index: number;
}

/** Of the card that was asked for, wherever it is; else of the member's first. */
export function placeOf(lists: CardLists, cardId: string): Place {
  for (const { id: tab } of cardTabs) {
    const index = lists[tab].findIndex(({ quaylineId }) => String(quaylineId) === cardId);
    if (index >= 0) return { tab, index };
  }
  return { tab: 'mine', index: 0 };
}

/** Promotions on vehicles run out, client codes don't. */
export const hasExpiredCode = ({ userType, promoCodeDate }: QuaylineCard): boolean =>
  userType === CardUserType.vehicle && DateUtils.isOver(promoCodeDate);

export const withoutExpiredCode = (card: QuaylineCard): QuaylineCard =>
  hasExpiredCode(card) ? { ...card, promoCode: '', promoCodeDate: '' } : card;
