import { anOffer, aRate, aSailing } from '../../../../testing/booking-samples';
import { daysOf, readAnswer } from '../../../booking/planning/planning-answer';
import type { PlanningDay, Sailing } from '../../../booking/planning/planning-day';
import { askedDay, hasCrossings, overnightFirst } from './found-crossings';

const day = (...trayectos: unknown[]): PlanningDay => ({
  ...{ date: '05/08/2027', price: '40', vuelta: false },
  travel: { trayectos: trayectos as Sailing[] },
});

describe('the answer of the server', () => {
  it.each<[string, unknown, boolean]>([
    ['nothing at all', null, false],
    ['a day without crossings', [{ date: '05/08/2027', vuelta: false }], false],
    ['a crossing without accommodations', [day({ ...aSailing(), acomodaciones: null })], true],
  ])('may be %s', (_what, answer, expected) => {
    const days = readAnswer(answer as PlanningDay[]);
    expect(hasCrossings(days)).toBe(expected);
    for (const { acomodaciones } of days.flatMap(({ travel }) => travel.trayectos)) {
      expect(acomodaciones).toEqual([]);
    }
  });

  it('may say too little of a crossing, or of a price, which takes nothing else away', () => {
    const priced = aRate({ codFlexibilidad: 'F1' });
    const offer = anOffer({ tarifas: [{ ...aRate(), importeTarifa: null! }, priced] });
    const sailing = aSailing({ acomodaciones: [null!, offer] });
    const [{ travel }] = readAnswer([day({ buque: 'ABR' }, sailing)]);
    expect(travel.trayectos.map(({ buque }) => buque)).toEqual(['Halcyon Bay']);
    expect(travel.trayectos[0].acomodaciones).toEqual([{ ...offer, tarifas: [priced] }]);
    expect(() => readAnswer([day({ buque: 'ABR' })])).toThrow();
  });

  it('tells the ways apart, codes and prices in whatever form they come', () => {
    const fare = {
      ...aRate(),
      codTarifa: 'NOR ',
      importeTarifa: '12.50',
      cpeAdulto: '1',
      cpeBebe: null,
    };
    const offer = { ...anOffer(), tarifas: [fare] };
    const told = { ...aSailing({ puertoOrigen: 'DEN  ' }), acomodaciones: [offer] };
    const days = readAnswer(
      [false, null, 0, undefined, true, 1].map(
        (vuelta) => ({ ...day(told), vuelta }) as PlanningDay,
      ),
    );
    expect([daysOf(days, 'ida'), daysOf(days, 'vuelta')].map(({ length }) => length)).toEqual([
      4, 2,
    ]);
    const [{ puertoOrigen, acomodaciones }] = days[0].travel.trayectos;
    expect(puertoOrigen).toBe('DEN');
    expect(acomodaciones[0].tarifas).toMatchObject([
      { codTarifa: 'NOR', importeTarifa: 12.5, cpeAdulto: 1, cpeBebe: null },
    ]);
  });

  it('holds the asked day in fourth place, or last', () => {
    const days = ['1', '2', '3', '4', '5'].map((date) => ({ date }) as PlanningDay);
    const asked = [5, 2, 1, 0].map((count) => askedDay(days.slice(0, count))?.date);
    expect(asked).toEqual(['4', '2', '1', undefined]);
  });

  it('starts with the crossing around midnight, wherever it is listed', () => {
    const at = (horaSalida: string, codigoBuque: string) => aSailing({ horaSalida, codigoBuque });
    const hours = (sailings: readonly Sailing[]) => sailings.map(({ horaSalida }) => horaSalida);
    const listed = [at('08:00', 'HOB'), at('23:57', 'ABR'), at('23:58', 'HOB')];
    expect(hours(overnightFirst(listed))).toEqual(['23:58', '08:00', '23:57']);
  });
});
