import { StringUtils } from '../../core/utilities/string-utils';
import { DestinationName } from '../codes/port-codes';
import { type RouteAxis, RouteAxisTable } from '../codes/route-axis';

/** The name of a port as travellers read it in their language; empty for an unknown code. */
export function getPortDescription(code: string, translate: (key: string) => string): string {
  const key = DestinationName[code];
  return key ? StringUtils.toCapitalizeCase(translate(key)) : '';
}

/** The marketing data of a route: by the names of its ends, else by its code such as "DEN-IBZ". */
export function getRoutebyName(
  origin: string,
  destination: string,
  routeCode: string,
): RouteAxis | undefined {
  const plain = (name: string) => StringUtils.stripAccents(name.trim()).toLowerCase();
  const [from, to] = [plain(origin), plain(destination)];
  return (
    RouteAxisTable.find(({ origen, destino }) => plain(origen) === from && plain(destino) === to) ??
    RouteAxisTable.find(({ rutacoded }) => rutacoded === routeCode)
  );
}
