import { filter, Observable, take } from 'rxjs';

/** Whether an element can be seen, from its first drawing on. */
export function isOnScreen(element: Element): Observable<boolean> {
  return new Observable((subscriber) => {
    const watcher = new IntersectionObserver((sights) =>
      subscriber.next(sights.at(-1)!.isIntersecting),
    );
    watcher.observe(element);
    return () => watcher.disconnect();
  });
}

/** Tells once that an element can be seen, after it has been drawn. */
export function comesOnScreen(element: Element): Observable<unknown> {
  return isOnScreen(element).pipe(filter(Boolean), take(1));
}
