import type { CodeOf } from './code-of.ts';

/** `residencia` of searches and bookings. */
export const ResidenceCode = {
  /** None chosen; like "N", no resident discount applies. */
  p: 'P',
  n: 'N',
  /** Resident at one end of the route: Balearic or Canary Islands, Ceuta, Melilla. */
  r: 'R',
  /** Resident in Formentera. */
  f: 'F',
  /** Resident in Formentera from outside the European Union. */
  e: 'E',
} as const;
export type ResidenceCode = CodeOf<typeof ResidenceCode>;

export const DiscountOptionCode = {
  none: '0',
  /** The Canary Islands on routes of the partner operator. */
  baleares: '1',
  formentera: '2',
  ceuta: '3',
  melilla: '4',
  formenteraExtra: '5',
} as const;
export type DiscountOptionCode = CodeOf<typeof DiscountOptionCode>;

export interface ResidentDiscountOption {
  /** Key of its text. */
  readonly passenger: string;
  readonly bonus: DiscountOptionCode;
}

const option = (text: string, bonus: DiscountOptionCode): ResidentDiscountOption => ({
  passenger: `COMMON.MODALS.DISCOUNT_MODAL.${text}`,
  bonus,
});
const none = option('NO_OP', DiscountOptionCode.none);
const baleares = option('BALEARES', DiscountOptionCode.baleares);
const formentera = option('FORMENTERA', DiscountOptionCode.formentera);
const formenteraExtra = option('FORMETERAEXT', DiscountOptionCode.formenteraExtra);
const ceuta = option('CEUTA', DiscountOptionCode.ceuta);
const melilla = option('MELILLA', DiscountOptionCode.melilla);
const canarias = option('CANARY', DiscountOptionCode.baleares);

/** What the chooser of resident discounts offers, by kind of route. */
export const ResidentDiscountOptions = {
  ibizaFormentera: [none, baleares, formentera, formenteraExtra],
  baleares: [none, baleares],
  ceuta: [none, ceuta],
  melilla: [none, melilla],
  none: [none],
  canarias: [none, canarias],
  all: [none, baleares, formentera, ceuta, melilla, formenteraExtra],
} as const satisfies Record<string, readonly ResidentDiscountOption[]>;

/** Names under which a search keeps its resident discount. */
export const ResidentDiscountName = {
  baleares: 'Residente en Baleares',
  ceuta: 'Residente en Ceuta',
  melilla: 'Residente en Melilla',
} as const;

/** Place name of a resident in Formentera from outside the European Union. */
export const FormenteraExtraLabel = 'Formentera Extra';

export const ResidencePlaceId = {
  baleares: 1,
  formentera: 2,
  ceuta: 3,
  melilla: 4,
  canarias: 5,
  peninsula: 6,
  foreign: 7,
} as const;
export type ResidencePlaceId = CodeOf<typeof ResidencePlaceId>;

/** Places of residence in the order in which forms offer them. */
export const ResidencePlace: readonly {
  /** Key of its text. */
  readonly place: string;
  readonly value: ResidencePlaceId;
}[] = [
  { place: 'SIGNUP_NEXT.PLACES.BALEARES', value: ResidencePlaceId.baleares },
  { place: 'SIGNUP_NEXT.PLACES.FORMENTERA', value: ResidencePlaceId.formentera },
  { place: 'SIGNUP_NEXT.PLACES.CEUTA', value: ResidencePlaceId.ceuta },
  { place: 'SIGNUP_NEXT.PLACES.MELILLA', value: ResidencePlaceId.melilla },
  { place: 'SIGNUP_NEXT.PLACES.CANARIAS', value: ResidencePlaceId.canarias },
  { place: 'SIGNUP_NEXT.PLACES.PENINSULA', value: ResidencePlaceId.peninsula },
  { place: 'SIGNUP_NEXT.PLACES.FOREIGN', value: ResidencePlaceId.foreign },
];

/** Cities that are their own municipality. */
export const MunicipalityCode = { ceuta: '510013', melilla: '520018' } as const;

/** The resident discount under which a traveller is saved. */
export const ResidenceDiscountKind = {
  baleares: 'baleares',
  formentera: 'formentera',
  formenteraExtra: 'formenteraExtra',
  melilla: 'melilla',
  ceuta: 'ceuta',
} as const;
export type ResidenceDiscountKind = CodeOf<typeof ResidenceDiscountKind>;
