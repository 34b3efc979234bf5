import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { LoadingController } from '@ionic/angular/loading-controller';
import {
  asapScheduler,
  BehaviorSubject,
  concatMap,
  defer,
  distinctUntilChanged,
  EMPTY,
  filter,
  finalize,
  fromEvent,
  ignoreElements,
  merge,
  mergeWith,
  type Observable,
  observeOn,
  share,
  skip,
  startWith,
  Subject,
  takeUntil,
  tap,
} from 'rxjs';
import { pageLeft } from '../utilities/page-left';

interface LoadingRequest {
  readonly load: boolean;
  readonly message: string | null;
  readonly backdropDismiss: boolean;
}

/** Milliseconds after which the phone's back key takes the overlay away. */
const PATIENCE = 5000;
/** Milliseconds in which a tap is the second one of a double tap. */
const HASTE = 300;

/** The one loading overlay, for everybody: asked for and given back in any order. */
@Service()
export class LoadingService {
  private readonly overlays = inject(LoadingController);
  private readonly router = inject(Router);
  private overlay: HTMLIonLoadingElement | null = null;
  private askedAt = 0;
  private isHeld = false;
  /** It goes with the last of them: the answer of one may have begun the next. */
  private readonly calls = new Set<{ readonly isHeld: boolean }>();

  private readonly left = new Subject<void>();
  /** The traveller has had enough: what runs under the overlay must not surprise them later. */
  readonly left$ = this.left.asObservable();

  private readonly request = new BehaviorSubject<LoadingRequest>({
    load: false,
    message: null,
    backdropDismiss: false,
  });

  /** The overlay takes a moment to appear. A second tap would do everything twice, or end what has just begun. */
  private readonly earlyTaps$ = fromEvent(document, 'click', { capture: true }).pipe(
    filter(({ target }) => this.request.value.load && this.isHasty(target as Node)),
    tap((event) => {
      event.preventDefault();
      event.stopImmediatePropagation();
    }),
    ignoreElements(),
  );

  /**
   * Carries the requests out while somebody listens, one after the other: an overlay takes a
   * moment to appear, and a request that comes meanwhile must find it. What a later request has
   * overtaken is left out, so the overlay doesn't blink between two calls. Tells whether the
   * overlay is there, at every change.
   */
  readonly loading$ = this.request.pipe(
    observeOn(asapScheduler),
    concatMap((request) => (request === this.request.value ? this.carryOut(request) : EMPTY)),
    startWith(false),
    distinctUntilChanged(),
    skip(1),
    mergeWith(this.earlyTaps$),
    share(),
  );

  showLoading(message: string | null = null, backdropDismiss = false): void {
    this.setLoading(true, message, backdropDismiss);
  }

  closeLoading(): void {
    this.setLoading(false);
  }

  /** Keeps the overlay there while the call runs. Who leaves it or the page gives the call up. */
  during<T>(call$: Observable<T>, message: string | null = null): Observable<T> {
    return defer(() =>
      this.cover(call$.pipe(takeUntil(merge(this.left$, pageLeft(this.router)))), false, message),
    );
  }

  /** The same for a call that nobody can leave: it has to end by itself. */
  untilKnown<T>(call$: Observable<T>): Observable<T> {
    return defer(() => this.cover(call$, true));
  }

  /** An overlay that nobody can leave, for a payment: what it waits for has to end by itself. */
  holdLoading(message: string | null = null): void {
    this.showLoading(message);
    this.isHeld = true;
  }

  /** The phone's back key. A moment's wait is no reason to leave. */
  leave(): void {
    const isEarly = this.waited < PATIENCE;
    const isHeld = this.isHeld || this.hasHeldCall;
    if (this.request.value.load && !isHeld && !isEarly) this.giveUp();
  }

  /** While the overlay is wanted anyway, a further wish changes nothing, not even its message. */
  setLoading(load: boolean, message: string | null = null, backdropDismiss = false): void {
    // Anything that fails elsewhere asks for that too.
    if (!load && this.hasHeldCall) return;
    if (!load) this.calls.clear();
    if (load === this.request.value.load) return;
    this.askedAt = performance.now();
    this.isHeld = false;
    this.request.next({ load, message, backdropDismiss });
  }

  private get waited(): number {
    return performance.now() - this.askedAt;
  }

  private isHasty(target: Node): boolean {
    return !this.overlay || (this.waited < HASTE && this.overlay.contains(target));
  }

  private get hasHeldCall(): boolean {
    return [...this.calls].some(({ isHeld }) => isHeld);
  }

  private cover<T>(call$: Observable<T>, isHeld: boolean, message?: string | null): Observable<T> {
    const call = { isHeld };
    this.showLoading(message);
    this.calls.add(call);
    return call$.pipe(
      finalize(() => {
        // Whoever has closed the overlay meanwhile may have opened another.
        if (this.calls.delete(call) && !this.calls.size) this.closeLoading();
      }),
    );
  }

  private giveUp(): void {
    this.closeLoading();
    this.left.next();
  }

  private async carryOut({ load, message, backdropDismiss }: LoadingRequest): Promise<boolean> {
    if (!load) {
      await this.overlay?.dismiss();
      this.overlay = null;
    } else if (this.overlay) {
      this.overlay.message = message || undefined;
    } else {
      const overlay = await this.overlays.create({
        spinner: 'lines',
        message: message || undefined,
        backdropDismiss,
        animated: true,
        keyboardClose: true,
        cssClass: 'custom-loading',
      });
      void overlay.onWillDismiss().then(({ role }) => {
        if (role === 'backdrop') this.giveUp();
      });
      await overlay.present();
      this.overlay = overlay;
    }
    return load;
  }
}
