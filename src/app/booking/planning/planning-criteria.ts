import { VehicleTypeCode } from '../codes/vehicle-codes';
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
    // Not for the server, which refuses what it doesn't know.
    petSmallHowTravel: undefined,
    petBigHowTravel: undefined,
    codigoOrigen: getNodeByCode(planning.codigoOrigen),
    codigoDestino: getNodeByCode(planning.codigoDestino),
    codFlexibilidad: codFlexibilidad ?? null,
    ...(isPartnerTrip && (isRepeated ? repeatedPartnerVehicle : partnerVehicle)(planning)),
  };
}

type VehicleSize = Pick<PlanningRequest, 'longitudVehiculo' | 'remolque'>;

const isUnknown = (length: string) => length === '' || length === 'NaN';

/** The partner operator prices a vehicle by one length, the trailer included. */
function partnerVehicle({ longitudVehiculo, remolque, vehiculo }: PlanningRequest): VehicleSize {
  const length = isUnknown(longitudVehiculo) ? '0' : longitudVehiculo;
  if (isUnknown(remolque) || remolque === '0') {
    return { longitudVehiculo: length, remolque: remolque === 'NaN' ? '' : remolque };
  }
  const isMeasuredWhole = vehiculo === '' || vehiculo === VehicleTypeCode.x1;
  return { longitudVehiculo: isMeasuredWhole ? length : remolque, remolque: '' };
}

/** A repeated search keeps the trailer apart, and counts an unknown length as 4 m. */
function repeatedPartnerVehicle({ longitudVehiculo, remolque }: PlanningRequest): VehicleSize {
  const length = longitudVehiculo === '0' && remolque ? remolque : longitudVehiculo;
  return { longitudVehiculo: isUnknown(length) ? '400' : length, remolque };
}
