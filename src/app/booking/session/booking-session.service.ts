import { inject, Service } from '@angular/core';
import { filter, map, type Observable, pairwise, tap } from 'rxjs';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { ContactDataService } from '../bookings/contact-data.service';
import { NewReservationPersService } from '../bookings/new-reservation-pers.service';
import { ReservationService } from '../bookings/reservation.service';
import type { ModificationState } from '../reservation/modification-state';
import type { Reservation } from '../reservation/reservation';
import { ReservationPersService } from '../reservation/reservation-pers.service';
import { CloseTripResumePersService } from '../search/close-trip-resume-pers.service';
import { NextTripPersService, type TripSearch } from '../search/next-trip-pers.service';

interface BookedTrip {
  readonly reservation: Reservation;
  readonly modification: ModificationState;
  readonly search: TripSearch;
}

/** The moments at which several stores have to let go of a booking together. */
@Service()
export class BookingSessionService {
  private readonly searches = inject(NextTripPersService);
  private readonly editedSearch = inject(CloseTripResumePersService);
  private readonly reservations = inject(ReservationPersService);
  private readonly bookings = inject(NewReservationPersService);
  private readonly checkout = inject(ReservationService);
  private readonly payments = inject(ContactDataService);
  private readonly members = inject(UserDataPersService);

  private booked: BookedTrip | undefined;

  /**
   * Runs as long as the app. Not only the sign-out button ends a member's visit: a server may refuse
   * them at any moment.
   */
  forgetOnSignOut(): Observable<unknown> {
    return this.members.userData$.pipe(
      map(({ customerId }) => customerId),
      pairwise(),
      filter(([before, now]) => before !== '' && before !== now),
      tap(() => this.signOut()),
    );
  }

  /** Drops the search and the booking under way, changed or new. */
  startNewSearch(): void {
    this.booked = undefined;
    this.searches.reset();
    this.editedSearch.setDataClosePersistence(false);
    this.reservations.clearData();
    this.bookings.setIsVeldrun(false);
    this.bookings.setFlowChangeReservation('');
    this.checkout.clearData();
  }

  /** To be called once the stores hold a stored booking: a change can then be given up. */
  keepBooked(): void {
    this.forgetChange();
    // The mark of an insured booking is no amount: only now that the change is known it isn't added.
    this.reservations.calcReservationTotal();
    this.booked = {
      reservation: this.reservations.reservationTripActual,
      modification: this.reservations.getModifyinbReservation(),
      search: this.searches.searchActual,
    };
  }

  /** Every save sends what the stores hold: a change left unfinished must not travel with the next. */
  leaveChange(): void {
    this.forgetChange();
    if (!this.booked) return;
    const { reservation, modification, search } = this.booked;
    this.searches.setSearch(search);
    this.reservations.setBookedReservation(reservation, modification);
  }

  private signOut(): void {
    this.startNewSearch();
    this.bookings.clearData();
    this.payments.setContactData({});
  }

  private forgetChange(): void {
    this.searches.setOptionSelectedToChange(null);
    this.bookings.setFlowChangeReservation('');
    this.reservations.setAddingReturnTrip(false);
    this.reservations.setNotRestInitialPrice(false);
    this.reservations.setAssuranceStatus(false, false);
  }
}
