import { Service } from '@angular/core';
import type { PreloadingStrategy, Route } from '@angular/router';
import { type Observable, switchMap, timer } from 'rxjs';

/** Milliseconds that the first page has for itself. */
const HEAD_START = 2000;

/** Every page is there before somebody wants it, but not at the cost of the first one. */
@Service()
export class PreloadLater implements PreloadingStrategy {
  preload(_route: Route, load: () => Observable<unknown>): Observable<unknown> {
    return timer(HEAD_START).pipe(switchMap(load));
  }
}
