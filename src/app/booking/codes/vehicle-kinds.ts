import {
  VehicleIconKind,
  VehicleIconTypeCode,
  VehicleKind,
  VehicleTypeCode,
} from './vehicle-codes.ts';

/** A kind of vehicle as the search offers it. */
export interface VehicleKindEntry {
  readonly kind: VehicleKind;
  /** The type it is searched by; a car's follows from its model, height and rack. */
  readonly code: VehicleTypeCode;
  /** Keys of its name, and of the text that follows the number of vehicles. */
  readonly name: string;
  readonly text: string;
  readonly icon: string;
}

const entry = (
  kind: VehicleKind,
  code: VehicleTypeCode,
  name: string,
  text: string,
  icon: string,
): VehicleKindEntry => ({
  kind,
  code,
  name: `VEHICLE.${name}`,
  text: `VEHICLE.${text}`,
  icon: `corvenna-${icon}`,
});

const car = entry(VehicleKind.car, VehicleTypeCode.t1, 'CAR', 'CARS', 'car');

/** In the order in which they are offered. */
export const VehicleKinds: readonly VehicleKindEntry[] = [
  car,
  entry(VehicleKind.eCar, VehicleTypeCode.t0, 'E_CAR1', 'E_CARS', 'ecar'),
  entry(VehicleKind.caravan, VehicleTypeCode.x1, 'CARAVAN', 'CARAVANS', 'caravan'),
  entry(VehicleKind.motor, VehicleTypeCode.m1, 'MOTORCYCLE', 'MOTORCYCLES', 'motorcycle'),
  entry(VehicleKind.e_motor, VehicleTypeCode.m0, 'E_MOTORCYCLE', 'E_MOTORCYCLES', 'motorcycle'),
  entry(VehicleKind.moped, VehicleTypeCode.v1, 'MOPED', 'MOPEDS', 'moped'),
  entry(VehicleKind.bike, VehicleTypeCode.b1, 'BIKE', 'BIKES', 'bike'),
  entry(VehicleKind.eBike, VehicleTypeCode.pe, 'E_BIKE', 'E_BIKES', 'ebike'),
];

/** Every type without a kind of its own is a car or van. */
export const vehicleKindOfCode = (code: string): VehicleKindEntry =>
  VehicleKinds.find((entry) => entry.code === code) ?? car;

/** The card service keeps the number of a kind ("3") or the type of a known model ("T1"). */
export function vehicleCodeOfCard(vehicleType: string): string {
  const kinds = Object.keys(VehicleIconKind) as (keyof typeof VehicleIconKind)[];
  const kind = kinds.find((one) => String(VehicleIconKind[one]) === vehicleType);
  return kind ? VehicleIconTypeCode[kind] : vehicleType || car.code;
}

export const vehicleKindOfCard = (vehicleType: string): VehicleKindEntry =>
  vehicleKindOfCode(vehicleCodeOfCard(vehicleType));
