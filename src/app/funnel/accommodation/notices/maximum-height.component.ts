import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ModalBase } from '../../../shell/dialogs/modal-base';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';

/** The hold of one ship is too low for some vehicles. It informs; the traveller may go on. */
@Component({
  selector: 'app-maximum-height',
  imports: [DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog [heading]="texts + 'TITLE' | translate" (closed)="close({})">
      <p class="quiet">{{ texts + 'TEXT1' | translate }}</p>
      <button actions type="button" class="button" (click)="close({})">
        {{ texts + 'BTN' | translate }}
      </button>
    </corvenna-dialog>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MaximumHeightComponent extends ModalBase<object> {
  protected readonly texts = 'COMMON.MODALS.MODAL_MAXIMUM_HEIGHT.';
}
