import { SecureStorage as PhoneKeychain } from '@aparajita/capacitor-secure-storage';
import { Preferences } from '@capacitor/preferences';

/** Texts by key that outlive the app. Never for passwords: see `SecureStorage`. */
export abstract class DeviceStorage {
  abstract get(key: string): Promise<string | null>;
  abstract set(key: string, value: string): Promise<void>;
  abstract remove(key: string): Promise<void>;
}

/** The same, encrypted by the phone. */
export abstract class SecureStorage extends DeviceStorage {}

export class PhoneStorage extends DeviceStorage {
  async get(key: string): Promise<string | null> {
    return (await Preferences.get({ key })).value;
  }

  set(key: string, value: string): Promise<void> {
    return Preferences.set({ key, value });
  }

  remove(key: string): Promise<void> {
    return Preferences.remove({ key });
  }
}

export class PhoneSecureStorage extends SecureStorage {
  get(key: string): Promise<string | null> {
    return PhoneKeychain.getItem(key);
  }

  set(key: string, value: string): Promise<void> {
    return PhoneKeychain.setItem(key, value);
  }

  remove(key: string): Promise<void> {
    return PhoneKeychain.removeItem(key);
  }
}

/** The page's own storage under the same keys, so that a test can fill and read it. */
export class BrowserStorage extends DeviceStorage {
  async get(key: string): Promise<string | null> {
    return localStorage.getItem(key);
  }

  async set(key: string, value: string): Promise<void> {
    localStorage.setItem(key, value);
  }

  async remove(key: string): Promise<void> {
    localStorage.removeItem(key);
  }
}
