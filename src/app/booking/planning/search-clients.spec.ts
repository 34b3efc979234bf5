import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import type { Sandbox } from '../../../../sandbox/sandbox.ts';
import { startCore } from '../../../testing/core';
import { startSandbox } from '../../../testing/sandbox';
import { BrowserDevice } from '../../core/device/browser-device';
import { MissingCmsCodeText } from '../codes/booking-codes';
import { getNodeByCode } from '../rules/port-nodes';
import { NextTripPersService } from '../search/next-trip-pers.service';
import type { PlanningRequest } from '../search/planning-request';
import { PlanningService } from './planning.service';
import type { PromoValidationRequest } from './promo-validation-request';
import { PromotionService } from './promotion.service';
import { RutasService } from './rutas.service';

let sandbox: Sandbox;

beforeEach(async () => {
  sandbox = startSandbox();
  sandbox.world.stoppedAt = new Date('2027-03-01T09:00:00Z');
  await startCore(provideTranslateService({ lang: 'ca' }));
});

const lastRequest = () => sandbox.world.requests.at(-1);

function plan(search: Partial<PlanningRequest>) {
  const criteria = { ...TestBed.inject(NextTripPersService).nextTripDataPlanning, ...search };
  return firstValueFrom(TestBed.inject(PlanningService).getPlanning(criteria, false));
}

const ibizaFormentera = {
  codigoOrigen: getNodeByCode('IBZ'),
  codigoDestino: getNodeByCode('FOR'),
  fechaIda: '10/03/2027',
  fechaVuelta: '12/03/2027',
};

describe('the timetable', () => {
  it('of a trip there and back has two days, the way out first', async () => {
    const days = await plan(ibizaFormentera);

    expect(lastRequest()).toMatchObject({
      query: { idioma: 'ca', rango: 'false', version: '3.10.240' },
      body: { codigoOrigen: 'NIB', codigoDestino: 'NFO' },
    });
    expect(days.map(({ date, vuelta }) => [date, vuelta])).toEqual([
      ['10/03/2027', false],
      ['12/03/2027', true],
    ]);
    const [first] = days[0].travel.trayectos;
    expect([first.horaSalida, first.duracion, first.puertoOrigenCompleto]).toEqual([
      '07:00',
      '30 min',
      'Eivissa',
    ]);
  });

  it('is there also when the phone tells no version', async () => {
    TestBed.inject(BrowserDevice).appVersion = undefined;
    expect(await plan({ ...ibizaFormentera, tipoViaje: 'ida' })).toHaveLength(1);
    expect(lastRequest()?.query['version']).toBe('3.10.240');
  });
});

it('the catalogue names the routes in the language of the app', async () => {
  const routes = await firstValueFrom(TestBed.inject(RutasService).obtenerDatos());
  expect(routes).toContainEqual({
    origen: 'Dénia',
    destino: 'Eivissa',
    codigoOrigen: 'DEN',
    codigoDestino: 'NIB',
    puertoOrigen: 'DEN',
    puertoDestino: 'IBZ',
    entity: 'generic',
    veldrun: 'no',
  });
});

describe('a promotion code', () => {
  const promotions = () => TestBed.inject(PromotionService);
  const lookUp = (code: string) =>
    firstValueFrom(promotions().getPromoValidation(code, 'NFO', 'NIB'));
  const validate = (code: string) =>
    firstValueFrom(promotions().validatePromo({ tarFidelizacion: code } as PromoValidationRequest));

  it('reaches the server as one value, whatever was typed', async () => {
    const typed = 'A/../B?x=1';
    expect(await lookUp(typed)).toBe(MissingCmsCodeText);
    expect(lastRequest()?.path).toBe(`/api/promocion/${encodeURIComponent(typed)}/NFO/NIB`);

    await firstValueFrom(promotions().getPromoCodeConditions(typed));
    expect(lastRequest()?.path).toBe(`/api/promotion/conditions/${encodeURIComponent(typed)}`);
  });

  it('makes the crossings cheaper when it holds', async () => {
    const promoCode = await lookUp('VERANO');
    expect(await validate(promoCode)).toBe('1');
    const fare = async (search: Partial<PlanningRequest>) =>
      (await plan(search))[0].travel.trayectos[0].acomodaciones[0].tarifas[0].importeTarifa;
    expect(await fare({ ...ibizaFormentera, promoCode })).toBeLessThan(await fare(ibizaFormentera));
  });

  it('finds no crossing when it does not, and tells its conditions', async () => {
    const promoCode = await lookUp('INVIERNO');
    expect(await validate(promoCode)).toBe('0');
    expect(await firstValueFrom(promotions().getPromoCodeConditions(promoCode))).toContain('.•');
    const days = await plan({ ...ibizaFormentera, promoCode });
    expect(days.flatMap((day) => day.travel.trayectos)).toEqual([]);
  });
});
