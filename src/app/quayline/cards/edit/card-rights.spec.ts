/*
 * Checks what cardRights allows a member, one case per row. Each right that is granted becomes a
 * word, and the words joined by commas are compared with the row's text.
 */
import { CardUserType } from '../../../core/quayline/card-kinds';
import type { QuaylineCard } from '../../../core/quayline/quayline-card';
import { cardRights } from './card-rights';

const ana = { customerId: '100001', userData: { numDoc: '12345678Z' } };
/**
 * Made by ana, since 100001 as text is their customerId, but held by someone else until a row puts
 * in ana's document.
 */
const aCard = (card: Partial<QuaylineCard>) =>
  ({ enabled: true, memberId: 100001, documentNumber: '21436587N', ...card }) as QuaylineCard;

describe('what a member may do', () => {
  const { own, minor, other, vehicle } = CardUserType;

  it.each<[string, Partial<QuaylineCard>, string]>([
    ['their own card', { userType: own, documentNumber: '12345678Z' }, 'pay, correct'],
    ["a child's card", { userType: minor }, 'pay, correct, block'],
    ["a vehicle's card", { userType: vehicle, documentNumber: '12345678Z' }, 'pay'],
    ['a card that an adult has accepted', { userType: other }, 'pay, block'],
    ['a card that nobody has accepted yet', { userType: other, enabled: false }, 'pay'],
    [
      'a card that another member has made for them',
      { userType: other, memberId: 100002, documentNumber: '12345678Z' },
      'correct',
    ],
  ])('with %s', (_card, card, expected) => {
    const { isManager, mayCorrectHolder, mayBlock } = cardRights(aCard(card), ana);
    // The words come in this order, so a row has to say 'pay, correct' and not 'correct, pay'.
    const rights = [isManager && 'pay', mayCorrectHolder && 'correct', mayBlock && 'block'];
    expect(rights.filter(Boolean).join(', ')).toBe(expected);
  });
});
