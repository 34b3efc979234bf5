/*
 * Takes the payment method the member picks in a dialog and saves it to the card given as input.
 * Picking alone saves nothing: the choice stays in the payment choice component until the confirm
 * button, disabled till then, hands it to save. Saving, dismissing and asking for a new method
 * each close the modal with a different value, by which PayMethodService tells them apart.
 */
import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CardSaveService } from '../../../club-view/cards/card-save.service';
import { LoadingService } from '../../../core/messages/loading.service';
import type { QuaylinePaymentMethod } from '../../../core/quayline/payment-method';
import type { QuaylineCard } from '../../../core/quayline/quayline-card';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { PaymentChoiceComponent } from '../../payment-methods/payment-choice.component';

/** Lets another stored method pay for a card. It closes with the card as saved, or to register a new one. */
@Component({
  selector: 'corvenna-pay-method',
  imports: [DialogComponent, IconComponent, PaymentChoiceComponent, TranslatePipe],
  template: `
    <corvenna-dialog [heading]="'CARD_QR.TITLE_PAY_METHOD' | translate" (closed)="close(null)">
      <!-- None is marked: the card keeps what it has until another is chosen. -->
      <app-payment-choice #choice label="CARD_QR.TITLE_PAY_METHOD" />
      <ng-container actions>
        <button
          type="button"
          class="button"
          [disabled]="!choice.chosen()"
          (click)="save(choice.chosen()!)"
        >
          {{ 'COMMON.BUTTONS.CONFIRM_CHANGES' | translate }}
        </button>
        <button type="button" class="button text" (click)="close('new method')">
          <corvenna-icon name="corvenna-add-rounded" />
          {{ 'FOR_MY.ADD_METHOD' | translate }}
        </button>
      </ng-container>
    </corvenna-dialog>
  `,
})
export class PayMethodComponent extends ModalBase<QuaylineCard | 'new method' | null> {
  private readonly cards = inject(CardSaveService);
  private readonly loading = inject(LoadingService);

  readonly card = input.required<QuaylineCard>();

  /**
   * The template asserts that a method is chosen, which holds because the button is disabled
   * without one. Only its id goes into the change.
   */
  protected save({ quaylinePaymentId }: QuaylinePaymentMethod): void {
    // Closes with the card that changeCard emits, not with the input, so the opener gets the state
    // after saving.
    this.loading
      .during(this.cards.changeCard(this.card(), { quaylinePaymentId }))
      .subscribe((card) => this.close(card));
  }
}
