import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { forkJoin, map, type Observable } from 'rxjs';
import { AccommodationCode } from '../../../booking/codes/accommodation-codes';
import { SharedCabinByGender } from '../../../booking/codes/traveller-codes';
import type { TripLeg } from '../../../booking/codes/trip-codes';
import { BookedCrossingsService } from '../../../booking/planning/booked-crossings.service';
import { daysOf } from '../../../booking/planning/planning-answer';
import type { AccommodationOffer, Sailing } from '../../../booking/planning/planning-day';
import type { Rate } from '../../../booking/reservation/rate';
import type { CheckoutPassenger, ReservationLeg } from '../../../booking/reservation/reservation';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { euros } from '../../../booking/reservation/reservation-totals';
import { findBookedSailing, isBookedAccommodation } from '../../../booking/rules/booked-crossing';
import { isAvailableFreeReplanningBySelection } from '../../../booking/rules/rescheduling';
import { ReservationSummaryService } from '../../../booking/summary/reservation-summary.service';

/** What the travellers of one crossing can have in place of their seats or cabins. */
export interface LegAccommodations {
  readonly leg: TripLeg;
  readonly sailing: Sailing;
  readonly offers: readonly SoldAccommodation[];
  /** One of them, also when it is sold out by now. */
  readonly booked: SoldAccommodation;
}

export interface SoldAccommodation {
  readonly offer: AccommodationOffer;
  /** Of the booked flexibility, as long as it is sold. */
  readonly fare: Rate;
  /** Euros. The emission surcharge is counted with the way out. */
  readonly price: number;
  /** The company has moved the crossing, and lets its travellers have this one at the price they paid. */
  readonly isFree: boolean;
}

/** Other seats and cabins on the crossings of a stored booking. */
@Service()
export class ChangeAccommodationService {
  private readonly crossings = inject(BookedCrossingsService);
  private readonly reservations = inject(ReservationPersService);
  private readonly summary = inject(ReservationSummaryService);
  private readonly translate = inject(TranslateService);

  /** Of each crossing that is still on sale. */
  getInfoTravel(): Observable<readonly LegAccommodations[]> {
    return forkJoin([this.crossings.find(), this.summary.getInfo()]).pipe(
      map(([{ days }]) => {
        const reservation = this.summary.actualReservation();
        const legs = days.some(({ vuelta }) => vuelta) ? (['ida', 'vuelta'] as const) : ['ida'];
        return (legs as readonly TripLeg[]).flatMap((leg) => {
          const booked = reservation?.[leg];
          const sailing = booked && findBookedSailing(daysOf(days, leg), booked);
          return sailing ? this.accommodationsOf(leg, sailing, booked) : [];
        });
      }),
    );
  }

  /**
   * Euros to be paid for other accommodations, below 0 for cheaper ones. Nobody knows them once the
   * booking isn't the one any more that they were compared with.
   */
  getTotal(chosen: Readonly<Partial<Record<TripLeg, SoldAccommodation>>>): number | undefined {
    if (!this.summary.breakdownInfo()) return undefined;
    const newPrice = (one?: SoldAccommodation) => (one?.isFree ? undefined : one?.price);
    return this.summary.costOfFares({ ida: newPrice(chosen.ida), vuelta: newPrice(chosen.vuelta) });
  }

  /** Into the stores, to be saved. */
  update({ leg, sailing }: LegAccommodations, { offer, fare }: SoldAccommodation): void {
    this.reservations.setDataRateSelected({ ...offer, tarifas: [fare] }, leg, sailing);
  }

  private accommodationsOf(
    leg: TripLeg,
    sailing: Sailing,
    bookedLeg: ReservationLeg,
  ): readonly LegAccommodations[] {
    const { acomodaciones } = sailing;
    const upgrades = acomodaciones.flatMap(({ acomodacionNivel2 }) => acomodacionNivel2 ?? []);
    const offers = [...acomodaciones, ...upgrades];
    const isBooked = (offer: AccommodationOffer) =>
      isBookedAccommodation(offer, bookedLeg) ||
      // Some bookings don't name it.
      (offer.codAcomodacion === AccommodationCode.CVM && !bookedLeg.nameAccommodation);
    // Once the fares of the booked kind are sold out, there are still the most flexible ones.
    const flexibilities = [...bookedLeg.rates, ...(offers.find(isBooked)?.tarifas.slice(-1) ?? [])];
    const sold = offers.filter(isForAllOf(bookedLeg.checkout.passengers)).flatMap((offer) => {
      const [fare] = flexibilities.flatMap(({ codFlexibilidad, codTarifa }) => {
        const fares = offer.tarifas.filter((one) => one.codFlexibilidad === codFlexibilidad);
        // An offer is kept, but none is taken in passing.
        return [...fares.filter((one) => one.codTarifa === codTarifa), ...fares];
      });
      const isFree = this.getFreePlanning(offer, leg);
      if (!fare) return [];
      const price = isFree ? 0 : priceOf(fare, leg);
      return [{ offer: this.named(offer), fare, price, isFree, isBooked: isBooked(offer) }];
    });
    const onSale = sold.find((one) => one.isBooked);
    const booked = onSale ?? soldOut(bookedLeg, leg);
    return [{ leg, sailing, booked, offers: onSale ? sold : [booked, ...sold] }];
  }

  private getFreePlanning({ codAcomodacion }: AccommodationOffer, leg: TripLeg): boolean {
    const booking = this.reservations.reservationChangeActual;
    return booking !== null && isAvailableFreeReplanningBySelection(codAcomodacion, leg, booking);
  }

  private named(offer: AccommodationOffer): AccommodationOffer {
    if (offer.codAcomodacion !== AccommodationCode.CVM) return offer;
    return { ...offer, tipoNombre: this.translate.instant('ACCOMMODATION.MODAL.PRIVATE') };
  }
}

/** Shared cabins are for men or for women. */
const isForAllOf =
  (passengers: readonly CheckoutPassenger[]) =>
  ({ codAcomodacion }: AccommodationOffer) =>
    !Object.values(SharedCabinByGender).includes(codAcomodacion) ||
    passengers.every(({ sex }) => SharedCabinByGender[sex] === codAcomodacion);

const priceOf = ({ importeTarifa, importeCpe }: Rate, leg: TripLeg) =>
  euros(leg === 'ida' ? importeTarifa + importeCpe : importeTarifa);

/** Nobody else can book it any more, but whoever has it keeps it. */
function soldOut(
  { accommodation, nameAccommodation, rates }: ReservationLeg,
  leg: TripLeg,
): SoldAccommodation {
  const offer = {
    codAcomodacion: accommodation,
    tipoNombre: nameAccommodation,
    butaca: '',
    camarote: '',
    acomodacionNivel2: null,
    tarifas: rates,
  };
  return { offer, fare: rates[0], price: priceOf(rates[0], leg), isFree: false };
}
