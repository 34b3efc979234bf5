import { getNodeByCode } from '../../src/app/booking/rules/port-nodes.ts';

export interface Port {
  readonly code: string;
  readonly latitude: number;
  readonly longitude: number;
  readonly names: PlaceNames;
}

/** The Spanish name, and the names in the languages that have their own. */
type PlaceNames = { readonly es: string; readonly [language: string]: string };

export const ports: readonly Port[] = [
  port('IBZ', 38.9086, 1.4382, { es: 'Ibiza', ca: 'Eivissa' }),
  port('SAN', 38.9778, 1.2993, { es: 'San Antonio', ca: 'Sant Antoni' }),
  port('FOR', 38.7331, 1.4172, { es: 'Formentera' }),
  port('PAL', 39.5603, 2.6317, { es: 'Palma' }),
  port('ALC', 39.8372, 3.1346, { es: 'Alcudia', ca: 'Alcúdia' }),
  port('CIU', 39.9975, 3.8266, { es: 'Ciutadella' }),
  port('MAH', 39.8897, 4.2661, {
    es: 'Mahón',
    ca: 'Maó',
    en: 'Mahon',
    fr: 'Mahon',
    it: 'Mahon',
  }),
  port('BAR', 41.3622, 2.1793, { es: 'Barcelona', fr: 'Barcelone', it: 'Barcellona' }),
  port('DEN', 38.8446, 0.1146, { es: 'Denia', ca: 'Dénia' }),
  port('VAL', 39.4486, -0.3186, { es: 'Valencia', ca: 'València' }),
  port('ALG', 36.1322, -5.4364, { es: 'Algeciras' }),
  port('CEU', 35.8946, -5.3142, { es: 'Ceuta' }),
  port('TAN', 35.8836, -5.5006, { es: 'Tanger' }),
  port('ALM', 36.8311, -2.4694, { es: 'Almería' }),
  port('MAL', 36.7147, -4.4144, {
    es: 'Málaga',
    ca: 'Màlaga',
    en: 'Malaga',
    fr: 'Malaga',
    it: 'Malaga',
  }),
  port('MOT', 36.7211, -3.5253, { es: 'Motril' }),
  port('MEL', 35.2894, -2.9314, { es: 'Melilla' }),
  port('NAD', 35.2781, -2.9247, { es: 'Nador' }),
  port('MOS', 35.9375, 0.0736, { es: 'Mostaganem' }),
  port('HUV', 37.1906, -6.9203, { es: 'Huelva' }),
  port('LPA', 28.1397, -15.4131, { es: 'Gran Canaria' }),
  port('TCI', 28.4736, -16.2389, { es: 'Tenerife' }),
];

function port(code: string, latitude: number, longitude: number, names: PlaceNames): Port {
  return { code, latitude, longitude, names };
}

function portOf(code: string): Port {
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
  return islands[getNodeByCode(port)];
}
