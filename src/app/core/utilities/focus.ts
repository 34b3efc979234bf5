/**
 * Moves the focus, and with it a screen reader, to any element. What can't be operated gets no mark for it
 * and isn't reached by the Tab key. The page stays where it is.
 */
export function moveFocus(element: Element | null | undefined): void {
  if (!(element instanceof HTMLElement)) return;
  if (element.tabIndex < 0) element.tabIndex = -1;
  element.focus({ preventScroll: true });
}

/** Where to go back to: the focused element, or what is left of its surroundings by then. */
export function rememberFocus(): () => void {
  const surroundings: Element[] = [];
  for (let element = document.activeElement; element; element = element.parentElement) {
    surroundings.push(element);
  }
  return () => moveFocus(surroundings.find((element) => element.getClientRects().length > 0));
}
