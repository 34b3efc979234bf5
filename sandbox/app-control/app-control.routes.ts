import { Hono } from 'hono';
import type { World } from '../world.ts';

/** Whether this version of the app may be used, and whether it is watched. */
export function appControlRoutes(world: World): Hono {
  const routes = new Hono();
  routes.get('/version', (context) => context.json({ estado: world.switches.versionState }));
  routes.get('/app/need-update', (context) => context.json(world.switches.needUpdate));
  routes.get('/obsly-config', (context) =>
    context.json({ obslyEnabled: world.switches.monitoring }),
  );
  return routes;
}
