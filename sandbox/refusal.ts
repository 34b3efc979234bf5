import type { ContentfulStatusCode } from 'hono/utils/http-status';

/** The company says no. Domains throw it, the caller gets its status and body. */
export class Refusal extends Error {
  readonly status: ContentfulStatusCode;
  readonly body: unknown;

  constructor(status: ContentfulStatusCode, body: unknown) {
    super(`Refused with ${status}`);
    this.status = status;
    this.body = body;
  }
}

/** The form in which most of the company's servers tell what went wrong, such as "404.3". */
export function refusal(code: string, message: string): Refusal {
  return new Refusal(Number.parseInt(code) as ContentfulStatusCode, { code, message });
}
