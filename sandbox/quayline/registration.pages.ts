/*
 * Serves the page on which a registration is completed or made to fail. Each of its two buttons
 * posts a choice, which changes the registration in the world's memory and leads back to the
 * return route, where that state is read. An unknown id is refused with a 404.
 */
import { Hono } from 'hono';
import { outsidePage } from '../outside/outside-page.ts';
import type { World } from '../world.ts';
import { register, registrationOf } from './payment-methods.ts';

/** Where the payment service asks for a bank card or a PayPal account, which the app never sees. */
export function registrationPages(world: World): Hono {
  const pages = new Hono();

  pages.get('/:id', (context) => {
    const { id, kind } = registrationOf(world, context.req.param('id'));
    return context.html(
      outsidePage(
        kind === 'PAYPAL' ? 'Your PayPal account' : 'Your bank card',
        `<form method="post">
          <button formaction="/outside/registration/${id}/register">Register</button>
          <button formaction="/outside/registration/${id}/fail" class="second">Fail</button>
        </form>`,
      ),
    );
  });

  pages.post('/:id/:choice', (context) => {
    const registration = registrationOf(world, context.req.param('id'));
    if (context.req.param('choice') === 'register') register(world, registration);
    else registration.state = 'failed';
    // With 303 the browser follows by GET, although it came with a POST.
    return context.redirect(`/api/quaylinepayment/return?registration=${registration.id}`, 303);
  });

  return pages;
}
