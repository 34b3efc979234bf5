import { Hono } from 'hono';
import { askingMember } from '../members/tokens.ts';
import { refusal } from '../refusal.ts';
import type { World } from '../world.ts';
import { activationFor } from './quayline.ts';

export function quaylineRoutes(world: World): Hono {
  const routes = new Hono();
  routes.get('/quayline/active/:document', (context) =>
    context.json(activationFor(world, context.req.param('document'))),
  );
  routes.get('/quayline/cards/:customer', (context) => {
    const customerId = Number(context.req.param('customer'));
    askingMember(world, context, { customerId, token: context.req.query('token') });
    return context.json(world.quayline.cards.filter(({ memberId }) => memberId === customerId));
  });
  routes.get('/quaylinepayment/error-payment-data/:document/:customer', (context) => {
    const { record } = askingMember(world, context, { customerId: context.req.param('customer') });
    const unpaid = world.quayline.failedCharges.filter(
      ({ memberId, isSettled }) => memberId === record.memberId && !isSettled,
    );
    return context.json(unpaid);
  });
  routes.post('/quaylinepayment/update-error-payment', async (context) => {
    const { record } = askingMember(world, context);
    const { paymentId, paymentStatus } = await context.req.json<{
      paymentId: number;
      paymentStatus: string;
    }>();
    const charge = world.quayline.failedCharges.find(
      (one) => one.paymentResponseId === paymentId && one.memberId === record.memberId,
    );
    if (!charge) throw refusal('404', `No failed charge ${paymentId}`);
    charge.isSettled = paymentStatus === '9';
    return context.json({});
  });
  return routes;
}
