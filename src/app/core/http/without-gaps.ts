import { withFields } from './with-fields';

/**
 * An answer as its readers expect it, however much was left empty: no row of a list is null or `{}`, at
 * any depth, and no text has blanks around it, as columns of fixed width leave them. A field without a
 * value is missing, or has what `inPlace` names for it.
 */
export function withoutGaps<T>(answer: T, inPlace?: (name: string) => unknown): T {
  if (typeof answer === 'string') return answer.trim() as T;
  const clean = (value: unknown) => withoutGaps(value, inPlace);
  if (Array.isArray(answer)) return answer.map(clean).filter(isRow) as T;
  if (typeof answer !== 'object' || !isThere(answer)) return answer;
  return withFields(answer as object, (value, name) =>
    isThere(value) ? clean(value) : inPlace?.(name),
  ) as T;
}

const isThere = (value: unknown) => value !== null;

const isRow = (row: unknown) =>
  isThere(row) && (typeof row !== 'object' || Array.isArray(row) || Object.keys(row!).length > 0);
