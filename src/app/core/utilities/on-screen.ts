import { Observable, take } from 'rxjs';

/** Tells once that an element can be seen, after it has been drawn. */
export function comesOnScreen(element: Element): Observable<void> {
  return new Observable<void>((subscriber) => {
    const watcher = new IntersectionObserver((sights) => {
      if (sights.some(({ isIntersecting }) => isIntersecting)) subscriber.next();
    });
    watcher.observe(element);
    return () => watcher.disconnect();
  }).pipe(take(1));
}
