import { HttpErrorResponse } from '@angular/common/http';
import { computed, inject, Service, signal } from '@angular/core';
import { firstValueFrom, forkJoin, map, type Observable, race, timeout, timer } from 'rxjs';
import { loggable } from '../errors/loggable';
import { isRefusal } from '../errors/refusal';
import { refusalText } from '../errors/server-text';
import { TIME_LIMIT } from '../http/time-limit';
import { UserDataPersService } from '../member/user-data-pers.service';
import { LoadingService } from '../messages/loading.service';
import { KeptList } from '../storage/kept-list';
import { StorageKey } from '../storage/storage-keys';
import { StorageService } from '../storage/storage.service';
import { dayOf } from '../utilities/company-time';
import { LoyaltyConstant } from './club-codes';
import { purchaseOf } from './exchange';
import { LoyaltyService } from './loyalty.service';
import { PointsBalanceService } from './points-balance.service';
import {
  type Attempt,
  booksBefore,
  type ClubBooks,
  DAY,
  endInBooks,
  type Spending,
  type SpendingEnd,
} from './spending';

/** Milliseconds. A gateway may have given up on a server that is still at it. */
const PAUSE = 2000;
/** Milliseconds after which a call has ended that the app was closed on. */
const LONGEST_CALL = 5 * 60 * 1000;

/**
 * Nobody spends points twice: `SpendingState` tells how far they have come. An attempt is kept on the device
 * until it is settled, also when its member signs out meanwhile, and nothing else is spent before.
 */
@Service()
export class PointsSpendingService {
  private readonly club = inject(LoyaltyService);
  private readonly points = inject(PointsBalanceService);
  private readonly members = inject(UserDataPersService);
  private readonly loading = inject(LoadingService);
  private readonly timeLimit = inject(TIME_LIMIT);

  /** One at most for each member who has used this phone. */
  private readonly attempts = new KeptList<Attempt>(
    inject(StorageService),
    StorageKey.openSpendings,
  );
  private readonly own = computed(() => {
    const { customerId } = this.members.member();
    return this.attempts.all().find(({ payer }) => payer === customerId);
  });
  /** The overlay lies over the page, and nobody has to be told that the end is open. */
  private readonly isAwaited = signal(false);

  /** What the member's points may have been spent on. Until somebody knows, no page lets more be spent. */
  readonly unclear = computed(() => {
    const attempt = this.own();
    return attempt?.state === 'open' && !this.isAwaited() ? attempt.spending : undefined;
  });

  /**
   * Tells the end as soon as it is known, which may be long after the page is gone, or that of an earlier
   * attempt: then nothing was sent. Nothing is told where the member isn't there any more, or where an earlier
   * end is still open. It fails where the club can't be asked.
   */
  async spend(spending: Spending): Promise<SpendingEnd | undefined> {
    if (this.isAwaited()) return undefined;
    this.isAwaited.set(true);
    const end = this.settleAndSend(spending);
    try {
      // The club may take longer, but then the app can be used again.
      await firstValueFrom(this.loading.untilKnown(race(end, timer(this.timeLimit))));
    } finally {
      this.isAwaited.set(false);
    }
    return end;
  }

  /** Looks up what became of the member's last attempt. Nothing is told twice. */
  async findOut(): Promise<SpendingEnd | undefined> {
    await this.attempts.found;
    const attempt = this.own();
    if (!attempt) return undefined;
    try {
      const books = await this.read(attempt.sentAt);
      return books && (await this.settleBy(books, attempt));
    } catch (error) {
      console.warn('Without the end of a spending:', loggable(error));
      return undefined;
    }
  }

  private async settleAndSend(spending: Spending): Promise<SpendingEnd | undefined> {
    await this.attempts.found;
    const payer = this.members.userData.customerId;
    const last = this.own();
    const books = await this.read(last?.sentAt ?? Date.now());
    if (!books) return undefined;
    const earlier = last && (await this.settleBy(books, last));
    if (earlier || this.own()?.state === 'open') return earlier;

    const before = booksBefore(spending, books);
    const attempt: Attempt = { payer, spending, state: 'open', sentAt: Date.now(), before };
    await this.write(payer, attempt);
    // Whoever has signed in by now would pay for it.
    const hasLeft = this.members.userData.customerId !== payer;
    if (!hasLeft) return this.send(attempt);
    await this.write(payer);
    return undefined;
  }

  private async send(attempt: Attempt): Promise<SpendingEnd | undefined> {
    try {
      await firstValueFrom(this.request(attempt.spending), { defaultValue: undefined });
      return await this.settle(attempt, 'done');
    } catch (error) {
      const reason = refusalText(error);
      await this.change(attempt, { hasEnded: true, reason });
      if (isRefusal(error)) return this.settle(attempt, 'refused', reason);
    }
    await firstValueFrom(timer(PAUSE));
    return this.findOut();
  }

  private request(spending: Spending): Observable<unknown> {
    if (spending.kind === 'purchase') {
      const { email } = this.members.userData.userData;
      return this.club.setExchangesChange(purchaseOf(spending.code, spending.units, email));
    }
    const { receiver: dni, points: loyalty_unit_quantity } = spending;
    const loyalty_unit = { loyalty_unit_id: LoyaltyConstant.loyaltyUnitId, loyalty_unit_quantity };
    return this.club.loyaltyUnits({
      transferLoyaltyUnitsRequest: { dni, firstname: ' ', loyalty_unit },
    });
  }

  /** With what has moved since a day before. None where the member has left. */
  private read(moment: number): Promise<ClubBooks | undefined> {
    const days = { dateFrom: dayOf(new Date(moment - DAY)), dateTo: dayOf(new Date()) };
    const books$ = forkJoin({
      balance: this.points.loadBalance(),
      movements: this.club.memberActivities(days),
      vouchers: this.club.getAssignsCodes(),
    }).pipe(
      timeout(this.timeLimit),
      map(({ balance, ...others }) => {
        if (!balance) throw new HttpErrorResponse({ status: 200 });
        return { balance, ...others };
      }),
    );
    return firstValueFrom(books$, { defaultValue: undefined });
  }

  /** By what the books told of an attempt as it was when they were asked. */
  private async settleBy(books: ClubBooks, attempt: Attempt): Promise<SpendingEnd | undefined> {
    const { spending, reason } = attempt;
    const state = endInBooks(attempt, books);
    if (state === 'done') return this.settle(attempt, state);
    const hasEnded = attempt.hasEnded ?? Math.abs(Date.now() - attempt.sentAt) > LONGEST_CALL;
    const latest = this.own();
    const isOpen = latest?.spending === spending && latest.state === 'open';
    if (state === 'open' || !hasEnded || !isOpen) return undefined;
    await this.change(attempt, { state });
    return reason ? { spending, state: 'refused', reason } : { spending, state };
  }

  /** An end is told once, and only to the member whose points they are: others find it when they are back. */
  private async settle(
    { payer, spending }: Attempt,
    state: SpendingEnd['state'],
    reason?: string,
  ): Promise<SpendingEnd | undefined> {
    if (this.own()?.spending !== spending) return undefined;
    await this.write(payer);
    return { spending, state, reason };
  }

  /** Unless it is settled by now. */
  private async change(attempt: Attempt, change: Partial<Attempt>): Promise<void> {
    const latest = this.attempts.all().find(({ spending }) => spending === attempt.spending);
    if (latest) await this.write(attempt.payer, { ...latest, ...change });
  }

  private write(member: string, ...attempt: readonly Attempt[]): Promise<void> {
    return this.attempts.change((all) => [
      ...all.filter(({ payer }) => payer !== member),
      ...attempt,
    ]);
  }
}
