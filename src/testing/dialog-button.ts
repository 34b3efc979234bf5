/** The button of the dialog on screen with this in its text or name. */
export function dialogButton(name: string): HTMLButtonElement | undefined {
  const buttons = document.querySelectorAll<HTMLButtonElement>(
    '[role=dialog] button, ion-modal button',
  );
  return [...buttons].find((button) => `${button.textContent} ${button.ariaLabel}`.includes(name));
}
