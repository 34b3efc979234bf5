import { HttpErrorResponse } from '@angular/common/http';
import { ElementRef, ErrorHandler, inject, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import {
  catchError,
  EMPTY,
  isObservable,
  merge,
  MonoTypeOperatorFunction,
  Observable,
  of,
  retry,
  shareReplay,
  Subscription,
  switchMap,
  takeUntil,
  tap,
  throwError,
  timer,
} from 'rxjs';
import { loggable } from '../errors/loggable';
import { isPassing } from '../errors/refusal';
import { comesOnTop } from './on-screen';

/** One subscription for everybody, the latest value for late ones, released with the last. */
export function shareLast<T>(): MonoTypeOperatorFunction<T> {
  return shareReplay({ bufferSize: 1, refCount: true });
}

export function subscribeAllUntil(
  streams: readonly Observable<unknown>[],
  notifier: Observable<unknown>,
): Subscription {
  return merge(...streams)
    .pipe(takeUntil(notifier))
    .subscribe();
}

export function asStream<T>(value: T | Observable<T>): Observable<T> {
  return isObservable(value) ? value : of(value);
}

/** Ends without a value where the app can do without: a failure is written down, nobody is told. */
export function optional<T>(what: string): MonoTypeOperatorFunction<T> {
  return catchError((error: unknown) => {
    console.warn(`Without ${what}:`, loggable(error));
    return EMPTY;
  });
}

/** Milliseconds before the first further try. The second one waits twice as long. */
const SHORT_PAUSE = 2000;

/**
 * Asks up to twice more where the connection was lost or a server is in trouble, before anybody hears of
 * it. For what the first pages are empty without: of a crowd on a quay each loses some answers. Never
 * for what books, pays, spends or sends.
 */
export function triedAgain<T>(): MonoTypeOperatorFunction<T> {
  return retry({
    count: 2,
    delay: (error: unknown, tries) =>
      isPassing(error) ? timer(tries * SHORT_PAUSE) : throwError(() => error),
  });
}

/** Milliseconds before what nobody can go on without is asked for again. */
const PAUSE = 5000;

/**
 * A list that nobody can go on without: a failure, or nothing in it, is told once, and it is asked for
 * until it is there, each time when the traveller is `ready` for it.
 */
export function required<T>(
  errors: ErrorHandler,
  ready: Observable<unknown> = of(true),
): MonoTypeOperatorFunction<readonly T[]> {
  return (list$) =>
    list$.pipe(
      tap((list) => {
        if (!list.length) throw new HttpErrorResponse({ status: 200 });
      }),
      retry({
        delay: (error: unknown, count) => {
          const later$ = timer(PAUSE).pipe(switchMap(() => ready));
          if (count > 1) return later$;
          const told$ = ready.pipe(tap(() => errors.handleError(error)));
          return told$.pipe(switchMap(() => later$));
        },
        resetOnSuccess: true,
      }),
    );
}

/** The same for a list that a page shows: empty until it is there. */
export function requiredList<T>(list$: Observable<readonly T[]>): Signal<readonly T[]> {
  const page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  return toSignal(list$.pipe(required(inject(ErrorHandler), comesOnTop(page))), {
    initialValue: [],
  });
}
