import { NavigationEnd, NavigationSkipped, NavigationStart, type Router } from '@angular/router';
import { filter, merge, type Observable, switchMap, take } from 'rxjs';

/** Gives what tells later whether the traveller is still there, or again: a late answer leads nobody else on. */
export function stillHere(router: Router): () => boolean {
  const { url } = router;
  return () => router.url === url;
}

/**
 * Tells once that the page of this moment has been left, whoever navigates. A navigation that is
 * under way already leads to it.
 */
export function pageLeft({ events }: Router): Observable<unknown> {
  const starts$ = events.pipe(filter((event) => event instanceof NavigationStart));
  const ends$ = events.pipe(filter((event) => event instanceof NavigationEnd));
  // A link to the very page that is open changes what the page is about.
  const repeats$ = events.pipe(filter((event) => event instanceof NavigationSkipped));
  return merge(starts$.pipe(switchMap(() => ends$)), repeats$).pipe(take(1));
}
