import type { CodeOf } from './code-of.ts';
import type { CodeOption } from './traveller-codes.ts';

/** Discounts for who somebody is, as the traveller forms name them. */
export const BenefitCode = {
  noBenefits: 'N',
  lfNormal: '1',
  lfSpecial: '3',
  army1: '2',
  army2: '5',
  army3: '7',
  army4: '8',
  army5: 'L',
  army6: 'M',
  civilGuard1: 'I',
  civilGuard2: 'H',
} as const;
export type BenefitCode = CodeOf<typeof BenefitCode>;

/** Young people and people over 60 share one discount. */
export const ageBenefitCode = 'J';

const noBenefit: CodeOption = { value: 'N', text: 'BENEFITS.NO_BENEFITS' };
const largeFamily: readonly CodeOption[] = [
  { value: '1', text: 'BENEFITS.LARGE_FAMILY1' },
  { value: '3', text: 'BENEFITS.LARGE_FAMILY2' },
];
const age: readonly CodeOption[] = [
  { value: ageBenefitCode, text: 'BENEFITS.YOUTH_DISCOUNT' },
  { value: ageBenefitCode, text: 'BENEFITS.ADULT_60' },
];
const armyAndCivilGuard: readonly CodeOption[] = [
  { value: 'M', text: 'BENEFITS.ARMY1' },
  { value: '2', text: 'BENEFITS.ARMY2' },
  { value: '5', text: 'BENEFITS.ARMY3' },
  { value: 'A', text: 'BENEFITS.CIVIL_GUARD1' },
  { value: 'H', text: 'BENEFITS.CIVIL_GUARD2' },
  { value: 'I', text: 'BENEFITS.CIVIL_GUARD3' },
];

export const BenefitOptions = {
  all: [noBenefit, ...largeFamily, ...age, ...armyAndCivilGuard],
  partner: [noBenefit, ...largeFamily],
  largeFamily,
  armyAndCivilGuard,
} as const;

// What the traveller forms ask for beside the benefit. Some benefits are both.

/** The number of the family's certificate. */
export const largeFamilyBenefits: readonly string[] = ['1', '3', '2', '5', '7', '8', 'I', 'H'];

/** The number of the military card. */
export const militaryBenefits: readonly string[] = ['M', '2', '5', 'A', 'H', 'I'];

/** Papers of the army prove a residence too. */
export const armyBenefits: readonly string[] = ['2', '5', '7', '8', 'L', 'M'];
