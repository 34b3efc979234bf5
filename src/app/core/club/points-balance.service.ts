import { HttpErrorResponse } from '@angular/common/http';
import { computed, inject, Service, signal } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import {
  catchError,
  filter,
  forkJoin,
  map,
  merge,
  type Observable,
  of,
  pairwise,
  switchMap,
  tap,
} from 'rxjs';
import { memberAnswer } from '../member/member-answer';
import { UserDataPersService } from '../member/user-data-pers.service';
import { optional } from '../utilities/streams';
import { levelOf } from './club-level';
import { LoyaltyService } from './loyalty.service';
import type { BalanceExpiration, MemberBalance, NextLevelRequirements } from './points';

/**
 * The points of the signed-in member and the level that follows from them: the same for every page, and
 * for `puntos` of the member's own record. Whatever spends or gives points renews them.
 */
@Service()
export class PointsBalanceService {
  private readonly loyalty = inject(LoyaltyService);
  private readonly members = inject(UserDataPersService);

  private readonly lastBalance = signal<MemberBalance | null>(null);
  private readonly lastExpiring = signal<BalanceExpiration | null | undefined>(undefined);
  private readonly lastLevel = signal<NextLevelRequirements | null>(null);
  /** Null before it was first asked for. */
  readonly balance = this.lastBalance.asReadonly();
  /** The points that run out next; null when none do, undefined before they were asked for. */
  readonly expiring = this.lastExpiring.asReadonly();
  readonly level = this.lastLevel.asReadonly();
  /** As the member's record has it, until the club tells it anew. */
  readonly clubLevel = computed(() =>
    levelOf(this.lastLevel()?.level.id ?? this.members.member().userData.levelClub),
  );
  /** For the next level. Null while nobody knows, and for who has the highest. */
  readonly missing = computed(() =>
    this.clubLevel() === 'exclusive' ? null : (this.lastLevel()?.to_next_level ?? null),
  );

  private readonly shown = memberAnswer('the points', () =>
    forkJoin([this.loadBalance(), this.loadExpiring()]),
  );
  /** After `refresh()`: what is shown may be old. */
  readonly hasFailed = this.shown.hasFailed;

  constructor() {
    this.members.memberLeft$.subscribe(() => {
      this.lastBalance.set(null);
      this.lastExpiring.set(undefined);
      this.lastLevel.set(null);
    });
    this.loyalty.pointsMoved$
      .pipe(
        switchMap(() =>
          merge(
            this.loadBalance().pipe(optional('the new balance')),
            this.loadExpiring().pipe(optional('the points that run out')),
          ),
        ),
      )
      .subscribe();
    // The level follows the points, whoever has asked for them.
    toObservable(computed(() => this.lastBalance()?.available))
      .pipe(
        pairwise(),
        filter((points) => !points.includes(undefined)),
        switchMap(() => this.loadLevel().pipe(optional('the level'))),
      )
      .subscribe();
  }

  /** For a page that shows the points, as soon as its member is there. */
  refresh(): void {
    this.shown.refresh();
  }

  loadBalance(): Observable<MemberBalance | null> {
    return this.loyalty.memberBalance().pipe(
      map(([balance]) => balance ?? null),
      tap((balance) => {
        this.lastBalance.set(balance);
        if (balance && balance.available !== this.members.userData.userData.puntos) {
          this.members.changeProfile({ puntos: balance.available });
        }
      }),
    );
  }

  loadExpiring(): Observable<BalanceExpiration | null> {
    return this.loyalty.memberBalanceExpiration().pipe(
      map(([expiring]) => expiring ?? null),
      catchError((error: unknown) => {
        if (isNothingExpiring(error)) return of(null);
        throw error;
      }),
      tap((expiring) => this.lastExpiring.set(expiring)),
    );
  }

  loadLevel(): Observable<NextLevelRequirements> {
    return this.loyalty
      .nextLevelRequirements()
      .pipe(tap((requirements) => this.lastLevel.set(requirements)));
  }
}

const isNothingExpiring = (error: unknown) =>
  error instanceof HttpErrorResponse && error.error?.code === '404.3';
