import { DestroyRef, inject, type Signal, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import {
  defer,
  filter,
  finalize,
  first,
  identity,
  type Observable,
  type Subscription,
  switchMap,
  tap,
} from 'rxjs';
import { loggable } from '../errors/loggable';
import { triedAgain } from '../utilities/streams';
import { UserDataPersService } from './user-data-pers.service';

/** What a server knows of the signed-in member. It stays in sight while it is asked for again. */
interface MemberAnswer<T> {
  /** Null as long as nobody knows. */
  readonly value: Signal<T | null>;
  readonly isLoading: Signal<boolean>;
  readonly hasFailed: Signal<boolean>;
  /** Only the answer that was asked for last counts. */
  refresh(): void;
  /** The same for whoever waits for it, and deals with a failure. */
  load(): Observable<T>;
}

/**
 * Goes with the member, and with the page if it is one that asks:
 *
 *     protected readonly trips = memberAnswer('the trips', () => …);
 *
 * What members board with isn't given up with the first lost answer.
 */
export function memberAnswer<T>(
  what: string,
  ask: () => Observable<T>,
  { isForBoarding = false } = {},
): MemberAnswer<T> {
  const members = inject(UserDataPersService);
  const value = signal<T | null>(null);
  const isLoading = signal(false);
  const hasFailed = signal(false);
  let request: Subscription | undefined;

  // When the app starts a page may come before its member does.
  const member$ = members.userData$.pipe(first(({ customerId }) => customerId !== ''));
  const load = () =>
    defer(() => {
      request?.unsubscribe();
      hasFailed.set(false);
      isLoading.set(true);
      return member$.pipe(
        switchMap(({ customerId }) =>
          ask().pipe(filter(() => members.userData.customerId === customerId)),
        ),
        // From the member on, who may be another one by then.
        isForBoarding ? triedAgain() : identity,
        tap((answer) => value.set(answer)),
        finalize(() => isLoading.set(false)),
      );
    });
  members.memberLeft$.pipe(takeUntilDestroyed()).subscribe(() => value.set(null));
  inject(DestroyRef).onDestroy(() => request?.unsubscribe());

  return {
    value: value.asReadonly(),
    isLoading: isLoading.asReadonly(),
    hasFailed: hasFailed.asReadonly(),
    load,
    refresh() {
      request = load().subscribe({
        error: (error: unknown) => {
          console.warn(`Without ${what}:`, loggable(error));
          hasFailed.set(true);
        },
      });
    },
  };
}
