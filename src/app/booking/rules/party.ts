import { BenefitCode, BenefitOptions } from '../codes/benefit-codes';
import { PortCode } from '../codes/port-codes';
import { ResidenceCode } from '../codes/residence-codes';
import type { CodeOption } from '../codes/traveller-codes';
import { VehicleKind } from '../codes/vehicle-codes';
import type { PlanningRequest } from '../search/planning-request';
import { getNodeByCode } from './port-nodes';
import { carriesElectricVehicles, isInternationalRoute } from './routes';

// Who and what may travel on one booking.

export const maxPets = 2;

export const maxPassengers = (isPartnerTrip: boolean): number => (isPartnerTrip ? 10 : 18);

/** Children ride bicycles, everything else takes an adult. One vehicle may always come. */
export const maxVehicles = (kind: VehicleKind, adults: number, minors: number): number =>
  Math.max(1, kind === VehicleKind.bike ? adults + minors : adults);

/** Whether a kind of vehicle can be chosen on a route. */
export function isVehicleOffered(
  kind: VehicleKind,
  origin: string,
  destination: string,
  isPartnerTrip: boolean,
): boolean {
  switch (kind) {
    case VehicleKind.eCar:
      return !isPartnerTrip && carriesElectricVehicles(origin, destination);
    case VehicleKind.e_motor:
      return carriesElectricVehicles(origin, destination);
    case VehicleKind.eBike:
      return !isPartnerTrip;
    default:
      return true;
  }
}

/** The discounts for who somebody is that a route allows; none on international ones. */
export function benefitsOffered(
  origin: string,
  destination: string,
  isPartnerTrip: boolean,
): readonly CodeOption[] {
  if (isInternationalRoute(origin, destination)) return [];
  return isPartnerTrip ? BenefitOptions.partner : BenefitOptions.all;
}

/** In summer Formentera lets motor vehicles in by permission only. */
export function needsIslandAccess(search: PlanningRequest): boolean {
  const { codigoDestino, vehiculo, fechaIda, fechaVuelta } = search;
  const isSummer = [fechaIda, fechaVuelta ?? ''].some((day) => /^\d+\/0[6-9]/.test(day));
  return getNodeByCode(codigoDestino) === PortCode.formentera && isSummer && isMotorised(vehiculo);
}

const isMotorised = (vehicle: string) => /^(T\d|[MF][01]|V1|X1)$/.test(vehicle);

/** How many people a search is for, babies too. The partner operator counts the young and the old apart. */
export const countPassengers = (search: PlanningRequest): number => {
  const { adultos, menores, bebes, jovenes = '0', mayores = '0' } = search;
  return [adultos, menores, bebes, jovenes, mayores]
    .map(Number)
    .reduce((sum, count) => sum + count);
};

export const countPets = ({ mascotasPequenas, mascotasGrandes }: PlanningRequest): number =>
  Number(mascotasPequenas) + Number(mascotasGrandes);

/** Residents from a large family of the special kind, between the two larger islands. */
export function travelsFree(search: PlanningRequest): boolean {
  const { codigoOrigen, codigoDestino, residencia, bonus } = search;
  const islands: readonly string[] = [PortCode.menorca, PortCode.mallorca];
  return (
    [codigoOrigen, codigoDestino].every((code) => islands.includes(code)) &&
    residencia === ResidenceCode.r &&
    bonus === BenefitCode.lfSpecial
  );
}
