/*
 * Lets a member pick another name for a card in a dialog and saves it. The choice component writes
 * into name through a two-way binding, and an empty name disables the button. The dialog answers
 * 'changed' once the save has emitted, and 'unchanged' when it is closed without one.
 */
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { CardSaveService } from '../../../club-view/cards/card-save.service';
import { LoadingService } from '../../../core/messages/loading.service';
import { usualAlias } from '../../../core/quayline/card-kinds';
import type { QuaylineCard } from '../../../core/quayline/quayline-card';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { AliasChoiceComponent } from '../alias-choice.component';
import { cardName } from '../card-name.pipe';

/** Names a card anew. It closes when that is saved. */
@Component({
  selector: 'app-card-alias',
  imports: [AliasChoiceComponent, DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog
      [heading]="'FOR_OTHER_ADULT.ALIAS.SELECT_ALIAS' | translate"
      (closed)="close('unchanged')"
    >
      <p class="quiet">{{ 'FOR_OTHER_ADULT.ALIAS.DESCRIPTION_ALIAS' | translate }}</p>
      <app-alias-choice [usual]="usual()" [(name)]="name" />
      <button actions type="button" class="button" [disabled]="!name()" (click)="save()">
        {{ 'COMMON.BUTTONS.CONFIRM_CHANGES' | translate }}
      </button>
    </corvenna-dialog>
  `,
})
export class CardAliasComponent extends ModalBase<'changed' | 'unchanged'> {
  private readonly cards = inject(CardSaveService);
  private readonly loading = inject(LoadingService);
  private readonly translate = inject(TranslateService);

  readonly card = input.required<QuaylineCard>();
  protected readonly usual = computed(() => usualAlias[this.card().userType]);
  /**
   * Starts as the translated name, since the choice compares it with the translated usual one to
   * find the row to mark. A linkedSignal can be overwritten by the choice, and starts afresh when
   * the card changes.
   */
  protected readonly name = linkedSignal(() => cardName(this.card(), this.translate));

  /**
   * Closes only when changeCard emits; after an error the dialog isn't closed here, so the
   * member's choice isn't reported as saved.
   */
  protected save(): void {
    this.loading
      .during(this.cards.changeCard(this.card(), { alias: this.name() }))
      .subscribe(() => this.close('changed'));
  }
}
