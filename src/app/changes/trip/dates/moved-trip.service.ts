import { inject, Service } from '@angular/core';
import { EMPTY, map, type Observable, of, switchMap } from 'rxjs';
import type { TripLeg } from '../../../booking/codes/trip-codes';
import {
  type BookedCrossings,
  BookedCrossingsService,
} from '../../../booking/planning/booked-crossings.service';
import { takeCrossing } from '../../../booking/reservation/chosen-crossing';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import type { Reservation } from '../../../booking/reservation/reservation';
import { type BookedCrossing, placesToBuy } from '../../../booking/rules/booked-crossing';
import {
  isANotRetarifTravel,
  isAvailableFreeReplanning,
} from '../../../booking/rules/rescheduling';
import { isInTimeOrder, isOpenTicket } from '../../../booking/rules/trip-times';
import type { PlanningRequest } from '../../../booking/search/planning-request';
import { ReservationSummaryService } from '../../../booking/summary/reservation-summary.service';

type Days = Pick<PlanningRequest, 'fechaIda' | 'fechaVuelta'>;

export type Unavailable = 'NOT_AVAILABLE' | 'NOT_AVAILABLE_HOUR';

/** The crossings of a booking on other days. */
export interface MovedTrip {
  readonly legs: readonly MovedLeg[];
  /** What is to be paid for them, in euros. */
  readonly price: number;
  /** They cost less than the booked ones, of which nothing is given back. */
  readonly isCheaper: boolean;
  /** Stays on its day, and is paid at its normal fare since the other way isn't on offer. */
  readonly withoutOffer?: TripLeg;
  /** The fares that were paid hold: the company has moved the trip before, or the way is short. */
  readonly isFree: boolean;
}

interface MovedLeg extends BookedCrossing {
  readonly leg: TripLeg;
}

/** Moves a stored booking to other days, with the same hours and accommodation. */
@Service()
export class MovedTripService {
  private readonly crossings = inject(BookedCrossingsService);
  private readonly reservations = inject(ReservationPersService);
  private readonly summary = inject(ReservationSummaryService);

  /** Without such crossings it tells whether something else is sold on these days. */
  find(days: Days): Observable<MovedTrip | Unavailable> {
    const booked = this.summary.actualReservation();
    if (!booked) return EMPTY;
    return this.crossings
      .findMoved(days)
      .pipe(
        switchMap((found) =>
          found.isSold && isInOrder(found, booked)
            ? this.summary.getInfo().pipe(map(() => this.priced(found, booked)))
            : of<Unavailable>(hasOthers(found, booked) ? 'NOT_AVAILABLE_HOUR' : 'NOT_AVAILABLE'),
        ),
      );
  }

  /** Into the stores, to be saved. */
  take({ legs }: MovedTrip): void {
    for (const { leg, offer, fare, sailing } of legs) {
      this.reservations.setDataRateSelected({ ...offer, tarifas: [fare] }, leg, sailing);
    }
  }

  private priced(found: BookedCrossings, booked: Reservation): MovedTrip {
    const legs = (['ida', 'vuelta'] as const).flatMap((leg) => {
      const crossing = found[leg];
      return crossing ? [{ leg, ...crossing }] : [];
    });
    const isMoved = ({ leg, sailing }: MovedLeg) =>
      sailing.fechaSalida !== booked[leg].departureDate;
    if (this.isFree(legs, booked)) {
      return { legs: legs.filter(isMoved), price: 0, isCheaper: false, isFree: true };
    }
    const bought = placesToBuy(legs, isMoved, booked.ida.rates[0]);
    const newFares = bought.map(({ leg, fare }) => [leg, fare.importeReserva]);
    const cost = this.summary.costOfFares(Object.fromEntries(newFares));
    const withoutOffer = bought.find((one) => !isMoved(one))?.leg;
    return {
      legs: bought,
      price: Math.max(0, cost),
      isCheaper: cost < 0,
      isFree: false,
      withoutOffer,
    };
  }

  /** One leg that may move for free takes the other along; on short ways paid fares hold for both or none. */
  private isFree(legs: readonly MovedLeg[], booked: Reservation): boolean {
    const record = this.reservations.reservationChangeActual;
    if (!record) return false;
    const moved = legs.map(({ leg, offer, sailing }) => ({
      leg,
      chosen: takeCrossing(booked, leg, offer, sailing)[leg],
    }));
    const terms = { isAnyClass: true, isFirstNoticeEnough: true };
    return (
      moved.some(({ leg, chosen }) => isAvailableFreeReplanning(chosen, leg, record, terms)) ||
      moved.every(({ leg, chosen }) => isANotRetarifTravel(chosen, leg, record))
    );
  }
}

/** There and back on one day, the booked hours may come too close. */
function isInOrder({ ida, vuelta }: BookedCrossings, booked: Reservation): boolean {
  if (!ida || !vuelta) return true;
  const { originPort, destinationPort, departureHour } = booked.ida;
  return (
    isOpenTicket(originPort, destinationPort, departureHour) ||
    isOpenTicket(originPort, destinationPort, booked.vuelta.departureHour) ||
    isInTimeOrder(vuelta.sailing, 'vuelta', takeCrossing(booked, 'ida', ida.offer, ida.sailing))
  );
}

/**
 * Other hours, or other accommodation on the booked crossing. Also on a day without any crossing: the page
 * of crossings leads to the days around.
 */
function hasOthers({ days, ...found }: BookedCrossings, booked: Reservation): boolean {
  return days.some(({ vuelta, travel: { trayectos } }) => {
    const leg = vuelta ? 'vuelta' : 'ida';
    const { departureHour, arrivalsHour } = booked[leg];
    return (
      trayectos.length === 0 ||
      trayectos.some(
        ({ horaSalida, horaLlegada, acomodaciones }) =>
          horaSalida !== departureHour ||
          horaLlegada !== arrivalsHour ||
          (!found[leg] && acomodaciones.some(({ tarifas }) => tarifas.length > 0)),
      )
    );
  });
}
