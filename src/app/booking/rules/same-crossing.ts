import type { AccommodationOffer, PlanningDay, Sailing } from '../planning/planning-day';
import type { ReservationLeg } from '../reservation/reservation';
import { isNormalFare } from './fares';

/**
 * What was chosen for a leg, among new prices: the same ship at the same time, the same accommodation
 * and the same kind of fare, which comes first.
 */
export function findSameCrossing(
  daysOfLeg: readonly PlanningDay[],
  { boat, departureDate, departureHour, arrivalsHour, accommodation, rates }: ReservationLeg,
): { readonly planning: Sailing; readonly selected: AccommodationOffer } | undefined {
  const planning = daysOfLeg
    .flatMap(({ travel }) => travel.trayectos)
    .find(
      (sailing) =>
        sailing.buque === boat &&
        sailing.fechaSalida === departureDate &&
        sailing.horaSalida === departureHour &&
        sailing.horaLlegada === arrivalsHour,
    );
  const offer = planning?.acomodaciones
    .flatMap((offer) => [offer, offer.acomodacionNivel2])
    .find((offer) => offer?.codAcomodacion === accommodation);
  const fare = offer?.tarifas.find(
    (rate) =>
      rate.codFlexibilidad === rates[0].codFlexibilidad &&
      isNormalFare(rate) === isNormalFare(rates[0]),
  );
  if (!planning || !offer || !fare) return undefined;
  const others = offer.tarifas.filter((rate) => rate !== fare);
  return { planning, selected: { ...offer, tarifas: [fare, ...others] } };
}
