/*
 * Runs the two flows around a card's code: a dialog that asks and sends, then a fresh read of the
 * cards, then a dialog that tells the result. The refresh stands before the filter in both, so it
 * also happens when the member closes the first dialog without an answer, while the second dialog
 * opens only on success.
 */
import { inject, Service } from '@angular/core';
import { filter, tap } from 'rxjs';
import { MemberCardsService } from '../../../core/quayline/member-cards.service';
import type { QuaylineCard } from '../../../core/quayline/quayline-card';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import type { CardLists } from '../../cards/card-groups';
import { AddCodeComponent } from './add-code.component';
import { CodeResultComponent } from './code-result.component';
import { RemoveCodeComponent } from './remove-code.component';

/**
 * Brings codes onto the member's cards, and takes them off. Whatever its dialogs end with, the cards are
 * read again: it may be the answer alone that was lost.
 */
@Service()
export class CardCodesService {
  private readonly modals = inject(ModalService);
  private readonly cards = inject(MemberCardsService);

  add(card: QuaylineCard, lists: CardLists): void {
    this.modals
      .show('white', {
        childComponent: AddCodeComponent,
        parameters: { card, lists },
        cssClass: 'modal-100',
      })
      .pipe(
        tap(() => this.cards.refresh()),
        filter((applied) => applied !== null),
      )
      .subscribe((applied) => {
        // A count picks the text for several cards: 3 leads to 'SUCCESS_DESC_2', and no count,
        // when the code went to the one card, to 'SUCCESS_DESC_1'. The spread then hands on code
        // and numberPromo as inputs.
        this.modals.show('white', {
          childComponent: CodeResultComponent,
          selector: 'corvenna-success-promo',
          parameters: {
            heading: 'MODAL_PROMO.SUCCESS_PROMO',
            text: `MODAL_PROMO.SUCCESS_DESC_${applied.numberPromo ? 2 : 1}`,
            ...applied,
          },
        });
      });
  }

  remove(card: QuaylineCard, lists: CardLists): void {
    this.modals
      .show('white', { childComponent: RemoveCodeComponent, parameters: { card, lists } })
      .pipe(
        tap(() => this.cards.refresh()),
        filter((isRemoved) => isRemoved),
      )
      .subscribe(() => {
        // The code shown comes from the card that the flow began with, as the first dialog answers
        // no more than true or false.
        const texts = 'COMMON.MODALS.MODAL_PROMO_CODE.SUCCESS.';
        this.modals.show('white', {
          childComponent: CodeResultComponent,
          selector: 'corvenna-deleted-promo-success',
          parameters: {
            heading: texts + 'DELETED_CODE',
            text: texts + 'DESCRIPTION',
            code: card.promoCode,
          },
        });
      });
  }
}
