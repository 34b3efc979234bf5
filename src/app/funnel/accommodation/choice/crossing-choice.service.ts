import { computed, inject, Service, signal } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { filter, map, type Observable, of, Subscription, switchMap } from 'rxjs';
import { RateCode } from '../../../booking/codes/accommodation-codes';
import { ShipCode } from '../../../booking/codes/ship-codes';
import { ChangeOption, LegIndex, TripLeg } from '../../../booking/codes/trip-codes';
import { VehicleHeightCode } from '../../../booking/codes/vehicle-codes';
import { daysOf } from '../../../booking/planning/planning-answer';
import type { PlanningDay, Sailing } from '../../../booking/planning/planning-day';
import {
  type LegPrices,
  takeCrossing,
  withoutPets,
} from '../../../booking/reservation/chosen-crossing';
import type { Rate } from '../../../booking/reservation/rate';
import type { ReservationLeg } from '../../../booking/reservation/reservation';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { isNormalFare, legLosingItsOffer, normalFaresFirst } from '../../../booking/rules/fares';
import { countPassengers } from '../../../booking/rules/party';
import { isCancelled } from '../../../booking/rules/rescheduling';
import { findSameCrossing } from '../../../booking/rules/same-crossing';
import { hasSailed, isInTimeOrder } from '../../../booking/rules/trip-times';
import { CloseTripResumePersService } from '../../../booking/search/close-trip-resume-pers.service';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { ReservationSummaryService } from '../../../booking/summary/reservation-summary.service';
import { ChangesMadeService } from '../../../booking-view/change-notices/changes-made.service';
import { PushNotificationService } from '../../../core/outside/push-notification.service';
import { missedShip } from '../../../payment/change/missed-ship';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { OfferCabinComponent } from '../cabin-offer/offer-cabin.component';
import { SelectCabinSeatComponent } from '../chooser/select-cabin-seat.component';
import { crossingOffer } from '../crossing-card/crossing-offer';
import { invalidTimeOrder, maximumHeight, notSoldTogether, soldOut } from '../notices/notices';
import { NewPriceComponent } from '../notices/new-price.component';
import { OpenScheduleRoutesComponent } from '../open-tickets/open-schedule-routes.component';
import { OpenScheduleComponent } from '../open-tickets/open-schedule.component';
import { CrossingSearchService } from '../results/crossing-search.service';
import type { CrossingChoice, SeatCabinRequest } from './crossing-choice';
import { PaidLegsService } from './paid-legs.service';

/** Few people like to sit up with a whole group. */
const PASSENGERS_OFFERED_A_CABIN = 4;

export type ChosenLegs = Readonly<Record<TripLeg, boolean>>;

const neither: ChosenLegs = { ida: false, vuelta: false };

const otherThan = (leg: TripLeg) => (leg === TripLeg.ida ? TripLeg.vuelta : TripLeg.ida);

/** Leads from a tap on a price to a chosen leg, past everything that the traveller has to decide. */
@Service()
export class CrossingChoiceService {
  private readonly modals = inject(ModalService);
  private readonly searches = inject(NextTripPersService);
  private readonly reservations = inject(ReservationPersService);
  private readonly summary = inject(ReservationSummaryService);
  private readonly push = inject(PushNotificationService);
  private readonly search = inject(CrossingSearchService);
  private readonly paid = inject(PaidLegsService);
  private readonly editedSearch = inject(CloseTripResumePersService);
  private readonly changesMade = inject(ChangesMadeService);
  private readonly navigation = inject(NavController);
  private readonly router = inject(Router);

  private readonly chosen = signal(neither);
  /** Legs whose crossing was chosen here. A stored booking has others, which are being changed. */
  readonly isChosen = this.chosen.asReadonly();
  /** Legs that are as they are booked, and paid. */
  readonly isKept = computed<ChosenLegs>(() => ({
    ida: this.chosen().ida && this.paid.isPaid('ida'),
    vuelta: this.chosen().vuelta && this.paid.isPaid('vuelta'),
  }));

  private readonly offeredCabins = new WeakSet<Sailing>();
  private flow = Subscription.EMPTY;

  /** The traveller picks among the seats or the cabins of a crossing. */
  openSelectCabinPopup(request: SeatCabinRequest): void {
    this.run(
      this.offerCabin(request).pipe(
        filter(({ planning, directionTravel }) => this.isInOrder(planning, directionTravel)),
        switchMap((wanted) => this.warnOfHeight(wanted)),
        switchMap((wanted) => this.showChooser(wanted)),
      ),
    );
  }

  /** There was nothing to pick from. */
  choose(choice: CrossingChoice): void {
    const { planning, directionTravel, isOpen } = choice;
    if (isOpen || this.isInOrder(planning, directionTravel)) this.run(of(choice));
  }

  /** Takes a leg out of the booking, to choose it anew. */
  reopen(leg: TripLeg): void {
    this.reservations.reopenLeg(leg);
    this.reservations.setIsOpen({ ida: false, vuelta: false }, LegIndex[leg]);
    this.chosen.update((legs) => ({ ...legs, [leg]: false }));
    this.paid.countEmissions(this.chosen().ida);
  }

  /** What the ticket for any hour is, and when the ships leave that take it. */
  explainOpenTicket(trayectos: readonly Sailing[]): void {
    this.cancel();
    this.flow = this.modals
      .show('white', { childComponent: OpenScheduleComponent, cssClass: 'modal-100' })
      .pipe(filter(({ routes }) => routes))
      .subscribe(() =>
        this.modals.show('white', {
          childComponent: OpenScheduleRoutesComponent,
          cssClass: 'modal-100-scroll',
          parameters: { trayectos },
        }),
      );
  }

  /** Nothing is chosen at new prices, but what is booked may stay. */
  startAfresh(): void {
    this.reservations.setIsOpen({ ida: false, vuelta: false });
    const staying = this.stayingLegs();
    if (this.reservations.getModifyinbReservation().isModification) {
      for (const leg of [TripLeg.ida, TripLeg.vuelta]) {
        const booked = this.paid.booked()?.[leg];
        if (staying[leg] && booked) this.reservations.keepLeg(leg, booked);
        else if (!staying[leg]) this.reservations.reopenLeg(leg);
      }
    } else {
      this.reservations.startWithTravellers();
    }
    this.chosen.set(staying);
    this.paid.countEmissions(this.chosen().ida);
  }

  /**
   * The crossings at other prices, or some time later. What the traveller has chosen stays chosen where it is still
   * sold; this gives the legs where it isn't.
   */
  showAnew(days: readonly PlanningDay[]): readonly TripLeg[] {
    this.search.show(days);
    const prices = this.legsAtNewPrices().map((leg) => [leg, this.pricesAmong(days, leg)] as const);
    this.reservations.setPrices(Object.fromEntries(prices));
    const lost = prices.filter(([, sold]) => !sold).map(([leg]) => leg);
    for (const leg of lost) this.reopen(leg);
    return lost;
  }

  /** The traveller comes back after a pause, in which some ships may have left. */
  catchUp(): void {
    if (!this.changesMade.isInTime()) return;
    if (this.legsAtNewPrices().some((leg) => this.hasLeft(leg))) this.tellMissedShip();
    else if (this.search.isOutdated()) this.searchAnew();
  }

  /** A ship has left since its crossing was listed. */
  tellMissedShip(): void {
    this.modals.show('white', missedShip).subscribe(() => this.searchAnew());
  }

  /** Leads to the crossings as they are now, or to the search if its day is over. */
  searchAnew(): void {
    if (!this.changesMade.isInTime()) return;
    if (this.searches.isDayOver()) {
      this.startAfresh();
      this.search.days.set(undefined);
      this.editSearch();
      return;
    }
    for (const leg of this.legsAtNewPrices()) if (this.hasLeft(leg)) this.reopen(leg);
    this.search.searchPlanning((days) => {
      if (this.showAnew(days).length) this.modals.show('white', soldOut);
    });
    if (!this.router.url.startsWith('/accommodations')) {
      void this.navigation.navigateBack('/accommodations', { state: { notRefreshPlanning: true } });
    }
  }

  editSearch(): void {
    this.editedSearch.setDataClosePersistence(true);
    void this.navigation.navigateForward('/trip-resume', { queryParams: { editMode: true } });
  }

  /** Nothing comes of a dialog whose page is left. */
  cancel(): void {
    this.flow.unsubscribe();
  }

  /**
   * Whoever adds a way back to a stored booking keeps its way out. Another hour for one way leaves the
   * other alone, and the traveller says for which: only a crossing that was cancelled can't stay.
   */
  private stayingLegs(): ChosenLegs {
    if (this.reservations.getModifyinbReservation().addingReturnTrip) {
      return { ida: true, vuelta: false };
    }
    const booking = this.reservations.reservationChangeActual;
    const isForHour = this.searches.optionSelectedToChangeActual === ChangeOption.hour;
    return booking && isForHour && this.searches.isTwoWay
      ? { ida: !isCancelled(booking, 'ida'), vuelta: !isCancelled(booking, 'vuelta') }
      : neither;
  }

  /** What is booked stays as it is. */
  private legsAtNewPrices(): readonly TripLeg[] {
    return [TripLeg.ida, TripLeg.vuelta].filter((leg) => this.chosen()[leg] && !this.isKept()[leg]);
  }

  private pricesAmong(days: readonly PlanningDay[], leg: TripLeg): LegPrices | undefined {
    const chosen = this.reservations.reservationTripActual[leg];
    const same = findSameCrossing(daysOf(days, leg), chosen);
    if (!same) return undefined;
    const { mascotasGrandes, mascotasPequenas } = this.searches.nextTripPlanningActual;
    const rates = chosen.rates[0].isPetCalculated
      ? same.selected.tarifas.map((rate) =>
          withoutPets(rate, Number(mascotasGrandes), Number(mascotasPequenas)),
        )
      : same.selected.tarifas;
    const upgrade = chosen.extra.rate?.codFlexibilidad;
    return { rates, upgrade: rates.find(({ codFlexibilidad }) => codFlexibilidad === upgrade) };
  }

  private hasLeft(leg: TripLeg): boolean {
    const { departureDate, departureHour } = this.reservations.reservationTripActual[leg];
    return hasSailed(departureDate, departureHour);
  }

  private run(choice: Observable<CrossingChoice>): void {
    this.cancel();
    this.flow = choice.pipe(switchMap((wanted) => this.settleFares(wanted))).subscribe();
  }

  /** Once for each crossing. */
  private offerCabin(request: SeatCabinRequest): Observable<SeatCabinRequest> {
    const { typeAccommodation, planning } = request;
    if (
      typeAccommodation === 'cabin' ||
      countPassengers(this.searches.nextTripPlanningActual) < PASSENGERS_OFFERED_A_CABIN ||
      !crossingOffer(planning).cabins?.at(0)?.tarifas[0].importeTarifa ||
      this.offeredCabins.has(planning)
    ) {
      return of(request);
    }
    this.offeredCabins.add(planning);
    return this.modals
      .show('white', { childComponent: OfferCabinComponent })
      .pipe(
        map((wantsCabin) => (wantsCabin ? { ...request, typeAccommodation: 'cabin' } : request)),
      );
  }

  private isInOrder(planning: Sailing, leg: TripLeg): boolean {
    if (hasSailed(planning.fechaSalida, planning.horaSalida)) {
      this.tellMissedShip();
      return false;
    }
    const { isModification } = this.reservations.getModifyinbReservation();
    const isInOrder =
      // Such a ticket has no hour to compare with.
      this.reservations.getIsOpen()[otherThan(leg)] ||
      isInTimeOrder(
        planning,
        leg,
        this.reservations.reservationTripActual,
        // The booked way back may be about to move.
        isModification ? (this.searches.nextTripPlanningActual.fechaVuelta ?? '') : undefined,
      );
    if (!isInOrder) this.modals.show('white', invalidTimeOrder);
    return isInOrder;
  }

  private warnOfHeight(request: SeatCabinRequest): Observable<SeatCabinRequest> {
    const { remolque, alturaVehiculo } = this.searches.nextTripPlanningActual;
    const isHigh = alturaVehiculo === VehicleHeightCode.codeY || ['R2', 'R4'].includes(remolque);
    return isHigh && request.planning.codigoBuque === ShipCode.ZR4
      ? this.modals.show('white', maximumHeight).pipe(map(() => request))
      : of(request);
  }

  private showChooser(request: SeatCabinRequest): Observable<CrossingChoice> {
    const { typeAccommodation, planning, directionTravel } = request;
    const { seats, cabins = [] } = crossingOffer(planning);
    return this.modals
      .show('white', {
        childComponent: SelectCabinSeatComponent,
        cssClass: 'modal-100 modal-no-padding modal-background-green modal-no-scroll',
        parameters: {
          typeAccommodation,
          dataRates: typeAccommodation === 'seat' ? seats : cabins,
          planning,
        },
      })
      .pipe(
        filter((chosen) => chosen !== null),
        map(({ selected }) => ({ selected, planning, directionTravel, isOpen: false })),
      );
  }

  /**
   * An offer on one leg isn't sold with a normal fare on the other: the traveller says what gives way. What is
   * booked stays at the fare that was paid until then, and comes back to it as soon as it can.
   */
  private settleFares(choice: CrossingChoice): Observable<void> {
    const leg = choice.directionTravel;
    const other = otherThan(leg);
    const wanted = this.atPaidFare(choice);
    const reservation = this.reservations.reservationTripActual;
    const { rates } = reservation[other];
    const losingWith = (fares: readonly Rate[]) =>
      legLosingItsOffer(wanted.selected.tarifas, leg, {
        ...reservation,
        [other]: { ...reservation[other], rates: fares },
      });
    const paid = this.paid.faresOf(other, reservation[other]);
    // Nothing is bought anew where the company has moved the trip before.
    if (paid && (!losingWith(paid) || this.summary.isFree(leg, this.placeOf(wanted)))) {
      this.reservations.updateRates(paid, other);
      return of(this.apply(wanted));
    }
    const direction = losingWith(rates);
    if (!direction) return of(this.apply(wanted));
    if (paid && direction === other && this.summary.isFree(other)) {
      const normal = paid.map((rate) => ({ ...rate, codTarifa: RateCode.nor }));
      this.reservations.updateRates(normal, other);
      return of(this.apply(wanted));
    }

    const isChosenLeg = direction === leg;
    const sold = paid && !isChosenLeg ? this.paid.soldWithoutOffer(other) : undefined;
    const fares =
      sold?.selected.tarifas ?? normalFaresFirst(isChosenLeg ? choice.selected.tarifas : rates);
    const { addingReturnTrip } = this.reservations.getModifyinbReservation();
    if (paid && !isChosenLeg && !sold && !addingReturnTrip) {
      return this.modals.show('white', notSoldTogether(direction, other)).pipe(
        filter(Boolean),
        map(() => this.applyAlone(wanted)),
      );
    }
    return this.modals
      .show('white', {
        childComponent: NewPriceComponent,
        parameters: { direction, rate: fares.find(isNormalFare) },
      })
      .pipe(
        map(({ isModified, isClosed }) => {
          if (!isModified && isChosenLeg) {
            this.apply({ ...choice, selected: { ...choice.selected, tarifas: fares } });
          } else if (!isModified) {
            if (sold) this.reservations.setDataRateSelected(sold.selected, other, sold.planning);
            else this.reservations.updateRates(fares, other);
            this.apply(wanted);
          } else if (isChosenLeg && !addingReturnTrip && !(paid && isClosed)) {
            this.applyAlone(wanted);
          }
          // Else the other leg keeps its fare, and this one is still to be chosen.
        }),
      );
  }

  /** Whoever comes back to what is booked pays nothing more for it. */
  private atPaidFare(choice: CrossingChoice): CrossingChoice {
    const tarifas = this.paid.faresOf(choice.directionTravel, this.placeOf(choice));
    return tarifas ? { ...choice, selected: { ...choice.selected, tarifas } } : choice;
  }

  private placeOf({ selected, planning, directionTravel: leg }: CrossingChoice): ReservationLeg {
    return takeCrossing(this.reservations.reservationTripActual, leg, selected, planning)[leg];
  }

  /** The other leg is chosen anew. */
  private applyAlone(choice: CrossingChoice): void {
    this.apply(choice);
    this.reopen(otherThan(choice.directionTravel));
  }

  private apply({ selected, planning, directionTravel: leg, isOpen }: CrossingChoice): void {
    this.reservations.setIsOpen({ ida: isOpen, vuelta: isOpen }, LegIndex[leg]);
    this.reservations.setDataRateSelected(selected, leg, planning);
    this.push.setBookingData({ acomodacion: selected.codAcomodacion });
    this.chosen.update((legs) => ({ ...legs, [leg]: true }));
    this.paid.countEmissions(this.chosen().ida);
  }
}
