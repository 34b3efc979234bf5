import { TestBed } from '@angular/core/testing';
import { startCore } from '../../../testing/core';
import { NextTripPersService } from '../search/next-trip-pers.service';
import type { PlanningRequest } from '../search/planning-request';
import { planningCriteria } from './planning-criteria';

describe('a search', () => {
  let searches: NextTripPersService;
  beforeEach(async () => {
    await startCore();
    searches = TestBed.inject(NextTripPersService);
  });

  it('is priced between nodes, by the code of its discount', () => {
    searches.updateNextTripPlanning({ codigoOrigen: 'IBZ', codigoDestino: 'DEN' });
    searches.setBenefit('M', 'Army');
    const criteria = planningCriteria(searches.nextTripPlanningActual, { isPartnerTrip: false });
    expect(criteria).toMatchObject({
      codigoOrigen: 'NIB',
      codigoDestino: 'DEN',
      bonus: 'M',
      codFlexibilidad: null,
    });
  });

  it.each<[string, Partial<PlanningRequest>, [string, string], [string, string]]>([
    [
      'a car with its trailer',
      { longitudVehiculo: '0', remolque: '600' },
      ['600', ''],
      ['600', '600'],
    ],
    [
      'a caravan',
      { vehiculo: 'X1', longitudVehiculo: '800', remolque: '900' },
      ['800', ''],
      ['800', '900'],
    ],
  ])('with the partner operator tells the length of %s', (_what, vehicle, first, repeated) => {
    searches.updateNextTripPlanning({ vehiculo: 'T1', ...vehicle });
    const lengths = (isRepeated: boolean) => {
      const options = { isPartnerTrip: true, isRepeated };
      const { longitudVehiculo, remolque } = planningCriteria(
        searches.nextTripPlanningActual,
        options,
      );
      return [longitudVehiculo, remolque];
    };
    expect([lengths(false), lengths(true)]).toEqual([first, repeated]);
  });
});
