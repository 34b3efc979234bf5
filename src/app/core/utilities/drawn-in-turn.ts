import { afterRenderEffect, computed, linkedSignal, type Signal } from '@angular/core';

/**
 * How many parts of a page to draw: a slow phone shows those in sight at once, and the others one
 * after the other, as long as they are wanted. When all parts go, those that come next start anew.
 */
export function drawnInTurn(
  count: () => number,
  inSight = 1,
  isWanted: () => boolean = () => true,
): Signal<number> {
  // Computed: the same list told anew is no other one.
  const hasParts = computed(() => count() > 0);
  const drawn = linkedSignal({ source: hasParts, computation: () => inSight });
  afterRenderEffect(() => {
    const next = drawn() + 1;
    if (next > count() || !isWanted()) return;
    requestAnimationFrame(() => setTimeout(() => drawn.set(next)));
  });
  return drawn.asReadonly();
}
