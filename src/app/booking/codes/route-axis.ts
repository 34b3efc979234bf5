/*
 * Expands short lists of routes into one table when the module loads, and finds a row of it by
 * route code. Rows carry the names from `portNames`, but the search compares those from
 * `PortDirectory`, so that codes sharing a name there are interchangeable.
 */
import { PortDirectory } from './port-codes';

export interface RouteAxis {
  /** Port codes joined by "-". */
  readonly rutacoded: string;
  /**
   * Taken from `portNames`, so it can differ from `PortDirectory`: CIU is "Ciudadela" here and
   * "Ciutadella" there.
   */
  readonly origen: string;
  readonly destino: string;
  /** "1" to "9": how marketing groups the routes. */
  readonly eje: string;
}

/** The names under which marketing knows the ports, its own oddities included. */
const portNames: Readonly<Record<string, string>> = {
  AHU: 'Al.Hucemas',
  ALC: 'Alcudia',
  ALG: 'Algeciras',
  ALM: 'Almería',
  BAR: 'Barcelona',
  BIM: 'Bimini',
  CEU: 'Ceuta',
  CIU: 'Ciudadela',
  DEN: 'Denia',
  FLL: 'F. Lauderdale',
  FOR: 'Formentera',
  FPO: 'F. Port',
  HUV: 'Huelva',
  IBZ: 'Ibiza',
  LPA: 'Las Palmas',
  MAH: 'Mahon',
  MAL: 'Málaga',
  MEL: 'Melilla',
  MOS: 'Mostaganem',
  MOT: 'Motril',
  NAD: 'Nador',
  ORN: 'Mostaganem',
  PAL: 'Palma',
  SAN: 'San Antonio',
  SCT: 'Tenerife',
  SE2: 'Sète',
  SET: 'Sète',
  TA2: 'Tanger Med',
  TAN: 'Tanger Med',
  VAL: 'Valencia',
};

/**
 * Each direction is an entry of its own and may fall in another group: DEN-IBZ is in 1, IBZ-DEN in
 * 2. Exactly one space must part the routes, also where two strings are joined, and every port
 * needs an entry in `portNames`.
 */
const routesByAxis = {
  1: 'DEN-FOR DEN-IBZ DEN-PAL DEN-SAN VAL-IBZ VAL-PAL VAL-SAN',
  2:
    'ALC-BAR ALC-CIU ALC-MAH CIU-ALC CIU-BAR FOR-BAR FOR-DEN FOR-IBZ FOR-PAL IBZ-BAR IBZ-DEN ' +
    'IBZ-FOR IBZ-PAL IBZ-VAL LPA-HUV MAH-ALC MAH-BAR PAL-BAR PAL-DEN PAL-FOR PAL-IBZ PAL-VAL ' +
    'SAN-DEN SAN-VAL',
  3: 'BAR-ALC BAR-CIU BAR-FOR BAR-IBZ BAR-MAH BAR-PAL',
  4: 'ALG-CEU CEU-ALG',
  5: 'ALM-MEL MAL-MEL MEL-ALM MEL-MAL MEL-MOT MOT-MEL',
  6: 'MOS-VAL ORN-VAL VAL-MOS VAL-ORN',
  7:
    'AHU-SET ALG-TAN ALM-NAD MAL-TAN MOT-TAN NAD-ALM NAD-SET SE2-TA2 SET-AHU SET-NAD SET-TAN ' +
    'TA2-SE2 TAN-ALG TAN-MAL TAN-MOT TAN-SET',
  8: 'HUV-LPA HUV-SCT SCT-HUV',
  9: 'BIM-FLL FLL-BIM FLL-FPO FPO-FLL',
};

const RouteAxisTable: readonly RouteAxis[] = Object.entries(routesByAxis).flatMap(([eje, routes]) =>
  routes.split(' ').map((rutacoded) => {
    const [from, to] = rutacoded.split('-');
    return { rutacoded, origen: portNames[from], destino: portNames[to], eje };
  }),
);

/** The marketing data of a route such as "DEN-IBZ". An area such as "NBA" counts as the port of its name. */
export function getRouteByCode(routeCode: string): RouteAxis | undefined {
  // "NBA-NIB" becomes "Barcelona,Ibiza", as does "BAR-IBZ", so the row with `eje` "3" is found.
  const wanted = namesOf(routeCode);
  return RouteAxisTable.find(({ rutacoded }) => namesOf(rutacoded) === wanted);
}

/**
 * A port that `PortDirectory` lacks, such as HUV, keeps its code and so matches only itself.
 */
const namesOf = (routeCode: string) =>
  routeCode
    .split('-')
    .map((port) => PortDirectory[port] ?? port)
    .join();
