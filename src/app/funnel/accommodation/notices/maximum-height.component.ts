import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';

/** The hold of one ship is too low for some vehicles. It informs; the traveller may go on. */
@Component({
  selector: 'app-maximum-height',
  imports: [DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog
      [heading]="'COMMON.MODALS.MODAL_MAXIMUM_HEIGHT.TITLE' | translate"
      (closed)="close({})"
    >
      <p class="quiet">{{ 'COMMON.MODALS.MODAL_MAXIMUM_HEIGHT.TEXT1' | translate }}</p>
      <button actions type="button" class="button" (click)="close({})">
        {{ 'COMMON.MODALS.MODAL_MAXIMUM_HEIGHT.BTN' | translate }}
      </button>
    </corvenna-dialog>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MaximumHeightComponent extends ModalBase<object> {}
