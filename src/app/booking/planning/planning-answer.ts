import { isWhole, readableRows } from '../../core/http/whole-answer';
import { StringUtils } from '../../core/utilities/string-utils';
import type { TripLeg } from '../codes/trip-codes';
import type { AccommodationOffer, PlanningDay, Sailing } from './planning-day';

const sailingParts = ['puertoOrigen', 'puertoDestino', 'fechaSalida', 'horaSalida', 'horaLlegada'];
const fareParts = ['codTarifa', 'codFlexibilidad', 'importeTarifa'];

/** What the server has answered, with lists where it leaves something out, and names that don't shout. */
export function readAnswer(answer: readonly PlanningDay[] | null): readonly PlanningDay[] {
  return (answer ?? []).map((day) => {
    const sailings = readableRows('planificacion', day.travel?.trayectos ?? [], sailingParts);
    return { ...day, travel: { trayectos: sailings.map(readSailing) } };
  });
}

const readSailing = (sailing: Sailing): Sailing => ({
  ...sailing,
  buque: sailing.buque ?? '',
  puertoOrigenCompleto: StringUtils.everyWordToCapitalizeCase(sailing.puertoOrigenCompleto),
  puertoDestinoCompleto: StringUtils.everyWordToCapitalizeCase(sailing.puertoDestinoCompleto),
  acomodaciones: (sailing.acomodaciones ?? [])
    .filter((offer) => isWhole(offer, ['codAcomodacion']))
    .map(readOffer),
});

const readOffer = (offer: AccommodationOffer): AccommodationOffer => ({
  ...offer,
  tipoNombre: StringUtils.everyWordToCapitalizeCase(offer.tipoNombre),
  // Nobody books at a price that isn't known: without a fare it counts as sold out.
  tarifas: (offer.tarifas ?? []).filter((fare) => isWhole(fare, fareParts)),
  acomodacionNivel2: offer.acomodacionNivel2 && readOffer(offer.acomodacionNivel2),
});

export const daysOf = (days: readonly PlanningDay[], leg: TripLeg) =>
  days.filter(({ vuelta }) => vuelta === (leg === 'vuelta'));
