import { computed, inject, Service } from '@angular/core';
import { map, tap } from 'rxjs';
import { outlineOfRow } from '../booking/bookings/trip-outline';
import { UserReservationsService } from '../booking/bookings/user-reservations.service';
import { isRefusal } from '../core/errors/refusal';
import { AuthService } from '../core/login/auth.service';
import { memberAnswer } from '../core/member/member-answer';
import { UserDataPersService } from '../core/member/user-data-pers.service';
import { DateUtils } from '../core/utilities/date-utils';

/** The member's trips from today on. They stay in sight while they are asked for again. */
@Service()
export class UpcomingTripsService {
  private readonly bookings = inject(UserReservationsService);
  private readonly members = inject(UserDataPersService);
  private readonly auth = inject(AuthService);

  private readonly answer = memberAnswer('the list of bookings', () =>
    this.bookings.getUserReservations({ fechaInicio: DateUtils.today() }).pipe(
      tap({
        next: (rows) => this.members.setHasBookings(rows.length > 0),
        error: (error: unknown) => {
          // The servers know the member no more.
          if (isRefusal(error)) this.auth.logout();
        },
      }),
      map((rows) => [...rows].reverse()),
    ),
  );

  /** The next one comes first. Null as long as nobody knows. */
  readonly trips = computed(() => this.answer.value()?.map(outlineOfRow) ?? null);
  /** The first that is paid, if there is one. */
  readonly nextTrip = computed(() => this.trips()?.find(({ isUnpaid }) => !isUnpaid) ?? null);
  readonly hasFailed = this.answer.hasFailed;

  refresh(): void {
    this.answer.refresh();
  }
}
