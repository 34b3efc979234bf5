import { HttpErrorResponse } from '@angular/common/http';

/** The club's answer to a wrong password. To ask the company: with which status? Any will do. */
export interface LoginRefusal {
  /** How often it has been wrong by now. */
  readonly attempts: number;
  /** After so many the account is locked. */
  readonly maxAttempts: number;
}

/** Nothing for a login that has failed for another reason, such as a server that can't be reached. */
export function refusalOf(error: unknown): LoginRefusal | undefined {
  const answer: unknown = error instanceof HttpErrorResponse ? error.error : undefined;
  const { attempts, maxAttempts } = (answer ?? {}) as Record<keyof LoginRefusal, string | number>;
  // They come as numbers or as text.
  const refusal = {
    attempts: Number.parseInt(`${attempts}`),
    maxAttempts: Number.parseInt(`${maxAttempts}`),
  };
  return Object.values(refusal).some(Number.isNaN) ? undefined : refusal;
}
