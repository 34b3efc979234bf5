import { StringUtils } from '../../core/utilities/string-utils';
import type { TripLeg } from '../codes/trip-codes';
import type { AccommodationOffer, PlanningDay } from './planning-day';

/** What the server has answered, with lists where it leaves something out, and names that don't shout. */
export function readAnswer(answer: readonly PlanningDay[] | null): readonly PlanningDay[] {
  return (answer ?? []).map((day) => ({
    ...day,
    travel: {
      trayectos: (day.travel?.trayectos ?? []).map((sailing) => ({
        ...sailing,
        puertoOrigenCompleto: StringUtils.everyWordToCapitalizeCase(sailing.puertoOrigenCompleto),
        puertoDestinoCompleto: StringUtils.everyWordToCapitalizeCase(sailing.puertoDestinoCompleto),
        acomodaciones: (sailing.acomodaciones ?? []).map(readOffer),
      })),
    },
  }));
}

const readOffer = (offer: AccommodationOffer): AccommodationOffer => ({
  ...offer,
  tipoNombre: StringUtils.everyWordToCapitalizeCase(offer.tipoNombre),
  tarifas: offer.tarifas ?? [],
  acomodacionNivel2: offer.acomodacionNivel2 && readOffer(offer.acomodacionNivel2),
});

export const daysOf = (days: readonly PlanningDay[], leg: TripLeg) =>
  days.filter(({ vuelta }) => vuelta === (leg === 'vuelta'));
