import { inject, Service } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import {
  asapScheduler,
  delayWhen,
  filter,
  fromEvent,
  merge,
  type Observable,
  observeOn,
  tap,
} from 'rxjs';
import {
  beginningOf,
  moveFocus,
  onceUncovered,
  rememberFocus,
  wasUsed,
} from '../../core/utilities/focus';
import { FirstPage } from '../../core/start/first-page';

/**
 * Moves the focus along when the page changes, so that screen readers tell the new one: to its heading,
 * or back to what led away from it. The kit's own way of doing so takes what it has focused out of the
 * reach of the Tab key.
 */
@Service()
export class PageFocusService {
  /** What isn't drawn can't be focused. Signals tell of a change a moment before the page shows it. */
  private readonly isDrawn$ = toObservable(inject(FirstPage).isReady).pipe(
    filter(Boolean),
    observeOn(asapScheduler),
  );
  private readonly goBackTo = new WeakMap<EventTarget, () => void>();

  follow(): Observable<unknown> {
    // The events of the kit's pages don't bubble.
    const heard = { capture: true };
    return merge(
      fromEvent(document, 'ionViewWillLeave', heard).pipe(
        tap(({ target }) => this.remember(target as Element)),
      ),
      fromEvent(document, 'ionViewDidEnter', heard).pipe(
        delayWhen(() => this.isDrawn$),
        tap(({ target }) => this.enter(target as Element)),
      ),
    );
  }

  private remember(page: Element): void {
    if (wasUsed(page)) this.goBackTo.set(page, rememberFocus());
    else this.goBackTo.delete(page);
  }

  private enter(page: Element): void {
    const { activeElement } = document;
    // The page has chosen for itself, or lies in the menu, which has closed.
    if (page.contains(activeElement) || !page.getClientRects().length) return;
    const lead = this.goBackTo.get(page) ?? (() => moveFocus(beginningOf(page)));
    // A dialog hands it on when it closes.
    const isInDialog = activeElement?.closest('[role=dialog]:not(ion-loading)');
    if (page.closest('[inert]') || !isInDialog) onceUncovered(lead);
  }
}
