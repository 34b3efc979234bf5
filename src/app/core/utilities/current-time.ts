import { signal } from '@angular/core';

const pauses = signal(0);

/** The time. What a signal works out from it is worked out anew after a pause of the traveller. */
export function currentTime(): Date {
  pauses();
  return new Date();
}

export function workOutAnew(): void {
  pauses.update((count) => count + 1);
}
