import { VehicleTypeCode } from '../../booking/codes/vehicle-codes';
import type { Reservation, ReservationLeg } from '../../booking/reservation/reservation';
import { isRegistered, isTwoWheeler } from './form/described-vehicle';

export interface OfferedChanges {
  readonly registration: boolean;
  readonly change: boolean;
  readonly add: boolean;
  readonly trailer: boolean;
}

/** What can be done about the vehicles of a booking. The first one tells for all, on either way. */
export function offeredChanges({
  ida,
  vuelta,
}: Pick<Reservation, 'ida' | 'vuelta'>): OfferedChanges {
  const legs = [ida, vuelta].filter(({ checkout }) => checkout.vehicles.length > 0);
  if (!legs.length) return { registration: false, change: false, add: true, trailer: false };
  const types = legs.map(typeOf);
  return {
    registration: types.some((type) => isRegistered(type) && type !== VehicleTypeCode.v1),
    change: true,
    add: legs.some(
      (leg) =>
        takesNoTrailer(typeOf(leg)) &&
        leg.checkout.passengers.length > leg.checkout.vehicles.length,
    ),
    trailer:
      !legs.some(({ checkout }) => checkout.vehicles[0].trailerRegistration) &&
      types.some((type) => !takesNoTrailer(type)),
  };
}

const typeOf = ({ checkout }: ReservationLeg) => checkout.vehicles[0].typeVehicle.codeVehicle;

const takesNoTrailer = (type: string) => isTwoWheeler(type) || type === VehicleTypeCode.m0;
