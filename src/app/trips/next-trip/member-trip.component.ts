import { Component, effect, inject, input, output, untracked } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { defaultIfEmpty, type Observable, of, switchMap } from 'rxjs';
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

  /** The list tells no arrivals. Of a ship that has left, only the booking knows whether it is there. */
  private firstOf(trips: readonly TripOutline[]): Observable<readonly TripOutline[]> {
    const [first, ...others] = trips;
    const next = first && nextCrossing(first);
    if (!next || !hasLeft(next) || this.isRead(first)) return of(trips.slice(0, 1));
    return this.bookings.getConsultReservation(first.locator).pipe(
      optional('the arrival of a trip'),
      // On the island, without a network, the phone may know from before.
      defaultIfEmpty(this.bookings.lastSeen(first.locator)),
      switchMap((booking) => {
        if (!booking) return of([first]);
        const known = [outlineOf(booking), ...others].filter((trip) => !isTripOver(trip));
        return this.firstOf(known.sort(byNextCrossing));
      }),
    );
  }
}
