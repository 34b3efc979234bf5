import { Component, DestroyRef, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../ui-kit/dialog/modal-base';
import { CodeEntryComponent } from './code-entry.component';

/** A sheet for the code that proves who the member is, or that a phone is theirs. */
@Component({
  selector: 'app-modal-verification-code',
  imports: [CodeEntryComponent, DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog [heading]="texts + 'TITLE' | translate" (closed)="close(false)">
      <p class="quiet">
        {{ texts + (phone() ? 'DESCRIPTION_SMS' : 'DESCRIPTION') | translate }}
      </p>
      <p>
        {{ texts + (phone() ? 'SEND_PHONE' : 'SEND_EMAIL') | translate }}
        <strong>{{ phone() || email }}</strong>
      </p>
      <app-code-entry
        #entry
        [again]="texts + 'REQUEST_NEW'"
        [reference]="reference()"
        [phone]="phone()"
        (accepted)="close(true)"
      />
      <button actions class="button" form="one-time-code" [disabled]="!entry.isComplete()">
        {{ 'COMMON.BUTTONS.CONTINUE' | translate }}
      </button>
    </corvenna-dialog>
  `,
})
export class VerificationCodeComponent extends ModalBase<boolean> {
  readonly reference = input.required<string>();
  readonly phone = input('');

  protected readonly texts = 'COMMON.MODALS.MODAL_UNSUBSCRIBE.VERIFICATION.';
  protected readonly email = inject(UserDataPersService).userData.userData.email;

  constructor() {
    super();
    // However it goes, whoever waits for the answer gets one.
    inject(DestroyRef).onDestroy(() => this.close(false));
  }
}
