/*
 * A dialog that goes through one change of state: it asks, sends, and then shows either success or
 * failure. `ngOnInit` fills the form with what is known of the holder, and `confirmChangePhone`
 * sends the number with the booking's locator and sets `state` from the answer. The template picks
 * its content and its button by that state. Closing the dialog itself gives null, while the button
 * shown after the answer gives the prefix and phone of the form.
 */
import { Component, inject, input, type OnInit, signal } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { phoneMessages } from '../contact-data/contact-fields.component';
import { WhatsAppService } from '../../booking/bookings/whats-app.service';
import { LoadingService } from '../../core/messages/loading.service';
import { callingCodeOrSpain } from '../../core/reference/phone-prefixes';
import { phoneControls } from '../../core/validators/phone-validators';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../ui-kit/dialog/modal-base';
import { PhoneFieldsComponent } from '../../ui-kit/phone-fields/phone-fields.component';
import { WarningComponent } from '../../ui-kit/warning/warning.component';

const texts = 'COMMON.MODALS.MODAL_NOTIFICATION_PHONE.';

/** Asks for the phone that gets the notices and boarding passes of a booking by WhatsApp. */
@Component({
  selector: 'app-notification-phone',
  imports: [
    DialogComponent,
    PhoneFieldsComponent,
    ReactiveFormsModule,
    TranslatePipe,
    WarningComponent,
  ],
  template: `
    <corvenna-dialog
      [onCard]="state() === 'asking'"
      [heading]="texts + 'TITLE' | translate"
      (closed)="close(null)"
    >
      @switch (state()) {
        @case ('asking') {
          <p>{{ texts + 'TEXT_1' | translate }}</p>
          <form id="notices" [formGroup]="form" (ngSubmit)="confirmChangePhone()">
            <p class="strong">{{ texts + 'TEXT_2' | translate }}</p>
            <app-phone-fields
              [prefix]="form.controls.prefix"
              [phone]="form.controls.phone"
              [label]="texts + 'PLACEHOLDER' | translate"
              [messages]="messages"
            />
          </form>
          <p class="small quiet">{{ texts + 'TEXT_3' | translate }}</p>
        }
        @case ('done') {
          <app-warning icon="corvenna-success" [heading]="texts + 'LABEL_TITLE' | translate">
            <p>
              {{ texts + 'TEXT_4' | translate }} <strong>{{ form.value.phone }}</strong>
            </p>
          </app-warning>
        }
        @case ('failed') {
          <app-warning
            icon="corvenna-cancel-red-circle"
            [heading]="texts + 'LABEL_TITLE_ERROR' | translate"
          />
        }
      }
      @if (state() === 'asking') {
        <button actions class="button" form="notices" [disabled]="form.invalid">
          {{ texts + 'BTN_1' | translate }}
        </button>
      } @else {
        <button actions type="button" class="button" (click)="close(form.getRawValue())">
          {{ texts + 'BTN_2' | translate }}
        </button>
      }
    </corvenna-dialog>
  `,
  styles: `
    form {
      display: grid;
      gap: 12px;
    }
  `,
})
export class NotificationPhoneComponent
  extends ModalBase<{ readonly prefix: string; readonly phone: string } | null>
  implements OnInit
{
  private readonly whatsAppService = inject(WhatsAppService);
  private readonly loading = inject(LoadingService);

  /**
   * Required, so reading it before the parent has bound it throws; it is read when the traveller
   * confirms.
   */
  readonly localizador = input.required<string>();
  /** What is known of the holder: a calling code such as "34" or "0034", and a number. */
  readonly prefix = input('');
  readonly phone = input('');

  /**
   * A template reaches the members of its class, not the constants of the module, hence this field
   * and the next.
   */
  protected readonly texts = texts;
  protected readonly messages = phoneMessages;
  /**
   * Nothing sets it back to 'asking', so another try needs the dialog opened anew.
   */
  protected readonly state = signal<'asking' | 'done' | 'failed'>('asking');
  /**
   * Lives in the class and not in the template, so the number can still be shown and given back
   * after the form has left the page.
   */
  protected readonly form = new FormGroup(phoneControls());

  ngOnInit(): void {
    // Inputs have their values from `ngOnInit` on; in the constructor both would still read as
    // their defaults. `setValue` wants a value for every control and throws when one is missing.
    this.form.setValue({ prefix: callingCodeOrSpain(this.prefix()), phone: this.phone() });
  }

  protected confirmChangePhone(): void {
    // The button is disabled for an invalid form already; this keeps the rule for any other way of
    // calling the method.
    if (this.form.invalid) return;
    // Prefix and number are joined with nothing between them: '34' and '600' would be sent as
    // '34600'.
    const { prefix, phone } = this.form.getRawValue();
    this.loading
      .during(this.whatsAppService.getWhatsAppNotiRest(prefix + phone, this.localizador()))
      .subscribe({
        next: () => this.state.set('done'),
        // Handling the error here turns it into a state of the dialog; without a handler RxJS
        // would report it as unhandled.
        error: () => this.state.set('failed'),
      });
  }
}
