/** A record with what is missing as the empty one has it. Lists are taken as they are. */
export function filled<T>(empty: Partial<T>, known: T | null | undefined): T {
  if (known === null || known === undefined) return empty as T;
  if (typeof empty !== 'object' || typeof known !== 'object' || Array.isArray(known)) return known;
  const members = Object.entries(known).map(([name, value]) => [
    name,
    filled((empty as Record<string, object>)[name], value),
  ]);
  return { ...empty, ...Object.fromEntries(members) };
}
