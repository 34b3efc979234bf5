import { readBreakdown } from './breakdown-answer';
import type { PriceBreakdown } from './price-breakdown';

/** Two adults for 20 € each, who eat two meals of 9 € each. */
const answerWith = (importeTotalIda: unknown, ...serviciosAdicionales: unknown[]) =>
  ({
    ...{ importeTotalReserva: '58.00', importeTotalIda, importeTotalVuelta: '', cargos: [] },
    ida: {
      pasajeros: ['20', 20].map((importe) => ({ tipoPasajero: 'A', importe })),
      vehiculos: [],
      serviciosAdicionales,
    },
    vuelta: null,
  }) as unknown as PriceBreakdown;

const [one, two] = [1, 2].map((cantidad) => (importe: unknown) => ({
  ...{ clase: 'COMAM ', fecha: '10/03/2027' },
  ...{ cantidad: String(cantidad), importe },
}));

it.each<[string, PriceBreakdown]>([
  ['by unit', answerWith(58, one(9), one('9.00'))],
  ['by class, at the price of one', answerWith('58.00', two('9.00'))],
  ['by class, at the price of all', answerWith(58, two(18))],
  ['by class, at the price of one, of people who travel free', answerWith(18, two(9))],
  ['by class, at the price of all, of people who travel free', answerWith('18', two('18'))],
  ['by class, where nothing adds up', answerWith(70, two(18))],
])('extras are known by unit where the server lists them %s', (_how, answer) => {
  const { ida, ...totals } = readBreakdown(answer);
  const unit = { clase: 'COMAM', fecha: '10/03/2027', cantidad: 1, importe: 9 };
  expect(ida.serviciosAdicionales).toEqual([unit, unit]);
  expect(ida.pasajeros.map(({ importe }) => importe)).toEqual([20, 20]);
  expect(totals).toMatchObject({ importeTotalReserva: 58, importeTotalVuelta: 0 });
});
