/** What stands for the expiry of a document that never runs out: each server has its own day. */
export const PermanentExpiry = {
  /** In the record of a member. */
  member: '9999-01-01',
  /** Of companions and cardholders. */
  others: '1940-01-01',
} as const;

/** Whether a day, as text in any of the forms that are in use, stands for "never". */
export function isPermanent(expiry: string): boolean {
  const year = Number(/\d{4}/.exec(expiry)?.[0] ?? NaN);
  return year <= 1945 || year === 9999;
}
