import { Component, computed, type ElementRef, input, viewChild } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { switchMap } from 'rxjs';
import type { TripOutline } from '../../booking/bookings/trip-outline';
import { drawnInTurn } from '../../core/utilities/drawn-in-turn';
import { isOnScreen } from '../../core/utilities/on-screen';
import { NextTripCardComponent } from './next-trip-card.component';

/** As many as fit on a screen. */
const IN_SIGHT = 2;

/** A list of booked trips, which grows before its traveller gets to its end. */
@Component({
  selector: 'app-trip-cards',
  imports: [NextTripCardComponent],
  template: `
    @for (trip of shown(); track trip.locator) {
      <app-next-trip-card [trip]="trip" [isFromBookings]="true" />
    }
    <div #end class="end" aria-hidden="true"></div>
  `,
  styles: `
    :host {
      position: relative;
      display: grid;
      gap: 16px;
    }

    /* Seen while less than three screens of cards are left. */
    .end {
      position: absolute;
      inset: auto 0 0;
      block-size: 300vh;
      max-block-size: 100%;
      visibility: hidden;
      pointer-events: none;
    }
  `,
})
export class TripCardsComponent {
  readonly trips = input.required<readonly TripOutline[]>();

  private readonly end = viewChild.required<ElementRef<HTMLElement>>('end');
  private readonly isNearEnd = toSignal(
    toObservable(this.end).pipe(switchMap(({ nativeElement }) => isOnScreen(nativeElement))),
    { initialValue: false },
  );
  private readonly drawn = drawnInTurn(() => this.trips().length, IN_SIGHT, this.isNearEnd);
  protected readonly shown = computed(() => this.trips().slice(0, this.drawn()));
}
