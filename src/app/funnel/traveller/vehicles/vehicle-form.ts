import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { CheckoutVehicle } from '../../../booking/reservation/reservation';

export type VehicleForm = ReturnType<typeof vehicleForm>;

/** What is asked of one vehicle. */
export function vehicleForm(
  vehicle: CheckoutVehicle | undefined,
  isElectric: boolean,
  hasTrailer: boolean,
) {
  const text = (value = '', isRequired = true) =>
    new FormControl(value, {
      nonNullable: true,
      validators: isRequired ? Validators.required : null,
    });
  return new FormGroup({
    carBrand: text(vehicle?.carBrand, isElectric),
    vehicleRegistration: text(vehicle?.vehicleRegistration),
    trailerBrand: text(vehicle?.trailerBrand, hasTrailer),
    trailerRegistration: text(vehicle?.trailerRegistration, hasTrailer),
    authorizedCard: new FormControl(vehicle?.authorizedCard ?? false, { nonNullable: true }),
  });
}
