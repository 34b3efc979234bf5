import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';

/** The way back would leave before the way out has arrived. */
@Component({
  selector: 'app-no-valid-code-modal',
  imports: [DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog
      icon="corvenna-warning"
      [heading]="'COMMON.MODALS.MODAL_NO_VALID.BODY_NO_VALID_1' | translate"
      (closed)="close({})"
    >
      <p class="quiet">{{ 'COMMON.MODALS.MODAL_NO_VALID.BODY_NO_VALID_2' | translate }}</p>
      <button actions type="button" class="button" (click)="close({})">
        {{ 'COMMON.MODALS.MODAL_NO_VALID.ACCEPT' | translate }}
      </button>
    </corvenna-dialog>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class InvalidTimeOrderComponent extends ModalBase<object> {}
