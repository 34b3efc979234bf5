import { Hono } from 'hono';
import type { World } from './world.ts';

export function controls(world: World): Hono {
  const app = new Hono();
  app.get('/sandbox/requests', (context) => context.json(world.requests));
  return app;
}
