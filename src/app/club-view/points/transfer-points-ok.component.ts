/*
 * Dialog that confirms a finished transfer with the points and their receiver. Its button answers
 * with leadsOn: true makes the caller go on to the movements, false just closes. The close of the
 * dialog frame answers false, so that nobody is led on without pressing the button.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PointsPipe } from './points.pipe';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../ui-kit/dialog/modal-base';

/** The points are the other member's now. Gives true for the way to the movement, where it offers that. */
@Component({
  selector: 'app-transfer-points-ok',
  imports: [DialogComponent, PointsPipe, TranslatePipe],
  template: `
    <corvenna-dialog
      icon="corvenna-check-green-circle"
      [heading]="texts + 'TEXT1' | translate"
      (closed)="close(false)"
    >
      <p>
        {{ texts + 'TEXT2.0' | translate }}
        <strong>
          {{ pointsTransfered() | points }} {{ texts + 'TEXT2.1' | translate }}
          {{ dniUser() }}</strong
        >.
      </p>
      <p class="quiet">{{ texts + 'TEXT3' | translate }}</p>
      <button actions type="button" class="button" (click)="close(leadsOn())">
        {{ (leadsOn() ? texts + 'BUTTON' : 'TRANSFER_POINTS.KO.BUTTON') | translate }}
      </button>
    </corvenna-dialog>
  `,
})
export class TransferPointsOkComponent extends ModalBase<boolean> {
  readonly dniUser = input.required<string>();
  readonly pointsTransfered = input.required<number>();
  /**
   * Decides both the label of the button and its answer, so that the two can't disagree.
   */
  readonly leadsOn = input.required<boolean>();

  /**
   * Prefix of the keys. The label that only closes is borrowed from the refused transfer.
   */
  protected readonly texts = 'TRANSFER_POINTS.OK.';
}
