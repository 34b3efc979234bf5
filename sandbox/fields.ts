type Row = Readonly<Record<string, unknown>>;

/** Whether a field may hold a value, beside the others of its record. */
export type Check = (value: unknown, record: Row) => boolean;

/** In the form of a record itself: a list tells what each of its items holds, and may be null. */
export interface Fields {
  readonly [field: string]: Check | readonly [Fields] | Fields;
}

export const oneOf =
  (...values: readonly unknown[]) =>
  (value: unknown) =>
    values.includes(value);
export const like = (form: RegExp) => (value: unknown) =>
  typeof value === 'string' && form.test(value);
export const text = like(/^/);
export const filled = like(/\S/);
export const number = (value: unknown) => Number.isFinite(value);
export const flag = oneOf(true, false);
export const anything = (value: unknown) => value !== undefined;
export const nothingOr = (check: (value: unknown) => boolean) => (value: unknown) =>
  value === null || value === '' || check(value);

/** The same for several fields, whose names stand between blanks. */
export const all = (check: Check, fields: string): Fields =>
  Object.fromEntries(fields.split(' ').map((field) => [field, check]));

/** Where a value isn't what it has to be, such as "pasajeros.0.tipologia". */
export function* wrongIn(
  value: unknown,
  told: Fields[string],
  record: Row = {},
  way = '',
): Generator<string> {
  if (typeof told === 'function') {
    if (!told(value, record)) yield way;
  } else if (typeof value === 'object' && value) {
    const isList = Array.isArray(told);
    for (const field of Object.keys(isList ? value : told)) {
      const wanted = (told as Fields)[isList ? 0 : field];
      yield* wrongIn((value as Row)[field], wanted, value as Row, way ? `${way}.${field}` : field);
    }
  } else if (value !== null || !Array.isArray(told)) yield way;
}
