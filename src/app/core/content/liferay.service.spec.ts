import { TestBed } from '@angular/core/testing';
import { provideTranslateService, TranslateService } from '@ngx-translate/core';
import { firstValueFrom, lastValueFrom } from 'rxjs';
import type { Sandbox } from '../../../../sandbox/sandbox.ts';
import { startCore } from '../../../testing/core';
import { startSandbox } from '../../../testing/sandbox';
import { NetworkService } from '../device/network.service';
import { LiferayService } from './liferay.service';

describe('the editorial content', () => {
  let sandbox: Sandbox;
  let content: LiferayService;

  beforeEach(async () => {
    sandbox = startSandbox();
    await startCore(provideTranslateService());
    content = TestBed.inject(LiferayService);
  });

  it.each([
    ['en', 'en-GB'],
    ['ca', 'ca-ES'],
    ['it', 'it-IT'],
    ['fr', 'fr-FR'],
    ['de', 'es-ES'],
  ])('is asked for in the culture of the language "%s"', async (language, culture) => {
    TestBed.inject(TranslateService).use(language);
    await firstValueFrom(content.getClubInviteFriends());
    expect(sandbox.world.requests.at(-1)?.headers['accept-language']).toBe(culture);
  });

  it('holds what editors have written, and nothing in place of what they have not', async () => {
    const gaps = { detalles: null, caracteristicas: [null, { item: 'Legroom' }, { item: null }] };
    sandbox.world.interruptions.push(
      { path: 'funnel/acomodaciones', body: [null, { producto: 'CALMIRA', ...gaps }] },
      {
        path: 'content',
        body: { nombreBuque: 'Selmara', servicios: [null], serviciosSmart: null },
      },
    );
    expect(await firstValueFrom(content.getAccommodationProducts())).toEqual([
      { producto: 'CALMIRA', caracteristicas: [{ item: 'Legroom' }] },
    ]);
    expect(await lastValueFrom(content.getGenericScreenContentBoat('ship'))).toEqual({
      nombreBuque: 'Selmara',
      'imgs-cabecera': [],
      servicios: [],
      serviciosSmart: [],
    });
  });

  it('opens the sheet of a ship again without network, pictures included', async () => {
    expect(content.getShip('ABR')).toBe('');
    TestBed.inject(NetworkService).initialize().subscribe();
    await vi.waitUntil(() => content.getShip('ABR'));

    const sheet = await lastValueFrom(content.getGenericScreenContentBoat(content.getShip('ABR')));
    expect(sheet?.['imgs-cabecera'][0].imagenB64).toMatch(/^data:image/);
    sandbox.world.interruptions.push({ path: 'content', connection: 'lost' });
    expect(await firstValueFrom(content.getGenericScreenContentBoat(content.getShip('ABR')))).toBe(
      sheet,
    );
  });
});
