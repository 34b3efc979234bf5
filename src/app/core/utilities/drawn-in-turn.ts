import { afterRenderEffect, linkedSignal, type Signal } from '@angular/core';

/**
 * How many parts of a page to draw: a slow phone shows those in sight at once, and the others one
 * after the other, as long as they are wanted. When all parts go, those that come next start anew.
 */
export function drawnInTurn(
  count: () => number,
  inSight = 1,
  isWanted: () => boolean = () => true,
): Signal<number> {
  const drawn = linkedSignal({ source: () => count() > 0, computation: () => inSight });
  afterRenderEffect(() => {
    const next = drawn() + 1;
    if (next > count() || !isWanted()) return;
    requestAnimationFrame(() => setTimeout(() => drawn.set(next)));
  });
  return drawn.asReadonly();
}
