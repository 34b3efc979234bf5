import type { QuaylineCardRequest } from '../../core/quayline/card-requests';
import type { QuaylineCard } from '../../core/quayline/quayline-card';

type CardChange = Partial<Pick<QuaylineCardRequest, 'alias' | 'quaylinePaymentId'>>;

/**
 * What is sent to change a stored card. Everything else goes back as it is: a card that another member
 * has made stays theirs, in the state it is in, with the code and the payment method that it has.
 */
export function changedCard(card: QuaylineCard, change: CardChange): QuaylineCardRequest {
  return {
    quaylineId: card.quaylineId,
    quaylineUserId: card.quaylineUserId,
    quaylinePaymentId: card.quaylinePaymentId,
    quaylineVehicleId: card.quaylineVehicleId,
    memberId: card.memberId,
    alias: card.alias,
    enabled: card.enabled,
    promocode: card.promoCode,
    inviteMail: card.inviteMail,
    ...change,
  };
}
