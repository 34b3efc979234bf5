import { Component, DestroyRef, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { StringUtils } from '../../core/utilities/string-utils';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../ui-kit/dialog/modal-base';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { CodeEntryComponent } from './code-entry.component';

/** A page of its own for the code that confirms a change or spends points. */
@Component({
  selector: 'corvenna-code-confirm',
  imports: [CodeEntryComponent, DialogComponent, IconComponent, TranslatePipe],
  template: `
    <corvenna-dialog [heading]="'SHOP.TEXTS.TEXT_13' | translate" (closed)="close(false)">
      <div class="head">
        <corvenna-icon [name]="phone() ? 'corvenna-phone' : 'corvenna-email'" />
        <p
          class="quiet"
          [innerHTML]="
            'SHOP.TEXTS.' + (phone() ? 'TEXT_14_A' : 'TEXT_14')
              | translate: { email, phone: phone() }
          "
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

      > corvenna-icon {
        box-sizing: border-box;
        inline-size: 84px;
        block-size: 84px;
        padding: 22px;
        border-radius: 50%;
        background: var(--paper);
        box-shadow: var(--shadow);
        color: var(--sea);
      }
    }
  `,
})
export class CodeConfirmComponent extends ModalBase<boolean> {
  readonly reference = input.required<string>();
  readonly phone = input('');

  protected readonly email = StringUtils.toMarkup(
    inject(UserDataPersService).userData.userData.email,
  );

  constructor() {
    super();
    // However it goes, whoever waits for the answer gets one.
    inject(DestroyRef).onDestroy(() => this.close(false));
  }
}
