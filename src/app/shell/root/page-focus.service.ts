import { Service } from '@angular/core';
import { fromEvent, merge, type Observable, tap } from 'rxjs';

/**
 * Moves the focus along when the page changes, so that screen readers tell the new one: to its heading,
 * or back to what led away from it. The kit's own way of doing so takes what it has focused out of the
 * reach of the Tab key.
 */
@Service()
export class PageFocusService {
  private readonly leftFrom = new WeakMap<EventTarget, Element | null>();

  follow(): Observable<unknown> {
    // The events of the kit's pages don't bubble.
    const heard = { capture: true };
    return merge(
      fromEvent(document, 'ionViewWillLeave', heard).pipe(
        tap(({ target }) => this.remember(target as HTMLElement)),
      ),
      fromEvent(document, 'ionViewDidEnter', heard).pipe(
        tap(({ target }) => this.moveTo(target as HTMLElement)),
      ),
    );
  }

  private remember(page: HTMLElement): void {
    const { activeElement } = document;
    this.leftFrom.set(page, page.contains(activeElement) ? activeElement : null);
  }

  private moveTo(page: HTMLElement): void {
    const { activeElement } = document;
    // The page has chosen for itself, or a dialog lies over it.
    if (page.contains(activeElement) || activeElement?.closest('[role=dialog], dialog')) return;
    const before = this.leftFrom.get(page);
    if (before instanceof HTMLElement && before.getClientRects().length) focus(before);
    else focus(page.querySelector<HTMLElement>('h1') ?? page);
  }
}

function focus(element: HTMLElement): void {
  if (element.tabIndex < 0) element.tabIndex = -1;
  element.focus({ preventScroll: true });
}
