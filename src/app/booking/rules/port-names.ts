import { StringUtils } from '../../core/utilities/string-utils';
import { DestinationName } from '../codes/port-codes';
import { type RouteAxis, RouteAxisTable } from '../codes/route-axis';
import type { TripSearch } from '../search/next-trip-pers.service';

/** The name of a port as travellers read it in their language; empty for an unknown code. */
export function getPortDescription(code: string, translate: (key: string) => string): string {
  const key = DestinationName[code];
  return key ? StringUtils.toCapitalizeCase(translate(key)) : '';
}

/** The ends of the trip that is being booked or changed, by name; none before a route is chosen. */
export function tripPlaces(
  { nextTrip: { place }, planning }: Pick<TripSearch, 'nextTrip' | 'planning'>,
  isStoredBooking: boolean,
  translate: (key: string) => string,
): { readonly from: string; readonly to: string } | undefined {
  if (!place) return undefined;
  // The texts of a stored booking come from the server, in its language.
  const [from, to = ''] = isStoredBooking
    ? [planning.codigoOrigen, planning.codigoDestino].map((code) =>
        getPortDescription(code, translate),
      )
    : place.split(' - ');
  return { from, to };
}

/** The marketing data of a route: by the names of its ends, else by its code such as "DEN-IBZ". */
export function getRoutebyName(
  origin: string,
  destination: string,
  routeCode: string,
): RouteAxis | undefined {
  return (
    RouteAxisTable.find(
      ({ origen, destino }) =>
        StringUtils.isSameName(origen, origin) && StringUtils.isSameName(destino, destination),
    ) ?? RouteAxisTable.find(({ rutacoded }) => rutacoded === routeCode)
  );
}
