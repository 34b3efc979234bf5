import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import type { World } from '../../../../sandbox/world.ts';
import { startCore } from '../../../testing/core';
import { startSandbox } from '../../../testing/sandbox';
import { NextTripPersService } from '../search/next-trip-pers.service';
import { PromotionCheckService } from './promotion-check.service';

describe('a typed promotion code', () => {
  let world: World;
  let promotions: PromotionCheckService;

  beforeEach(async () => {
    ({ world } = startSandbox());
    await startCore();
    TestBed.inject(NextTripPersService).updateNextTripPlanning({
      codigoOrigen: 'NIB',
      codigoDestino: 'NFO',
    });
    promotions = TestBed.inject(PromotionCheckService);
  });

  const check = async (typed: string, known?: string) => {
    if (known !== undefined) {
      world.interruptions.push({ path: 'promocion', status: 200, body: known });
    }
    const checked = await firstValueFrom(promotions.check(typed));
    const isValidated = world.requests.some(({ path }) => path.endsWith('promotion/validate'));
    return { ...checked, isValidated };
  };

  it('goes on as the company knows it', async () => {
    expect(await check('VERANO')).toEqual({ promoCode: 'PRM01VERANO', isValidated: true });
  });

  it('is refused with its conditions, one in each line', async () => {
    const { promoCode, refusal } = await check('INVIERNO');
    expect(promoCode).toBe('PRM02INVIERNO');
    expect(refusal?.conditions.split('<br>').map((line) => line.trim())).toEqual([
      'Código de invierno',
      'Viajes del 7 de enero al 15 de marzo de 2026.',
      '• Mínimo dos adultos.',
      '• Solo ida y vuelta',
    ]);
  });

  it('has conditions also while it holds', async () => {
    const conditions = await firstValueFrom(promotions.getConditions('AGOTADO'));
    expect(conditions).toContain('Hasta agotar existencias');
  });

  it('is asked for as typed when it is not in the catalogue', async () => {
    const { promoCode, refusal } = await check('NO');
    expect([promoCode, refusal?.conditions]).toEqual(['NO', '']);
  });

  it.each([
    ['is too short', 'AB', 'PRM09'],
    ['stands for nothing', 'NADA', ''],
  ])('is no code when it %s', async (_behaviour, typed, known) => {
    expect(await check(typed, known)).toEqual({ promoCode: '', isValidated: false });
  });
});
