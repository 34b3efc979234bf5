import { afterRenderEffect, Component, computed, input, signal } from '@angular/core';
import type { TripOutline } from '../../booking/bookings/trip-outline';
import { NextTripCardComponent } from './next-trip-card.component';

/** As many as fit on a screen. */
const IN_SIGHT = 2;

/** A list of booked trips. A slow phone shows the first at once, and the others one after the other. */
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

  private readonly drawn = signal(IN_SIGHT);
  protected readonly shown = computed(() => this.trips().slice(0, this.drawn()));

  constructor() {
    afterRenderEffect(() => {
      const drawn = this.drawn();
      if (drawn >= this.trips().length) return;
      requestAnimationFrame(() => setTimeout(() => this.drawn.set(drawn + 1)));
    });
  }
}
