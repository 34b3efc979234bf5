import { Hono } from 'hono';
import type { World } from '../world.ts';
import { bookingOf } from './bookings.ts';
import { isInvoiced, registerInvoiceCustomer, type InvoiceRequest } from './invoices.ts';

/** What travellers ask for once they have booked: another address, notices, an invoice. */
export function afterSaleRoutes(world: World): Hono {
  const routes = new Hono();

  routes.post('/emailreserva', (context) => {
    const booking = bookingOf(world, context.req.query('localizador'));
    const email = context.req.query('email') ?? booking.trip.contact.email;
    booking.trip = { ...booking.trip, contact: { ...booking.trip.contact, email } };
    return context.text('OK');
  });

  routes.get('/whatsapp/:phone/:locator/appbooking', (context) => {
    bookingOf(world, context.req.param('locator')).notifiedPhone = context.req.param('phone');
    return context.text('OK');
  });

  routes.post('/invoice/request', async (context) => {
    const request = await context.req.json<InvoiceRequest>();
    return context.json({ result: isInvoiced(world, request) ? 'OK' : 'KO' });
  });

  routes.post('/altacliente', async (context) => {
    const { code } = registerInvoiceCustomer(world, await context.req.json());
    return context.json({ code });
  });

  return routes;
}
