import { DestroyRef, inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { Platform } from '@ionic/angular/platform';
import { filter, fromEvent, tap } from 'rxjs';
import { LoadingService } from '../messages/loading.service';
import { AppEvents } from './app-events';

/** Somebody who answers the back key while `element` is on screen. */
interface BackKeyHolder {
  readonly element: HTMLElement;
  answer(): void | Promise<unknown>;
  /** No way leads back from its page. */
  isLast?(): boolean;
}

/**
 * Answers the phone's back key for the whole app: what lies on top goes first. That is a message,
 * then the app's dialogs and the kit's overlays in the order they lie in, then the open menu, then
 * the header of the page on screen. Tabs have no way back: the key leads to the first one, and from
 * there out of the app. A confirmation stays: a guest would not find their booking again.
 */
@Service()
export class BackKeyService {
  private readonly loading = inject(LoadingService);
  private readonly app = inject(AppEvents);
  private readonly router = inject(Router);
  private readonly navigation = inject(NavController);
  private readonly dialogs: BackKeyHolder[] = [];
  private readonly headers: BackKeyHolder[] = [];

  constructor() {
    // The kit asks by priority: its overlays answer at 100, its menu at 99, its page stack at 0.
    const { backButton } = inject(Platform);
    const answers = backButton.subscribeWithPriority(150, (next) => this.answerOnTop(next));
    answers.add(backButton.subscribeWithPriority(50, (next) => this.answerOnPage(next)));
    // A keyboard's way to close dialogs. Messages and the kit's overlays know the key themselves.
    const escape = fromEvent<KeyboardEvent>(document, 'keydown', { capture: true }).pipe(
      filter(({ key }) => key === 'Escape' && !openMessages().length && !!this.dialogOnTop),
      tap((event) => event.stopPropagation()),
    );
    answers.add(escape.subscribe(() => void this.dialogOnTop?.answer()));
    // Tests start one app after the other in the same browser page: the key is for the last one.
    inject(DestroyRef).onDestroy(() => answers.unsubscribe());
  }

  /** Gives back the function that ends the hold. */
  holdAsDialog(holder: BackKeyHolder): () => void {
    return hold(this.dialogs, holder);
  }

  holdAsHeader(holder: BackKeyHolder): () => void {
    return hold(this.headers, holder);
  }

  private answerOnTop(next: () => void): void | Promise<unknown> {
    const message = openMessages().at(-1);
    if (message) {
      const mayClose = message.dispatchEvent(new Event('cancel', { cancelable: true }));
      if (mayClose) message.close();
      return;
    }
    const dialog = this.dialogOnTop;
    return dialog ? dialog.answer() : next();
  }

  /** Unless something of the kit lies over it. */
  private get dialogOnTop(): BackKeyHolder | undefined {
    const dialog = lastOnScreen(this.dialogs);
    const covered = dialog && kitOverlays().some((overlay) => isAfter(overlay, dialog.element));
    return covered ? undefined : dialog;
  }

  private answerOnPage(next: () => void): void | Promise<unknown> {
    // An overlay that did not answer keeps the page from fingers too.
    if (kitOverlays().length > 0) return this.loading.leave();
    if (this.router.url.includes('confirmation')) return;
    const header = lastOnScreen(this.headers);
    const isLast = header?.isLast?.() ?? !header;
    if (isLast && this.router.url.startsWith('/tabs/')) this.leaveTab();
    else if (!header) return next();
    return header?.answer();
  }

  private leaveTab(): void {
    if (this.router.url.startsWith('/tabs/next-trip')) void this.app.minimize();
    else void this.navigation.navigateRoot('/tabs/next-trip', { animationDirection: 'back' });
  }
}

/** In the browser's own dialogs, which lie over everything else. */
function openMessages(): HTMLDialogElement[] {
  return [...document.querySelectorAll<HTMLDialogElement>('dialog:modal')];
}

function hold(holders: BackKeyHolder[], holder: BackKeyHolder): () => void {
  holders.push(holder);
  return () => void holders.splice(holders.indexOf(holder), 1);
}

/** Pages under another page stay alive with all that they hold. */
function lastOnScreen(holders: readonly BackKeyHolder[]): BackKeyHolder | undefined {
  return holders.filter(({ element }) => element.getClientRects().length > 0).at(-1);
}

/** What the mobile kit has laid over the page and keeps it out of reach, the highest last. */
export function kitOverlays(): HTMLElement[] {
  return [
    ...document.querySelectorAll<HTMLElement>(
      ':is(ion-modal, ion-popover, ion-alert, ion-action-sheet, ion-loading):not(.overlay-hidden)',
    ),
  ];
}

function isAfter(element: Node, other: Node): boolean {
  return Boolean(other.compareDocumentPosition(element) & Node.DOCUMENT_POSITION_FOLLOWING);
}
