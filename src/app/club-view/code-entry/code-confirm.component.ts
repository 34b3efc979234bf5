import { Component, computed } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { StringUtils } from '../../core/utilities/string-utils';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { CodeDialog } from './code-dialog';
import { CodeEntryComponent } from './code-entry.component';

/** A page of its own for the code that confirms a change or spends points. */
@Component({
  selector: 'corvenna-code-confirm',
  imports: [CodeEntryComponent, DialogComponent, IconComponent, TranslatePipe],
  template: `
    <corvenna-dialog [heading]="'SHOP.TEXTS.TEXT_13' | translate" (closed)="close(false)">
      <div class="head">
        <corvenna-icon class="ring large" [name]="phone() ? 'corvenna-phone' : 'corvenna-email'" />
        <p
          class="quiet"
          [innerHTML]="'SHOP.TEXTS.' + (phone() ? 'TEXT_14_A' : 'TEXT_14') | translate: receiver()"
        ></p>
      </div>
      <app-code-entry
        #entry
        again="SHOP.BUTTON.BUTTON_4"
        [reference]="reference()"
        [phone]="phone()"
        (accepted)="close(true)"
      />
      <button actions class="button" form="one-time-code" [disabled]="!entry.isComplete()">
        {{ 'COMMON.BUTTONS.CONTINUE' | translate }}
      </button>
    </corvenna-dialog>
  `,
  styles: `
    .head {
      display: grid;
      justify-items: center;
      gap: 18px;
      padding-block: 18px 6px;
      text-align: center;
    }
  `,
})
export class CodeConfirmComponent extends CodeDialog {
  /** It stands within markup. */
  protected readonly receiver = computed(() => ({
    email: StringUtils.toMarkup(this.email),
    phone: StringUtils.toMarkup(this.phone()),
  }));
}
