import type { TranslateService } from '@ngx-translate/core';
import { vehicleTypeName } from '../../../booking/codes/vehicle-codes';
import type { PlanningRequest } from '../../../booking/search/planning-request';

/** How a vehicle of the search is called in the booking: by its model, else by its type. */
export function vehicleName(
  { marca, nombreVehiculo, vehiculo }: PlanningRequest,
  number: number,
  translate: TranslateService,
): string {
  if (nombreVehiculo) return `${marca} ${nombreVehiculo}`;
  const type = vehicleTypeName(vehiculo);
  return type
    ? translate.instant(type)
    : `${translate.instant('CHECKOUT.VEHICLE.TEXTS.TEXT_3')} ${number}`;
}
