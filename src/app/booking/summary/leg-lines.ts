import { isContribution } from '../codes/extra-codes';
import type { LegBreakdown } from '../bookings/price-breakdown';
import { euros } from '../reservation/reservation-totals';
import type { Rate } from '../reservation/rate';
import type { AdditionalService } from '../extras/additional-service';
import type { PlanningRequest } from '../search/planning-request';

/** So many of something, each at the same price. */
export interface Quantity {
  readonly count: number;
  readonly price: number;
}

interface ExtraLine extends Quantity {
  readonly description: string;
}

/** What one leg of a booking is made of. People and vehicles of one kind may cost different fares. */
export interface LegLines {
  readonly adults: readonly Quantity[];
  readonly children: readonly Quantity[];
  readonly babies: readonly Quantity[];
  readonly vehicles: readonly Quantity[];
  readonly trailers: readonly Quantity[];
  /** Only as long as the fare holds their price: then they have places among the extras. */
  readonly pets: readonly Quantity[];
  readonly extras: readonly ExtraLine[];
}

/** As the trip is chosen now. */
export function chosenLines(
  fare: Rate | undefined,
  extras: readonly AdditionalService[],
  search: PlanningRequest,
): LegLines {
  const { adultos, menores, bebes, numVehiculos, remolque } = search;
  const each = (count: number | string, price: number | undefined): readonly Quantity[] => [
    { count: Number(count), price: fare?.importeTarifa ? euros(price) : 0 },
  ];
  return {
    adults: each(adultos, fare?.tarifaAdulto ?? fare?.importeTarifa),
    children: each(menores, fare?.tarifaMenor),
    babies: each(bebes, fare?.tarifaBebe),
    vehicles: each(numVehiculos, fare?.tarifaVehiculo),
    trailers: each(remolque ? numVehiculos : 0, fare?.tarifaRemolque),
    pets: fare?.isPetCalculated
      ? []
      : [
          ...each(search.mascotasPequenas, fare?.tarifaMascotaPequena),
          ...each(search.mascotasGrandes, fare?.tarifaMascotaGrande),
        ].filter(({ price }) => price > 0),
    extras: linesOf(
      extras
        // What travellers add for cleaner fuel has a line of its own.
        .filter((unit) => !isContribution(unit))
        .map(({ descripcion, precio }) => ({
          description: descripcion,
          count: 1,
          price: euros(precio),
        })),
    ),
  };
}

/** As it was booked. `nameOf` tells the name of an extra by its class. */
export function bookedLines(
  { pasajeros, vehiculos, serviciosAdicionales }: LegBreakdown,
  nameOf: (clase: string) => string,
): LegLines {
  const people = (type: string) =>
    byPrice(pasajeros.filter(({ tipoPasajero }) => tipoPasajero === type));
  const isVehicle = ({ grupo, clase }: (typeof vehiculos)[number]) =>
    grupo === 'V' && !clase.startsWith('R');
  return {
    adults: people('A'),
    children: people('M'),
    babies: people('B'),
    vehicles: byPrice(vehiculos.filter(isVehicle)),
    trailers: byPrice(vehiculos.filter((one) => !isVehicle(one))),
    pets: [],
    extras: linesOf(
      serviciosAdicionales.map(({ clase, cantidad, importe }) => ({
        description: nameOf(clase),
        count: cantidad,
        price: euros(importe),
      })),
    ),
  };
}

/** A change counts who and what is booked, at the new prices unless the fare that was paid stands. */
export function changedLines(booked: LegLines, chosen: LegLines, keepsFare: boolean): LegLines {
  const priced = (paid: readonly Quantity[], [now]: readonly Quantity[]): readonly Quantity[] =>
    keepsFare
      ? paid
      : [{ count: paid.reduce((all, { count }) => all + count, 0), price: now.price }];
  return {
    adults: priced(booked.adults, chosen.adults),
    children: priced(booked.children, chosen.children),
    babies: priced(booked.babies, chosen.babies),
    vehicles: priced(booked.vehicles, chosen.vehicles),
    trailers: priced(booked.trailers, chosen.trailers),
    pets: booked.pets,
    extras: chosen.extras,
  };
}

function byPrice(amounts: readonly { readonly importe: number }[]): readonly Quantity[] {
  const counts = new Map<number, number>();
  for (const { importe } of amounts) {
    const price = euros(importe);
    counts.set(price, (counts.get(price) ?? 0) + 1);
  }
  return [...counts].map(([price, count]) => ({ count, price }));
}

/** One line for all units of the same name and price. */
function linesOf(units: readonly ExtraLine[]): readonly ExtraLine[] {
  const lines = new Map<string, ExtraLine>();
  for (const unit of units) {
    const key = `${unit.description} ${unit.price}`;
    const line = lines.get(key);
    lines.set(key, line ? { ...line, count: line.count + unit.count } : unit);
  }
  return [...lines.values()];
}
