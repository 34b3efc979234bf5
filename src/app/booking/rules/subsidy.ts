import type { Reservation } from '../reservation/reservation';
import type { SubsidizedRoute } from '../search/next-trip-pers.service';
import type { PlanningRequest } from '../search/planning-request';
import { isSubsidizedCrossing, isSubsidizedRoute } from './routes';

/** Whether a trip is of public interest: its route tells until its crossings are chosen. */
export function subsidizedRoute(
  { codigoOrigen, codigoDestino }: PlanningRequest,
  { ida, vuelta }: Reservation,
): SubsidizedRoute {
  const chosen = [ida, vuelta].filter(({ enableJourney }) => enableJourney);
  const selected = chosen.some(({ originPort, destinationPort, codBuque = '' }) =>
    isSubsidizedCrossing(originPort, destinationPort, codBuque),
  );
  return {
    selected,
    isSubsidized: chosen.length > 0 ? selected : isSubsidizedRoute(codigoOrigen, codigoDestino),
  };
}
