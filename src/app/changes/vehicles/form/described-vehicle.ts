import type { BookedCrossings } from '../../../booking/planning/booked-crossings.service';
import type { Car } from '../../../booking/cars/car-search';
import {
  heightOfType,
  typeWithoutHeight,
  VehicleHeightCode,
  VehicleLength,
  VehicleTypeByExtra,
  VehicleTypeCode,
} from '../../../booking/codes/vehicle-codes';
import { vehicleKindOfCode } from '../../../booking/codes/vehicle-kinds';
import type { Rate } from '../../../booking/reservation/rate';
import type { CheckoutVehicle } from '../../../booking/reservation/reservation';
import type { PlanningRequest } from '../../../booking/search/planning-request';

export interface DescribedTrailer {
  /** "R1" to "R4" */
  readonly type: string;
  /** Make and model in one. */
  readonly brand: string;
  readonly registration: string;
}

/** The vehicles of a booking, all alike, as the traveller describes them. */
export interface DescribedVehicle {
  /** The type that stands for the kind: "T1" for every car or van that isn't electric. */
  readonly kind: string;
  /** What the kind was booked as, where the form doesn't tell it apart. */
  readonly bookedType?: string;
  /** Null until it is clear which one is meant. Other kinds keep what they were booked as. */
  readonly car: Car | null;
  /** Make and model of an electric car. */
  readonly name: string;
  /** One for each vehicle, empty for bicycles. */
  readonly registrations: readonly string[];
  /** With the luggage on the roof of a car or motorhome; missing without any, empty until it is chosen. */
  readonly height?: string;
  /** Of a caravan. */
  readonly length?: string;
  readonly trailer?: DescribedTrailer;
}

export const noTrailer: DescribedTrailer = { type: '', brand: '', registration: '' };

const unregistered: readonly string[] = [VehicleTypeCode.b1, VehicleTypeCode.pe];
export const isRegistered = (kind: string): boolean => !unregistered.includes(kind);

const twoWheelers: readonly string[] = [VehicleTypeCode.m1, VehicleTypeCode.v1, ...unregistered];
/** Several of them can travel on one booking. */
export const isTwoWheeler = (kind: string): boolean => twoWheelers.includes(kind);

/** The company takes 30 characters. */
export const isFilled = (text: string): boolean => text.trim() !== '' && text.length <= 30;

export const isTrailerComplete = ({ type, brand, registration }: DescribedTrailer): boolean =>
  [type, brand, registration].every(isFilled);

/** Nothing is missing that the company wants to know. */
export function isComplete(vehicle: DescribedVehicle): boolean {
  const { kind, registrations, trailer } = vehicle;
  return (
    isKnown(vehicle) &&
    registrations.length > 0 &&
    (!isRegistered(kind) || registrations.every(isFilled)) &&
    (!trailer || isTrailerComplete(trailer))
  );
}

function isKnown({ kind, car, name, height, length }: DescribedVehicle): boolean {
  if (height === '') return false;
  switch (kind) {
    case VehicleTypeCode.t1:
      return car !== null;
    case VehicleTypeCode.t0:
      return isFilled(name);
    case VehicleTypeCode.x1:
      return Boolean(length);
    default:
      return isTwoWheeler(kind);
  }
}

/** The type that it is priced by. */
export function typeOf({ kind, bookedType, car, height }: DescribedVehicle): string {
  if (kind !== VehicleTypeCode.t1) return bookedType ?? kind;
  return car ? VehicleTypeByExtra('height', car.type, height ?? '') : '';
}

/** The vehicle in the words of a search, which are also those of a booking that is saved. */
export function criteriaOf(vehicle: DescribedVehicle) {
  const { kind, car, name, registrations, height = '', length, trailer } = vehicle;
  return {
    vehiculo: typeOf(vehicle),
    numVehiculos: registrations.length,
    marca: car?.make ?? '',
    modelo: car?.model ?? '',
    nombreVehiculo: kind === VehicleTypeCode.t0 ? name : car ? `${car.make} ${car.model}` : '',
    alturaVehiculo: height,
    longitudVehiculo: length ?? VehicleLength.zero,
    remolque: trailer?.type ?? '',
  } satisfies Partial<PlanningRequest>;
}

export function recordsOf(vehicle: DescribedVehicle): readonly CheckoutVehicle[] {
  const { marca: carBrand, modelo: carModel, nombreVehiculo } = criteriaOf(vehicle);
  const { registrations, trailer } = vehicle;
  return registrations.map((vehicleRegistration) => ({
    typeVehicle: { codeVehicle: typeOf(vehicle), nameVehicle: nombreVehiculo || null },
    vehicleRegistration,
    carBrand,
    carModel,
    trailerBrand: trailer?.brand ?? '',
    trailerRegistration: trailer?.registration ?? '',
  }));
}

/** What the stores hold of a stored booking's vehicles, of which there is at least one. */
export function bookedVehicle(
  { vehiculo, marca, modelo, alturaVehiculo, longitudVehiculo, remolque }: PlanningRequest,
  vehicles: readonly CheckoutVehicle[],
): DescribedVehicle {
  const kind = kindOf(vehiculo);
  // The luggage on a car's roof is booked with the type only.
  const height = kind === VehicleTypeCode.t1 ? heightOfType(vehiculo) : alturaVehiculo;
  const [{ trailerBrand: brand = '', trailerRegistration: registration = '' }] = vehicles;
  return {
    kind,
    bookedType: vehiculo,
    car:
      kind === VehicleTypeCode.t1 || (kind !== VehicleTypeCode.t0 && marca)
        ? { make: marca, model: modelo, type: typeWithoutHeight(vehiculo) }
        : null,
    name: kind === VehicleTypeCode.t0 ? `${marca} ${modelo}`.trim() : '',
    registrations: vehicles.map(({ vehicleRegistration }) => vehicleRegistration),
    height: height === VehicleHeightCode.codeN ? undefined : height || undefined,
    length:
      kind !== VehicleTypeCode.x1
        ? undefined
        : longitudVehiculo === VehicleLength.length_700cm
          ? VehicleLength.length_700cm
          : VehicleLength.length_800cm,
    trailer: registration ? { type: remolque, brand, registration } : undefined,
  };
}

/** The form doesn't tell electric motorcycles from others. */
function kindOf(type: string): string {
  const { code } = vehicleKindOfCode(type);
  return code === VehicleTypeCode.m0 ? VehicleTypeCode.m1 : code;
}

/** Whether two vehicles take the same room, and cost the same. */
export function isSameSize(one: DescribedVehicle, other: DescribedVehicle): boolean {
  const sizeOf = (vehicle: DescribedVehicle) => {
    const { vehiculo, numVehiculos, alturaVehiculo, longitudVehiculo, remolque } =
      criteriaOf(vehicle);
    // What is still being chosen counts too.
    const extras = [vehicle.height, vehicle.trailer].map((one) => one !== undefined);
    return [vehiculo, numVehiculos, alturaVehiculo, longitudVehiculo, remolque, ...extras].join();
  };
  return sizeOf(one) === sizeOf(other);
}

type Fares = Pick<BookedCrossings, 'ida' | 'vuelta'>;

/** Euros for the vehicles and their trailer on both ways, without the people. */
export const vehicleFare = ({ ida, vuelta }: Fares, count: number): number =>
  // The surcharge of both ways is part of the fare there.
  count * sumOf(ida?.fare.tarifaVehiculo, ida?.fare.cpeVehiculo, vuelta?.fare.tarifaVehiculo) +
  trailerFare({ ida, vuelta });

export const trailerFare = ({ ida, vuelta }: Fares): number =>
  sumOf(ida?.fare.tarifaRemolque, ida?.fare.cpeRemolque, vuelta?.fare.tarifaRemolque);

/** The same of a stored booking, whose fare holds the amounts of all vehicles and both ways. */
export const bookedVehicleFare = (fare: Rate): number =>
  sumOf(fare.tarifaVehiculo, fare.cpeVehiculo, fare.tarifaRemolque, fare.cpeRemolque);

const sumOf = (...amounts: readonly (number | undefined)[]) =>
  amounts.reduce<number>((sum, amount = 0) => sum + amount, 0);
