import { HttpErrorResponse } from '@angular/common/http';
import { catchError, map, type Observable, of } from 'rxjs';
import { isWhole } from '../http/whole-answer';
import { withFields } from '../http/with-fields';

/** What the editors have written: a field, a row or an article that they have emptied is as good as none. */
export function written<T>(content: T): T | undefined {
  if (content === null) return undefined;
  if (typeof content === 'string') return (content.trim() || undefined) as T | undefined;
  if (typeof content !== 'object') return content;
  const kept = Array.isArray(content)
    ? (content.map(written).filter((one) => one !== undefined) as T)
    : withFields(content as object, written);
  return Object.keys(kept as object).length ? (kept as T) : undefined;
}

/** An article with all these `parts`. Null where there is none: it was deleted, emptied or published by half. */
export const article =
  <T>(parts: readonly string[] = []) =>
  (answer$: Observable<unknown>): Observable<T | null> =>
    answer$.pipe(
      catchError((error: unknown) => {
        if (error instanceof HttpErrorResponse && [404, 410].includes(error.status))
          return of(null);
        throw error;
      }),
      // One that was published twice comes as a list of both.
      map(
        (answer) =>
          [answer]
            .flat()
            .filter((one) => isWhole(one, parts))
            .at(-1) ?? null,
      ),
    ) as Observable<T | null>;

/** The same for an article that is a list, in which each item has all these `parts`. */
export const articleOf =
  <Item>(parts: readonly string[]) =>
  (answer$: Observable<unknown>): Observable<{ readonly items: readonly Item[] } | null> =>
    answer$.pipe(
      article<{ readonly items: readonly Item[] }>(['items.*']),
      map((answer) => {
        const items = answer?.items.filter((item) => isWhole(item, parts));
        return items?.length ? { items } : null;
      }),
    );
