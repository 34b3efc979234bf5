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
   * The connection breaks before anything is done, or once all is done, so that only the answer is lost;
   * or it stays open without an answer.
   */
  readonly connection?: 'lost' | 'lost at the end' | 'silent';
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

function parsed(text: string, reviver: (key: string, value: unknown) => unknown): unknown {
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

    const { delay, connection, status, body } = interruption;
    if (delay) await new Promise((resolve) => setTimeout(resolve, delay));
    if (connection === 'lost') throw new ConnectionLost();
    if (connection === 'silent') await new Promise(() => undefined);
    if (connection === 'lost at the end') {
      await next();
      throw new ConnectionLost();
    }
    if (status === undefined && body === undefined) return next();
    if (body === undefined || typeof body === 'string') return new Response(body, { status });
    return Response.json(body, { status });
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
