/** What has asked for the focus while a dialog still closed its page off. */
let awaited: HTMLElement | undefined;

/** What had the focus last, and around it the whole page: the inner ones may go. */
let lastFocused: readonly Element[] = [];

/** Messages and the overlay that tells to wait lie over everything else, and only borrow the focus. */
const borrowers = 'dialog, ion-loading';

/**
 * Lets no focus get lost when something closes or is refused. What had it may be gone by then, or switched
 * off, so that neither browser nor mobile kit can give it back.
 */
export function keepFocus(): void {
  document.addEventListener('focusin', ({ target }) => {
    if (!(target instanceof Element) || target.closest(borrowers)) return;
    const surroundings: Element[] = [];
    for (let part: Element | null = target; part; part = part.parentElement)
      surroundings.push(part);
    lastFocused = surroundings;
  });
  for (const end of ['close', 'ionLoadingDidDismiss']) {
    // Whoever knows better where to go on has done so a moment later.
    const giveBack = () => {
      if (document.activeElement === document.body) onceUncovered(rememberFocus());
    };
    document.addEventListener(end, () => setTimeout(giveBack), { capture: true });
  }
}

export function focusedElement(): Element | null {
  return lastFocused[0] ?? null;
}

/**
 * Moves the focus, and with it a screen reader, to any element. What can't be operated gets no mark for it
 * and isn't reached by the Tab key. The page stays where it is.
 */
export function moveFocus(element: Element | null | undefined): void {
  if (!(element instanceof HTMLElement)) return;
  if (element.closest('[inert]')) {
    awaited = element;
    return;
  }
  if (element.tabIndex < 0) element.tabIndex = -1;
  element.focus({ preventScroll: true });
}

/** Leads on at once, or as soon as the overlay that tells to wait has gone, or a message. */
export function onceUncovered(lead: () => void): void {
  const cover = document.querySelector('dialog:modal, ion-loading');
  if (!cover) lead();
  for (const end of ['close', 'ionLoadingDidDismiss']) {
    cover?.addEventListener(end, lead, { once: true });
  }
}

/** Where a screen reader begins with something new. */
export function beginningOf(element: Element): Element {
  return headingIn(element) ?? element;
}

function headingIn(element: Element): Element | undefined {
  return [...element.querySelectorAll('h1, h2, h3')].find(isShown);
}

function isShown(element: Element): boolean {
  return element.getClientRects().length > 0;
}

/**
 * Where to go back to: the focused element, or the heading above it where it has gone or is switched off by
 * then. What has come under a dialog meanwhile goes before.
 */
export function rememberFocus(): () => void {
  const [focused, ...surroundings] = lastFocused;
  return () => {
    const left = [awaited, focused].find((one) => one && isShown(one) && !one.matches(':disabled'));
    awaited = undefined;
    moveFocus(left ?? surroundings.filter(isShown).map(headingIn).find(Boolean));
  };
}
