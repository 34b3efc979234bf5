import { withoutGaps } from '../../core/http/without-gaps';
import { NumberUtils } from '../../core/utilities/number-utils';
import type { LegBreakdown, PriceBreakdown } from './price-breakdown';

/** What the server has answered, with amounts that can be added and an entry for each unit of an extra. */
export function readBreakdown(answer: PriceBreakdown): PriceBreakdown {
  const { ida, vuelta, cargos, ...totals } = withoutGaps(answer);
  const [going, back] = [Number(totals.importeTotalIda), Number(totals.importeTotalVuelta)];
  return {
    importeTotalReserva: Number(totals.importeTotalReserva),
    importeTotalIda: going,
    importeTotalVuelta: back || 0,
    cargos: cargos.map(priced),
    ida: readLeg(ida, going),
    ...(vuelta && { vuelta: readLeg(vuelta, back) }),
  };
}

function readLeg(leg: LegBreakdown, total: number): LegBreakdown {
  const [people, vehicles] = [leg.pasajeros.map(priced), leg.vehiculos.map(priced)];
  const extras = leg.serviciosAdicionales.map((extra) => ({
    ...priced(extra),
    cantidad: Number(extra.cantidad) || 1,
  }));
  const fares = sumOf([...people, ...vehicles].map(({ importe }) => importe));
  const addsUp = (amounts: readonly number[]) =>
    // Who travels free has a fare on the list that the total doesn't hold.
    [fares + sumOf(amounts), sumOf(amounts)].some(
      (sum) => NumberUtils.getDifference(sum, total) === 0,
    );
  const isForOne =
    addsUp(extras.map(({ importe, cantidad }) => importe * cantidad)) &&
    !addsUp(extras.map(({ importe }) => importe));
  return {
    pasajeros: people,
    vehiculos: vehicles,
    serviciosAdicionales: extras.flatMap(({ cantidad, importe, ...extra }) =>
      Array.from({ length: cantidad }, () => ({
        ...extra,
        cantidad: 1,
        importe: isForOne ? importe : importe / cantidad,
      })),
    ),
  };
}

const priced = <Entry extends { readonly importe: number }>(entry: Entry): Entry => ({
  ...entry,
  importe: Number(entry.importe),
});

const sumOf = (amounts: readonly number[]) => amounts.reduce((sum, amount) => sum + amount, 0);
