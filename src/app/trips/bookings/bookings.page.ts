/*
 * Brings together a signed-in member's upcoming trips and the trips kept in the store of attached
 * bookings. Entering the page and coming back after a pause both run askAnew, which raises the
 * visit counter and refreshes the two sources. The results come back as signals, from which the
 * list of attached trips is derived, without those that the member's own list already shows.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { NewReservationPersService } from '../../booking/bookings/new-reservation-pers.service';
import { outlineOf } from '../../booking/bookings/trip-outline';
import { BookingSessionService } from '../../booking/session/booking-session.service';
import { afterPause } from '../../core/device/pause.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { ClubGuestComponent } from '../../ui-kit/club-login/club-guest.component';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { HeaderButton } from '../../ui-kit/header/header-options';
import { PlaceholderComponent } from '../../ui-kit/placeholder/placeholder.component';
import { TabStripComponent } from '../../ui-kit/tab-strip/tab-strip.component';
import { LoadFailureComponent } from '../../ui-kit/warning/load-failure.component';
import { AttachedBookingsService } from '../attach/attached-bookings.service';
import { KeptTripsComponent } from '../trip/kept-trips.component';
import { TripCardsComponent } from '../trip/trip-cards.component';
import { UpcomingTripsService } from '../upcoming-trips.service';
import { NoBookingsComponent } from './no-bookings.component';
import { PastTripsComponent } from './past-trips.component';

/** The tab "Booking": the member's trips, and those that anybody has added by locator. */
@Component({
  selector: 'app-bookings',
  imports: [
    ClubGuestComponent,
    HeaderComponent,
    IonContent,
    KeptTripsComponent,
    LoadFailureComponent,
    NoBookingsComponent,
    PastTripsComponent,
    PlaceholderComponent,
    TabStripComponent,
    TranslatePipe,
    TripCardsComponent,
  ],
  templateUrl: './bookings.page.html',
})
export class BookingsPage implements ViewWillEnter {
  private readonly navigation = inject(NavController);
  private readonly session = inject(BookingSessionService);
  private readonly store = inject(NewReservationPersService);
  protected readonly attachedBookings = inject(AttachedBookingsService);
  protected readonly upcoming = inject(UpcomingTripsService);

  protected readonly isLoggedIn = inject(UserDataPersService).isSignedIn;

  protected readonly tabs = [
    { id: 'active', text: 'BOOKINGS.TABS.ACTIVE_BOOKINGS' },
    { id: 'previous', text: 'BOOKINGS.TABS.LAST_BOOKINGS' },
  ];
  /**
   * Holds the id of one of the tabs above.
   */
  protected readonly tab = signal('active');

  protected readonly visits = signal(0);
  /**
   * With requireSync the store has to emit as soon as it is subscribed to, or toSignal throws. In
   * return the value is never undefined.
   */
  private readonly attached = toSignal(this.store.dataReservationPers$, { requireSync: true });
  private readonly attachedTrips = computed(() => {
    // The cards ask anew for each trip that they are given: at every visit.
    this.visits();
    // map builds a new array each time, so readers of this signal are notified after a visit even
    // if the store still holds the same bookings.
    return this.attached().map(outlineOf);
  });
  /** Who added a trip as a guest and has signed in since finds it among their own. */
  protected readonly importedTrips = computed(() => {
    // Until the upcoming trips are known nothing counts as own, and all attached trips are shown.
    // Once they arrive duplicates drop out: of A and B attached, with B among the member's own,
    // only A stays.
    const own = this.upcoming.trips()?.map(({ locator }) => locator) ?? [];
    return this.attachedTrips().filter(({ locator }) => !own.includes(locator));
  });

  constructor() {
    afterPause().subscribe(() => this.askAnew());
  }

  /**
   * Ionic keeps a page alive beneath others, so the constructor doesn't run again on the way back,
   * but this does.
   */
  ionViewWillEnter(): void {
    this.askAnew();
  }

  private askAnew(): void {
    this.visits.update((count) => count + 1);
    this.upcoming.refresh();
    this.readAttached();
  }

  /**
   * Apart from askAnew, so that the attached bookings can be read again without a new visit being
   * counted.
   */
  protected readAttached(): void {
    void this.attachedBookings.refresh();
  }

  protected onButton(button: HeaderButton): void {
    // The phone's back key reports "close".
    if (button === HeaderButton.plus) void this.navigation.navigateForward('/new-reservation');
  }

  protected goToSearch(): void {
    // Has to come before the navigation, so that the search is begun by the time the next page
    // opens.
    this.session.beginSearch();
    void this.navigation.navigateForward('/trip-resume');
  }
}
