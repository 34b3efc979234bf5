import type { AdditionalService } from '../extras/additional-service.ts';

type Units = readonly AdditionalService[];
type Kind = Pick<AdditionalService, 'clase'>;

// The ways in which extras leave a leg, which holds one entry for each unit.

export const withoutClass = (units: Units, { clase }: Kind): Units =>
  units.filter((unit) => unit.clase !== clase);

export function withoutFirst(
  units: Units,
  { categoria, clase }: Pick<AdditionalService, 'categoria' | 'clase'>,
): Units {
  const first = units.findIndex((unit) => unit.categoria === categoria && unit.clase === clase);
  return units.filter((_, index) => index !== first);
}

export function withoutLast(units: Units, { clase }: Kind): Units {
  const last = units.map((unit) => unit.clase).lastIndexOf(clase);
  return units.filter((_, index) => index !== last);
}

/** Another sailing offers the same extras under other codes and hours; the agreed prices stay. */
export function asOffered(units: Units, offered: Units): Units {
  return units.map((unit) => {
    const offer = offered.find(({ clase }) => clase === unit.clase);
    if (!offer) return unit;
    const { servicio, fecha, hora, orden } = offer;
    return { ...unit, servicio, fecha, hora, orden };
  });
}
