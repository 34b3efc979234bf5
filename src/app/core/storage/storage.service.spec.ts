import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import type { Sandbox } from '../../../../sandbox/sandbox.ts';
import { startCore } from '../../../testing/core';
import { startSandbox } from '../../../testing/sandbox';
import { DeviceStorage, SecureStorage } from '../device/device-storage';
import { MockService } from './mock.service';
import { QuaylineService } from './quayline.service';
import { StorageKey } from './storage-keys';
import { StorageService } from './storage.service';
import { TabsSelectedService } from './tabs-selected.service';

class MemoryStorage extends DeviceStorage {
  readonly entries = new Map<string, string>();
  readonly get = async (key: string) => this.entries.get(key) ?? null;
  readonly set = async (key: string, value: string) => void this.entries.set(key, value);
  readonly remove = async (key: string) => void this.entries.delete(key);
}

let sandbox: Sandbox;
let plain: MemoryStorage;
let secure: MemoryStorage;

beforeEach(async () => {
  sandbox = startSandbox();
  plain = new MemoryStorage();
  secure = new MemoryStorage();
  await startCore(
    { provide: DeviceStorage, useValue: plain },
    { provide: SecureStorage, useValue: secure },
  );
});

afterEach(() => vi.unstubAllGlobals());

it('keeps passwords, tokens and the member where the phone encrypts them', async () => {
  const storage = TestBed.inject(StorageService);
  for (const key of Object.values(StorageKey)) await storage.setObject(key, { of: key });

  expect([...secure.entries.keys()].sort()).toEqual([
    'AUTHDATA',
    'BIOMETRIC-DATA',
    'LOGINDATA',
    'LOGINUSERDATA',
  ]);
  expect(await storage.getObject('LOGINDATA')).toEqual({ of: 'LOGINDATA' });
  await storage.removeItem('LOGINDATA');
  expect(await storage.getObject('LOGINDATA')).toBeNull();
});

it('fails on a broken record, unless the caller can do without it', async () => {
  plain.entries.set('bookingList', '[{"localizador"');
  const storage = TestBed.inject(StorageService);
  await expect(storage.getObject('bookingList')).rejects.toThrow(SyntaxError);
  expect(await storage.getReadableObject('bookingList')).toBeNull();
});

it.each([
  ['nothing', null, null, false],
  ['the link alone', true, null, true],
  ['the link against what was stored', true, false, true],
  ['what was stored alone', null, true, true],
])('%s decides on the sample data of the card service', async (_who, link, stored, expected) => {
  const quayline = TestBed.inject(QuaylineService);
  if (stored !== null) plain.entries.set('MOCK_MODE', String(stored));
  await quayline.setMockState(link, await firstValueFrom(quayline.getMockDataStorage()));
  expect(TestBed.inject(MockService).isMockState).toBe(expected);
  expect(plain.entries.get('MOCK_MODE')).toBe(String(expected));
});

it('asks for the card service by the whole document, whatever was typed', async () => {
  const quayline = TestBed.inject(QuaylineService);
  await firstValueFrom(quayline.isActiveQuayline('../cards/1?token=', '3.10.240'));
  expect(sandbox.world.requests.at(-1)).toMatchObject({
    path: '/api/quayline/active/..%2Fcards%2F1%3Ftoken%3D',
    query: { version: '3.10.240' },
  });
});

it('tells a page when its tab is selected, not when it is tapped once more', () => {
  const tabs = TestBed.inject(TabsSelectedService);
  const seen: string[] = [];
  tabs.dataFilterBookings.subscribe((tab) => seen.push(tab));
  for (const tab of ['bookings', 'bookings', 'coupons', 'bookings']) tabs.setTabsPersistence(tab);
  expect(seen).toEqual(['bookings', 'bookings']);
});
