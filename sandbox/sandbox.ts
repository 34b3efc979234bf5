import { Hono } from 'hono';
import { onlyForApp } from './app-origins.ts';
import { appControlRoutes } from './app-control/app-control.routes.ts';
import { afterSaleRoutes } from './bookings/after-sale.routes.ts';
import { bookingRoutes } from './bookings/bookings.routes.ts';
import { checkInPages } from './bookings/check-in.pages.ts';
import { checkInRoutes } from './bookings/check-in.routes.ts';
import { clubRoutes } from './club/club.routes.ts';
import { contentRoutes } from './content/content.routes.ts';
import { siteRoutes } from './content/site.routes.ts';
import { controls } from './controls.ts';
import { offerRoutes } from './fleet/offers.routes.ts';
import { timetableRoutes } from './fleet/timetable.routes.ts';
import { codeRoutes } from './members/codes.routes.ts';
import { memberRoutes } from './members/members.routes.ts';
import { outsideRoutes } from './outside/outside.routes.ts';
import { paymentPages } from './payment/payment-pages.ts';
import { paymentRoutes } from './payment/payment.routes.ts';
import { quaylinePaymentRoutes, quaylineRoutes } from './quayline/quayline.routes.ts';
import { registrationPages } from './quayline/registration.pages.ts';
import { leastKindAnswers } from './least-kind.ts';
import { Refusal } from './refusal.ts';
import { refuseUntold } from './told-fields.ts';
import { ConnectionLost, interruptAnswers, recordRequests } from './traffic.ts';
import { createWorld, type World } from './world.ts';

export interface Sandbox {
  readonly world: World;
  /** Answers a request as the company's servers would. It rejects where the network would fail. */
  fetch(request: Request): Promise<Response>;
}

/** The booking API, which also serves the club and the card service. Each domain answers its paths. */
const bookingApi: readonly ((world: World) => Hono)[] = [
  appControlRoutes,
  memberRoutes,
  codeRoutes,
  timetableRoutes,
  offerRoutes,
  bookingRoutes,
  checkInRoutes,
  afterSaleRoutes,
  clubRoutes,
  paymentRoutes,
  quaylineRoutes,
  quaylinePaymentRoutes,
];

/**
 * The company's servers, played with one memory. It uses nothing but web standards, so the same
 * sandbox runs as a server for the browser and inside a unit test.
 */
export function createSandbox(stoppedAt: Date | null = null): Sandbox {
  const world = createWorld(stoppedAt);
  const app = new Hono();
  app.use('*', onlyForApp);
  app.route('/sandbox', controls(world));
  app.use('*', recordRequests(world), interruptAnswers(world), leastKindAnswers(world));
  app.use('/api/*', refuseUntold);
  for (const routes of bookingApi) app.route('/api', routes(world));
  app.route('/content', contentRoutes());
  app.route('/site', checkInPages(world));
  app.route('/site', siteRoutes());
  app.route('/outside', outsideRoutes(world.switches));
  app.route('/outside/payment', paymentPages(world));
  app.route('/outside/registration', registrationPages(world));
  // The marketing service only listens; what it hears stands among the recorded requests.
  app.post('/marketing/*', (context) => context.body(null, 204));

  app.notFound((context) =>
    context.json({ code: '404', message: `No answer for ${context.req.path}` }, 404),
  );
  app.onError((error, context) => {
    if (error instanceof ConnectionLost) throw error;
    if (error instanceof Refusal) {
      return typeof error.body === 'string'
        ? context.text(error.body, error.status)
        : context.json(error.body, error.status);
    }
    console.error(error);
    return context.json({ code: '500', message: 'The sandbox has failed' }, 500);
  });
  return { world, fetch: async (request) => app.fetch(request) };
}
