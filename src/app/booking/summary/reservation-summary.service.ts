import { computed, inject, Service, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { EMPTY, type Observable, of, tap } from 'rxjs';
import { StorageService } from '../../core/storage/storage.service';
import { bookedServices } from '../bookings/booked-leg';
import { consultReservationToReservationPers } from '../bookings/booked-reservation';
import type { BookedServiceLine, ConsultReservation } from '../bookings/consult-reservation';
import { DesgloseImporteService } from '../bookings/desglose-importe.service';
import type { LegBreakdown, PriceBreakdown } from '../bookings/price-breakdown';
import { StoreService } from '../bookings/store.service';
import { CheckinStoreService } from '../check-in/checkin-store.service';
import { isSeatProduct, unpaidSeats } from '../check-in/seat-products';
import { type TripLeg, TripType } from '../codes/trip-codes';
import type { AdditionalService } from '../extras/additional-service';
import { PointsService } from '../points/points.service';
import { ReservationPersService } from '../reservation/reservation-pers.service';
import {
  emissionCharge,
  euros,
  fareToPay,
  totalWithoutFares,
} from '../reservation/reservation-totals';
import { addedUnits } from '../reservation/units';
import { fareNameKey } from '../rules/fares';
import { isAsBooked, isBookedPlace } from '../rules/booked-crossing';
import { travelsFree } from '../rules/party';
import {
  isANotRetarifTravel,
  isAvailableFreeReplanning,
  isReplanning,
} from '../rules/rescheduling';
import { NextTripPersService } from '../search/next-trip-pers.service';

interface LoadedBreakdown {
  readonly booking: ConsultReservation;
  readonly breakdown: PriceBreakdown;
}

const INSURANCE = 'SEGUROAN';
const EMISSIONS = 'CPE_';

/**
 * What a booking costs: the footer, the price summary and the checkout show the same. All totals
 * are live where templates and `computed` read them.
 */
@Service()
export class ReservationSummaryService {
  private readonly reservations = inject(ReservationPersService);
  private readonly searches = inject(NextTripPersService);
  private readonly storage = inject(StorageService);
  private readonly checkin = inject(CheckinStoreService);
  private readonly points = inject(PointsService);
  private readonly breakdowns = inject(DesgloseImporteService);
  private readonly confirmed = inject(StoreService);
  private readonly translate = inject(TranslateService);
  private readonly router = inject(Router);

  private readonly reservation = this.reservations.reservation;
  private readonly goingTotal = toSignal(this.reservations.reservationGoingTotal$);
  private readonly lapTotal = toSignal(this.reservations.reservationLapTotal$);
  private readonly search = this.searches.search;
  private readonly contribution = toSignal(this.storage.getColaborateGNL());

  private readonly confirmation = signal(false);
  /** The summary tells of a booking that has just been made. */
  readonly isConfirmationBooking = this.confirmation.asReadonly();

  /** The stored booking that is being changed or has just been made, as it is booked. */
  readonly actualReservationResponse = computed(() => {
    if (this.reservations.getModifyinbReservation().isModification) {
      return this.reservations.reservationChangeActual;
    }
    return this.confirmation() ? this.confirmed.getConsultReservation() : null;
  });
  readonly actualReservation = computed(() => {
    const booking = this.actualReservationResponse();
    const translate = (key: string) => this.translate.instant(key);
    return booking && consultReservationToReservationPers(booking, translate);
  });

  private readonly loaded = signal<LoadedBreakdown | null>(null);
  /** How its price splits; none until `getInfo` has loaded it, also after each change. */
  readonly breakdownInfo = computed(() => {
    const loaded = this.loaded();
    return loaded?.booking === this.actualReservationResponse() ? loaded?.breakdown : undefined;
  });

  /** Of a new booking, without the contribution to cleaner fuel. */
  readonly getBookingTotal = toSignal(this.reservations.reservationTotal$, { requireSync: true });

  /** Of a new booking, with it. */
  readonly getReservationTotal = computed(() => {
    const { planning } = this.search();
    const pets = [planning.mascotasGrandes, planning.mascotasPequenas].map(Number);
    const total = travelsFree(planning)
      ? totalWithoutFares(this.reservation(), pets[0], pets[1])
      : this.getBookingTotal();
    return total + (this.contribution() ?? 0);
  });

  readonly getCurrentGoTotal = computed(() => this.currentTotal('ida'));
  readonly getCurrentReturnTotal = computed(() => this.currentTotal('vuelta'));

  /** What a stored booking costs once it is changed. */
  readonly getCurrentBookingTotal = computed(() => {
    if (!this.breakdownInfo()) return euros(this.reservation().importesTotales.importeReserva);
    return euros(
      this.getCurrentGoTotal() +
        (this.isTwoWay() ? this.getCurrentReturnTotal() : 0) +
        emissionCharge(this.reservation()) +
        this.insuranceCharge() +
        this.otherCharges(),
    );
  });
  /** What is to be paid for the change; below 0 for a cheaper trip. */
  readonly getTotalToPay = computed(() =>
    euros(this.getCurrentBookingTotal() - (this.breakdownInfo()?.importeTotalReserva ?? 0)),
  );
  readonly insuranceCharge = computed(() => this.charges((id) => id === INSURANCE));
  readonly otherCharges = computed(() =>
    this.charges((id) => id !== INSURANCE && !id.startsWith(EMISSIONS)),
  );

  /** Chosen places, and extras that weren't booked before. */
  readonly getTotalCheckinGo = computed(() => this.checkinTotal('ida'));
  readonly getTotalCheckinReturn = computed(() => this.checkinTotal('vuelta'));
  readonly getTotalCheckin = computed(() =>
    euros(this.getTotalCheckinGo() + this.getTotalCheckinReturn()),
  );

  /** The extras that a check-in adds. Places are no extras here, though they are sold as such. */
  checkinExtras(leg: TripLeg): readonly AdditionalService[] {
    const units = this.reservation()[leg].extra.additionalService;
    return addedUnits(units, this.bookedBeforeCheckin(leg)).filter((unit) => !isSeatProduct(unit));
  }

  /** What the foot of the page shows, whatever is being booked, changed or checked in. */
  getTotal(): number {
    if (this.checkin.isCheckinView(this.router.url)) return this.getTotalCheckin();
    const { isModification, joined } = this.reservations.getModifyinbReservation();
    if (!isModification) return this.getReservationTotal();
    return euros((joined?.price ?? this.getCurrentBookingTotal()) + (this.contribution() ?? 0));
  }

  /**
   * What new fares cost more than the booked ones, below 0 for cheaper ones. All else stays as it is,
   * also a leg without a new fare.
   */
  costOfFares(fares: Readonly<Partial<Record<TripLeg, number>>>): number {
    const emissions = this.charges((id) => id.startsWith(EMISSIONS));
    const costs = this.legs().map((leg) => {
      const fare = fares[leg];
      // The way out carries the emissions of both.
      const booked = this.bookedFare(leg) + (leg === 'ida' ? emissions : 0);
      return fare === undefined ? 0 : fare - booked;
    });
    return euros(costs.reduce((sum, cost) => sum + cost, 0));
  }

  setIsAConfirmationBooking(isConfirmation: boolean): void {
    this.confirmation.set(isConfirmation);
  }

  /** Loads how the price of the stored booking splits. */
  getInfo(): Observable<PriceBreakdown> {
    const booking = this.actualReservationResponse();
    if (!booking) return EMPTY;
    return this.breakdowns
      .getDesgloseReservation(booking.reserva.localizadorReserva)
      .pipe(tap((answer) => this.loaded.set({ booking, breakdown: withoutFreeFares(answer) })));
  }

  getDiscountData() {
    const { promoCode, promoCodeValue } = this.search().planning;
    const { ida, vuelta } = this.reservation();
    const discounts = [ida, vuelta].map(({ rates }) => rates[0]?.importeDescuento ?? 0);
    const totalDiscount = euros(discounts[0] + discounts[1]);
    return { promoCodeValue, totalDiscount, show: promoCode !== '' && totalDiscount >= 0 };
  }

  /** The points that the booking earns: asked for once, but anew while a change is chosen. */
  getPoints(): Observable<number> {
    if (this.reservations.getModifyinbReservation().isModification) {
      return this.points.estimate(this.getCurrentBookingTotal());
    }
    const { points } = this.reservation().ida;
    if (points > 0) return of(points);
    return this.points.estimate().pipe(tap((earned) => this.reservations.setPoints(earned, 'ida')));
  }

  /** Name of the fare of a leg; empty for one without a name. */
  getExtraRateDescription(leg: TripLeg): string {
    const name = fareNameKey(fareToPay(this.reservation()[leg])?.codFlexibilidad);
    return name ? this.translate.instant(name) : '';
  }

  /**
   * The fare that was paid stands as long as no other crossing is chosen, and for one that costs the
   * same or may be had in its place.
   */
  keepsFare(leg: TripLeg): boolean {
    const chosen = this.reservation()[leg];
    const booked = this.actualReservation()?.[leg];
    return (
      !chosen.enableJourney ||
      (booked !== undefined && isAsBooked(chosen, booked)) ||
      this.chosenFare(leg) === this.bookedFare(leg) ||
      this.costsNothingMore(leg)
    );
  }

  /** What was paid for the places on a leg; 0 as long as it isn't loaded. */
  bookedFare(leg: TripLeg): number {
    const breakdown = this.breakdownInfo();
    const total = leg === 'ida' ? breakdown?.importeTotalIda : breakdown?.importeTotalVuelta;
    return euros((total ?? 0) - this.bookedExtras(leg));
  }

  /** Another crossing of the leg may be had for what was paid, emissions included. */
  costsNothingMore(leg: TripLeg): boolean {
    return this.isFree(leg) || this.isOnShortWays();
  }

  /**
   * The company moved the leg before: the traveller may move it again, and pays no more for it either where it
   * stays and only its kind of fare changes.
   */
  isFree(leg: TripLeg, chosen = this.reservation()[leg]): boolean {
    const record = this.reservations.reservationChangeActual;
    const booked = this.actualReservation()?.[leg];
    const isMeant =
      isReplanning(this.searches.optionSelectedToChangeActual) ||
      (booked !== undefined && isBookedPlace(chosen, booked));
    return record !== null && isMeant && isAvailableFreeReplanning(chosen, leg, record);
  }

  /** Another crossing is looked for, and every leg still has the one that is booked. */
  keepsCrossings(): boolean {
    const booked = this.actualReservation();
    return (
      booked !== null &&
      isReplanning(this.searches.optionSelectedToChangeActual) &&
      this.legs().every((leg) => isAsBooked(this.reservation()[leg], booked[leg]))
    );
  }

  /**
   * So it is with all legs, and wherever nothing is to be paid: the company need not price any anew, and
   * whoever has moved to a cheaper crossing can go back. A cheaper one may pay for new extras, though.
   */
  keepsPaidFares(): boolean {
    const legs = this.legs();
    const extras = legs.reduce(
      (cost, leg) =>
        cost + this.reservations.getAddedServicesOnBooking(leg) - this.bookedExtras(leg),
      0,
    );
    return (
      legs.every((leg) => this.keepsFare(leg)) || (this.getTotalToPay() <= 0 && euros(extras) <= 0)
    );
  }

  /** There the fares that were paid hold for another crossing soon before or after. */
  private isOnShortWays(): boolean {
    const booked = this.reservations.reservationChangeActual;
    return (
      booked !== null &&
      isReplanning(this.searches.optionSelectedToChangeActual) &&
      this.legs().every((leg) => isANotRetarifTravel(this.reservation()[leg], leg, booked))
    );
  }

  private currentTotal(leg: TripLeg): number {
    const fare = this.keepsFare(leg) ? this.bookedFare(leg) : this.chosenFare(leg);
    return euros(fare + this.reservations.getAddedServicesOnBooking(leg));
  }

  private chosenFare(leg: TripLeg): number {
    return euros(leg === 'ida' ? this.goingTotal() : this.lapTotal());
  }

  private bookedExtras(leg: TripLeg): number {
    const extras = this.breakdownInfo()?.[leg]?.serviciosAdicionales ?? [];
    return extras.reduce((sum, { importe }) => sum + importe, 0);
  }

  private isTwoWay(): boolean {
    return this.search().tripType === TripType.idaVuelta;
  }

  private legs(): readonly TripLeg[] {
    return this.isTwoWay() ? ['ida', 'vuelta'] : ['ida'];
  }

  private charges(isMeant: (id: string) => boolean): number {
    const charges =
      this.breakdownInfo()?.cargos.filter(({ idServicio }) => isMeant(idServicio)) ?? [];
    return euros(charges.reduce((sum, { importe }) => sum + importe, 0));
  }

  private checkinTotal(leg: TripLeg): number {
    const places = this.checkin.breakdownCheckinStore()[leg];
    const unpaid = unpaidSeats(this.reservation()[leg], places, this.bookedBeforeCheckin(leg));
    return euros(
      unpaid.reduce((sum, { amount }) => sum + amount, 0) +
        this.checkinExtras(leg).reduce((sum, { precio }) => sum + precio, 0),
    );
  }

  /** Where a check-in has just ended, what was paid in it is told, which is booked by now. */
  private bookedBeforeCheckin(leg: TripLeg): readonly BookedServiceLine[] {
    const before = this.confirmation() ? this.checkin.bookedBefore : null;
    return bookedServices(before ?? this.reservations.reservationChangeActual, leg);
  }
}

/** Where a leg costs no more than its extras, its travellers travel free. */
function withoutFreeFares(breakdown: PriceBreakdown): PriceBreakdown {
  const adjust = (leg: LegBreakdown, total: number): LegBreakdown => {
    const extras = leg.serviciosAdicionales.reduce((sum, one) => sum + one.importe, 0);
    if (total !== 0 && euros(total - extras) !== 0) return leg;
    return { ...leg, pasajeros: leg.pasajeros.map((one) => ({ ...one, importe: 0 })) };
  };
  const { ida, vuelta, importeTotalIda, importeTotalVuelta } = breakdown;
  return {
    ...breakdown,
    ida: adjust(ida, importeTotalIda),
    vuelta: vuelta && adjust(vuelta, importeTotalVuelta),
  };
}
