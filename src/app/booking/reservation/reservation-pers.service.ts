import { Service, signal } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import type { BookedSailing, ConsultReservation } from '../bookings/consult-reservation';
import { ExtraServiceCategory, ExtraServiceClass } from '../codes/extra-codes';
import { LegIndex, TravelDirection, type TripLeg } from '../codes/trip-codes';
import type { AdditionalService } from '../extras/additional-service';
import type { AccommodationOffer, Sailing } from '../planning/planning-day';
import { createDefaultReservation, noExtras } from './default-reservation';
import type { ModificationState } from './modification-state';
import type { PointsCardData } from './points-card-data';
import type { Rate } from './rate';
import type {
  CheckoutPassenger,
  CheckoutPet,
  CheckoutVehicle,
  InvoiceData,
  LegCheckout,
  LegExtras,
  ParkingExtra,
  PassengerToSave,
  Reservation,
  ReservationLeg,
} from './reservation';
import {
  emissionCharge,
  euros,
  fareToPay,
  getPetsServicesAmount,
  getTotalAmountServices,
  sumExtras,
} from './reservation-totals';

export interface OpenTickets {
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
const noBenefit = 'N';

/** The reservation being built or changed, with its totals and the state of its change. */
@Service()
export class ReservationPersService {
  private readonly reservation = new BehaviorSubject(createDefaultReservation());
  private readonly total = new BehaviorSubject(0);
  private readonly goingTotal = new BehaviorSubject<number | null>(null);
  private readonly lapTotal = new BehaviorSubject<number | null>(null);
  private readonly assuranceCompleted = new BehaviorSubject(true);
  private readonly pointsCard = new BehaviorSubject(noPoints);
  private readonly passengersToSave = new BehaviorSubject<readonly PassengerToSave[] | null>(null);
  private readonly bonusCode = new BehaviorSubject(noBenefit);

  readonly reservationTrip$ = this.reservation.asObservable();
  readonly reservationTotal$ = this.total.asObservable();
  readonly reservationGoingTotal$ = this.goingTotal.asObservable();
  readonly reservationLapTotal$ = this.lapTotal.asObservable();
  /** The traveller wants no insurance, or has accepted its conditions. */
  readonly isAssuranceCompleted$ = this.assuranceCompleted.asObservable();
  readonly pointsCardData = this.pointsCard.asObservable();
  /** Travellers whom the checkout will remember as companions of the member. */
  readonly passengerToSave$ = this.passengersToSave.asObservable();
  readonly bonusCode$ = this.bonusCode.asObservable();

  // Asked for at any moment, by templates too: as signals they never show an old answer.
  private readonly modification = signal(newBooking);
  private readonly openTickets = signal(noOpenTickets);
  private readonly militaryCard = signal('');
  private readonly pendingPayment = signal(false);
  readonly getModifyinbReservation = this.modification.asReadonly();
  readonly getIsOpen = this.openTickets.asReadonly();
  readonly getTim = this.militaryCard.asReadonly();

  private booked: ConsultReservation | null = null;
  private offeredGoing: readonly AdditionalService[] = [];
  private offeredReturn: readonly AdditionalService[] = [];

  get reservationTripActual(): Reservation {
    return this.reservation.value;
  }

  get reservationTotalActual(): number {
    return this.total.value;
  }

  get reservationGoingTotalActual(): number | null {
    return this.goingTotal.value;
  }

  get reservationLapTotalActual(): number | null {
    return this.lapTotal.value;
  }

  /** The traveller is paying what a stored booking still owes. */
  get isPendingPayment(): boolean {
    return this.pendingPayment();
  }

  /** The booking under change as it is stored. */
  get reservationChangeActual(): ConsultReservation | null {
    return this.booked;
  }

  get additionalServicesChangesGoingActual(): readonly AdditionalService[] {
    return this.offeredGoing;
  }

  get additionalServicesChangesReturnActual(): readonly AdditionalService[] {
    return this.offeredReturn;
  }

  // The whole reservation

  setNextTripPersistence(reservation: Reservation, skipTotals = false): void {
    this.reservation.next(reservation);
    if (!skipTotals) this.calcReservationTotal();
  }

  setCleanTotals(): void {
    this.startFrom(createDefaultReservation());
  }

  /** Gives up what was changed of a stored booking. */
  setBookedReservation(reservation: Reservation, modification: ModificationState): void {
    this.modification.set(modification);
    this.startFrom(reservation);
  }

  /** As when the app starts: nothing of one booking or member reaches the next. */
  clearData(): void {
    this.modification.set(newBooking);
    this.openTickets.set(noOpenTickets);
    this.militaryCard.set('');
    this.pendingPayment.set(false);
    this.booked = null;
    this.offeredGoing = [];
    this.offeredReturn = [];
    this.pointsCard.next(noPoints);
    this.passengersToSave.next(null);
    this.bonusCode.next(noBenefit);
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
    this.changeLeg(leg, {
      from: sailing.puertoOrigenCompleto,
      to: sailing.puertoDestinoCompleto,
      accommodation: offer.codAcomodacion,
      nameAccommodation: offer.tipoNombre,
      departureDate: sailing.fechaSalida,
      departureHour: sailing.horaSalida,
      arrivalsDate: sailing.fechaLlegada,
      arrivalsHour: sailing.horaLlegada,
      duration: sailing.duracion,
      boat: sailing.buque,
      tipoBuque: sailing.tipoBuque,
      codBuque: sailing.codigoBuque,
      // The server pads these codes with blanks.
      destinationPort: sailing.puertoDestino.trim(),
      originPort: sailing.puertoOrigen.trim(),
      ...(keepFares ? {} : { rates: offer.tarifas }),
      enableJourney: true,
    });
    this.calcReservationTotal();
  }

  updateRates(rates: readonly Rate[], leg: TripLeg): void {
    this.changeLeg(leg, { rates });
    this.calcReservationTotal();
  }

  /** A more flexible fare in place of the chosen one. */
  setExtraFlexibility(rate: Rate | undefined, leg: TripLeg): void {
    this.changeExtra(leg, { rate });
    this.calcReservationTotal();
  }

  /**
   * The fares of a search with pets include them. Takes their share out of every fare of the leg,
   * once, so that the pets can be booked as services of their own.
   */
  takePetsOutOfFares(leg: TripLeg, bigPets: number, smallPets: number): void {
    const withoutPets = (rate: Rate): Rate => {
      if (rate.isPetCalculated) return rate;
      const share =
        (rate.tarifaMascotaGrande ?? 0) * bigPets + (rate.tarifaMascotaPequena ?? 0) * smallPets;
      return { ...rate, importeTarifa: euros(rate.importeTarifa - share), isPetCalculated: true };
    };
    const { rates, extra } = this.reservation.value[leg];
    this.changeLeg(leg, {
      rates: rates.map(withoutPets),
      extra: { ...extra, rate: extra.rate && withoutPets(extra.rate) },
    });
    this.calcReservationTotal();
  }

  clearAccommodation(leg: TripLeg): void {
    this.changeLeg(leg, { nameAccommodation: '', accommodation: '' });
  }

  clearDepartureAndArrivalHour(leg: TripLeg): void {
    this.changeLeg(leg, { arrivalsHour: '', departureHour: '' });
  }

  /** The traveller chooses the crossing of a leg anew. A fare upgrade holds for both legs or none. */
  reopenLeg(leg: TripLeg): void {
    this.changeExtra('ida', { rate: undefined });
    this.changeExtra('vuelta', { rate: undefined });
    this.changeLeg(leg, {
      nameAccommodation: '',
      accommodation: '',
      arrivalsHour: '',
      departureHour: '',
      extra: noExtras,
    });
    if (leg === 'ida') this.setCleanTotalsGoing();
    else this.setCleanTotalsLap();
    this.calcReservationTotal();
  }

  // Extras

  setAddAdditionalService(
    { additionalService }: { readonly additionalService: AdditionalService },
    leg: TripLeg,
  ): void {
    this.setAddAdditionalServiceChange(additionalService, leg);
    this.calcReservationTotal();
  }

  /** For a stored booking, whose new total comes from elsewhere. */
  setAddAdditionalServiceChange(service: AdditionalService, leg: TripLeg): void {
    this.changeServices(leg, (services) => [...services, service]);
  }

  /** Removes every unit of the class. */
  setRemoveAdditionalService({ clase }: Pick<AdditionalService, 'clase'>, leg: TripLeg): void {
    this.changeServices(leg, (services) => services.filter((unit) => unit.clase !== clase));
    this.calcReservationTotal();
  }

  /** Removes the first unit of the same kind. */
  setRemoveAdditionalServiceChange(
    { categoria, clase }: Pick<AdditionalService, 'categoria' | 'clase'>,
    leg: TripLeg,
  ): void {
    this.changeServices(leg, (services) => {
      const first = services.findIndex(
        (unit) => unit.categoria === categoria && unit.clase === clase,
      );
      return services.filter((_, index) => index !== first);
    });
  }

  /** Removes the unit of the class that was added last. */
  setRemoveUnicAdditionalService({ clase }: Pick<AdditionalService, 'clase'>, leg: TripLeg): void {
    this.changeServices(leg, (services) => {
      const last = services.map((unit) => unit.clase).lastIndexOf(clase);
      return services.filter((_, index) => index !== last);
    });
    this.calcReservationTotal();
  }

  setRemovePetsAdditionalService(): void {
    this.changeServicesOfBothLegs((services) =>
      services.filter(({ categoria }) => categoria !== ExtraServiceCategory.category2),
    );
  }

  /** The line by which a reservation can carry a contribution to cleaner fuel; there is never more than one. */
  setContributionLine(line: AdditionalService, leg: TripLeg): void {
    this.changeServicesOfBothLegs((services) =>
      services.filter(({ clase }) => clase !== ExtraServiceClass.cvgnl),
    );
    this.setAddAdditionalServiceChange(line, leg);
  }

  /** Another sailing offers the same extras under other codes and hours; the agreed prices stay. */
  refreshAdditionalServices(offered: readonly AdditionalService[], leg: TripLeg): void {
    this.changeServices(leg, (services) =>
      services.map((unit) => {
        const offer = offered.find(({ clase }) => clase === unit.clase);
        if (!offer) return unit;
        const { servicio, fecha, hora, orden } = offer;
        return { ...unit, servicio, fecha, hora, orden };
      }),
    );
  }

  setParking(parking: ParkingExtra | null): void {
    this.changeExtra('ida', { parking: parking ?? {} });
    this.calcReservationTotal();
  }

  setTravelInsurance(travelInsurance: number): void {
    this.changeExtra('ida', { travelInsurance });
    this.calcReservationTotal();
  }

  /** The totals follow with the next operation that changes an amount. */
  clearExtras(leg: TripLeg): void {
    this.changeLeg(leg, { extra: noExtras });
  }

  // Travellers, pets and vehicles

  setAddPassenger(passengers: readonly CheckoutPassenger[], leg: TripLeg): void {
    const { checkout } = this.reservation.value[leg];
    this.changeCheckout(leg, { passengers: [...checkout.passengers, ...passengers] });
  }

  editPassenger(passenger: CheckoutPassenger, index: number): void {
    for (const leg of ['ida', 'vuelta'] as const) {
      const { passengers } = this.reservation.value[leg].checkout;
      this.changeCheckout(leg, {
        passengers: passengers.map((other, position) => (position === index ? passenger : other)),
      });
    }
  }

  clearPassangerInfo(leg: TripLeg): void {
    this.changeCheckout(leg, { passengers: [] });
  }

  setAddPets(pets: readonly CheckoutPet[], leg: TripLeg): void {
    this.changeCheckout(leg, { pets: [...this.reservation.value[leg].checkout.pets, ...pets] });
  }

  clearPets(leg: TripLeg): void {
    this.changeCheckout(leg, { pets: [] });
  }

  setAddVehicles(vehicles: readonly CheckoutVehicle[], leg: TripLeg): void {
    const { checkout } = this.reservation.value[leg];
    this.changeCheckout(leg, { vehicles: [...checkout.vehicles, ...vehicles] });
  }

  clearVehicles(leg: TripLeg): void {
    this.changeCheckout(leg, { vehicles: [] });
  }

  updateInvoice(invoice: InvoiceData): void {
    this.changeCheckout('ida', { invoice });
  }

  setPoints(points: number, leg: TripLeg): void {
    this.changeLeg(leg, { points });
  }

  // Totals

  /**
   * A leg that isn't chosen keeps the total published last. A booking under change has no total of
   * its own here: what is to be paid then depends on what was booked.
   */
  calcReservationTotal(): void {
    const { ida, vuelta } = this.reservation.value;
    const { isModification } = this.modification();
    const fareOf = (leg: ReservationLeg) => (isModification ? leg.rates[0] : fareToPay(leg));
    const going = fareOf(ida)?.importeTarifa ?? 0;
    const lap = fareOf(vuelta)?.importeTarifa ?? 0;

    let total = 0;
    if (!isModification) {
      if (ida.enableJourney) total += going;
      if (vuelta.enableJourney) total += lap;
      total += emissionCharge(this.reservation.value) + sumExtras(this.reservation.value);
    }
    this.total.next(euros(total));
    this.goingTotal.next(euros(ida.enableJourney ? going : this.goingTotal.value));
    this.lapTotal.next(euros(vuelta.enableJourney ? lap : this.lapTotal.value));
  }

  setCleanTotalsGoing(): void {
    const { enableJourney, rates } = this.reservation.value.ida;
    const surcharge = rates[0]?.importeCpe ?? 0;
    const rest = this.total.value - (this.goingTotal.value ?? 0) - surcharge;
    this.total.next(enableJourney ? Math.max(0, euros(rest)) : 0);
    this.goingTotal.next(null);
    this.changeLeg('ida', { enableJourney: false });
  }

  setCleanTotalsLap(): void {
    const { enableJourney, rates } = this.reservation.value.vuelta;
    const surcharge = rates[0]?.importeCpe ?? 0;
    const rest = this.total.value - (this.lapTotal.value ?? 0) - surcharge;
    this.total.next(enableJourney ? Math.max(0, euros(rest)) : 0);
    this.lapTotal.next(null);
    this.changeLeg('vuelta', { enableJourney: false });
    this.assuranceCompleted.next(true);
  }

  setTotalPendingPayment(total: number | string): void {
    this.total.next(Number(total));
  }

  setReservationGoingTotal(total: number | string): void {
    this.goingTotal.next(Number(total));
  }

  setReservationLapTotal(total: number | string): void {
    this.lapTotal.next(Number(total));
  }

  /** What the extras of a leg of a booking under change cost, booked and new ones. */
  getAddedServicesOnBooking(direction: 'go' | 'return'): number {
    const { ida, vuelta } = this.reservation.value;
    const isGoing = direction === TravelDirection.go;
    const current = (isGoing ? ida : vuelta).extra.additionalService;
    const stored = this.modification().isModification ? this.booked : null;
    const booked = isGoing ? stored?.ida.serviciosIda : stored?.vuelta.serviciosVta;
    return euros(getTotalAmountServices(booked ?? [], current) + getPetsServicesAmount(current));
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

  setAddingReturnTrip(addingReturnTrip: boolean): void {
    this.changeModification({ addingReturnTrip });
  }

  setNotRestInitialPrice(notRestInitialPrice: boolean): void {
    this.changeModification({ notRestInitialPrice });
  }

  setAssuranceStatus(isAssuranceRequested: boolean, isAssuranceConditionsAccepted: boolean): void {
    this.changeModification({ isAssuranceRequested, isAssuranceConditionsAccepted });
    this.assuranceCompleted.next(!isAssuranceRequested || isAssuranceConditionsAccepted);
  }

  setChangePersistence(booked: ConsultReservation): void {
    this.booked = booked;
  }

  setAddionalServicesChangeGoing(offered: readonly AdditionalService[]): void {
    this.offeredGoing = offered;
  }

  setAddionalServicesChangeReturn(offered: readonly AdditionalService[]): void {
    this.offeredReturn = offered;
  }

  setIsPendingPayment(isPendingPayment: boolean): void {
    this.pendingPayment.set(isPendingPayment);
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

  setPassengersToSave(passengers: readonly PassengerToSave[]): void {
    this.passengersToSave.next(passengers);
  }

  setBonusCode(code: string): void {
    this.bonusCode.next(code);
  }

  setTim(tim: string): void {
    this.militaryCard.set(tim);
  }

  private startFrom(reservation: Reservation): void {
    this.reservation.next(reservation);
    this.total.next(0);
    this.goingTotal.next(null);
    this.lapTotal.next(null);
    this.assuranceCompleted.next(true);
  }

  // Signals compare by identity: a leg edited in place would not reach the screens that show it.

  private changeLeg(leg: TripLeg, change: Partial<ReservationLeg>): void {
    const reservation = this.reservation.value;
    this.reservation.next({ ...reservation, [leg]: { ...reservation[leg], ...change } });
  }

  private changeExtra(leg: TripLeg, change: Partial<LegExtras>): void {
    this.changeLeg(leg, { extra: { ...this.reservation.value[leg].extra, ...change } });
  }

  private changeCheckout(leg: TripLeg, change: Partial<LegCheckout>): void {
    this.changeLeg(leg, { checkout: { ...this.reservation.value[leg].checkout, ...change } });
  }

  private changeServices(leg: TripLeg, change: ChangeServices): void {
    const { additionalService } = this.reservation.value[leg].extra;
    this.changeExtra(leg, { additionalService: change(additionalService) });
  }

  private changeServicesOfBothLegs(change: ChangeServices): void {
    this.changeServices('ida', change);
    this.changeServices('vuelta', change);
    this.calcReservationTotal();
  }

  private changeModification(change: Partial<ModificationState>): void {
    this.modification.update((state) => ({ ...state, ...change }));
  }
}

type ChangeServices = (services: readonly AdditionalService[]) => readonly AdditionalService[];
