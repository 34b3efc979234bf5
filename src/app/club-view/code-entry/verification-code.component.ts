/*
 * Asks for a code in a dialog and names the number or address it goes to. The entry requests and
 * checks the code; the button stands outside its form and submits it by its id, once all boxes are
 * filled. A right code closes with true, closing the dialog by hand with false.
 */
import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { CodeDialog } from './code-dialog';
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
      <button actions class="button" [attr.form]="entry.formId" [disabled]="!entry.isComplete()">
        {{ 'COMMON.BUTTONS.CONTINUE' | translate }}
      </button>
    </corvenna-dialog>
  `,
})
export class VerificationCodeComponent extends CodeDialog {
  /**
   * Joined to the endings in the template, where a phone picks the texts for SMS.
   */
  protected readonly texts = 'COMMON.MODALS.MODAL_UNSUBSCRIBE.VERIFICATION.';
}
