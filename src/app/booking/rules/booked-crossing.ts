import type { AccommodationOffer, PlanningDay, Sailing } from '../planning/planning-day';
import type { Rate } from '../reservation/rate';
import type { ReservationLeg } from '../reservation/reservation';

/** A crossing with what is booked on it. The offer has the booked kind of fare, and no other. */
export interface BookedCrossing {
  readonly sailing: Sailing;
  readonly offer: AccommodationOffer;
  readonly fare: Rate;
}

const isSame = (one = '', other = '') => one.toUpperCase() === other.toUpperCase();

const sailsAtItsHours = (sailing: Sailing, { departureHour, arrivalsHour }: ReservationLeg) =>
  sailing.horaSalida === departureHour && sailing.horaLlegada === arrivalsHour;

/** As long as no ship is assigned, bookings and timetables tell so in different words. */
const isSameShip = ({ buque }: Sailing, { boat }: ReservationLeg) =>
  isSame(buque, boat) ||
  (isSame(buque, 'PENDIENTE CONFIRMACION') && isSame(boat, 'FERRY PTE. CONFIRMACION'));

const sailingsOf = (daysOfLeg: readonly PlanningDay[]) =>
  daysOfLeg.flatMap(({ travel }) => travel.trayectos);

/** The crossing of a booked leg, with all accommodations that it has for sale. */
export const findBookedSailing = (daysOfLeg: readonly PlanningDay[], booked: ReservationLeg) =>
  sailingsOf(daysOfLeg).find(
    (sailing) => isSameShip(sailing, booked) && sailsAtItsHours(sailing, booked),
  );

/**
 * The same, with the booked accommodation and flexibility: undefined when these aren't sold. An offer
 * may have ended since.
 */
export function findBookedCrossing(
  daysOfLeg: readonly PlanningDay[],
  booked: ReservationLeg,
): BookedCrossing | undefined {
  const found = crossingsLikeIt(daysOfLeg, booked).filter(({ sailing }) =>
    isSameShip(sailing, booked),
  );
  return found.filter(hasFareOf(booked)).at(-1) ?? found.at(-1);
}

/** On another day any ship will do that sails at the booked hours, but the fare must be the same. */
export function findMovedCrossing(
  daysOfLeg: readonly PlanningDay[],
  booked: ReservationLeg,
): BookedCrossing | undefined {
  return crossingsLikeIt(daysOfLeg, booked).filter(hasFareOf(booked)).at(-1);
}

const hasFareOf =
  ({ rates: [booked] }: ReservationLeg) =>
  ({ fare }: BookedCrossing) =>
    fare.codTarifa === booked.codTarifa;

/** Accommodations go by their names: their codes differ from ship to ship. */
export const isBookedAccommodation = (
  { tipoNombre }: AccommodationOffer,
  { nameAccommodation }: ReservationLeg,
) => isSame(tipoNombre, nameAccommodation);

/** What is chosen for a leg is what is booked. Its fare stays then, whatever it costs by now. */
export const isAsBooked = (chosen: ReservationLeg, booked: ReservationLeg) =>
  chosen.originPort === booked.originPort &&
  chosen.destinationPort === booked.destinationPort &&
  chosen.departureDate === booked.departureDate &&
  chosen.departureHour === booked.departureHour &&
  isSame(chosen.accommodation, booked.accommodation) &&
  chosen.rates[0]?.codFlexibilidad === booked.rates[0]?.codFlexibilidad &&
  chosen.rates[0]?.codTarifa === booked.rates[0]?.codTarifa;

function crossingsLikeIt(
  daysOfLeg: readonly PlanningDay[],
  booked: ReservationLeg,
): readonly BookedCrossing[] {
  return sailingsOf(daysOfLeg)
    .filter((sailing) => sailsAtItsHours(sailing, booked))
    .flatMap((sailing) =>
      sailing.acomodaciones
        .flatMap((offer) => [offer, offer.acomodacionNivel2 ?? []].flat())
        .filter((offer) => isBookedAccommodation(offer, booked))
        .flatMap((offer) =>
          offer.tarifas
            .filter(({ codFlexibilidad }) => codFlexibilidad === booked.rates[0].codFlexibilidad)
            .map((fare) => ({ sailing, offer: { ...offer, tarifas: [fare] }, fare })),
        ),
    );
}
