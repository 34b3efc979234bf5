import { HttpErrorResponse } from '@angular/common/http';
import { map, type MonoTypeOperatorFunction, tap } from 'rxjs';

/**
 * Whether an answer holds the parts that whoever reads it relies on: "ida.pasajeros.*.importe" is what
 * each passenger of the way out costs. What there is none of is empty, never missing.
 */
export function isWhole(answer: unknown, parts: readonly string[]): boolean {
  return (
    answer != null && parts.every((path) => partsAt(answer, path).every((part) => part != null))
  );
}

function partsAt(answer: unknown, path: string): readonly unknown[] {
  return path.split('.').reduce<readonly unknown[]>(
    (found, name) =>
      found.flatMap((part) => {
        if (name === '*') return Array.isArray(part) ? (part as unknown[]) : [undefined];
        return [(part as Record<string, unknown> | null | undefined)?.[name]];
      }),
    [answer],
  );
}

/** Half an answer fails like a request that wasn't answered, before it reaches a page. */
export function whole<T>(url: string, parts: readonly string[]): MonoTypeOperatorFunction<T> {
  return tap((answer) => {
    if (!isWhole(answer, parts)) throw unreadable(url);
  });
}

/** One row that says nothing doesn't hide the others. None at all isn't an empty list. */
export const wholeRows = <Row>(
  url: string,
  parts: readonly string[],
): MonoTypeOperatorFunction<readonly Row[]> =>
  map((rows) => readableRows(url, rows, (row) => isWhole(row, parts)));

/** The same for a list within an answer, or for rows that need more than to be there. */
export function readableRows<Row>(
  url: string,
  rows: readonly Row[],
  isReadable: (row: Row) => boolean,
): readonly Row[] {
  const readable = rows.filter(isReadable);
  if (rows.length && !readable.length) throw unreadable(url);
  return readable;
}

const unreadable = (url: string) => new HttpErrorResponse({ url, status: 200 });
