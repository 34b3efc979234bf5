/*
 * Asks for a phone number in a dialog and closes with it once the service has said that it isn't
 * in use. Closing the dialog by hand answers null. A number that is taken keeps the dialog open,
 * with an error at the field.
 */
import { Component, inject } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { phoneMessages } from '../../booking-view/contact-data/contact-fields.component';
import { type PhoneNumber, UpdatePhoneService } from '../../core/club/update-phone.service';
import { LoadingService } from '../../core/messages/loading.service';
import { phoneControls } from '../../core/validators/phone-validators';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../ui-kit/dialog/modal-base';
import { PhoneFieldsComponent } from '../../ui-kit/phone-fields/phone-fields.component';

/** Asks for a phone number that no other member has. */
@Component({
  selector: 'corvenna-verify-phone-number',
  imports: [DialogComponent, PhoneFieldsComponent, ReactiveFormsModule, TranslatePipe],
  template: `
    <corvenna-dialog
      [heading]="'COMMON.MODALS.MODAL_MAXIMUM_HEIGHT.TITLE' | translate"
      (closed)="close(null)"
    >
      <p class="strong">{{ texts + 'TITLE' | translate }}</p>
      <p>{{ texts + 'NEW_PHONE' | translate }}</p>
      <form id="new-phone" [formGroup]="form" (ngSubmit)="check()">
        <app-phone-fields
          [prefix]="form.controls.prefix"
          [phone]="form.controls.phone"
          [label]="'COMMON.MODALS.MODAL_NOTIFICATION_PHONE.PLACEHOLDER' | translate"
          [messages]="messages"
        />
      </form>
      <button actions class="button" form="new-phone">
        {{ 'COMMON.BUTTONS.UPDATE' | translate }}
      </button>
    </corvenna-dialog>
  `,
})
export class NewPhoneComponent extends ModalBase<PhoneNumber | null> {
  private readonly phones = inject(UpdatePhoneService);
  private readonly loading = inject(LoadingService);

  protected readonly texts = 'COMMON.MODALS.MODAL_VERIFICATION_PHONE.';
  /**
   * The name `phoneInUse` has to match the error set in `check`, or the field finds no text for
   * it. `texts` must be set before this line.
   */
  protected readonly messages = { ...phoneMessages, phoneInUse: this.texts + 'ERROR' };
  protected readonly form = new FormGroup(phoneControls('34'));

  /**
   * The button lies outside the form and submits it through the id `new-phone`.
   */
  protected check(): void {
    // Lets fields that were never touched show their errors too.
    this.form.markAllAsTouched();
    if (this.form.invalid) return;
    // Taken before the request, so the dialog answers with the number that was checked, whatever
    // is typed meanwhile.
    const number = this.form.getRawValue();
    this.loading.during(this.phones.isPhoneInUse(number)).subscribe((isTaken) => {
      // Makes the form invalid, so sending the same number again stops at the check above. The
      // next edit runs the validators anew and clears the error.
      if (isTaken) this.form.controls.phone.setErrors({ phoneInUse: true });
      else this.close(number);
    });
  }
}
