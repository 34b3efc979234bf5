import { FlexibilityCode } from '../../booking/codes/accommodation-codes';

/** One thing that a fare allows, includes or refuses. All texts are keys. */
interface FareTerm {
  readonly title: string;
  readonly lines?: readonly string[];
  /** Shown when the traveller asks for it. */
  readonly more?: string;
  readonly isRefused?: boolean;
}

/** Without a flexibility only what holds for every fare. */
export function companyTerms(flexibility = ''): readonly FareTerm[] {
  return [companyTerm('CHANGES_LABEL', 'CHANGES_TEXT'), ...(cancellation[flexibility] ?? [])];
}

/** The partner operator sells one fare with each class of seats and cabins. */
export function partnerTerms(accommodation: string): readonly FareTerm[] {
  return [
    ...(partnerFares[accommodation]?.includes ?? []),
    partnerTerm('CHANGE_DATE', partnerFares[accommodation]?.changes),
    partnerTerm('MONEY_BACK'),
  ];
}

export const partnerFareName = (accommodation: string): string | undefined =>
  partnerFares[accommodation]?.name;

const companyTerm = (title: string, ...lines: readonly string[]): FareTerm => ({
  title: `COMMON.MODALS.MODAL_CONDITIONS.${title}`,
  lines: lines.map((line) => `COMMON.MODALS.MODAL_CONDITIONS.${line}`),
});

const refunded = [
  companyTerm('ANNULMENT_LABEL', 'ANNULMENT_TEXT_YES'),
  companyTerm('CONDITIONS_LABEL', 'CONDITIONS_1', 'CONDITIONS_2', 'CONDITIONS_3', 'CONDITIONS_4'),
];
const cancellation: Readonly<Record<string, readonly FareTerm[] | undefined>> = {
  [FlexibilityCode.f0]: refunded,
  [FlexibilityCode.f1]: refunded,
  [FlexibilityCode.f2]: [
    { ...companyTerm('ANNULMENT_LABEL', 'ANNULMENT_TEXT_NO'), isRefused: true },
  ],
};

interface PartnerFare {
  readonly name: string;
  readonly includes: readonly FareTerm[];
  readonly changes: string;
}

const partnerTerm = (title: string, more?: string): FareTerm => ({
  title: `VELDRUN.CONDITIONS.${title}`,
  more: more && `VELDRUN.CONDITIONS.${more}`,
});

const seat = (name: string, accommodation: string): PartnerFare => ({
  name: `COMMON.MODALS.MODAL_CONDITIONS.${name}`,
  includes: [partnerTerm(accommodation)],
  changes: `${name}_MORE_INFO`,
});
const cabin = (accommodation: string): PartnerFare => ({
  name: 'COMMON.MODALS.MODAL_CONDITIONS.COMFORT',
  includes: [
    partnerTerm(accommodation, 'CONFORT_1_MORE_INFO'),
    partnerTerm('C2_2', 'CONFORT_2_MORE_INFO'),
  ],
  changes: 'CONFORT_3_MORE_INFO',
});

const partnerFares: Readonly<Record<string, PartnerFare | undefined>> = {
  CALMIRA: seat('BASIC', 'CALMIRA'),
  ORBELLE: seat('OPTIM', 'ORBELLE'),
  C2: cabin('C2_1'),
  C4: cabin('C4'),
  C4E: cabin('C4E'),
};
