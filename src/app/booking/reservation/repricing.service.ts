import { inject, Service } from '@angular/core';
import { defer, map, type Observable } from 'rxjs';
import { NewReservationPersService } from '../bookings/new-reservation-pers.service';
import type { TripLeg } from '../codes/trip-codes';
import { planningCriteria } from '../planning/planning-criteria';
import { daysOf } from '../planning/planning-answer';
import type { PlanningDay } from '../planning/planning-day';
import { PlanningService } from '../planning/planning.service';
import { flexibilityOf, isNormalFare, promotionalFaresFirst } from '../rules/fares';
import { findSameCrossing } from '../rules/same-crossing';
import { NextTripPersService } from '../search/next-trip-pers.service';
import type { PlanningRequest } from '../search/planning-request';
import type { LegPrices } from './chosen-crossing';
import type { Rate } from './rate';
import { ReservationPersService } from './reservation-pers.service';
import { fareToPay } from './reservation-totals';

/** Marks the promotion code while a vehicle has an authorised parking card. */
const parkingCardMark = '#TEA';

/** What else than before the chosen crossings are priced for. */
interface PriceTerms {
  readonly residencia?: string;
  readonly hasParkingCard?: boolean;
}

/** Prices the chosen crossings anew for travellers, or a vehicle, who pay other fares. */
@Service()
export class RepricingService {
  private readonly planning = inject(PlanningService);
  private readonly searches = inject(NextTripPersService);
  private readonly reservations = inject(ReservationPersService);
  private readonly bookings = inject(NewReservationPersService);

  /** The fares as they stand are those of a vehicle with a parking card. */
  get hasParkingCard(): boolean {
    return this.reservations.reservationTripActual.ida.rates[0]?.isForParkingCard ?? false;
  }

  /** Whether that is so for every chosen crossing. */
  isPricedFor(hasParkingCard: boolean): boolean {
    const { ida, vuelta } = this.reservations.reservationTripActual;
    return (this.searches.isTwoWay ? [ida, vuelta] : [ida]).every(
      ({ rates }) => (rates[0]?.isForParkingCard ?? false) === hasParkingCard,
    );
  }

  /**
   * Tells whether the new prices hold. Until they are there, and when the company doesn't sell a
   * chosen crossing on these terms, all stays as it is.
   */
  reprice({
    residencia = this.searches.nextTripPlanningActual.residencia,
    hasParkingCard = this.hasParkingCard,
  }: PriceTerms): Observable<boolean> {
    return defer(() =>
      this.planning.getPlanning(this.request(residencia, hasParkingCard), false),
    ).pipe(
      map((days) => {
        const isSold = this.takePrices(days, hasParkingCard);
        if (isSold) this.searches.updateNextTripPlanning({ residencia });
        return isSold;
      }),
    );
  }

  private request(residencia: string, hasParkingCard: boolean): PlanningRequest {
    const criteria = planningCriteria(
      { ...this.searches.nextTripPlanningActual, residencia },
      { isPartnerTrip: this.bookings.isVeldrun, codFlexibilidad: this.bookedFlexibility() },
    );
    const { rates } = this.reservations.reservationTripActual.ida;
    return {
      ...criteria,
      promoCode: criteria.promoCode + (hasParkingCard ? parkingCardMark : ''),
      // Pets that are booked as services must not be in the fare as well.
      ...(rates[0].isPetCalculated && { mascotasGrandes: '0', mascotasPequenas: '0' }),
    };
  }

  /** A stored booking keeps its flexibility. */
  private bookedFlexibility(): string | undefined {
    if (!this.reservations.getModifyinbReservation().isModification) return undefined;
    const { ida, vuelta } = this.reservations.reservationTripActual;
    return flexibilityOf(fareToPay(ida), vuelta.enableJourney ? fareToPay(vuelta) : undefined);
  }

  private takePrices(days: readonly PlanningDay[], isForParkingCard: boolean): boolean {
    const { isTwoWay } = this.searches;
    const ida = this.pricesOf('ida', days, isForParkingCard);
    const vuelta = isTwoWay ? this.pricesOf('vuelta', days, isForParkingCard) : undefined;
    if (!ida || (isTwoWay && !vuelta)) return false;
    this.reservations.setPrices({ ida, vuelta });
    return true;
  }

  private pricesOf(
    leg: TripLeg,
    days: readonly PlanningDay[],
    isForParkingCard: boolean,
  ): LegPrices | undefined {
    const chosen = this.reservations.reservationTripActual[leg];
    const same = findSameCrossing(daysOf(days, leg), chosen);
    if (!same) return undefined;

    const { isPetCalculated } = chosen.rates[0];
    const [fare, ...others] = same.selected.tarifas.map((rate): Rate => ({
      ...rate,
      isPetCalculated,
      isForParkingCard,
    }));
    const rates = [fare, ...(isNormalFare(fare) ? others : promotionalFaresFirst(others))];
    const upgrade = rates.find(
      ({ codFlexibilidad }) => codFlexibilidad === chosen.extra.rate?.codFlexibilidad,
    );
    return { rates, upgrade };
  }
}
