export interface Random {
  /** From 0 to just below the end. */
  below(end: number): number;
  of<T>(list: readonly T[]): T;
}

/** The same numbers for the same seed, on any machine. */
export function randomOf(seed: number): Random {
  let state = Math.imul(seed, 0x9e3779b9);
  const below = (end: number) => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return Math.floor((((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32) * end);
  };
  return { below, of: (list) => list[below(list.length)] };
}
