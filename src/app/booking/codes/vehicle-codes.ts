import type { CodeOf } from './code-of.ts';

/** The types by which a vehicle is priced. */
export const VehicleTypeCode = {
  /** Electric car. */
  t0: 'T0',
  t1: 'T1',
  t2: 'T2',
  t3: 'T3',
  t4: 'T4',
  t5: 'T5',
  t6: 'T6',
  t7: 'T7',
  t8: 'T8',
  t9: 'T9',
  /** Caravan. */
  x1: 'X1',
  m1: 'M1',
  /** Electric motorcycle. */
  m0: 'M0',
  /** Moped. */
  v1: 'V1',
  /** Bicycle. */
  b1: 'B1',
  /** Electric scooter. */
  pe: 'PE',
  /** Vans. */
  f1: 'F1',
  f0: 'F0',
  f2: 'F2',
} as const;
export type VehicleTypeCode = CodeOf<typeof VehicleTypeCode>;

/** Types with a name, in the order in which forms offer them; R1 to R4 are trailers. */
export const VehicleTypeName: readonly { readonly code: string; readonly name: string }[] =
  'T0 T1 T2 T3 T4 T5 T6 T7 T8 T9 M1 V1 B1 PE F0 F1 X1 R1 R2 R3 R4'
    .split(' ')
    .map((code) => ({ code, name: `VEHICLE_TYPE.NAMES.${code}` }));

/** Key of what a type is called; vans over 2 m and electric motorcycles have no name. */
export const vehicleTypeName = (type: string): string | undefined =>
  VehicleTypeName.find(({ code }) => code === type)?.name;

/** What the search offers and the form for saved vehicles stores. */
export const VehicleKind = {
  noVehicle: 'no_vehicle',
  e_motor: 'e_motor',
  motor: 'motor',
  motorcycle: 'motorcycle',
  moped: 'moped',
  bike: 'bike',
  eBike: 'e_bike',
  car: 'car',
  eCar: 'ecar',
  caravan: 'caravan',
} as const;
export type VehicleKind = CodeOf<typeof VehicleKind>;

export const VehicleHeightCode = {
  codeN: 'N',
  /** 1.9 m to 2.8 m; also a short caravan. */
  codeS: 'S',
  /** 2.8 m to 4.2 m. */
  codeY: 'Y',
} as const;
export type VehicleHeightCode = CodeOf<typeof VehicleHeightCode>;

/** `longitudVehiculo` by what is brought along. */
export const VehicleLength = {
  /** Caravans, in centimetres. */
  length_700cm: '700',
  length_800cm: '800',
  /** Bike racks, under and over one metre. */
  lessOneMeter: '0',
  moreOneMeter: '1',
  /** Cars. */
  zero: '0',
} as const;

/** Kinds of vehicle that have an icon, by their number. */
export const VehicleIconKind = {
  ecar: 0,
  car: 1,
  caravan: 2,
  motocycle: 3,
  bike: 4,
  eBike: 5,
  moped: 6,
} as const;
export type VehicleIconKind = CodeOf<typeof VehicleIconKind>;

export const VehicleIconTypeCode = {
  car: 'T1',
  ecar: 'T0',
  caravan: 'X1',
  motocycle: 'M1',
  moped: 'V1',
  bike: 'B1',
  eBike: 'PE',
} as const satisfies Record<keyof typeof VehicleIconKind, VehicleTypeCode>;

const tallerTypes: Readonly<Record<string, readonly [taller: string, tallest: string]>> = {
  T1: ['T2', 'T7'],
  T3: ['T4', 'T8'],
  T5: ['T6', 'T9'],
  F0: ['F1', 'F2'],
};

/**
 * The type that a vehicle is priced by with its roof box ("height") or bike rack ("length").
 * A type is raised once only: with both, ask for the height first, the rack then changes nothing.
 */
export function VehicleTypeByExtra(
  dimension: 'height' | 'length',
  type: string,
  extra: string,
  fallback = type,
): string {
  const extras: readonly string[] =
    dimension === 'height'
      ? [VehicleHeightCode.codeS, VehicleHeightCode.codeY]
      : [VehicleLength.lessOneMeter, VehicleLength.moreOneMeter];
  return tallerTypes[type]?.[extras.indexOf(extra)] ?? fallback;
}

/** The height that a type stands for; empty for a vehicle of the usual one. */
export function heightOfType(type: string): VehicleHeightCode | '' {
  const raised = Object.values(tallerTypes);
  if (raised.some(([taller]) => taller === type)) return VehicleHeightCode.codeS;
  return raised.some(([, tallest]) => tallest === type) ? VehicleHeightCode.codeY : '';
}

/** The type of the same vehicle without luggage on its roof. */
export const typeWithoutHeight = (type: string): string =>
  Object.keys(tallerTypes).find((low) => tallerTypes[low]?.includes(type)) ?? type;
