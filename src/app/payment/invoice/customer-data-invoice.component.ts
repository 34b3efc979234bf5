import { HttpErrorResponse } from '@angular/common/http';
import { Component, inject, input, type OnInit, output } from '@angular/core';
import { FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { DeviceService } from '../../core/device/device.service';
import { currentLanguage } from '../../core/language/current-language';
import { LoadingService } from '../../core/messages/loading.service';
import { nationalityOptions } from '../../core/reference/countries';
import { PhonePrefixList } from '../../core/reference/phone-prefixes';
import { DocumentValidators } from '../../core/validators/document-validators';
import { emailPattern } from '../../core/validators/email-rules';
import { phoneControls } from '../../core/validators/phone-validators';
import { FieldComponent } from '../../ui-kit/field/field.component';
import { SelectComponent } from '../../ui-kit/field/select.component';
import { PhoneFieldsComponent } from '../../ui-kit/phone-fields/phone-fields.component';
import { errorMessage, failureMessage, PaymentMessagesService } from '../payment-messages';
import {
  CustomerRegistrationService,
  type InvoiceCustomerRegistration,
} from './customer-registration.service';
import { requiredText } from './required-text';

/** The data of somebody who wants invoices. They register for a code, which comes by e-mail. */
@Component({
  selector: 'app-customer-data-invoice',
  imports: [
    FieldComponent,
    PhoneFieldsComponent,
    ReactiveFormsModule,
    SelectComponent,
    TranslatePipe,
  ],
  templateUrl: './customer-data-invoice.component.html',
  styleUrl: './customer-data-invoice.component.scss',
})
export class CustomerDataInvoiceComponent implements OnInit {
  private readonly registration = inject(CustomerRegistrationService);
  private readonly device = inject(DeviceService);
  private readonly loading = inject(LoadingService);
  private readonly messages = inject(PaymentMessagesService);

  readonly isCompany = input.required<boolean>();
  /** The address to which the code is sent; nothing when the registration has failed. */
  readonly resultEventEmit = output<string | null>();

  protected readonly countries = nationalityOptions(currentLanguage(inject(TranslateService)));

  protected readonly form = new FormGroup({
    name: requiredText(3, 30),
    lastName: requiredText(3, 30),
    email: requiredText(3, 30, emailPattern),
    ...phoneControls(PhonePrefixList[0]),
    nif: requiredText(3, 9, DocumentValidators.nifValidator),
    cif: requiredText(3, 9, DocumentValidators.cifValidator),
    country: requiredText(1, 3),
    postalCode: requiredText(5, 6, Validators.pattern(/^\d+$/)),
    population: requiredText(3, 30),
    address: requiredText(3, 30),
  });

  ngOnInit(): void {
    const { lastName, nif, cif } = this.form.controls;
    for (const unasked of this.isCompany() ? [lastName, nif] : [cif]) unasked.disable();
  }

  protected onSubmit(): void {
    this.loading.during(this.registration.customerRegistration(this.customer())).subscribe({
      next: () => this.resultEventEmit.emit(this.form.getRawValue().email),
      error: (error: unknown) => {
        const isOutOfOrder = error instanceof HttpErrorResponse && error.status === 500;
        this.messages.tell(isOutOfOrder ? errorMessage(undefined) : failureMessage(error));
        this.resultEventEmit.emit(null);
      },
    });
  }

  private customer(): InvoiceCustomerRegistration {
    const typed = this.form.getRawValue();
    return {
      nombre: typed.name,
      apellidos: this.isCompany() ? '' : typed.lastName,
      cifnif: this.isCompany() ? typed.cif : typed.nif,
      email: typed.email,
      codigoPostal: Number(typed.postalCode),
      direccion: typed.address,
      pais: typed.country,
      poblacion: typed.population,
      prefijoTelefono: Number(typed.prefix),
      telefono: Number(typed.phone),
      sistema: this.device.deviceType,
    };
  }
}
