import { SecureStorage as PhoneKeychain } from '@aparajita/capacitor-secure-storage';
import { TestBed } from '@angular/core/testing';
import { DeviceStorage, PhoneSecureStorage, PhoneStorage } from './device-storage';

let plain: DeviceStorage;
let secure: PhoneSecureStorage;

beforeEach(() => {
  localStorage.clear();
  TestBed.configureTestingModule({
    providers: [{ provide: DeviceStorage, useClass: PhoneStorage }, PhoneSecureStorage],
  });
  plain = TestBed.inject(DeviceStorage);
  secure = TestBed.inject(PhoneSecureStorage);
});

describe('what an earlier version kept in plain storage', () => {
  it.each<[string, () => Promise<unknown>, string | null]>([
    ['moves when it is read', () => secure.get('AUTHDATA'), 'old'],
    ['is overwritten', () => secure.set('AUTHDATA', 'new'), 'new'],
    ['is removed', () => secure.remove('AUTHDATA'), null],
    [
      'never comes back over something newer',
      () => Promise.all([secure.get('AUTHDATA'), secure.set('AUTHDATA', 'new')]),
      'new',
    ],
  ])('%s', async (_what, use, left) => {
    await plain.set('AUTHDATA', 'old');
    await use();
    expect(await PhoneKeychain.getItem('AUTHDATA')).toBe(left);
    expect(await secure.get('AUTHDATA')).toBe(left);
    expect(await plain.get('AUTHDATA')).toBeNull();
  });

  it('gives way to what the phone has encrypted since', async () => {
    await PhoneKeychain.setItem('AUTHDATA', 'new');
    await plain.set('AUTHDATA', 'old');
    expect(await secure.get('AUTHDATA')).toBe('new');
    expect(await plain.get('AUTHDATA')).toBeNull();
  });
});
