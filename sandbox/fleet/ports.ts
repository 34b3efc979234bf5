export interface Port {
  readonly code: string;
  /** The island or coast that a search names instead of the port. */
  readonly node: string;
  readonly latitude: number;
  readonly longitude: number;
  readonly names: PlaceNames;
}

/** The Spanish name, and the names in the languages that have their own. */
type PlaceNames = { readonly es: string; readonly [language: string]: string };

export const ports: readonly Port[] = [
  port('IBZ', 'NIB', 38.9086, 1.4382, { es: 'Ibiza', ca: 'Eivissa' }),
  port('SAN', 'NIB', 38.9778, 1.2993, { es: 'San Antonio', ca: 'Sant Antoni' }),
  port('FOR', 'NFO', 38.7331, 1.4172, { es: 'Formentera' }),
  port('PAL', 'NMA', 39.5603, 2.6317, { es: 'Palma' }),
  port('ALC', 'NMA', 39.8372, 3.1346, { es: 'Alcudia', ca: 'Alcúdia' }),
  port('CIU', 'NME', 39.9975, 3.8266, { es: 'Ciutadella' }),
  port('MAH', 'NME', 39.8897, 4.2661, {
    es: 'Mahón',
    ca: 'Maó',
    en: 'Mahon',
    fr: 'Mahon',
    it: 'Mahon',
  }),
  port('BAR', 'NBA', 41.3622, 2.1793, { es: 'Barcelona', fr: 'Barcelone', it: 'Barcellona' }),
  port('DEN', 'DEN', 38.8446, 0.1146, { es: 'Denia', ca: 'Dénia' }),
  port('VAL', 'VAL', 39.4486, -0.3186, { es: 'Valencia', ca: 'València' }),
  port('ALG', 'ALG', 36.1322, -5.4364, { es: 'Algeciras' }),
  port('CEU', 'CEU', 35.8946, -5.3142, { es: 'Ceuta' }),
  port('TAN', 'NTA', 35.8836, -5.5006, {
    es: 'Tánger Med',
    ca: 'Tànger Med',
    en: 'Tànger Med',
    fr: 'Tanger Med',
  }),
  port('ALM', 'ALM', 36.8311, -2.4694, { es: 'Almería' }),
  port('MAL', 'MAL', 36.7147, -4.4144, {
    es: 'Málaga',
    ca: 'Màlaga',
    en: 'Malaga',
    fr: 'Malaga',
    it: 'Malaga',
  }),
  port('MOT', 'MOT', 36.7211, -3.5253, { es: 'Motril' }),
  port('MEL', 'MEL', 35.2894, -2.9314, { es: 'Melilla' }),
  port('NAD', 'NAD', 35.2781, -2.9247, { es: 'Nador' }),
  port('MOS', 'MOS', 35.9375, 0.0736, { es: 'Mostaganem' }),
  port('HUV', 'HUV', 37.1906, -6.9203, { es: 'Huelva' }),
  port('LPA', 'LPA', 28.1397, -15.4131, { es: 'Gran Canaria' }),
  port('TCI', 'TCI', 28.4736, -16.2389, { es: 'Tenerife' }),
];

function port(
  code: string,
  node: string,
  latitude: number,
  longitude: number,
  names: PlaceNames,
): Port {
  return { code, node, latitude, longitude, names };
}

export function portOf(code: string): Port {
  const found = ports.find((one) => one.code === code.trim());
  if (!found) throw new Error(`No port ${code}`);
  return found;
}

export function nameOf(code: string, language: string): string {
  const names = portOf(code).names;
  return names[language] ?? names.es;
}

/** Called the same in every language. */
const islands: Record<string, string> = { NMA: 'Mallorca', NME: 'Menorca' };

export function islandOf(port: string): string {
  return islands[nodeOf(port)];
}

/** A search names a port or the island around it; the booking screens know ports only. */
export function nodeOf(code: string): string {
  return ports.find((one) => one.code === code.trim())?.node ?? code.trim();
}
