import { Component, computed, input } from '@angular/core';
import type { TripOutline } from '../../booking/bookings/trip-outline';
import { drawnInTurn } from '../../core/utilities/drawn-in-turn';
import { NextTripCardComponent } from './next-trip-card.component';

/** As many as fit on a screen. */
const IN_SIGHT = 2;

/** A list of booked trips. */
@Component({
  selector: 'app-trip-cards',
  imports: [NextTripCardComponent],
  template: `
    @for (trip of shown(); track trip.locator) {
      <app-next-trip-card [trip]="trip" [isFromBookings]="true" />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 16px;
    }
  `,
})
export class TripCardsComponent {
  readonly trips = input.required<readonly TripOutline[]>();

  private readonly drawn = drawnInTurn(() => this.trips().length, IN_SIGHT);
  protected readonly shown = computed(() => this.trips().slice(0, this.drawn()));
}
