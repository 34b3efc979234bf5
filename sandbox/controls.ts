import { Hono } from 'hono';
import { bookingRow } from './bookings/booking-row.ts';
import { addBooking } from './bookings/bookings.ts';
import type { BookingOrder } from './bookings/sample-booking.ts';
import { memberByDocument } from './members/members.ts';
import { addFailedCharge } from './quayline/quayline.ts';
import { refusal } from './refusal.ts';
import type { Switches } from './switches.ts';
import type { Interruption } from './traffic.ts';
import { resetWorld, type World } from './world.ts';

/** What a unit test does to the world by hand, for everybody who is on the other side of a port. */
export function controls(world: World): Hono {
  const routes = new Hono();
  routes.get('/requests', (context) => context.json(world.requests));
  routes.post('/reset', (context) => {
    resetWorld(world);
    return context.body(null, 204);
  });
  routes.get('/bookings', (context) =>
    context.json(
      world.bookings.map((booking) => ({
        documento: booking.trip.travellers[0].document,
        ...bookingRow(booking),
      })),
    ),
  );
  /** `{ "from": "DEN", "to": "IBZ", "inDays": 3 }`: a booking that can be looked up at once. */
  routes.post('/bookings', async (context) => {
    const { locator } = addBooking(world, await context.req.json<BookingOrder>());
    return context.json({ locator });
  });
  /** `{ "document": "12345678Z", "amount": 1250 }`: a boarding with a card that their bank won't pay. */
  routes.post('/unpaid-trips', async (context) => {
    const { document, amount } = await context.req.json<{ document: string; amount: number }>();
    const member = memberByDocument(world, document);
    if (!member) throw refusal('404', `No member ${document}`);
    addFailedCharge(world, member.record.memberId, amount);
    return context.body(null, 204);
  });
  routes.get('/switches', (context) => context.json(world.switches));
  routes.patch('/switches', async (context) => {
    const wanted = await context.req.json<Partial<Switches>>();
    const names = Object.keys(world.switches);
    const unknown = Object.keys(wanted).find((name) => !names.includes(name));
    if (unknown)
      return context.text(`No such switch: ${unknown}. There are: ${names.join(', ')}.`, 400);
    return context.json(Object.assign(world.switches, wanted));
  });
  routes.post('/interruptions', async (context) => {
    world.interruptions.push(await context.req.json<Interruption>());
    return context.body(null, 204);
  });
  routes.delete('/interruptions', (context) => {
    world.interruptions.length = 0;
    return context.body(null, 204);
  });
  return routes;
}
