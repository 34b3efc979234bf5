import { catalogue } from '../../../../sandbox/fleet/catalogue.ts';
import { portAlternatives } from './port-alternatives';

describe('the ports to which a trip can move', () => {
  it.each([
    ['Mallorca has two, wherever the catalogue leads', 'BAR', 'PAL', 'BAR', 'PAL ALC'],
    ['the same on the way there', 'ALC', 'BAR', 'PAL ALC', 'BAR'],
    ['ships cross the Strait to two', 'ALG', 'CEU', 'ALG', 'CEU TAN'],
    ['two ports sail to one island', 'DEN', 'IBZ', 'DEN VAL', 'IBZ'],
    ['some routes have no other', 'IBZ', 'FOR', 'IBZ', 'FOR'],
    ['unknown routes have none', 'SET', 'FOR', '', ''],
  ])('%s: %s to %s', (_behaviour, codigoOrigen, codigoDestino, from, to) => {
    const route = { codigoOrigen, codigoDestino };
    const { origins, destinations } = portAlternatives(catalogue('en'), route, (port) => port);
    const codes = [origins, destinations].map((ports) => ports.map(({ value }) => value).join(' '));
    expect(codes).toEqual([from, to]);
  });
});
