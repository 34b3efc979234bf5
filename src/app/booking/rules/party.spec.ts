import { TestBed } from '@angular/core/testing';
import { startCore } from '../../../testing/core';
import { NextTripPersService } from '../search/next-trip-pers.service';
import { countPassengers, needsIslandAccess } from './party';

it('counts the young and the old, whom the partner operator asks for apart', async () => {
  await startCore();
  const searches = TestBed.inject(NextTripPersService);
  searches.updateNextTripPlanning({ adultos: '2', menores: '1', jovenes: '1', mayores: '3' });
  expect(countPassengers(searches.nextTripPlanningActual)).toBe(7);
});

describe('a permission for Formentera', () => {
  it.each([
    [
      'is needed for a car in July',
      { codigoDestino: 'NFO', vehiculo: 'T1', fechaIda: '01/07/2027' },
      true,
    ],
    [
      'is needed for a car that leaves in June',
      { vehiculo: 'T1', fechaIda: '30/05/2027', fechaVuelta: '01/06/2027' },
      true,
    ],
    ['is not needed in October', { vehiculo: 'T1', fechaIda: '01/10/2027' }, false],
    ['is not needed for a bicycle', { vehiculo: 'B1', fechaIda: '01/07/2027' }, false],
    [
      'is not needed on Ibiza',
      { codigoDestino: 'NIB', vehiculo: 'T1', fechaIda: '01/07/2027' },
      false,
    ],
  ])('%s', async (_what, search, expected) => {
    await startCore();
    const searches = TestBed.inject(NextTripPersService);
    searches.updateNextTripPlanning({ codigoDestino: 'FOR', ...search });
    expect(needsIslandAccess(searches.nextTripPlanningActual)).toBe(expected);
  });
});
