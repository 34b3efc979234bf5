import { PortCode, RouteEntity } from '../../booking/codes/port-codes';
import type { RouteEntry } from '../../booking/planning/route-entry';
import { getNodeByCodeNew } from '../../booking/rules/port-nodes';
import type { PlanningRequest } from '../../booking/search/planning-request';
import type { SelectOption } from '../../ui-kit/field/select.component';

export interface PortAlternatives {
  readonly origins: readonly SelectOption[];
  readonly destinations: readonly SelectOption[];
}

const { barcelonaNodo, mallorca, algeciras } = PortCode;

/** The catalogue names one port of these; the ships call at both. */
const mallorcaPorts = [PortCode.palma, PortCode.alcudia];
const straitPorts = [PortCode.ceuta, PortCode.tanger2];

/** The ports on the same stretches of coast as those of a route, between which a trip can move. */
export function portAlternatives(
  catalogue: readonly RouteEntry[],
  { codigoOrigen, codigoDestino }: Pick<PlanningRequest, 'codigoOrigen' | 'codigoDestino'>,
  nameOf: (port: string) => string,
): PortAlternatives {
  const from = getNodeByCodeNew(codigoOrigen);
  const to = getNodeByCodeNew(codigoDestino);
  const routes = catalogue.filter(
    (route) =>
      route.entity === RouteEntity.generic &&
      getNodeByCodeNew(route.codigoOrigen) === from &&
      getNodeByCodeNew(route.codigoDestino) === to,
  );
  const named = (ports: readonly string[]) =>
    routes.length ? ports.map((port) => ({ value: port, text: nameOf(port) })) : [];

  return {
    origins:
      from === mallorca && to === barcelonaNodo
        ? named(mallorcaPorts)
        : eachOnce(routes.map((one) => ({ value: one.puertoOrigen, text: one.origen }))),
    destinations:
      from === barcelonaNodo && to === mallorca
        ? named(mallorcaPorts)
        : from === algeciras
          ? named(straitPorts)
          : eachOnce(routes.map((one) => ({ value: one.puertoDestino, text: one.destino }))),
  };
}

const eachOnce = (options: readonly SelectOption[]) =>
  options.filter(
    ({ value, text }, index) =>
      options.findIndex((other) => other.value === value && other.text === text) === index,
  );
