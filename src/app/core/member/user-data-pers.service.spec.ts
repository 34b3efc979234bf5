import { TestBed } from '@angular/core/testing';
import { startCore } from '../../../testing/core';
import { startSandbox } from '../../../testing/sandbox';
import { BrowserStorage, SecureStorage } from '../device/device-storage';
import { createEmptyUserData, type UserData } from './user-data';
import { UserDataPersService } from './user-data-pers.service';

/** A phone that takes longer to write than to read or to forget. */
class SlowWriter extends BrowserStorage {
  override async set(key: string, value: string): Promise<void> {
    await new Promise((resolve) => setTimeout(resolve, 20));
    await super.set(key, value);
  }
}

let users: UserDataPersService;

beforeEach(async () => {
  localStorage.clear();
  startSandbox();
  await startCore({ provide: SecureStorage, useClass: SlowWriter });
  users = TestBed.inject(UserDataPersService);
});

function aMember(customerId: string): UserData {
  const userLoginClub = { user: '12345678Z', password: 'velero1' };
  return { ...createEmptyUserData(), customerId, userLoginClub };
}

function storedCustomer(): unknown {
  return JSON.parse(localStorage.getItem('LOGINUSERDATA') ?? 'null')?.customerId;
}

describe('the member on the device', () => {
  it('is the one who signed in last', async () => {
    for (const customerId of ['1', '2']) users.setUserData(aMember(customerId));
    await vi.waitFor(() => expect(storedCustomer()).toBe('2'));
    expect(users.userData).toEqual(aMember('2'));
  });

  it('is gone after a logout that comes while they are being stored', async () => {
    users.setUserData(aMember('1'));
    users.clearData();
    await new Promise((resolve) => setTimeout(resolve, 60));
    expect(localStorage).toHaveLength(0);
    expect(users.isLogged).toBe(false);
  });

  it('is stored over a record that the phone cannot decrypt any more', async () => {
    vi.spyOn(TestBed.inject(SecureStorage), 'get').mockRejectedValue(new Error('osError'));
    users.setUserData(aMember('1'));
    await vi.waitFor(() => expect(storedCustomer()).toBe('1'));
  });
});
