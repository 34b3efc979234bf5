import { inject } from '@angular/core';
import {
  KeychainAccess,
  SecureStorage as PhoneKeychain,
} from '@aparajita/capacitor-secure-storage';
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

/**
 * Takes over what earlier versions of the app kept in plain storage. What is written stays on this phone:
 * no backup brings it to another one.
 */
export class PhoneSecureStorage extends SecureStorage {
  private readonly plain = inject(DeviceStorage);
  private readonly isSetUp = PhoneKeychain.setDefaultKeychainAccess(
    KeychainAccess.whenUnlockedThisDeviceOnly,
  );
  private readonly takenOver = new Map<string, Promise<void>>();

  async get(key: string): Promise<string | null> {
    await this.takeOver(key);
    return PhoneKeychain.getItem(key);
  }

  async set(key: string, value: string): Promise<void> {
    await this.takeOver(key);
    await PhoneKeychain.setItem(key, value);
  }

  async remove(key: string): Promise<void> {
    await this.takeOver(key);
    await PhoneKeychain.removeItem(key);
  }

  /** Before anything else happens under a key: an old value must not come back over a newer one. */
  private takeOver(key: string): Promise<void> {
    const takenOver =
      this.takenOver.get(key) ??
      this.move(key).catch((error: unknown) => console.warn(`${key} stays where it was`, error));
    this.takenOver.set(key, takenOver);
    return takenOver;
  }

  private async move(key: string): Promise<void> {
    await this.isSetUp;
    const value = await this.plain.get(key);
    if (value === null) return;
    if ((await PhoneKeychain.getItem(key)) === null) await PhoneKeychain.setItem(key, value);
    await this.plain.remove(key);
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
