import { TitleCasePipe } from '@angular/common';
import type { TranslateService } from '@ngx-translate/core';
import { VehicleTypeCode, VehicleTypeName } from '../../../booking/codes/vehicle-codes';
import type { PlanningRequest } from '../../../booking/search/planning-request';

/** How a vehicle of the search is called in the booking: by its model, else by its type. */
export function vehicleName(
  { marca, nombreVehiculo, vehiculo }: PlanningRequest,
  number: number,
  translate: TranslateService,
): string {
  if (nombreVehiculo) return `${marca} ${nombreVehiculo}`;
  const type = VehicleTypeName.find(({ code }) => code === vehiculo);
  return type
    ? translate.instant(type.name)
    : `${translate.instant('CHECKOUT.VEHICLE.TEXTS.TEXT_3')} ${number}`;
}

const titleCase = new TitleCasePipe();

/** As travellers read it. */
export function vehicleLabel(
  name: string,
  type: string,
  isPartnerTrip: boolean,
  translate: TranslateService,
): string {
  if (type !== VehicleTypeCode.x1) {
    // Some names were written for a page's markup.
    const text = name.replaceAll('&lt;', '<').replaceAll('&gt;', '>');
    // Makes and models come in capitals, the app's own texts as they are to be read.
    return text === text.toUpperCase() ? titleCase.transform(text) : text;
  }
  return isPartnerTrip ? translate.instant('VEHICLE.BIG_VEHICLE') : name;
}
