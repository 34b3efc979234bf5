/** Everything the company remembers. Each domain adds its own member here. */
export interface World {
  /** The company's clock; tests may stop it. */
  now(): Date;
  /** What was asked, oldest first, for tests that check what the app sends. */
  readonly requests: RecordedRequest[];
  /** Answers that a test has put in front of the usual ones. */
  readonly interruptions: Interruption[];
}

export interface RecordedRequest {
  readonly method: string;
  readonly path: string;
  readonly query: Record<string, string>;
  readonly headers: Record<string, string>;
  readonly body: unknown;
}

/** A refusal, a delay or a failure that replaces or holds up the usual answer. */
export interface Interruption {
  /** The path must end with this text or hold it before the query. */
  readonly path: string;
  readonly method?: string;
  readonly status?: number;
  readonly body?: unknown;
  readonly delay?: number;
  /** How many requests it meets before it is gone; without it, all of them. */
  readonly times?: number;
}

export function createWorld(): World {
  return { now: () => new Date(), requests: [], interruptions: [] };
}
