import { Hono } from 'hono';
import { askingMember } from '../members/tokens.ts';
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
  return routes;
}
