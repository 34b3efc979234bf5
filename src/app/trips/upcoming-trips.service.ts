import { computed, inject, Service } from '@angular/core';
import { map, tap } from 'rxjs';
import type { TripOutline } from '../booking/bookings/trip-outline';
import { UserReservationsService } from '../booking/bookings/user-reservations.service';
import { byNextCrossing, isTripOver } from '../booking/rules/trip-progress';
import { isRefusal } from '../core/errors/refusal';
import { AuthService } from '../core/login/auth.service';
import { memberAnswer } from '../core/member/member-answer';
import { UserDataPersService } from '../core/member/user-data-pers.service';
import { DateUtils } from '../core/utilities/date-utils';
import { ListedTripsService } from './listed-trips.service';

/** The member's trips that aren't over. They stay in sight while they are asked for again. */
@Service()
export class UpcomingTripsService {
  private readonly bookings = inject(UserReservationsService);
  private readonly listed = inject(ListedTripsService);
  private readonly members = inject(UserDataPersService);
  private readonly auth = inject(AuthService);

  private readonly answer = memberAnswer(
    'the list of bookings',
    () =>
      // An open return is good for a year.
      this.bookings
        .getUserReservations({ fechaInicio: DateUtils.moveDay(DateUtils.today(), { years: -1 }) })
        .pipe(
          map((rows) => rows.map((row) => this.listed.outlineOf(row))),
          tap({
            next: (trips) => this.members.setHasBookings(ahead(trips).length > 0),
            error: (error: unknown) => {
              // The servers know the member no more.
              if (isRefusal(error)) this.auth.logout();
            },
          }),
        ),
    { isForBoarding: true },
  );

  /** The one that goes on first comes first. Null as long as nobody knows. */
  readonly trips = computed(() => {
    const trips = this.answer.value();
    return trips && ahead(trips);
  });
  readonly hasFailed = this.answer.hasFailed;

  refresh(): void {
    this.answer.refresh();
  }
}

const ahead = (trips: readonly TripOutline[]): readonly TripOutline[] =>
  trips.filter((trip) => !isTripOver(trip)).sort(byNextCrossing);
