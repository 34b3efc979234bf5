import { HttpErrorResponse } from '@angular/common/http';
import { computed, inject, Service, signal } from '@angular/core';
import { first, type Subscription, switchMap } from 'rxjs';
import { outlineOfRow } from '../booking/bookings/trip-outline';
import type { UserReservation } from '../booking/bookings/user-reservation';
import { UserReservationsService } from '../booking/bookings/user-reservations.service';
import { BookingStatus } from '../booking/codes/booking-codes';
import { loggable } from '../core/errors/loggable';
import { AuthService } from '../core/login/auth.service';
import { UserDataPersService } from '../core/member/user-data-pers.service';
import { DateUtils } from '../core/utilities/date-utils';

/** The member's trips from today on. They stay in sight while they are asked for again. */
@Service()
export class UpcomingTripsService {
  private readonly bookings = inject(UserReservationsService);
  private readonly members = inject(UserDataPersService);
  private readonly auth = inject(AuthService);

  private readonly rows = signal<readonly UserReservation[] | null>(null);
  private request: Subscription | undefined;

  /** The next one comes first. Null as long as nobody knows. */
  readonly trips = computed(() => this.rows()?.map(outlineOfRow) ?? null);
  /** The first that is paid, if there is one. */
  readonly nextTrip = computed(() => {
    const next = this.rows()?.find(
      ({ estadoReserva }) => estadoReserva !== BookingStatus.pendiente,
    );
    return next ? outlineOfRow(next) : null;
  });
  readonly hasFailed = signal(false);

  constructor() {
    this.members.memberLeft$.subscribe(() => this.rows.set(null));
  }

  /**
   * Only the answer that was asked for last counts. When the app starts a page may come before its
   * member does.
   */
  refresh(): void {
    this.request?.unsubscribe();
    this.hasFailed.set(false);
    const member$ = this.members.userData$.pipe(first(({ customerId }) => customerId !== ''));
    const rows$ = member$.pipe(
      switchMap(() => this.bookings.getUserReservations({ fechaInicio: DateUtils.today() })),
    );
    this.request = rows$.subscribe({
      next: (rows) => {
        this.members.setHasBookings(rows.length > 0);
        this.rows.set([...rows].reverse());
      },
      error: (error: unknown) => {
        console.warn('Without the list of bookings:', loggable(error));
        this.hasFailed.set(true);
        if (isRefusal(error)) this.auth.logout();
      },
    });
  }
}

/**
 * The servers know the member no more. Without a network, or in trouble themselves, they say nothing
 * of it; a token that they refuse has ended the session already.
 */
const isRefusal = (error: unknown) =>
  error instanceof HttpErrorResponse &&
  error.status >= 400 &&
  error.status < 500 &&
  error.status !== 401;
