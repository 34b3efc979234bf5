import { Component, computed, effect, inject, input, output, untracked } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { KeptTripsComponent } from '../trip/kept-trips.component';
import { NextTripCardComponent } from '../trip/next-trip-card.component';
import { UpcomingTripsService } from '../upcoming-trips.service';

/** The member's next trip, if there is one. */
@Component({
  selector: 'app-member-trip',
  imports: [KeptTripsComponent, NextTripCardComponent, TranslatePipe],
  template: `
    @for (trip of trips(); track trip.locator) {
      <h2>{{ 'NEXT_TRIP_PAGE.TEXTS.TEXT_3' | translate }}</h2>
      <app-next-trip-card [trip]="trip" />
    } @empty {
      @if (upcoming.hasFailed()) {
        <app-kept-trips [visits]="visits()" />
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 12px;

      &:empty {
        display: none;
      }
    }
  `,
})
export class MemberTripComponent {
  protected readonly upcoming = inject(UpcomingTripsService);

  /** Each visit of the page has the trip asked for anew. */
  readonly visits = input.required<number>();
  readonly found = output<boolean>();

  protected readonly trips = computed(() => {
    const trip = this.upcoming.nextTrip();
    return trip ? [trip] : [];
  });

  constructor() {
    effect(() => {
      this.visits();
      untracked(() => this.upcoming.refresh());
    });
    effect(() => {
      if (this.upcoming.trips()) this.found.emit(this.trips().length > 0);
      else if (this.upcoming.hasFailed()) this.found.emit(false);
    });
  }
}
