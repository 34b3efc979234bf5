import { Component, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { InvoiceCustomerKind } from '../../booking/codes/booking-codes';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../ui-kit/dialog/modal-base';
import { CustomerDataInvoiceComponent } from './customer-data-invoice.component';
import { CustomerRegistrationSuccessComponent } from './customer-registration-success.component';

/** Somebody who wants invoices and has no code yet registers for one. */
@Component({
  selector: 'app-customer-registration-invoice',
  imports: [
    CustomerDataInvoiceComponent,
    CustomerRegistrationSuccessComponent,
    DialogComponent,
    TranslatePipe,
  ],
  template: `
    <corvenna-dialog [heading]="'HEADER.TITLES.INVOICE_CUSTOMER' | translate" (closed)="close({})">
      @if (email(); as email) {
        <app-customer-registration-success [email]="email" (okEventEmitter)="close({})" />
      } @else {
        <p class="quiet">{{ 'MODAL_INVOICE.TEXTS.TEXT_5' | translate }}</p>
        <div class="button-pair" role="tablist">
          @for (tab of tabs; track tab.kind) {
            <button
              type="button"
              role="tab"
              class="button second small"
              [attr.aria-selected]="tab.kind === typeCustomer()"
              (click)="typeCustomer.set(tab.kind)"
            >
              {{ tab.text | translate }}
            </button>
          }
        </div>
        <!-- What was typed for one kind is of no use for the other. -->
        @for (tab of tabs; track tab.kind) {
          @if (tab.kind === typeCustomer()) {
            <app-customer-data-invoice
              [isCompany]="tab.kind === 'company'"
              (resultEventEmit)="email.set($event)"
            />
          }
        }
      }
    </corvenna-dialog>
  `,
  styles: `
    [aria-selected='true'] {
      border-color: var(--sea);
      background: var(--sea-50);
      color: var(--sea-700);
    }
  `,
})
export class CustomerRegistrationInvoiceComponent extends ModalBase<object> {
  protected readonly tabs = [
    { kind: InvoiceCustomerKind.autonomous, text: 'MODAL_INVOICE.TABS.TAB_1' },
    { kind: InvoiceCustomerKind.company, text: 'MODAL_INVOICE.TABS.TAB_2' },
  ];
  protected readonly typeCustomer = signal<InvoiceCustomerKind>(InvoiceCustomerKind.autonomous);
  /** Of who has registered. */
  protected readonly email = signal<string | null>(null);
}
