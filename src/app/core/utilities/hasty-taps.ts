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
 * For all that lies over the page. What a double tap opens stays open: the second tap falls beside it, where a
 * single one would close it. What a double tap closes lets the second one press nothing on the page.
 */
export function outliveHastyTaps(): void {
  const veils = 'ion-backdrop, app-modal, app-modal-white';
  const hold = (tap: MouseEvent) => {
    const [target] = tap.composedPath();
    if (tap.detail > 1 && target instanceof Element && target.matches(veils)) tap.stopPropagation();
  };
  document.addEventListener('click', hold, { capture: true });
  // The app's own dialogs cover the page a little longer by themselves.
  for (const leaving of ['ionModalWillDismiss', 'ionActionSheetWillDismiss']) {
    document.addEventListener(leaving, () => ignoreHastyTaps());
  }
}
