/*
 * Answers the card service's requests in two groups: cards with their holders and vehicles, and
 * payment methods with failed charges. Most handlers settle through `asking` for which member they
 * work, then read or change the world's shared lists. What they refuse is thrown, and the sandbox
 * turns it into a response. Registering a payment method takes several requests: `create` opens a
 * registration and answers with the address of its page, the page changes the state, and `return`
 * reports it.
 */
import { type Context, Hono } from 'hono';
import type {
  QuaylineCardRequest,
  QuaylineHolder,
  QuaylineVehicle,
  VehicleDispoRequest,
} from '../../src/app/core/quayline/card-requests.ts';
import { memberByDocument } from '../members/members.ts';
import { askingMember } from '../members/tokens.ts';
import { refusal } from '../refusal.ts';
import type { World } from '../world.ts';
import {
  cardById,
  cardRecord,
  cardsOf,
  changeCard,
  mayReadCardsOf,
  ownCard,
  removeCards,
  saveCard,
  setCode,
} from './cards.ts';
import {
  beginRegistration,
  methodsOf,
  ownMethod,
  registrationOf,
  removeMethod,
} from './payment-methods.ts';
import { activationFor, store } from './quayline.ts';
import { vehicleSpace } from './vehicle-space.ts';

/** The card service: cards, who boards with them, and what pays for that. */
export function quaylineRoutes(world: World): Hono {
  const routes = new Hono();
  const asking = (context: Context) =>
    askingMember(world, context, { token: context.req.query('token') });

  // A document that belongs to no member is answered with `NO_QUAYLINE`, not with a refusal.
  routes.get('/quayline/active/:document', (context) =>
    context.json(activationFor(world, context.req.param('document'))),
  );
  routes.get('/quayline/cards/:customer', (context) => {
    const customerId = Number(context.req.param('customer'));
    const member = asking(context);
    if (!mayReadCardsOf(world, member, customerId)) throw refusal('403', "Another member's cards");
    // An id that passes the check but belongs to no member gets an empty list, not a 404.
    const owner = world.members.list.find(({ record }) => record.memberId === customerId);
    return context.json(owner ? cardsOf(world, owner) : []);
  });
  // An invitation is looked up before anybody knows whether it is for this member.
  routes.get('/quayline/card/:id', (context) => {
    asking(context);
    return context.json(cardRecord(world, cardById(world, context.req.param('id'))));
  });
  routes.post('/quayline/save', async (context) => {
    const request = await context.req.json<QuaylineCardRequest>();
    return context.json(cardRecord(world, saveCard(world, request, asking(context))));
  });
  routes.post('/quayline/blocked/:id', async (context) => {
    const card = ownCard(world, context.req.param('id'), asking(context));
    const { enabled, blockedUser } =
      await context.req.json<Pick<QuaylineCardRequest, 'enabled' | 'blockedUser'>>();
    // Only these two fields are taken from the body, so whatever else the caller sends leaves the
    // card as it is.
    changeCard(world, card, { enabled, blockedUser });
    return context.body(null, 200);
  });
  routes.delete('/quayline/remove/:id', (context) => {
    const removed = ownCard(world, context.req.param('id'), asking(context));
    // Compares by identity, so `ownCard()` has to hand out the stored object: a copy would match
    // no card and nothing would be removed.
    removeCards(world, (card) => card === removed);
    return context.text('OK');
  });
  routes.get('/quayline/send-invitation/:id', (context) => {
    const card = ownCard(world, context.req.param('id'), asking(context));
    // An invitation stands on a card that is not enabled yet and has an address to write to. Of
    // the seeded cards only 3006 passes; the others get the 409.
    if (card.enabled || !card.inviteMail) throw refusal('409', 'Nobody is invited to this card');
    return context.text('OK');
  });

  routes.post('/quayline/update-promocode', async (context) => {
    const { promocode, quaylineIds } = await context.req.json<{
      promocode: string;
      quaylineIds: string[];
    }>();
    setCode(world, quaylineIds, promocode, asking(context));
    return context.json({ result: 'OK' });
  });
  routes.post('/quayline/remove-promocode', async (context) => {
    // Taking a code away is setting an empty one. The body is the bare list of card ids here,
    // without the object around it that `update-promocode` expects.
    setCode(world, await context.req.json<string[]>(), '', asking(context));
    return context.text('OK');
  });

  routes.post('/quaylineuser/save', async (context) => {
    asking(context);
    const holder = await context.req.json<QuaylineHolder>();
    // A holder with a known `quaylineUserId` is merged into the stored one, any other is added.
    // The answer carries the id in both cases, as a card names its holder by it.
    return context.json(store(world.quayline.holders, 'quaylineUserId', holder));
  });
  routes.post('/quaylineuser/validate-residencia/0', async (context) => {
    asking(context);
    const { dni, tipoDoc } = await context.req.json<{ dni: string; tipoDoc: string }>();
    // The register of residents knows no passports.
    const isKnown = !/^P/.test(tipoDoc) && isResident(world, dni);
    // Not being a resident is an answer like any other, with status 200.
    return context.text(isKnown ? '001' : '003');
  });

  routes.post('/quaylinevehicle/save', async (context) => {
    asking(context);
    const vehicle = await context.req.json<QuaylineVehicle>();
    return context.json(store(world.quayline.vehicles, 'quaylineVehicleId', vehicle));
  });
  routes.post('/quaylinevehicle/dispo', async (context) => {
    asking(context);
    return context.json(vehicleSpace(world, await context.req.json<VehicleDispoRequest>()));
  });

  return routes;
}

/** What pays for boardings, and what could not be charged. */
export function quaylinePaymentRoutes(world: World): Hono {
  const routes = new Hono();
  // The customer comes from the path unless the handler passes one, as `create` does from its
  // body. On paths without `:customer` it stays undefined.
  const asking = (context: Context, customerId = context.req.param('customer')) =>
    askingMember(world, context, { customerId });

  routes.get('/quaylinepayment/payments/:customer', (context) =>
    context.json(methodsOf(world, asking(context))),
  );
  routes.delete('/quaylinepayment/remove/:id', (context) => {
    removeMethod(world, ownMethod(world, context.req.param('id'), asking(context)));
    return context.text('OK');
  });
  routes.post('/quaylinepayment/create', async (context) => {
    const { memberId, tipoPago, emailAddress } = await context.req.json<{
      memberId: string;
      tipoPago: 'CARD' | 'PAYPAL';
      emailAddress: string;
    }>();
    // The member's record gives the id as a number, where the body has it as text; `methodsOf()`
    // later compares with `===`.
    const { id } = beginRegistration(world, {
      memberId: asking(context, memberId).record.memberId,
      kind: tipoPago,
      email: emailAddress,
    });
    // As payment services are told where to lead back.
    const page = `/outside/registration/${id}?back=/api/quaylinepayment/return`;
    // The path starts with a slash, so it replaces the whole path of the request and keeps its
    // origin, whichever port the sandbox runs on.
    return context.text(new URL(page, context.req.url).href);
  });
  routes.get('/quaylinepayment/return', (context) => {
    // Without the query parameter the id falls back to an empty string, which ends in a 404. A
    // registration that is still open counts as an error, just as a failed one does.
    const { state } = registrationOf(world, context.req.query('registration'));
    return context.text(state === 'registered' ? 'OK' : 'ERROR');
  });

  // Both routes below filter through this, so the flag and the list can't disagree.
  const unpaidOf = (context: Context) => {
    const { memberId } = asking(context).record;
    return world.quayline.failedCharges.filter(
      (charge) => charge.memberId === memberId && !charge.isSettled,
    );
  };
  routes.get('/quaylinepayment/error-payment/:document/:customer', (context) =>
    context.json({ hasPaymentError: unpaidOf(context).length > 0 }),
  );
  routes.get('/quaylinepayment/error-payment-data/:document/:customer', (context) =>
    context.json(unpaidOf(context)),
  );
  routes.post('/quaylinepayment/update-error-payment', async (context) => {
    const { record } = asking(context);
    const { paymentId, quaylinePayRegistryId } = await context.req.json<{
      paymentId: number;
      quaylinePayRegistryId: number;
    }>();
    // Both numbers and the member have to match, so another member's charge is a 404. A settled
    // charge is still found, and settling it again changes nothing.
    const charge = world.quayline.failedCharges.find(
      (one) =>
        one.paymentResponseId === paymentId &&
        one.quaylinePayRegistryId === quaylinePayRegistryId &&
        one.memberId === record.memberId,
    );
    if (!charge) throw refusal('404', `No failed charge ${paymentId}`);
    // Marked, not removed: `addFailedCharge()` numbers by the length of the list, so a shorter
    // list would give out a locator twice, and `isCardTrip()` would no longer know this one.
    charge.isSettled = true;
    return context.json({});
  });

  return routes;
}

/** On one of the islands: "1" and "2" in the club, and whoever the scanner's samples show to live there. */
function isResident(world: World, document: string): boolean {
  // For a document without a member this is undefined, and only the sample document can still make
  // it a resident.
  const resident = memberByDocument(world, document)?.record.resident;
  return resident === '1' || resident === '2' || document === '34567890V';
}
