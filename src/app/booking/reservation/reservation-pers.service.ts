import { Service, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { BehaviorSubject, distinctUntilChanged, map, type Observable } from 'rxjs';
import { bookedServices } from '../bookings/booked-leg';
import type { BookedSailing, ConsultReservation } from '../bookings/consult-reservation';
import { BenefitCode } from '../codes/benefit-codes';
import { isPetService } from '../codes/extra-codes';
import { LegIndex, type TripLeg } from '../codes/trip-codes';
import type { AdditionalService } from '../extras/additional-service';
import type { AccommodationOffer, Sailing } from '../planning/planning-day';
import { missesShip } from '../rules/missed-ship';
import {
  keepBooked,
  keepBookedLeg,
  type NewPrices,
  reopenLeg,
  takeCrossing,
  takeFares,
  takePetsOutOfFares,
  takePrices,
} from './chosen-crossing';
import { createDefaultReservation, noExtras } from './default-reservation';
import { changeCheckout, changeExtra, changeLeg, changeUnits } from './leg-changes';
import type { ModificationState } from './modification-state';
import type { PointsCardData } from './points-card-data';
import type { Rate } from './rate';
import type {
  CheckoutPassenger,
  CheckoutPet,
  CheckoutVehicle,
  CreateReservationResponse,
  InvoiceData,
  LegCheckout,
  LegExtras,
  ParkingExtra,
  Reservation,
  ReservationLeg,
} from './reservation';
import { priceOf, type ReservationTotals, totalsOf } from './reservation-totals';
import { withOwnCabins } from './shared-cabins';
import { asOffered, standingUnits, withoutClass, withoutFirst, withoutLast } from './units';

interface OpenTickets {
  readonly ida: boolean;
  readonly vuelta: boolean;
}

const newBooking: ModificationState = {
  isModification: false,
  locator: '',
  addingReturnTrip: false,
  notRestInitialPrice: false,
  isAssuranceRequested: false,
};
const noOpenTickets: OpenTickets = { ida: false, vuelta: false };
const noPoints: PointsCardData = {
  points: 0,
  userAvailablePoints: 0,
  expiryPoints: 0,
  expiryDate: null,
};
const legs = ['ida', 'vuelta'] as const;
const noTotals: ReservationTotals = { booking: 0, ida: null, vuelta: null };

interface PricedReservation {
  readonly reservation: Reservation;
  readonly totals: ReservationTotals;
}

/**
 * The reservation being built or changed, with its totals and the state of its change. What an
 * operation does to the reservation stands in the plain functions beside this store.
 */
@Service()
export class ReservationPersService {
  private readonly priced = new BehaviorSubject<PricedReservation>({
    reservation: createDefaultReservation(),
    totals: noTotals,
  });
  private readonly assuranceCompleted = new BehaviorSubject(true);
  private readonly pointsCard = new BehaviorSubject(noPoints);
  private readonly passengersToSave = new BehaviorSubject<readonly CheckoutPassenger[] | null>(
    null,
  );
  private readonly bonusCode = new BehaviorSubject<string>(BenefitCode.noBenefits);

  readonly reservationTrip$ = this.follow(({ reservation }) => reservation);
  readonly reservationTotal$ = this.follow(({ totals }) => totals.booking);
  readonly reservationGoingTotal$ = this.follow(({ totals }) => totals.ida);
  readonly reservationLapTotal$ = this.follow(({ totals }) => totals.vuelta);
  /** The traveller wants no insurance, or has accepted its conditions. */
  readonly isAssuranceCompleted$ = this.assuranceCompleted.asObservable();
  readonly pointsCardData = this.pointsCard.asObservable();
  /** Travellers whom the checkout will remember as companions of the member. */
  readonly passengerToSave$ = this.passengersToSave.asObservable();
  readonly bonusCode$ = this.bonusCode.asObservable();

  // Asked for at any moment, by templates too: as signals they never show an old answer.
  private readonly modification = signal(newBooking);
  private readonly booked = signal<ConsultReservation | null>(null);
  private readonly offeredGoing = signal<readonly AdditionalService[]>([]);
  private readonly offeredReturn = signal<readonly AdditionalService[]>([]);
  private readonly openTickets = signal(noOpenTickets);
  private readonly militaryCard = signal('');
  private readonly confirmedLocator = signal('');
  readonly getModifyinbReservation = this.modification.asReadonly();
  readonly getIsOpen = this.openTickets.asReadonly();
  readonly getTim = this.militaryCard.asReadonly();
  readonly reservation = toSignal(this.reservationTrip$, { requireSync: true });

  get reservationTripActual(): Reservation {
    return this.priced.value.reservation;
  }

  get reservationTotalActual(): number {
    return this.totals.booking;
  }

  get reservationGoingTotalActual(): number | null {
    return this.totals.ida;
  }

  get reservationLapTotalActual(): number | null {
    return this.totals.vuelta;
  }

  /** The booking under change as it is stored. */
  get reservationChangeActual(): ConsultReservation | null {
    return this.booked();
  }

  /** A crossing that is to be bought has left meanwhile. */
  get missesShip(): boolean {
    return missesShip(this.reservationTripActual, this.booked());
  }

  get additionalServicesChangesGoingActual(): readonly AdditionalService[] {
    return this.offeredGoing();
  }

  get additionalServicesChangesReturnActual(): readonly AdditionalService[] {
    return this.offeredReturn();
  }

  /** Under which the company knows the booking; empty before it has taken it. */
  get bookedLocator(): string {
    const { isModification, locator } = this.modification();
    const { checkoutResponse } = this.reservationTripActual.ida.checkout;
    return isModification ? locator : checkoutResponse.localizador;
  }

  /** It has ended as paid, or as confirmed with nothing to pay. */
  get isConfirmed(): boolean {
    return this.bookedLocator !== '' && this.bookedLocator === this.confirmedLocator();
  }

  // The whole reservation

  setNextTripPersistence(reservation: Reservation, skipTotals = false): void {
    if (skipTotals) this.publish(reservation);
    else this.publishPriced(reservation);
  }

  setCleanTotals(): void {
    this.startFrom(createDefaultReservation());
  }

  /** The crossings are chosen anew, and who travels stays the same. */
  startWithTravellers(): void {
    const { passengers } = this.reservationTripActual.ida.checkout;
    this.startFrom(changeCheckout(createDefaultReservation(), 'ida', { passengers }));
  }

  /** Gives up what was changed of a stored booking. */
  setBookedReservation(reservation: Reservation, modification: ModificationState): void {
    this.modification.set(modification);
    this.startFrom(reservation);
  }

  /** As when the app starts: nothing of one booking or member reaches the next. */
  clearData(): void {
    this.modification.set(newBooking);
    this.booked.set(null);
    this.openTickets.set(noOpenTickets);
    this.militaryCard.set('');
    this.pointsCard.next(noPoints);
    this.passengersToSave.next(null);
    this.bonusCode.next(BenefitCode.noBenefits);
    this.setCleanTotals();
  }

  // Crossing and fare of a leg

  /** Takes a chosen crossing and accommodation into a leg; the first fare of the offer is the chosen one. */
  setDataRateSelected(
    offer: AccommodationOffer,
    leg: TripLeg,
    sailing: Sailing,
    keepFares = false,
  ): void {
    const taken = takeCrossing(this.reservationTripActual, leg, offer, sailing);
    this.publishPriced(keepFares ? taken : takeFares(taken, leg, { rates: offer.tarifas }));
  }

  setPrices(prices: NewPrices): void {
    const { isModification } = this.modification();
    this.publishPriced(takePrices(this.reservationTripActual, prices, isModification));
  }

  /** What the emissions of a stored booking cost once a way back comes to it. */
  setEmissionCharge(importeCpe: number): void {
    const { importesTotales, ...reservation } = this.reservationTripActual;
    this.publishPriced({ ...reservation, importesTotales: { ...importesTotales, importeCpe } });
  }

  updateRates(rates: readonly Rate[], leg: TripLeg): void {
    const upgrade = this.reservationTripActual[leg].extra.rate;
    this.publishPriced(takeFares(this.reservationTripActual, leg, { rates, upgrade }));
  }

  /** A more flexible fare in place of the chosen one. */
  setExtraFlexibility(rate: Rate | undefined, leg: TripLeg): void {
    this.changeExtra(leg, { rate });
  }

  /** The pets of the search can then be booked as services of their own. */
  takePetsOutOfFares(leg: TripLeg, bigPets: number, smallPets: number): void {
    this.publishPriced(takePetsOutOfFares(this.reservationTripActual, leg, bigPets, smallPets));
  }

  clearAccommodation(leg: TripLeg): void {
    this.changeLeg(leg, { nameAccommodation: '', accommodation: '' });
  }

  clearDepartureAndArrivalHour(leg: TripLeg): void {
    this.changeLeg(leg, { arrivalsHour: '', departureHour: '' });
  }

  /** The booked crossing of a leg stays, while others are looked at. */
  keepLeg(leg: TripLeg, booked: ReservationLeg): void {
    this.publishPriced(keepBooked(this.reservationTripActual, leg, booked));
  }

  /** The traveller chooses the crossing of a leg anew. */
  reopenLeg(leg: TripLeg): void {
    const { isModification } = this.modification();
    this.publishPriced(reopenLeg(this.reservationTripActual, leg, isModification), {
      ...this.totals,
      [leg]: null,
    });
    if (leg === 'vuelta') this.assuranceCompleted.next(true);
  }

  // Extras

  setAddAdditionalService(
    { additionalService }: { readonly additionalService: AdditionalService },
    leg: TripLeg,
  ): void {
    this.changeUnits(leg, (units) => [...units, additionalService]);
  }

  /** For a stored booking, whose new total comes from elsewhere. */
  setAddAdditionalServiceChange(service: AdditionalService, leg: TripLeg): void {
    this.publish(changeUnits(this.reservationTripActual, leg, (units) => [...units, service]));
  }

  /** Removes every unit of the class. */
  setRemoveAdditionalService(service: Pick<AdditionalService, 'clase'>, leg: TripLeg): void {
    this.changeUnits(leg, (units) => withoutClass(units, service));
  }

  /** Removes the first unit of the same kind. */
  setRemoveAdditionalServiceChange(
    service: Pick<AdditionalService, 'categoria' | 'clase'>,
    leg: TripLeg,
  ): void {
    this.publish(
      changeUnits(this.reservationTripActual, leg, (units) => withoutFirst(units, service)),
    );
  }

  /** Removes the unit of the class that was added last. */
  setRemoveUnicAdditionalService(service: Pick<AdditionalService, 'clase'>, leg: TripLeg): void {
    this.changeUnits(leg, (units) => withoutLast(units, service));
  }

  setRemovePetsAdditionalService(): void {
    for (const leg of legs) {
      this.changeUnits(leg, (units) => units.filter((unit) => !isPetService(unit)));
    }
  }

  /** The line by which a reservation can carry a contribution to cleaner fuel; there is never more than one. */
  setContributionLine(line: AdditionalService, leg: TripLeg): void {
    for (const each of legs) this.changeUnits(each, (units) => withoutClass(units, line));
    this.setAddAdditionalServiceChange(line, leg);
  }

  refreshAdditionalServices(offered: readonly AdditionalService[], leg: TripLeg): void {
    this.changeUnits(leg, (units) => asOffered(units, offered));
  }

  setParking(parking: ParkingExtra | null): void {
    this.changeExtra('ida', { parking: parking ?? {} });
  }

  setTravelInsurance(travelInsurance: number): void {
    this.changeExtra('ida', { travelInsurance });
  }

  /** The totals follow with the next operation that changes an amount. */
  clearExtras(leg: TripLeg): void {
    this.changeLeg(leg, { extra: noExtras });
  }

  // Travellers, pets and vehicles

  setAddPassenger(passengers: readonly CheckoutPassenger[], leg: TripLeg): void {
    this.changeCheckout(leg, (checkout) => ({
      passengers: [...checkout.passengers, ...passengers],
    }));
  }

  editPassenger(passenger: CheckoutPassenger, index: number): void {
    for (const leg of legs) {
      this.changeCheckout(leg, ({ passengers }) => ({
        passengers: passengers.map((other, position) => (position === index ? passenger : other)),
      }));
    }
  }

  clearPassangerInfo(leg: TripLeg): void {
    this.changeCheckout(leg, () => ({ passengers: [] }));
  }

  setAddPets(pets: readonly CheckoutPet[], leg: TripLeg): void {
    this.changeCheckout(leg, (checkout) => ({ pets: [...checkout.pets, ...pets] }));
  }

  clearPets(leg: TripLeg): void {
    this.changeCheckout(leg, () => ({ pets: [] }));
  }

  setAddVehicles(vehicles: readonly CheckoutVehicle[], leg: TripLeg): void {
    this.changeCheckout(leg, (checkout) => ({ vehicles: [...checkout.vehicles, ...vehicles] }));
  }

  clearVehicles(leg: TripLeg): void {
    this.changeCheckout(leg, () => ({ vehicles: [] }));
  }

  /** What the company answered to the last save. */
  setCheckoutResponse(checkoutResponse: CreateReservationResponse): void {
    this.changeCheckout('ida', () => ({ checkoutResponse }));
  }

  setConfirmed(): void {
    this.confirmedLocator.set(this.bookedLocator);
  }

  updateInvoice(invoice: InvoiceData): void {
    this.changeCheckout('ida', () => ({ invoice }));
  }

  setPoints(points: number, leg: TripLeg): void {
    this.changeLeg(leg, { points });
  }

  // Totals

  calcReservationTotal(): void {
    this.publishPriced(this.reservationTripActual);
  }

  setTotalPendingPayment(total: number | string): void {
    this.publishTotals({ booking: Number(total) });
  }

  setReservationGoingTotal(total: number | string): void {
    this.publishTotals({ ida: Number(total) });
  }

  setReservationLapTotal(total: number | string): void {
    this.publishTotals({ vuelta: Number(total) });
  }

  /** What the extras of a leg of a booking under change cost, booked and new ones. */
  getAddedServicesOnBooking(leg: TripLeg): number {
    const { additionalService } = this.reservationTripActual[leg].extra;
    return priceOf(standingUnits(additionalService, bookedServices(this.booked(), leg)));
  }

  // The change of a stored booking

  setModifyingReservation(
    isModification: boolean,
    locator: string,
    importeTotalReserva = this.modification().importeTotalReserva,
    importeSinExtras = this.modification().importeSinExtras,
    planningIda = this.modification().planningIda,
    planningVta: BookedSailing | undefined = this.modification().planningVta,
  ): void {
    this.changeModification({
      isModification,
      locator,
      importeTotalReserva,
      importeSinExtras,
      planningIda,
      planningVta,
    });
  }

  /** The way out stays as it is booked, and counts at its booked price. */
  setAddingReturnTrip(addingReturnTrip: boolean): void {
    this.changeModification({ addingReturnTrip });
    if (addingReturnTrip) this.publishPriced(keepBookedLeg(this.reservationTripActual));
  }

  setNotRestInitialPrice(notRestInitialPrice: boolean): void {
    this.changeModification({ notRestInitialPrice });
  }

  /** More people come to a stored booking: the checkout starts with none of those who are booked. */
  setJoiningPassengers(price: number, fares: { readonly ida: Rate; readonly vuelta?: Rate }): void {
    const { ida, vuelta } = this.reservationTripActual;
    const { passengers } = ida.checkout;
    this.changeModification({ notRestInitialPrice: true, joined: { passengers, price } });
    for (const leg of legs) this.clearPassangerInfo(leg);
    // The company takes one kind of fare for all, which stays that of the booking.
    const booked = ({ rates }: ReservationLeg, fare: Rate) => ({
      rates: [{ ...fare, codTarifa: rates[0].codTarifa }],
    });
    this.setPrices({
      ida: booked(ida, fares.ida),
      vuelta: fares.vuelta && booked(vuelta, fares.vuelta),
    });
    this.setEmissionCharge(fares.ida.importeCpe);
  }

  setAssuranceStatus(isAssuranceRequested: boolean, isAssuranceConditionsAccepted: boolean): void {
    this.changeModification({ isAssuranceRequested, isAssuranceConditionsAccepted });
    this.assuranceCompleted.next(!isAssuranceRequested || isAssuranceConditionsAccepted);
  }

  setChangePersistence(booked: ConsultReservation): void {
    this.booked.set(booked);
  }

  setAddionalServicesChangeGoing(offered: readonly AdditionalService[]): void {
    this.offeredGoing.set(offered);
  }

  setAddionalServicesChangeReturn(offered: readonly AdditionalService[]): void {
    this.offeredReturn.set(offered);
  }

  // What else the checkout keeps

  /** With a leg, only its flag is taken from the given ones. */
  setIsOpen(flags: OpenTickets | undefined, leg?: LegIndex): void {
    if (!flags) return;
    this.openTickets.update(({ ida, vuelta }) => ({
      ida: leg === LegIndex.vuelta ? ida : flags.ida,
      vuelta: leg === LegIndex.ida ? vuelta : flags.vuelta,
    }));
  }

  setPointsCardData(data: PointsCardData): void {
    this.pointsCard.next(data);
  }

  getDefaultPointsCardData(): PointsCardData {
    return noPoints;
  }

  setPassengersToSave(passengers: readonly CheckoutPassenger[]): void {
    this.passengersToSave.next(passengers);
  }

  setBonusCode(code: string): void {
    this.bonusCode.next(code);
  }

  setTim(tim: string): void {
    this.militaryCard.set(tim);
  }

  private get totals(): ReservationTotals {
    return this.priced.value.totals;
  }

  private startFrom(reservation: Reservation): void {
    this.publish(reservation, noTotals);
    this.assuranceCompleted.next(true);
  }

  private publish(reservation: Reservation, totals = this.totals): void {
    // A stored booking has the cabin that it has.
    const { isModification } = this.modification();
    this.priced.next({
      reservation: isModification ? reservation : withOwnCabins(reservation),
      totals,
    });
  }

  private publishPriced(reservation: Reservation, last = this.totals): void {
    const { isModification } = this.modification();
    const totals = totalsOf(reservation, last, isModification);
    // Points are earned by what is paid: for another price nobody has asked for them yet.
    const isSamePrice = totals.booking === this.totals.booking;
    this.publish(isSamePrice ? reservation : changeLeg(reservation, 'ida', { points: 0 }), totals);
  }

  private publishTotals(totals: Partial<ReservationTotals>): void {
    this.publish(this.reservationTripActual, { ...this.totals, ...totals });
  }

  private follow<Part>(pick: (priced: PricedReservation) => Part): Observable<Part> {
    return this.priced.pipe(map(pick), distinctUntilChanged());
  }

  private changeLeg(leg: TripLeg, change: Partial<ReservationLeg>): void {
    this.publish(changeLeg(this.reservationTripActual, leg, change));
  }

  private changeExtra(leg: TripLeg, change: Partial<LegExtras>): void {
    this.publishPriced(changeExtra(this.reservationTripActual, leg, change));
  }

  private changeUnits(leg: TripLeg, change: Parameters<typeof changeUnits>[2]): void {
    this.publishPriced(changeUnits(this.reservationTripActual, leg, change));
  }

  private changeCheckout(
    leg: TripLeg,
    change: (checkout: LegCheckout) => Partial<LegCheckout>,
  ): void {
    const { checkout } = this.reservationTripActual[leg];
    this.publish(changeCheckout(this.reservationTripActual, leg, change(checkout)));
  }

  private changeModification(change: Partial<ModificationState>): void {
    this.modification.update((state) => ({ ...state, ...change }));
  }
}
