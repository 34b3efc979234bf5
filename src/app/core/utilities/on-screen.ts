import { defer, filter, Observable, of, switchMap, take, timer } from 'rxjs';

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

/** What is asked of such a page can wait: it asks by itself when it is entered again. */
export const isUnderPage = (element: Element): boolean => !!element.closest('.ion-page-hidden');

/** How the mobile kit and the app's dialogs mark what lies under them, and pages what they have put away. */
const below = '[aria-hidden=true], [inert], [hidden]';

/** Milliseconds after which a page that is entered has asked by itself for what it shows. */
const ENTRY = 500;

/**
 * Pages stay alive under others and under dialogs, and begin nothing there. This tells once that nothing lies over
 * an element, at once or when the traveller is back at it.
 */
export function comesOnTop(element: Element): Observable<unknown> {
  const isOnTop = () => !element.closest(below);
  return defer(() =>
    isOnTop()
      ? of(true)
      : marksOfPages().pipe(
          // Not by the clock, which may be set meanwhile.
          switchMap(() => timer(ENTRY)),
          filter(isOnTop),
          take(1),
        ),
  );
}

const marksOfPages = () =>
  new Observable<unknown>((subscriber) => {
    const watcher = new MutationObserver((changes) => subscriber.next(changes));
    watcher.observe(document.body, {
      subtree: true,
      attributeFilter: ['aria-hidden', 'inert', 'hidden'],
    });
    return () => watcher.disconnect();
  });
