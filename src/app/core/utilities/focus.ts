/** What has asked for the focus while a dialog still closed its page off. */
let awaited: HTMLElement | undefined;

/**
 * What had the focus last, or was tapped since, and around it the whole page: the inner ones may go. None
 * once a text field was left: its keyboard would open again with the focus.
 */
let lastUsed: Element | undefined;
let surroundings: readonly Element[] = [];

/** Messages and the overlay that tells to wait lie over everything else, and only borrow the focus. */
const borrowers = 'dialog, ion-loading';
const textFields = 'input:enabled, textarea:enabled';

/**
 * Lets no focus get lost when something closes or is refused. What had it may be gone by then, or switched
 * off, so that neither browser nor mobile kit can give it back.
 */
export function keepFocus(): void {
  document.addEventListener('focusin', ({ target }) => use(target));
  document.addEventListener('focusout', ({ target, relatedTarget }) => {
    const isLeft = !relatedTarget && document.activeElement === document.body;
    if (isLeft && target === lastUsed && canBeTypedIn(lastUsed!)) lastUsed = undefined;
  });
  // Whoever sends a form by the keyboard's return key has finished typing.
  document.addEventListener('submit', () => {
    if (lastUsed?.matches(textFields)) lastUsed = undefined;
  });
  // An iPhone gives no focus to a button that is tapped.
  const tap = ({ target }: Event) => {
    if (document.activeElement !== document.body || !(target instanceof Element)) return;
    use(target.closest('button, a, input, ion-button, [tabindex]'));
  };
  document.addEventListener('click', tap, { capture: true });
  for (const end of ['close', 'ionLoadingDidDismiss']) {
    // Whoever knows better where to go on has done so a moment later.
    const giveBack = () => {
      if (document.activeElement === document.body) onceUncovered(rememberFocus());
    };
    document.addEventListener(end, () => setTimeout(giveBack), { capture: true });
  }
}

function use(target: EventTarget | null): void {
  if (!(target instanceof Element) || target.closest(borrowers)) return;
  lastUsed = target;
  const parents: Element[] = [];
  for (let part = target.parentElement; part; part = part.parentElement) parents.push(part);
  surroundings = parents;
}

/** One that has gone, is switched off or lies under something was taken from the traveller, not left. */
function canBeTypedIn(field: Element): boolean {
  return (
    field.matches(textFields) &&
    !field.closest('[inert]') &&
    !document.querySelector('dialog:modal, ion-loading')
  );
}

/** Whether the traveller was last at something in this page. */
export function wasUsed(page: Element): boolean {
  return page.contains(lastUsed ?? surroundings[0] ?? null);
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
 * Where to go back to: what was used last, or the heading above it where it has gone or is switched off by
 * then. What has come under a dialog meanwhile goes before.
 */
export function rememberFocus(): () => void {
  const [used, around] = [lastUsed, surroundings];
  return () => {
    const left = [awaited, used].find((one) => one && isShown(one) && !one.matches(':disabled'));
    awaited = undefined;
    moveFocus(left ?? around.filter(isShown).map(headingIn).find(Boolean));
  };
}
