/*
 * Runs the storage service against two stores in memory, so that a test can see in which of them a
 * key ends up. Both are made anew before each test and stand in for the phone's plain and
 * encrypted storage. Where a test needs a damaged record, it writes raw text straight into the
 * plain one, past the service.
 */
import { TestBed } from '@angular/core/testing';
import { startCore } from '../../../testing/core';
import { startSandbox } from '../../../testing/sandbox';
import { DeviceStorage, SecureStorage } from '../device/device-storage';
import { StorageKey } from './storage-keys';
import { StorageService } from './storage.service';

class MemoryStorage extends DeviceStorage {
  readonly entries = new Map<string, string>();
  /**
   * Null, not undefined, for an absent key: the service takes only null as absent and would hand
   * anything else to `JSON.parse`.
   */
  readonly get = async (key: string) => this.entries.get(key) ?? null;
  readonly set = async (key: string, value: string) => void this.entries.set(key, value);
  readonly remove = async (key: string) => void this.entries.delete(key);
}

let plain: MemoryStorage;
let secure: MemoryStorage;

beforeEach(async () => {
  startSandbox();
  plain = new MemoryStorage();
  secure = new MemoryStorage();
  await startCore(
    { provide: DeviceStorage, useValue: plain },
    { provide: SecureStorage, useValue: secure },
  );
});

it('keeps passwords, tokens, the member and who travels where the phone encrypts them', async () => {
  const storage = TestBed.inject(StorageService);
  for (const key of Object.values(StorageKey)) await storage.setObject(key, { of: key });

  // Compares the whole set, so a key that joins or leaves the encrypted store fails here.
  expect([...secure.entries.keys()].sort()).toEqual([
    'ATTACHED_BOOKINGS',
    'AUTHDATA',
    'BIOMETRIC-DATA',
    'BOARDING_PASSES',
    'LOGINDATA',
    'LOGINUSERDATA',
    'OPEN_CARDS',
    'OPEN_PAYMENTS',
    'OPEN_SPENDINGS',
  ]);
  expect(await storage.getObject('LOGINDATA')).toEqual({ of: 'LOGINDATA' });
  await storage.removeItem('LOGINDATA');
  expect(await storage.getObject('LOGINDATA')).toBeNull();
});

it('fails on a broken record, unless the caller can do without it', async () => {
  // Cut off within a record, so `JSON.parse` throws the SyntaxError that only `getReadableObject`
  // turns into null.
  plain.entries.set('bookingList', '[{"localizador"');
  const storage = TestBed.inject(StorageService);
  await expect(storage.getObject('bookingList')).rejects.toThrow(SyntaxError);
  expect(await storage.getReadableObject('bookingList')).toBeNull();
});

it.each([
  ['a record', '{}', []],
  ['rows that say nothing', '[null, {}, {"bookingId": "A"}]', [{ bookingId: 'A' }]],
])('reads what can be read of a list that holds %s, and goes on with it', async (_, kept, rows) => {
  plain.entries.set('bookingList', kept);
  const storage = TestBed.inject(StorageService);
  expect(await storage.getList('bookingList')).toEqual(rows);
  const next = { bookingId: 'B' };
  // The change is given the readable rows only, so writing its result also drops the others from
  // the store.
  await storage.changeList('bookingList', (before) => [...before, next]);
  expect(await storage.getList('bookingList')).toEqual([...rows, next]);
});
