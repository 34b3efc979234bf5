import { Component, computed, inject, input, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { PaymentMethodCode } from '../../booking/codes/booking-codes';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { isPartnerTrip } from '../../booking/rules/routes';
import { PaymentFormComponent } from '../../payment/form/payment-form.component';
import {
  type InvoiceFormChange,
  ModalInvoiceComponent,
} from '../../payment/invoice/modal-invoice.component';
import { StepCardComponent } from '../../ui-kit/step-card/step-card.component';
import { FuelContributionComponent } from './fuel-contribution.component';
import { PaymentDataService } from './payment-data.service';

const noInvoice = { cifNif: '', code: '' };

/** The last section of a booking: how it is paid, and what the traveller agrees to. */
@Component({
  selector: 'corvenna-payment-data',
  imports: [
    FuelContributionComponent,
    ModalInvoiceComponent,
    PaymentFormComponent,
    StepCardComponent,
    TranslatePipe,
  ],
  template: `
    <app-step-card [number]="numberOption()" [heading]="'CHECKOUT.PAYMENT.TITLE' | translate">
      <corvenna-payment-form
        [(method)]="method"
        [(isAccepted)]="acceptedConditions"
        [isVeldrun]="isVeldrun"
        [isBlocked]="isInvoiceMissing() || purchases.isBusy()"
        [error]="error() | translate"
        (continuePaying)="onContinue($event)"
      >
        @if (!isChange) {
          <app-fuel-contribution />
        }
        @if (!isVeldrun) {
          <label class="option">
            <input
              type="checkbox"
              id="isInvoice"
              [checked]="isInvoice()"
              (change)="askForInvoice(!isInvoice())"
            />
            {{ 'CHECKOUT.PAYMENT.TEXT.TEXT_1' | translate }}
          </label>
          @if (isInvoice()) {
            <corvenna-modal-invoice (formChange)="onInvoiceFormChange($event)" />
          }
        }
      </corvenna-payment-form>
    </app-step-card>
  `,
})
export class PaymentDataComponent {
  private readonly reservations = inject(ReservationPersService);
  protected readonly purchases = inject(PaymentDataService);

  /** The sections that come before this one. */
  readonly isPets = input.required<boolean>();
  readonly isVehicles = input.required<boolean>();

  protected readonly numberOption = computed(
    () => 2 + Number(this.isPets()) + Number(this.isVehicles()),
  );
  protected readonly isVeldrun = this.isOnPartnerTrip();
  /** A stored booking keeps what it gives for cleaner fuel. */
  protected readonly isChange = this.reservations.getModifyinbReservation().isModification;

  protected readonly method = signal<PaymentMethodCode | undefined>(undefined);
  protected readonly acceptedConditions = signal(false);
  protected readonly isInvoice = signal(false);
  protected readonly isInvoiceMissing = signal(false);
  protected readonly error = signal('');

  constructor() {
    // It starts with nothing ticked, also when travellers come back to it.
    this.reservations.updateInvoice(noInvoice);
  }

  protected askForInvoice(isWanted: boolean): void {
    this.isInvoice.set(isWanted);
    this.isInvoiceMissing.set(isWanted);
    this.reservations.updateInvoice(noInvoice);
  }

  protected onInvoiceFormChange({ cifNif, code, invalidForm }: InvoiceFormChange): void {
    this.reservations.updateInvoice({ cifNif, code });
    this.isInvoiceMissing.set(invalidForm);
  }

  protected async onContinue(method: PaymentMethodCode): Promise<void> {
    this.error.set('');
    const { error = '', isRefused } = await this.purchases.buy(method);
    this.error.set(error);
    if (isRefused) this.acceptedConditions.set(false);
  }

  private isOnPartnerTrip(): boolean {
    const { originPort, destinationPort } = this.reservations.reservationTripActual.ida;
    return isPartnerTrip(originPort, destinationPort);
  }
}
