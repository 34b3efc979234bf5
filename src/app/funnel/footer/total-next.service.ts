import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { combineLatest, filter, map, type Observable, of, switchMap } from 'rxjs';
import { AnalyticsService } from '../../booking/analytics/analytics.service';
import { EngagementService } from '../../booking/analytics/engagement.service';
import { FunnelEvent } from '../../booking/analytics/funnel-event';
import { bookingTags } from '../../booking/analytics/search-tags';
import { CheckinStoreService } from '../../booking/check-in/checkin-store.service';
import { isCamarote } from '../../booking/codes/accommodation-codes';
import { TripType } from '../../booking/codes/trip-codes';
import { hasExtras } from '../../booking/extras/extras-offer';
import { ImproveExperienceService } from '../../booking/extras/improve-experience.service';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { countPets } from '../../booking/rules/party';
import { NextTripPersService } from '../../booking/search/next-trip-pers.service';
import { ReservationSummaryService } from '../../booking/summary/reservation-summary.service';
import { LoadingService } from '../../core/messages/loading.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { PushNotificationService } from '../../core/outside/push-notification.service';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { petsInCabin } from './pets-in-cabin';
import { TripChangeService } from './trip-change.service';

/** The step from one page of a booking to the next. */
@Service()
export class TotalNextService {
  private readonly reservations = inject(ReservationPersService);
  private readonly searches = inject(NextTripPersService);
  private readonly members = inject(UserDataPersService);
  private readonly push = inject(PushNotificationService);
  private readonly analytics = inject(AnalyticsService);
  private readonly engagement = inject(EngagementService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly router = inject(Router);
  private readonly extras = inject(ImproveExperienceService);
  private readonly loading = inject(LoadingService);
  private readonly change = inject(TripChangeService);
  private readonly summary = inject(ReservationSummaryService);
  private readonly checkin = inject(CheckinStoreService);

  /**
   * Every leg of the trip is chosen, a stored booking gets another one at least, and no insurance waits
   * for its conditions to be accepted.
   */
  isComplete(): Observable<boolean> {
    // The legs of a check-in were booked long ago.
    if (this.checkin.isCheckinView(this.router.url)) return this.reservations.isAssuranceCompleted$;
    return combineLatest([
      this.reservations.reservationTrip$,
      this.searches.tripActualSelection$,
      this.reservations.isAssuranceCompleted$,
    ]).pipe(
      map(([{ ida, vuelta }, tripType, isInsuranceSettled]) => {
        const { addingReturnTrip } = this.reservations.getModifyinbReservation();
        const hasReturn = tripType === TripType.idaVuelta || addingReturnTrip;
        const isChosen = ida.enableJourney && (!hasReturn || vuelta.enableJourney);
        return isInsuranceSettled && isChosen && !this.summary.keepsCrossings();
      }),
    );
  }

  goToExtras(): void {
    if (this.isLeaving('/accommodations')) return;
    this.mindPets()
      .pipe(switchMap(() => this.hasExtras()))
      .subscribe((hasExtras) => {
        if (!hasExtras) return void this.change.confirm();
        this.tellOfCart(FunnelEvent.addToCart);
        this.change.isPaying.set(false);
        return void this.navigation.navigateForward('/improve-experience');
      });
  }

  /** A change without any is saved at once; for a new booking their page looks after that. */
  private hasExtras(): Observable<boolean> {
    if (!this.change.isChange) return of(true);
    return this.loading.during(this.extras.getAdditionalServices()).pipe(map(hasExtras));
  }

  goToCheckout(): void {
    if (this.isLeaving('/improve-experience')) return;
    this.tellOfCart(FunnelEvent.initiatecheckout);
    void this.navigation.navigateForward('/finalize-reservation');
  }

  /** The page of extras has nothing to show, on the way back neither: it is replaced. */
  skipExtras(): void {
    if (this.isLeaving('/improve-experience')) return;
    void this.navigation.navigateForward('/finalize-reservation', { replaceUrl: true });
  }

  /** A page can still be tapped while the next one comes: no step is taken, or told of, twice. */
  private isLeaving(page: string): boolean {
    return this.router.currentNavigation() !== null || !this.router.url.startsWith(page);
  }

  /** The step is for whoever sends messages to the traveller; what is in the cart, for the others too. */
  private tellOfCart(step: FunnelEvent): void {
    const search = this.searches.searchActual;
    const reservation = this.reservations.reservationTripActual;
    this.push.setBookingData(bookingTags(step, search, reservation, this.members.isLogged));
    // A stored booking was bought before.
    if (this.reservations.getModifyinbReservation().isModification) return;
    this.analytics.logEvent(FunnelEvent.addToCart);
    this.engagement.logCustomEvent(FunnelEvent.addToCart);
  }

  /** Whoever has a cabin and a pet learns that the two go together. */
  private mindPets(): Observable<boolean> {
    const { ida, vuelta } = this.reservations.reservationTripActual;
    const hasPets = countPets(this.searches.nextTripPlanningActual) > 0;
    return hasPets && [ida, vuelta].some(({ accommodation }) => isCamarote(accommodation))
      ? this.modals.show('white', petsInCabin).pipe(filter(Boolean))
      : of(true);
  }
}
