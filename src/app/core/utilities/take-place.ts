import { beginningOf, moveFocus, onceUncovered } from './focus';
import { ignoreHastyTaps } from './hasty-taps';

/**
 * For what has come where something else was: no second tap of a double tap is meant for it, and a screen
 * reader, whose place went with what was there, goes on from its heading. What comes with its page is no news:
 * then the answer is false.
 */
export function takePlace(element: Element): boolean {
  const frame = element.closest('.ion-page, [role=dialog]');
  if (!frame || frame.matches('.ion-page-invisible')) return false;
  ignoreHastyTaps();
  onceUncovered(() => moveFocus(beginningOf(element)));
  return true;
}
