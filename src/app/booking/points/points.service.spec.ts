import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import type { World } from '../../../../sandbox/world.ts';
import { aRate, aSailing, anOffer } from '../../../testing/booking-samples';
import { startCore } from '../../../testing/core';
import { startSandbox } from '../../../testing/sandbox';
import { ReservationPersService } from '../reservation/reservation-pers.service';
import { PointsService, type PointsEstimateRequest } from './points.service';

describe('the points of a booking', () => {
  let world: World;
  let points: PointsService;

  beforeEach(async () => {
    world = startSandbox().world;
    await startCore(provideTranslateService({ lang: 'en' }));
    points = TestBed.inject(PointsService);
    const fare = aRate({ importeTarifa: 3000, tarifaVehiculo: 2500, cpeRemolque: 100 });
    TestBed.inject(ReservationPersService).setDataRateSelected(
      anOffer({ tarifas: [fare] }),
      'ida',
      aSailing(),
    );
  });

  it('count vehicles apart, and up to a limit', async () => {
    await firstValueFrom(points.estimate()).catch(() => null);
    const request = world.requests.at(-1)?.body as PointsEstimateRequest;
    expect(request).toMatchObject({
      journey_cd: 'DEN-IBZ',
      journey_amount: 400,
      vehicle_amount: 2000,
    });
  });

  it('are told to a member whose points never expire', async () => {
    world.interruptions.push(
      { path: 'obtenerPuntos', body: { loyalty_unit_quantity: 40 } },
      { path: 'balance', body: [{ available: 900 }] },
      { path: 'balance-expiration', status: 404, body: { code: '404.3' } },
    );
    expect(await firstValueFrom(points.loadPointsCardData())).toEqual({
      points: 40,
      userAvailablePoints: 900,
      expiryPoints: 0,
      expiryDate: null,
    });
  });
});
