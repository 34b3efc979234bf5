/*
 * Stacks the parts of a stored booking that tell what was bought: routes, services, contact data
 * and the invoice card. The booking comes in once and is handed on to the children, except to the
 * invoice card, which takes no inputs. Two computed flags decide what is left out: a group booking
 * shows neither services nor contact data, yet it can still have the invoice card.
 */
import { Component, computed, input } from '@angular/core';
import type { ConsultReservation } from '../../../booking/bookings/consult-reservation';
import type { CheckinStatus } from '../../../booking/check-in/check-in';
import {
  isAgencyBooking,
  isGroupBooking,
  isPartnerBooking,
} from '../../../booking/rules/booking-kinds';
import { ContactDataComponent } from '../../../booking-view/contact-data/contact-data.component';
import { ServicesResumeComponent } from '../../../booking-view/services-resume/services-resume.component';
import { TravelRoutesComponent } from '../../../booking-view/travel-routes/travel-routes.component';
import { InvoiceCardComponent } from './invoice-card.component';

/** What was booked, and the invoice for it. */
@Component({
  selector: 'corvenna-details-tab',
  imports: [
    ContactDataComponent,
    InvoiceCardComponent,
    ServicesResumeComponent,
    TravelRoutesComponent,
  ],
  template: `
    <app-travel-routes [booking]="reservationData()" />
    @if (!isGroup()) {
      <app-services-resume [booking]="reservationData()" [checkin]="checkinRes()" />
      <corvenna-contact-data [booking]="reservationData()" />
    }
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
  /**
   * Optional, so it is undefined until the parent has a status, and the services are shown with
   * that undefined in the meantime.
   */
  readonly checkinRes = input<CheckinStatus>();

  /** Whoever organises the group has the rest. */
  protected readonly isGroup = computed(() => isGroupBooking(this.reservationData()));
  /** Agencies and the partner operator write their own. */
  protected readonly hasInvoice = computed(
    () => !isAgencyBooking(this.reservationData()) && !isPartnerBooking(this.reservationData()),
  );
}
