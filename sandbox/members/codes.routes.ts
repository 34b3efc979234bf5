import { Hono } from 'hono';
import type { World } from '../world.ts';

/** The code that every message of the sandbox holds. */
const ONE_TIME_CODE = '123456';

interface CodeRequest {
  readonly email: string;
  readonly reference: string;
}

/** One-time codes, by e-mail or SMS, that confirm what must not be done by mistake. */
export function codeRoutes(world: World): Hono {
  const routes = new Hono();
  const purpose = ({ email, reference }: CodeRequest) => `${reference} ${email}`;

  routes.get('/otp-config', (context) =>
    context.json({ smsOtpEnabled: world.switches.codesBySms }),
  );
  routes.post('/verify-code-request', async (context) => {
    world.members.codesSent.add(purpose(await context.req.json()));
    return context.json({ result: 'OK' });
  });
  routes.post('/verify-sms-request', async (context) => {
    world.members.codesSent.add(purpose(await context.req.json()));
    return context.text('OK');
  });
  routes.post('/verify-code', async (context) => {
    const asked = await context.req.json<CodeRequest & { code: string }>();
    const isRight = asked.code === ONE_TIME_CODE && world.members.codesSent.has(purpose(asked));
    return context.json(isRight ? { result: 'OK' } : { result: 'KO', error: 'CODE_INCORRECT' });
  });
  return routes;
}
