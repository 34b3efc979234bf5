import type { CodeOf } from './code-of.ts';

/** Kinds of traveller: the server's letters, and the words by which forms label and recognise them. */
export const PassengerTypeCode = {
  a: 'A',
  m: 'M',
  b: 'B',
  j: 'J',
  s: 'S',
  /** Minor without an identity document. */
  minorNoDNI: 'MB',

  adulto: 'Adulto',
  adult: 'adult',
  adulte: 'Adulte',
  adultm: 'Adult',
  menor: 'Menor',
  Mineur: 'Mineur',
  Minore: 'Minore',
  Minor: 'Minor',
  bebe: 'Bebé',
  Bébé: 'Bébé',
  Nadó: 'Nadó',
  Neonato: 'Neonato',
  Infant: 'Infant',
  joven: 'Joven',
  mayor: 'Mayor',

  /** Begins every assistance code of a disability. */
  discapacitado: 'discapacitado_',
} as const;
export type PassengerTypeCode = CodeOf<typeof PassengerTypeCode>;

/** Sex as the booking API writes it; as scanned from a document it is the same. */
export const GenderCode = { hombre: 'H', mujer: 'M', otro: 'O' } as const;
export type GenderCode = CodeOf<typeof GenderCode>;

/** The shared cabin for travellers of one sex. */
export const SharedCabinByGender: Readonly<Record<string, string | undefined>> = {
  [GenderCode.hombre]: 'C4H',
  [GenderCode.mujer]: 'C4M',
};

/** A choice in a form: its code and the key of its text. */
export interface CodeOption {
  readonly value: string;
  readonly text: string;
}

export const SpecialAssistanceType = {
  pregnant: 'embarazada',
  visual: 'discapacitado_visual',
  hearing: 'discapacitado_auditivo',
  wheelchair: 'discapacitado_sillaDeRuedas',
  intellectual: 'discapacitado_psiquicaIntelectual',
  otherDisability: 'discapacitado_otras',
  elderly: 'persona_mayor',
  reducedMobility: 'movilidad_reducida',
  other: 'Otra',
} as const;
export type SpecialAssistanceType = CodeOf<typeof SpecialAssistanceType>;

export const PregnancyWeeks = { less28: 'less_28', w28: 'w28', w32: 'w32' } as const;
export type PregnancyWeeks = CodeOf<typeof PregnancyWeeks>;

/** Assistance on routes of the partner operator. */
export const PartnerAssistanceCode = {
  assistance: 'MAAS',
  ownWheelchair: 'WCMP',
  wheelchairToDeck: 'WCHR',
} as const;
export type PartnerAssistanceCode = CodeOf<typeof PartnerAssistanceCode>;

export const SpecialAssistanceOptions = optionsOf(
  SpecialAssistanceType,
  'CHECKOUT.PASSENGER.ESPECIAL_ASSISTANCES',
);
export const PregnancyWeeksOptions = optionsOf(
  PregnancyWeeks,
  'CHECKOUT.PASSENGER.ESPECIAL_ASSISTANCES_PREGNANT',
);
export const PartnerAssistanceOptions = optionsOf(
  PartnerAssistanceCode,
  'CHECKOUT.PASSENGER.ESPECIAL_ASSISTANCES_CANARIAS',
);

/** The texts are numbered in the order of the codes. */
function optionsOf(codes: Readonly<Record<string, string>>, texts: string): readonly CodeOption[] {
  return Object.values(codes).map((value, index) => ({
    value,
    text: `${texts}.ITEM_${index + 1}`,
  }));
}

const typeKeys: Readonly<Record<string, string | undefined>> = {
  A: 'TEXT_4',
  O: 'TEXT_25',
  J: 'TEXT_24',
  M: 'TEXT_14',
  B: 'TEXT_15',
};

/** Key of what a kind of traveller is called. The partner operator's children are older. */
export function passengerTypeName(tipology: string, isPartnerTrip = false): string {
  const key = tipology === 'M' && isPartnerTrip ? 'TEXT_26' : typeKeys[tipology];
  return key ? `CHECKOUT.PASSENGER.TEXTS.${key}` : '';
}
