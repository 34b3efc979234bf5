import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import type { ViewWillEnter } from '@ionic/angular';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import type { CheckoutPassenger } from '../../../booking/reservation/reservation';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { ChangePageComponent } from '../../../booking-view/change-page/change-page.component';
import { emailRules } from '../../../core/validators/email-rules';
import { phoneValidator } from '../../../core/validators/phone-validators';
import { FieldComponent } from '../../../ui-kit/field/field.component';
import { PhoneFieldsComponent } from '../../../ui-kit/phone-fields/phone-fields.component';

/** How the company reaches the holder of a stored booking. */
@Component({
  selector: 'app-change-data-contact',
  imports: [
    ChangePageComponent,
    FieldComponent,
    PhoneFieldsComponent,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  template: `
    <app-change-page
      [heading]="'CHANGE_RESERVATION.TITLES.TITLE_1' | translate"
      [isReady]="isReady()"
      [change]="change"
    >
      <div>
        <h2>{{ 'CHANGE_DATA_CONTACT.TITLE' | translate }}</h2>
        <p class="quiet">{{ 'CHANGE_DATA_CONTACT.SUBTITLE' | translate }}</p>
      </div>
      <form [formGroup]="form">
        <app-field
          [label]="'CHECKOUT.PASSENGER.LABELS.LABEL_4' | translate"
          [messages]="{
            required: 'CHECKOUT.PASSENGER.VALIDATORS.VALIDATOR_4',
            pattern: 'CHECKOUT.PASSENGER.VALIDATORS.VALIDATOR_5',
            email: 'CHECKOUT.PASSENGER.VALIDATORS.VALIDATOR_5',
          }"
        >
          <input
            type="email"
            id="email"
            formControlName="email"
            maxlength="50"
            autocomplete="email"
            autocapitalize="none"
          />
        </app-field>
        <app-phone-fields
          prefixId="prefix"
          phoneId="phone"
          [prefix]="form.controls.prefixPhone"
          [phone]="form.controls.phone"
          [label]="'CHECKOUT.PASSENGER.LABELS.LABEL_5' | translate"
          [messages]="{
            required: 'CHECKOUT.PASSENGER.VALIDATORS.VALIDATOR_6',
            phoneNumberError: 'SIGNUP_NEXT.ERRORS.ERROR_19',
          }"
        />
      </form>
    </app-change-page>
  `,
  styles: `
    form {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: 12px;
    }
  `,
})
export class ChangeDataContactPage implements ViewWillEnter {
  private readonly reservations = inject(ReservationPersService);

  protected readonly form = this.createForm();
  protected readonly isReady = toSignal(
    this.form.events.pipe(map(() => this.form.valid && this.isChanged())),
    { initialValue: false },
  );
  protected readonly change = () => {
    this.reservations.editPassenger({ ...this.holder!, ...this.form.getRawValue() }, 0);
  };

  /** After a purchase the page stays under that of the booking, which leads here again. */
  ionViewWillEnter(): void {
    this.form.reset(this.booked);
  }

  private get holder(): CheckoutPassenger | undefined {
    return this.reservations.reservationTripActual.ida.checkout.passengers[0];
  }

  private get booked() {
    const { email = '', prefixPhone = '', phone = '' } = this.holder ?? {};
    return { email, prefixPhone, phone };
  }

  private createForm() {
    const prefix = new FormControl('', { nonNullable: true, validators: Validators.required });
    return new FormGroup({
      email: new FormControl('', { nonNullable: true, validators: emailRules }),
      prefixPhone: prefix,
      phone: new FormControl('', {
        nonNullable: true,
        validators: [Validators.required, phoneValidator(prefix)],
      }),
    });
  }

  private isChanged(): boolean {
    const { email, prefixPhone, phone } = this.form.getRawValue();
    const { booked } = this;
    return (
      email.trim() !== booked.email || prefixPhone !== booked.prefixPhone || phone !== booked.phone
    );
  }
}
