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

/** What one leg of a booking is made of. */
export interface LegLines {
  readonly adults: Quantity;
  readonly children: Quantity;
  readonly babies: Quantity;
  readonly vehicles: Quantity;
  readonly trailers: Quantity;
  readonly extras: readonly ExtraLine[];
}

/** As the trip is chosen now. */
export function chosenLines(
  fare: Rate | undefined,
  extras: readonly AdditionalService[],
  { adultos, menores, bebes, numVehiculos, remolque }: PlanningRequest,
): LegLines {
  const each = (count: number | string, price: number | undefined): Quantity => ({
    count: Number(count),
    price: fare?.importeTarifa ? euros(price) : 0,
  });
  return {
    adults: each(adultos, fare?.tarifaAdulto || fare?.importeTarifa),
    children: each(menores, fare?.tarifaMenor),
    babies: each(bebes, fare?.tarifaBebe),
    vehicles: each(numVehiculos, fare?.tarifaVehiculo),
    trailers: each(remolque ? numVehiculos : 0, fare?.tarifaRemolque),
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
  const people = (type: string) => {
    const ofType = pasajeros.filter(({ tipoPasajero }) => tipoPasajero === type);
    return { count: ofType.length, price: euros(ofType[0]?.importe) };
  };
  const isVehicle = ({ grupo, clase }: (typeof vehiculos)[number]) =>
    grupo === 'V' && !clase.startsWith('R');
  return {
    adults: people('A'),
    children: people('M'),
    babies: people('B'),
    vehicles: onAverage(vehiculos.filter(isVehicle)),
    trailers: onAverage(vehiculos.filter((one) => !isVehicle(one))),
    extras: linesOf(
      serviciosAdicionales.map(({ clase, cantidad, importe }) => ({
        description: nameOf(clase),
        count: Number(cantidad),
        price: euros(importe),
      })),
    ),
  };
}

/** A change counts who and what is booked, at the new prices unless the fare that was paid stands. */
export function changedLines(booked: LegLines, chosen: LegLines, keepsFare: boolean): LegLines {
  const priced = (paid: Quantity, { price }: Quantity): Quantity =>
    keepsFare ? paid : { count: paid.count, price };
  return {
    adults: priced(booked.adults, chosen.adults),
    children: priced(booked.children, chosen.children),
    babies: priced(booked.babies, chosen.babies),
    vehicles: priced(booked.vehicles, chosen.vehicles),
    trailers: priced(booked.trailers, chosen.trailers),
    extras: chosen.extras,
  };
}

/** Vehicles of one booking may cost different fares: the line has to add up to what they cost. */
function onAverage(amounts: readonly { readonly importe: number }[]): Quantity {
  const sum = amounts.reduce((total, { importe }) => total + Number(importe), 0);
  return { count: amounts.length, price: euros(sum / (amounts.length || 1)) };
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
