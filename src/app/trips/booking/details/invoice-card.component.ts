/*
 * Offers a button that opens the invoice form for the booking held in ReservationPersService.
 * Nothing is passed in from the page, so that service has to hold the right booking before this
 * card is shown.
 */
import { Component, computed, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { InvoiceRequestsService } from '../../../payment/invoice/invoice-requests.service';
import { ModalInvoiceComponent } from '../../../payment/invoice/modal-invoice.component';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { IconComponent } from '../../../ui-kit/icon/icon.component';

/** Asks for the invoice of the booking that is open. */
@Component({
  selector: 'app-invoice-card',
  imports: [IconComponent, TranslatePipe],
  template: `
    <h2><corvenna-icon name="corvenna-human" /> {{ texts + 'TEXT_1' | translate }}</h2>
    @if (!isRequested()) {
      <p class="quiet">{{ texts + 'TEXT_2' | translate }}</p>
    }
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
  private readonly reservations = inject(ReservationPersService);
  private readonly requests = inject(InvoiceRequestsService);

  protected readonly texts = 'INVOICE_CARD.TEXTS.';

  /**
   * Looked up by locator, so a request for one booking doesn't count for another. It hides the
   * explanation only: the button stays, and the form can be opened again after a request.
   */
  protected readonly isRequested = computed(() =>
    this.requests.isRequested(this.reservations.getModifyinbReservation().locator),
  );

  protected showModal(): void {
    // The form is told that it runs in a dialog, but not for which booking.
    this.modals.show('white', {
      childComponent: ModalInvoiceComponent,
      parameters: { isModal: true },
    });
  }
}
