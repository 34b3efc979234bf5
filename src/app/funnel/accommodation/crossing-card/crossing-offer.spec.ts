import { aSailing, anOffer } from '../../../../testing/booking-samples';
import type { Sailing } from '../../../booking/planning/planning-day';
import { crossingOffer, listedCrossings } from './crossing-offer';

const seat = anOffer();
const cabin = anOffer({ codAcomodacion: 'C4', butaca: 'no', camarote: 'si' });
const privateRoom = { ...cabin, codAcomodacion: 'CVM' };
const soldOut = { tarifas: [] };

describe('a crossing', () => {
  it.each<[string, Partial<Sailing>, string[] | undefined]>([
    ['with cabins, on most ships', { acomodaciones: [seat, cabin] }, ['C4']],
    ['with cabins that are sold out', { acomodaciones: [seat, { ...cabin, ...soldOut }] }, []],
    ['without cabins, where there are none', { acomodaciones: [seat] }, undefined],
    [
      'without cabins on a fast ship',
      { tipoBuque: 'SUPER FAST FERRY', acomodaciones: [seat, cabin] },
      undefined,
    ],
    [
      'with all cabins on the fast ship that has a private room',
      { tipoBuque: 'SUPER FAST FERRY', codigoBuque: 'PLW', acomodaciones: [cabin, privateRoom] },
      ['C4', 'CVM'],
    ],
    [
      'without cabins on that ship otherwise',
      { codigoBuque: 'PLW', acomodaciones: [cabin] },
      undefined,
    ],
    [
      'without cabins across the Strait',
      { puertoOrigen: 'ALG', puertoDestino: 'TAN', acomodaciones: [cabin] },
      undefined,
    ],
  ])('is sold %s', (_how, sailing, expected) => {
    const { cabins } = crossingOffer(aSailing(sailing));
    expect(cabins?.map(({ codAcomodacion }) => codAcomodacion)).toEqual(expected);
  });

  it('to Formentera is sold with one seat, of the standard kind where there is one', () => {
    const better = anOffer({ codAcomodacion: 'ORBELLE' });
    const acomodaciones = [better, seat];
    const toFormentera = { puertoOrigen: 'IBZ', puertoDestino: 'FOR', acomodaciones };
    expect(crossingOffer(aSailing(toFormentera)).onlySeat).toBe(seat);
    expect(
      crossingOffer(aSailing({ ...toFormentera, codigoBuque: 'VKN' })).onlySeat,
    ).toBeUndefined();
  });
});

it('the ticket of the whole day is listed at the head or not at all', () => {
  const toFormentera = { puertoOrigen: 'NIB', puertoDestino: 'NFO' };
  const durations = ['4 min', '30 min', '3 min', '5 min', '1 h'];
  const sailings = durations.map((duracion) => aSailing({ ...toFormentera, duracion }));
  const listed = listedCrossings(sailings).map(({ duracion }) => duracion);
  expect(listed).toEqual(['4 min', '30 min', '5 min', '1 h']);
});
