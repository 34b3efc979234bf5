import { ApplicationRef, inject, Service } from '@angular/core';
import type { PreloadingStrategy, Route } from '@angular/router';
import {
  catchError,
  combineLatest,
  debounceTime,
  filter,
  firstValueFrom,
  fromEvent,
  merge,
  type Observable,
  of,
  startWith,
  Subject,
  switchMap,
} from 'rxjs';
import { FirstPage } from '../../core/start/first-page';

/** Milliseconds without a touch or anything to draw, after which the phone has time. */
const REST = 100;
/** What most travellers open next. */
const FIRST = ['bookings', 'reservation-data'];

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
  private readonly waiting: Subject<void>[] = [];
  private rests = new Promise<unknown>((stands) => inject(FirstPage).completed$.subscribe(stands));

  /** One page in each rest: all at once would keep a slow phone from answering its traveller. */
  preload({ path = '' }: Route, load: () => Observable<unknown>): Observable<unknown> {
    const turn = new Subject<void>();
    if (FIRST.includes(path)) this.waiting.unshift(turn);
    else this.waiting.push(turn);
    this.rests = this.rests
      .then(() => firstValueFrom(this.rest$))
      .then(() => this.waiting.shift()!.next());
    return turn.pipe(
      // Ends only with the pages below it, so nobody may wait for that.
      switchMap(load),
      // It is loaded again when somebody wants it.
      catchError(() => of(null)),
    );
  }
}
