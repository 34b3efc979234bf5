import type { NextLevelRequirements } from '../../core/club/points';

/** As the club's server numbers its levels. */
export const ClubLevel = { basic: 0, premium: 1, exclusive: 2 } as const;
/** Also the class, `level-premium`, that gives whatever is inside the colours of the level. */
export type ClubLevel = keyof typeof ClubLevel;

/** Points from which on a member has the level. */
const premiumPoints = 700;
const exclusivePoints = 2100;

/** The level that the club has told. */
export function levelOf({ level }: NextLevelRequirements): ClubLevel {
  return ({ 0: 'basic', 1: 'premium' } as const)[Number(level.id)] ?? 'exclusive';
}

/** How far a member is on the way to the level after theirs, in percent. */
export function wayToNextLevel(points: number): number {
  if (points >= exclusivePoints) return 100;
  const last = (points >= premiumPoints ? exclusivePoints : premiumPoints) - 1;
  return Math.max(0, (points * 100) / last);
}
