/*
 * Answers HTTP questions about routes, ports, sailing dates, prices and stopovers. Handlers only
 * turn queries, paths and bodies into arguments; the functions they call do the searching. What
 * depends on the present moment or on bookings is taken from the shared world during the request.
 */
import { Hono, type Context } from 'hono';
import type { PlanningRequest } from '../../src/app/booking/search/planning-request.ts';
import { isCancelledFor } from '../bookings/booking.ts';
import { dayFrom, dayOf, timeOf } from '../calendar.ts';
import { worthOfVoucher } from '../club/coupons.ts';
import { languageOf } from '../languages.ts';
import type { World } from '../world.ts';
import { catalogue, sailingDates } from './catalogue.ts';
import { planningFor } from './planning.ts';
import { ports } from './ports.ts';
import { stopoverOf } from './stopovers.ts';
import { findCrossing, type Crossing } from './timetable.ts';

const languageFor = (context: Context) => languageOf(context.req.query('idioma'));

/** Where, when and for how much the company sails. */
export function timetableRoutes(world: World): Hono {
  const routes = new Hono();
  // A function rather than a value, so that each request reads the world's clock anew.
  const now = () => ({ day: dayOf(world.now()), time: timeOf(world.now()) });

  routes.get('/ruta', (context) => context.json(catalogue(languageFor(context))));

  routes.get('/puertos', (context) =>
    context.json(
      ports.map(({ code, latitude, longitude }) => ({
        codigo: code,
        latitud: latitude,
        longitud: longitude,
      })),
    ),
  );

  // A favourite route has no ports, which leaves their segments empty.
  routes.get('/fechas/*', (context) => {
    // Split by hand because a named parameter doesn't match an empty segment: "x//" still gives
    // "x", "" and "".
    const [trip, from, to] = context.req.path.split('/fechas/')[1].split('/');
    return context.json(sailingDates(trip, from, to, now()));
  });

  routes.post('/planificacion', async (context) => {
    const search = await context.req.json<PlanningRequest>();
    const range = context.req.query('rango') === 'true';
    const isCancelled = (crossing: Crossing) => isCancelledFor(world.bookings, crossing);
    const worthOf = (code: string) => worthOfVoucher(world, code);
    const asked = { language: languageFor(context), range, isCancelled, worthOf };
    return context.json(planningFor(search, now(), asked));
  });

  routes.get('/escalas', (context) => {
    const { origen = '', destino = '', fecha = '', hora = '' } = context.req.query();
    // Takes the hour with or without a separator: "0930" and "09:30" both become "09:30", the form
    // that findCrossing compares exactly.
    const time = `${hora.slice(0, 2)}:${hora.slice(-2)}`;
    const crossing = findCrossing(origen, destino, dayFrom(fecha), time);
    // Null stands both for a crossing that isn't found and for one without a stop.
    return context.json(crossing ? stopoverOf(crossing) : null);
  });

  return routes;
}
