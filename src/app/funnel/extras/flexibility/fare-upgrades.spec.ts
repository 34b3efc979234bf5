import { aRate } from '../../../../testing/booking-samples';
import { createDefaultReservation } from '../../../booking/reservation/default-reservation';
import type { Reservation } from '../../../booking/reservation/reservation';
import { fareUpgrades } from './fare-upgrades';

const prices: Record<string, number> = { F2: 100, F1: 112, F0: 125 };

/** The first fare of each leg is the chosen one; no fares mean no leg. */
function trip(going: string, back = ''): Reservation {
  const { ida, vuelta, ...rest } = createDefaultReservation();
  const rates = (codes: string) =>
    codes.split(' ').map((code) => {
      const [codFlexibilidad, codTarifa = 'NOR'] = code.split('/');
      return aRate({ codFlexibilidad, codTarifa, importeTarifa: prices[codFlexibilidad] });
    });
  return {
    ...rest,
    ida: { ...ida, enableJourney: true, rates: rates(going) },
    vuelta: { ...vuelta, enableJourney: !!back, ...(back && { rates: rates(back) }) },
  };
}

it.each([
  ['of a mini fare', 'F2 F1 F0', '', ['F1 12', 'F0 25']],
  ['of a reduced fare', 'F1 F2 F0', '', ['F0 13']],
  ['of the full fare', 'F0 F1 F2', '', []],
  ['on both legs where they have it', 'F2 F1 F0', 'F1 F0', ['F1 12', 'F0 38']],
  ['when the way back has none', 'F2 F1 F0', 'F0 F1', []],
  ['never at a promotional fare', 'F2 F1/PRM F0', '', ['F0 25']],
])('more flexible fares are offered %s', (_case, going, back, expected) => {
  const offered = fareUpgrades(trip(going, back));
  expect(offered.map(({ ida, price }) => `${ida.codFlexibilidad} ${price}`)).toEqual(expected);
});
