import { inject, Service } from '@angular/core';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import type { CheckoutVehicle } from '../../booking/reservation/reservation';
import { NextTripPersService } from '../../booking/search/next-trip-pers.service';
import type { PlanningRequest } from '../../booking/search/planning-request';

/** The vehicles of the booking that is being changed. */
@Service()
export class VehicleChangesService {
  private readonly reservations = inject(ReservationPersService);
  private readonly searches = inject(NextTripPersService);

  get booked(): readonly CheckoutVehicle[] {
    return this.reservations.reservationTripActual.ida.checkout.vehicles;
  }

  /** The company takes one list for both ways, and some of what it wants to know from the criteria. */
  replace(vehicles: readonly CheckoutVehicle[], criteria: Partial<PlanningRequest> = {}): void {
    this.searches.updateNextTripPlanning(criteria);
    this.reservations.clearVehicles('ida');
    this.reservations.clearVehicles('vuelta');
    this.reservations.setAddVehicles(vehicles, 'ida');
  }
}
