import type { CardKind } from '../../../core/quayline/card-kinds';
import { CHOOSER } from '../../shell/back-table';

/** The steps to a new card, by the last part of their addresses. A wizard's first one may have none. */
export const CardStep = {
  document: 'first-one',
  summary: 'summary',
  residence: 'bonus-resident',
  payment: 'payment-method',
  alias: 'alias',
  success: 'success',

  // For another adult.
  adult: 'form',
  email: 'email',

  // For whoever was invited to the card.
  personalize: 'personalize',
  accepted: 'personalize/success-invitation',
} as const;

/** The address of a step on the way to a card of this kind. Of the first page it may be a query alone. */
export const stepAddress = (kind: CardKind, path = ''): string =>
  `${CHOOSER}/${kind}${/^\w/.test(path) ? '/' : ''}${path}`;
