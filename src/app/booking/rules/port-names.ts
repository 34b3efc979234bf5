import { StringUtils } from '../../core/utilities/string-utils';
import { NEW_PORTS } from '../codes/new-ports';
import { DestinationName } from '../codes/port-codes';
import type { TripSearch } from '../search/next-trip-pers.service';
import type { NextTripSummary } from '../search/next-trip-summary';

type Translate = (key: string) => string;

/** The name of a port as travellers read it in their language, or its code where no name is known. */
export function getPortDescription(code: string, translate: Translate): string {
  const port = code.trim();
  if (!port || !hasPortName(port, translate)) return port;
  return StringUtils.everyWordToCapitalizeCase(translate(textOfPort(port)));
}

/** Ports that came after this app have one once the company has told it. */
export const hasPortName = (port: string, translate: Translate): boolean =>
  Object.hasOwn(DestinationName, port) || translate(textOfPort(port)) !== textOfPort(port);

/** Key of its name. */
const textOfPort = (port: string) => DestinationName[port] ?? `${NEW_PORTS}.${port}`;

/** "Denia - Ibiza"; empty before a route is chosen. */
export const routeName = ({ from, to }: NextTripSummary): string => (from ? `${from} - ${to}` : '');

/** The ends of the trip that is being booked or changed, by name; none before a route is chosen. */
export function tripPlaces(
  { nextTrip: { from, to = '' }, planning }: Pick<TripSearch, 'nextTrip' | 'planning'>,
  isStoredBooking: boolean,
  translate: Translate,
): { readonly from: string; readonly to: string } | undefined {
  if (!from) return undefined;
  if (!isStoredBooking) return { from, to };
  // The names of a stored booking come from the server, in its language.
  const nameOf = (code: string) => getPortDescription(code, translate);
  return { from: nameOf(planning.codigoOrigen), to: nameOf(planning.codigoDestino) };
}
