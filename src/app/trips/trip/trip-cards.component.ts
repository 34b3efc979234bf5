import { Component, computed, input, viewChild } from '@angular/core';
import type { TripOutline } from '../../booking/bookings/trip-outline';
import { drawnInTurn } from '../../core/utilities/drawn-in-turn';
import { ListEndComponent } from '../../ui-kit/list-end/list-end.component';
import { NextTripCardComponent } from './next-trip-card.component';

/** As many as fit on a screen. */
const IN_SIGHT = 2;

/** A list of booked trips, which grows before its traveller gets to its end. */
@Component({
  selector: 'app-trip-cards',
  imports: [ListEndComponent, NextTripCardComponent],
  template: `
    @for (trip of shown(); track trip.locator) {
      <app-next-trip-card [trip]="trip" [isFromBookings]="true" />
    }
    <app-list-end />
  `,
  styles: `
    :host {
      position: relative;
      display: grid;
      gap: 16px;
    }
  `,
})
export class TripCardsComponent {
  readonly trips = input.required<readonly TripOutline[]>();

  private readonly end = viewChild.required(ListEndComponent);
  private readonly drawn = drawnInTurn(
    () => this.trips().length,
    IN_SIGHT,
    () => this.end().isNear(),
  );
  protected readonly shown = computed(() => this.trips().slice(0, this.drawn()));
}
