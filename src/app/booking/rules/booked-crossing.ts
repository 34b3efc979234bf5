import { RateCode } from '../codes/accommodation-codes';
import type { AccommodationOffer, PlanningDay, Sailing } from '../planning/planning-day';
import type { Rate } from '../reservation/rate';
import type { ReservationLeg } from '../reservation/reservation';
import { fareLike, isNormalFare, isPromotionalFare } from './fares';

/** Seats or cabins, at one of the fares of their offer. */
export interface SoldPlace {
  readonly offer: AccommodationOffer;
  readonly fare: Rate;
}

/** A crossing with what is booked on it. */
export interface BookedCrossing extends SoldPlace {
  readonly sailing: Sailing;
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

/** The same, with the booked accommodation and flexibility: undefined when these aren't sold. */
export function findBookedCrossing(
  daysOfLeg: readonly PlanningDay[],
  booked: ReservationLeg,
): BookedCrossing | undefined {
  return crossingsLikeIt(daysOfLeg, booked)
    .filter(
      ({ sailing, fare }) =>
        isSameShip(sailing, booked) && fare.codFlexibilidad === booked.rates[0].codFlexibilidad,
    )
    .at(-1);
}

/** On another day any ship will do that sails at the booked hours. */
export function findMovedCrossing(
  daysOfLeg: readonly PlanningDay[],
  booked: ReservationLeg,
): BookedCrossing | undefined {
  return crossingsLikeIt(daysOfLeg, booked).at(-1);
}

/**
 * Codes differ from ship to ship, so that accommodations go by their names there. On the booked one they
 * don't, in whatever language it is named; and some bookings don't name it.
 */
export const isBookedAccommodation = (
  { codAcomodacion, tipoNombre }: AccommodationOffer,
  sailing: Sailing,
  booked: ReservationLeg,
) =>
  isSameShip(sailing, booked) || !booked.nameAccommodation
    ? isSame(codAcomodacion, booked.accommodation)
    : isSame(tipoNombre, booked.nameAccommodation);

/**
 * What is bought anew when a booking changes. It has one fare code: a way that loses its offer takes the
 * other one along, also where that stays as it is.
 */
export function placesToBuy<Place extends SoldPlace>(
  places: readonly Place[],
  isNew: (place: Place) => boolean,
  paid: Rate,
): readonly Place[] {
  const bought = places.filter(isNew);
  if (!isPromotionalFare(paid) || !bought.some(({ fare }) => isNormalFare(fare))) return bought;
  return places.flatMap((place) => {
    const fare = withoutOffer(place);
    return fare ? [{ ...place, fare }] : [];
  });
}

/** The normal fare that takes the place of an offer. */
export const withoutOffer = ({ fare, offer }: SoldPlace): Rate | undefined =>
  fareLike({ ...fare, codTarifa: RateCode.nor }, offer.tarifas);

/** What is chosen for a leg has been bought before. */
export const isBookedPlace = (chosen: ReservationLeg, booked: ReservationLeg) =>
  chosen.originPort === booked.originPort &&
  chosen.destinationPort === booked.destinationPort &&
  chosen.departureDate === booked.departureDate &&
  chosen.departureHour === booked.departureHour &&
  isSame(chosen.accommodation, booked.accommodation);

/** So has its fare, which stays then, whatever it costs by now. */
export const isAsBooked = (chosen: ReservationLeg, booked: ReservationLeg) =>
  isBookedPlace(chosen, booked) &&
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
        .filter((offer) => isBookedAccommodation(offer, sailing, booked))
        .flatMap((offer) => {
          const fare = fareLike(booked.rates[0], offer.tarifas);
          return fare ? [{ sailing, offer, fare }] : [];
        }),
    );
}
