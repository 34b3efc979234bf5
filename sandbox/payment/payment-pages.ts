import { Hono } from 'hono';
import { StringUtils } from '../../src/app/core/utilities/string-utils.ts';
import type { World } from '../world.ts';
import { outsidePage as page } from '../outside/outside-page.ts';
import { charge, refuse, type Transaction } from './payments.ts';

/** Where the payment services let people pay: a page for each transaction. */
export function paymentPages(world: World): Hono {
  const pages = new Hono();

  pages.get('/left', (context) =>
    context.html(page('Nothing was paid', '<p>You can close this page.</p>')),
  );

  pages.get('/:id', (context) => {
    const transaction = world.payments.transactions.get(context.req.param('id'));
    if (!transaction) return context.notFound();
    return context.html(
      transaction.state === 'open' ? questionPage(transaction) : wayBack(transaction),
    );
  });

  pages.post('/:id/:choice', (context) => {
    const { id, choice } = context.req.param();
    const transaction = world.payments.transactions.get(id);
    if (!transaction) return context.notFound();
    if (choice === 'refuse') refuse(transaction);
    // Amazon's customers agree here, and the company then takes the money.
    else if (transaction.service !== 'Amazon Pay') charge(world, transaction);
    return context.html(wayBack(transaction));
  });

  return pages;
}

function questionPage({ id, amount, method, locator }: Transaction): string {
  return page(
    `${amount.toFixed(2).replace('.', ',')} €`,
    `<p>${method} · booking ${StringUtils.toMarkup(locator)}</p>
    <form method="post">
      <button formaction="/outside/payment/${id}/pay">Pay</button>
      <button formaction="/outside/payment/${id}/refuse" class="second">Refuse</button>
    </form>
    <a href="/outside/payment/left">Leave</a>`,
  );
}

/** Browsers go on by themselves, as after a bank has asked for a code. */
function wayBack(transaction: Transaction): string {
  // The locator and the platform come with the request: neither may end the script.
  const address = JSON.stringify(resultAddress(transaction)).replaceAll('<', '\\u003c');
  // Only once the app has heard of this page: it can't hear where a page leads that is left before.
  const goOn = `onload = () => setTimeout(() => location.replace(${address}))`;
  return page('One moment…', `<script>${goOn}</script>`);
}

function resultAddress({ id, service, state, locator, platform }: Transaction): string {
  if (service === 'V2') return `/api/paymenthub/transactionresult?transactionId=${id}`;
  if (service === 'V3') {
    const result = state === 'paid' ? 'ok' : 'ko';
    return `/api/paymenthub/v3/transactionresult/${result}/${locator}/${platform}?RETURNMAC=1&hostedCheckoutId=${id}`;
  }
  const result = state === 'refused' ? 'cancel' : 'complete';
  return `/api/amazonpay/checkout/${result}?amazonCheckoutSessionId=${id}`;
}
