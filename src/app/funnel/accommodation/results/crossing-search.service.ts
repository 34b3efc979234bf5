import { computed, inject, Service, signal } from '@angular/core';
import { map, type Observable, Subscription } from 'rxjs';
import { NewReservationPersService } from '../../../booking/bookings/new-reservation-pers.service';
import { flexibilitiesOf } from '../../../booking/bookings/booked-reservation';
import type { TripLeg } from '../../../booking/codes/trip-codes';
import { bookedTermsFirst } from '../../../booking/planning/booked-terms';
import { planningCriteria } from '../../../booking/planning/planning-criteria';
import { daysOf } from '../../../booking/planning/planning-answer';
import type { PlanningDay } from '../../../booking/planning/planning-day';
import { PlanningService } from '../../../booking/planning/planning.service';
import type { ReservationLeg } from '../../../booking/reservation/reservation';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import {
  type BookedCrossing,
  findBookedCrossing,
  findBookedSailing,
} from '../../../booking/rules/booked-crossing';
import { hasSailed } from '../../../booking/rules/trip-times';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import type { PlanningRequest } from '../../../booking/search/planning-request';
import { loggable } from '../../../core/errors/loggable';
import { hasCrossings, isRangeOfDays } from './found-crossings';
import { RefusedPromotionService } from './refused-promotion.service';

/**
 * Asks for the crossings of the search under way and keeps the latest answer. It outlives its page,
 * which the kit drops while the traveller edits the search.
 */
@Service()
export class CrossingSearchService {
  private readonly planning = inject(PlanningService);
  private readonly searches = inject(NextTripPersService);
  private readonly reservations = inject(ReservationPersService);
  private readonly bookings = inject(NewReservationPersService);
  private readonly refusedPromotion = inject(RefusedPromotionService);

  private request = Subscription.EMPTY;

  /** Empty while the first answer is waited for, and after a failure. */
  readonly days = signal<readonly PlanningDay[] | undefined>(undefined);
  readonly hasFailed = signal(false);
  /** There is no way out to choose, and so no way back either. */
  readonly isStuck = computed(() => {
    const days = this.days();
    return (
      this.hasFailed() ||
      (days !== undefined && !isRangeOfDays(days) && !hasCrossings(daysOf(days, 'ida')))
    );
  });

  /** Takes the place of a search that isn't answered yet. */
  searchPlanning(show = (days: readonly PlanningDay[]) => this.show(days)): void {
    this.cancel();
    this.days.set(undefined);
    this.hasFailed.set(false);

    this.request = this.find({}).subscribe({
      next: show,
      error: (error: unknown) => {
        // The page itself tells the traveller, and lets them try again.
        console.warn('Crossings could not be loaded', loggable(error));
        this.hasFailed.set(true);
      },
    });
  }

  show(days: readonly PlanningDay[]): void {
    this.days.set(days);
    const { promoCodeValue } = this.searches.nextTripPlanningActual;
    if (promoCodeValue && !hasCrossings(days)) this.refusedPromotion.explain(promoCodeValue);
  }

  /** The crossings of the search with another wish, to be shown once the search has it. */
  find(change: Partial<PlanningRequest>, isRepeated = false): Observable<readonly PlanningDay[]> {
    const { nextTrip, planning } = this.searches.searchActual;
    const { isModification } = this.reservations.getModifyinbReservation();
    const booked = isModification ? this.reservations.reservationChangeActual : null;
    const criteria = planningCriteria(
      { ...planning, ...change },
      {
        isPartnerTrip: this.bookings.isVeldrun,
        codFlexibilidad: booked?.condiciones.flexibilidad.codigoFlexibilidad,
        isRepeated,
      },
    );
    const isRange = Boolean(nextTrip.calendar3DaysCheck) && !isModification;
    const days$ = this.planning.getPlanning(criteria, isRange);
    return booked
      ? days$.pipe(map((days) => bookedTermsFirst(days, flexibilitiesOf(booked))))
      : days$;
  }

  /**
   * What the emissions of both ways cost by now. Every fare of the booked way out tells it, and those of other
   * ships of its day when it is sold out.
   */
  emissionsWith(booked: ReservationLeg): number | undefined {
    const days = this.bookedDay('ida', booked);
    const sailings = days.flatMap(({ travel }) => travel.trayectos);
    return [findBookedSailing(days, booked), ...sailings]
      .flatMap((sailing) => sailing?.acomodaciones ?? [])
      .flatMap(({ tarifas }) => tarifas)
      .at(0)?.importeCpe;
  }

  /** What is booked for a leg, as it is sold by now. */
  findBooked(leg: TripLeg, booked: ReservationLeg): BookedCrossing | undefined {
    return findBookedCrossing(this.bookedDay(leg, booked), booked);
  }

  /** The searched day is over, or one of the crossings has left. */
  isOutdated(): boolean {
    if (this.searches.isDayOver()) return true;
    const sailings = (this.days() ?? []).flatMap(({ travel }) => travel.trayectos);
    return sailings.some(({ fechaSalida, horaSalida }) => hasSailed(fechaSalida, horaSalida));
  }

  /** A page that is left doesn't wait for its answer. */
  cancel(): void {
    this.request.unsubscribe();
    this.refusedPromotion.cancel();
  }

  /** Where ships are few, the days around are told as well. */
  private bookedDay(leg: TripLeg, { departureDate }: ReservationLeg): readonly PlanningDay[] {
    return daysOf(this.days() ?? [], leg).filter(({ date }) => date === departureDate);
  }
}
