/** Also the class, such as `level-premium`, that gives what is inside the colours of the level. */
export type ClubLevel = 'basic' | 'premium' | 'exclusive';

/** Points from which on a member has the level. */
const premiumPoints = 700;
const exclusivePoints = 2100;

/** Of the number that the club gives it, as a text too. */
export const levelOf = (id: string | number): ClubLevel =>
  (({ 0: 'basic', 1: 'premium' }) as const)[Number(id)] ?? 'exclusive';

/** How far a member is on the way to the level after theirs, in percent. */
export function wayToNextLevel(points: number): number {
  if (points >= exclusivePoints) return 100;
  const last = (points >= premiumPoints ? exclusivePoints : premiumPoints) - 1;
  return Math.max(0, (points * 100) / last);
}
