import type { RouteEntry } from '../../src/app/booking/planning/route-entry.ts';
import { getNodeByCode } from '../../src/app/booking/rules/port-nodes.ts';
import { addDays, dayFirst } from '../calendar.ts';
import { lines, type Line } from './lines.ts';
import { islandOf, nameOf } from './ports.ts';
import { crossingsAhead, DAYS_ON_SALE, type Moment } from './timetable.ts';

/** All routes in both directions, with the oddities of the company's own list. */
export function catalogue(language: string): RouteEntry[] {
  const entries = lines.flatMap((line) => entriesOf(line, language));
  // One route was entered twice, and nobody has noticed.
  return [...entries, entries[0]];
}

function entriesOf(line: Line, language: string): RouteEntry[] {
  const [one, other] = line.ports;
  const codeOf = line.listedByPort ? (port: string) => port : getNodeByCode;
  return [
    [one, other],
    [other, one],
  ].flatMap(([from, to]) => {
    const entry = {
      origen: catalogueName(from, line, language),
      destino: catalogueName(to, line, language),
      codigoOrigen: codeOf(from),
      codigoDestino: codeOf(to),
      puertoOrigen: from,
      puertoDestino: to,
      entity: 'generic',
      veldrun: 'no',
    };
    // Only its twin tells that a route is sold for the partner operator.
    return line.partner ? [entry, { ...entry, entity: 'DZD', veldrun: 'si' }] : [entry];
  });
}

function catalogueName(port: string, line: Line, language: string): string {
  return line.betweenIslands ? islandOf(port) : nameOf(port, language);
}

/** Each end may be a port or the node around it. */
export const findRoute = (from: string, to: string): RouteEntry | undefined =>
  catalogue('es').find(
    ({ puertoOrigen, puertoDestino }) =>
      getNodeByCode(puertoOrigen) === getNodeByCode(from) &&
      getNodeByCode(puertoDestino) === getNodeByCode(to),
  );

export interface SailingDates {
  readonly fechasIda: string[];
  readonly fechasVuelta: string[];
  readonly fechasAlternativaIda: string[];
  readonly fechasAlternativaVuelta: string[];
}

/** The days on which a route can be booked, those by way of another port apart. */
export function sailingDates(trip: string, from: string, to: string, now: Moment): SailingDates {
  const there = datesOf(from, to, now);
  const back = trip === 'ida-vuelta' ? datesOf(to, from, now) : { usual: [], other: [] };
  return {
    fechasIda: there.usual,
    fechasVuelta: back.usual,
    fechasAlternativaIda: there.other,
    fechasAlternativaVuelta: back.other,
  };
}

function datesOf(from: string, to: string, now: Moment): { usual: string[]; other: string[] } {
  const days = Array.from({ length: DAYS_ON_SALE + 1 }, (_, index) => addDays(now.day, index));
  const sailing = days
    .map((day) => ({ day: dayFirst(day), crossings: crossingsAhead(from, to, day, now) }))
    .filter(({ crossings }) => crossings.length);
  const isUsual = ({ crossings }: (typeof sailing)[number]) =>
    crossings.some((one) => !one.departure.otherPort);
  return {
    usual: sailing.filter(isUsual).map(({ day }) => day),
    other: sailing.filter((one) => !isUsual(one)).map(({ day }) => day),
  };
}
