import { fromEvent, type Observable, take } from 'rxjs';

/** Tells once that a page stands. What it can do without is loaded after it. */
export function firstPageStands(): Observable<unknown> {
  // The events of the kit's pages don't bubble.
  return fromEvent(document, 'ionViewDidEnter', { capture: true }).pipe(take(1));
}
