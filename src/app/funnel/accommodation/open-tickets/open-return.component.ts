import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ModalBase } from '../../../shell/dialogs/modal-base';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { IconComponent } from '../../../ui-kit/icon/icon.component';

/** Explains a way back that is paid now and dated later. */
@Component({
  selector: 'app-back-open-modal',
  imports: [DialogComponent, IconComponent, TranslatePipe],
  template: `
    <corvenna-dialog [heading]="texts + 'HEADER' | translate" (closed)="close({})">
      <h3>{{ texts + 'MAINTEXT' | translate }}</h3>
      <p class="quiet">{{ texts + 'TEXT1' | translate }}</p>
      <p class="quiet">{{ texts + 'TEXT2' | translate }}</p>
      @for (gain of gains; track gain) {
        <div class="gain">
          <corvenna-icon name="corvenna-check-green-circle" />
          <p>
            <strong>{{ texts + gain + '_BOLD' | translate }}</strong><br />
            {{ texts + gain | translate }}
          </p>
        </div>
      }
      <button actions type="button" class="button" (click)="close({})">
        {{ texts + 'BUTTON' | translate }}
      </button>
    </corvenna-dialog>
  `,
  styles: `
    .gain {
      display: flex;
      gap: 12px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OpenReturnComponent extends ModalBase<object> {
  protected readonly texts = 'COMMON.MODALS.BACK_OPEN.';
  protected readonly gains = ['ICONTEXT1', 'ICONTEXT2'];
}
