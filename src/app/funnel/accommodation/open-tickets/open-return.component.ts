import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { IconComponent } from '../../../ui-kit/icon/icon.component';

/** Explains a way back that is paid now and dated later. */
@Component({
  selector: 'app-back-open-modal',
  imports: [DialogComponent, IconComponent, TranslatePipe],
  template: `
    <corvenna-dialog [heading]="'COMMON.MODALS.BACK_OPEN.HEADER' | translate" (closed)="close({})">
      <h3>{{ 'COMMON.MODALS.BACK_OPEN.MAINTEXT' | translate }}</h3>
      <p class="quiet">{{ 'COMMON.MODALS.BACK_OPEN.TEXT1' | translate }}</p>
      <p class="quiet">{{ 'COMMON.MODALS.BACK_OPEN.TEXT2' | translate }}</p>
      <ul class="points">
        @for (gain of gains; track gain) {
          <li>
            <corvenna-icon name="corvenna-check-green-circle" (click)="close({})" />
            <p>
              <strong>{{ gain.heading | translate }}</strong><br />
              {{ gain.text | translate }}
            </p>
          </li>
        }
      </ul>
      <button actions type="button" class="button" (click)="close({})">
        {{ 'COMMON.MODALS.BACK_OPEN.BUTTON' | translate }}
      </button>
    </corvenna-dialog>
  `,
})
export class OpenReturnComponent extends ModalBase<object> {
  protected readonly gains = [
    {
      heading: 'COMMON.MODALS.BACK_OPEN.ICONTEXT1_BOLD',
      text: 'COMMON.MODALS.BACK_OPEN.ICONTEXT1',
    },
    {
      heading: 'COMMON.MODALS.BACK_OPEN.ICONTEXT2_BOLD',
      text: 'COMMON.MODALS.BACK_OPEN.ICONTEXT2',
    },
  ];
}
