import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormGroup } from '@angular/forms';
import type { ViewWillEnter } from '@ionic/angular';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import type { CheckoutPassenger } from '../../../booking/reservation/reservation';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { ChangePageComponent } from '../../../booking-view/change-page/change-page.component';
import { ContactFieldsComponent } from '../../../booking-view/contact-data/contact-fields.component';
import { textControl } from '../../../core/utilities/form-utils';
import { emailRules } from '../../../core/validators/email-rules';
import { phoneControls } from '../../../core/validators/phone-validators';

/** How the company reaches the holder of a stored booking. */
@Component({
  selector: 'app-change-data-contact',
  imports: [ChangePageComponent, ContactFieldsComponent, TranslatePipe],
  template: `
    <app-change-page
      [heading]="'CHANGE_RESERVATION.TITLES.TITLE_1' | translate"
      [isReady]="isReady()"
      [change]="change"
    >
      <div>
        <h2 class="question">{{ 'CHANGE_DATA_CONTACT.TITLE' | translate }}</h2>
        <p class="quiet">{{ 'CHANGE_DATA_CONTACT.SUBTITLE' | translate }}</p>
      </div>
      <div class="card group">
        <app-contact-fields
          [email]="form.controls.email"
          [prefix]="form.controls.prefixPhone"
          [phone]="form.controls.phone"
        />
      </div>
    </app-change-page>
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
    const { prefix: prefixPhone, phone } = phoneControls();
    return new FormGroup({ email: textControl('', ...emailRules), prefixPhone, phone });
  }

  private isChanged(): boolean {
    const { email, prefixPhone, phone } = this.form.getRawValue();
    const { booked } = this;
    return (
      email.trim() !== booked.email || prefixPhone !== booked.prefixPhone || phone !== booked.phone
    );
  }
}
