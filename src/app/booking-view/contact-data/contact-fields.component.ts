import { Component, input } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { FieldComponent } from '../../ui-kit/field/field.component';
import { LongestDirective } from '../../ui-kit/field/longest.directive';
import { PhoneFieldsComponent } from '../../ui-kit/phone-fields/phone-fields.component';

export const emailMessages = {
  required: 'CHECKOUT.PASSENGER.VALIDATORS.VALIDATOR_4',
  minlength: 'CHECKOUT.PASSENGER.VALIDATORS.VALIDATOR_5',
  maxlength: 'CHECKOUT.PASSENGER.VALIDATORS.VALIDATOR_5',
  email: 'CHECKOUT.PASSENGER.VALIDATORS.VALIDATOR_5',
  pattern: 'CHECKOUT.PASSENGER.VALIDATORS.VALIDATOR_5',
};

export const phoneMessages = {
  required: 'CHECKOUT.PASSENGER.VALIDATORS.VALIDATOR_6',
  phoneNumberError: 'SIGNUP_NEXT.ERRORS.ERROR_19',
};

/** How the company reaches whoever holds a booking. */
@Component({
  selector: 'app-contact-fields',
  imports: [
    FieldComponent,
    LongestDirective,
    PhoneFieldsComponent,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  template: `
    <app-field [label]="'CHECKOUT.PASSENGER.LABELS.LABEL_4' | translate" [messages]="emailMessages">
      <input
        type="email"
        [appLongest]="50"
        autocomplete="email"
        autocapitalize="none"
        [formControl]="email()"
        [id]="'email' + place()"
      />
    </app-field>
    <app-phone-fields
      [prefix]="prefix()"
      [phone]="phone()"
      [prefixId]="'prefix' + place()"
      [phoneId]="'phone' + place()"
      [label]="'CHECKOUT.PASSENGER.LABELS.LABEL_5' | translate"
      [messages]="phoneMessages"
    />
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: 12px;
    }
  `,
})
export class ContactFieldsComponent {
  readonly email = input.required<FormControl<string>>();
  readonly prefix = input.required<FormControl<string>>();
  readonly phone = input.required<FormControl<string>>();
  /** Ends the identifiers, where there are several travellers. */
  readonly place = input<number | ''>('');

  protected readonly emailMessages = emailMessages;
  protected readonly phoneMessages = phoneMessages;
}
