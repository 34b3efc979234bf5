import { Hono, type Context } from 'hono';
import type {
  ConfirmReservationRequest,
  CreateReservationPayload,
} from '../../src/app/booking/bookings/create-reservation.ts';
import type { CreateReservationResponse } from '../../src/app/booking/reservation/reservation.ts';
import { dayFrom } from '../calendar.ts';
import { languageOf } from '../languages.ts';
import { askingMember, signedInMember } from '../members/tokens.ts';
import { isMadeUp } from '../payment/payments.ts';
import { isCardTrip } from '../quayline/quayline.ts';
import { refusal } from '../refusal.ts';
import type { World } from '../world.ts';
import { pendingOf, type Booking } from './booking.ts';
import { bookingRecord } from './booking-record.ts';
import { bookingRow } from './booking-row.ts';
import { bookingOf, bookingsOfMember, payBooking, saveBooking } from './bookings.ts';
import { breakdownOf } from './price-breakdown.ts';
import { NotAccepted } from './requested-trip.ts';

const languageFor = (context: Context) => languageOf(context.req.query('idioma'));

/** Makes, changes and shows bookings. Whoever knows the locator of one may see it. */
export function bookingRoutes(world: World): Hono {
  const routes = new Hono();
  const asked = (context: Context) => bookingOf(world, context.req.query('localizador'));

  routes.post('/crearReserva', async (context) => {
    const payload = await context.req.json<CreateReservationPayload>();
    return context.json(save(world, payload, signedInMember(world, context)));
  });

  routes.post('/confirmarreserva', async (context) => {
    const request = await context.req.json<ConfirmReservationRequest>();
    const { localizador, transactionId, importe } = request;
    if (isMadeUp(world, transactionId, Number(importe))) {
      throw refusal('409', `Nobody has paid ${importe} € with ${transactionId}`);
    }
    if (isCardTrip(world, localizador)) return context.json({ localizador });
    payBooking(bookingOf(world, localizador), {
      reference: transactionId,
      amount: Number(importe),
      card: '',
    });
    return context.json({ localizador });
  });

  routes.get('/cancelarReserva', (context) => {
    const booking = asked(context);
    booking.isCancelled = true;
    return context.json({ localizador: booking.locator });
  });

  routes.get('/consultarReservas', (context) =>
    context.json(bookingRecord(world, asked(context), languageFor(context))),
  );

  routes.get('/reserva/documento', (context) => {
    const booking = asked(context);
    const document = context.req.query('documento')?.trim().toUpperCase();
    if (booking.trip.travellers[0].document.toUpperCase() !== document) {
      throw refusal('404', 'No booking with this locator and document');
    }
    return context.json({
      ...bookingRecord(world, booking, languageFor(context)),
      EUROD: booking.isManagedOnline,
    });
  });

  routes.get('/desgloseImporte', (context) => context.json(breakdownOf(asked(context).trip)));
  routes.get('/reserva/importe/pendiente', (context) => context.json(pendingOf(asked(context))));

  // The one that leaves last comes first: the app turns the list round.
  routes.get('/reservasusuario', (context) => {
    const { customerId, token, fechaInicio = '', fechaFin } = context.req.query();
    const member = askingMember(world, context, { customerId, token });
    const first = dayFrom(fechaInicio);
    const last = fechaFin ? dayFrom(fechaFin) : '9999-12-31';
    const rows = bookingsOfMember(world, member)
      .map((booking) => ({ booking, crossing: listedBy(world, booking).ticket.crossing }))
      .filter(({ crossing }) => crossing.day >= first && crossing.day <= last)
      .sort((one, other) => keyOf(other.crossing).localeCompare(keyOf(one.crossing)));
    return context.json(rows.map(({ booking }) => bookingRow(booking)));
  });

  return routes;
}

const listedBy = ({ switches }: World, { trip: { legs } }: Booking) =>
  switches.listsBookingsBy === 'way out' ? legs[0] : legs[legs.length - 1];

const keyOf = ({ day, time }: { day: string; time: string }) => `${day} ${time}`;

/** A refusal is an answer too. */
function save(
  world: World,
  payload: CreateReservationPayload,
  memberId: number | null,
): CreateReservationResponse {
  const { mail } = payload.crearReserva.responsableReserva;
  try {
    const { booking, due } = saveBooking(world, payload, memberId);
    return {
      localizador: booking.locator,
      importePendiente: due,
      existeError: false,
      descripcionError: null,
      error: null,
      email: booking.trip.contact.email,
    };
  } catch (error) {
    if (!(error instanceof NotAccepted)) throw error;
    return {
      localizador: payload.crearReserva.localizador ?? '',
      importePendiente: 0,
      existeError: true,
      descripcionError: error.message,
      error: null,
      email: mail,
    };
  }
}
