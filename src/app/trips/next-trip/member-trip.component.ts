import { Component, effect, inject, input, output, untracked } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { defaultIfEmpty, forkJoin, map, type Observable, of, switchMap } from 'rxjs';
import { ConsultReservationService } from '../../booking/bookings/consult-reservation.service';
import { outlineOf, type TripOutline } from '../../booking/bookings/trip-outline';
import {
  byNextCrossing,
  hasLeft,
  isTripOver,
  nextCrossing,
} from '../../booking/rules/trip-progress';
import { optional } from '../../core/utilities/streams';
import { NextTripCardComponent } from '../trip/next-trip-card.component';
import { UpcomingTripsService } from '../upcoming-trips.service';

/** The member's next trip, if there is one. */
@Component({
  selector: 'app-member-trip',
  imports: [NextTripCardComponent, TranslatePipe],
  template: `
    @for (trip of trips(); track trip.locator) {
      <h2>{{ 'NEXT_TRIP_PAGE.TEXTS.TEXT_3' | translate }}</h2>
      <app-next-trip-card [trip]="trip" [isJustRead]="isRead(trip)" />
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
  private readonly bookings = inject(ConsultReservationService);
  private readonly upcoming = inject(UpcomingTripsService);

  /** Each visit of the page has the trip asked for anew. */
  readonly visits = input.required<number>();
  /** Null where the company can't tell. */
  readonly found = output<boolean | null>();

  /** The next one alone; undefined as long as nobody knows. */
  protected readonly trips = toSignal(
    toObservable(this.upcoming.trips).pipe(
      switchMap((trips) =>
        trips ? this.firstOf(trips.filter(({ isUnpaid }) => !isUnpaid)) : of(undefined),
      ),
    ),
  );

  constructor() {
    effect(() => {
      this.visits();
      untracked(() => this.upcoming.refresh());
    });
    effect(() => {
      const trips = this.trips();
      if (trips) this.found.emit(trips.length > 0);
      else if (this.upcoming.hasFailed()) this.found.emit(null);
    });
  }

  protected readonly isRead = ({ party }: TripOutline) => party !== undefined;

  private firstOf(trips: readonly TripOutline[]): Observable<readonly TripOutline[]> {
    if (!trips.length) return of([]);
    return forkJoin(trips.map((trip) => this.withArrivals(trip))).pipe(
      map((known) =>
        known
          .filter((trip) => !isTripOver(trip))
          .sort(byNextCrossing)
          .slice(0, 1),
      ),
    );
  }

  /** The list tells no arrivals. Of a ship that has left, only the booking knows whether it is there. */
  private withArrivals(trip: TripOutline): Observable<TripOutline> {
    const next = nextCrossing(trip);
    if (!next || !hasLeft(next)) return of(trip);
    return this.bookings.getConsultReservation(trip.locator).pipe(
      optional('the arrival of a trip'),
      // On the island, without a network, the phone may know from before.
      defaultIfEmpty(this.bookings.lastSeen(trip.locator)),
      map((booking) => (booking ? outlineOf(booking) : trip)),
    );
  }
}
