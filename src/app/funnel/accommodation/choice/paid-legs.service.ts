import { computed, inject, Service } from '@angular/core';
import { isCamarote } from '../../../booking/codes/accommodation-codes';
import { YesNo } from '../../../booking/codes/booking-codes';
import type { TripLeg } from '../../../booking/codes/trip-codes';
import type { Sailing } from '../../../booking/planning/planning-day';
import { takeCrossing } from '../../../booking/reservation/chosen-crossing';
import type { Rate } from '../../../booking/reservation/rate';
import type { ReservationLeg } from '../../../booking/reservation/reservation';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { isAsBooked, isBookedPlace, withoutOffer } from '../../../booking/rules/booked-crossing';
import { ReservationSummaryService } from '../../../booking/summary/reservation-summary.service';
import { CrossingSearchService } from '../results/crossing-search.service';
import type { CrossingChoice } from './crossing-choice';

/** What has been paid of a stored booking, while crossings are chosen for it. */
@Service()
export class PaidLegsService {
  private readonly reservations = inject(ReservationPersService);
  private readonly summary = inject(ReservationSummaryService);
  private readonly search = inject(CrossingSearchService);

  /** None for a new booking. */
  readonly booked = computed(() =>
    this.reservations.getModifyinbReservation().isModification
      ? this.summary.actualReservation()
      : null,
  );

  /** None for a place that isn't booked yet. */
  faresOf(leg: TripLeg, place: ReservationLeg): readonly Rate[] | undefined {
    const booked = this.booked()?.[leg];
    return booked && isBookedPlace(place, booked) ? booked.rates : undefined;
  }

  /** The leg is as it is booked, and costs nothing more. */
  isPaid(leg: TripLeg): boolean {
    const booked = this.booked()?.[leg];
    const chosen = this.reservations.reservation()[leg];
    return (
      booked !== undefined &&
      (isAsBooked(chosen, booked) || (isBookedPlace(chosen, booked) && this.summary.isFree(leg)))
    );
  }

  /** So it is, or another crossing may be had in its place. */
  costsNothingMore(leg: TripLeg): boolean {
    return this.isPaid(leg) || this.summary.costsNothingMore(leg);
  }

  /** Nobody else can buy a place that is sold out, but whoever has it can come back to it. */
  withBookedPlace(sailing: Sailing): Sailing {
    const leg = sailing.vuelta ? 'vuelta' : 'ida';
    const booked = this.booked()?.[leg];
    if (!booked) return sailing;
    const { accommodation, nameAccommodation, rates } = booked;
    const isCabin = isCamarote(accommodation);
    const place = {
      codAcomodacion: accommodation,
      tipoNombre: nameAccommodation,
      butaca: isCabin ? YesNo.no : YesNo.si,
      camarote: isCabin ? YesNo.si : YesNo.no,
      acomodacionNivel2: null,
      tarifas: rates.map((rate) => ({ ...rate, importeTarifa: this.summary.bookedFare(leg) })),
    };
    const isOnSale = sailing.acomodaciones
      .flatMap((offer) => [offer, offer.acomodacionNivel2])
      .some((offer) => offer?.codAcomodacion === accommodation && offer.tarifas.length > 0);
    const reservation = this.reservations.reservationTripActual;
    return isOnSale || !this.faresOf(leg, takeCrossing(reservation, leg, place, sailing)[leg])
      ? sailing
      : { ...sailing, acomodaciones: [...sailing.acomodaciones, place] };
  }

  /** The same place at its normal fare; none when it isn't sold any more. */
  soldWithoutOffer(leg: TripLeg): Pick<CrossingChoice, 'selected' | 'planning'> | undefined {
    const sold = this.search.findBooked(leg, this.reservations.reservationTripActual[leg]);
    const fare = sold && withoutOffer(sold);
    return fare && { selected: { ...sold.offer, tarifas: [fare] }, planning: sold.sailing };
  }

  /**
   * The way out carries the emissions of both ways. A new fare tells them, and the booking what was paid for
   * them, unless a way back has come to it.
   */
  countEmissions(isWayOutChosen: boolean): void {
    const { isModification, addingReturnTrip } = this.reservations.getModifyinbReservation();
    if (!isModification) return;
    const { ida, vuelta } = this.reservations.reservationTripActual;
    const paid = this.reservations.reservationChangeActual?.valoracion.detalleImporte.importeCPE;
    const withReturn =
      addingReturnTrip && vuelta.enableJourney ? this.search.emissionsWith(ida) : undefined;
    const isNew = isWayOutChosen && !this.costsNothingMore('ida');
    this.reservations.setEmissionCharge(isNew ? 0 : (withReturn ?? paid ?? 0));
  }
}
