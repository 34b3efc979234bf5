/**
 * Content as its readers expect it, however much the editors have left empty: no row of a list is null, at any
 * depth, and a field without a value is missing.
 */
export function withoutGaps<T>(content: T): T {
  if (Array.isArray(content)) return content.filter(isThere).map(withoutGaps) as T;
  if (typeof content !== 'object' || !isThere(content)) return content;
  const fields = Object.entries(content).filter(([, value]) => isThere(value));
  return Object.fromEntries(fields.map(([name, value]) => [name, withoutGaps(value)])) as T;
}

const isThere = (value: unknown) => value !== null;
