export const BooleanUtils = {
  hasValue(value: unknown): value is boolean {
    return typeof value === 'boolean';
  },

  /** Reads a flag that travels as text or number; anything else, booleans too, is no flag. */
  toBoolean(value: unknown): boolean | null {
    if (value === 'true' || value === 1) return true;
    if (value === 'false' || value === 0) return false;
    return null;
  },
};
