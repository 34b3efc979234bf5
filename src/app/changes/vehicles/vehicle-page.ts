import { computed, Directive, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { VehicleTypeName } from '../../booking/codes/vehicle-codes';
import type { BookedCrossings } from '../../booking/planning/booked-crossings.service';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import {
  bookedVehicleFare,
  criteriaOf,
  isComplete,
  recordsOf,
  vehicleFare,
} from './form/described-vehicle';
import { VehicleDraft } from './form/vehicle-draft';
import { VehicleChangesService } from './vehicle-changes.service';

/** A page that gives a stored booking another vehicle than it has. */
@Directive()
export abstract class VehiclePage {
  protected readonly draft = inject(VehicleDraft);
  protected readonly vehicles = inject(VehicleChangesService);
  private readonly translate = inject(TranslateService);
  private readonly bookedFare = bookedVehicleFare(
    inject(ReservationPersService).reservationTripActual.ida.rates[0],
  );

  protected readonly isComplete = computed(() => isComplete(this.draft.vehicle()));
  protected readonly criteria = computed(() => ({
    ...criteriaOf(this.draft.vehicle()),
    // The travellers have their places: only the vehicle needs one.
    adultos: '1',
    menores: '0',
    bebes: '0',
  }));

  protected readonly summary = computed(() => {
    const { kind, car, registrations } = this.draft.vehicle();
    const name = VehicleTypeName.find(({ code }) => code === kind)?.name;
    const vehicle = car ? `${car.make} ${car.model}`.trim() : name && this.translate.instant(name);
    return [vehicle, ...registrations].filter(Boolean).join(', ');
  });

  /** What it costs more than the vehicles that are booked. */
  protected readonly priceOf = (found: BookedCrossings) =>
    vehicleFare(found, this.draft.vehicle().registrations.length) - this.bookedFare;

  protected readonly change = () => {
    const vehicle = this.draft.vehicle();
    this.vehicles.replace(recordsOf(vehicle), criteriaOf(vehicle));
  };
}
