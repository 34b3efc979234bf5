import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';

/** Reminds who leaves today to be at the gate in time. */
@Component({
  selector: 'app-departure-date-today',
  imports: [DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog
      icon="corvenna-info"
      [heading]="'COMMON.MODALS.MODAL_DEPARTURE_DATE_TODAY.TITLE' | translate"
      (closed)="close({})"
    >
      <p>{{ 'COMMON.MODALS.MODAL_DEPARTURE_DATE_TODAY.TEXT1' | translate }}</p>
      <button actions type="button" class="button" (click)="close({})">
        {{ 'COMMON.MODALS.MODAL_DEPARTURE_DATE_TODAY.BTN' | translate }}
      </button>
    </corvenna-dialog>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DepartureDateTodayComponent extends ModalBase {}
