/**
 * A record with its fields as `read` gives them; one that it gives no value for is left out. Without a change it is
 * the same record: answers may hold thousands of them.
 */
export function withFields<T extends object>(
  record: T,
  read: (value: unknown, name: string) => unknown,
): T {
  const fields = record as Record<string, unknown>;
  let known = fields;
  for (const name of Object.keys(fields)) {
    const value = read(fields[name], name);
    if (value === fields[name]) continue;
    if (known === fields) known = { ...fields };
    if (value === undefined) delete known[name];
    else known[name] = value;
  }
  return known as T;
}
