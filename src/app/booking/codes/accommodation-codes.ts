import type { CodeOf } from './code-of.ts';

/** The lower the digit, the more flexible the fare. */
export const FlexibilityCode = {
  /** Full fare. */
  f0: 'F0',
  /** Reduced fare. */
  f1: 'F1',
  /** Mini fare. */
  f2: 'F2',
  /** A whole booking: the digit of the going leg, then that of the return leg. */
  f00: 'F00',
  f01: 'F01',
  f02: 'F02',
  f10: 'F10',
  f11: 'F11',
  f12: 'F12',
  f20: 'F20',
  f21: 'F21',
  f22: 'F22',
  /** The legs that a choice of flexibility is for. */
  ida: 'IDA',
  idaVuel: 'IDA+VUELTA',
} as const;
export type FlexibilityCode = CodeOf<typeof FlexibilityCode>;

export const RateCode = {
  /** The normal fares; any other code is a promotional one. */
  nor: 'NOR',
  rtn: 'RTN',
  opn: 'OPN',
  /** Promotional, but not marked as an offer on the accommodation cards. */
  jiv: 'JIV',
} as const;
export type RateCode = CodeOf<typeof RateCode>;

export const AccommodationKind = {
  seat: 'seat',
  cabin: 'cabin',
  /** The fields of an offer that say which kind it is. */
  butaca: 'butaca',
  camarote: 'camarote',
  camaroteCL: 'Camarote',
} as const;
export type AccommodationKind = CodeOf<typeof AccommodationKind>;

/** Accommodations that screens single out; the server knows many more. */
export const AccommodationCode = {
  CALMIRA: 'CALMIRA',
  CALMIRAMX4: 'CALMIRAMX4',
  CALMIRAMX6: 'CALMIRAMX6',
  ORBELLE: 'ORBELLE',
  NOADULTS: 'NOADULTS',
  VIP: 'VIP',
  VIPPLUS: 'VIPPLUS',
  C4E: 'C4E',
  /** Shared cabin for men. */
  C4H: 'C4H',
  /** Shared cabin for women. */
  C4M: 'C4M',
  CPS: 'CPS',
  C2ORBELLE: 'C2ORBELLE',
  /** Private room. */
  CVM: 'CVM',
  CPE: 'CPE',
  CQE: 'CQE',
} as const;
export type AccommodationCode = CodeOf<typeof AccommodationCode>;

export const CabinOfferState = {
  normal: 'normal',
  notCabin: 'notCabin',
  finishedCabin: 'finishedCabin',
  priceNotSupported: 'priceNotSupported',
} as const;
export type CabinOfferState = CodeOf<typeof CabinOfferState>;

/** Fixed supplements in euros on ship KVR from and to Melilla, for residents and for others. */
export const CabinSupplementAmount = {
  c4eBonus: 22.5,
  cpsBonus: 45,
  c4eNoBonus: 90,
  cpsNoBonus: 180,
} as const;

export type AccommodationLevel = 1 | 2 | 3 | 4;
export type AccommodationClass = 'ESTANDAR' | 'SUPERIOR';

const standards: readonly (readonly [
  codes: string,
  level: AccommodationLevel | undefined,
  accommodationClass: AccommodationClass,
])[] = [
  ['LOBBY CAFETERIA CALMIRA CALMIRAPLUS CALMIRAMX4 CALMIRAMX6 ECONOMY', 1, 'ESTANDAR'],
  ['ORBELLE ORBPLUS NOADULTS ORBEMESA VIP VIPPLUS PREMIUM', 2, 'SUPERIOR'],
  [
    'C2 C3 C3CALMIRA C2CALMIRA C2CALMIRA2 C2CALMIRA2E C2CALMIRAEX C4 C4H C4M C4P C4E',
    3,
    'ESTANDAR',
  ],
  ['C2ORBELLE C2ORBELLEE', 4, 'ESTANDAR'],
  ['CPE CJS CPS', 4, 'SUPERIOR'],
  ['CJE CV', undefined, 'SUPERIOR'],
];

const standardOf = (code: string) => standards.find(([codes]) => codes.split(' ').includes(code));

/**
 * Two ways to tell whether a new accommodation is as good as the booked one. They disagree on some
 * cabins, and each is what its users have agreed with the company: don't swap them.
 */
export const AccommodationClassMap = {
  /** Standard and superior seats are 1 and 2, standard and superior cabins 3 and 4. */
  level: (code: string): AccommodationLevel | undefined => standardOf(code)?.[1],
  accommodationClass: (code: string): AccommodationClass | undefined => standardOf(code)?.[2],
};

/** The cabins that matter to whoever travels with a pet or a baby. */
const cabins: readonly string[] = [
  ...'C4 C4E C4H C4M C4P CQE CJE CJS CPE CPS CVIP C2CALMIRA C2CALMIRA2 C2CALMIRA2E'.split(' '),
  ...'C2CALMIRAEX C2ORBELLE C2ORBELLEE'.split(' '),
  'CAMAROTE CRUCERO',
];
export const isCamarote = (code: string): boolean => cabins.includes(code);
