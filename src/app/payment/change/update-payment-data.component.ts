import { Component, DestroyRef, inject, model, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { NewReservationPersService } from '../../booking/bookings/new-reservation-pers.service';
import { PaymentMethodCode } from '../../booking/codes/booking-codes';
import { LoadingService } from '../../core/messages/loading.service';
import { ignoreHastyTaps } from '../../core/utilities/hasty-taps';
import { InPlaceDirective } from '../../ui-kit/in-place/in-place.directive';
import { PaymentFormComponent } from '../form/payment-form.component';
import { UtilityService } from './utility.service';

/** How to pay for what is changed or added to a stored booking. Whoever shows it takes the payment. */
@Component({
  selector: 'app-update-payment-data',
  imports: [PaymentFormComponent, TranslatePipe],
  template: `
    <h2>{{ 'CHECKOUT.PAYMENT.TITLE' | translate }}</h2>
    <corvenna-payment-form
      [(method)]="paymentMethod"
      [excluded]="excluded"
      [isVeldrun]="isVeldrun"
      [isBlocked]="updates.isBusy()"
      (continuePaying)="continuePaying.emit($event)"
    />
  `,
  styles: `
    :host {
      display: grid;
      gap: 16px;
      padding: 16px;
    }
  `,
  host: { class: 'card' },
  hostDirectives: [InPlaceDirective],
})
export class UpdatePaymentDataComponent {
  protected readonly updates = inject(UtilityService);

  readonly paymentMethod = model<PaymentMethodCode>();
  readonly continuePaying = output<PaymentMethodCode>();

  /** It pays for new bookings only. */
  protected readonly excluded = [PaymentMethodCode.googlePay];
  protected readonly isVeldrun = inject(NewReservationPersService).isVeldrun;

  constructor() {
    // The second of two taps on the way back isn't for the page that it leads to.
    inject(DestroyRef).onDestroy(() => ignoreHastyTaps());
    // What led here may have left its overlay.
    inject(LoadingService).closeLoading();
  }
}
