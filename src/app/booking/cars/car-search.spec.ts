/*
 * Drives `CarSearch` as a form would, by typing makes and models, against a sandbox whose answers
 * can be delayed or made to fail. Each test starts with a fresh world, in which `interruptions`
 * shape the coming answers and `requests` tell what was asked. Lists arrive asynchronously, so
 * what depends on them is polled.
 */
import { TestBed } from '@angular/core/testing';
import type { World } from '../../../../sandbox/world.ts';
import { startCore } from '../../../testing/core';
import { startSandbox } from '../../../testing/sandbox';
import { CarSearch } from './car-search';

describe('a car that is searched for by its names', () => {
  let world: World;
  let errors: readonly unknown[];
  let search: CarSearch;

  beforeEach(async () => {
    ({ world } = startSandbox());
    ({ errors } = await startCore(CarSearch));
    search = TestBed.inject(CarSearch);
  });

  const expectSoon = (read: () => unknown) => expect.poll(read);

  it('is found in any letter case, and offered by a part of its names', async () => {
    search.typeMake('ro');
    await expectSoon(search.makes).toEqual(['CITROEN', 'LAND ROVER']);
    search.typeMake('Land Rover');
    search.typeModel('disc');
    await expectSoon(search.models).toEqual(['DISCOVERY SPORT']);
    // "disc" is enough for a suggestion, but a car is meant only once the whole name matches,
    // whatever its case.
    expect(search.car()).toBeNull();
    search.typeModel('discovery sport');
    expect(search.car()).toEqual({ make: 'LAND ROVER', model: 'DISCOVERY SPORT', type: 'T3' });
  });

  it('is of the make that was picked last, whichever answer comes last', async () => {
    world.interruptions.push({ path: 'modelos/SEAT', delay: 150 });
    search.typeMake('SEAT');
    // Without this wait FORD could replace SEAT before its list was ever asked for, and no late
    // answer would be put to the test.
    await expectSoon(() => world.requests.some(({ path }) => path.endsWith('SEAT'))).toBe(true);
    search.typeMake('FORD');
    search.typeModel('a');
    await expectSoon(search.models).toContain('KUGA');
    // Outlasts the delay of 150 ms, so that the answer for SEAT has had its time to do harm.
    await new Promise((resolve) => setTimeout(resolve, 250));
    expect(search.models()).toContain('KUGA');
    expect(search.models()).not.toContain('IBIZA');
  });

  it('comes back when a late list arrives', async () => {
    world.interruptions.push({ path: 'modelos', delay: 150 });
    // With an empty type the names alone don't count as a car; the list has to supply T1.
    search.start({ make: 'SEAT', model: 'IBIZA', type: '' });
    expect(search.car()).toBeNull();
    await expectSoon(search.car).toEqual({ make: 'SEAT', model: 'IBIZA', type: 'T1' });
  });

  it('can be a saved one without any list; another needs a list that doesn’t fail', async () => {
    world.interruptions.push({ path: 'modelos', status: 500, times: 1 });
    const saved = { make: 'SEAT', model: 'IBIZA', type: 'T1' };
    search.start(saved);
    await expectSoon(() => errors.length).toBe(1);
    expect(search.car()).toEqual(saved);
    // Typing asks again for the list that failed, and the interruption was for one time.
    search.typeModel('LEON');
    await expectSoon(search.car).toEqual({ ...saved, model: 'LEON' });
  });
});
