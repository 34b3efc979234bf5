/**
 * Holds the euro sign as a constant for shared use.
 */
export const Currency = { euro: '€' } as const;
