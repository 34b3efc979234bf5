import { VehicleLength } from '../codes/vehicle-codes';
import { getNodeByCode } from '../rules/port-nodes';
import type { PlanningRequest } from '../search/planning-request';

interface PlanningCriteriaOptions {
  readonly isPartnerTrip: boolean;
  /** Flexibility of the stored booking that is being changed. */
  readonly codFlexibilidad?: string;
  /** The same search is made once more, to choose one leg anew. */
  readonly isRepeated?: boolean;
}

/** A search in the form in which the server prices it. */
export function planningCriteria(
  planning: PlanningRequest,
  { isPartnerTrip, codFlexibilidad, isRepeated }: PlanningCriteriaOptions,
): PlanningRequest {
  return {
    ...planning,
    codigoOrigen: getNodeByCode(planning.codigoOrigen),
    codigoDestino: getNodeByCode(planning.codigoDestino),
    codFlexibilidad: codFlexibilidad ?? null,
    ...(isPartnerTrip && partnerVehicle(planning, isRepeated)),
  };
}

/**
 * The partner operator prices a vehicle by one length, the trailer included. A repeated search keeps the
 * trailer apart.
 */
function partnerVehicle({ longitudVehiculo, remolque }: PlanningRequest, isRepeated = false) {
  const isMeasured = longitudVehiculo !== VehicleLength.zero;
  return {
    longitudVehiculo: isMeasured ? longitudVehiculo : remolque || VehicleLength.zero,
    remolque: isRepeated ? remolque : '',
  };
}
