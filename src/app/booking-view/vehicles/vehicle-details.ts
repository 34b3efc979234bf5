import { Directive, input } from '@angular/core';
import type { SearchVehicle } from '../../booking/search/new-booking-search.service';
import { ModalBase } from '../../ui-kit/dialog/modal-base';

/** A dialog that asks for what has to be known of a vehicle. Gives the vehicle, or null when it is left. */
@Directive()
export abstract class VehicleDetails extends ModalBase<SearchVehicle | null> {
  /** What is known of it already. */
  readonly vehicle = input.required<SearchVehicle>();
}
