import { computed, inject, Service } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { AnalyticsService } from '../../../booking/analytics/analytics.service';
import { EngagementService } from '../../../booking/analytics/engagement.service';
import { FunnelEvent } from '../../../booking/analytics/funnel-event';
import { searchTags } from '../../../booking/analytics/search-tags';
import { TripType } from '../../../booking/codes/trip-codes';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { CloseTripResumePersService } from '../../../booking/search/close-trip-resume-pers.service';
import { NewBookingSearchService } from '../../../booking/search/new-booking-search.service';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { UserDataPersService } from '../../../core/member/user-data-pers.service';
import { PushNotificationService } from '../../../core/outside/push-notification.service';

/** Starts a search. */
@Service()
export class TripResumeService {
  private readonly searches = inject(NextTripPersService);
  private readonly newSearch = inject(NewBookingSearchService);
  private readonly editedSearch = inject(CloseTripResumePersService);
  private readonly reservations = inject(ReservationPersService);
  private readonly members = inject(UserDataPersService);
  private readonly push = inject(PushNotificationService);
  private readonly analytics = inject(AnalyticsService);
  private readonly engagement = inject(EngagementService);
  private readonly navigation = inject(NavController);
  private readonly search = this.searches.search;

  /** The traveller has said where to and when; all else can stay as it is. */
  readonly isComplete = computed(() => {
    const { nextTrip, planning, tripType } = this.search();
    const needed = tripType === TripType.idaVuelta ? 2 : 1;
    const chosen = nextTrip.dates?.filter(Boolean).length ?? 0;
    const hasDays = chosen >= needed && !this.searches.isDayOver();
    return Boolean(tripType && planning.codigoOrigen && planning.codigoDestino) && hasDays;
  });

  /** Looks for crossings with the criteria as they stand. */
  searchTrips(): void {
    this.editedSearch.setDataClosePersistence(false);
    this.searches.updateNextTripPlanning({ isStarted: true });
    // All later pages tell and count the travellers, also of those who left that row as it was.
    if (!this.searches.nextTripActual.passenger) {
      this.newSearch.choosePassengers(this.newSearch.passengers);
    }
    this.tellOutsideServices();
    // Not over this page: an edit of the search opens it again, over the crossings.
    void this.navigation.navigateRoot('/accommodations');
  }

  private tellOutsideServices(): void {
    this.push.setBookingData(searchTags(this.searches.searchActual, this.members.isLogged));
    // Who changes a booking looks for nothing new.
    if (this.reservations.getModifyinbReservation().isModification) return;
    this.analytics.logEvent(FunnelEvent.search);
    this.engagement.logCustomEvent(FunnelEvent.search);
  }
}
