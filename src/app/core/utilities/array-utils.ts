/**
 * Helpers for lists and records that leave what they are given unchanged; `ListUtils` also offers
 * what `ArrayUtils` has.
 */
export const ArrayUtils = {
  contains<T>(list: readonly T[] | null | undefined, item: T): boolean {
    return list?.includes(item) ?? false;
  },
};

export const ListUtils = {
  ...ArrayUtils,

  isArray: Array.isArray,

  createArray<T>(count: number, value: T): T[] {
    return new Array<T>(count).fill(value);
  },

  /** Keeps the first item of each value of the key, and drops empty items. */
  getNoRepetedElements<T>(list: readonly (T | null | undefined)[], key: keyof T): T[] {
    // A Map keeps the order of insertion: keys 1, 2, 1 give the first two items.
    const kept = new Map<unknown, T>();
    for (const item of list) {
      if (item && !kept.has(item[key])) kept.set(item[key], item);
    }
    return [...kept.values()];
  },
};

export const ObjectUtils = {
  groupBy<T>(list: readonly T[], key: keyof T): Record<string, T[]> {
    const groups: Record<string, T[]> = {};
    // Keys are compared as text, so 1 and '1' share a group.
    for (const item of list) (groups[String(item[key])] ??= []).push(item);
    return groups;
  },
};
