import { Component, inject, input, type OnInit, signal } from '@angular/core';
import { NonNullableFormBuilder, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { ChangeEmailService } from '../../booking/bookings/change-email.service';
import { LoadingService } from '../../core/messages/loading.service';
import { emailMessages } from '../../booking-view/contact-data/contact-fields.component';
import { emailRules } from '../../core/validators/email-rules';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../ui-kit/dialog/modal-base';
import { FieldComponent } from '../../ui-kit/field/field.component';
import { InPlaceDirective } from '../../ui-kit/in-place/in-place.directive';
import { WarningComponent } from '../../ui-kit/warning/warning.component';

/** Sends the confirmation to another address. Answers with it, or with nothing when none was sent. */
@Component({
  selector: 'app-change-email',
  imports: [
    DialogComponent,
    FieldComponent,
    InPlaceDirective,
    ReactiveFormsModule,
    TranslatePipe,
    WarningComponent,
  ],
  template: `
    <corvenna-dialog
      [onCard]="!newEmail()"
      [heading]="texts + 'TITLE' | translate"
      (closed)="close(newEmail())"
    >
      @if (newEmail(); as newEmail) {
        <app-warning
          appInPlace
          icon="corvenna-success"
          [heading]="texts + 'LABEL_TITLE' | translate"
        >
          <p>
            {{ texts + 'TEXT_2' | translate }} <strong>{{ newEmail }}</strong>
          </p>
          <p class="small quiet">{{ texts + 'TEXT_3' | translate }}</p>
        </app-warning>
      } @else {
        <p>{{ texts + 'TEXT_1' | translate }}</p>
        <form id="change-email" [formGroup]="form" (ngSubmit)="confirmChangeEmail()">
          <app-field [label]="texts + 'PLACEHOLDER' | translate" [messages]="messages">
            <input type="email" autocomplete="email" enterkeyhint="send" formControlName="email" />
          </app-field>
        </form>
      }
      @if (newEmail(); as newEmail) {
        <button actions type="button" class="button" (click)="close(newEmail)">
          {{ texts + 'BTN_2' | translate }}
        </button>
      } @else {
        <button actions class="button" form="change-email" [disabled]="form.invalid">
          {{ texts + 'BTN_1' | translate }}
        </button>
      }
    </corvenna-dialog>
  `,
})
export class ChangeEmailComponent extends ModalBase<string> implements OnInit {
  private readonly emails = inject(ChangeEmailService);
  private readonly loading = inject(LoadingService);

  readonly localizador = input.required<string>();
  readonly email = input.required<string>();

  protected readonly texts = 'COMMON.MODALS.MODAL_CHANGE_EMAIL.';
  protected readonly messages = emailMessages;
  protected readonly form = inject(NonNullableFormBuilder).group({ email: ['', emailRules] });
  /** The address to which the company has sent the confirmation. */
  protected readonly newEmail = signal('');

  ngOnInit(): void {
    this.form.setValue({ email: this.email() });
  }

  protected confirmChangeEmail(): void {
    if (this.form.invalid) return;
    const { email } = this.form.getRawValue();
    this.loading
      .during(this.emails.getChangeEmail(email, this.localizador()))
      .subscribe(() => this.newEmail.set(email));
  }
}
