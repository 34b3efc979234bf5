import type { MemberProfile } from '../../core/member/user-data';
import { CardUserType } from '../../core/quayline/card-kinds';
import type { QuaylineActivation } from '../../core/quayline/quayline-activation';
import type { QuaylineCard } from '../../core/quayline/quayline-card';
import { isSameDocument } from '../../core/validators/spanish-documents';

/** A member's cards as the tabs of the wallet and of the card list show them, in the server's order. */
export interface CardLists {
  readonly mine: readonly QuaylineCard[];
  readonly otherUser: readonly QuaylineCard[];
  readonly vehicle: readonly QuaylineCard[];
}

export type CardTab = keyof CardLists;

export interface CardMember {
  readonly customerId: string;
  readonly userData: Pick<MemberProfile, 'numDoc'>;
}

/** They have made the card. */
export const isManager = ({ customerId }: CardMember, { memberId }: QuaylineCard): boolean =>
  String(memberId) === customerId;

/** Nobody pays for trips with the card, and it is for the member to change that. */
export const lacksPayment = (member: CardMember, card: QuaylineCard): boolean =>
  isManager(member, card) && !card.quaylinePaymentId;

/** They board with it, whoever has made it. */
export const isHolder = ({ userData }: CardMember, { documentNumber }: QuaylineCard): boolean =>
  isSameDocument(documentNumber, userData.numDoc);

export function cardLists(
  cards: readonly QuaylineCard[],
  member: CardMember,
  flags: Partial<QuaylineActivation>,
): CardLists {
  const isOwn = (card: QuaylineCard) =>
    card.enabled &&
    (card.userType === CardUserType.own
      ? isManager(member, card)
      : // Another member has made it for this one, who has accepted it.
        card.userType === CardUserType.other && isHolder(member, card));
  const isOfMinor = (card: QuaylineCard) =>
    card.userType === CardUserType.minor &&
    // Whoever has typed their own document for a child has that card too.
    (isManager(member, card) || !isHolder(member, card));
  const isOfOther = (card: QuaylineCard) =>
    card.userType === CardUserType.other && !isHolder(member, card);
  return {
    mine: cards.filter(isOwn),
    otherUser: cards.filter(
      (card) =>
        (flags.quaylineMenoresActive && isOfMinor(card)) ||
        (flags.quaylineOtherAdultsActive && isOfOther(card)),
    ),
    vehicle: cards.filter(
      ({ userType }) => flags.quaylineVehiclesActive && userType === CardUserType.vehicle,
    ),
  };
}

/** Where a card stands among them. */
export function tabOf(card: QuaylineCard, member: CardMember): CardTab {
  const lists = cardLists([card], member, {
    quaylineMenoresActive: true,
    quaylineOtherAdultsActive: true,
    quaylineVehiclesActive: true,
  });
  return (['otherUser', 'vehicle'] as const).find((tab) => lists[tab].length) ?? 'mine';
}

/** Pending until whoever was invited accepts the card. */
export type CardState = 'active' | 'blocked' | 'pending';

export function cardState({ enabled, blockedUser }: QuaylineCard): CardState {
  if (!enabled) return 'pending';
  return blockedUser ? 'blocked' : 'active';
}

export const isActiveCard = (card: QuaylineCard): boolean => cardState(card) === 'active';
