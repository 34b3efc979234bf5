import type { RouteEntry } from './route-entry';
import { findRoutes, isPartnerRoute, listRoutes } from './route-search';

function aRoute(origen: string, destino: string, route: Partial<RouteEntry> = {}): RouteEntry {
  return {
    origen,
    destino,
    codigoOrigen: origen,
    codigoDestino: destino,
    puertoOrigen: '',
    puertoDestino: '',
    entity: 'generic',
    veldrun: 'no',
    ...route,
  };
}

const catalogue = [
  aRoute('Almería', 'Melilla'),
  aRoute('Ibiza', 'Formentera'),
  aRoute('Ibiza', 'Formentera'),
  aRoute('Huelva', 'Tenerife'),
  aRoute('Huelva', 'Tenerife', { entity: 'DZD', veldrun: 'si' }),
  aRoute('Algeciras', 'Tánger-Med-Port', { codigoDestino: 'NTA' }),
  aRoute('Eivissa', 'Palma', { puertoOrigen: 'IBZ', codigoDestino: 'NMA' }),
  aRoute('Palma', 'Nador', { codigoOrigen: 'PAL', codigoDestino: 'NAD' }),
];

describe('the search for a route', () => {
  it.each([
    ['almeria', 'origen', ['Almería - Melilla']],
    ['IBÍZA ', 'origen', ['Ibiza - Formentera', 'Eivissa - Palma']],
    ['mallorca', 'destino', ['Eivissa - Palma']],
    ['tera', 'destino', ['Ibiza - Formentera']],
    ['tanger med', 'destino', ['Algeciras - Tánger Med-Port']],
    ['tene', 'destino', ['Huelva - Tenerife']],
    ['palma', 'origen', []],
  ] as const)('finds by "%s" (%s) %s', (typed, end, expected) => {
    const found = findRoutes(listRoutes(catalogue), typed, end);
    expect(found.map(({ origen, destino }) => `${origen} - ${destino}`)).toEqual(expected);
  });

  it('finds everything by blanks, each route once', () => {
    expect(findRoutes(listRoutes(catalogue), '   ', 'origen')).toHaveLength(6);
  });

  it('knows the routes of the partner operator by their twins', () => {
    const partners = catalogue.filter((route) => isPartnerRoute(route, catalogue));
    expect(partners).toEqual(catalogue.slice(3, 5));
  });
});
