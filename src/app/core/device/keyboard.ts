import { Capacitor } from '@capacitor/core';
import { Keyboard } from '@capacitor/keyboard';

/**
 * Tells the theme about the phone's keyboard: the page is `typing` while it is open. That of an iPhone lies
 * over the app, which therefore ends above it: `--keyboard` is how much it covers. The plugin could make the
 * web view smaller instead, but doesn't always make it whole again
 * (https://github.com/ionic-team/capacitor-plugins/issues/2565). Android makes room by itself.
 */
export function followKeyboard(): void {
  if (!Capacitor.isNativePlatform()) return;
  const isOnApple = Capacitor.getPlatform() === 'ios';
  const page = document.documentElement;
  const makeRoom = (height: number) => {
    page.classList.toggle('typing', height > 0);
    if (!isOnApple) return;
    page.style.setProperty('--keyboard', `${height}px`);
    if (height) document.activeElement?.scrollIntoView({ block: 'nearest' });
  };
  void Keyboard.addListener('keyboardWillShow', ({ keyboardHeight }) => makeRoom(keyboardHeight));
  void Keyboard.addListener('keyboardWillHide', () => makeRoom(0));
  // The plugin takes the bar away that alone closes a keyboard of numbers.
  if (isOnApple) void Keyboard.setAccessoryBarVisible({ isVisible: true });
}
