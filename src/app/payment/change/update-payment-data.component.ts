import {
  afterNextRender,
  Component,
  ElementRef,
  inject,
  model,
  output,
  viewChild,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { NewReservationPersService } from '../../booking/bookings/new-reservation-pers.service';
import { PaymentMethodCode } from '../../booking/codes/booking-codes';
import { LoadingService } from '../../core/messages/loading.service';
import { PaymentFormComponent } from '../form/payment-form.component';
import { UtilityService } from './utility.service';

/** How to pay for what is changed or added to a stored booking. Whoever shows it takes the payment. */
@Component({
  selector: 'app-update-payment-data',
  imports: [PaymentFormComponent, TranslatePipe],
  template: `
    <h2 #heading tabindex="-1">{{ 'CHECKOUT.PAYMENT.TITLE' | translate }}</h2>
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
})
export class UpdatePaymentDataComponent {
  protected readonly updates = inject(UtilityService);

  readonly paymentMethod = model<PaymentMethodCode>();
  readonly continuePaying = output<PaymentMethodCode>();

  /** It pays for new bookings only. */
  protected readonly excluded = [PaymentMethodCode.googlePay];
  protected readonly isVeldrun = inject(NewReservationPersService).isVeldrun;

  private readonly heading = viewChild.required<ElementRef<HTMLElement>>('heading');

  constructor() {
    // It comes in place of what was tapped, often further down.
    afterNextRender(() => this.heading().nativeElement.focus());
    // What led here may have left its overlay.
    inject(LoadingService).closeLoading();
  }
}
