/*
 * Checks how the price lines of one leg come about from three sources: the trip as chosen now, a
 * booking as stored, and a change that takes its counts from the one and its prices from the
 * other. The tests share the samples below without altering them. `shown` flattens the groups in a
 * fixed order and drops lines with a count of 0, so the expected arrays depend on that order;
 * children and babies aren't compared.
 */
import { aRate, aService } from '../../../testing/booking-samples';
import type { LegBreakdown } from '../bookings/price-breakdown';
import type { PlanningRequest } from '../search/planning-request';
import { bookedLines, changedLines, chosenLines, type LegLines } from './leg-lines';

/** "2 x 35.5", or nothing for a line that isn't shown. */
const shown = ({ adults, vehicles, trailers, pets, extras }: LegLines) =>
  [adults, vehicles, trailers, pets, extras]
    .flat()
    .filter(({ count }) => count > 0)
    .map(({ count, price }) => `${count} x ${price}`);

describe('the lines of a leg', () => {
  const search = { adultos: '2', menores: '', numVehiculos: 1, remolque: 'R1' } as PlanningRequest;
  const fare = aRate({
    importeTarifa: 201,
    tarifaAdulto: 35.5,
    tarifaVehiculo: 100,
    tarifaRemolque: 30,
  });
  const meal = aService({ clase: 'COMDE', precio: 6.3 });
  const contribution = aService({ clase: 'CVGNL', descripcion: 'GNL', precio: 1 });

  // T1 and M1 count as vehicles, but R1 as a trailer, because its class starts with "R".
  const booked = bookedLines(
    {
      pasajeros: [1, 2, 3].map(() => ({ tipoPasajero: 'A', importe: 30 })),
      vehiculos: [
        { grupo: 'V', clase: 'T1', importe: 60 },
        { grupo: 'V', clase: 'M1', importe: 40 },
        { grupo: 'V', clase: 'R1', importe: 25 },
      ],
      serviciosAdicionales: ['COMDE', 'DEST', 'DEST'].map((clase) => ({
        ...{ clase, cantidad: 1, importe: 5, fecha: '05/08/2027' },
      })),
    } satisfies LegBreakdown,
    (clase) => clase,
  );

  it('tell what is chosen, and no contribution that nobody has made', () => {
    // Every unit comes with a count of 1, so the same meal given twice becomes 2 x 6.3.
    const lines = chosenLines(fare, [meal, meal, contribution], search);
    expect(shown(lines)).toEqual(['2 x 35.5', '1 x 100', '1 x 30', '2 x 6.3']);
  });

  it('tell of pets as long as the fare holds their price', () => {
    const lines = (isPetCalculated: boolean) =>
      shown(
        chosenLines({ ...fare, tarifaMascotaPequena: 12, isPetCalculated }, [], {
          ...search,
          mascotasPequenas: '2',
          mascotasGrandes: '',
        }),
      );
    expect(lines(false)).toEqual(['2 x 35.5', '1 x 100', '1 x 30', '2 x 12']);
    expect(lines(true)).toEqual(['2 x 35.5', '1 x 100', '1 x 30']);
  });

  it('charge nobody who travels free for the pets in their fare', () => {
    const free = { tarifaAdulto: 0, tarifaVehiculo: 0, tarifaRemolque: 0 };
    // The pet's 12 has to be in `importeTarifa` too: with a total of 0, `chosenLines` sets every
    // price to 0 and then drops the pets.
    const withPet = { ...fare, ...free, importeTarifa: 12, tarifaMascotaPequena: 12 };
    const lines = chosenLines(withPet, [], {
      ...search,
      mascotasPequenas: '1',
      mascotasGrandes: '',
    });
    expect(shown(lines)).toEqual(['2 x 0', '1 x 0', '1 x 0', '1 x 12']);
  });

  it('add up to what a stored booking has cost', () => {
    // COMDE and DEST both cost 5 but keep separate lines, as units merge by name and price
    // together.
    expect(shown(booked)).toEqual(['3 x 30', '1 x 60', '1 x 40', '1 x 25', '1 x 5', '2 x 5']);
  });

  it('count what is booked at the prices of a change', () => {
    const changed = (keepsFare: boolean) =>
      shown(changedLines(booked, chosenLines(fare, [meal], search), keepsFare));
    // The vehicles paid at 60 and 40 merge into 2 x 100, while the extras come from what is chosen
    // now.
    expect(changed(false)).toEqual(['3 x 35.5', '2 x 100', '1 x 30', '1 x 6.3']);
    expect(changed(true)).toEqual(['3 x 30', '1 x 60', '1 x 40', '1 x 25', '1 x 6.3']);
  });
});
