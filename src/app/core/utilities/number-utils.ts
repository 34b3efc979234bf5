/** Free of imports, so that the sandbox rounds its prices the same way. */
export const NumberUtils = {
  /** Rounds like fixed-point text: 1.005 is stored as slightly less and gives 1. */
  getNumberFixed(value: number | null | undefined, decimals: number): number {
    if (value == null || !Number.isFinite(value)) return 0;
    return Number(value.toFixed(decimals)) || 0; // never -0
  },

  /** How far two amounts are apart, whichever is the higher. */
  getDifference(a: number, b: number, decimals = 2): number {
    return Math.abs(NumberUtils.getNumberFixed(a - b, decimals));
  },

  toNumber,

  hasValue(value: unknown): boolean {
    return Boolean(value) || value === 0;
  },

  isNotANumber(value: unknown): boolean {
    return Number.isNaN(Number(value));
  },

  isPairNumber(value: number): boolean {
    return value % 2 === 0;
  },
};

function toNumber(value: unknown, otherwise: number): number;
function toNumber(value: unknown, otherwise?: number): number | null;
function toNumber(value: unknown, otherwise?: number): number | null {
  const isNumeric = NumberUtils.hasValue(value) && !NumberUtils.isNotANumber(value);
  return isNumeric ? Number(value) : (otherwise ?? null);
}
