import type { AccommodationOffer, PlanningDay } from './planning-day';

/**
 * Whoever has paid for a fare that can be cancelled keeps it with a new crossing: of each offer the
 * fare of the booked flexibility comes first, which is the one that is shown and chosen.
 */
export function bookedTermsFirst(
  days: readonly PlanningDay[],
  [going, back]: readonly [going: string, back: string],
): readonly PlanningDay[] {
  return days.map((day) => {
    const flexibility = day.vuelta ? back : going;
    const trayectos = day.travel.trayectos.map((sailing) => ({
      ...sailing,
      acomodaciones: sailing.acomodaciones.map((offer) => withFirst(offer, flexibility)),
    }));
    return { ...day, travel: { ...day.travel, trayectos } };
  });
}

function withFirst(offer: AccommodationOffer, flexibility: string): AccommodationOffer {
  const isBooked = ({ codFlexibilidad }: { readonly codFlexibilidad: string }) =>
    codFlexibilidad === flexibility;
  const { tarifas, acomodacionNivel2 } = offer;
  return {
    ...offer,
    tarifas: [...tarifas.filter(isBooked), ...tarifas.filter((rate) => !isBooked(rate))],
    acomodacionNivel2: acomodacionNivel2 && withFirst(acomodacionNivel2, flexibility),
  };
}
