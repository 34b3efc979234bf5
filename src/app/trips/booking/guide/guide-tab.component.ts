/*
 * Shows the travel plan of the outward leg, that of the return leg if there is one, and the common
 * questions below. Both plans get the same booking and differ only in the leg they are asked for.
 */
import { Component, computed, input } from '@angular/core';
import type { ConsultReservation } from '../../../booking/bookings/consult-reservation';
import { TripType } from '../../../booking/codes/trip-codes';
import { QuestionsComponent } from '../../../booking-view/help/questions.component';
import { TravelPlanComponent } from './travel-plan.component';

/** What a traveller does from port to port. An open return has no plan yet. */
@Component({
  selector: 'app-guide-tab',
  imports: [QuestionsComponent, TravelPlanComponent],
  template: `
    <app-travel-plan type="ida" [booking]="booking()" />
    @if (isGoingReturnGuide()) {
      <app-travel-plan type="vuelta" [booking]="booking()" />
    }
    <app-questions />
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: 16px;
    }
  `,
})
export class GuideTabComponent {
  readonly booking = input.required<ConsultReservation>();

  /**
   * Each trip type other than idaVuelta leaves the outward plan alone on the page.
   */
  protected readonly isGoingReturnGuide = computed(
    () => this.booking().reserva.tipoViaje === TripType.idaVuelta,
  );
}
