import { inject, Service } from '@angular/core';
import { EMPTY, map, type Observable } from 'rxjs';
import { hasDatedReturn } from '../bookings/booked-leg';
import { NewReservationPersService } from '../bookings/new-reservation-pers.service';
import type { TripLeg } from '../codes/trip-codes';
import { ReservationPersService } from '../reservation/reservation-pers.service';
import {
  type BookedCrossing,
  findBookedCrossing,
  findMovedCrossing,
} from '../rules/booked-crossing';
import { NextTripPersService } from '../search/next-trip-pers.service';
import type { PlanningRequest } from '../search/planning-request';
import { ReservationSummaryService } from '../summary/reservation-summary.service';
import { daysOf } from './planning-answer';
import { planningCriteria } from './planning-criteria';
import type { PlanningDay } from './planning-day';
import { PlanningService } from './planning.service';

/** What the company sells of a stored booking on other terms. */
export interface BookedCrossings {
  /** Both are there, or the only one of a one-way booking. */
  readonly isSold: boolean;
  readonly ida?: BookedCrossing;
  readonly vuelta?: BookedCrossing;
  /** One for each way, with all that sails on it. */
  readonly days: readonly PlanningDay[];
}

/** Asks whether the crossings of the booking under change have room for more, and at what price. */
@Service()
export class BookedCrossingsService {
  private readonly planning = inject(PlanningService);
  private readonly searches = inject(NextTripPersService);
  private readonly reservations = inject(ReservationPersService);
  private readonly bookings = inject(NewReservationPersService);
  private readonly summary = inject(ReservationSummaryService);

  /** With another vehicle or other people than booked. The stores stay as they are. */
  find(terms: Partial<PlanningRequest> = {}): Observable<BookedCrossings> {
    return this.ask(terms, findBookedCrossing);
  }

  /** On other days, at the same hours. */
  findMoved(days: Pick<PlanningRequest, 'fechaIda' | 'fechaVuelta'>): Observable<BookedCrossings> {
    return this.ask(days, findMovedCrossing);
  }

  private ask(
    terms: Partial<PlanningRequest>,
    findIn: typeof findBookedCrossing,
  ): Observable<BookedCrossings> {
    const record = this.reservations.reservationChangeActual;
    const booked = this.summary.actualReservation();
    if (!record || !booked) return EMPTY;

    const criteria = planningCriteria(
      { ...this.searches.nextTripPlanningActual, ...terms },
      {
        isPartnerTrip: this.bookings.isVeldrun,
        codFlexibilidad: record.condiciones.flexibilidad.codigoFlexibilidad,
      },
    );
    const { fechaIda, fechaVuelta } = criteria;
    const isTwoWay = hasDatedReturn(record);
    return this.planning.getPlanning(criteria, false).pipe(
      map((answer) => {
        // Of routes with few crossings the days around are told as well.
        const days = answer.filter(
          ({ date, vuelta }) => date === (vuelta ? fechaVuelta : fechaIda),
        );
        const find = (leg: TripLeg) => findIn(daysOf(days, leg), booked[leg]);
        const ida = find('ida');
        const vuelta = isTwoWay ? find('vuelta') : undefined;
        return { isSold: Boolean(ida && (vuelta || !isTwoWay)), ida, vuelta, days };
      }),
    );
  }
}
