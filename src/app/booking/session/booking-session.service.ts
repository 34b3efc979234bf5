import { inject, Service } from '@angular/core';
import { type Observable, Subject, tap } from 'rxjs';
import { KeptPagesService } from '../../core/device/kept-pages.service';
import { StorageService } from '../../core/storage/storage.service';
import { ContactDataService } from '../bookings/contact-data.service';
import { NewReservationPersService } from '../bookings/new-reservation-pers.service';
import { ReservationService } from '../bookings/reservation.service';
import { ReservationPersService } from '../reservation/reservation-pers.service';
import { CloseTripResumePersService } from '../search/close-trip-resume-pers.service';
import { NextTripPersService } from '../search/next-trip-pers.service';

/** The moments at which several stores have to let go of a booking together. */
@Service()
export class BookingSessionService {
  private readonly searches = inject(NextTripPersService);
  private readonly editedSearch = inject(CloseTripResumePersService);
  private readonly reservations = inject(ReservationPersService);
  private readonly bookings = inject(NewReservationPersService);
  private readonly checkout = inject(ReservationService);
  private readonly payments = inject(ContactDataService);
  private readonly storage = inject(StorageService);
  private readonly pages = inject(KeptPagesService);

  private readonly replaced = new Subject<void>();
  /** What was asked for before this must not reach the stores any more. */
  readonly replaced$ = this.replaced.asObservable();

  /**
   * Runs as long as the app. Not only the sign-out button ends a member's visit: a server may refuse
   * them at any moment.
   */
  forgetOnSignOut(memberLeft$: Observable<unknown>): Observable<unknown> {
    return memberLeft$.pipe(tap(() => this.signOut()));
  }

  /** Another search or booking is about to take its place in the stores. */
  replace(): void {
    this.replaced.next();
  }

  /** Drops the search and the booking under way, changed or new, and their pages with them. */
  startNewSearch(): void {
    this.replace();
    this.clear();
    void this.pages.takeAway();
  }

  /**
   * Before the traveller changes their search. Only an edit lets them come back to the crossings found before: a
   * link may have led here from a purchase or a stored booking, whose place this search takes then.
   */
  changeSearch(): void {
    if (this.reservations.getModifyinbReservation().isModification) return this.startNewSearch();
    if (this.editedSearch.dataCloseActual) return;
    this.replace();
    if (!this.pages.below().some(({ url }) => url === '/accommodations')) return;
    this.reservations.setCleanTotals();
    void this.pages.takeAway();
  }

  /** The pages of a search are open from now on. */
  beginSearch(): void {
    this.startNewSearch();
    this.searches.updateNextTripPlanning({ isStarted: true });
  }

  /** Nothing of one booking reaches the next, whether that is new or stored. */
  clear(): void {
    this.searches.reset();
    this.editedSearch.setDataClosePersistence(false);
    this.reservations.clearData();
    this.bookings.setIsVeldrun(false);
    this.bookings.setFlowChangeReservation('');
    this.checkout.clearData();
    this.storage.setColaborateGNL(null);
  }

  private signOut(): void {
    this.startNewSearch();
    this.bookings.clearData();
    this.payments.setContactData({});
  }
}
