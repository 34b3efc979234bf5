import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { controls } from './controls.ts';
import { createWorld, type World } from './world.ts';

export interface Sandbox {
  readonly world: World;
  /** Answers a request as the company's servers would. */
  fetch(request: Request): Promise<Response>;
}

/**
 * The company's servers, played with one memory. It uses nothing but web standards, so the same
 * sandbox runs as a server for the browser and inside a unit test.
 */
export function createSandbox(): Sandbox {
  const world = createWorld();
  const app = new Hono();
  // The phone's web view asks from an origin of its own.
  app.use('*', cors({ origin: (origin) => origin || '*', credentials: true }));
  app.route('/', controls(world));
  app.notFound((context) => context.json({ message: `No answer for ${context.req.path}` }, 404));
  return { world, fetch: async (request) => app.fetch(request) };
}
