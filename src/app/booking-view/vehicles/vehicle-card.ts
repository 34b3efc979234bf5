import { VehicleKind, vehicleTypeName } from '../../booking/codes/vehicle-codes';
import { vehicleKindOfCode, VehicleKinds } from '../../booking/codes/vehicle-kinds';
import type { SearchVehicle } from '../../booking/search/new-booking-search.service';
import type { CustomerDataItem, SavedVehicle } from '../../core/club/customer-data';

/** A vehicle as it is offered. */
export interface VehicleCard {
  /** What is known of it before the traveller is asked. */
  readonly vehicle: SearchVehicle;
  readonly icon: string;
  /** A translation key, or a name that is the same in all languages. */
  readonly title: string;
  readonly registration?: string;
  /** The route doesn't take it. */
  readonly isRefused?: boolean;
}

export const noVehicleCard: VehicleCard = {
  vehicle: { kind: VehicleKind.noVehicle, amount: 0 },
  icon: 'corvenna-human',
  title: 'VEHICLE.NO_VEHICLES',
};

/** The partner operator parts vehicles by their size. */
const partnerNames: Partial<Record<VehicleKind, string>> = {
  [VehicleKind.car]: 'VEHICLE.TOURISM',
  [VehicleKind.caravan]: 'VEHICLE.BIG_VEHICLE',
};

export function kindCards(isPartnerTrip: boolean): readonly VehicleCard[] {
  return VehicleKinds.map(({ kind, name, icon }) => ({
    vehicle: { kind },
    icon,
    title: (isPartnerTrip && partnerNames[kind]) || name,
  }));
}

/** The others are known by their make alone. */
const kindsWithModel: readonly VehicleKind[] = [
  VehicleKind.car,
  VehicleKind.eCar,
  VehicleKind.caravan,
];

export function savedVehicleCard(saved: CustomerDataItem<SavedVehicle>): VehicleCard {
  const { vehicle_type: type, brand, model, registration_number: registration } = saved.data;
  const { kind, name, icon } = vehicleKindOfCode(type);
  const names = kindsWithModel.includes(kind) ? [brand, model] : [brand];
  return {
    vehicle: { kind, mark: brand, model, saved },
    icon,
    title: names.filter(Boolean).join(' ') || (vehicleTypeName(type) ?? name),
    registration,
  };
}
