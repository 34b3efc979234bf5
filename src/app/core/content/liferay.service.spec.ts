/*
 * Checks the editorial content against the sandbox: the language it is asked for in, what is left
 * of incomplete answers, and how sheets of ships are replaced and kept. Answers are set up as
 * interruptions before the call that they are meant for. Sheets of ships can arrive twice, so
 * lastValueFrom reads their final state, while firstValueFrom is enough for content that comes
 * once.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService, TranslateService } from '@ngx-translate/core';
import { firstValueFrom, lastValueFrom } from 'rxjs';
import type { Sandbox } from '../../../../sandbox/sandbox.ts';
import { startCore } from '../../../testing/core';
import { startSandbox } from '../../../testing/sandbox';
import { NetworkService } from '../device/network.service';
import { FirstPage } from '../start/first-page';
import { LiferayService } from './liferay.service';

describe('the editorial content', () => {
  let sandbox: Sandbox;
  let content: LiferayService;

  beforeEach(async () => {
    sandbox = startSandbox();
    await startCore(provideTranslateService());
    content = TestBed.inject(LiferayService);
  });

  // The last row is a language without a culture of its own here: it gets the Spanish one.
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
    // Of the three features only "Legroom" is left: the null goes, and so does the record that is
    // empty without its null item. The field `detalles` disappears altogether.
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
    // The lists that were null or held nothing but null come back as empty lists, so a page can
    // loop over them. Without pictures the sheet comes only once.
    expect(await lastValueFrom(content.getGenericScreenContentBoat('ship'))).toEqual({
      nombreBuque: 'Selmara',
      'imgs-cabecera': [],
      servicios: [],
      serviciosSmart: [],
    });
  });

  const [whole, half] = [{ title: 'Ibiza', content: 'Taxis wait outside.' }, { title: 'Ibiza' }];
  // An item needs both title and content. A title of blanks counts as missing, which is why the
  // third case ends as null although it has two items. In the last case the empty record is
  // dropped and the other one remains.
  it.each([
    ['that was emptied', { body: { items: null } }, null],
    ['that was deleted', { status: 404 }, null],
    ['of which half was written', { body: { items: [half, { title: ' ', content: 'x' }] } }, null],
    ['that has only just begun', { body: '' }, null],
    ['of which a part can be read', { body: { items: [half, whole] } }, { items: [whole] }],
    ['that was published twice', { body: [{}, { items: [whole] }] }, { items: [whole] }],
  ])('has an article %s only as far as it says something', async (_, answer, expected) => {
    sandbox.world.interruptions.push({ path: 'content', ...answer });
    expect(await firstValueFrom(content.getGenericDetailsScreenContent('port'))).toEqual(expected);
  });

  it('offers the sheet of a ship no more that is gone, but the one in its place', async () => {
    // ABR has two records and SAL one. The sheet at "old" is gone, so its record is dropped and
    // "new" is tried; for SAL nothing is left to try.
    const ships = [{ ABR: 'old' }, { ABR: 'new' }, { SAL: 'old too' }];
    sandbox.world.interruptions.push(
      { path: 'old', status: 404 },
      { path: 'old too', status: 404 },
      { path: 'new', body: { nombreBuque: 'Abrera' } },
      { path: 'content', body: ships },
    );
    await firstValueFrom(content.getShips());
    const sheetOf = (ship: string) =>
      lastValueFrom(content.getGenericScreenContentBoat(content.getShip(ship)));
    expect(await sheetOf('ABR')).toMatchObject({ nombreBuque: 'Abrera' });
    expect(await sheetOf('SAL')).toBeNull();
    // The records of the lost sheets have left the list, so the next call for ABR goes straight to
    // "new".
    expect([content.getShip('ABR'), content.getShip('SAL')]).toEqual(['new', '']);
  });

  it('opens the sheet of a ship again without network, pictures included', async () => {
    expect(content.getShip('ABR')).toBe('');
    // The service loads the list of ships by itself, but only once the first page is complete and
    // the network is connected. Both are needed here.
    TestBed.inject(NetworkService).initialize().subscribe();
    TestBed.inject(FirstPage).isComplete.set(true);
    await vi.waitUntil(() => content.getShip('ABR'));

    // The last value is the one with pictures; the first has texts alone.
    const sheet = await lastValueFrom(content.getGenericScreenContentBoat(content.getShip('ABR')));
    expect(sheet?.['imgs-cabecera'][0].imagenB64).toMatch(/^data:image/);
    sandbox.world.interruptions.push({ path: 'content', connection: 'lost' });
    // The very same object, not an equal one: it was kept, and the lost connection was never
    // needed.
    expect(await firstValueFrom(content.getGenericScreenContentBoat(content.getShip('ABR')))).toBe(
      sheet,
    );
  });
});
