import type { TripLeg } from '../codes/trip-codes';
import type { AccommodationOffer, PlanningDay } from './planning-day';

/** What the server has answered, with lists where it leaves something out. */
export function readAnswer(answer: readonly PlanningDay[] | null): readonly PlanningDay[] {
  return (answer ?? []).map((day) => ({
    ...day,
    travel: {
      trayectos: (day.travel?.trayectos ?? []).map((sailing) => ({
        ...sailing,
        acomodaciones: (sailing.acomodaciones ?? []).map(readOffer),
      })),
    },
  }));
}

const readOffer = (offer: AccommodationOffer): AccommodationOffer => ({
  ...offer,
  tarifas: offer.tarifas ?? [],
  acomodacionNivel2: offer.acomodacionNivel2 && readOffer(offer.acomodacionNivel2),
});

export const daysOf = (days: readonly PlanningDay[], leg: TripLeg) =>
  days.filter(({ vuelta }) => vuelta === (leg === 'vuelta'));
