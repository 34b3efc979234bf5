import { Capacitor } from '@capacitor/core';
import { Keyboard } from '@capacitor/keyboard';

/**
 * The keyboard of an iPhone lies over the app, which therefore ends above it: `--keyboard` is how much it
 * covers. The plugin could make the web view smaller instead, but doesn't always make it whole again
 * (https://github.com/ionic-team/capacitor-plugins/issues/2565). Android makes room by itself.
 */
export function stayAboveKeyboard(): void {
  if (Capacitor.getPlatform() !== 'ios') return;
  const endAbove = (height: number) => {
    document.documentElement.style.setProperty('--keyboard', `${height}px`);
    if (height) document.activeElement?.scrollIntoView({ block: 'nearest' });
  };
  void Keyboard.addListener('keyboardWillShow', ({ keyboardHeight }) => endAbove(keyboardHeight));
  void Keyboard.addListener('keyboardWillHide', () => endAbove(0));
  // The plugin takes the bar away that alone closes a keyboard of numbers.
  void Keyboard.setAccessoryBarVisible({ isVisible: true });
}
