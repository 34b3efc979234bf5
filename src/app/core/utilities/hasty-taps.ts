/**
 * For a moment nothing in an element, or in the whole app, can be tapped: what has just come under the
 * finger isn't what the second tap of a double tap was meant for. The element needs the class `shielded`.
 */
export function ignoreHastyTaps(element = document.querySelector('.shielded')): void {
  element?.animate(
    { pointerEvents: ['auto', 'auto'] },
    { duration: 300, pseudoElement: '::after' },
  );
}

/**
 * For the mobile kit's sheets and lists: the second tap of a double tap neither closes what the first one has
 * opened, nor presses anything on the page that comes back.
 */
export function outliveHastyTaps(): void {
  for (const overlay of ['ionModal', 'ionActionSheet']) {
    for (const change of ['WillPresent', 'WillDismiss']) {
      document.addEventListener(overlay + change, () => ignoreHastyTaps());
    }
  }
}
