/** What has asked for the focus while a dialog still closed its page off. */
let awaited: HTMLElement | undefined;

/** What has asked for something that takes a while. */
let waiting: Element | null = null;

/** Before the overlay that tells to wait takes the focus, which stays with what was pressed. */
export function lendFocus(): void {
  waiting = focusedElement();
}

export function returnFocus(): void {
  waiting = null;
}

export function focusedElement(): Element | null {
  const { activeElement } = document;
  const isLent = activeElement === document.body || activeElement?.closest('ion-loading');
  return (isLent && waiting) || activeElement;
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

/** Where a screen reader begins with something new. */
export function beginningOf(element: Element): Element {
  const headings = [...element.querySelectorAll('h1, h2, h3')];
  return headings.find((heading) => heading.getClientRects().length > 0) ?? element;
}

/**
 * Where to go back to: the focused element, or what is left of its surroundings by then. What has come
 * under a dialog meanwhile goes before.
 */
export function rememberFocus(): () => void {
  const surroundings: Element[] = [];
  for (let element = focusedElement(); element; element = element.parentElement) {
    surroundings.push(element);
  }
  return () => {
    const candidates = awaited ? [awaited, ...surroundings] : surroundings;
    awaited = undefined;
    const left = candidates.find((element) => element.getClientRects().length > 0);
    // Where the whole page has gone, with the one that is there now.
    moveFocus(left?.querySelector('.ion-page') ? beginningOf(left) : left);
  };
}
