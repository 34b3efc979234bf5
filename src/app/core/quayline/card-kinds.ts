/** Whose card it is, as the server tells. */
export const CardUserType = {
  own: 'PROPIO',
  other: 'OTHER',
  minor: 'MINOR',
  vehicle: 'VEHICLE',
} as const;
export type CardUserType = (typeof CardUserType)[keyof typeof CardUserType];

/** The cards that can be made. Each is also the address of its wizard. */
export const CardKind = {
  children: 'children',
  mine: 'mine',
  others: 'others',
  vehicle: 'vehicle',
} as const;
export type CardKind = (typeof CardKind)[keyof typeof CardKind];

/** What cards are called, unless the member types a name. */
export const AliasType = {
  guest: { id: '0', text: 'QUAYLINE_ALIAS.GUEST' },
  employee: { id: '1', text: 'QUAYLINE_ALIAS.EMPLOYEE' },
  custom: { id: '2', text: 'QUAYLINE_ALIAS.CUSTOM' },
  children: { id: '3', text: 'QUAYLINE_ALIAS.CHILDREN' },
  personal: { id: '4', text: 'QUAYLINE_ALIAS.PERSONAL' },
  business: { id: '5', text: 'QUAYLINE_ALIAS.BUSINESS' },
  car: { id: '6', text: 'QUAYLINE_ALIAS.CAR' },
} as const;

/** What the company calls every first own card. Members read `AliasType.personal` in its place. */
export const FIRST_CARD_ALIAS = 'Personal';

/** What each kind of card is called, unless the member types a name. */
export const usualAlias = {
  [CardUserType.own]: AliasType.personal,
  [CardUserType.other]: AliasType.guest,
  [CardUserType.minor]: AliasType.children,
  [CardUserType.vehicle]: AliasType.car,
} as const;
