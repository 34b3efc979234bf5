import { NgTemplateOutlet } from '@angular/common';
import { Component, DestroyRef, inject, input, output, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import type { Subscription } from 'rxjs';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { ApiService } from '../../core/http/api.service';
import { textControl } from '../../core/utilities/form-utils';
import { DocumentValidators } from '../../core/validators/document-validators';
import { plainNumber } from '../../core/validators/spanish-documents';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../ui-kit/dialog/modal-base';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { FieldComponent } from '../../ui-kit/field/field.component';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { TidyTextDirective } from '../../ui-kit/tidy-text/tidy-text.directive';
import { CustomerRegistrationInvoiceComponent } from './customer-registration-invoice.component';
import { InvoiceRequestsService } from './invoice-requests.service';
import { ModalFinalStatusComponent } from './modal-final-status.component';

export interface InvoiceFormChange {
  readonly cifNif: string;
  readonly code: string;
  readonly invalidForm: boolean;
}

/**
 * Who an invoice is for. As a dialog it asks for the invoice of the booking in the store; in the
 * checkout it only tells what was typed, which goes with the booking.
 */
@Component({
  selector: 'corvenna-modal-invoice',
  imports: [
    DialogComponent,
    FieldComponent,
    IconComponent,
    NgTemplateOutlet,
    ReactiveFormsModule,
    TidyTextDirective,
    TranslatePipe,
  ],
  templateUrl: './modal-invoice.component.html',
  styleUrl: './modal-invoice.component.scss',
})
export class ModalInvoiceComponent extends ModalBase<object> {
  private readonly api = inject(ApiService);
  private readonly modals = inject(ModalService);
  private readonly reservations = inject(ReservationPersService);
  private readonly requests = inject(InvoiceRequestsService);

  readonly isModal = input(false);
  readonly formChange = output<InvoiceFormChange>();

  protected readonly form = new FormGroup({
    cifNif: textControl('', Validators.required, DocumentValidators.nifOrCifValidator),
    code: textControl('', Validators.required, Validators.minLength(3), Validators.maxLength(12)),
  });
  protected readonly plainNumber = plainNumber;
  protected readonly cifMessages = {
    required: 'MODAL_INVOICE.VALIDATORS.CIF_REQUIRED',
    documentError: 'MODAL_INVOICE.VALIDATORS.CIF_INCORRECT',
  };
  protected readonly isRefused = signal(false);
  private sending: Subscription | undefined;

  constructor() {
    super();
    this.form.valueChanges.pipe(takeUntilDestroyed()).subscribe(() => {
      this.formChange.emit({ ...this.form.getRawValue(), invalidForm: this.form.invalid });
    });
    inject(DestroyRef).onDestroy(() => this.sending?.unsubscribe());
  }

  protected onCloseModal(): void {
    this.close({});
  }

  protected onShowCustomerModal(): void {
    this.modals.show('white', {
      childComponent: CustomerRegistrationInvoiceComponent,
      cssClass: 'modal-100',
    });
  }

  /** Of several requests only the last one counts. */
  protected onSubmitInvoice(): void {
    const { cifNif: id, code } = this.form.getRawValue();
    const locator =
      this.reservations.reservationTripActual.ida.checkout.checkoutResponse.localizador;
    this.sending?.unsubscribe();
    this.sending = this.api.invoiceSubmit({ id, code, locator }).subscribe((answer) => {
      if (answer?.result !== 'OK') {
        this.isRefused.set(true);
        return;
      }
      this.requests.add(locator);
      this.modals.show('white', { childComponent: ModalFinalStatusComponent });
    });
  }
}
