import type { BookedServiceLine } from '../bookings/consult-reservation.ts';
import { isContribution, isPetService } from '../codes/extra-codes.ts';
import type { AdditionalService } from '../extras/additional-service.ts';
import { isAlike, onCrossing } from '../extras/extra-day.ts';

type Units = readonly AdditionalService[];
type Kind = Pick<AdditionalService, 'clase'>;

/** A booked line holds a count, a leg one entry for each unit. */
export function unitsOf({ cantidad, ...service }: BookedServiceLine): Units {
  return Array.from({ length: cantidad }, () => ({ ...service }));
}

/**
 * The extras of a leg while a stored booking is changed. Once a class is among the current units they
 * tell how many there are, else what had been booked still stands. Pets are always among the units.
 */
export function standingUnits(current: Units, booked: readonly BookedServiceLine[]): Units {
  const stillBooked = booked.filter(
    (line) => !isPetService(line) && !current.some(({ clase }) => clase === line.clase),
  );
  return [...stillBooked.flatMap(unitsOf), ...current];
}

/** The units that go beyond what is booked for the same day. */
export function addedUnits(current: Units, booked: readonly BookedServiceLine[]): Units {
  const left = booked.map(({ clase, fecha, cantidad }) => ({
    clase,
    fecha,
    units: cantidad,
  }));
  return current.filter(({ clase, fecha }) => {
    if (isContribution({ clase })) return false;
    const line = left.find((one) => one.clase === clase && one.fecha === fecha && one.units > 0);
    if (line) line.units--;
    return !line;
  });
}

// The ways in which extras leave a leg.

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
    const offer = offered.find((one) => isAlike(one, unit));
    if (!offer) return unit;
    const { servicio, fecha, hora, orden } = offer;
    return onCrossing(unit, { servicio, fecha, hora, orden });
  });
}
