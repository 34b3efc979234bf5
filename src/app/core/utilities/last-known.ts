import { linkedSignal, type Resource, type Signal } from '@angular/core';

/** What was told last: it stays in sight while it is asked for again, and when that fails. */
export function lastKnown<T>(asked: Resource<T>): Signal<NonNullable<T> | undefined> {
  return linkedSignal<NonNullable<T> | undefined, NonNullable<T> | undefined>({
    source: () => (asked.hasValue() ? (asked.value() ?? undefined) : undefined),
    computation: (told, earlier) => told ?? earlier?.value,
  });
}
