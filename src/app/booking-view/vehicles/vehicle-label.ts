import { VehicleTypeCode } from '../../booking/codes/vehicle-codes';
import { StringUtils } from '../../core/utilities/string-utils';

/** What a booked vehicle is called, as travellers read it. */
export function vehicleLabel(
  name: string,
  type: string,
  isPartnerTrip: boolean,
  translate: (key: string) => string,
): string {
  if (type === VehicleTypeCode.t0) return translate('CHECKOUT.VEHICLE.TEXTS.TEXT_4');
  if (type === VehicleTypeCode.x1 && isPartnerTrip) return translate('VEHICLE.BIG_VEHICLE');
  // Some names were written for a page's markup.
  const text = name.replaceAll('&lt;', '<').replaceAll('&gt;', '>');
  // Makes and models come in capitals, the app's own texts as they are to be read.
  return StringUtils.fromCapitals(text);
}
