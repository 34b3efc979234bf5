import { Component, computed, input } from '@angular/core';
import type { ConsultReservation } from '../../../booking/bookings/consult-reservation';
import { isAgencyBooking, isPartnerBooking } from '../../../booking/rules/booking-kinds';
import { TravelRoutesComponent } from '../../../booking-view/travel-routes/travel-routes.component';
import { InvoiceCardComponent } from './invoice-card.component';

/** What was booked, and the invoice for it. */
@Component({
  selector: 'corvenna-details-tab',
  imports: [InvoiceCardComponent, TravelRoutesComponent],
  template: `
    <app-travel-routes [booking]="reservationData()" />
    @if (hasInvoice()) {
      <app-invoice-card />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 16px;
    }
  `,
})
export class DetailsTabComponent {
  readonly reservationData = input.required<ConsultReservation>();

  /** Agencies and the partner operator write their own. */
  protected readonly hasInvoice = computed(
    () => !isAgencyBooking(this.reservationData()) && !isPartnerBooking(this.reservationData()),
  );
}
