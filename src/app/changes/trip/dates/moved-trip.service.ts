import { inject, Service } from '@angular/core';
import { map, type Observable, of, switchMap } from 'rxjs';
import type { TripLeg } from '../../../booking/codes/trip-codes';
import {
  type BookedCrossings,
  BookedCrossingsService,
} from '../../../booking/planning/booked-crossings.service';
import { takeCrossing } from '../../../booking/reservation/chosen-crossing';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import type { BookedCrossing } from '../../../booking/rules/booked-crossing';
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
  /** The fares that were paid hold: the company has moved the trip before, or the way is short. */
  readonly isFree: boolean;
}

interface MovedLeg extends BookedCrossing {
  readonly leg: TripLeg;
}

/** Moves a stored booking to other days, with the same hours, accommodation and fare. */
@Service()
export class MovedTripService {
  private readonly crossings = inject(BookedCrossingsService);
  private readonly reservations = inject(ReservationPersService);
  private readonly summary = inject(ReservationSummaryService);

  /** Without such crossings it tells whether others sail on these days. */
  find(days: Days): Observable<MovedTrip | Unavailable> {
    return this.crossings
      .findMoved(days)
      .pipe(
        switchMap((found) =>
          found.isSold && this.isInOrder(found)
            ? this.summary.getInfo().pipe(map(() => this.priced(found)))
            : of<Unavailable>(this.hasOtherHours(found) ? 'NOT_AVAILABLE_HOUR' : 'NOT_AVAILABLE'),
        ),
      );
  }

  /** Into the stores, to be saved. */
  take({ legs }: MovedTrip): void {
    for (const { leg, offer, sailing } of legs) {
      this.reservations.setDataRateSelected(offer, leg, sailing);
    }
  }

  private priced(found: BookedCrossings): MovedTrip {
    const booked = this.summary.actualReservation();
    const legs = (['ida', 'vuelta'] as const).flatMap((leg) => {
      const crossing = found[leg];
      return crossing ? [{ leg, ...crossing }] : [];
    });
    // One leg that may move for free takes the other along; paid fares hold for both or none.
    const isFree =
      legs.some((leg) => this.applies(isAvailableFreeReplanning, leg)) ||
      legs.every((leg) => this.applies(isANotRetarifTravel, leg));
    // A leg that stays on its day keeps the fare that was paid.
    const newFares = legs
      .filter(({ leg, sailing }) => sailing.fechaSalida !== booked?.[leg].departureDate)
      .map(({ leg, fare }) => [leg, fare.importeReserva]);
    const cost = this.summary.costOfFares(Object.fromEntries(newFares));
    return { legs, price: isFree ? 0 : Math.max(0, cost), isCheaper: !isFree && cost < 0, isFree };
  }

  private applies(
    rule: typeof isAvailableFreeReplanning,
    { leg, offer, sailing }: MovedLeg,
  ): boolean {
    const record = this.reservations.reservationChangeActual;
    const booked = this.summary.actualReservation();
    return (
      record !== null &&
      booked !== null &&
      rule(takeCrossing(booked, leg, offer, sailing), leg, record)
    );
  }

  /** There and back on one day, the booked hours may come too close. */
  private isInOrder({ ida, vuelta }: BookedCrossings): boolean {
    const booked = this.summary.actualReservation();
    if (!booked || !ida || !vuelta) return true;
    const { originPort, destinationPort, departureHour } = booked.ida;
    return (
      isOpenTicket(originPort, destinationPort, departureHour) ||
      isOpenTicket(originPort, destinationPort, booked.vuelta.departureHour) ||
      isInTimeOrder(vuelta.sailing, 'vuelta', takeCrossing(booked, 'ida', ida.offer, ida.sailing))
    );
  }

  /** Also on a day without any crossing: the page of crossings leads to the days around. */
  private hasOtherHours({ days }: BookedCrossings): boolean {
    const booked = this.summary.actualReservation();
    return days.some(({ vuelta, travel: { trayectos } }) => {
      const leg = booked?.[vuelta ? 'vuelta' : 'ida'];
      return (
        trayectos.length === 0 ||
        trayectos.some(
          ({ horaSalida, horaLlegada }) =>
            horaSalida !== leg?.departureHour || horaLlegada !== leg.arrivalsHour,
        )
      );
    });
  }
}
