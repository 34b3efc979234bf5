import { VehicleKind, VehicleTypeCode } from './vehicle-codes.ts';

/** A kind of vehicle as the search offers it. */
export interface VehicleKindEntry {
  readonly kind: VehicleKind;
  /** The type it is searched by; a car's follows from its model, height and rack. */
  readonly code: VehicleTypeCode;
  /** Key of the text that follows the number of vehicles. */
  readonly text: string;
}

const entry = (kind: VehicleKind, code: VehicleTypeCode, text: string): VehicleKindEntry => ({
  kind,
  code,
  text: `VEHICLE.${text}`,
});

export const car = entry(VehicleKind.car, VehicleTypeCode.t1, 'CARS');

export const VehicleKinds: readonly VehicleKindEntry[] = [
  car,
  entry(VehicleKind.eCar, VehicleTypeCode.t0, 'E_CARS'),
  entry(VehicleKind.caravan, VehicleTypeCode.x1, 'CARAVANS'),
  entry(VehicleKind.motor, VehicleTypeCode.m1, 'MOTORCYCLES'),
  entry(VehicleKind.e_motor, VehicleTypeCode.m0, 'E_MOTORCYCLES'),
  entry(VehicleKind.moped, VehicleTypeCode.v1, 'MOPEDS'),
  entry(VehicleKind.bike, VehicleTypeCode.b1, 'BIKES'),
  entry(VehicleKind.eBike, VehicleTypeCode.pe, 'E_BIKES'),
];

/** Every type without a kind of its own is a car or van. */
export const vehicleKindOfCode = (code: string): VehicleKindEntry =>
  VehicleKinds.find((entry) => entry.code === code) ?? car;
