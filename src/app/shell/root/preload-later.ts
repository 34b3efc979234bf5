import { ApplicationRef, inject, Service } from '@angular/core';
import type { PreloadingStrategy, Route } from '@angular/router';
import {
  catchError,
  combineLatest,
  debounceTime,
  filter,
  firstValueFrom,
  from,
  fromEvent,
  merge,
  type Observable,
  of,
  startWith,
  switchMap,
} from 'rxjs';

/** Milliseconds without a touch or anything to draw, after which the phone has time. */
const REST = 100;

/** Every page is there before somebody wants it, but not at the cost of the one on screen. */
@Service()
export class PreloadLater implements PreloadingStrategy {
  /** The app isn't stable while it changes pages, awaits an answer or draws it. */
  private readonly rest$ = combineLatest([
    inject(ApplicationRef).isStable,
    merge(
      ...['pointerdown', 'keydown', 'scroll'].map((event) =>
        fromEvent(document, event, { capture: true, passive: true }),
      ),
    ).pipe(startWith(null)),
  ]).pipe(
    debounceTime(REST),
    filter(([isStable]) => isStable),
  );
  private turn: Promise<unknown> = Promise.resolve();

  /** One page in each rest: all at once would keep a slow phone from answering its traveller. */
  preload(_route: Route, load: () => Observable<unknown>): Observable<unknown> {
    this.turn = this.turn.then(() => firstValueFrom(this.rest$));
    return from(this.turn).pipe(
      // Ends only with the pages below it, so nobody may wait for that.
      switchMap(load),
      // It is loaded again when somebody wants it.
      catchError(() => of(null)),
    );
  }
}
