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
import { isSharedCabin } from '../../../booking/reservation/shared-cabins';
import {
  findBookedSailing,
  isBookedAccommodation,
  placesToBuy,
  type SoldPlace,
} from '../../../booking/rules/booked-crossing';
import { fareLike } from '../../../booking/rules/fares';
import { isAvailableFreeReplanning } from '../../../booking/rules/rescheduling';
import { ReservationSummaryService } from '../../../booking/summary/reservation-summary.service';

/** What the travellers of one crossing can have in place of their seats or cabins. */
export interface LegAccommodations {
  readonly leg: TripLeg;
  readonly sailing: Sailing;
  readonly offers: readonly SoldAccommodation[];
  /** One of them, also when it is sold out by now. */
  readonly booked: SoldAccommodation;
}

export interface SoldAccommodation extends SoldPlace {
  /** Euros. The emission surcharge is counted with the way out. */
  readonly price: number;
  /** The company has moved the crossing, and lets its travellers have this one at the price they paid. */
  readonly isFree: boolean;
}

/** Only what differs from the booking. */
export type ChosenAccommodations = Readonly<Partial<Record<TripLeg, SoldAccommodation>>>;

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
  getTotal(legs: readonly LegAccommodations[], chosen: ChosenAccommodations): number | undefined {
    if (!this.summary.breakdownInfo()) return undefined;
    const newPrices = this.newPlaces(legs, chosen).map(({ leg, fare, isFree }) => [
      leg,
      isFree ? undefined : priceOf(fare, leg),
    ]);
    return this.summary.costOfFares(Object.fromEntries(newPrices));
  }

  /** The new price of a way that stays, in euros, where it loses its offer to the choice for the other one. */
  priceWithoutOffer(
    { leg }: LegAccommodations,
    legs: readonly LegAccommodations[],
    chosen: ChosenAccommodations,
  ): number | undefined {
    if (chosen[leg]) return undefined;
    const place = this.newPlaces(legs, chosen).find((one) => one.leg === leg && !one.isFree);
    return place && priceOf(place.fare, leg);
  }

  /** Into the stores, to be saved. */
  update(legs: readonly LegAccommodations[], chosen: ChosenAccommodations): void {
    for (const { leg, sailing, offer, fare } of this.newPlaces(legs, chosen)) {
      this.reservations.setDataRateSelected({ ...offer, tarifas: [fare] }, leg, sailing);
    }
  }

  private newPlaces(legs: readonly LegAccommodations[], chosen: ChosenAccommodations) {
    const [paid] = this.summary.actualReservation()?.ida.rates ?? [];
    if (!paid) return [];
    const places = legs.map(({ leg, sailing, booked }) => ({
      ...(chosen[leg] ?? booked),
      leg,
      sailing,
    }));
    const free = places.filter(({ isFree }) => isFree);
    const others = places.filter(({ isFree }) => !isFree);
    const isNew = ({ leg }: { readonly leg: TripLeg }) => chosen[leg] !== undefined;
    return [
      ...free,
      ...placesToBuy(others, isNew, paid).map((place) =>
        // Its offer is lost, and what was paid holds.
        isNew(place) ? place : { ...place, isFree: this.summary.isFree(place.leg) },
      ),
    ];
  }

  private accommodationsOf(
    leg: TripLeg,
    sailing: Sailing,
    bookedLeg: ReservationLeg,
  ): readonly LegAccommodations[] {
    const { acomodaciones } = sailing;
    const upgrades = acomodaciones.flatMap(({ acomodacionNivel2 }) => acomodacionNivel2 ?? []);
    const isBooked = (offer: AccommodationOffer) =>
      isBookedAccommodation(offer, sailing, bookedLeg);
    const offers = [...acomodaciones, ...upgrades].map((offer) =>
      this.named(offer, isBooked(offer) ? bookedLeg.nameAccommodation : ''),
    );
    const onShip = offers.find(isBooked);
    const isForAll = isForAllOf(bookedLeg.checkout.passengers);
    const sold = offers
      .filter((offer) => offer === onShip || (offer.tipoNombre && isForAll(offer)))
      .flatMap((offer) => {
        const fare = fareLike(bookedLeg.rates[0], offer.tarifas);
        if (!fare) return [];
        const isFree = offer !== onShip && this.getFreePlanning(offer, leg, bookedLeg);
        return [{ offer, fare, price: isFree ? 0 : priceOf(fare, leg), isFree }];
      });
    const onSale = sold.find(({ offer }) => offer === onShip);
    const booked = onSale ?? soldOut(bookedLeg, leg, onShip);
    return [{ leg, sailing, booked, offers: onSale ? sold : [booked, ...sold] }];
  }

  private getFreePlanning(
    { codAcomodacion: accommodation }: AccommodationOffer,
    leg: TripLeg,
    bookedLeg: ReservationLeg,
  ): boolean {
    const booking = this.reservations.reservationChangeActual;
    return (
      booking !== null && isAvailableFreeReplanning({ ...bookedLeg, accommodation }, leg, booking)
    );
  }

  /** Neither the timetable nor a booking names everything. */
  private named(offer: AccommodationOffer, bookedName: string): AccommodationOffer {
    const isPrivate = offer.codAcomodacion === AccommodationCode.CVM;
    const tipoNombre = isPrivate
      ? this.translate.instant('ACCOMMODATION.MODAL.PRIVATE')
      : offer.tipoNombre || bookedName;
    return { ...offer, tipoNombre };
  }
}

/** Shared cabins are for men or for women. */
const isForAllOf =
  (passengers: readonly CheckoutPassenger[]) =>
  ({ codAcomodacion }: AccommodationOffer) =>
    !isSharedCabin(codAcomodacion) ||
    passengers.every(({ sex }) => SharedCabinByGender[sex] === codAcomodacion);

const priceOf = ({ importeTarifa, importeCpe }: Rate, leg: TripLeg) =>
  euros(leg === 'ida' ? importeTarifa + importeCpe : importeTarifa);

/** Nobody else can book it any more, but whoever has it keeps it. */
function soldOut(
  { accommodation, nameAccommodation, rates }: ReservationLeg,
  leg: TripLeg,
  onShip: AccommodationOffer | undefined,
): SoldAccommodation {
  const offer = {
    codAcomodacion: accommodation,
    tipoNombre: nameAccommodation || (onShip?.tipoNombre ?? ''),
    butaca: '',
    camarote: '',
    acomodacionNivel2: null,
    tarifas: rates,
  };
  return { offer, fare: rates[0], price: priceOf(rates[0], leg), isFree: false };
}
