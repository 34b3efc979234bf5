import { HttpErrorResponse } from '@angular/common/http';
import { Component, inject, input, type OnInit, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { DeviceService } from '../../core/device/device.service';
import { currentLanguage } from '../../core/language/current-language';
import { LoadingService } from '../../core/messages/loading.service';
import { nationalityOptions } from '../../core/reference/countries';
import { PhonePrefixList } from '../../core/reference/phone-prefixes';
import { textControl } from '../../core/utilities/form-utils';
import { DocumentValidators, revalidateWith } from '../../core/validators/document-validators';
import { emailPattern } from '../../core/validators/email-rules';
import { phoneControls } from '../../core/validators/phone-validators';
import { notBlank } from '../../core/validators/required';
import { plainNumber } from '../../core/validators/spanish-documents';
import { FieldComponent } from '../../ui-kit/field/field.component';
import { LongestDirective } from '../../ui-kit/field/longest.directive';
import { SelectComponent } from '../../ui-kit/field/select.component';
import { PhoneFieldsComponent } from '../../ui-kit/phone-fields/phone-fields.component';
import { TidyTextDirective } from '../../ui-kit/tidy-text/tidy-text.directive';
import { errorMessage, failureMessage, PaymentMessagesService } from '../payment-messages';
import {
  CustomerRegistrationService,
  type InvoiceCustomerRegistration,
} from './customer-registration.service';

/** The data of somebody who wants invoices. They register for a code, which comes by e-mail. */
@Component({
  selector: 'app-customer-data-invoice',
  imports: [
    FieldComponent,
    LongestDirective,
    PhoneFieldsComponent,
    ReactiveFormsModule,
    SelectComponent,
    TidyTextDirective,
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

  protected readonly plainNumber = plainNumber;
  protected readonly countries = nationalityOptions(currentLanguage(inject(TranslateService)));

  protected readonly form = new FormGroup({
    name: textControl('', notBlank),
    lastName: textControl('', notBlank),
    email: textControl('', Validators.required, emailPattern),
    ...phoneControls(PhonePrefixList[0]),
    nif: textControl('', Validators.required, DocumentValidators.nifValidator),
    cif: textControl('', Validators.required, DocumentValidators.cifValidator),
    country: textControl('', Validators.required),
    postalCode: textControl(
      '',
      Validators.required,
      Validators.pattern(/^\d+$/),
      // The shortest ones abroad have four digits.
      (control) => Validators.minLength(control.parent?.value.country === 'ES' ? 5 : 4)(control),
    ),
    population: textControl('', notBlank),
    address: textControl('', notBlank),
  });

  constructor() {
    const { postalCode, country } = this.form.controls;
    revalidateWith(postalCode, [country]).pipe(takeUntilDestroyed()).subscribe();
  }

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
      nombre: typed.name.trim(),
      apellidos: this.isCompany() ? '' : typed.lastName.trim(),
      cifnif: this.isCompany() ? typed.cif : typed.nif,
      email: typed.email,
      codigoPostal: Number(typed.postalCode),
      direccion: typed.address.trim(),
      pais: typed.country,
      poblacion: typed.population.trim(),
      prefijoTelefono: Number(typed.prefix),
      telefono: Number(typed.phone),
      sistema: this.device.deviceType,
    };
  }
}
