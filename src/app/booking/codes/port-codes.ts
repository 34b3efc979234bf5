import type { CodeOf } from './code-of.ts';

/**
 * Ports, and the nodes that stand for the ports of an island or coast. A search may run between
 * nodes, a booking always holds ports.
 */
export const PortCode = {
  denia: 'DEN',
  /** Node. */
  ibiza: 'NIB',
  ibizaP: 'IBZ',
  sanAntonio: 'SAN',
  /** Node. */
  formentera: 'NFO',
  formenteraP: 'FOR',
  /** Node. */
  mallorca: 'NMA',
  palma: 'PAL',
  alcudia: 'ALC',
  /** Node. */
  menorca: 'NME',
  ciutadella: 'CIU',
  mahon: 'MAH',
  barcelonaNodo: 'NBA',
  barcelona: 'BAR',
  valencia: 'VAL',
  alicante: 'ALI',
  ceuta: 'CEU',
  algeciras: 'ALG',
  /** Node of Tanger Med. */
  tanger: 'NTA',
  tanger2: 'TAN',
  tangerville: 'NTV',
  tarifa: 'NTR',
  almeria: 'ALM',
  motril: 'MOT',
  malaga: 'MAL',
  melilla: 'MEL',
  nador: 'NAD',
  sete: 'SET',
  mosta: 'MOS',
  oran: 'ORN',
  argel: 'ARG',
  /** Areas, only to compare a booked route with the catalogue: Valencia and Denia, the south coast. */
  NLE: 'NLE',
  NAC: 'NAC',
  /** Ports of the partner operator. */
  huelva: 'HUV',
  tenerife: 'TCI',
  TCI: 'TCI',
  granCanaria: 'LPA',
  LPA: 'LPA',
} as const;
export type PortCode = CodeOf<typeof PortCode>;

/** The crossing between Ibiza and Formentera, by port and by node. */
export const IslandPortCode = { ibz: 'IBZ', for: 'FOR', nib: 'NIB', nfo: 'NFO' } as const;

/** Names of ports that are the same in every language. */
export const PortDirectory: Readonly<Record<string, string | undefined>> = {
  IBZ: 'Ibiza',
  SAN: 'San Antonio (Ibiza)',
  NIB: 'Ibiza',
  FOR: 'Formentera',
  NFO: 'Formentera',
  PAL: 'Palma',
  ALC: 'Alcudia',
  NMA: 'Mallorca',
  CIU: 'Ciutadella',
  MAH: 'Mahon',
  NME: 'Menorca',
  BAR: 'Barcelona',
  NBA: 'Barcelona',
  TAN: 'Tànger Med',
  NTA: 'Tànger Med',
  DEN: 'Denia',
  VAL: 'Valencia',
  CEU: 'Ceuta',
  ALG: 'Algeciras',
  ALM: 'Almería',
  NAD: 'Nador',
  MEL: 'Melilla',
  MAL: 'Málaga',
  MOT: 'Motril',
  SET: 'Sète',
  MOS: 'Mostaganem',
  Huelva: 'Huelva',
  Tenerife: 'Tenerife',
  'Gran Canaria': 'Gran Canaria',
};

/** Translation keys of the names that travellers read; the texts are in capitals. */
export const DestinationName: Readonly<Record<string, string | undefined>> = {
  ALC: 'DESTINATIONS.NAME_1',
  ALG: 'DESTINATIONS.NAME_2',
  BAR: 'DESTINATIONS.NAME_3',
  NBA: 'DESTINATIONS.NAME_3',
  CEU: 'DESTINATIONS.NAME_4',
  CIU: 'DESTINATIONS.NAME_5',
  DEN: 'DESTINATIONS.NAME_6',
  FOR: 'DESTINATIONS.NAME_7',
  NFO: 'DESTINATIONS.NAME_7',
  IBZ: 'DESTINATIONS.NAME_8',
  NIB: 'DESTINATIONS.NAME_8',
  MAH: 'DESTINATIONS.NAME_9',
  PAL: 'DESTINATIONS.NAME_10',
  SAN: 'DESTINATIONS.NAME_11',
  TAN: 'DESTINATIONS.NAME_12',
  VAL: 'DESTINATIONS.NAME_13',
  MOS: 'DESTINATIONS.NAME_14',
  MAL: 'DESTINATIONS.NAME_15',
  MEL: 'DESTINATIONS.NAME_16',
  NMA: 'DESTINATIONS.NAME_17',
  NME: 'DESTINATIONS.NAME_18',
  ALM: 'DESTINATIONS.NAME_19',
  MOT: 'DESTINATIONS.NAME_20',
  SET: 'DESTINATIONS.NAME_21',
  NAD: 'DESTINATIONS.NAME_22',
  NTA: 'DESTINATIONS.NAME_23',
  Huelva: 'DESTINATIONS.NAME_24',
  Tenerife: 'DESTINATIONS.NAME_25',
  GranCanaria: 'DESTINATIONS.NAME_26',
  HUV: 'DESTINATIONS.NAME_24',
  TCI: 'DESTINATIONS.NAME_25',
  LPA: 'DESTINATIONS.NAME_26',
  ORN: 'DESTINATIONS.NAME_27',
  ARG: 'DESTINATIONS.NAME_28',
  ALI: 'DESTINATIONS.NAME_29',
  NTR: 'DESTINATIONS.NAME_30',
  NTV: 'DESTINATIONS.NAME_31',
  TRF: 'DESTINATIONS.NAME_30',
  TVL: 'DESTINATIONS.NAME_31',
};

/** Ports whose editorial page goes by another name than travellers read. */
export const PortPageName: Readonly<Record<string, string | undefined>> = {
  SAN: 'ibiza',
  CIU: 'menorca',
  MAH: 'menorca',
  TAN: 'tanger_med',
  LPA: 'gran_canarias',
};

/** Places as server texts name them. Decide by code where there is one. */
export const PlaceName = {
  baleares: 'Baleares',
  ibiza: 'Ibiza',
  formentera: 'Formentera',
  mallorca: 'Mallorca',
  menorca: 'Menorca',
  ceuta: 'Ceuta',
  melilla: 'Melilla',
  valencia: 'València',
  valencia_no: 'Valencia',
  algeciras: 'Algeciras',
  almeria: 'Almería',
  mosta: 'Mostaganem',
  sete: 'Sète',
  nador: 'Nador',
  tanger: 'Tánger Med',
  tanger_solo: 'Tanger',
  canarias: 'Gran Canaria',
} as const;

/** Whose route it is; "generic" ones are the company's own. */
export const RouteEntity = {
  generic: 'generic',
  dh: 'DH',
  dzd: 'DZD',
  caribbean: 'caribbean',
} as const;
export type RouteEntity = CodeOf<typeof RouteEntity>;

/** Favourite route of a member who has none. */
export const noFavouriteRoute = '-';
