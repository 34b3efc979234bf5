import { createSwitches, type Switches } from './switches.ts';
import type { Interruption, RecordedRequest } from './traffic.ts';

/**
 * Everything the company remembers. A domain adds its own memory here, made in `createWorld()`, and
 * reads it through the world each time it answers: a reset replaces it.
 */
export interface World {
  /** The company's clock. */
  now(): Date;
  /** A test that sets this stops the clock there; null lets it run. */
  stoppedAt: Date | null;
  /** What the company can turn on and off from one day to the next. */
  readonly switches: Switches;
  /** What was asked, oldest first, for tests that check what the app sends. */
  readonly requests: RecordedRequest[];
  /** Answers that a test has put in front of the usual ones. */
  readonly interruptions: Interruption[];
}

export function createWorld(): World {
  return {
    now() {
      return this.stoppedAt ? new Date(this.stoppedAt) : new Date();
    },
    stoppedAt: null,
    switches: createSwitches(),
    requests: [],
    interruptions: [],
  };
}

/** Forgets all that happened. Whoever holds the world keeps holding it. */
export function resetWorld(world: World): void {
  Object.assign(world, createWorld());
}
