/*
 * Answers the app's payment calls by opening transactions in the shared world and reporting their
 * state. The hub and Amazon routes return the address of a payment page, and what is chosen there
 * moves the transaction on from open. The app then asks for the result by the transaction's
 * identifier. Amazon payments are charged when the app calls the complete route, Google payments
 * within the create request itself.
 */
import { Hono } from 'hono';
import type { GooglePayPaymentRequest } from '../../src/app/payment/google/google-pay-request.ts';
import { refusal } from '../refusal.ts';
import type { World } from '../world.ts';
import { CARD, charge, openTransaction, type Transaction } from './payments.ts';

/**
 * The first protocol reads the locator out of merchantTransactionId, the second takes it from
 * localizador.
 */
interface HubRequest {
  readonly merchantTransactionId: string;
  /** Cents. */
  readonly transactionAmount: string;
  readonly localizador: string;
  readonly platform: string;
  readonly tipoPago: string | null;
}

/**
 * A null or unlisted tipoPago falls back to Card.
 */
const methods: Readonly<Record<string, string>> = { '840': 'PayPal', '302': 'Apple Pay' };

/** The payment hub in both protocols, and the wallets, as far as the app asks them. */
export function paymentRoutes(world: World): Hono {
  const routes = new Hono();

  // An unknown identifier ends the request with a 404, so the handlers needn't check for a missing
  // transaction.
  const find = (id: string): Transaction => {
    const transaction = world.payments.transactions.get(id);
    if (!transaction) throw refusal('404', `No transaction ${id}`);
    return transaction;
  };

  routes.get('/version/pay-mode', (context) => context.text(`${world.switches.payMode}\n`));
  routes.get('/amazon-pay-config', (context) =>
    context.json({ enabled: world.switches.amazonPay }),
  );

  routes.post('/paymenthub/create', async (context) => {
    const request = await context.req.json<HubRequest>();
    // The locator is whatever follows the last hyphen: A-12-XYZ gives XYZ, and text without a
    // hyphen is taken whole. Cents become euros, so 1250 is stored as 12.5.
    const { id } = openTransaction(world, {
      service: 'V2',
      method: 'Card',
      locator: request.merchantTransactionId.split('-').at(-1) ?? '',
      amount: Number(request.transactionAmount) / 100,
    });
    const paymentTypes = [{ name: 'EcomBankCard', url: pageOf(context.req.url, id) }];
    return context.json({ transactionId: id, paymentTypesResponse: { paymentTypes } });
  });

  routes.get('/paymenthub/transactionresult/:id', (context) => {
    const { state } = find(context.req.param('id'));
    // Null tells the app that nothing is decided yet, as distinct from a refusal, which has a
    // code.
    if (state === 'open') return context.json({ resultCode: null });
    const isPaid = state === 'paid';
    return context.json({
      resultCode: isPaid ? '000' : world.switches.refusalCode,
      ecomBankCardResultInfo: {
        cardNumber: isPaid ? CARD : '',
        ncError: isPaid ? '' : '2',
        ncErrorPlus: isPaid ? '' : 'Authorization declined',
      },
    });
  });

  routes.post('/paymenthub/v3/create', async (context) => {
    const { localizador, platform, tipoPago, transactionAmount } =
      await context.req.json<HubRequest>();
    const { id } = openTransaction(world, {
      service: 'V3',
      method: methods[tipoPago ?? ''] ?? 'Card',
      locator: localizador,
      amount: Number(transactionAmount) / 100,
      platform,
    });
    return context.json({ transactionId: id, url: pageOf(context.req.url, id) });
  });

  routes.get('/paymenthub/v3/transactionresult/:id/:platform', (context) => {
    const { state, method } = find(context.req.param('id'));
    if (state === 'open') return context.json({ cardNumber: null, errorCode: null, error: null });
    const isPaid = state === 'paid';
    // A payment by PayPal or Apple Pay succeeds without a card number, so the app must judge by
    // errorCode, not by cardNumber.
    return context.json({
      cardNumber: isPaid && method === 'Card' ? CARD : null,
      errorCode: isPaid ? null : '2',
      error: isPaid ? null : 'Authorization declined',
    });
  });

  // The hub sends travellers here when they are done. The app knows the result by the address.
  for (const path of ['transactionresult', 'v3/transactionresult/:result/:locator/:platform']) {
    routes.get(`/paymenthub/${path}`, (context) => context.text('Back to Corvenna…'));
  }

  routes.get('/amazonpay/url/build', (context) => {
    // This amount is already in euros and isn't divided by 100 as the hub's are.
    const { localizador, amount } = context.req.query();
    const { id } = openTransaction(world, {
      service: 'Amazon Pay',
      method: 'Amazon Pay',
      locator: localizador ?? '',
      amount: Number(amount),
    });
    return context.json({ url: pageOf(context.req.url, id) });
  });

  // The traveller comes by with their agreement, and the app asks again whether all went well.
  routes.get('/amazonpay/checkout/complete', (context) => {
    const transaction = find(context.req.query('amazonCheckoutSessionId') ?? '');
    // The state is read after charging, because charge decides it. Asking again takes no more
    // money: a paid transaction still gives OK and a refused one KO.
    charge(world, transaction);
    return context.text(transaction.state === 'paid' ? 'OK' : 'KO');
  });
  routes.get('/amazonpay/checkout/cancel', (context) => context.text('Cancelled'));

  routes.get('/googlepay/session/create', (context) =>
    context.json({
      clientSessionId: 'sandbox',
      customerId: 'sandbox',
      assetUrl: '',
      clientApiUrl: '',
    }),
  );
  routes.post('/googlepay/payment/create', async (context) => {
    const { order, mobilePaymentMethodSpecificInput } =
      await context.req.json<GooglePayPaymentRequest>();
    const token = mobilePaymentMethodSpecificInput.encryptedPaymentData;
    // It is good for one payment: browsers repeat a request by themselves when its answer is lost.
    const known = [...world.payments.transactions.values()].find((one) => one.token === token);
    const transaction =
      known ??
      openTransaction(world, {
        service: 'Google Pay',
        method: 'Google Pay',
        locator: order.references.merchantReference,
        amount: order.amountOfMoney.amount,
        token,
      });
    // Does nothing for a known transaction that is no longer open. If the first answer was lost,
    // the state is already paid, so the repeated request finds the token and gets CAPTURED without
    // a second charge.
    charge(world, transaction);
    if (transaction.state === 'refused') throw refusal('402', 'Authorization declined');
    return context.json({ status: 'CAPTURED' });
  });

  return routes;
}

/**
 * The leading slash replaces the request's whole path and query, leaving its host, so the page
 * opens on the same server that the app called.
 */
const pageOf = (requestUrl: string, id: string) =>
  new URL(`/outside/payment/${id}`, requestUrl).href;
