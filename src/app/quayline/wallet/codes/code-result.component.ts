/*
 * Shows the outcome of adding or removing a code: a heading, a text and the code itself. It
 * decides nothing, as CardCodesService passes in the keys, and every way out answers null.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';

/** What has become of a code. It stays until the member closes it. */
@Component({
  selector: 'corvenna-code-result',
  imports: [DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog
      icon="corvenna-success"
      [heading]="heading() | translate"
      (closed)="close(null)"
    >
      <p class="quiet">{{ text() | translate: { numberPromo: numberPromo() } }}</p>
      <p class="figure">{{ code() }}</p>
      <button actions type="button" class="button" (click)="close(null)">
        {{ 'COMMON.BUTTONS.UNDERSTAND' | translate }}
      </button>
    </corvenna-dialog>
  `,
})
export class CodeResultComponent extends ModalBase<null> {
  /** Keys. */
  readonly heading = input.required<string>();
  readonly text = input.required<string>();
  /**
   * Shown as it is, not translated.
   */
  readonly code = input.required<string>();
  /**
   * Fills the count in the text; after a removal, or a code for one card, it stays undefined.
   */
  readonly numberPromo = input<number>();
}
