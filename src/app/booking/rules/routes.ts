import { IslandPortCode, PortCode } from '../codes/port-codes.ts';
import { ShipCode } from '../codes/ship-codes.ts';

// Origin and destination are codes of ports or nodes. No rule minds the direction.

/**
 * A passport route without resident discounts. The extras have lists of their own, below: each is
 * what the company agreed for that purpose.
 */
export function isInternationalRoute(origin: string, destination: string): boolean {
  return (
    touches(origin, destination, [
      PortCode.mosta,
      PortCode.oran,
      PortCode.argel,
      PortCode.tanger,
      PortCode.tanger2,
    ]) ||
    joins(origin, destination, PortCode.sete, PortCode.nador) ||
    joins(origin, destination, PortCode.almeria, PortCode.nador) ||
    joins(origin, destination, PortCode.tarifa, PortCode.tangerville)
  );
}

/** A crossing that is not sold to somebody who travels with a resident discount. */
export function isClosedToResidents(origin: string, destination: string): boolean {
  return (
    touches(origin, destination, [PortCode.tangerville]) ||
    isInternationalRoute(origin, destination)
  );
}

/** Without a line about the travellers' residence among the extras. */
export function isInternationalForExtras(origin: string, destination: string): boolean {
  return (
    touches(origin, destination, [
      PortCode.mosta,
      PortCode.tanger,
      PortCode.tanger2,
      PortCode.tangerville,
    ]) || joins(origin, destination, PortCode.sete, PortCode.nador)
  );
}

/** Without travel insurance on offer. */
export function isInternationalForInsurance(origin: string, destination: string): boolean {
  return (
    isInternationalForExtras(origin, destination) ||
    joins(origin, destination, PortCode.almeria, PortCode.nador)
  );
}

const passportPorts: readonly string[] = [
  PortCode.tanger2,
  PortCode.nador,
  PortCode.mosta,
  PortCode.oran,
  PortCode.argel,
  PortCode.tangerville,
];

/** Morocco and Algeria let nobody in without a passport. */
export const isPassportOnlyPort = (port: string): boolean => passportPorts.includes(port.trim());

/** An identity card isn't enough to travel between these ports. */
export const needsPassport = (origin: string, destination: string): boolean =>
  isInternationalRoute(origin, destination) || [origin, destination].some(isPassportOnlyPort);

/** Travellers state until when their document is valid. */
export function asksForExpiry(origin: string, destination: string): boolean {
  return touches(origin, destination, [
    PortCode.ceuta,
    PortCode.melilla,
    PortCode.tanger,
    ...passportPorts,
  ]);
}

export function isIbizaFormentera(origin: string, destination: string): boolean {
  const { ibz, nib, for: formentera, nfo } = IslandPortCode;
  return [ibz, nib].some((ibiza) =>
    [formentera, nfo].some((other) => joins(origin, destination, ibiza, other)),
  );
}

/** Between Formentera and Ibiza or Denia: electric cars and motorcycles have a fare of their own. */
export function carriesElectricVehicles(origin: string, destination: string): boolean {
  const { for: formentera, nfo } = IslandPortCode;
  return (
    isIbizaFormentera(origin, destination) ||
    [formentera, nfo].some((port) => joins(origin, destination, PortCode.denia, port))
  );
}

/** No pet travels between Motril and Melilla. */
export function carriesPets(origin: string, destination: string): boolean {
  return !joins(origin, destination, PortCode.motril, PortCode.melilla);
}

/** Travellers change ships, and docks, on Ibiza. */
export const isByWayOfIbiza = (origin: string, destination: string): boolean =>
  joins(origin, destination, PortCode.barcelonaNodo, PortCode.formentera);

/** Cars are taken to Algeria to stay there, which needs a permission. */
export const isExportRoute = (origin: string, destination: string): boolean =>
  joins(origin, destination, PortCode.valencia, PortCode.mosta) ||
  joins(origin, destination, PortCode.alicante, PortCode.oran);

/**
 * A trip of the partner operator, told by its ports: all that a stored booking has. While a search
 * is under way its own mark counts, which the chosen route has set.
 */
export function isPartnerTrip(originPort: string, destinationPort: string): boolean {
  return touches(originPort, destinationPort, [PortCode.LPA, PortCode.TCI]);
}

/** A public-interest line, whichever ship sails. */
export function isSubsidizedRoute(origin: string, destination: string): boolean {
  return (
    joins(origin, destination, PortCode.algeciras, PortCode.ceuta) ||
    isMelillaLine(origin, destination)
  );
}

/** Long enough a way that its fares hold what the European Union asks for emissions. */
export const hasEmissionsTrading = (origin: string, destination: string): boolean =>
  [
    [PortCode.barcelona, PortCode.palma],
    [PortCode.alcudia, PortCode.barcelona],
    [PortCode.valencia, PortCode.palma],
    [PortCode.valencia, PortCode.mosta],
    [PortCode.almeria, PortCode.nador],
    [PortCode.algeciras, PortCode.tanger2],
    [PortCode.motril, PortCode.tanger2],
  ].some(([one, other]) => joins(origin, destination, one, other));

/** A crossing that is itself subsidised: on the Strait, one ship only. */
export function isSubsidizedCrossing(origin: string, destination: string, ship: string): boolean {
  const isOnTheStrait = joins(origin, destination, PortCode.algeciras, PortCode.ceuta);
  return (isOnTheStrait && ship.trim() === ShipCode.KDW) || isMelillaLine(origin, destination);
}

const isMelillaLine = (origin: string, destination: string) =>
  [PortCode.almeria, PortCode.malaga, PortCode.motril].some((port) =>
    joins(origin, destination, PortCode.melilla, port),
  );

/** Whether the date of the way back may be left open. Takes the codes of the route, not its ports. */
export function allowsOpenReturn(origin: string, destination: string): boolean {
  return !withoutOpenReturn.some(
    (ports) => ports.includes(origin.trim()) && ports.includes(destination.trim()),
  );
}

const withoutOpenReturn = [
  'ALG CEU MEL ALM MAL PAL MOT NTA NAD SET MOS TAN VAL NTV NTR'.split(' '),
  'NBA NFO NMA NAD'.split(' '),
];

function touches(origin: string, destination: string, ports: readonly string[]): boolean {
  return ports.includes(origin.trim()) || ports.includes(destination.trim());
}

function joins(origin: string, destination: string, one: string, other: string): boolean {
  const [from, to] = [origin.trim(), destination.trim()];
  return (from === one && to === other) || (from === other && to === one);
}
