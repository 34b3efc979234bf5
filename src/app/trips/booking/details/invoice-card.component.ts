import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ModalInvoiceComponent } from '../../../payment/invoice/modal-invoice.component';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { IconComponent } from '../../../ui-kit/icon/icon.component';

/** Asks for the invoice of the booking that is open. */
@Component({
  selector: 'app-invoice-card',
  imports: [IconComponent, TranslatePipe],
  template: `
    <h2><corvenna-icon name="corvenna-human" /> {{ texts + 'TEXT_1' | translate }}</h2>
    <p class="quiet">{{ texts + 'TEXT_2' | translate }}</p>
    <button type="button" class="button second" (click)="showModal()">
      {{ texts + 'TEXT_3' | translate }}
    </button>
  `,
  styles: `
    :host {
      display: grid;
      gap: 12px;
      padding: 16px;
    }

    h2 {
      display: flex;
      align-items: center;
      gap: 10px;
      font-size: 1.2rem;
    }

    corvenna-icon {
      color: var(--sea);
    }
  `,
  host: { class: 'card' },
})
export class InvoiceCardComponent {
  private readonly modals = inject(ModalService);

  protected readonly texts = 'INVOICE_CARD.TEXTS.';

  protected showModal(): void {
    this.modals.show('white', {
      childComponent: ModalInvoiceComponent,
      parameters: { isModal: true },
    });
  }
}
