import { computed, inject, Injectable, signal } from '@angular/core';
import { CarSearch } from '../../../booking/cars/car-search';
import { VehicleTypeCode } from '../../../booking/codes/vehicle-codes';
import type { DescribedVehicle } from './described-vehicle';

const nothing: DescribedVehicle = { kind: '', car: null, name: '', registrations: [] };

/**
 * The vehicle that is being described. Provided by the page, together with the search for its car,
 * and shared with `app-vehicle-form`.
 */
@Injectable()
export class VehicleDraft {
  private readonly cars = inject(CarSearch);
  private readonly typed = signal(nothing);

  readonly vehicle = computed<DescribedVehicle>(() => {
    const vehicle = this.typed();
    return vehicle.kind === VehicleTypeCode.t1 ? { ...vehicle, car: this.cars.car() } : vehicle;
  });

  start(vehicle: DescribedVehicle): void {
    this.typed.set(vehicle);
    this.cars.start(vehicle.car ?? { make: '', model: '', type: '' });
  }

  change(change: Partial<Omit<DescribedVehicle, 'kind' | 'car'>>): void {
    this.typed.update((vehicle) => ({ ...vehicle, ...change }));
  }

  /** Nothing that was said of another kind holds for this one. */
  chooseKind(kind: string): void {
    const { name } = this.typed();
    const registrations = kind === VehicleTypeCode.m1 ? [] : [''];
    this.start({ ...nothing, kind, name, registrations });
  }
}
