/*
 * Serves the page on which travellers choose seats, and takes in which legs they want none for.
 * The GET route gathers the legs still to be checked in, with travellers and seat plan, into one
 * question that the page hands to a script in the browser. The POST route builds the same list of
 * legs again and stores lobby places for those marked seatless. Nothing is kept between the two
 * requests but the booking in the shared world.
 */
import { Hono } from 'hono';
import { dayFirst } from '../calendar.ts';
import { seatClasses } from '../fleet/extras.ts';
import { nameOf } from '../fleet/ports.ts';
import { languageOf, texts } from '../languages.ts';
import type { World } from '../world.ts';
import type { Booking } from './booking.ts';
import { bookingOf } from './bookings.ts';
import { checkInOf, lobbySeats, seatPlan } from './check-in.ts';
import { playSeatChoice, type SeatQuestion } from './seat-choice.ts';

const words = {
  choose: texts(
    'Elige tus asientos',
    'Tria els teus seients',
    'Choose your seats',
    'Choisissez vos places',
    'Scegli i tuoi posti',
  ),
  anywhere: texts('sin asiento', 'sense seient', 'no seat', 'sans place', 'senza posto'),
  confirm: texts('Confirmar', 'Confirmar', 'Confirm', 'Confirmer', 'Conferma'),
};

/** The part of the company's web site where travellers choose their places. */
export function checkInPages(world: World): Hono {
  const pages = new Hono();
  const address = '/:language/web/corvenna-booking/checkin-app';
  // Both routes must use this one filter, as the answer of the page names legs only by their
  // position in its result. Accommodations without seat classes, such as cabins, drop out because
  // there is no plan to choose from.
  const legsToChooseOn = (booking: Booking) =>
    booking.trip.legs.filter(
      (leg) => checkInOf(world, booking, leg).isToBeDone && seatClasses[leg.ticket.accommodation],
    );

  pages.get(address, (context) => {
    const language = languageOf(context.req.param('language'));
    const booking = bookingOf(world, context.req.query('localizador'));
    const legs = legsToChooseOn(booking);
    const question: SeatQuestion = {
      legs: legs.map((leg) => {
        const { from, to, day } = leg.ticket.crossing;
        return {
          title: `${nameOf(from, language)} – ${nameOf(to, language)}, ${dayFirst(day)}`,
          travellers: booking.trip.travellers.map(({ name, surname1, surname2, type }) => ({
            name: [name, surname1, surname2].join(' '),
            baby: type === 'B',
          })),
          seats: seatPlan(world, booking, leg),
        };
      }),
      anywhere: words.anywhere[language],
      confirm: words.confirm[language],
      next: 'checkin-completed',
    };
    return context.html(page(language, words.choose[language], question));
  });

  /** Tells of each leg whether nobody wants a seat there. */
  pages.post(address, async (context) => {
    const booking = bookingOf(world, context.req.query('localizador'));
    const isSeatless = await context.req.json<readonly boolean[]>();
    // An index counts the legs that were asked about, not those of the trip: with the outward leg
    // already checked in, the first answer is about the way back. A false leaves its leg as it
    // was. Storing seats makes a leg done, so the filter has to run before the trip is replaced
    // below.
    const seatless = legsToChooseOn(booking).filter((_, index) => isSeatless[index]);
    const legs = booking.trip.legs.map((leg) =>
      seatless.includes(leg) ? { ...leg, seats: lobbySeats(booking, leg) } : leg,
    );
    booking.trip = { ...booking.trip, legs };
    return context.body(null, 204);
  });
  return pages;
}

function page(language: string, title: string, question: SeatQuestion): string {
  // Names are typed by travellers: none may end the script.
  const data = JSON.stringify(question).replaceAll('<', '\\u003c');
  // The source text of playSeatChoice is written into the page and called there, so that function
  // can't use imports or variables from outside its own body. In the plan, column 4 of the grid is
  // a narrow aisle: buttons 4, 10, 16 and so on, the D seats, are put in column 5 to skip it.
  return `<!doctype html>
<html lang="${language}">
  <meta charset="utf-8">
  <meta name="viewport" content="width=device-width">
  <title>${title} · Corvenna</title>
  <style>
    body { margin: 0; font: 16px/1.5 Figtree, system-ui, sans-serif; color: #16232b; background: #f4f7f8 }
    main { display: grid; gap: 16px; max-width: 420px; margin: auto; padding: 20px }
    h1, h2 { margin: 0; font-size: 22px } h2 { font-size: 17px }
    main div { display: grid; gap: 8px }
    main .plan { grid-template-columns: repeat(3, 1fr) 2px repeat(3, 1fr) }
    .plan button { padding: 2px; font-size: 13px; white-space: pre-line }
    .plan button:nth-child(6n + 4) { grid-column: 5 }
    button { min-height: 44px; padding: 8px; border: 1px solid #008193; border-radius: 10px; font: inherit; background: #fff }
    button[aria-pressed=true] { color: #fff; background: #008193 }
    button:disabled { border-color: transparent; color: #566670; background: #e3e9eb }
    .done { border-radius: 24px; color: #fff; background: #14324a }
  </style>
  <main><h1>${title}</h1></main>
  <script>(${playSeatChoice})(${data})</script>
</html>`;
}
