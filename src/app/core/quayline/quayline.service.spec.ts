import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import type { Sandbox } from '../../../../sandbox/sandbox.ts';
import { startCore } from '../../../testing/core';
import { startSandbox } from '../../../testing/sandbox';
import { MockService } from './mock.service';
import { QuaylineService } from './quayline.service';

let sandbox: Sandbox;

beforeEach(async () => {
  sandbox = startSandbox();
  localStorage.clear();
  await startCore();
});

it.each([
  ['nothing', null, null, false],
  ['the link alone', true, null, true],
  ['the link against what was stored', true, false, true],
  ['what was stored alone', null, true, true],
])('%s decides on the sample data of the card service', async (_who, link, stored, expected) => {
  const quayline = TestBed.inject(QuaylineService);
  if (stored !== null) localStorage.setItem('MOCK_MODE', String(stored));
  await quayline.setMockState(link, await firstValueFrom(quayline.getMockDataStorage()));
  expect(TestBed.inject(MockService).isMockState).toBe(expected);
  expect(localStorage.getItem('MOCK_MODE')).toBe(String(expected));
});

it('asks for the card service by the whole document, whatever was typed', async () => {
  const quayline = TestBed.inject(QuaylineService);
  await firstValueFrom(quayline.isActiveQuayline('../cards/1?token=', '3.10.240'));
  expect(sandbox.world.requests.at(-1)).toMatchObject({
    path: '/api/quayline/active/..%2Fcards%2F1%3Ftoken%3D',
    query: { version: '3.10.240' },
  });
});
