import { ElementRef, inject, Service } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { defer, filter, map, type Observable, repeat, Subject, switchMap, timer } from 'rxjs';
import { dayOf, instantOf } from '../utilities/company-time';
import { workOutAnew } from '../utilities/current-time';
import { DateUtils } from '../utilities/date-utils';
import { comesOnTop, isUnderPage } from '../utilities/on-screen';
import { AppEvents } from './app-events';

/** Milliseconds in which little changes at the company. */
const MOMENT = 5 * 60 * 1000;

/**
 * A pause: the traveller was away for five minutes or more, or a new day has begun. What is on screen
 * may not hold any more. Whoever pays, often in their bank's app, is not away.
 */
@Service()
export class PauseService {
  private readonly ends = new Subject<void>();
  readonly ended$ = this.ends.asObservable();

  private day = DateUtils.today();
  private leftAt: number | undefined;
  private readonly payments = new Set<Promise<unknown>>();

  constructor() {
    const app = inject(AppEvents);
    app.left$.subscribe(() => (this.leftAt = Date.now()));
    app.resumed$.subscribe(() => {
      const away = Date.now() - (this.leftAt ?? Date.now());
      this.leftAt = undefined;
      this.look(away);
    });
    defer(() => timer(nextMidnight()))
      .pipe(
        repeat(),
        // In the background nobody sees it, and on a sleeping phone the clock rings late.
        filter(() => this.leftAt === undefined),
      )
      .subscribe(() => this.look());
  }

  noneDuring(payment: Promise<unknown>): void {
    this.payments.add(payment);
    const end = () => this.payments.delete(payment);
    payment.then(end, end);
  }

  private look(away = 0): void {
    const today = DateUtils.today();
    if (this.payments.size || (away < MOMENT && today === this.day)) return;
    this.day = today;
    workOutAnew();
    this.ends.next();
  }
}

/** By the company's clocks alone: those in Algeria aren't changed in the same night. */
const nextMidnight = () => instantOf(dayOf(new Date()), '24:00');

/**
 * Tells a page, or a part of one, that what it shows of the member's is to be asked for again:
 *
 *     afterPause().subscribe(() => this.coupons.refresh());
 *
 * It hears so when the dialog over it is closed. A page under another one hears nothing: it asks when it
 * is entered again.
 */
export function afterPause(): Observable<void> {
  const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  return inject(PauseService).ended$.pipe(
    filter(() => !isUnderPage(element)),
    switchMap(() => comesOnTop(element)),
    map(() => undefined),
    takeUntilDestroyed(),
  );
}
