/*
 * What runs in WebKit's page: `page.ts` hands all of it over as text. So each function stands by itself, and
 * uses nothing but the others. Where something hinders one of them, it says what.
 */

/** One step on the way to an element, as `page.locator(…)` and what follows it tell it. */
export interface Step {
  readonly css?: string;
  /** Keeps what is called so, or has it in its name where it needn't be `exact`. */
  readonly name?: string;
  readonly exact?: boolean;
  /** Drops what is within something of the kind. */
  readonly without?: string;
  /** From the end, where it is negative. */
  readonly nth?: number;
}

type Way = readonly Step[];
export type State = 'attached' | 'detached' | 'visible' | 'hidden' | 'checked';

/** All that the way leads to, also in the shadow of an element and in a frame that it goes through. */
export function find(way: Way): HTMLElement[] {
  let found: ParentNode[] = [document];
  for (const { css, name, exact, without, nth } of way) {
    if (css) {
      const roots = found.map((one) => (one as HTMLIFrameElement).contentDocument ?? one);
      found = [...new Set(roots.flatMap((root) => findIn(root, css)))];
    }
    if (name) {
      const isCalledSo = (text: string) => (exact ? text.trim() === name : text.includes(name));
      found = found.filter((one) =>
        isCalledSo((one as Element).getAttribute('aria-label') ?? one.textContent ?? ''),
      );
    }
    if (without) found = found.filter((one) => !isWithin(one as Element, without));
    if (nth !== undefined) found = found.slice(nth).slice(0, 1);
  }
  return found as HTMLElement[];
}

export function findIn(root: ParentNode, css: string): Element[] {
  const shadows = [...root.querySelectorAll('*')].flatMap(({ shadowRoot }) => shadowRoot ?? []);
  return [...root.querySelectorAll(css), ...shadows.flatMap((shadow) => findIn(shadow, css))];
}

/** Whether it is or stands in something of the kind, as it is shown: shadows are no border. */
export function isWithin(inner: Element | null, outer: string | Element): boolean {
  if (!inner) return false;
  if (typeof outer === 'string' ? inner.matches(outer) : inner === outer) return true;
  const { host } = inner.getRootNode() as ShadowRoot;
  return isWithin(inner.assignedSlot ?? inner.parentElement ?? host ?? null, outer);
}

export function isVisible(one: Element | undefined): boolean {
  if (!one || getComputedStyle(one).visibility !== 'visible') return false;
  return one.getClientRects().length > 0 || [...one.children].some(isVisible);
}

/** What a tap meets there, also in the shadow of an element. */
export function topAt(x: number, y: number, root: DocumentOrShadowRoot = document): Element | null {
  const top = root.elementFromPoint(x, y);
  const shadow = top?.shadowRoot;
  return shadow?.contains(shadow.elementFromPoint(x, y)) ? topAt(x, y, shadow) : top;
}

export function middleOf(one: Element): [x: number, y: number] {
  const { x, y, width, height } = one.getClientRects()[0];
  return [Math.round(x + width / 2), Math.round(y + height / 2)];
}

/** Whether a place lies in a part of an element's surroundings that is scrolled away. */
export function isScrolledAway(one: Element, x: number, y: number): boolean {
  const around = one.parentElement;
  if (!around) return false;
  const { top, right, bottom, left } = around.getBoundingClientRect();
  const isOutside = x < left || x > right || y < top || y > bottom;
  const isCut = isOutside && getComputedStyle(around).overflow !== 'visible';
  return isCut || isScrolledAway(around, x, y);
}

export function nameOf(one: Element): string {
  return (one.cloneNode() as Element).outerHTML;
}

/** Where to tap what the way leads to. */
export function placeOf(way: Way): string | [x: number, y: number] | null {
  const [one] = find(way);
  if (!isVisible(one)) return 'it is not to be seen';
  if (one.matches(':disabled')) return 'it is disabled';
  if (one.ownerDocument !== document) {
    // Frames hold others' pages: whether these take taps is not the app's business.
    one.click();
    return null;
  }
  const place = middleOf(one);
  const top = topAt(...place);
  if (isWithin(top, one) || top?.closest('label')?.contains(one)) {
    delete document.body.dataset['tapped'];
    const note = () => (document.body.dataset['tapped'] = '');
    one.addEventListener('click', note, { capture: true, once: true });
    return place;
  }
  one.scrollIntoView({ block: 'center', inline: 'center', behavior: 'instant' });
  return `${top ? nameOf(top) : 'nothing'} is in its place`;
}

export function fill(way: Way, text: string): string | null {
  const [one] = find(way) as HTMLInputElement[];
  if (!isVisible(one) || one.matches(':disabled, :read-only')) return 'it takes no text';
  one.focus();
  if (one.value === text) return null;
  one.value = text;
  one.dispatchEvent(new InputEvent('input', { bubbles: true }));
  return null;
}

export function act(way: Way, method: 'focus' | 'blur' | 'scrollIntoView'): string | null {
  const [one] = find(way);
  one?.[method]();
  return one ? null : 'it is not there';
}

export function dispatch(way: Way, event: string): string | null {
  const [one] = find(way);
  one?.dispatchEvent(new Event(event, { bubbles: true }));
  return one ? null : 'it is not there';
}

export function hindrance(way: Way, state: State): string | null {
  const [one] = find(way);
  const isSo = {
    attached: Boolean(one),
    detached: !one,
    visible: isVisible(one),
    hidden: !isVisible(one),
    checked: one?.matches(':checked'),
  };
  return isSo[state] ? null : `it is not ${state}`;
}

/**
 * Goes on once the page rests: nothing has changed in it while its server has answered a few times. On a busy
 * machine that takes longer, as does what the page itself still waits for.
 */
export async function rest(goOn: () => void): Promise<void> {
  let calm = 0;
  const watch = new MutationObserver(() => (calm = 0));
  watch.observe(document, { subtree: true, childList: true, attributes: true });
  // Some pages never rest.
  for (let answers = 0; calm < 3 && answers < 30; answers++) {
    calm++;
    await fetch('/first.js', { cache: 'no-store' });
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  watch.disconnect();
  goOn();
}

/** Texts without a height, and buttons whose taps go to what lies around them. */
export function faults(): string[] {
  const hidden = '[aria-hidden=true], [inert], .ion-page-hidden, .unseen, ion-loading, svg';
  const seen = [...document.querySelectorAll('body *')].filter(
    (one) => isVisible(one) && !one.closest(hidden),
  );
  const flat = seen.filter((one) => {
    const { display, clipPath } = getComputedStyle(one);
    const isBox = !/^(inline|contents)/.test(display) && clipPath === 'none';
    return isBox && one.textContent?.trim() && one.clientHeight < 4 && one.scrollHeight > 9;
  });
  const dead = seen.filter((one) => {
    if (!one.matches('button:enabled, a[href], input:enabled, summary')) return false;
    const top = topAt(...middleOf(one));
    const isAround = top !== one && top?.contains(one) && !top.matches('label, ion-content');
    return isAround && !isScrolledAway(one, ...middleOf(one));
  });
  return [
    ...flat.map((one) => `${nameOf(one)} has no height for "${one.textContent!.trim()}"`),
    ...dead.map((one) => `${nameOf(one)} takes no taps, ${nameOf(topAt(...middleOf(one))!)} does`),
  ];
}
