import { Hono } from 'hono';
import type { World } from '../world.ts';

/** The code that every message of the sandbox holds. */
const ONE_TIME_CODE = '123456';

/** One-time codes, by e-mail or SMS, that confirm what must not be done by mistake. */
export function codeRoutes(world: World): Hono {
  const routes = new Hono();
  routes.get('/otp-config', (context) =>
    context.json({ smsOtpEnabled: world.switches.codesBySms }),
  );
  routes.post('/verify-code-request', (context) => context.json({ result: 'OK' }));
  routes.post('/verify-sms-request', (context) => context.text('OK'));
  routes.post('/verify-code', async (context) => {
    const { code } = await context.req.json<{ code: string }>();
    return context.json(
      code === ONE_TIME_CODE ? { result: 'OK' } : { result: 'KO', error: 'CODE_INCORRECT' },
    );
  });
  return routes;
}
