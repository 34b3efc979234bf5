/*
 * Opens the route only while CardSaveService holds a saved card whose memberId differs from the
 * member's own customerId. A missing card and one's own card both lead to the card list.
 */
import { inject } from '@angular/core';
import { type CanActivateFn, Router } from '@angular/router';
import { CardSaveService } from '../../../club-view/cards/card-save.service';
import { UserDataPersService } from '../../../core/member/user-data-pers.service';
import { CARD_LIST } from '../../shell/back-table';

/** Nobody is told of an accepted card without one. */
export const hasAcceptedCard: CanActivateFn = () => {
  const card = inject(CardSaveService).savedCard;
  const { customerId } = inject(UserDataPersService).userData;
  return (card && String(card.memberId) !== customerId) || inject(Router).parseUrl(CARD_LIST);
};
