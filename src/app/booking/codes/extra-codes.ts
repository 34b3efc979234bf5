import type { CodeOf } from './code-of.ts';

/** `categoria` of an extra; the server writes these without accents. */
export const ExtraServiceCategory = {
  /** Late disembarkation. */
  category1: 'Servicio Desembarque Tardio',
  /** Pets. */
  category2: 'Servicio Mascotas',
  /** Parking. */
  category3: 'Servicio Parking',
  /** Better seat, or a cot in the cabin. */
  category4: 'Servicio Mejora Acomodacion',
  /** Meals. */
  category5: 'Servicio Menu',
  /** Bulky luggage. */
  category6: 'equipajevoluminoso',
  /** Excursion. */
  category7: 'piramidesguimar',
} as const;
export type ExtraServiceCategory = CodeOf<typeof ExtraServiceCategory>;

/** `clase` of an extra. */
export const ExtraServiceClass = {
  /** Window seat in the standard lounge. */
  ves: 'VES',
  /** VIP window seat. */
  vev: 'VEV',
  /** Window seat in the premium lounge. */
  ven: 'VEN',
  /** Cot. */
  scuna: 'SCUNA',

  parkd: 'PARKD',
  dest: 'DEST',
  bulkLug: 'SPEQ',
  PIRAM: 'PIRAM',
  /** Contribution to cleaner fuel; its amount is chosen at the checkout, not here. */
  cvgnl: 'CVGNL',

  g: 'G',
  p: 'P',
  pa: 'PA',
  pcq: 'PCQ',
  pcqe: 'PCQE',
  pcd: 'PCD',

  comAM: 'COMAM',
  comCD: 'COMCD',
  comCN: 'COMCN',
  comDE: 'COMDE',
  comID: 'COMID',
  comIN: 'COMIN',
  comMD: 'COMMD',
  comMN: 'COMMN',
  comPC: 'COMPC',
  comMP: 'COMMP',
  comAP: 'COMAP',
  /** All meals on a crossing of the partner operator. */
  meal: 'MEAL',
} as const;
export type ExtraServiceClass = CodeOf<typeof ExtraServiceClass>;

interface Extra {
  readonly categoria: string;
}

export const isMeal = ({ categoria }: Extra): boolean =>
  categoria === ExtraServiceCategory.category5;

export const isLateLanding = ({ categoria }: Extra): boolean =>
  categoria === ExtraServiceCategory.category1;

/** What travellers give for cleaner fuel is no price: screens add it to the total. */
export const isContribution = ({ clase }: { readonly clase: string }): boolean =>
  clase === ExtraServiceClass.cvgnl;

export const PetServiceCode = {
  servicePets: 'Servicio Mascotas',

  /** Kinds of pet in a stored booking; the last one, with its blank, is any class but G and P. */
  mascoG: 'Mascota grande',
  mascoP: 'Mascota pequeña',
  masco: 'Mascota ',

  /** Kennels for a big and a small pet. */
  codeG: 'G',
  codeP: 'P',
  /** Seat with a pet of up to 8 kg. */
  codePA: 'PA',
  /** Cabins with a pet: quadruple interior and exterior, double. */
  codePCQ: 'PCQ',
  codePCQE: 'PCQE',
  codePCD: 'PCD',

  /** Kennels and cabin of the partner operator. */
  codeVeldrunL: 'AVIHL',
  codeVeldrunM: 'AVIHM',
  codeVeldrunS: 'AVIHS',
  codeVeldrunCab: 'PETCAB',
} as const;

const petCategories: readonly string[] = [
  ExtraServiceCategory.category2,
  PetServiceCode.codeVeldrunCab,
];

/** A place for a pet, offered or booked. */
export const isPetService = ({ categoria }: Extra): boolean => petCategories.includes(categoria);
