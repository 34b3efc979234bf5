import { HttpErrorResponse } from '@angular/common/http';
import { inject, Service, signal } from '@angular/core';
import {
  AsyncSubject,
  catchError,
  EMPTY,
  finalize,
  map,
  type Observable,
  of,
  retry,
  Subject,
  switchMap,
  takeUntil,
  timer,
} from 'rxjs';
import { isRefusal } from '../errors/refusal';
import { UserDataPersService } from '../member/user-data-pers.service';
import { LoadingService } from '../messages/loading.service';
import { PointsBalanceService } from './points-balance.service';

/** What became of points that were to be spent or given away. */
export type SpendingEnd =
  | { readonly state: 'done' }
  | { readonly state: 'refused'; readonly refusal: unknown }
  | PointsKept;

/** The answer was lost, and the points are still there. Another try is told of it: see `spend()`. */
export interface PointsKept {
  readonly state: 'kept';
  readonly balance: number;
}

/** Milliseconds. A gateway may have given up on a server that is still at it. */
const PAUSE = 2000;

/** Nobody spends twice: where the answer of the club is lost, the balance tells what became of the points. */
@Service()
export class PointsSpendingService {
  private readonly balance = inject(PointsBalanceService);
  private readonly members = inject(UserDataPersService);
  private readonly loading = inject(LoadingService);

  private isSpending = false;
  private readonly retries = new Subject<void>();
  private readonly unclear = signal(false);
  /** The balance can't be read either. Until it can, by `findOut()`, no page lets more points be spent. */
  readonly isUnclear = this.unclear.asReadonly();

  /**
   * Sends the call at once, under the overlay, and tells its end as soon as it is known, which may be
   * after the page is gone. It fails where nothing was sent, since the balance can't be read before.
   * As long as the end of another one isn't known, it does nothing. Nor is a call sent again that was lost
   * and has got through since: a server may take its time.
   */
  spend(call$: Observable<unknown>, lost?: PointsKept): Observable<SpendingEnd> {
    if (this.isSpending) return EMPTY;
    this.isSpending = true;
    const end$ = new AsyncSubject<SpendingEnd>();
    this.readBalance()
      .pipe(
        switchMap((before) =>
          lost && before < lost.balance ? of({ state: 'done' } as const) : this.send(call$, before),
        ),
        takeUntil(this.members.memberLeft$),
        finalize(() => {
          this.isSpending = false;
          this.unclear.set(false);
        }),
      )
      .subscribe(end$);
    return end$;
  }

  findOut(): void {
    this.retries.next();
  }

  private send(call$: Observable<unknown>, before: number): Observable<SpendingEnd> {
    return this.loading.untilKnown(call$).pipe(
      map(() => ({ state: 'done' }) as const),
      catchError((refusal: unknown) =>
        isRefusal(refusal) ? of({ state: 'refused', refusal } as const) : this.endInBalance(before),
      ),
    );
  }

  /** What the club takes may be less than the app knew, so whatever is missing was spent. */
  private endInBalance(before: number): Observable<SpendingEnd> {
    return this.loading.untilKnown(timer(PAUSE).pipe(switchMap(() => this.readBalance()))).pipe(
      retry({
        delay: () => {
          this.unclear.set(true);
          return this.retries;
        },
      }),
      map((now) => (now < before ? { state: 'done' } : { state: 'kept', balance: now })),
    );
  }

  private readBalance(): Observable<number> {
    return this.loading.untilKnown(this.balance.loadBalance()).pipe(
      map((balance) => {
        if (!balance) throw new HttpErrorResponse({ status: 200 });
        return balance.available;
      }),
    );
  }
}
