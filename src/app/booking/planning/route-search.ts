import { PortCode, PortDirectory, RouteEntity } from '../codes/port-codes';
import type { RouteEntry } from './route-entry';
import { StringUtils } from '../../core/utilities/string-utils';

type RouteEnd = 'origen' | 'destino';

/** A route with all names of its ends as they are compared. */
interface ListedRoute {
  readonly route: RouteEntry;
  readonly plain: Readonly<Record<RouteEnd, string>>;
}

/** The company's own routes; the others only tell which of them the partner operator sails. */
export function listRoutes(catalogue: readonly RouteEntry[]): readonly ListedRoute[] {
  const routes = new Map<string, ListedRoute>();
  for (const entry of catalogue) {
    if (entry.entity !== RouteEntity.generic) continue;
    const route = withReadableNames(entry);
    const plain = {
      origen: plainNames(route.origen, route.codigoOrigen, route.puertoOrigen),
      destino: plainNames(route.destino, route.codigoDestino, route.puertoDestino),
    };
    // The catalogue lists some routes twice.
    const key = JSON.stringify(entry);
    if (!routes.has(key)) routes.set(key, { route, plain });
  }
  return [...routes.values()];
}

export function isPartnerRoute(route: RouteEntry, catalogue: readonly RouteEntry[]): boolean {
  return catalogue.some(
    ({ veldrun, codigoOrigen, codigoDestino }) =>
      veldrun === 'si' &&
      codigoOrigen === route.codigoOrigen &&
      codigoDestino === route.codigoDestino,
  );
}

/** Some routes stand for all ports of the island, and can't be searched by one. */
export const isWholeMallorca = ({ puertoOrigen, puertoDestino }: RouteEntry): boolean =>
  [puertoOrigen, puertoDestino].includes(PortCode.mallorca);

/** The route between two ports, as saved ones are kept. */
export const routeBetween = (
  routes: readonly RouteEntry[],
  from: string | undefined,
  to: string | undefined,
): RouteEntry | undefined =>
  routes.find(({ puertoOrigen, puertoDestino }) => puertoOrigen === from && puertoDestino === to);

/** The routes with the typed text anywhere in the name of that end: none without a text, all by blanks. */
export function findRoutes(
  routes: readonly ListedRoute[],
  typed: string,
  end: RouteEnd,
): readonly RouteEntry[] {
  if (!typed) return [];
  const wanted = StringUtils.toPlain(typed);
  return routes
    .filter(({ route, plain }) => !wanted || (plain[end].includes(wanted) && !isUnsold(route)))
    .map(({ route }) => route);
}

/** "Eivissa" is looked for as "Ibiza" too, and Palma as "Mallorca". */
const plainNames = (name: string, ...codes: readonly string[]) =>
  [name, ...codes.map((code) => PortDirectory[code] ?? '')].map(StringUtils.toPlain).join('\n');

const isUnsold = ({ codigoOrigen, codigoDestino }: RouteEntry) =>
  [codigoOrigen, codigoDestino].sort().join() === [PortCode.nador, PortCode.palma].join();

/** "Tanger-Med" is one place. */
function withReadableNames(route: RouteEntry): RouteEntry {
  const ends: readonly string[] = [route.codigoOrigen, route.codigoDestino];
  if (!ends.includes(PortCode.tanger) && !ends.includes(PortCode.tanger2)) return route;
  return {
    ...route,
    origen: route.origen.replace('-', ' '),
    destino: route.destino.replace('-', ' '),
  };
}
