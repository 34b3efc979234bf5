/*
 * Checks in which of a member's lists cardLists puts a card, one card at a time, with
 * ALL_OF_QUAYLINE as the flags. Each row changes a few fields of a card that the member has made
 * and holds, and names the lists it must then appear in.
 */
import { CardUserType } from '../../core/quayline/card-kinds';
import { ALL_OF_QUAYLINE } from '../../core/quayline/quayline-activation';
import type { QuaylineCard } from '../../core/quayline/quayline-card';
import { cardLists } from './card-groups';

const ana = { customerId: '100001', userData: { numDoc: '12345678Z' } };
const { own, other, minor } = CardUserType;

it.each<[string, Partial<QuaylineCard>, string[]]>([
  ['their own card, blocked or not', { userType: own, blockedUser: 'ANA' }, ['mine']],
  ['a card that they have accepted', { userType: other, memberId: 100002 }, ['mine']],
  ['an invitation to them', { userType: other, memberId: 100002, enabled: false }, []],
  ["a child's card with their own document", { userType: minor }, ['otherUser']],
  [
    'an invitation of theirs',
    { userType: other, documentNumber: 'X', enabled: false },
    ['otherUser'],
  ],
])('a member finds %s', (_what, card, lists) => {
  const whole = { enabled: true, memberId: 100001, documentNumber: '12345678Z', ...card };
  const found = Object.entries(cardLists([whole as QuaylineCard], ana, ALL_OF_QUAYLINE));
  // Compares all lists that aren't empty, so a card that turns up in a second one fails too.
  expect(found.filter(([, cards]) => cards.length).map(([list]) => list)).toEqual(lists);
});
