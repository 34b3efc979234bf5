import type { MiddlewareHandler } from 'hono';
import { withoutSecret } from './secrets.ts';
import type { World } from './world.ts';

export interface RecordedRequest {
  readonly method: string;
  readonly path: string;
  readonly query: Record<string, string>;
  readonly headers: Record<string, string>;
  readonly body: unknown;
}

/** A refusal, a delay, rubbish or a failure that replaces or holds up the usual answer. */
export interface Interruption {
  /** One or more whole segments of the path: "loyalty" meets every call of the club. */
  readonly path: string;
  readonly method?: string;
  /** Milliseconds before anything happens. */
  readonly delay?: number;
  /** With a status or a body, this is the answer. A text goes out as it is, all else as JSON. */
  readonly status?: number;
  readonly body?: unknown;
  /**
   * The connection breaks, or stays open without an answer. Chromium sends a request again whose reused
   * connection has broken: mind that with `times`.
   */
  readonly connection?: 'lost' | 'silent';
  /** What was asked for is done before, so that this only replaces its answer. */
  readonly isCarriedOut?: true;
  /** How many requests it meets before it is gone; without it, all of them. */
  readonly times?: number;
}

/** The caller never hears why: for it the network has failed. */
export class ConnectionLost extends Error {}

const KEPT_REQUESTS = 1000;

export function recordRequests(world: World): MiddlewareHandler {
  const readable = (entries: Iterable<[string, string]>) =>
    Object.fromEntries(
      [...entries].map(([key, value]) => [key, String(withoutSecret(world, key, value))]),
    );
  return async (context, next) => {
    world.requests.push({
      method: context.req.method,
      path: context.req.path,
      query: readable(new URL(context.req.url).searchParams),
      headers: readable(context.req.raw.headers),
      body: parsed(await context.req.text(), (key, value) => withoutSecret(world, key, value)),
    });
    if (world.requests.length > KEPT_REQUESTS) world.requests.shift();
    await next();
  };
}

/** As text where it is no JSON. */
export function parsed(text: string, reviver?: (key: string, value: unknown) => unknown): unknown {
  try {
    return text && JSON.parse(text, reviver);
  } catch {
    return text;
  }
}

export function interruptAnswers(world: World): MiddlewareHandler {
  return async (context, next) => {
    const interruption = takeInterruption(world, context.req.method, context.req.path);
    if (!interruption) return next();

    const { delay, isCarriedOut, connection, status, body } = interruption;
    if (delay) await new Promise((resolve) => setTimeout(resolve, delay));
    if (connection === 'lost') throw new ConnectionLost();
    if (connection === 'silent') await new Promise(() => undefined);
    if (status === undefined && body === undefined) return next();
    const isText = body === undefined || typeof body === 'string';
    const answer = isText ? new Response(body, { status }) : Response.json(body, { status });
    if (!isCarriedOut) return answer;
    await next();
    context.res = undefined; // or both would be mixed
    context.res = answer;
  };
}

function takeInterruption(world: World, method: string, path: string): Interruption | undefined {
  const index = world.interruptions.findIndex(
    (one) => `${path}/`.includes(`/${one.path}/`) && (one.method ?? method) === method,
  );
  const found = world.interruptions[index];
  if (found?.times === 1) world.interruptions.splice(index, 1);
  else if (found?.times) world.interruptions[index] = { ...found, times: found.times - 1 };
  return found;
}
