/*
 * Asks a member why they leave the club and ends their membership. The form collects a cause and
 * their own words, the code entry stands for the confirmation, and removeAccount sends the
 * request. The dialog closes with true only after the answer 'OK', and its opener relies on that
 * to go on to the farewell, a separate notice declared here too.
 */
import { Component, inject, signal, viewChild } from '@angular/core';
import { NonNullableFormBuilder, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { CodeEntryComponent } from '../../../club-view/code-entry/code-entry.component';
import { OtpReference } from '../../../core/club/code-confirm.service';
import { AuthService } from '../../../core/login/auth.service';
import { UserDataPersService } from '../../../core/member/user-data-pers.service';
import { LoadingService } from '../../../core/messages/loading.service';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { notice } from '../../../ui-kit/dialog/notice.component';
import { GeneralErrorService } from '../../../ui-kit/errors/general-error.service';
import { FieldComponent } from '../../../ui-kit/field/field.component';
import { SelectComponent } from '../../../ui-kit/field/select.component';

const texts = 'COMMON.MODALS.MODAL_UNSUBSCRIBE.';
/** The cause that a member puts into their own words. */
const OTHER = '5';

/**
 * Not opened by the dialog itself: it is exported so that the page can show it once the member has
 * been led elsewhere.
 */
export const farewell = notice({
  selector: 'app-farewell',
  heading: texts + 'HEADER_INFO',
  texts: [texts + 'INFO'],
  buttons: [{ text: texts + 'BUTTON1', answer: false }],
  closeAnswer: false,
});

/** Why the member leaves the club, and the code that confirms it. Gives true once they have left. */
@Component({
  selector: 'app-modal-drop-out',
  imports: [
    CodeEntryComponent,
    DialogComponent,
    FieldComponent,
    ReactiveFormsModule,
    SelectComponent,
    TranslatePipe,
  ],
  templateUrl: './drop-out.component.html',
  styles: `
    form {
      display: grid;
      gap: 12px;
    }
  `,
})
export class DropOutComponent extends ModalBase<boolean> {
  private readonly auth = inject(AuthService);
  private readonly loading = inject(LoadingService);
  private readonly generalError = inject(GeneralErrorService);

  protected readonly texts = texts;
  protected readonly OTHER = OTHER;
  /**
   * The same reference that a change of phone number uses for its code.
   */
  protected readonly reference = OtpReference.personalData;
  /**
   * Read once, when the dialog is created; a later change of the user's data would not show here.
   */
  protected readonly email = inject(UserDataPersService).userData.userData.email;
  /**
   * The first cause is chosen from the start, so there is a cause to send even if the member
   * touches nothing.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({ cause: '1', otroMessage: '' });
  protected readonly causes = ['1', '2', '3', '4', OTHER].map((value) => ({
    value,
    text: `${texts}OPTIONS.${value}`,
  }));
  protected readonly isConfirming = signal(false);
  /**
   * Undefined for as long as no code entry is rendered in the dialog.
   */
  protected readonly entry = viewChild(CodeEntryComponent);

  protected removeAccount(): void {
    const { cause, otroMessage } = this.form.getRawValue();
    // The form holds the cause as a text, as the options do, while the request takes a number: '5'
    // goes out as 5.
    this.loading.during(this.auth.dropOut(Number(cause), otroMessage)).subscribe((answer) => {
      // Any other answer shows the general error and leaves the dialog open with its entries, so
      // the member can try again.
      if (answer === 'OK') this.close(true);
      else void this.generalError.show();
    });
  }
}
