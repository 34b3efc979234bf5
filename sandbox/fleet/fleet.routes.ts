import { Hono } from 'hono';
import type { PlanningRequest } from '../../src/app/booking/search/planning-request.ts';
import { dayOf } from '../calendar.ts';
import type { World } from '../world.ts';
import { catalogue, sailingDates } from './catalogue.ts';
import { planningFor } from './planning.ts';

/** Where, when and for how much the company sails. */
export function fleetRoutes(world: World): Hono {
  const routes = new Hono();
  const today = () => dayOf(world.now());

  routes.get('/ruta', (context) => context.json(catalogue(context.req.query('idioma') ?? 'es')));

  // A favourite route has no ports, which leaves their segments empty.
  routes.get('/fechas/*', (context) => {
    const [trip, from, to] = context.req.path
      .split('/fechas/')[1]
      .split('/')
      .map(decodeURIComponent);
    return context.json(sailingDates(trip, from, to, today()));
  });

  routes.post('/planificacion', async (context) => {
    const { idioma = 'es', rango } = context.req.query();
    const search = await context.req.json<PlanningRequest>();
    return context.json(
      planningFor(search, today(), { language: idioma, range: rango === 'true' }),
    );
  });

  return routes;
}
