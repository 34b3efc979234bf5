import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { forkJoin, map, type Observable, of, tap } from 'rxjs';
import { ApiService } from '../../core/http/api.service';
import { NewReservationPersService } from '../bookings/new-reservation-pers.service';
import { AccommodationCode, isCamarote } from '../codes/accommodation-codes';
import { isContribution } from '../codes/extra-codes';
import type { TripLeg } from '../codes/trip-codes';
import type { ReservationLeg } from '../reservation/reservation';
import { ReservationPersService } from '../reservation/reservation-pers.service';
import { hasBetterFlexibility } from '../rules/fares';
import { residentDiscountName, residentOption } from '../rules/residence';
import { isInternationalForExtras } from '../rules/routes';
import { hasSailed } from '../rules/trip-times';
import { NewBookingSearchService } from '../search/new-booking-search.service';
import { NextTripPersService } from '../search/next-trip-pers.service';
import type { AdditionalService } from './additional-service';
import type { AdditionalServicesRequest } from './additional-services-request';
import { AdditionalServicesService } from './additional-services.service';
import {
  type ExtrasOffer,
  extrasOffer,
  extrasRequest,
  takesBigPets,
  takesSmallPets,
  withoutCots,
} from './extras-offer';
import { PetPlacesService } from './pet-places.service';

type Services = readonly AdditionalService[];

/** Prepares the extras of the chosen crossings and answers what their page has to know. */
@Service()
export class ImproveExperienceService {
  private readonly client = inject(AdditionalServicesService);
  private readonly api = inject(ApiService);
  private readonly translate = inject(TranslateService);
  private readonly search = inject(NextTripPersService);
  private readonly newSearch = inject(NewBookingSearchService);
  private readonly reservations = inject(ReservationPersService);
  private readonly bookings = inject(NewReservationPersService);
  private readonly pets = inject(PetPlacesService);

  get isGoingReturnTrip(): boolean {
    return this.search.isTwoWay;
  }

  get isAModificationBooking(): boolean {
    return this.reservations.getModifyinbReservation().isModification;
  }

  get subsidizedRoute() {
    return this.search.getSubsidizedRoute();
  }

  additionalServices(request: AdditionalServicesRequest): Observable<Services> {
    return this.client.getAdditionalServices(request);
  }

  /** What can be added to the chosen legs. The pets and extras chosen so far follow the offer. */
  getAdditionalServices(): Observable<ExtrasOffer> {
    const hasRoom = (accommodation: string) => accommodation === AccommodationCode.C4E;
    return this.offer(hasRoom).pipe(
      tap(({ goServices, returnServices }) => this.updateData(goServices, returnServices)),
    );
  }

  /** What can still be added to a stored booking, whose extras stay as they are booked. */
  getServicesToAdd(): Observable<ExtrasOffer> {
    return this.offer(isCamarote).pipe(
      tap(({ goServices, returnServices }) => this.keepPets([...goServices, ...returnServices])),
    );
  }

  /** A more flexible fare can be sold on every chosen leg. */
  existsImproveRate(): boolean {
    const { ida, vuelta } = this.reservations.reservationTripActual;
    return (
      hasBetterFlexibility(ida.rates) &&
      (!vuelta.enableJourney || hasBetterFlexibility(vuelta.rates))
    );
  }

  getIsInternationalTravel(): boolean {
    const { codigoOrigen, codigoDestino } = this.search.nextTripPlanningActual;
    return isInternationalForExtras(codigoOrigen, codigoDestino);
  }

  /**
   * Name of the resident discount of the search, as shown. It isn't kept: the search holds a name
   * only once the traveller has chosen one, and asks for it until then.
   */
  getSelectedOptionResident(): string {
    return this.search.getNameResidentDiscount() || this.getOptionResident();
  }

  getOptionResident(): string {
    const { residencia, codigoOrigen, codigoDestino } = this.search.nextTripPlanningActual;
    const option = residentOption(residencia, codigoOrigen, codigoDestino);
    return this.translate.instant(residentDiscountName(option, this.bookings.isVeldrun));
  }

  getShowInsurance(): Observable<boolean> {
    return this.api.showInsurance();
  }

  isCheckinView(url: string): boolean {
    return url.endsWith('checkin/extras');
  }

  /** Brings the searched pets and the chosen extras into step with what the crossings offer. */
  updateData(going: Services, back: Services): void {
    // Before any pets are dropped from the search: nobody pays for them in a fare.
    if (!this.isAModificationBooking) {
      this.pets.bookSearchedPets(going, 'ida');
      this.pets.bookSearchedPets(back, 'vuelta');
    }
    this.keepPets([...going, ...back]);
    this.reservations.refreshAdditionalServices(going, 'ida');
    this.reservations.refreshAdditionalServices(back, 'vuelta');
    this.keepContributionLine(going, 'ida');
    this.keepContributionLine(back, 'vuelta');
  }

  /** Nobody looks for places for pets that can't travel. */
  private keepPets(offered: Services): void {
    const { mascotasPequenas, mascotasGrandes } = this.search.nextTripPlanningActual;
    this.newSearch.choosePets(
      takesSmallPets(offered) ? Number(mascotasPequenas) : 0,
      takesBigPets(offered) ? Number(mascotasGrandes) : 0,
    );
  }

  /** On a ship with cleaner fuel the checkout asks what travellers want to add to it. */
  private keepContributionLine(offered: Services, leg: TripLeg): void {
    const line = offered.find(isContribution);
    if (line) this.reservations.setContributionLine(line, leg);
  }

  private offer(hasRoomForCot: (accommodation: string) => boolean): Observable<ExtrasOffer> {
    const { ida, vuelta } = this.reservations.reservationTripActual;
    const { isVeldrun } = this.bookings;
    const hasNoBaby = Number(this.search.nextTripPlanningActual.bebes) === 0;
    const usableServices = (leg: ReservationLeg) =>
      // Who checks in for the way back may have the way out behind them.
      this.isAModificationBooking && hasSailed(leg.departureDate, leg.departureHour)
        ? of([])
        : this.client
            .getAdditionalServices(extrasRequest(leg))
            .pipe(
              map((services) =>
                hasNoBaby || !hasRoomForCot(leg.accommodation) ? withoutCots(services) : services,
              ),
            );
    return forkJoin([
      usableServices(ida),
      this.isGoingReturnTrip ? usableServices(vuelta) : of([]),
    ]).pipe(map(([going, back]) => extrasOffer(going, back, isVeldrun)));
  }
}
