import { inject, Service } from '@angular/core';
import { bookedServices } from '../bookings/booked-leg';
import type { BookedServiceLine } from '../bookings/consult-reservation';
import type { TripLeg } from '../codes/trip-codes';
import { ReservationPersService } from '../reservation/reservation-pers.service';
import { addedUnits, standingUnits } from '../reservation/units';
import { countPassengers } from '../rules/party';
import { NextTripPersService } from '../search/next-trip-pers.service';
import type { AdditionalService } from './additional-service';

/** What tells one extra from another: however many are sold, they are units of the same. */
type ExtraKind = Pick<AdditionalService, 'categoria' | 'clase'>;

export const isSameExtra = (one: ExtraKind, other: ExtraKind): boolean =>
  one.categoria === other.categoria && one.clase === other.clase;

/**
 * How many of an extra the reservation holds, and whether there can be one more or less. What a
 * stored booking has stays in it while it is changed. Screens may ask in their templates: all
 * answers follow the reservation.
 */
@Service()
export class ExtraUnitsService {
  private readonly reservations = inject(ReservationPersService);
  private readonly searches = inject(NextTripPersService);

  private readonly reservation = this.reservations.reservation;

  /** Everybody who travels, babies too. */
  get travellers(): number {
    return countPassengers(this.searches.nextTripPlanningActual);
  }

  /** All units of a leg. */
  on(leg: TripLeg): readonly AdditionalService[] {
    return this.reservation()[leg].extra.additionalService;
  }

  count(extra: ExtraKind, leg: TripLeg): number {
    return this.on(leg).filter((unit) => isSameExtra(unit, extra)).length;
  }

  /** On any leg. */
  isAdded(extra: ExtraKind): boolean {
    return this.count(extra, 'ida') + this.count(extra, 'vuelta') > 0;
  }

  /** How many the stored booking holds that is being changed. */
  booked(extra: ExtraKind, leg: TripLeg): number {
    return this.bookedOn(leg).find((line) => isSameExtra(line, extra))?.cantidad ?? 0;
  }

  /** The units that go beyond what the stored booking holds. */
  added(leg: TripLeg): readonly AdditionalService[] {
    return addedUnits(this.on(leg), this.bookedOn(leg));
  }

  /** All that a leg costs extras for, also what a change has left as it is booked. */
  standing(leg: TripLeg): readonly AdditionalService[] {
    return standingUnits(this.on(leg), this.bookedOn(leg));
  }

  isBooked(extra: ExtraKind): boolean {
    return this.booked(extra, 'ida') + this.booked(extra, 'vuelta') > 0;
  }

  /** One for each traveller at most. */
  canAdd(extra: ExtraKind, leg: TripLeg): boolean {
    return this.count(extra, leg) < Math.max(1, this.travellers);
  }

  canRemove(extra: ExtraKind, leg: TripLeg): boolean {
    const count = this.count(extra, leg);
    return count > 0 && count !== this.booked(extra, leg);
  }

  add(additionalService: AdditionalService, leg: TripLeg, units = 1): void {
    for (let unit = 0; unit < units; unit++) {
      this.reservations.setAddAdditionalService({ additionalService }, leg);
    }
  }

  /** A car in the port of departure. The days are told twice, as units that are paid and with the car. */
  park(offer: AdditionalService, numberDays: number, vehicleRegistration: string): void {
    this.removeAll(offer, 'ida');
    this.add(offer, 'ida', numberDays);
    this.reservations.setParking({ numberDays, vehicleRegistration });
  }

  /** One unit. */
  remove(extra: ExtraKind, leg: TripLeg): void {
    this.reservations.setRemoveUnicAdditionalService(extra, leg);
  }

  /** What wasn't booked before. */
  removeNew(extra: ExtraKind, leg: TripLeg): void {
    for (let left = this.count(extra, leg) - this.booked(extra, leg); left > 0; left--) {
      this.remove(extra, leg);
    }
  }

  /** Every unit, on both legs or on the given one. */
  removeAll(extra: ExtraKind, leg?: TripLeg): void {
    const legs = leg ? [leg] : (['ida', 'vuelta'] as const);
    for (const one of legs) this.reservations.setRemoveAdditionalService(extra, one);
  }

  private bookedOn(leg: TripLeg): readonly BookedServiceLine[] {
    return bookedServices(this.reservations.reservationChangeActual, leg);
  }
}
