/*
 * Answers the app's check-in requests: how far each leg is, which seats would be given without a
 * choice, whether chosen ones are free, and the boarding cards as wallet pass or PDF. Both seat
 * posts go through seatRequest, which matches the request to a booking, leg and travellers before
 * it looks at the seats. Only the save changes anything, by putting a new trip with seats on the
 * booking in the shared world. Cards are worked out from that booking when they are asked for.
 */
import { Hono, type Context } from 'hono';
import type {
  CheckinRoute,
  CheckinSeatRequest,
  CheckinStatus,
  CheckinWebData,
} from '../../src/app/booking/check-in/check-in.ts';
import { accommodationOf } from '../fleet/accommodations.ts';
import { seatClasses } from '../fleet/extras.ts';
import { nameOf } from '../fleet/ports.ts';
import { refusal } from '../refusal.ts';
import type { World } from '../world.ts';
import { allCards, cardsOf, findCard, legsNamed } from './boarding-cards.ts';
import type { BookedLeg, Booking } from './booking.ts';
import { bookingOf } from './bookings.ts';
import { areFree, assignedSeats, checkInOf, passesRefusedFor } from './check-in.ts';
import { passDocument } from './documents.ts';
import { walletPass } from './wallet-pass.ts';

/** From the choice of a seat to the documents that are shown at the quay. */
export function checkInRoutes(world: World): Hono {
  const routes = new Hono();
  // Throws the 404 of bookingOf when the locator is absent or unknown, so the routes that use it
  // go on with a real booking.
  const asked = (context: Context) => bookingOf(world, context.req.query('localizador'));

  routes.get('/checkin/status', (context) => context.json(statusOf(world, asked(context))));

  // Only a proposal: nothing is stored, so the places may differ at the next request if somebody
  // has taken one since. Legs that are done, closed or not yet open are left out, and the list can
  // be empty.
  routes.get('/checkin/respuesta-sin-seleccion', (context) => {
    const booking = asked(context);
    return context.json(
      booking.trip.legs
        .filter((leg) => checkInOf(world, booking, leg).isToBeDone)
        .map((leg) => assignedPlaces(world, booking, leg)),
    );
  });

  // Seats that can't be had are a normal answer with KO, while an unknown booking, an unknown leg
  // or wrong travellers end in a refusal.
  const seatAnswer = (isGood: boolean) => ({ estado: isGood ? 'OK' : 'KO' });

  routes.post('/checkin/consulta-dispo', async (context) => {
    const { hasPlaces } = await seatRequest(world, context);
    return context.json(seatAnswer(hasPlaces));
  });

  routes.post('/checkin/save', async (context) => {
    const { booking, leg, labels, hasPlaces } = await seatRequest(world, context);
    // Checked again here, as hours may have closed or seats gone since the question about free
    // places. A leg that has seats is no longer to be done, so saving it a second time gives KO
    // and keeps the first choice.
    const isAccepted = checkInOf(world, booking, leg).isToBeDone && hasPlaces;
    if (isAccepted) {
      const lounge = accommodationOf(leg.ticket.accommodation).name;
      // The order of the labels is that of the travellers, which seatRequest has made sure of, so
      // the seat at index 1 belongs to the second traveller.
      const seats = labels.map((number) => ({ lounge, number }));
      const legs = booking.trip.legs.map((one) => (one === leg ? { ...one, seats } : one));
      booking.trip = { ...booking.trip, legs };
    }
    return context.json(seatAnswer(isAccepted));
  });

  routes.get('/tarjetas-embarque/tte', (context) => {
    const card = findCard(world, context.req.query('numeroTarjetaEmbarque') ?? '');
    if (!card) throw refusal('404', 'No boarding card with this number');
    context.header('Content-Type', 'application/vnd.apple.pkpass');
    return context.body(walletPass(card));
  });

  routes.get('/tarjetasembarquelocalizador', (context) => {
    const booking = asked(context);
    // Without a travel type the document holds the cards of both directions. Legs that have no
    // cards yet add nothing, and only when none has any is it a 404.
    const legs = legsNamed(booking.trip, context.req.query('travelType') ?? 'IDA+VUELTA');
    const cards = legs.flatMap((leg) => allCards(cardsOf(world, booking, leg)));
    if (!cards.length) throw refusal('404', 'No boarding cards yet');
    context.header('Content-Type', 'application/pdf');
    return context.body(passDocument(booking, cards));
  });

  return routes;
}

function statusOf(world: World, booking: Booking): CheckinStatus {
  const { legs } = booking.trip;
  // A one-way trip has a single leg, so everything taken from the second position is undefined.
  // The answer turns that into false for the flags and null for the texts of the way back.
  const [there, back] = legs.map((leg) => checkInOf(world, booking, leg));
  const [idaRoute, vtaRoute] = legs.map(routeOf);
  const [checkinStatusIda, checkinStatusVta] = legs.map(({ ticket }) =>
    seatClasses[ticket.accommodation] ? 'CHECK-IN-WEB' : 'CHECK-IN-WEB-V2',
  );
  return {
    localizador: booking.locator,
    checkinExcluded: !!passesRefusedFor(booking),
    checkinTripAvailableIda: there.isOpen,
    checkinTripAvailableVta: !!back?.isOpen,
    checkinTripValidIda: there.isPossible,
    checkinTripValidVta: !!back?.isPossible,
    checkinCompletedIda: there.isDone,
    checkinCompletedVta: !!back?.isDone,
    hasReturn: !!back,
    idaRoute,
    vtaRoute: vtaRoute ?? null,
    checkinStatusIda,
    checkinStatusVta: checkinStatusVta ?? null,
  };
}

const months = 'ene feb mar abr may jun jul ago sep oct nov dic'.split(' ');

function routeOf({ ticket }: BookedLeg): CheckinRoute {
  const { from, to, day, time } = ticket.crossing;
  // "2031-05-09" becomes "09 may 2031": the month "05" is read as 5 and picks index 4 of the list.
  const [year, month, date] = day.split('-');
  return {
    departure: nameOf(from, 'es'),
    destination: nameOf(to, 'es'),
    date: `${date} ${months[Number(month) - 1]} ${year}`,
    time: `${time}h`,
    type: accommodationOf(ticket.accommodation).name,
  };
}

function assignedPlaces(world: World, booking: Booking, leg: BookedLeg): CheckinWebData {
  // There is one seat for each traveller in the same order, made up when the plan has too few free
  // ones, so the index below always finds one.
  const seats = assignedSeats(world, booking, leg);
  return {
    passengers: booking.trip.travellers.map(({ name, surname1, surname2, type }, index) => ({
      name: [name, surname1, surname2].join(' '),
      selectedSeat: seats[index].number,
      type: 'sin.seleccion',
      amount: 0,
      baby: type === 'B',
    })),
  };
}

async function seatRequest(world: World, context: Context) {
  const { datosViaje, pasajeros } = await context.req.json<CheckinSeatRequest>();
  const booking = bookingOf(world, datosViaje.localizador);
  const { fecha, hora, buque, origen, destino } = datosViaje;
  const leg = legsNamed(booking.trip, context.req.query('trayecto') ?? 'IDA+VUELTA').find(
    ({ ticket: { crossing } }) => crossing.from === origen && crossing.to === destino,
  );
  if (!leg) throw refusal('404', 'This booking has no such leg');
  const documents = booking.trip.travellers.map(({ document }) => document);
  // The document of the first traveller has to come first, then those of all travellers in the
  // booking's order. For documents X and Y that is X, X, Y. A missing, extra or swapped passenger
  // is refused, since seats are later given by position.
  const named = [datosViaje.dni, ...pasajeros.map(({ dni }) => dni)];
  if (String(named) !== String([documents[0], ...documents])) {
    throw refusal('400', `${named.join(', ')} have no such booking`);
  }
  const labels = pasajeros.map(({ etiqueta }) => etiqueta);
  // LOBBY means no particular seat, so it is not looked up. If everybody chose it the list is
  // empty and counts as free.
  const numbers = labels.filter((label) => label !== 'LOBBY');
  const { day, time, departure } = leg.ticket.crossing;
  // The trip may have moved since it was read.
  const isThere = String([fecha, hora, buque]) === String([day, time, departure.ship]);
  return { booking, leg, labels, hasPlaces: isThere && areFree(world, booking, leg, numbers) };
}
