/*
 * Asks before a code is removed, and removes it from one card or from several that carry the same
 * code. Candidates are looked up in all three lists by the code of the card, and the choice among
 * them opens only if there is more than one. chosen() is the single source for both the button and
 * the request. The answer is true once the removal has gone through, and false on closing or
 * cancelling.
 */
import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { LoadingService } from '../../../core/messages/loading.service';
import { PromosService } from '../../../core/quayline/promos.service';
import type { QuaylineCard } from '../../../core/quayline/quayline-card';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import type { CardLists } from '../../cards/card-groups';
import { CardChoiceComponent } from './card-choice.component';

/** Takes a code off a card, and off others that have the same. Answers whether it is gone. */
@Component({
  selector: 'corvenna-delete-promo',
  imports: [CardChoiceComponent, DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog
      icon="corvenna-bash-booking"
      [heading]="texts + 'TITLE_QUESTION_DELETED' + ofVehicle() | translate"
      (closed)="close(false)"
    >
      <p class="figure">{{ card().promoCode }}</p>
      @if (candidates().length > 1) {
        <label class="option">
          <input
            type="checkbox"
            [checked]="isForOthers()"
            (change)="isForOthers.set(!isForOthers())"
          />
          {{ other | translate: { otherCards: candidates().length } }}
        </label>
        @if (isForOthers()) {
          <corvenna-checkbox-list
            [label]="other | translate: { otherCards: candidates().length }"
            [cards]="candidates()"
            [(chosen)]="ticked"
          />
        }
      }
      <ng-container actions>
        <button type="button" class="button" [disabled]="!chosen().length" (click)="remove()">
          {{ 'COMMON.BUTTONS.YES_DELETED' | translate }}
        </button>
        <button type="button" class="button text" (click)="close(false)">
          {{ 'COMMON.BUTTONS.CANCEL' | translate }}
        </button>
      </ng-container>
    </corvenna-dialog>
  `,
})
export class RemoveCodeComponent extends ModalBase<boolean> {
  private readonly promos = inject(PromosService);
  private readonly loading = inject(LoadingService);

  readonly card = input.required<QuaylineCard>();
  readonly lists = input.required<CardLists>();

  protected readonly texts = 'MODAL_PROMO.';
  protected readonly other = 'MODAL_PROMO.QUESTION_DELETED_OTHER';
  protected readonly ofVehicle = computed(() => (this.card().vehicleType ? '_VEHICLE' : ''));
  /**
   * Normally the card itself is among them, so one candidate means that there is nobody else to
   * ask about. With codes A, B and A in the lists and A on this card, there are two, and the
   * checkbox appears.
   */
  protected readonly candidates = computed(() => {
    const { mine, otherUser, vehicle } = this.lists();
    const code = this.card().promoCode;
    return [...mine, ...otherUser, ...vehicle].filter(({ promoCode }) => promoCode === code);
  });

  protected readonly isForOthers = signal(false);
  /** The others come on top of the card that the member has begun with. */
  protected readonly ticked = linkedSignal<ReadonlySet<number>>(
    () => new Set([this.card().quaylineId]),
  );
  /**
   * Until the checkbox is on, the ticks don't count and this is the one card. With it on, the
   * member may untick that card too; with nothing ticked the button is disabled, so no empty
   * request is sent.
   */
  protected readonly chosen = computed(() =>
    this.isForOthers()
      ? this.candidates().filter(({ quaylineId }) => this.ticked().has(quaylineId))
      : [this.card()],
  );

  protected remove(): void {
    // The service takes the cards themselves here, not their ids as for adding. The dialog closes
    // with true only when the request gives a value; until then it stays open.
    this.loading
      .during(this.promos.removePromoCode(this.chosen()))
      .subscribe(() => this.close(true));
  }
}
