import { defer, finalize, type Observable, of, share, tap } from 'rxjs';

/** Asks for a list once, and keeps it while the app runs. An empty answer is asked for again. */
export function keptList<T>(ask: () => Observable<readonly T[]>): Observable<readonly T[]> {
  let kept: readonly T[] = [];
  let running: Observable<readonly T[]> | undefined;
  return defer(() => {
    if (kept.length) return of(kept);
    running ??= ask().pipe(
      tap((list) => (kept = list)),
      finalize(() => (running = undefined)),
      share(),
    );
    return running;
  });
}
