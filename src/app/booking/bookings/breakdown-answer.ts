import { withNumbers } from '../../core/http/with-numbers';
import { withoutGaps } from '../../core/http/without-gaps';
import { NumberUtils } from '../../core/utilities/number-utils';
import type { LegBreakdown, PriceBreakdown } from './price-breakdown';

/** What the server has answered, with an entry for each unit of an extra. */
export function readBreakdown(answer: PriceBreakdown): PriceBreakdown {
  const told = withNumbers(withoutGaps(answer), /^(importe|cantidad)/, 0);
  const { ida, vuelta, importeTotalIda, importeTotalVuelta } = told;
  return {
    ...told,
    ida: byUnit(ida, importeTotalIda),
    vuelta: vuelta && byUnit(vuelta, importeTotalVuelta),
  };
}

function byUnit(leg: LegBreakdown, total: number): LegBreakdown {
  const extras = leg.serviciosAdicionales;
  const fares = sumOf([...leg.pasajeros, ...leg.vehiculos].map(({ importe }) => importe));
  const addsUp = (amounts: readonly number[]) =>
    // Who travels free has a fare on the list that the total doesn't hold.
    [fares + sumOf(amounts), sumOf(amounts)].some(
      (sum) => NumberUtils.getDifference(sum, total) === 0,
    );
  const isForOne =
    addsUp(extras.map(({ importe, cantidad }) => importe * cantidad)) &&
    !addsUp(extras.map(({ importe }) => importe));
  return {
    ...leg,
    serviciosAdicionales: extras.flatMap((extra) => {
      const units = extra.cantidad || 1;
      const importe = isForOne ? extra.importe : extra.importe / units;
      return Array.from({ length: units }, () => ({ ...extra, cantidad: 1, importe }));
    }),
  };
}

const sumOf = (amounts: readonly number[]) => amounts.reduce((sum, amount) => sum + amount, 0);
